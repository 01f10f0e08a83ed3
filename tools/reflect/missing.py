#!/usr/bin/python3
"""Lists the names of a file that scripts don't find in the game: tools/reflect/missing.py NAMES [BUILD]

NAMES has one name a line: "Member", "Class.Member", or either with brackets and parameters behind it. BUILD is a folder
in which the game's tables were made, build/release when left out."""
import glob
import os
import re
import sys

SPACE = r'(?:[A-Z]\w*\.)*'
CLASS = re.compile(r'^  static constexpr char name\[\] = "([^"<]+)[^"]*";|^struct (Functions) \{', re.M)
MEMBER = re.compile(r'^      \{"([^"]+)", ', re.M)
CONSTANTS = re.compile(r'^constexpr Constant constants\d+\[\] = \{(.*)\};', re.M)
ENUM = re.compile(r'\{"([^"]+)", constants\d+\}')
BASE = re.compile(r'\{&classOf<([\w:]+)[^}]*>, Up<')


class Known:
    """What the generated tables hold: members by class, with those of the bases."""

    def __init__(self, build):
        self.members, self.bases, self.names = {}, {}, set()
        for path in glob.glob(os.path.join(build, '*', 'tables', '*.cpp')):
            with open(path, encoding='utf-8') as file:
                self.read(file.read())
        if not self.members:
            sys.exit(f'no tables in {build}: build the game first')

    def read(self, text):
        starts = list(CLASS.finditer(text))
        for start, after in zip(starts, starts[1:] + [None]):
            body = text[start.end():after.start() if after else len(text)]
            name = (start[1] or 'functions').split('.')[-1]
            self.members.setdefault(name, set()).update(m.split('.')[-1] for m in MEMBER.findall(body))
            self.bases.setdefault(name, set()).update(b.split('::')[-1] for b in BASE.findall(body))
        for constants in CONSTANTS.findall(text):
            self.names.update(re.findall(r'"([^"]+)"', constants))
        self.names.update(name.split('.')[-1] for name in ENUM.findall(text))
        self.names.update(self.members)
        self.names.update(*self.members.values())

    def has(self, name):
        *_, owner, member = ['', *name.split('.')]
        if owner not in self.members:
            return member in self.names
        return member in self.members[owner] or any(self.has(f'{base}.{member}') for base in self.bases[owner])


def main():
    if len(sys.argv) not in (2, 3):
        sys.exit(__doc__)
    known = Known(sys.argv[2] if len(sys.argv) == 3 else 'build/release')
    with open(sys.argv[1], encoding='utf-8') as file:
        names = [match[0] for match in map(re.compile(r'[A-Za-z_][\w.]*\w').match, map(str.strip, file)) if match]
    print('\n'.join(name for name in dict.fromkeys(names) if not known.has(name)))


if __name__ == '__main__':
    main()
