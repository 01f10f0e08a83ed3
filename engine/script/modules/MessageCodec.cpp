/*
 * Builds the message shapes that guide encoding and decoding from a serialized protobuf descriptor
 * set. Load parses the set, builds its files in a temporary pool and has Add make a shape for each
 * top-level message and those its fields refer to. Find then looks shapes up by full message name.
 */
#include "engine/script/modules/MessageCodec.hpp"

#include <google/protobuf/descriptor.h>
#include <google/protobuf/descriptor.pb.h>
#include <stdexcept>

#include "engine/script/modules/MessageShape.hpp"

namespace Engine {

namespace {
using google::protobuf::FieldDescriptor;
using Shapes = std::unordered_map<std::string, std::unique_ptr<MessageShape>>;

// An enum counts as Int32, so JSON holds its number and not its name. An unsupported type makes
// Load fail, before a message is ever converted.
MessageShape::Kind KindOf(const FieldDescriptor& field) {
  switch (field.type()) {
    case FieldDescriptor::TYPE_INT32:
    case FieldDescriptor::TYPE_ENUM:
      return MessageShape::Kind::Int32;
    case FieldDescriptor::TYPE_INT64:
      return MessageShape::Kind::Int64;
    case FieldDescriptor::TYPE_BOOL:
      return MessageShape::Kind::Bool;
    case FieldDescriptor::TYPE_STRING:
      return MessageShape::Kind::Text;
    case FieldDescriptor::TYPE_MESSAGE:
      return MessageShape::Kind::Message;
    default:
      throw std::runtime_error(field.full_name() + ": no record has fields of type " + field.type_name());
  }
}

const MessageShape* Add(Shapes& shapes, const google::protobuf::Descriptor& message) {
  // The shape is entered before its fields are visited, so a message that contains itself finds it
  // here and the recursion ends. The reference survives entries added meanwhile, as an
  // unordered_map doesn't move its elements.
  auto& place = shapes[message.full_name()];
  if (place) return place.get();
  place = std::make_unique<MessageShape>();
  MessageShape& shape = *place;
  shape.name = message.full_name();
  shape.fields.reserve(message.field_count());
  for (int i = 0; i < message.field_count(); ++i) {
    const auto& field = *message.field(i);
    const auto kind = KindOf(field);
    const auto* nested = kind == MessageShape::Kind::Message ? Add(shapes, *field.message_type()) : nullptr;
    shape.fields.push_back({field.name(), field.number(), kind, field.is_repeated(), nested});
  }
  // The indexes point into the fields, so they are filled after the last one is added. Field
  // numbers 1 and 5 give six places, with null at 0, 2, 3 and 4.
  for (const auto& field : shape.fields) {
    const auto number = static_cast<std::size_t>(field.number);
    if (shape.byNumber.size() <= number) shape.byNumber.resize(number + 1);
    shape.byNumber[number] = &field;
    shape.byName[field.name] = &field;
  }
  return &shape;
}
}  // namespace

// Defined here because destroying the shapes needs their complete type, which the header doesn't
// have.
MessageCodec::MessageCodec() = default;
MessageCodec::~MessageCodec() = default;

void MessageCodec::Load(std::string_view descriptorSet) {
  google::protobuf::FileDescriptorSet files;
  if (!files.ParseFromArray(descriptorSet.data(), static_cast<int>(descriptorSet.size())))
    throw std::runtime_error("the message schemas are damaged");
  google::protobuf::DescriptorPool pool;
  // Filled apart, so that an error midway leaves the earlier schemas in use.
  Shapes loaded;
  for (const auto& file : files.file()) {
    // The pool must already know a file's imports, so the set has to list them first.
    const auto* built = pool.BuildFile(file);
    if (!built) throw std::runtime_error("the message schemas in " + file.name() + " are damaged");
    for (int i = 0; i < built->message_type_count(); ++i) Add(loaded, *built->message_type(i));
  }
  // Ends the old shapes, and with them any reference that Find gave out.
  shapes = std::move(loaded);
}

const MessageShape& MessageCodec::Find(const std::string& name) const {
  auto found = shapes.find(name);
  if (found == shapes.end()) throw std::runtime_error("there is no message " + name);
  return *found->second;
}

}  // namespace Engine
