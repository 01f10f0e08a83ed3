"""C++ types, taken apart from the way the compiler spells them."""
import re

TOKEN = re.compile(r'\s*(::|&&|\.\.\.|[<>(),*&\[\]]|type-parameter-\d+-\d+|[A-Za-z_]\w*|-?\d+\w*|.)')
BUILTIN = {'bool', 'char', 'short', 'int', 'long', 'float', 'double', 'void', 'signed', 'unsigned', 'wchar_t',
           'char8_t', 'char16_t', 'char32_t'}


class Unreadable(Exception):
    """A type that has no name of its own, such as a lambda's."""


class Type:
    """A name with arguments, a pointer or reference to a type, or a function: R(A...)."""

    def __init__(self, kind, name='', args=(), const=False, template=False):
        self.kind, self.name, self.args, self.const = kind, name, list(args), const
        self.template = template  # has brackets, though there may be nothing between them

    def __str__(self):
        const = 'const ' if self.const else ''
        if self.kind == 'name':
            return const + self.name + (f'<{", ".join(map(str, self.args))}>' if self.template else '')
        if self.kind == 'function':
            return f'{self.args[0]}({", ".join(map(str, self.args[1:]))})'
        return f'{self.args[0]} {self.kind}' + (' const' if self.const else '')

    def plain(self):
        """Without reference and const, as values of the type are known."""
        bare = self.args[0] if self.kind in ('&', '&&') else self
        if bare.kind == '*' and bare.args[0].kind == 'name' and bare.args[0].name != 'char':
            return Type('*', args=[bare.args[0].plain()])
        return Type(bare.kind, bare.name, bare.args, template=bare.template)

    def substitute(self, given):
        """With the template's parameters replaced: `given` maps "type-parameter-0-0" to a list of types."""
        if self.kind == 'name' and self.name in given:
            real = given[self.name][0]
            return Type(real.kind, real.name, real.args, real.const or self.const, real.template)
        args = []
        for arg in self.args:
            if arg.kind == '...':
                args += given.get(arg.args[0].name, [])
            else:
                args.append(arg.substitute(given))
        return Type(self.kind, self.name, args, self.const, self.template)

    def complete(self, default_arguments):
        """Writes out the argument of a template that was used without one."""
        if self.template and not self.args and self.name in default_arguments:
            self.args = [default_arguments[self.name]]
        for arg in self.args:
            arg.complete(default_arguments)
        return self

    def qualify(self, full_names):
        """Inside templates the compiler spells templates without their namespaces, and default arguments with them."""
        if self.template and '::' not in self.name:
            self.name = full_names.get(self.name, self.name)
            self.args = [a for a in self.args if a.name.removeprefix('std::') not in DEFAULTS]
        for arg in self.args:
            arg.qualify(full_names)
        return self


DEFAULTS = {'allocator', 'less', 'hash', 'equal_to', 'char_traits', 'default_delete'}


class Parser:
    def __init__(self, text):
        self.tokens = TOKEN.findall(text)
        self.at = 0

    def peek(self):
        return self.tokens[self.at] if self.at < len(self.tokens) else ''

    def take(self, wanted=None):
        token = self.peek()
        if not token or (wanted and token != wanted):
            raise Unreadable(''.join(self.tokens))
        self.at += 1
        return token

    def skip(self, token):
        if self.peek() != token:
            return False
        self.at += 1
        return True

    def type(self):
        const = False
        while self.peek() in ('const', 'volatile', 'struct', 'class', 'enum', 'typename'):
            const |= self.take() == 'const'
        found = self.name()
        found.const = const
        while self.peek() and self.peek() in '*&&(const...':
            token = self.take()
            if token == '(':
                found = self.function(found)
            elif token == 'const':
                found.const = True
            elif token in ('*', '&', '&&', '...'):
                found = Type(token, args=[found])
            else:
                raise Unreadable(''.join(self.tokens))
        return found

    def name(self):
        token = self.take()
        if not re.match(r'[\w-]', token):
            raise Unreadable(''.join(self.tokens))
        if token in BUILTIN:
            words = [token]
            while self.peek() in BUILTIN:
                words.append(self.take())
            return Type('name', ' '.join(words))
        name, args, template = token, [], False
        while self.peek() in ('::', '<'):
            if self.skip('::'):
                if template:
                    raise Unreadable(''.join(self.tokens))  # a member of a template's instance
                name += '::' + self.take()
            else:
                args, template = self.arguments('<', '>'), True
        return Type('name', name, args, template=template)

    def arguments(self, opening, closing):
        self.take(opening)
        found = []
        while not self.skip(closing):
            found.append(self.type())
            if self.peek() != closing:
                self.take(',')
        return found

    def function(self, result):
        self.at -= 1
        if self.tokens[self.at + 1] in '*&':
            raise Unreadable(''.join(self.tokens))  # a pointer to a function
        return Type('function', args=[result] + self.arguments('(', ')'))


def parse(text):
    """The type that the text spells; raises Unreadable."""
    parser = Parser(text)
    found = parser.type()
    if parser.peek():
        raise Unreadable(text)
    return found
