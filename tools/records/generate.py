#!/usr/bin/python3
"""Writes what the game needs to know about its messages, from the descriptor set that protoc makes of schema/:

  game/network/records/*.hpp   the records, a header for each schema file
  schema/ProtocolIds.hpp       the constants of the ids
  schema/ProtocolNames.hpp     the messages' names by id
  schema/messages.pb           the schemas as the Lua codec loads them

A field whose name C++ keeps to itself has a "_" behind it in its record; its JSON key hasn't.

Usage: generate.py DESCRIPTOR_SET OUTPUT_FOLDER
"""
import pathlib
import re
import sys

from google.protobuf import descriptor_pb2, descriptor_pool, message_factory

FIELD = descriptor_pb2.FieldDescriptorProto
TYPES = {
    FIELD.TYPE_INT32: "std::int32_t",
    FIELD.TYPE_INT64: "std::int64_t",
    FIELD.TYPE_BOOL: "bool",
    FIELD.TYPE_STRING: "Engine::RecordText",
}
KEYWORDS = set("""alignas alignof and asm auto bool break case catch char class concept const continue default delete
    do double else enum explicit export extern false float for friend goto if inline int long mutable namespace new
    not operator or private protected public register requires return short signed sizeof static struct switch
    template this throw true try typedef typename union unsigned using virtual void volatile while xor""".split())
MADE = "// Made from schema/ by tools/records.\n#pragma once\n"


class Schema:
    """The messages of a descriptor set, in the order of their files."""

    def __init__(self, data):
        self.set = descriptor_pb2.FileDescriptorSet.FromString(data)
        self.pool = descriptor_pool.DescriptorPool()
        for file in self.set.file:
            self.pool.Add(file)
        self.option_types = {
            kind: message_factory.MessageFactory(self.pool).GetPrototype(
                self.pool.FindMessageTypeByName(f"google.protobuf.{kind}"))
            for kind in ("MessageOptions", "FieldOptions")
        }
        self.files = [f for f in self.set.file if f.message_type and not f.name.startswith("google/")]
        self.messages = [m for f in self.files for m in f.message_type]
        self.records = {"." + m.name: self.option(m, "record") or m.name for m in self.messages}

    def option(self, item, name):
        """The value of one of our own options, which the plain descriptor types don't know."""
        kind = item.options.DESCRIPTOR.name
        options = self.option_types[kind].FromString(item.options.SerializeToString())
        return options.Extensions[self.pool.FindExtensionByName(name)]

    def constant(self, message):
        derived = re.sub(r"([a-z0-9])([A-Z])", r"\1_\2", message.name[4:]).upper()
        return self.option(message, "constant") or f"ID_{message.name[:4]}{derived}"


def member(schema, field):
    """The declaration of a record's field."""
    name = field.name + ("_" if field.name in KEYWORDS else "")
    if field.type == FIELD.TYPE_MESSAGE:
        kind = schema.records[field.type_name]
    elif field.type == FIELD.TYPE_ENUM:
        kind = field.type_name[1:]
    else:
        kind = TYPES[field.type]
    if field.label == FIELD.LABEL_REPEATED:
        kind = f"std::vector<{kind}>"
        if schema.option(field, "starts_absent"):
            kind = f"std::optional<{kind}>"
        return f"  {kind} {name};\n"
    if field.type == FIELD.TYPE_MESSAGE:
        return f"  std::shared_ptr<{kind}> {name};\n"
    if field.type == FIELD.TYPE_STRING:
        return f'  {kind} {name} = "{field.default_value}";\n' if field.default_value else f"  {kind} {name};\n"
    start = {FIELD.TYPE_BOOL: "false", FIELD.TYPE_ENUM: "{}"}.get(field.type, "0")
    return f"  {kind} {name} = {start};\n"


def record(schema, message):
    shown = [f for f in message.field if not schema.option(f, "hidden")]
    hidden = [f for f in message.field if schema.option(f, "hidden")]
    text = "".join(member(schema, f) for f in shown)
    if hidden:
        text += ("\n" if shown else "") + " private:\n" + "".join(member(schema, f) for f in hidden)
    name = schema.records['.' + message.name]
    ids = [("requestID", number) for number in schema.option(message, "request_id")[:1]]
    if number := schema.option(message, "server_id"):
        ids.append(("serverID", number))
    return f"struct {name} {{\n{text}}};\n" + "".join(
        f"template <>\ninline constexpr std::int32_t {kind}<{name}> = {number};\n" for kind, number in ids)


