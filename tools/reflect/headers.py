"""What the headers declare, as libclang reads them."""
import sys

from clang import cindex
from clang.cindex import AccessSpecifier, CursorKind, TypeKind

import cpptypes
import parts
from cpptypes import Type, Unreadable

CLASSES = (CursorKind.CLASS_DECL, CursorKind.STRUCT_DECL)
KEYWORDS = set('''alignas alignof and asm auto bool break case catch char class const constexpr continue default
delete do double else enum explicit export extern false float for friend goto if inline int long mutable namespace new
not operator or private protected public register return short signed sizeof static struct switch template this throw
true try typedef typeid typename union unsigned using virtual void volatile while xor'''.split())


class Class:
    """A class or class template. `home`: one of the headers that the tables are for."""

    def __init__(self, cursor, name, header, home):
        self.cursor, self.name, self.header, self.home = cursor, name, header, home
        self.parameters = [c for c in cursor.get_children() if c.kind == CursorKind.TEMPLATE_TYPE_PARAMETER]

    def first_base(self):
        """Its name; None when there is none."""
        for child in self.cursor.get_children():
            if child.kind == CursorKind.CXX_BASE_SPECIFIER:
                return cpptypes.parse(child.type.get_canonical().spelling).name
        return None


# Templates by their names without the namespace.
full_names = {name.split('::')[-1]: name for name in '''std::vector std::deque std::set std::unordered_set std::map
std::unordered_map std::array std::optional std::pair std::function std::shared_ptr std::weak_ptr std::unique_ptr
std::basic_string std::basic_string_view'''.split()}

# Of our own templates that need no argument, what stands for it: the compiler leaves it out.
default_arguments = {}


def default_argument(parameter):
    """As a type; None when the parameter has no default."""
    named = [c for c in parameter.get_children() if c.kind == CursorKind.TYPE_REF]
    return cpptypes.parse(named[-1].referenced.type.get_canonical().spelling) if named else None


class Headers:
    """All classes, enumerations and free functions, in the order of the headers."""

    def __init__(self, home, beside, roots, flags, public_only, hidden=()):
        self.roots = roots
        self.files = {}
        self.public_only, self.hidden = public_only, hidden
        self.home = {self.relative(h) for h in home}
        self.covered = self.home | {self.relative(h) for h in beside}  # by these tables or others
        self.classes, self.enums, self.functions = {}, {}, []
        source = ''.join(f'#include "{h}"\n' for h in sorted(self.covered))
        unit = cindex.Index.create().parse(
            'all.cpp', ['-std=c++20', *(f'-I{r}' for r in roots), *flags], unsaved_files=[('all.cpp', source)],
            options=cindex.TranslationUnit.PARSE_SKIP_FUNCTION_BODIES)
        errors = [d for d in unit.diagnostics if d.severity >= cindex.Diagnostic.Error]
        if errors:
            sys.exit('\n'.join(map(str, errors[:20])))
        self.unit = unit  # keeps the cursors alive
        self.walk(unit.cursor, '')

    def relative(self, path):
        """As an include names it; None for headers of others."""
        if path not in self.files:
            self.files[path] = parts.relative(path, self.roots)
        return self.files[path]

    def walk(self, cursor, scope):
        for child in cursor.get_children():
            kind, file = child.kind, child.location.file
            header = self.relative(file.name) if file else None
            if header is None or not child.spelling or child.is_anonymous():
                continue
            if header not in self.covered and kind != CursorKind.NAMESPACE:
                continue
            if self.public_only and child.access_specifier in (AccessSpecifier.PRIVATE, AccessSpecifier.PROTECTED):
                continue
            name = scope + child.spelling
            if name in self.hidden:
                continue
            if kind == CursorKind.NAMESPACE:
                self.walk(child, name + '::')
            elif kind == CursorKind.FUNCTION_DECL and header in self.home:
                if not child.spelling.startswith('operator'):
                    self.functions.append((header, Method(child, {}, scope)))
            elif kind == CursorKind.ENUM_DECL and child.is_definition():
                self.enums[name] = Class(child, name, header, header in self.home)
            elif (kind in CLASSES or kind == CursorKind.CLASS_TEMPLATE) and child.is_definition():
                self.classes[name] = Class(child, name, header, header in self.home)
                if kind == CursorKind.CLASS_TEMPLATE:
                    full_names[child.spelling] = name
                    first = next(iter(self.classes[name].parameters), None)
                    if default := first and default_argument(first):
                        default_arguments[name] = default
                if kind in CLASSES:
                    self.walk(child, name + '::')


def read_type(cindex_type, given):
    """The type with a template's parameters replaced; None when it has no name."""
    try:
        found = cpptypes.parse(cindex_type.get_canonical().spelling)
        found = found.qualify(full_names).substitute(given) if given else found
        return found.complete(default_arguments)
    except Unreadable:
        return None


