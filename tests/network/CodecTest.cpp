#include <google/protobuf/descriptor.pb.h>
#include <google/protobuf/dynamic_message.h>
#include <gtest/gtest.h>

#include "schema/ProtocolNames.hpp"
#include "tests/fixtures/Bridge.hpp"

namespace {

std::string Bytes(std::string_view hex) {
  std::string bytes;
  for (std::size_t i = 0; i + 1 < hex.size(); i += 3)
    bytes += static_cast<char>(std::stoi(std::string(hex.substr(i, 2)), nullptr, 16));
  return bytes;
}

std::string Hex(std::string_view bytes) {
  std::string hex;
  char digits[4];
  for (unsigned char byte : bytes) {
    std::snprintf(digits, sizeof digits, hex.empty() ? "%02X" : " %02X", byte);
    hex += digits;
  }
  return hex;
}

std::string ErrorOf(auto&& work) {
  try {
    work();
  } catch (const std::runtime_error& error) {
    const std::string text = error.what();
    return text.substr(0, text.find('\n'));  // The traceback follows.
  }
  return "none";
}

struct Frame {
  const char* message;
  const char* json;
  const char* bytes;
};

/// Worked out by hand.
constexpr Frame frames[] = {
    {"C2S_ServerList", "{}", ""},
    {"C2S_Login", R"({"Account":"ab","Server":300})", "0A 02 61 62 18 AC 02"},
    {"C2S_Login", R"({"Account":"","Passwd":"厨"})", "0A 00 12 03 E5 8E A8"},
    {"C2S_GrantProp", R"({"Pid":-1,"PropID":0,"Num":3000000000})",
     "08 FF FF FF FF FF FF FF FF FF 01 10 00 18 80 BC C1 96 0B"},
    {"C2S_CHILD_RAISE", R"({"Cid":2,"IsOneKey":true})", "10 02 18 01"},
    {"C2S_SetStaff", R"({"StaffType":2,"CardIDs":[3,150]})", "10 02 18 03 18 96 01"},
    {"S2C_Backpack", R"({"Result":1,"Items":[{"ItemId":900002,"Num":5},{}]})",
     "08 01 12 06 08 A2 F7 36 10 05 12 00"},
    {"S2C_PropUse", R"({"child":{"quality":4}})", "2A 02 18 04"},
    {"S2C_ThemeResult", R"({"Profits":["[1,2]",""]})", "1A 05 5B 31 2C 32 5D 1A 00"},
};

TEST(Codec, Frames) {
  Bridge bridge;
  for (const Frame& frame : frames) {
    EXPECT_EQ(Hex(bridge.Encode(frame.message, frame.json)), frame.bytes);
    EXPECT_EQ(bridge.Decode(frame.message, Bytes(frame.bytes)), frame.json);
  }
}

TEST(Codec, TakesWhatScriptsAndRecordsWrite) {
  Bridge bridge;
  // Strings, records and lists that were never set are null in a record's text.
  EXPECT_EQ(Hex(bridge.Encode("C2S_Login", R"({"Account":null,"Passwd":null,"Server":0})")), "18 00");
  EXPECT_EQ(bridge.Encode("C2S_SUBMIT_SURVERY", R"({"options":null})"), "");
  // An element that is null keeps its place.
  EXPECT_EQ(Hex(bridge.Encode("S2C_ThemeResult", R"({"Profits":[null,"a"]})")), "1A 00 1A 01 61");
  EXPECT_EQ(Hex(bridge.Encode("C2S_Login", R"({"Server":3.0})")), "18 03");
}

TEST(Codec, ReadsWhatOtherEncodersMayWrite) {
  Bridge bridge;
  const auto decode = [&](const char* name, const char* hex) { return bridge.Decode(name, Bytes(hex)); };
  // Fields out of order, list elements apart, a number that comes twice.
  EXPECT_EQ(decode("S2C_Backpack", "12 02 08 01 08 07 12 02 08 02 08 01"),
            R"({"Result":1,"Items":[{"ItemId":1},{"ItemId":2}]})");
  // A list of numbers in one piece.
  EXPECT_EQ(decode("C2S_SetStaff", "1A 03 03 96 01"), R"({"CardIDs":[3,150]})");
  // A nested message in two pieces.
  EXPECT_EQ(decode("S2C_PropUse", "2A 02 08 01 2A 02 18 04"), R"({"child":{"id":1,"quality":4}})");
  // A field that a newer server knows.
  EXPECT_EQ(decode("S2C_Register", "08 01 FA 01 02 61 62"), R"({"Result":1})");
}

TEST(Codec, SaysWhatIsWrong) {
  Bridge bridge;
  const auto encode = [&](const char* name, const char* json) {
    return ErrorOf([&] { bridge.Encode(name, json); });
  };
  EXPECT_EQ(encode("C2S_Nothing", "{}"), "there is no message C2S_Nothing");
  EXPECT_EQ(encode("C2S_Login", "{\"Server\":"), "C2S_Login: broken JSON: Invalid value.");
  EXPECT_EQ(encode("C2S_Login", "null"), "C2S_Login: its JSON text is no object");
  EXPECT_EQ(encode("C2S_Login", R"({"server":1})"), "C2S_Login: C2S_Login has no field server");
  for (const char* json : {R"({"Server":"1"})", R"({"Server":2147483648})", R"({"Server":1.5})",
                           R"({"Server":[1]})", R"({"Server":{}})", R"({"Server":true})"})
    EXPECT_EQ(encode("C2S_Login", json), "C2S_Login: C2S_Login.Server can't take this value") << json;
  EXPECT_EQ(encode("C2S_SetStaff", R"({"CardIDs":1})"),
            "C2S_SetStaff: C2S_SetStaff.CardIDs can't take this value");
  EXPECT_EQ(encode("C2S_SetStaff", R"({"CardIDs":[[1]]})"),
            "C2S_SetStaff: C2S_SetStaff.CardIDs can't take this value");

  for (const char* hex : {"08", "08 FF", "12 05 08 01", "12 02 08", "12 02 08 FF", "0A 01 61", "10 01", "0F",
                          "00 08", "12 FF FF FF FF 0F"})
    EXPECT_EQ(ErrorOf([&] { bridge.Decode("S2C_Backpack", Bytes(hex)); }),
              "the body of S2C_Backpack is damaged")
        << hex;

  EXPECT_EQ(bridge.Run("return select(2, pcall(require 'pb'.load, 'nonsense'))"),
            "the message schemas are damaged");
  EXPECT_EQ(bridge.Decode("S2C_Register", ""), "{}")
      << "schemas that can't be loaded leave the old ones in place";
}

/// Fills every field with a value of its own, lists with three.
void Fill(google::protobuf::Message& message, int& next) {
  using google::protobuf::FieldDescriptor;
  const auto& r = *message.GetReflection();
  for (int i = 0; i < message.GetDescriptor()->field_count(); ++i) {
    const FieldDescriptor* f = message.GetDescriptor()->field(i);
    for (int n = f->is_repeated() ? 3 : 1; n > 0; --n, ++next) {
      const bool list = f->is_repeated();
      const int value = next % 2 ? next : -next;
      switch (f->type()) {
        case FieldDescriptor::TYPE_INT32:
          list ? r.AddInt32(&message, f, value) : r.SetInt32(&message, f, value);
          break;
        case FieldDescriptor::TYPE_INT64:
          r.SetInt64(&message, f, value * 0x123456789LL);
          break;
        case FieldDescriptor::TYPE_BOOL:
          r.SetBool(&message, f, true);
          break;
        case FieldDescriptor::TYPE_ENUM:
          r.SetEnumValue(&message, f, 3);
          break;
        case FieldDescriptor::TYPE_STRING: {
          const std::string text = "菜\"\n" + std::to_string(next);
          list ? r.AddString(&message, f, text) : r.SetString(&message, f, text);
          break;
        }
        case FieldDescriptor::TYPE_MESSAGE:
          Fill(list ? *r.AddMessage(&message, f) : *r.MutableMessage(&message, f), next);
          break;
        default:
          FAIL() << f->full_name();
      }
    }
  }
}

TEST(Codec, AgreesWithProtobufOnEveryMessage) {
  Bridge bridge;
  google::protobuf::FileDescriptorSet files;
  ASSERT_TRUE(files.ParseFromString(PackedSchemas()));
  google::protobuf::DescriptorPool pool;
  google::protobuf::DynamicMessageFactory factory;
  int messages = 0;
  int next = 1;
  for (const auto& file : files.file()) {
    const auto* built = pool.BuildFile(file);
    ASSERT_TRUE(built);
    for (int i = 0; i < built->message_type_count(); ++i, ++messages) {
      const std::string& name = built->message_type(i)->name();
      std::unique_ptr<google::protobuf::Message> message(factory.GetPrototype(built->message_type(i))->New());
      Fill(*message, next);
      const std::string bytes = message->SerializeAsString();
      ASSERT_EQ(bridge.Encode(name, bridge.Decode(name, bytes)), bytes) << name;
    }
  }
  EXPECT_GT(messages, 0);
}

TEST(Codec, KnowsEveryIdsMessage) {
  Bridge bridge;
  for (const auto& [id, name] : Network::requestNames) EXPECT_EQ(bridge.Encode(name, "{}"), "") << id;
  for (const auto& [id, name] : Network::serverNames) EXPECT_EQ(bridge.Decode(name, ""), "{}") << id;
}

}  // namespace