def records_header(schema, file):
    """The records of a file, each one after those that it holds."""
    own = {"." + m.name: m for m in file.message_type}
    ordered = {}

    def place(name):
        if name in ordered or name not in own:
            return
        for field in own[name].field:
            place(field.type_name)
        ordered[name] = record(schema, own[name])

    for name in own:
        place(name)
    enums = ["enum class {} : std::int32_t {{ {} }};\n".format(
        e.name, ", ".join(f"{v.name} = {v.number}" for v in e.value)) for e in file.enum_type]
    includes = "".join(f'#include "game/network/records/{header_name(d)}"\n' for d in file.dependency
                       if d != "options.proto")
    return (MADE + "#include <cstdint>\n#include <memory>\n#include <optional>\n#include <vector>\n\n"
            '#include "engine/core/RecordText.hpp"\n' + includes + '\n#include "schema/ProtocolIds.hpp"\n' + "\nnamespace Network {\n\n"
            + "\n".join(enums + list(ordered.values())) + "\n}  // namespace Network\n")


def header_name(proto):
    return pathlib.Path(proto).stem.capitalize() + ".hpp"


def id_tables(schema):
    requests, server = [], []
    for message in schema.messages:
        requests += [(number, message) for number in schema.option(message, "request_id")]
        if number := schema.option(message, "server_id"):
            server.append((number, message))
    for table in (requests, server):
        table.sort(key=lambda entry: entry[0])
        for (number, one), (other, two) in zip(table, table[1:]):
            if number == other:
                sys.exit(f"{one.name} and {two.name} have the same id, {number}")
    return requests, server


def ids_header(schema, tables):
    text, seen = "", set()
    for number, message in [entry for table in tables for entry in table]:
        if message.name not in seen:
            text += f"  static constexpr std::int32_t {schema.constant(message)} = {number};\n"
        seen.add(message.name)
    return (MADE + "#include <cstdint>\n\nnamespace Network {\n\n/// The messages' ids.\nstruct ProtocolIds {\n"
            + text + "};\n\n/// By its record: the id under which the game sends it.\ntemplate <class Record>\n"
            "inline constexpr std::int32_t requestID = 0;\n/// By its record: the id under which the server does.\n"
            "template <class Record>\ninline constexpr std::int32_t serverID = 0;\n\n}  // namespace Network\n")


def names_header(tables):
    text = MADE + "#include <cstdint>\n\nnamespace Network {\n\nstruct ProtocolName {\n  std::int32_t id;\n"
    text += "  const char* message;\n};\n"
    for title, table in zip(("requestNames", "serverNames"), tables):
        entries = "".join(f'    {{{number}, "{message.name}"}},\n' for number, message in table)
        text += f"\ninline constexpr ProtocolName {title}[] = {{\n{entries}}};\n"
    return text + "\n}  // namespace Network\n"


def packed(schema):
    """The schemas alone: what only the generators ask for stays at home."""
    slim = descriptor_pb2.FileDescriptorSet()
    for file in schema.files:
        copy = slim.file.add()
        copy.CopyFrom(file)
        copy.dependency.remove("options.proto")
        for message in copy.message_type:
            message.ClearField("options")
            for field in message.field:
                field.ClearField("options")
    return slim.SerializeToString(deterministic=True)


def write(path, content):
    """Leaves a file alone that wouldn't change, so that nothing is compiled again for it."""
    data = content if isinstance(content, bytes) else content.encode()
    path.parent.mkdir(parents=True, exist_ok=True)
    if not path.exists() or path.read_bytes() != data:
        path.write_bytes(data)


def main():
    schema = Schema(pathlib.Path(sys.argv[1]).read_bytes())
    out = pathlib.Path(sys.argv[2])
    headers = {header_name(f.name): records_header(schema, f) for f in schema.files}
    folder = out / "game/network/records"
    for old in folder.glob("*.hpp"):
        if old.name not in headers:
            old.unlink()
    for name, text in headers.items():
        write(folder / name, text)
    tables = id_tables(schema)
    write(out / "schema/ProtocolIds.hpp", ids_header(schema, tables))
    write(out / "schema/ProtocolNames.hpp", names_header(tables))
    write(out / "schema/messages.pb", packed(schema))


main()
