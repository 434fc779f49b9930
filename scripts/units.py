"""Puts source files together, to be compiled as one: units.py FOLDER SIZE < files.

FOLDER gets a file for each unit, engine/0.cpp and so on, which includes sources of about SIZE characters. Headers
come first. A private name that means something else to the others of the unit bears a number while its file is
read; a file that can't do without such a name goes to another unit.
"""
import functools
import re
import sys
from pathlib import Path

HIDDEN = re.compile(r'//[^\n]*|/\*.*?\*/|R"(\w*)\(.*?\)\1"|"(?:\\.|[^"\\\n])*"|(?<!\w)\'(?:\\.|[^\'\\\n])+\'|^#[^\n]*', re.S | re.M)

NO_NAME = re.compile(r'[A-Z_]+|struct|final|void')  # macros, and what stands where a name is left out


def names_in(code, open_ones=''):
    """What is declared outside of functions and classes: in unnamed namespaces, and elsewhere if it begins so."""
    hidden, seen, depths, start = set(), set(), [], 0
    for at in re.finditer(r'[{};]', code):
        head = ' '.join(code[start:at.start()].split())
        space = re.search(r'(?:^| )namespace( [\w:]+)?$', head) if at.group() == '{' else None
        if space: seen |= set(re.findall(r'\w+$', space.group(1) or '')) if not open_ones else set()
        elif at.group() != '}' and depths and all(depths):
            if 'unnamed' in depths: hidden |= declared(head)
            elif re.match(open_ones, head): seen |= declared(head)
        if at.group() == '{': depths.append(('named' if space.group(1) else 'unnamed') if space else '')
        elif at.group() == '}' and depths: depths.pop()
        start = at.end()
    return hidden, seen


def declared(head):
    head = re.sub(r'^(template ?<.*?> )+', '', head)
    head = re.sub(r'<[^<>]*>', '', re.sub(r'<[^<>]*>', '', re.sub(r'<[^<>]*>', '', head)))
    head = re.sub(r'\[\[.*?\]\]|\b(requires|noexcept)\b.*', '', head)
    if head.startswith('using ') and '=' not in head: return set()  # a declaration may be repeated
    found = re.search(r'(\w+) ?(?:\(|=|\[|:(?!:)|$)', head.replace('operator', ''))
    names = {found.group(1)} if found else set()
    names |= set(re.findall(r', \*?(\w+)(?= =|$|,)', head if '(' not in head else ''))
    return {name for name in names if not NO_NAME.fullmatch(name)}


@functools.cache
def header(name):
    """The names that a header of ours declares, its constants among them, and the headers that it includes itself."""
    for path in (Path(name), Path('game', name)):
        if path.exists():
            text = path.read_text()
            code = HIDDEN.sub(' ', text)
            return set().union(opened_by(code), *names_in(code)), names_in(code, 'constexpr ')[1], included_by(text)
    return set(), set(), ()


def opened_by(code):
    return {name.strip() for name in re.findall(r'^(?: *using namespace|using enum) [\w:]+', code, re.M)}


def included_by(text): return tuple(re.findall(r'^#include "([^"]+)"', text, re.M))


def known_from(includes):
    """The names that headers declare, and where; so for their constants."""
    names, constants, seen, waiting = {}, {}, set(), list(includes)
    while waiting:
        name = waiting.pop()
        if name in seen: continue
        seen.add(name)
        own, fixed, more = header(name)
        for one in own: names.setdefault(one, set()).add(name)
        constants |= dict.fromkeys(fixed, name)
        waiting += more
    return names, constants


class Source:
    def __init__(self, path):
        text = Path(path).read_text()
        code = HIDDEN.sub(' ', text)
        self.path, self.size = path, len(code)
        self.includes = re.findall(r'^#.*', text.split('\nnamespace ')[0], re.M)
        self.aliases = set(re.findall(r'^ *using (\w+ = [^;]+);', code, re.M))
        self.known, self.constants = known_from(included_by(text))
        hidden, seen = names_in(code, 'using |static |constexpr |const ')
        self.private = hidden | seen - self.known.keys()
        self.opened = sorted(opened_by(code) | {name for name in self.known if ' ' in name})
        self.fixed = set(re.findall(r'(?:\.|->|::)\s*~?(\w+)', code))  # members, and what its own header declares
        for name in included_by(text)[:1]: self.fixed |= header(name)[0]
        self.used = set(re.findall(r'(?<![.:>\w])\w+', code))

    def clashes_with(self, other):
        """Own private names that are something else there."""
        same = {alias.split()[0] for alias in self.aliases & other.aliases}
        return {name for name in self.private - same
                if name in other.used or other.known.get(name, set()) - self.known.get(name, set())}


class Unit:
    def __init__(self): self.sources, self.renamed = [], {}

    def takes(self, source, size):
        if sum(one.size for one in self.sources) + source.size > size: return False
        if self.sources and self.sources[0].opened != source.opened: return False
        if any(one.constants.get(name, where) != where
               for one in self.sources for name, where in source.constants.items()): return False
        renamed = {source.path: set()}
        for one in self.sources:
            renamed[source.path] |= source.clashes_with(one)
            renamed[one.path] = self.renamed[one.path] | one.clashes_with(source)
        if any(renamed[one.path] & one.fixed for one in [*self.sources, source]): return False
        self.renamed = renamed
        self.sources.append(source)
        return True

    def text(self):
        lines = list(dict.fromkeys(line for source in self.sources for line in source.includes))
        for number, source in enumerate(self.sources):
            names = sorted(self.renamed[source.path])
            lines += [f'#define {name} {name}{number}' for name in names]
            lines += [f'#include "{source.path}"'] + [f'#undef {name}' for name in names]
        return '\n'.join(lines) + '\n'


def units_of(sources, size, before=()):
    """Each source stays in the unit where it was, so that a change compiles that one anew and no others."""
    units, waiting = [], {source.path: source for source in sources}
    for paths in before:
        units.append(Unit())
        for path in paths:
            source = waiting.get(path)
            if source and units[-1].takes(source, max(size * 5 // 4, source.size)): del waiting[path]
    for source in waiting.values():
        if any(unit.takes(source, size) for unit in units): continue
        units.append(Unit())
        units[-1].takes(source, max(size, source.size))
    return units


def main():
    if len(sys.argv) != 3: sys.exit(__doc__)
    out, size = Path(sys.argv[1]), int(sys.argv[2])
    folders, written = {}, set()
    for path in sys.stdin.read().split(): folders.setdefault(path.split('/')[0], []).append(Source(path))
    for folder, sources in folders.items():
        (out / folder).mkdir(parents=True, exist_ok=True)
        known = sorted((out / folder).glob('*.cpp'), key=lambda file: int(file.stem))
        before = [re.findall(r'^#include "(.*\.cpp)"', file.read_text(), re.M) for file in known]
        for number, unit in enumerate(units_of(sources, size, before)):
            file = out / folder / f'{number}.cpp'
            written.add(file)
            if not file.exists() or file.read_text() != unit.text(): file.write_text(unit.text())
    for old in set(out.glob('*/*.cpp')) - written: old.unlink()
    print(sum(map(len, folders.values())), 'files in', len(written), 'units')


if __name__ == '__main__':
    main()
