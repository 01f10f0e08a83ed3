#!/usr/bin/python3
"""Reads C++ headers and writes the tables that scripts, JSON and config rows work from.

The members stand in the headers alone: nobody lists them."""
import argparse
import os

import parts
from headers import Headers, Members
from cpptypes import BUILTIN, Type, parse

# Library templates that the tables know, with the number of arguments that they are known with.
TEMPLATES = {'std::vector': 1, 'std::deque': 1, 'std::set': 1, 'std::unordered_set': 1, 'std::map': 2,
             'std::unordered_map': 2, 'std::array': 2, 'std::optional': 1, 'std::pair': 2, 'std::function': 1,
             'std::shared_ptr': 1, 'std::weak_ptr': 1, 'std::unique_ptr': 1, 'Engine::Ref': 1, 'Engine::Bound': 1,
             'Engine::Delegate': 1, 'Engine::OrderedMap': 2, 'Engine::Event': None}
LISTS = {'std::vector', 'std::deque', 'std::array', 'std::optional'}
POINTERS = {'std::shared_ptr', 'std::weak_ptr', 'std::unique_ptr', 'Engine::Ref', 'Engine::Bound'}
WITH_MEMBERS = {'std::pair', 'Engine::Event'}
# Library classes that cross as themselves, without members.
SIMPLE = {'std::basic_string<char>', 'std::basic_string_view<char>', 'Engine::RecordText', 'Engine::Any',
         'Engine::LuaTable'}
# What C++ asks the script environment for, whether a header mentions it or not.
ALWAYS = ['bool', 'int', 'long', 'float', 'double', 'const char *', 'std::basic_string<char>', 'Engine::Any',
          'std::basic_string_view<char>', 'std::vector<std::basic_string<char>>', 'std::vector<unsigned char>',
          'std::map<std::basic_string<char>, std::basic_string<char>>', 'Engine::LuaTable', 'std::vector<int>',
          'Engine::Ref<Engine::Object>', 'Engine::Delegate<void()>', 'std::function<void()>']


def dotted(name):
    return name.replace('::', '.')


