/*
 * Turns JSON text into protobuf bytes in a single pass, without building a document. The JSON
 * reader calls MessageWriter's events: Key finds the field, and the event for its value checks the
 * kind through Takes before it appends tag and value. A stack of levels follows the open messages,
 * and closing a nested one puts its length in front. An event that returns false ends the parse,
 * and Write throws with the reason that the event left in the error.
 */
#include <cmath>
#include <cstdint>
#include <google/protobuf/io/coded_stream.h>
#include <google/protobuf/wire_format_lite.h>
#include <rapidjson/error/en.h>
#include <rapidjson/memorystream.h>
#include <rapidjson/reader.h>
#include <stdexcept>
#include <utility>
#include <vector>

#include "engine/script/modules/MessageCodec.hpp"
#include "engine/script/modules/MessageShape.hpp"

namespace Engine {

using google::protobuf::internal::WireFormatLite;
using google::protobuf::io::CodedOutputStream;
using Kind = MessageShape::Kind;

namespace {
/// Writes one message's JSON text as protobuf bytes. The public methods below Write are the JSON reader's
/// events.
class MessageWriter : public rapidjson::BaseReaderHandler<rapidjson::UTF8<>, MessageWriter> {
 public:
  explicit MessageWriter(const MessageShape& message) : shape(message) {}
  std::string Write(std::string_view json);

  bool Null();
  bool Bool(bool value);
  bool Int(int value) { return Int64(value); }
  bool Uint(unsigned value) { return Int64(value); }
  bool Int64(std::int64_t value);
  bool Uint64(std::uint64_t value);
  bool Double(double value);
  bool String(const char* text, rapidjson::SizeType size, bool copy);
  bool StartObject();
  bool Key(const char* text, rapidjson::SizeType size, bool copy);
  bool EndObject(rapidjson::SizeType);
  bool StartArray();
  bool EndArray(rapidjson::SizeType);

 private:
  /// A message under way: where its bytes start, and the field whose value comes next.
  struct Level {
    const MessageShape* shape;
    std::size_t start;
    // Null until the first key. The reader reports a key before each value of an object, so the
    // value events may follow this pointer once a level exists.
    const MessageShape::Field* field = nullptr;
    // Stays true while an element of the list that is itself a message is open on a level above.
    bool inList = false;
  };

  bool Takes(MessageShape::Kind kind);
  bool Number(std::uint64_t value);
  void PutTag(int wireType);
  void PutNumber(std::uint64_t value);
  bool Refuse();