class Parameter:
    def __init__(self, cursor, given):
        self.type = read_type(cursor.type, given)
        tokens = [t.spelling for t in cursor.get_tokens()]
        self.optional = '=' in tokens
        self.or_none = tokens[-2:] == ['=', 'nullptr'] or says(cursor.type, 'OrNone')
        # What the method may write to.
        self.filled = self.type is not None and self.type.kind == '&' and not self.type.args[0].const


def says(cindex_type, mark):
    """Whether the type, or one that it is another name for, is marked by such a template: Engine::OrNone, say."""
    found = cindex_type.get_pointee() if cindex_type.kind == TypeKind.LVALUEREFERENCE else cindex_type
    while mark + '<' not in found.spelling:
        alias = found.get_declaration()
        if alias.kind not in (CursorKind.TYPEDEF_DECL, CursorKind.TYPE_ALIAS_DECL):
            return False
        found = alias.underlying_typedef_type
    return True


class Method:
    """`name` is the one in the tables, `call` the one in C++."""

    def __init__(self, cursor, given, namespace=''):
        self.call = namespace + cursor.spelling
        self.constructor = cursor.kind == CursorKind.CONSTRUCTOR
        self.name = 'new' if self.constructor else self.call.replace('::', '.')
        self.static = cursor.kind == CursorKind.FUNCTION_DECL or cursor.is_static_method()
        self.virtual = not self.static and cursor.is_virtual_method()
        self.pure = self.virtual and cursor.is_pure_virtual_method()
        self.const = cursor.is_const_method()
        self.parameters = [Parameter(p, given) for p in cursor.get_arguments()]
        self.result = None if self.constructor else read_type(cursor.result_type, given)
        self.is_property = not self.constructor and says(cursor.result_type, 'Property')
        self.or_none = not self.constructor and says(cursor.result_type, 'OrNone')
        self.bare = self.pure or cursor.is_default_method() or (cursor.is_definition() and is_constexpr(cursor))


def is_constexpr(cursor):
    for token in cursor.get_tokens():
        if token.spelling in ('constexpr', 'consteval'):
            return True
        if token.spelling in ('(', '{'):
            return False
    return False


class Field:
    def __init__(self, cursor, given):
        self.member = cursor.spelling
        # A name that C++ keeps for itself has an underscore there only.
        stem = self.member.removesuffix('_')
        self.name = stem if stem in KEYWORDS else self.member
        self.static = cursor.kind == CursorKind.VAR_DECL
        self.hidden = cursor.access_specifier != AccessSpecifier.PUBLIC
        self.type = None if cursor.is_bitfield() else read_type(cursor.type, given)


def unmade_methods(cls):
    """Names of the pure methods that a class still leaves to others. Clang itself doesn't tell it of templates."""
    left = set()
    for child in cls.get_children():
        if child.kind == CursorKind.CXX_BASE_SPECIFIER:
            left |= unmade_methods(child.type.get_declaration())
    for child in cls.get_children():
        if child.kind == CursorKind.CXX_METHOD:
            left.discard(child.spelling)
            if child.is_pure_virtual_method():
                left.add(child.spelling)
    return left


class Members:
    """Of a class, or of an instance of a template when `arguments` are given."""

    def __init__(self, cls, arguments=(), public_only=False, hidden=()):
        given = {}
        for i, parameter in enumerate(cls.parameters):
            pack = '...' in (t.spelling for t in parameter.get_tokens())
            given[f'type-parameter-0-{i}'] = list(arguments[i:] if pack else arguments[i:i + 1])
        self.bases, self.methods, self.fields = [], [], []
        self.abstract = cls.cursor.is_abstract_record() or bool(unmade_methods(cls.cursor))
        for child in cls.cursor.get_children():
            if child.kind == CursorKind.CXX_BASE_SPECIFIER:
                self.bases.append(read_type(child.type, given))
            elif public_only and child.access_specifier != AccessSpecifier.PUBLIC:
                continue
            elif f'{cls.name}::{child.spelling}' in hidden:
                continue
            elif child.kind in (CursorKind.FIELD_DECL, CursorKind.VAR_DECL) and child.spelling:
                self.fields.append(Field(child, given))
            elif child.kind in (CursorKind.CXX_METHOD, CursorKind.CONSTRUCTOR) and self.callable(child):
                self.methods.append(Method(child, given))

    @staticmethod
    def callable(cursor):
        if cursor.availability == cindex.AvailabilityKind.NOT_AVAILABLE:
            return False
        if cursor.kind == CursorKind.CONSTRUCTOR:
            return not cursor.is_copy_constructor() and not cursor.is_move_constructor()
        return not cursor.spelling.startswith('operator') or cursor.spelling == 'operator()'
