"""Which source files can be compiled as one: units.py FILE SIZE < files, in CMake's words.

Files get along when no private name of one means something else to the other or to its headers.
"""
import functools
import re
import sys
from pathlib import Path

HIDDEN = re.compile(r'//[^\n]*|/\*.*?\*/|R"(\w*)\(.*?\)\1"|"(?:\\.|[^"\\\n])*"|(?<!\w)\'(?:\\.|[^\'\\\n])+\'|^#[^\n]*', re.S | re.M)


ALONE = 'using namespace'  # brings in names that nobody has listed


def names_in(code, all_of_them):
    """What is declared outside of functions and classes: in unnamed namespaces and with using, or everywhere."""
    names, depths, start = set(), [], 0
    for at in re.finditer(r'[{};]', code):
        head = ' '.join(code[start:at.start()].split())
        is_outside = depths and all(depths)
        if at.group() == '{':
            is_space = bool(re.search(r'(^| )namespace( [\w:]+)?$', head))
            if is_space and all_of_them: names |= set(re.findall(r'namespace (?:\w+::)*(\w+)$', head))
            unnamed = head.endswith('namespace')
            if is_outside and not is_space: names |= declared(head, all_of_them or 'unnamed' in depths)
            depths.append(('unnamed' if unnamed else 'named') if is_space else '')
        elif at.group() == '}':
            if depths: depths.pop()
        elif is_outside: names |= declared(head, all_of_them or 'unnamed' in depths)
        start = at.end()
    return names


def declared(head, counts):
    head = re.sub(r'^(template ?<.*?> )+', '', head)
    if head.startswith('using namespace'): return {ALONE}
    if not counts and not head.startswith(('using ', 'static ', 'constexpr ', 'const ')): return set()
    head = re.sub(r'<[^<>]*>', '', re.sub(r'<[^<>]*>', '', re.sub(r'<[^<>]*>', '', head)))
    head = re.sub(r'\[\[.*?\]\]|\b(requires|noexcept)\b.*', '', head)
    if head.startswith('using ') and '=' not in head: return set()  # a declaration may be repeated
    found = re.search(r'(\w+) ?(?:\(|=|\[|:(?!:)|$)', head.replace('operator', ''))
    names = {found.group(1)} if found else set()
    return names | set(re.findall(r', \*?(\w+)(?= =|$|,)', head if '(' not in head else ''))


@functools.cache
def header(name):
    """The names that a header of ours declares, and the headers that it includes itself."""
    for path in (Path(name), Path('game', name)):
        if path.exists():
            text = path.read_text()
            return names_in(HIDDEN.sub(' ', text), True), included_by(text)
    return set(), ()


def included_by(text): return tuple(re.findall(r'^#include "([^"]+)"', text, re.M))


def known_from(includes):
    names, seen, waiting = set(), set(), list(includes)
    while waiting:
        name = waiting.pop()
        if name in seen: continue
        seen.add(name)
        own, more = header(name)
        names |= own
        waiting += more
    return names - {ALONE}


def main():
    out, size = Path(sys.argv[1]), int(sys.argv[2])
    lines, units = [], {}
    for file in sys.stdin.read().split():
        text = Path(file).read_text()
        names = names_in(HIDDEN.sub(' ', text), False)
        known = names | known_from(included_by(text))
        folder = units.setdefault(re.match(r'(?:engine|game|tests/\w+)/\w+|\w+', file).group(), [])
        for number, unit in enumerate(folder):
            is_open = unit['count'] < size and ALONE not in names | unit['names']
            if is_open and not names & unit['known'] and not unit['names'] & known: break
        else:
            number, unit = len(folder), {'names': set(), 'known': set(), 'count': 0}
            folder.append(unit)
        unit['names'] |= names
        unit['known'] |= known
        unit['count'] += 1
        lines.append(f'set_source_files_properties({file} PROPERTIES UNITY_GROUP unit{number})')
    text = '\n'.join(lines) + '\n'
    if not out.exists() or out.read_text() != text: out.write_text(text)
    print(len(lines), 'files in', sum(len(folder) for folder in units.values()), 'units')


if __name__ == '__main__':
    main()
