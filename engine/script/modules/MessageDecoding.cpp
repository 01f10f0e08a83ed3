/*
 * Turns protobuf bytes into JSON text, guided by a MessageShape. For each message, Collect notes
 * the values of its known fields, ReadMessage brings them into order, and WriteField writes each
 * field's group, returning to ReadMessage for nested messages. The levels share one vector as a
 * stack: each works above its own start and cuts back to it at the end. Texts and nested messages
 * are views, so the bytes must outlive the reading.
 */
#include <algorithm>
#include <cstdint>
#include <google/protobuf/io/coded_stream.h>
#include <google/protobuf/wire_format_lite.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>
#include <stdexcept>
#include <vector>

#include "engine/script/modules/MessageCodec.hpp"
#include "engine/script/modules/MessageShape.hpp"

namespace Engine {

using google::protobuf::internal::WireFormatLite;
using google::protobuf::io::CodedInputStream;

namespace {
CodedInputStream Over(std::string_view bytes) {
  return CodedInputStream(reinterpret_cast<const std::uint8_t*>(bytes.data()),
                          static_cast<int>(bytes.size()));
}

// These are the kinds that come as varints, and whose lists may be packed.
bool IsNumber(const MessageShape::Field& field) {
  return field.kind != MessageShape::Kind::Text && field.kind != MessageShape::Kind::Message;
}

/// Reads one message's protobuf bytes into JSON text.
class MessageReader {
 public:
  explicit MessageReader(const MessageShape& message) : shape(message), json(text) {}
  std::string Read(std::string_view bytes);

 private:
  /// A field's value as it lies in the bytes: a number, or a stretch of them.
  struct Found {
    const MessageShape::Field* field;
    // The raw varint, or 0 for a text or message.
    std::uint64_t number;
    std::string_view bytes;
  };

  void ReadMessage(const MessageShape& message, std::string_view bytes);
  void Collect(const MessageShape& message, std::string_view bytes);
  void CollectPacked(const MessageShape::Field& field, std::string_view bytes);
  void WriteField(std::size_t first, std::size_t end);
  void WriteValue(Found value);
  [[noreturn]] void Fail() const;

