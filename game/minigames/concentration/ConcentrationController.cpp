#include "minigames/concentration/ConcentrationController.h"

#include "hub/AssetManager.h"
#include "hub/AudioManager.h"
#include "hub/ManagerScript.h"
#include "minigames/frame/MiniGameAudioManager.h"

namespace casmora {

DESCRIBE(ConcentrationController) {
  Field("iconNames", &ConcentrationController::iconNames);
  Field("grid", &ConcentrationController::grid);
  Field("card", &ConcentrationController::card);
  Field("levelClock", &ConcentrationController::levelClock);
}

namespace {

using Sound = MiniGameAudioManager::UISoundType;

constexpr float kDealStep = 0.04f, kLook = 0.125f, kIdleTime = 10, kWiggle = 12;

SpritePtr PictureOf(const std::string& name) {
  if (name == ConcentrationBoard::WILD_CARD) return Assets::FindSprite("UI/Sprites/Things/star");
  auto* hub = ManagerScript::S();
  if (!hub) return Assets::FindSprite(name);
  auto found = hub->assetManager->guildInsignias.find(name);
  if (found != hub->assetManager->guildInsignias.end()) return found->second;
  log::Error("Icon Not Found! {}", name);
  return nullptr;
}

}  // namespace

const std::map<int, int>& ConcentrationController::BuiltInTimeBonuses() {
  static const std::map<int, int> bonuses = {{1, 10}, {2, 12}, {3, 14}, {4, 16}, {5, 18},
                                             {6, 22}, {7, 30}, {8, 40}, {9, 50}, {10, 60}};
  return bonuses;
}

void ConcentrationController::SetUp() {
  auto* hub = ManagerScript::S();
  timeBonuses_ = hub ? hub->miniGamesManager->ConcentrationTimeBonuses : BuiltInTimeBonuses();
  clock_.remaining = kBaseDuration;
  card.Fill(0, [](auto&, size_t) {});
}

void ConcentrationController::PrepareLevel(int level) {
  card.Fill(0, [](auto&, size_t) {});
  if (clock_.remaining <= 0) {
    clock_.remaining = timeAtStart_;
  } else if (auto bonus = timeBonuses_.find(std::min(level - 1, MaxLevel())); bonus != timeBonuses_.end()) {
    clock_.remaining += static_cast<float>(bonus->second);
  }
  timeAtStart_ = clock_.remaining;
}

void ConcentrationController::StartLevel(int level) {
  board_.Deal(std::min(level, MaxLevel()), iconNames, Random::Shuffles());
  const ConcentrationBoard::Layout& layout = ConcentrationBoard::LayoutOf(std::min(level, MaxLevel()));
  FitCards(layout.columns, layout.rows);
  card.Fill(board_.Cards().size(), [this](ConcentrationCardController& one, size_t id) {
    one.Owner()->name = "card" + std::to_string(id);
    one.Deal(PictureOf(board_.Cards()[id]), kDealStep * static_cast<float>(id));
    SetTap(*one.button, [this, id] { CardClicked(static_cast<int>(id)); });
  });
  StartTask(DealCards());
}

// As large as they fit.
void ConcentrationController::FitCards(int columns, int rows) {
  const RectTransform& area = *RectTransform::Of(*grid);
  const Vector2 gaps = grid->Spacing();
  const auto across = static_cast<float>(columns), down = static_cast<float>(rows);
  const float side =
      std::min((area.Width() - gaps.x * (across - 1)) / across, (area.Height() - gaps.y * (down - 1)) / down);
  grid->SetColumns(columns);
  grid->SetCellSize({side, side});
}

Task ConcentrationController::DealCards() {
  for (size_t i = 0; i < card.size(); i += 2) {
    MiniGameAudioManager::Play(Sound::CARD_HOVER);
    co_await Seconds(2 * kDealStep);
  }
  idle_ = 0;
  clock_.isRunning = true;
}

// ---- Play

void ConcentrationController::CardClicked(int id) {
  idle_ = 0;
  if (!clock_.isRunning || !board_.Turn(id)) return;
  card[static_cast<size_t>(id)]->Turn(true);
  MiniGameAudioManager::Play(Sound::CARD_HOVER);
  if (board_.IsChosen()) StartTask(ComparePair());
}

Task ConcentrationController::ComparePair() {
  const std::vector<int> turned = board_.Turned();
  co_await Seconds(ConcentrationCardController::kTurnTime + kLook);
  const std::vector<int> found = board_.Compare();
  float delay = 0;
  for (int id : found) card[static_cast<size_t>(id)]->Find(std::exchange(delay, delay + 0.06f));
  if (found.empty())
    for (int id : turned) card[static_cast<size_t>(id)]->Refuse();
  MiniGameAudioManager::Play(found.empty() ? Sound::WRONG_GUESS : Sound::JIGSAW_SOLVED);
  if (board_.IsCleared() && clock_.isRunning) CompleteLevel();
}

void ConcentrationController::OnUpdate() {
  if (clock_.isRunning) {
    idle_ += Clock::Delta();
    if (idle_ > kIdleTime) WiggleCards();
    if (clock_.Pass(Clock::Delta())) FailLevel();
  }
  levelClock->Show(clock_.remaining, kBaseDuration);
}

// Whoever waits for long is reminded of the cards.
void ConcentrationController::WiggleCards() {
  idle_ = 0;
  wiggleDirection_ = -wiggleDirection_;
  for (size_t i = 0; i < card.size(); ++i)
    if (!board_.IsFound(static_cast<int>(i)) && !std::ranges::count(board_.Turned(), static_cast<int>(i)))
      card[i]->Wiggle(kWiggle * wiggleDirection_);
}

}  // namespace casmora