class Generator:
    def __init__(self, options, headers):
        self.options, self.headers = options, headers
        self.types = {}      # plain type's text -> the type, and the headers that it needs
        self.copied = set()  # classes whose values are passed, returned or kept by value
        self.instances = {}  # text of an instance of one of our templates -> its type
        self.unknown = []
        self.dealt = parts.deal(options.name, headers.home)
        self.parts = {name: Part(name) for name in [parts.others(options.name), *self.dealt.values()]}

    def part_of(self, header):
        """The one for everything else when the header is none of those that the tables are for."""
        return self.parts[self.dealt.get(header, parts.others(self.options.name))]

    # Types.

    def needs(self, t):
        """The headers of our classes in a type; None when scripts can't know the type."""
        if t is None:
            return None
        if t.kind == 'function':
            return self.needs_all([a.plain() for a in t.args if str(a) != 'void'])
        if t.kind == '*':
            target = t.args[0]
            if str(target) == 'const char':
                return []
            return self.needs(target.plain()) if target.kind == 'name' and self.is_class(target) else None
        if t.kind != 'name':
            return None
        text = str(t.plain())
        if text in SIMPLE:
            return []
        if t.name in TEMPLATES:
            count = TEMPLATES[t.name]
            if (count and count != len(t.args)) or text == 'std::vector<bool>':
                return None
            if t.name in POINTERS and not self.is_class(t.args[0]):
                return None
            arguments = t.args[:1] if t.name == 'std::array' else t.args
            return self.needs_all([a.plain() for a in arguments])
        if t.template:
            if t.name not in self.headers.classes:
                return None
            needs = self.needs_all([a.plain() for a in t.args])
            if needs is None:
                return None
            self.instances.setdefault(text, t.plain())
            return needs + [self.headers.classes[t.name].header]
        declared = self.headers.classes.get(t.name) or self.headers.enums.get(t.name)
        if declared:
            return [declared.header]
        return [] if t.name.split(' ')[0] in BUILTIN - {'void', 'wchar_t', 'char8_t'} else None

    def needs_all(self, types):
        found = [self.needs(t) for t in types]
        return None if None in found else [h for headers in found for h in headers]

    def is_class(self, t):
        """Whether the type has a table of members."""
        known_otherwise = t.name in TEMPLATES or t.name in SIMPLE
        return t.kind == 'name' and (t.name in WITH_MEMBERS or
                                     (t.name in self.headers.classes and not known_otherwise))

    def use(self, t, part=None):
        """The address of the type's table, as C++ text; "nullptr" when there is none."""
        if t is None or self.needs(t.plain()) is None:
            return 'nullptr'
        plain = t.plain()
        for inner in self.inside(plain):
            self.types.setdefault(str(inner), (inner, self.needs(inner)))
        if plain.name not in POINTERS:
            # A container holds values, even where it is passed by reference.
            by_address = t.kind in ('&', '*')
            held = plain.args if by_address and plain.name in LISTS else [] if by_address else [plain]
            self.copied.update(str(inner) for one in held if one.name not in POINTERS
                               for inner in self.inside(one.plain()))
        if part:
            part.mentioned[str(plain)] = plain
        return f'&typeOf<{plain}>'

    def inside(self, plain):
        """The type, and all types whose tables its own refers to."""
        yield plain
        if self.is_class(plain):
            yield Type('*', args=[plain])
            holder = 'Engine::Ref' if self.is_scene_object(plain.name) else 'std::shared_ptr'
            yield Type('name', holder, [plain], template=True)
        if plain.name == 'Engine::Event':
            yield from self.inside(parse(f'Engine::Delegate<void({", ".join(map(str, plain.args))})>'))
            yield parse('int')
        for argument in plain.args:
            inner = argument.plain()
            if inner.kind == 'function':
                for part in inner.args:
                    if str(part) != 'void':
                        yield from self.inside(part.plain())
            elif not inner.name.isdigit() and str(inner) != 'char':
                yield from self.inside(inner)

    # Classes.

    def is_scene_object(self, name):
        while name in self.headers.classes:
            if name == 'Engine::Object':
                return True
            name = self.headers.classes[name].first_base()
        return False

    def add_class(self, cls, arguments=()):
        own = Type('name', cls.name, arguments, template=bool(cls.parameters))
        members = Members(cls, arguments, self.options.public, self.headers.hidden)
        part = self.part_of(cls.header)
        part.headers.update([cls.header], self.needs(own) or [])
        self.types.setdefault(str(own), (own, self.needs(own)))
        self.use(Type('*', args=[own]), part)
        part.classes.append(str(own))
        writer = MembersWriter(self, part, own, members, self.is_scene_object(cls.name))
        part.members.append(writer.text())

    def add_functions(self):
        """The free functions of a part stand together, as if they were a class's."""
        functions = {}
        for header, function in self.headers.functions:
            part = self.part_of(header)
            part.headers.add(header)
            functions.setdefault(part, []).append(function)
        for part, found in functions.items():
            part.functions = MembersWriter(self, part, None, None, False).functions(found)

    def run(self):
        for text in ALWAYS:
            self.use(parse(text))
        for cls in self.headers.classes.values():
            if cls.home and not cls.parameters and cls.name not in SIMPLE:
                self.add_class(cls)
        self.add_functions()
        done = set()
        while len(done) < len(self.instances):
            for text, t in list(self.instances.items()):
                if text not in done:
                    done.add(text)
                    self.add_class(self.headers.classes[t.name], t.args)
        for enum in self.headers.enums.values():
            if enum.home:
                self.part_of(enum.header).add_enum(enum)
        for text, (t, needs) in sorted(self.types.items()):
            home = [h for h in needs if h in self.headers.home]
            part = self.part_of(home[-1] if home else None)
            part.headers.update(needs)
            part.types.append((text, text in self.copied or not self.is_class(t)))
            part.mentioned[text] = t
            if t.name in WITH_MEMBERS:
                part.classes.append(text)
        for part in self.parts.values():
            self.declare(part)

    def declare(self, part):
        """All tables are declared before the members refer to them: each is made once, by one file."""
        mentioned = {str(inner): inner for t in part.mentioned.values() for inner in self.inside(t)}
        classes = {text for text, t in mentioned.items() if self.is_class(t)} | part.bases | set(part.classes)
        part.declared = [f'extern template Type typeOf<{t}>;' for t in sorted(mentioned)]
        part.declared += [f'extern template Class classOf<{c}>;' for c in sorted(classes)]


