#!/usr/bin/python3
"""Deals headers out to the generated files, and prints the files' names. A folder has files of its own, for what
changes together lies together: so a changed header compiles few of them again."""
import os
import sys
import zlib

FULL = 18  # headers in a file, about


def relative(path, roots):
    """As an include names it; None for headers of others."""
    full = os.path.abspath(path)
    for root in sorted((os.path.abspath(r) + '/' for r in roots), key=len, reverse=True):
        if full.startswith(root):
            return full[len(root):]
    return None


def others(name):
    """The part for what none of the headers declares."""
    return f'{name}_others'


def deal(name, headers):
    """Part by header."""
    folders = {}
    for header in headers:
        folder = header.split('/')[1 if header.count('/') > 1 else 0]
        folders.setdefault(folder, []).append(header)
    return {header: f'{name}_{folder}{zlib.crc32(header.encode()) % (len(found) // FULL + 1)}'
            for folder, found in folders.items() for header in found}


def main():
    name, listed, *roots = sys.argv[1:]
    with open(listed, encoding='utf-8') as file:
        headers = [relative(line, roots) for line in file.read().split('\n') if line]
    print(';'.join([others(name), *sorted(set(deal(name, headers).values()))]), end='')


if __name__ == '__main__':
    main()
