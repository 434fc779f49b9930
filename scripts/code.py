"""Tells by which code content is made: code.py BEGUN OUT, run when the program that makes it has been built.

OUT gets a hash for each source file. The file BEGUN is as old as that build: what has changed since may or may not be
in the program, and gets a hash that never comes again.
"""
import json
import sys
import time
from hashlib import md5
from pathlib import Path

if len(sys.argv) != 3: sys.exit(__doc__)
begun, out, code = Path(sys.argv[1]).stat().st_mtime, Path(sys.argv[2]), Path('contentbuilder')


def hash_of(file):
    return md5(file.read_bytes()).hexdigest() + (str(time.time_ns()) if file.stat().st_mtime > begun else '')


out.write_text(json.dumps({str(file.relative_to(code)): hash_of(file) for file in code.rglob('*.[ch]*')}))