class MembersWriter:
    """Writes what a class has as C++ tables."""

    def __init__(self, generator, part, own, members, scene_object):
        self.generator, self.part, self.own, self.members = generator, part, own, members
        self.scene_object = scene_object
        self.lines, self.lists, self.entries, self.count = [], {}, [], 0

    def text(self):
        name = dotted(str(self.own))
        for method in self.members.methods:
            self.add_method(method)
        fields = [self.field(f) for f in self.members.fields]
        known = [str(b) for b in self.members.bases if b is not None and self.generator.needs(b) is not None]
        self.part.bases.update(known)
        bases = [f'{{&classOf<{b}>, Up<C, {b}>}}' for b in known]
        return '\n'.join([
            'template <>', f'struct Members<{self.own}> {{', f'  using C = {self.own};',
            f'  static constexpr char name[] = "{name}";', *self.lines, self.methods(),
            table('Field', 'fields', fields), table('Base', 'bases', bases), '};'])

    def functions(self, functions):
        for function in functions:
            self.add_method(function)
        return '\n'.join(['namespace {', 'struct Functions {', *self.lines, self.methods(), '};', '}  // namespace'])

    def methods(self):
        return table('Method', 'methods', [text for _, text in sorted(self.entries, key=lambda e: e[0])])

    def field(self, field):
        flags = [flag for flag, on in (('Static', field.static), ('Hidden', field.hidden),
                                       ('Const', field.type is not None and field.type.const)) if on]
        place = f'0, {join(flags)}, &C::{field.member}' if field.static else f'offsetof(C, {field.member}), {join(flags)}'
        if field.type is None or field.type.kind in ('&', '&&'):
            self.generator.unknown.append(f'{self.own}::{field.member}')
            return None
        return f'{{"{field.name}", {self.generator.use(field.type, self.part)}, {place}}}'

    def add_method(self, method):
        required = len(method.parameters)
        while required and method.parameters[required - 1].optional:
            required -= 1
        types = [self.generator.use(p.type, self.part) for p in method.parameters]
        result, by_reference = self.result(method)
        for count in range(len(types), required - 1, -1):
            flags = [flag for flag, on in (('Static', method.static), ('Creates', method.constructor),
                                           ('Reference', by_reference), ('IsProperty', method.is_property),
                                           ('MayBeNone', method.or_none),
                                           ('Bare', method.bare or count < len(types))) if on]
            call = self.call(method, count, by_reference) if self.can_call(method, types[:count], result) else 'nullptr'
            self.entries.append((method.name, f'{{"{method.name}", {call}, {result or "nullptr"}, '
                                              f'{self.list(types[:count])}, {count}, {join(flags)}'
                                              f'{self.marks(method.parameters[:count])}}}'))

    @staticmethod
    def marks(parameters):
        """The bits for parameters that may be none, and for those that are written to."""
        optional = sum(1 << i for i, p in enumerate(parameters) if p.or_none)
        filled = sum(1 << i for i, p in enumerate(parameters) if p.filled)
        return f', {optional}, {filled}' if optional or filled else ''

    def result(self, method):
        if method.constructor:
            return f'&typeOf<{self.own}>', False
        if method.result is not None and str(method.result) == 'void':
            return None, False
        return self.generator.use(method.result, self.part), method.result is not None and method.result.kind == '&'

    def can_call(self, method, types, result):
        if method.constructor and (self.members.abstract or self.scene_object):
            return False
        moved = any(p.type is not None and p.type.name == 'std::unique_ptr' for p in method.parameters)
        possible = 'nullptr' not in types and result != 'nullptr' and not moved
        if not possible:
            self.generator.unknown.append(f'{self.own or ""}::{method.name}()')
        return possible

    def list(self, types):
        """Methods with the same parameters share a list."""
        if not types:
            return 'nullptr'
        text = ', '.join(types)
        if text not in self.lists:
            self.lists[text] = f't{len(self.lists)}'
            self.lines.append(f'  static constexpr const Type* {self.lists[text]}[] = {{{text}}};')
        return self.lists[text]

    def call(self, method, count, by_reference):
        arguments = ', '.join(f'Pass<{p.type}>(a[{i}])' for i, p in enumerate(method.parameters[:count]))
        for parameter in method.parameters[:count]:
            self.part.headers.update(self.generator.needs(parameter.type.plain()))
        this = f'static_cast<{"const " if method.const else ""}C*>(self)->'
        own = f'C::{method.call}({arguments})'
        if method.constructor:
            value = f'Own(new C({arguments}))'
        elif method.static:
            value = own if self.own else f'{method.call}({arguments})'
        elif method.pure:
            value = f'{this}{method.call}({arguments})'
        elif method.virtual:
            value = f'exact ? {this}{own} : {this}{method.call}({arguments})'
        else:
            value = f'{this}{own}'
        if by_reference:
            value = f'PutAddress(r, {value})'
        elif method.constructor or str(method.result) != 'void':
            if method.result is not None:
                self.part.headers.update(self.generator.needs(method.result.plain()))
            value = f'Put(r, {value})'
        name = f'm{self.count}'
        self.count += 1
        self.lines.append(f'  static void {name}(void* self, void** a, void* r, bool exact) {{ {value}; }}')
        return name


