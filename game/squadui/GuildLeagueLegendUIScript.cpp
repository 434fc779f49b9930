/*
 * Shows what each division gives, as a list of cards. OnEnable takes the divisions from the
 * squad's constants, fills one row for each and scrolls to the player's own. A row's Setup gets
 * its icon from a fixed table and its rewards from those constants, while the background, title
 * and numeral are derived from the enumerator's name. Renaming an enumerator therefore also
 * changes which texts and pictures are looked up.
 */
#include "squadui/GuildLeagueLegendUIScript.h"

#include <cmath>

#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/The.h"
#include "hub/Pictures.h"
#include "squads/Squad.h"
#include "ui/hud/Hud.h"

namespace casmora {

DESCRIBE(GuildLeagueLegendTabScript) {
  Field("pictures", &GuildLeagueLegendTabScript::pictures);
  Field("backgroundImage", &GuildLeagueLegendTabScript::backgroundImage);
  Field("headerImage", &GuildLeagueLegendTabScript::headerImage);
  Field("headerLeftText", &GuildLeagueLegendTabScript::headerLeftText);
  Field("headerRightText", &GuildLeagueLegendTabScript::headerRightText);
  Field("headerNumberText", &GuildLeagueLegendTabScript::headerNumberText);
  Field("workerText", &GuildLeagueLegendTabScript::workerText);
  Field("capitalText", &GuildLeagueLegendTabScript::capitalText);
  Field("cloutText", &GuildLeagueLegendTabScript::cloutText);
}

DESCRIBE(GuildLeagueLegendUIScript) {
  Field("league", &GuildLeagueLegendUIScript::leagues);
  Field("list", &GuildLeagueLegendUIScript::list);
}

namespace {

using GuildLeague = Squad::GuildLeague;

// Takes a fraction, not a percentage: 0.125 becomes "+12.5%" and 0.1 becomes "+10%". The plus is
// fixed, so the share should not be negative.
std::string Percent(float share) {
  return "+" + FormatNumber(share, "0.#%");
}

std::string Days(uint64_t duration) {
  // Both sides become floats before dividing, so part of a day survives until the rounding. Halves
  // go to the even number by default: 1.5 days show as 2, and so do 2.5.
  const float days = static_cast<float>(duration) / static_cast<float>(GameConstants::DayMS);
  return GameText("daysLong", static_cast<int>(std::nearbyint(days)));
}

}  // namespace

// ---- One division

GuildLeague GuildLeagueLegendTabScript::BaseOf(GuildLeague league) {
  // Cuts one digit off the end and looks the rest up: "major2" becomes "major". A name without a
  // digit, such as "champions", gives the league itself, and so does a shortened name that is no
  // enumerator.
  std::string name(EnumName(league));
  if (std::isdigit(static_cast<unsigned char>(name.back()))) name.pop_back();
  return ParseEnum<GuildLeague>(name).value_or(league);
}

GuildLeagueLegendTabScript::SplitText GuildLeagueLegendTabScript::GetLeagueSplitText(GuildLeague league) {
  const std::string name(EnumName(league));
  const char last = name.back();
  // The numeral comes from the full name, the title from the base: major2 gives the text
  // "guildLeague_major_header" and "II". Champions has no digit and gets an empty numeral.
  const char* numeral = last == '3' ? "III" : last == '2' ? "II" : last == '1' ? "I" : "";
  return {GameText(fmt::format("guildLeague_{}_header", EnumName(BaseOf(league)))), numeral};
}

// Divisions wear the marks of players' ranks, one every fifth.
SpritePtr GuildLeagueLegendTabScript::GetLeagueIcon(GuildLeague league) {
  static const std::map<GuildLeague, int> guildLeagueIconIndexMap = {
      {GuildLeague::minor3, 5},    {GuildLeague::minor2, 6},    {GuildLeague::minor1, 7},
      {GuildLeague::major3, 10},   {GuildLeague::major2, 11},   {GuildLeague::major1, 12},
      {GuildLeague::allStar3, 15}, {GuildLeague::allStar2, 16}, {GuildLeague::allStar1, 17},
      {GuildLeague::champions, 20}};
  const auto icon = guildLeagueIconIndexMap.find(league);
  // A league that is not in the table wears the icon of minor3 instead of failing.
  return Hud::RankIcon(icon == guildLeagueIconIndexMap.end() ? guildLeagueIconIndexMap.at(GuildLeague::minor3)
                                                             : icon->second);
}

int GuildLeagueLegendTabScript::GetMiddleSpaceIndex(const std::string& text) {
  std::vector<int> blanks;
  for (size_t i = 0; i < text.size(); ++i) {
    if (text[i] == ' ') blanks.push_back(static_cast<int>(i));
  }
  // Picks the middle blank by count, not by distance from the centre, and the later one if their
  // number is even. "ALL STAR LEAGUE" has blanks at 3 and 8; index 1 of these gives 8, so it parts
  // into "ALL STAR" and "LEAGUE".
  return blanks.empty() ? -1 : blanks[blanks.size() / 2];
}

void GuildLeagueLegendTabScript::Setup(GuildLeague league) {
  const SpritePtr background = Pictures::GetLargeImages(fmt::format("{}{}", pictures, EnumName(league)));
  // Without a picture for this league the card keeps the background it has.
  if (background) backgroundImage->SetSprite(background);
  headerImage->SetSprite(GetLeagueIcon(league));
  const auto [title, numeral] = GetLeagueSplitText(league);
  const int middle = GetMiddleSpaceIndex(title);
  headerNumberText->SetText(numeral);
  headerLeftText->SetText(middle < 0 ? title : title.substr(0, static_cast<size_t>(middle)));
  headerRightText->SetText(middle < 0 ? "" : title.substr(static_cast<size_t>(middle) + 1));
  // A title without a blank stays whole on the left, and the right half is hidden.
  headerRightText->SetActive(middle >= 0);

  // Null means there are no constants for this division; its three rewards then show "~".
  const GuildDivisionConstants* gives = PlayerSquad().GetGuildDivisionConstants(league);
  workerText->SetText(gives ? Days(gives->guildBasedWorkerDuration) : "~");
  capitalText->SetText(gives ? Percent(gives->guildBasedOfferPowerUp) : "~");
  cloutText->SetText(gives ? Percent(gives->guildBasedCloutPowerUp) : "~");
}

// ---- All of them

void GuildLeagueLegendUIScript::OnEnable() {
  if (!GameRuns()) return;  // drawn by itself
  const Squad& squads = PlayerSquad();
  std::vector<GuildLeague> highestFirst;
  // Inserting at the front reverses the order, so the constants must run from the lowest division
  // up for the highest to come first.
  for (const auto& [league, constants] : squads.guildDivisionConstants)
    highestFirst.insert(highestFirst.begin(), league);
  leagues.Fill(highestFirst,
               [](GuildLeagueLegendTabScript& row, const GuildLeague& league) { row.Setup(league); });
  const auto own = std::ranges::find(highestFirst, squads.GetCurrentGuildLeague());
  // The place in highestFirst is also the row's index, since the rows were filled from it: the
  // third from the top is 2.
  list->ScrollTo(static_cast<int>(own - highestFirst.begin()));
}

}  // namespace casmora
