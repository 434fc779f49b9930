/*
 * Lets two hosts greet the player in the newest city. A stored state steers it: 1 or 2 allows the
 * start, the first step sets 3 and the last one 0. As 3 is set before the first words, a welcome
 * that is broken off doesn't begin again. The hosts come from a table by city, the words from
 * texts by city.
 */
#include <climits>

#include "core/Cities.h"
#include "core/LocalPrefsUtil.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "tutorial/InGameTutorialMilestone.h"
#include "tutorial/ingame/Places.h"

namespace casmora {

// A welcome to each city after the second.
class IG_MS_EnteredNewCity : public InGameTutorialMilestone {
 public:
  bool CheckMilestoneStart() override;

 protected:
  Script Steps() override;
};

DESCRIBE(IG_MS_EnteredNewCity) {}

namespace {

struct Host {
  Hosts::Character who;
  Hosts::Expression face;
};
struct Welcome {
  int lastCity;  // and those since the row before
  Host first, second;
};

using enum Hosts::Character;
using enum Hosts::Expression;

// Must stay sorted by lastCity, for the search below is binary. The INT_MAX row catches the cities
// after 19, so a search always finds a row.
constexpr Welcome kWelcomes[] = {
    {2, {Lisendra, EXCITED}, {Corvane, SERIOUS}},    {3, {Corvane, TRIUMPH}, {Lisendra, EXCITED}},
    {4, {Corvane, HAPPY}, {Lisendra, SERIOUS}},      {5, {Lisendra, SERIOUS}, {Corvane, WOW}},
    {6, {Corvane, HAPPY}, {Lisendra, HAPPY}},        {7, {Corvane, SERIOUS}, {Lisendra, EXCITED}},
    {8, {Corvane, HAPPY}, {Lisendra, EXCITED}},      {9, {Corvane, TRIUMPH}, {Lisendra, EXCITED}},
    {13, {Vorrel, HAPPY}, {Perrix, CONGRATULATORY}}, {19, {Vorrel, WOW}, {Perrix, EXCITED}},
    {INT_MAX, {Ulvey, HAPPY}, {Ovessa, EXCITED}},
};

void SetState(int state) {
  LocalPrefsUtil::SetInt(LocalPrefsType::STATE_ENTERED_NEW_CITY, state);
}

// Each city has words of its own.
std::string About(const std::string& key) {
  // City ids are indexes into this list; at() throws for a city without a name.
  const std::string& city = Cities::cityNameIds.at(static_cast<size_t>(Place::CityID()));
  // The common text, with the city's name put in, is handed on as the alternative to the text
  // whose key ends in the city's id.
  const std::string common =
      GameTexts::GetTextStatic(key, key, GameTexts::GameTextType::dialogue, GameText(city));
  return GameTexts::GetTextStatic(key + "_" + city, common, GameTexts::GameTextType::dialogue);
}

}  // namespace

bool IG_MS_EnteredNewCity::CheckMilestoneStart() {
  const int state = LocalPrefsUtil::GetInt(LocalPrefsType::STATE_ENTERED_NEW_CITY);
  const int city = Place::CityID();
  // Ids count from 0, so the third city is the first to pass. The city must equal the house level,
  // which rules out a visit to an earlier one.
  return IsIn("Neighborhood") && (state == 1 || state == 2) && city > 1 &&
         city == PlayerProgress::HouseLvl() && places::IsTownFree();
}

TutorialMilestone::Script IG_MS_EnteredNewCity::Steps() {
  // Takes the first row whose lastCity isn't below the city: 9 gets its own row, 10 to 13 share
  // the next one, and 20 gets the last.
  const Welcome& welcome = *std::ranges::lower_bound(kWelcomes, Place::CityID(), {}, &Welcome::lastCity);
  return {
      /* 0 */ {[] { SetState(3); },
               SayTogether(welcome.first.who, welcome.first.face, [] { return About("newCity_reached"); })},
      /* 1 */ {SayTogether(welcome.second.who, welcome.second.face, [] { return About("newCity_entered"); })},
      /* 2 */ {[] { SetState(0); }},
  };
}

}  // namespace casmora
