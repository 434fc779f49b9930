"""Lets clumsy players loose on the game, each with luck of his own, and tells who got into trouble.

python3 scripts/clumsy_players.py build/casmora [--players 100] [--minutes 60] [--first 1] [--jobs 4] [--player new] [--lessons]
"""
import argparse
import json
import subprocess
import sys
import tempfile
from concurrent.futures import ThreadPoolExecutor
from pathlib import Path

options = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawTextHelpFormatter)
options.add_argument("program")
options.add_argument("--players", type=int, default=100)
options.add_argument("--minutes", type=float, default=60, help="of game time")
options.add_argument("--first", type=int, default=1, help="seed of the first one")
options.add_argument("--jobs", type=int, default=4)
options.add_argument("--player", choices=["new", "test"], help="else both in turn")
options.add_argument("--lessons", action="store_true", help="with the hosts' lessons")
wanted = options.parse_args()

CONSENT = [{"wait": "text:ACCEPT"}, {"tap": "TermsOfServiceToggle"}, {"tap": "text:ACCEPT"}, {"gone": "text:ACCEPT"}]
BEGINS = {
    "test": CONSENT,
    "new": [{"wait": "text:What shall we call you?"}, {"type": "Ann", "into": "InputField"}, {"tap": "text:CONFIRM"},
            {"tap": "female_2"}, {"tap": "text:CONFIRM"},
            {"wait": "text:LOGIN BONUS"}, {"pass": 0.5}, {"tap": "LoginBonusMenu/Panel/CloseButton"}, *CONSENT],
}
if wanted.lessons:  # the first house has a tour of its own
    BEGINS["new"] = [{"tap": "TermsOfServiceToggle"}, {"tap": "text:ACCEPT"}, {"lesson": "MS_TitleScreen", "step": 2},
                     {"call": "show/leaveFirstHouse"}, *BEGINS["new"][:-len(CONSENT)]]


def play(seed):
    with tempfile.TemporaryDirectory() as folder:
        tour = Path(folder) / "clumsy.json"
        player = wanted.player or ("new", "test")[seed % 2]
        tour.write_text(json.dumps({"player": player, "seed": seed, "lessons": wanted.lessons,
                                    "steps": [*BEGINS[player], {"play": wanted.minutes * 60}]}))
        done = subprocess.run([wanted.program, "--tour", tour, "--out", f"build/clumsy/{seed}"],
                              stdout=subprocess.PIPE, stderr=subprocess.STDOUT, text=True, errors="replace")
        return seed, player, done.returncode, done.stdout


failed = 0
with ThreadPoolExecutor(wanted.jobs) as pool:
    for seed, player, code, output in pool.map(play, range(wanted.first, wanted.first + wanted.players)):
        failed += code != 0
        if code:
            print(f"\n=== seed {seed}, player {player}\n{output[-5000:]}", flush=True)
print(f"{wanted.players - failed} came home, {failed} got into trouble")
sys.exit(failed > 0)
