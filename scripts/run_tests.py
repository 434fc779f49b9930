"""Runs tours and the test program in parallel parts, and ends with 'N passed, N failed': run_tests.py BUILD [NAME]"""
import json
import os
import re
import subprocess
import sys
import tempfile
from concurrent.futures import ThreadPoolExecutor
from pathlib import Path

if len(sys.argv) < 2 or sys.argv[1].startswith("-"): sys.exit(__doc__)
BUILD = Path(sys.argv[1]).resolve()
FILTER = sys.argv[2] if len(sys.argv) > 2 else ""
CORES = os.cpu_count() or 4
LIMIT = 1200  # seconds that one part may take


def run(command, folder=None):
    try:
        done = subprocess.run(command, cwd=folder, stdout=subprocess.PIPE, stderr=subprocess.STDOUT, text=True,
                              errors="replace", timeout=LIMIT)
        return done.returncode, done.stdout
    except subprocess.TimeoutExpired as late:
        output = late.stdout or b""
        return 1, (output if isinstance(output, str) else output.decode(errors="replace")) + "\nTook too long.\n"


def wanted_tests():
    """The tests with the filter in their names, by suite."""
    listing = subprocess.run([BUILD / "casmora-tests", "--gtest_list_tests"], capture_output=True, text=True).stdout
    wanted, suite = {}, ""
    for line in listing.splitlines():
        name = line.split("#")[0].strip()
        if not line.startswith(" "):
            suite = name
        elif FILTER.lower() in (suite + name).lower():
            wanted.setdefault(suite, []).append(suite + name)
    return wanted


def run_suite(suite, tests):
    code, output = run([BUILD / "casmora-tests", f"--gtest_filter={':'.join(tests)}", "--gtest_brief=1"])
    started = int((re.search(r"\[=+\] (\d+) tests? from", output) or [0, 0])[1])
    failed = len(set(re.findall(r"^\[  FAILED  \] (\S+\.\S+)", output, re.M)))
    if code and not failed:  # the program itself went down
        failed = 1
    return suite, max(started - failed, 0), failed, output


def run_tour(tour):
    pictures = os.environ.get("TOUR_PICTURES")  # drawing them takes time, so only for who asks
    out = ["--out", Path(pictures).resolve() / tour.stem] if pictures else []
    with tempfile.TemporaryDirectory() as folder:  # some leave a screenshot where they are played
        code, output = run([BUILD / "casmora", "--tour", tour, *out], folder)
    return f"tour {tour.stem}", int(code == 0), int(code != 0), output


def length(tour):
    """About the seconds that a tour takes; friends are games of their own, with a server."""
    story = json.loads(tour.read_text())
    seconds = len(story["steps"]) + sum(step.get("play", 0) for step in story["steps"])
    return seconds * (1 + len(story.get("company", [])))


def main():
    passed = failed = 0
    suites = wanted_tests()
    tours = [tour for tour in Path("tests/tours").resolve().glob("*.json") if FILTER.lower() in tour.stem.lower()]
    with ThreadPoolExecutor(CORES) as pool:  # the longest first, so that no core is left alone with it
        parts = [pool.submit(run_suite, *suite) for suite in sorted(suites.items(), key=lambda s: -len(s[1]))]
        parts += [pool.submit(run_tour, tour) for tour in sorted(tours, key=length, reverse=True)]
        for part in parts:
            name, good, bad, output = part.result()
            passed += good
            failed += bad
            if bad:
                print(f"\n=== {name}\n{output[-6000:]}")
    print(f"{passed} passed, {failed} failed")
    return failed > 0 or passed == 0


sys.exit(main())