  const MessageShape& shape;
  std::string bytes;
  std::vector<Level> levels;
  std::string error;
};

std::string MessageWriter::Write(std::string_view json) {
  rapidjson::Reader reader;
  rapidjson::MemoryStream text(json.data(), json.size());
  const auto result = reader.Parse(text, *this);
  if (!result) {
    // An event's own reason tells more than the reader's, which would just report that parsing was
    // stopped.
    if (error.empty()) error = std::string("broken JSON: ") + rapidjson::GetParseError_En(result.Code());
    throw std::runtime_error(shape.name + ": " + error);
  }
  return std::move(bytes);
}

bool MessageWriter::Null() {
  if (levels.empty()) return Refuse();
  const Level& level = levels.back();
  // Outside a list nothing is written, so the field is simply absent.
  if (!level.inList) return true;
  // An element keeps its place in the list.
  if (level.field->kind == Kind::Text) return String("", 0, true);
  return level.field->kind == Kind::Message ? StartObject() && EndObject(0) : Refuse();
}

bool MessageWriter::Bool(bool value) { return Takes(Kind::Bool) && Number(value); }

bool MessageWriter::Int64(std::int64_t value) {
  if (levels.empty()) return Refuse();
  const Kind kind = levels.back().field->kind;
  // A number that doesn't fit is refused and not cut off, such as 3000000000 for an Int32.
  if (kind == Kind::Int32 && value != static_cast<std::int32_t>(value)) return Refuse();
  // The cast extends a negative number to 64 bits, as protobuf expects for an Int32, too. Kinds
  // that aren't integers ask for Int64 here, and so fail in Takes.
  return Takes(kind == Kind::Int32 ? Kind::Int32 : Kind::Int64) && Number(static_cast<std::uint64_t>(value));
}

bool MessageWriter::Uint64(std::uint64_t value) {
  // Positive numbers beyond 32 bits arrive here, so 5000000000 has to go on as a signed one. From
  // 2 to the power of 63 on they are refused.
  return std::in_range<std::int64_t>(value) ? Int64(static_cast<std::int64_t>(value)) : Refuse();
}

/// Scripts count in floating point, too: 3.0 is a whole number.
bool MessageWriter::Double(double value) {
  // NaN fails the first comparison and infinity the second. The bound itself is left out, as the
  // cast to a signed number couldn't hold it.
  const bool whole = std::trunc(value) == value && std::abs(value) < 0x1p63;
  return whole ? Int64(static_cast<std::int64_t>(value)) : Refuse();
}

bool MessageWriter::String(const char* text, rapidjson::SizeType size, bool) {
  if (!Takes(Kind::Text)) return false;
  PutTag(WireFormatLite::WIRETYPE_LENGTH_DELIMITED);
  PutNumber(size);
  bytes.append(text, size);
  return true;
}

bool MessageWriter::StartObject() {
  if (levels.empty()) {
    // The outermost message has neither a tag nor a length.
    levels.push_back({&shape, 0});
    return true;
  }
  if (!Takes(Kind::Message)) return false;
  PutTag(WireFormatLite::WIRETYPE_LENGTH_DELIMITED);
  // The length isn't known yet, so the place right after the tag is remembered for it.
  levels.push_back({levels.back().field->message, bytes.size()});
  return true;
}

bool MessageWriter::Key(const char* text, rapidjson::SizeType size, bool) {
  Level& level = levels.back();
  const std::string_view name(text, size);
  auto found = level.shape->byName.find(name);
  // An unknown name is an error here, whereas decoding skips an unknown number.
  if (found == level.shape->byName.end()) {
    error = level.shape->name + " has no field " + std::string(name);
    return false;
  }
  level.field = found->second;
  return true;
}

/// A nested message's length is known now, and goes in front of it.
bool MessageWriter::EndObject(rapidjson::SizeType) {
  const std::size_t start = levels.back().start;
  levels.pop_back();
  if (levels.empty()) return true;
  std::uint8_t length[10];
  const auto* end =
      CodedOutputStream::WriteVarint32ToArray(static_cast<std::uint32_t>(bytes.size() - start), length);
  // A body of 300 bytes that starts at 2 gets the length AC 02 there and moves to 4. The starts of
  // enclosing messages lie further ahead and stay right, and their own lengths, taken later,
  // include these bytes.
  bytes.insert(start, reinterpret_cast<const char*>(length), end - length);
  return true;
}

bool MessageWriter::StartArray() {
  // Refuses a list for a plain field and a list within a list. An empty list writes nothing, so it
  // can't be told from an absent field.
  if (levels.empty() || !levels.back().field->repeated || levels.back().inList) return Refuse();
  return levels.back().inList = true;
}

bool MessageWriter::EndArray(rapidjson::SizeType) {
  levels.back().inList = false;
  return true;
}

/// Whether the next value may be of this kind.
bool MessageWriter::Takes(Kind kind) {
  if (levels.empty()) return Refuse();
  const Level& level = levels.back();
  // A list's field takes its values between StartArray and EndArray, and a plain field takes them
  // outside, so a bare value for a list is refused.
  return (level.field->kind == kind && level.field->repeated == level.inList) || Refuse();
}

bool MessageWriter::Number(std::uint64_t value) {
  // Each element of a list gets its own tag, unpacked: 1 and 2 for field 4 become 20 01 20 02.
  // Zero and false are written, too.
  PutTag(WireFormatLite::WIRETYPE_VARINT);
  PutNumber(value);
  return true;
}

void MessageWriter::PutTag(int wireType) {
  // The low three bits hold the wire type. Field 1 with wire type 2 gives 1 * 8 + 2 = 10.
  PutNumber(static_cast<std::uint64_t>(levels.back().field->number) << 3 |
            static_cast<std::uint64_t>(wireType));
}

void MessageWriter::PutNumber(std::uint64_t value) {
  // A varint carries seven bits per byte, so 64 bits take up to ten.
  std::uint8_t digits[10];
  const auto* end = CodedOutputStream::WriteVarint64ToArray(value, digits);
  bytes.append(reinterpret_cast<const char*>(digits), end - digits);
}

bool MessageWriter::Refuse() {
  // Without an open message the text's outermost value is no object. Otherwise the innermost open
  // message and its current field are named.
  error = levels.empty()
              ? "its JSON text is no object"
              : levels.back().shape->name + "." + levels.back().field->name + " can't take this value";
  return false;
}

}  // namespace

std::string MessageCodec::Encode(const std::string& name, std::string_view json) const {
  return MessageWriter(Find(name)).Write(json);
}

}  // namespace Engine
