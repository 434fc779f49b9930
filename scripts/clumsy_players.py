"""Lets clumsy players loose on the game, each with luck of his own, and tells who got into trouble.

python3 scripts/clumsy_players.py build/casmora [--players 100] [--minutes 60] [--first 1] [--jobs 4] [--player new] [--lessons]
                                                           [--first-house]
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
options.add_argument("--first-house", action="store_true", help="new players, through the first house into the city")
wanted = options.parse_args()

CONSENT = [{"wait": "text:ACCEPT"}, {"tap": "TermsOfServiceToggle"}, {"tap": "text:ACCEPT"}, {"gone": "text:ACCEPT"}]
BEGINS = {
    "test": CONSENT,
    "new": [{"wait": "text:What shall we call you?"}, {"type": "Ann", "into": "InputField"}, {"tap": "text:CONFIRM"},
            {"tap": "female_2"}, {"tap": "text:CONFIRM"},
            {"wait": "text:LOGIN BONUS"}, {"pass": 0.5}, {"tap": "LoginBonusMenu/Panel/CloseButton"}, *CONSENT],
}
if wanted.lessons:  # the first house is tried by itself
    BEGINS["new"] = [{"tap": "TermsOfServiceToggle"}, {"tap": "text:ACCEPT"}, {"lesson": "MS_TitleScreen", "step": 2},
                     {"call": "show/leaveFirstHouse"}, *BEGINS["new"][:-len(CONSENT)]]
FIRST_HOUSE = ["MS_TitleScreen", "MS_BuyHouse", "MS_CheckList", "MS_Renovation_1", "MS_GotoKitchen", "MS_Staging",
               "MS_ListHouse", "MS_Offer", "MS_Achievement"]


def steps_of(player, seed):
    if not wanted.first_house:
        return [*BEGINS[player], {"play": wanted.minutes * 60}]
    return [{"tap": "TermsOfServiceToggle"}, {"tap": "text:ACCEPT"},
            *({"lesson": lesson, "clumsy": 10 * seed + i} for i, lesson in enumerate(FIRST_HOUSE)),
            {"wait": "text:What shall we call you?"}]


def play(seed):
    with tempfile.TemporaryDirectory() as folder:
        tour = Path(folder) / "clumsy.json"
        player = "new" if wanted.first_house else wanted.player or ("new", "test")[seed % 2]
        tour.write_text(json.dumps({"player": player, "seed": seed, "lessons": wanted.lessons or wanted.first_house,
                                    "steps": steps_of(player, seed)}))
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