def join(flags):
    return ' | '.join(flags) or '0'


def table(kind, name, entries):
    entries = [e for e in entries if e]
    if not entries:
        return f'  static constexpr std::span<const {kind}> {name}{{}};'
    return f'  static constexpr {kind} {name}[] = {{\n' + ''.join(f'      {e},\n' for e in entries) + '  };'


class Part:
    """One generated file."""

    def __init__(self, name):
        self.name = name
        self.headers, self.members, self.classes, self.types = set(), [], [], []
        self.functions, self.enums = '', []
        self.mentioned, self.bases = {}, set()  # types and classes whose tables are referred to

    def add_enum(self, enum):
        self.headers.add(enum.header)
        constants = [f'{{"{v.spelling}", {v.enum_value}}}' for v in enum.cursor.get_children() if v.spelling]
        self.enums.append((dotted(enum.name), constants))

    def text(self):
        lines = ['// Made from the headers by tools/reflect.', '#include "engine/reflect/Describe.hpp"',
                 *(f'#include "{h}"' for h in sorted(self.headers)), '', 'namespace reflect {', '']
        lines += self.declared
        lines += [f'template <>\ninline constexpr bool onlyByAddress<{t}> = true;' for t, copied in self.types if not copied]
        lines += [*self.members, self.functions]
        lines += [f'template Type typeOf<{t}>;' for t, _ in self.types]
        lines += [f'template Class classOf<{c}>;' for c in self.classes]
        functions = 'Functions::methods' if self.functions else '{}'
        lines.append('namespace {')
        for i, (_, constants) in enumerate(self.enums):
            lines.append(f'constexpr Constant constants{i}[] = {{{", ".join(constants)}}};')
        lines += [plain_table('TypeEntry', 'types', [f'{{&typeMark<{t}>, &typeOf<{t}>}}' for t, _ in self.types]),
                  plain_table('const Class*', 'classes', [f'&classOf<{c}>' for c in self.classes]),
                  plain_table('Enum', 'enums', [f'{{"{n}", constants{i}}}' for i, (n, _) in enumerate(self.enums)]),
                  '}  // namespace',
                  f'extern const Chunk {self.name};',
                  f'const Chunk {self.name}{{types, classes, enums, {functions}, {self.replaceable}}};',
                  '', '}  // namespace reflect', '']
        return '\n'.join(lines)


def plain_table(kind, name, entries):
    if not entries:
        return f'constexpr std::span<{kind} const> {name}{{}};'
    return f'constexpr {kind} {name}[] = {{' + ', '.join(entries) + '};'


def write(path, text):
    """Leaves a file as it is when nothing changed, so that it isn't compiled again."""
    if os.path.exists(path) and open(path, encoding='utf-8').read() == text:
        return
    with open(path, 'w', encoding='utf-8') as file:
        file.write(text)


def listed(path):
    if not path:
        return []
    with open(path, encoding='utf-8') as file:
        return [line for line in file.read().split('\n') if line]


def main():
    parser = argparse.ArgumentParser(description=__doc__)
    parser.add_argument('--name', required=True, help='of the set, with which the names of its files begin')
    parser.add_argument('--out', required=True)
    parser.add_argument('--headers', required=True, help='a file that lists the headers')
    parser.add_argument('--beside', help='a file that lists headers whose classes these ones only name')
    parser.add_argument('--root', action='append', required=True, help='where includes are found')
    parser.add_argument('--public', action='store_true', help='leave out what is not public')
    parser.add_argument('--hide', action='append', default=[], help='a class, function or member to leave out')
    parser.add_argument('--replaceable', action='store_true', help='the methods have slots')
    parser.add_argument('flags', nargs='*', help='for the compiler')
    options = parser.parse_args()
    headers = Headers(listed(options.headers), listed(options.beside), options.root, options.flags, options.public,
                      set(options.hide))
    generator = Generator(options, headers)
    generator.run()
    os.makedirs(options.out, exist_ok=True)
    for part in generator.parts.values():
        part.replaceable = 'true' if options.replaceable else 'false'
        write(os.path.join(options.out, part.name + '.cpp'), part.text())
    write(os.path.join(options.out, options.name + '-unknown.txt'), '\n'.join(sorted(set(generator.unknown))) + '\n')


if __name__ == '__main__':
    main()