  const MessageShape& shape;
  rapidjson::StringBuffer text;
  rapidjson::Writer<rapidjson::StringBuffer> json;
  std::vector<Found> found;  // Of all messages under way, the innermost last
};

std::string MessageReader::Read(std::string_view bytes) {
  ReadMessage(shape, bytes);
  return {text.GetString(), text.GetSize()};
}

/// Fields may come in any order, and a list's elements apart from each other: they are sorted before they are
/// written.
void MessageReader::ReadMessage(const MessageShape& message, std::string_view bytes) {
  // Entries of the enclosing messages may lie below. Positions are kept as indexes, since the
  // vector may move when a nested message adds to it.
  const std::size_t start = found.size();
  Collect(message, bytes);
  const std::size_t end = found.size();
  // The fields lie in one vector, so their addresses give the order of declaration, whatever their
  // numbers are.
  const auto byPlace = [](const Found& one, const Found& other) { return one.field < other.field; };
  if (!std::is_sorted(found.begin() + start, found.end(), byPlace))
    std::stable_sort(found.begin() + start, found.end(), byPlace);

  json.StartObject();
  for (std::size_t first = start, next = start; first < end; first = next) {
    while (next < end && found[next].field == found[first].field) ++next;
    // Entries A, A, B give the groups 0 to 2 and 2 to 3, with the end excluded.
    WriteField(first, next);
  }
  json.EndObject();
  found.resize(start);
}

void MessageReader::Collect(const MessageShape& message, std::string_view bytes) {
  auto input = Over(bytes);
  // ReadTag gives 0 at the end of the bytes, but also for a broken tag. The check after the loop
  // tells the two apart.
  while (const std::uint32_t tag = input.ReadTag()) {
    const auto number = static_cast<std::size_t>(WireFormatLite::GetTagFieldNumber(tag));
    // A number beyond the table or in one of its gaps is unknown, and its value is skipped, so
    // messages with additional fields can still be read.
    const auto* field = number < message.byNumber.size() ? message.byNumber[number] : nullptr;
    const auto wire = WireFormatLite::GetTagWireType(tag);
    if (!field) {
      if (!WireFormatLite::SkipField(&input, tag)) Fail();
    } else if (wire == WireFormatLite::WIRETYPE_VARINT && IsNumber(*field)) {
      std::uint64_t value = 0;
      if (!input.ReadVarint64(&value)) Fail();
      found.push_back({field, value, {}});
    } else if (wire == WireFormatLite::WIRETYPE_LENGTH_DELIMITED && (!IsNumber(*field) || field->repeated)) {
      // A number comes here when its list is packed. The branch above takes elements that have a
      // tag each, and one list may mix both forms.
      std::uint32_t size = 0;
      if (!input.ReadVarint32(&size)) Fail();
      const std::size_t from = input.CurrentPosition();
      // The position is never beyond the end, so the subtraction can't wrap. With 10 bytes and the
      // value starting at 4, a size of 6 passes and 7 fails.
      if (size > bytes.size() - from) Fail();
      input.Skip(static_cast<int>(size));
      const auto part = bytes.substr(from, size);
      if (IsNumber(*field)) {
        CollectPacked(*field, part);
      } else {
        found.push_back({field, 0, part});
      }
    } else {
      // The field is known, but its wire type doesn't fit its kind, such as a varint for a text.
      Fail();
    }
  }
  if (!input.ConsumedEntireMessage()) Fail();
}

void MessageReader::CollectPacked(const MessageShape::Field& field, std::string_view bytes) {
  auto input = Over(bytes);
  // A packed list has no count and ends with its bytes: 01 96 01 holds 1 and 150. An empty one
  // adds no entry, so the field gets no key.
  while (input.CurrentPosition() < static_cast<int>(bytes.size())) {
    std::uint64_t value = 0;
    if (!input.ReadVarint64(&value)) Fail();
    found.push_back({&field, value, {}});
  }
}

void MessageReader::WriteField(std::size_t first, std::size_t end) {
  // Refers to the shape and not to the entry, so it stays valid when nested messages make the
  // vector move.
  const MessageShape::Field& field = *found[first].field;
  json.Key(field.name.data(), static_cast<rapidjson::SizeType>(field.name.size()));
  if (field.repeated) {
    json.StartArray();
    for (std::size_t i = first; i < end; ++i) WriteValue(found[i]);
    json.EndArray();
  } else if (field.kind == MessageShape::Kind::Message && end - first > 1) {
    // A nested message that comes in pieces is the sum of them, and so are its bytes.
    std::string whole;
    // The joined bytes must live until ReadMessage returns, for the new entries are views of them.
    for (std::size_t i = first; i < end; ++i) whole += found[i].bytes;
    ReadMessage(*field.message, whole);
  } else {
    // When a plain field comes more than once, the last value counts: 5 and then 7 gives 7.
    WriteValue(found[end - 1]);
  }
}

// Takes its entry by value, because reading a nested message may move the vector it came from.
void MessageReader::WriteValue(Found value) {
  switch (value.field->kind) {
    case MessageShape::Kind::Int32:
      // A negative number comes extended to 64 bits, and the low 32 give it back.
      json.Int(static_cast<std::int32_t>(value.number));
      break;
    case MessageShape::Kind::Int64:
      json.Int64(static_cast<std::int64_t>(value.number));
      break;
    case MessageShape::Kind::Bool:
      json.Bool(value.number != 0);
      break;
    case MessageShape::Kind::Text:
      json.String(value.bytes.data(), static_cast<rapidjson::SizeType>(value.bytes.size()));
      break;
    case MessageShape::Kind::Message:
      ReadMessage(*value.field->message, value.bytes);
      break;
  }
}

// Names the outermost message, even when the damage is in a nested one.
void MessageReader::Fail() const { throw std::runtime_error("the body of " + shape.name + " is damaged"); }

}  // namespace

std::string MessageCodec::Decode(const std::string& name, std::string_view bytes) const {
  return MessageReader(Find(name)).Read(bytes);
}

}  // namespace Engine
