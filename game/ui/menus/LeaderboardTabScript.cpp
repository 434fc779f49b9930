/*
 * Fills one leaderboard row from an entry: rank and medal, name, face, and the icon that fits the
 * type of event. Setup has to run before SetRanking is called on its own, since SetRanking reads
 * the extra-entry flag and the plain picture that Setup stores. Points come separately through
 * SetPoints.
 */
#include "ui/menus/LeaderboardTabScript.h"

#include <array>

#include "backend/SignedIn.h"
#include "core/Engine.h"
#include "core/GameUtility.h"
#include "data/PlayerFacts.h"
#include "hub/Pictures.h"
#include "hub/PlayerRecords.h"

namespace casmora {

DESCRIBE(LeaderboardTabScript) {
  Field("backgroundColor", &LeaderboardTabScript::backgroundColor);
  Field("rankingImage", &LeaderboardTabScript::rankingImage);
  Field("playerAvatar", &LeaderboardTabScript::playerAvatar);
  Field("rankingText", &LeaderboardTabScript::rankingText);
  Field("usernameText", &LeaderboardTabScript::usernameText);
  Field("pointsText", &LeaderboardTabScript::pointsText);
  Field("profitIcon", &LeaderboardTabScript::profitIcon);
  Field("cloutIcon", &LeaderboardTabScript::cloutIcon);
}

namespace {

constexpr std::array kMedals = {"gold", "silver", "bronze"};
constexpr int kLastOfTheBest = 6;
constexpr Color kBest{1, 180 / 255.0f, 148 / 255.0f, 1}, kOthers{178 / 255.0f, 178 / 255.0f, 178 / 255.0f, 1};

}  // namespace

void LeaderboardTabScript::Setup(const LeaderboardEntry& entry, EventType eventType, int ranking) {
  // Taken once only. After the first Setup the image may hold a medal, and a reused row would then
  // take that medal for its plain picture.
  if (!defaultRankingSprite_) defaultRankingSprite_ = rankingImage->GetSprite();
  isExtraEntry = entry.isExtraEntry;
  SetRanking(ranking);
  SetupLayout(entry);
  profitIcon->SetActive(eventType == EventType::profitLadderEvent);
  cloutIcon->SetActive(eventType == EventType::cloutLadderEvent);
}

void LeaderboardTabScript::SetupLayout(const LeaderboardEntry& entry) {
  using enum ImageColorHelper::ImageColor;
  // The player's own row takes name and avatar from the local facts instead of the entry, so it
  // matches what the rest of the game shows of him.
  const PlayerFacts& player = ThisPlayer();
  bool isPlayer = entry.playerId == PlayerID();
  usernameText->SetText(CMTextUIHelper::PlainText(isPlayer ? player.userName : entry.username));
  backgroundColor->SetImageColor(isPlayer ? COLOR_COLLECT : COLOR_F5F5F5);
  playerAvatar->SetAvatar(isPlayer ? player.avatarName : entry.avatarName);
}

void LeaderboardTabScript::SetRanking(int ranking) {
  // Only negative ranks and extra entries get the dash; rank 0 is written as a number.
  rankingText->SetText(isExtraEntry || ranking < 0 ? "-" : std::to_string(ranking));
  ShowRank(ranking, *rankingImage, defaultRankingSprite_);
}

// Ranks count from 1, the medals from 0: rank 2 takes kMedals[1], "silver", in white. Rank 5 has
// the plain picture in kBest, rank 7 the same picture in kOthers, and so do 0 and negative ranks.
void ShowRank(int ranking, UIImage& image, const SpritePtr& plain) {
  bool hasMedal = ranking >= 1 && ranking <= static_cast<int>(kMedals.size());
  const auto& pictures = Pictures::Images();
  auto medal = hasMedal ? pictures.find(kMedals[static_cast<size_t>(ranking - 1)]) : pictures.end();
  // A medal whose picture isn't loaded falls back to the plain one, but keeps the white colour of
  // a medal rank.
  image.SetSprite(medal == pictures.end() ? plain : medal->second);
  bool isAmongBest = ranking >= 1 && ranking <= kLastOfTheBest;
  image.SetColor(hasMedal ? Color{1, 1, 1, 1} : isAmongBest ? kBest : kOthers);
}

void LeaderboardTabScript::SetPoints(int64_t points) {
  using enum CMTextUIHelper::ColorType;
  pointsText->SetTextAndColor(GameUtility::FormatNumber(static_cast<float>(points)),
                              points < 0 ? RedText : StandardText);
}

}  // namespace casmora
