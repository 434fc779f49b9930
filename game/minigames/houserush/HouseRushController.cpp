/*
 * Plays a round of cards from dealing to reward. OnStart takes up a kept table or deals a new one,
 * and Play rebuilds rules_ from the table's picks, deals board and deck, and then opens
 * isPicking_. From there each tap runs through CardClicked and CardDeckToBoard, which close and
 * reopen isPicking_, until rules_ is over and Finish shows the outro. An advert can lead back to
 * Play through PlayAgain. table_ is what gets stored, while rules_ is derived from it, so both
 * must take each pick together.
 */
#include "minigames/houserush/HouseRushController.h"

#include "backend/operations/Reward.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/Profile.h"
#include "engine/base/Random.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Balances.h"
#include "hub/Pictures.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/TitleData.h"
#include "hub/TitleTables.h"
#include "hub/UISoundType.h"
#include "liveops/Analytics.h"
#include "liveops/NotificationManager.h"
#include "minigames/frame/MiniGameAudioManager.h"
#include "minigames/frame/MiniGameUIController.h"
#include "store/AdvertisementManager.h"
#include "tutorial/TutorialDialogueSystem.h"
#include "ui/AnimationUtils.h"
#include "ui/BackKey.h"
#include "ui/hud/Trips.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {

DESCRIBE(HouseRushController) {
  using Game = HouseRushController;
  Field("picture", &Game::picture);
  Field("light", &Game::light);
  Field("deck", &Game::deck);
  Field("tile", &Game::tile);
  Field("card", &Game::card);
  Field("place", &Game::place);
  Field("flash", &Game::flash);
  Field("movesLeftText", &Game::movesLeftText);
  Field("plusOneEffect", &Game::plusOneEffect);
  Field("rewardText", &Game::rewardText);
  Field("rewardWon", &Game::rewardWon);
  Field("outro", &Game::outro);
  Field("outroBoard", &Game::outroBoard);
  Field("outroRays", &Game::outroRays);
  Field("outroHeader", &Game::outroHeader);
  Field("outroText", &Game::outroText);
  Field("outroReward", &Game::outroReward);
  Field("replayReward", &Game::replayReward);
  Field("exitButton", &Game::exitButton);
  Field("collectButton", &Game::collectButton);
  Field("watchAdButton", &Game::watchAdButton);
}

namespace {

using Sound = UISoundType;
using GameSound = MiniGameAudioManager::UISoundType;
using AdEvent = AdvertisementManager::AdEvent;

constexpr size_t kTiles = HouseRushBoard::kTiles;

// The cards are homes of a village: nobody knows what is in them.
constexpr std::array kHomes = {"house",        "home_tower", "shop",     "house_2",
                               "home_cottage", "house_3",    "home_town"};
constexpr const char* kLeave = "HouseRushController_ReturnToHouse";
constexpr float kDealStep = 0.02f, kSpinStep = 0.06f, kFloatStep = 0.1f, kFloat = 0.4f, kFlight = 0.3f;
constexpr float kIdle = 2;
constexpr float kNearer = 0.1f;  // so much larger is each row of the village than the one behind it

// The lesson's cards, whichever ones are tapped: they make the middle row and the middle column.
constexpr std::array<int, 12> kLessonTiles = {11, 7, 10, 17, 12, 19, 14, 13, 4, 22, 1, 2};

// Parts of the table, in the order of the template.
constexpr unsigned kPicks = 1, kPrize = 2, kBigPrize = 4, kBoard = 8, kDeck = 16;

struct LessonLine {
  const char* text;
  unsigned about;  // these parts, if any
};
// The index of a line is also the index of its dialog in Teach, and the ranges there point into
// this order: 0 to 3 before the first pick, 4 after seven picks, 5 and 6 after eight, 7 after
// eleven, 8 to 10 after twelve.
constexpr std::array<LessonLine, 11> kLesson = {{{"firstTimeMiniGameExperience", 0},
                                                 {"houseRushPurpose", kBoard | kDeck},
                                                 {"everyHouseRushWinnable", kBoard | kPicks},
                                                 {"flipMechanicOfHouseRush", kDeck},
                                                 {"nearWinCondition", kBoard},
                                                 {"oneRowWinConditionAndReward", kBoard | kPrize},
                                                 {"potentialForTwoRowWin", kPicks | kBigPrize},
                                                 {"twoRowWinReward", kBoard | kBigPrize},
                                                 {"houseRushMeta", kBoard | kBigPrize},
                                                 {"freeMiniGameWithEveryJob", 0},
                                                 {"optionalUseOfHeartsDisclaimer", kPrize | kBigPrize}}};

// Null unless GameRuns(), so callers test it. OnAdRewarded needs no test, as it is registered only
// where there was one.
AdvertisementManager* Adverts() {
  return GameRuns() ? &The<AdvertisementManager>() : nullptr;
}

SpritePtr PictureOf(const std::string& name) {
  return GameRuns() ? Pictures::GetHouseRushImages(name) : Assets::FindSprite(name);
}

SpritePtr ItemPicture(int item) {
  return Assets::FindSprite(fmt::format("UI/Sprites/HouseRush/item_{:02}", item));
}

SpritePtr HomePicture(const char* mood, size_t card) {
  // One row down adds 10, which is 3 modulo the seven homes, and a step sideways adds 1, so
  // neighbours differ, diagonal ones too. Card 0 takes kHomes[0]; card 5 becomes 10 and takes
  // kHomes[3].
  const size_t home = card + 5 * (card / HouseRushBoard::gridSize);  // never beside its like
  return Assets::FindSprite(fmt::format("UI/Sprites/Things/{}_{}", mood, kHomes[home % kHomes.size()]));
}

// The day's game begins, and with it the time until the next one.
void RegisterPlay(std::function<void()> then) {
  CloudStorageDataManager::CM_PlayHouseRush([then = std::move(then)](const JSONObject& answer) {
    auto next = answer.Get<uint64_t>("nextPlayTime");
    // The profile must have the new time before then() runs, because Keep stores it with the table
    // and Waiting compares the two.
    PlayerProfile().houseRushNextPlayTime = next;
    Analytics::LogDesignEvent("houseRushMiniGame:playGame");
    auto* notifications = NotificationManager::Instance();
    // The times are unsigned, so a past one would wrap to a huge delay.
    if (notifications && next > GameClock::Now())
      notifications->ScheduleLocalNotification(NotificationID::MiniGame, next - GameClock::Now());
    then();
  });
}

void ReportLines(int lines) {
  CloudStorageDataManager::CM_FinishHouseRushReward(std::to_string(lines), [](int64_t elbowGrease) {
    Balances::Set(Currency::Sweat, elbowGrease, Balances::Counter::Later);
    // Clearing waits for the answer, so a kept table that was finished and left before then is
    // still there for Play to report.
    HouseRushTable::Forget();
    // OnStart registers no play for the lesson, so the first finished game does it here, once, and
    // has no table to keep.
    if (!std::exchange(PlayerProfile().houseRushTutorialDone, true)) RegisterPlay([] {});
  });
}

}  // namespace

// ---- Coming and going

void HouseRushController::OnCreate() {
  for (const Ref<UIImage>& image : picture) image->SetSprite(PictureOf(image->Name()));
  if (auto* adverts = Adverts())
    adverts->AdEventSystem.StartListening(AdEvent::AdRewarded, this, &HouseRushController::OnAdRewarded);
  BackKey::Add(
      kLeave, [this] { ReturnToHouse(); }, this);
  if (!GameRuns()) return;
  JSONObject rewards =
      ReadTitleData("HouseRush")
          .Object("rewards")
          .Object(Cities::cityNameIds[static_cast<size_t>(PlayerProgress::HouseLvlClamped())]);
  // The keys are numbers of lines, from 0 to 2. Amounts that the title data lacks keep their
  // defaults of 50, 100 and 200.
  for (size_t lines = 0; lines < rewardAmounts_.size(); ++lines) {
    const std::string name = std::to_string(lines);
    if (rewards.Has(name)) rewardAmounts_[lines] = rewards.Get<int>(name);
  }
}

void HouseRushController::OnDestroy() {
  if (auto* adverts = Adverts())
    adverts->AdEventSystem.StopListening(AdEvent::AdRewarded, this, &HouseRushController::OnAdRewarded);
}

void HouseRushController::OnStart() {
  MiniGameUIController::TakeScreen();
  // A sixth rather than a fifth leaves room around five cards: a deck of 650 by 900 gives 108.
  cardSize_ = std::floor(std::min(deck->Width(), deck->Height()) / 6);
  for (size_t i = 0; i < rewardText.size(); ++i)
    rewardText[i]->SetText(FormatValue(rewardAmounts_[i + 1]).ToText("N0"));
  SetTap(*exitButton, [this] { ReturnToHouse(); });
  SetTap(*collectButton, [this] { ReturnToHouse(); });
  SetTap(*watchAdButton, [this] { WatchAd(); });
  BackKey::Queue(kLeave);
  isLesson_ = GameRuns() && !PlayerProfile().houseRushTutorialDone;
  if (auto waiting = GameRuns() && !isLesson_ ? HouseRushTable::Waiting() : std::nullopt) {
    table_ = *std::move(waiting);
  } else {
    table_.Deal();
    // A table stored before the answer would carry the old play time and be refused later, so the
    // answer stores it again with the picks made meanwhile.
    if (GameRuns() && !isLesson_) RegisterPlay(WhileAlive(this, [this] { table_.Keep(); }));
  }
  StartTask(Play());
}

// A game that isn't over waits for him.
void HouseRushController::ReturnToHouse() {
  // Both buttons and the back key end up here, and only the first of them may leave.
  if (std::exchange(isLeaving_, true)) return;
  PlayUISound(Sound::CLOSE_BACK);
  if (!GameRuns()) {
    SceneLoader::Load(SceneLoader::ActiveScene());
    return;
  }
  BackKey::Dequeue(kLeave);
  NeighborhoodManagerScript::QueuePostMiniGameUpdate();
  Hud::GotoNeighborhood(Place::CityID(), false);
}

// ---- Cards are dealt

bool HouseRushController::IsPicked(size_t number) const {
  return std::ranges::count(table_.picks, number) > 0;
}

// The village lies on a slope below the sky: nearer rows are larger.
Vector2 HouseRushController::PlaceInDeck(size_t card) const {
  constexpr int side = HouseRushBoard::gridSize;
  constexpr float kSky = 0.06f, kMeadow = 0.03f, kWider = 0.06f;
  const auto column = static_cast<float>(static_cast<int>(card) % side - side / 2),
             row = static_cast<float>(static_cast<int>(card) / side - side / 2);
  // Rows are 0.8 to 1.2 high, so their centres lie apart by the mean of two neighbours: -2.1,
  // -1.25, -0.3, 0.75 and 1.9. The integer quotient 25 / 4 = 6 makes the whole fill exactly -2.5
  // to 2.5; a float 6.25 would shift it.
  const float below = row + kNearer * (row * row - side * side / 4) / 2;  // rows of the middle one's height
  // The back row is narrowed to 0.76 of the width, while the front row keeps all of it. The shift
  // of 0.015 leaves 6 percent of the height free above and 3 below.
  return {column * (1 - kWider * (2 - row)) * deck->Width() / side,
          -deck->Height() * ((kSky - kMeadow) / 2 + (1 - kSky - kMeadow) * below / side)};
}

float HouseRushController::CardSize(size_t card) const {
  return cardSize_ * (1 + kNearer * static_cast<float>(static_cast<int>(card) / HouseRushBoard::gridSize -
                                                       HouseRushBoard::gridSize / 2));
}

// Goes through world space, because a tile's own position isn't in the deck's coordinates.
// DealBoard must have filled the tiles first.
Vector2 HouseRushController::TileFromDeck(int place) const {
  return deck->ToLocal(tile[static_cast<size_t>(place)]->GetTransform()->Position()).XY();
}

Task HouseRushController::Play() {
  rules_ = {};
  // Replaying the picks in their order gives back the moves left and the lines won, so neither has
  // to be stored.
  for (size_t number : table_.picks) rules_.Pick(TileOf(number));
  ShowPrizes();
  PlayUISound(Sound::OPTIONS_TOGGLE);
  StartTask(CountMoves());
  co_await DealBoard();
  co_await DealDeck();
  if (isLesson_) co_await Teach(0);
  // Happens when a kept game was left after its last pick but before the answer to ReportLines.
  if (rules_.IsOver()) {  // nobody knows of it yet
    ReportLines(rules_.WinCount());
    co_return co_await Finish();
  }
  ShowLastOfLines();
  idle_ = 0;
  isPicking_ = true;
}

// All pictures lie open for a moment, before they are to be found.
Task HouseRushController::DealBoard() {
  const std::vector<int>& items = table_.items;
  tile.Fill(kTiles, [&items](CardController& one, size_t place) {
    one.cover->Get<UIImage>()->SetSprite(ItemPicture(items[place]));
    one.Child("almost")->SetActive(false);
    one.Deal(ItemPicture(items[place]), kDealStep * static_cast<float>(place), true);
  });
  card.Fill(kTiles, [this, &items](CardController& one, size_t number) {
    one.Owner()->name = "card" + std::to_string(number);
    one.SetActive(false);
    one.cover->Get<UIImage>()->SetSprite(HomePicture("sleeping", number));
    // The way goes from card to place to picture: with tiles[3] = 17 and items[17] = 8, card 3
    // hides item 8.
    one.icon->SetSprite(ItemPicture(items[static_cast<size_t>(TileOf(number))]));
  });
  place.Fill(kTiles, [this](Object& one, size_t number) {
    RectTransform& mark = *RectTransform::Of(&one);
    mark.SetAnchoredPosition(PlaceInDeck(number));
    mark.SetSizeDelta(Vector2{1, 1} * CardSize(number));
    one.Child("Home")->Get<UIImage>()->SetSprite(HomePicture("waking", number));
    one.SetActive(IsPicked(number));
  });
  co_await Seconds(kDealStep * kTiles + 0.6f);
  // Tiles turn in pairs from both ends, 0 with 24 and so on, until 12 is left alone in the
  // thirteenth step. The loop stops at front 13 and back 11, so back never drops below zero.
  for (size_t front = 0, back = kTiles - 1; front <= back; ++front, --back) {
    tile[front]->TurnAway();
    if (back != front) tile[back]->TurnAway();
    MiniGameAudioManager::Play(GameSound::CARD_HOVER);
    co_await Seconds(kSpinStep);
  }
  for (size_t number : table_.picks) tile[static_cast<size_t>(TileOf(number))]->Find(0);
}

// Three at a time, and from anywhere, so that nobody can follow them.
Task HouseRushController::DealDeck() {
  std::vector<int> from = table_.tiles;
  Random::Shuffles().Shuffle(from);
  for (size_t i = 0; i < kTiles; ++i) {
    if (IsPicked(i)) continue;
    card[i]->SetActive(true);
    card[i]->Deal(card[i]->icon->GetSprite(), 0);
    SetTap(*card[i]->button, [this, i] { CardClicked(i); });
    StartTask(Fly(i, TileFromDeck(from[i]), PlaceInDeck(i), CardSize(i), kFloat));
    if (i % 3 != 2) continue;
    MiniGameAudioManager::Play(GameSound::SLIDE);
    co_await Seconds(kFloatStep);
  }
  // Card 24 starts without a wait behind it, so its whole flight may still be ahead.
  co_await Seconds(kFloat);
}

Task HouseRushController::Fly(size_t number, Vector2 from, Vector2 to, float toSize, float seconds) {
  RectTransform& flying = *RectTransform::Of(*card[number]);
  const float size = CardSize(number);
  for (float time = 0; time < seconds; time += Clock::Delta()) {
    // Fast at first and slower towards the end: after half the time left is 0.5 and way is 0.75.
    const float left = 1 - time / seconds, way = 1 - left * left;
    flying.SetAnchoredPosition(from + (to - from) * way);
    flying.SetSizeDelta(Vector2{1, 1} * (size + (toSize - size) * way));
    co_await NextFrame();
  }
  flying.SetAnchoredPosition(to);
  flying.SetSizeDelta({toSize, toSize});
}

// In a second game the last one is a present.
Task HouseRushController::CountMoves() {
  // Runs beside the dealing and must end before picks begin, or its last ShowMoves would put back
  // an old number. A second game counts for 1.3 seconds and shows the extra for 1.6, together 2.9,
  // while the dealing waits 1.1 + 0.78 + 0.8 + 0.4 = 3.08.
  const int left = rules_.MovesLeft();
  for (int moves = 1; moves < left; ++moves) {
    ShowMoves(moves);
    co_await Seconds(0.1f);
  }
  if (table_.isAdWatched && left == HouseRushBoard::kMoves) {
    plusOneEffect->SetActive(true);
    co_await Seconds(1.6f);
    plusOneEffect->SetActive(false);
  }
  ShowMoves(left);
}

void HouseRushController::ShowMoves(int moves) {
  using Style = CMTextUIHelper::ColorType;
  movesLeftText->SetTextAndColor(std::to_string(moves), moves <= 3   ? Style::RedText
                                                        : moves <= 6 ? Style::OrangeOfferPrice
                                                                     : Style::DarkBrownText);
}

// ---- Picks

void HouseRushController::CardClicked(size_t number) {
  // A picked card has been switched off, so it can't be taken twice. isPicking_ then stays false
  // until CardDeckToBoard has settled, which keeps a second tap from overlapping.
  if (!isPicking_ || !card[number]->IsActiveAndEnabled()) return;
  isPicking_ = false;
  idle_ = 0;
  PlayUISound(Sound::CLOSE_BACK);
  if (isLesson_) {
    // The number of picks so far is the index: the first tap takes tile 11, the eighth tile 13,
    // which completes the middle row. The twelfth completes the middle column and ends the game,
    // so the index stays within the twelve.
    const int wanted = kLessonTiles[static_cast<size_t>(HouseRushBoard::kMoves - rules_.MovesLeft())];
    std::vector<int>& tiles = table_.tiles;
    const auto other = static_cast<size_t>(std::ranges::find(tiles, wanted) - tiles.begin());
    // The tapped card trades places with the card that holds the wanted tile, so tiles remains a
    // permutation. The pictures were set from the old order in DealBoard and must be traded too.
    // If the tapped card holds the tile already, nothing changes.
    std::swap(tiles[number], tiles[other]);
    const SpritePtr picture = card[number]->icon->GetSprite();
    card[number]->icon->SetSprite(card[other]->icon->GetSprite());
    card[other]->icon->SetSprite(picture);
  }
  StartTask(CardDeckToBoard(number));
}

Task HouseRushController::CardDeckToBoard(size_t number) {
  const int place = TileOf(number);
  // Rules, table, storage and report are all brought up to date before the first wait, so leaving
  // an ordinary game during the flight loses no pick.
  const std::vector<HouseRushBoard::Line> lines = rules_.Pick(place);
  table_.picks.push_back(number);
  if (GameRuns() && !isLesson_) table_.Keep();
  if (rules_.IsOver() && GameRuns()) ReportLines(rules_.WinCount());  // whatever happens until the end
  ShowMoves(rules_.MovesLeft());
  CardController& picked = *card[number];
  CardController& found = *tile[static_cast<size_t>(place)];
  picked.Owner()->SetAsLastSibling();
  picked.Turn(true);
  MiniGameAudioManager::Play(GameSound::CARD_HOVER);
  co_await Seconds(CardController::kTurnTime + 0.1f);
  StartTask(WakeHome(number));
  co_await Fly(number, PlaceInDeck(number), TileFromDeck(place), RectTransform::Of(found)->Width() * 1.1f,
               kFlight);
  picked.SetActive(false);
  found.Child("almost")->SetActive(false);
  found.Find(0);
  MiniGameAudioManager::Play(GameSound::WOOD_LANDING);

  for (const HouseRushBoard::Line& line : lines) StartTask(ShowLine(line));
  if (!lines.empty()) {
    // Two lines at once make WinCount 2, so they get the second fanfare straight away.
    const bool isFirst = rules_.WinCount() == 1;
    PlayUISound(isFirst ? Sound::FANFARE_GENERIC_01 : Sound::FANFARE_GENERIC_02);
    MiniGameAudioManager::Play(isFirst ? GameSound::LEVEL_UP : GameSound::FULL_RUSH);
    ShowPrizes();
  }
  if (!rules_.IsOver()) ShowLastOfLines();
  if (isLesson_) co_await Teach(HouseRushBoard::kMoves - rules_.MovesLeft());
  if (rules_.IsOver()) {
    StartTask(Finish());
  } else {
    isPicking_ = true;
  }
}

// The lamps go on, and all its colours with them.
Task HouseRushController::WakeHome(size_t number) {
  constexpr float kHigh = 1.25f, kSeconds = 0.16f;
  Transform* home = place[number]->GetTransform();
  place[number]->SetActive(true);
  co_await AnimationUtils::LerpScale(home, 0.5f, kHigh, kSeconds);
  co_await AnimationUtils::LerpScale(home, kHigh, 1, 2 * kSeconds);
}

void HouseRushController::ShowPrizes() {
  for (size_t i = 0; i < rewardWon.size(); ++i)
    rewardWon[i]->SetActive(static_cast<int>(i) < rules_.WinCount());
}

void HouseRushController::ShowLastOfLines() {
  bool isNew = false;
  for (int last : rules_.LastOfLines()) {
    Object* sign = tile[static_cast<size_t>(last)]->Child("almost");
    // Must be read before the sign goes on. Signs lit by earlier picks, or a tile listed twice,
    // don't sound again.
    isNew |= !sign->IsActiveSelf();
    sign->SetActive(true);
  }
  if (!isNew) return;
  PlayUISound(Sound::OFFER_ADDED);
  MiniGameAudioManager::Play(GameSound::JIGSAW_SOLVED);
}

// Light runs along it, and its pictures jump one after the other.
Task HouseRushController::ShowLine(HouseRushBoard::Line line) {
  // The line is a copy, because this task can outlast the one that started it along with its list
  // of lines.
  constexpr float kLight = 0.45f;
  float delay = 0;
  for (int place : line) tile[static_cast<size_t>(place)]->Find(std::exchange(delay, delay + 0.07f));
  Object* light = Instantiate(*flash, flash->Parent());
  const Transform& space = *flash->Parent()->GetTransform();
  const Vector2 from =
                    space.ToLocal(tile[static_cast<size_t>(line.front())]->GetTransform()->Position()).XY(),
                to = space.ToLocal(tile[static_cast<size_t>(line.back())]->GetTransform()->Position()).XY();
  RectTransform& place = *RectTransform::Of(light);
  // The light is centred on the line and 1.6 times as long as the way between the outer tiles, so
  // it reaches past both: 400 becomes 640.
  place.SetAnchoredPosition((from + to) / 2);
  place.SetSizeDelta({(to - from).Length() * 1.6f, place.SizeDelta().y});
  place.SetLocalEuler({0, 0, Degrees(std::atan2(to.y - from.y, to.x - from.x))});
  light->SetActive(true);
  co_await AnimationUtils::LerpAlpha(light->Get<CanvasGroup>(), 1, 0, 2 * kLight);
  Destroy(light);
}

Task HouseRushController::Teach(int picks) {
  // Lines that follow a pick: the first one and how many.
  static const std::map<int, std::pair<size_t, size_t>> kLines = {
      {0, {0, 4}}, {7, {4, 1}}, {8, {5, 2}}, {11, {7, 1}}, {12, {8, 3}}};
  const auto lines = kLines.find(picks);
  if (lines == kLines.end()) co_return;
  co_await Seconds(0.5f);
  const std::vector<Dialog> dialogs = The<TitleTables>().GetDialogs("HR_");
  for (size_t i = lines->second.first; i < lines->second.first + lines->second.second; ++i) {
    // The title tables may hold fewer dialogs than kLesson has lines, and then an empty Dialog
    // stands in.
    const Dialog dialog = i < dialogs.size() ? dialogs[i] : Dialog();
    std::string words = GameTexts::GetTextStatic(kLesson[i].text, dialog.copy);
    Light(kLesson[i].about);
    const auto host = dialog.speaker == "Tavik" ? Hosts::Character::Corvane : Hosts::Character::Lisendra;
    // They stand before the village, and before the board only while they talk of the village alone.
    const auto half =
        kLesson[i].about == kDeck ? TutorialDialogueSystem::Half::Left : TutorialDialogueSystem::Half::Right;
    co_await TutorialDialogueSystem::S()->Say(host, Hosts::Expression::HAPPY, std::move(words), half);
  }
  Light(0);
}

void HouseRushController::Light(unsigned parts) {
  // Bit i belongs to light[i]: kBoard | kDeck is 24 and lights 3 and 4. Zero puts them all out.
  for (size_t i = 0; i < light.size(); ++i) light[i]->SetActive(parts >> i & 1);
}

// Two cards of the deck remind him that it is his turn.
void HouseRushController::OnUpdate() {
  if (!isPicking_ || (idle_ += Clock::Delta()) < kIdle) return;
  idle_ = 0;
  for (float degrees : {14.f, -14.f}) {
    // The draw covers the whole deck, so it may hit a taken card, and then fewer than two wiggle.
    CardController& one = *card[static_cast<size_t>(Random::Effects().Int(0, HouseRushBoard::kTiles))];
    if (one.IsActiveAndEnabled()) one.Wiggle(degrees);
  }
}

// ---- The end

Task HouseRushController::Finish() {
  // A last pick that completes two lines after an earlier one makes three, but amounts and headers
  // end at two.
  const int lines = std::min(rules_.WinCount(), HouseRushBoard::kMostLines);
  // A further game after the lesson is ordinary: chosen tiles and talk stop, and the table is
  // kept.
  isLesson_ = false;
  co_await Seconds(lines > 0 ? 1.2f : 0.5f);
  if (lines == 0) co_await CardsFallDown();
  ShowOutro(lines);
}

Task HouseRushController::CardsFallDown() {
  PlayUISound(Sound::OFFER_DECLINED);
  MiniGameAudioManager::Play(GameSound::GAME_OVER);
  for (size_t i = 0; i < kTiles; ++i) {
    if (!card[i]->IsActiveAndEnabled()) continue;
    const Vector2 place = PlaceInDeck(i);
    StartTask(Fly(i, place, place - Vector2{0, 1300}, cardSize_, 1));
    co_await Seconds(0.04f);
  }
  co_await Seconds(0.5f);
}

void HouseRushController::ShowOutro(int lines) {
  constexpr std::array kHeaders = {"houseRush_noLine_header", "houseRush_oneLine_header",
                                   "houseRush_twoLines_header"};
  // The total adds the game before: 100 from the first and 200 now show 300. Then only this game's
  // reward is remembered for the next outro, and Keep in PlayAgain carries it over a restart.
  const int reward = rewardAmounts_[static_cast<size_t>(lines)],
            total = table_.previousWinRewardAmount + reward;
  outroHeader->SetText(GameText(kHeaders[static_cast<size_t>(lines)]));
  outroText->SetText(GameText("miniGameReward", FormatValue(total).ToText("N0")));
  outroReward->SetText(GameUtility::FormatNumber(static_cast<float>(total)));
  replayReward->SetText(GameUtility::FormatNumber(static_cast<float>(total)) + "+");
  table_.previousWinRewardAmount = reward;
  outroRays->SetActive(lines > 0);
  watchAdButton->SetActive(!table_.isAdWatched);
  outroBoard->SetActive(true);
  outro->Play("BoardIn");
  PlayUISound(Sound::DIALOGUE_POPUP);
}

// One more game for an advert. When there is none he may ask again.
void HouseRushController::WatchAd() {
  auto* adverts = Adverts();
  if (table_.isAdWatched || (adverts && adverts->IsWatchingAd)) return;
  if (adverts && !adverts->WatchAd(GameConstants::RewardType::HOUSERUSH)) return;
  table_.isAdWatched = true;
  watchAdButton->SetActive(false);
  // With adverts the next game waits for OnAdRewarded; without them it begins at once.
  if (!adverts) return PlayAgain();
  Analytics::SendFactsEvent("house_rush_watch_ad");
}

void HouseRushController::OnAdRewarded(const EventParam&) {
  if (Adverts()->RewardType != GameConstants::RewardType::HOUSERUSH) return;
  CloudStorageDataManager::CM_HouseRushMiniGameAdWatched(WhileAlive(this, [this] { PlayAgain(); }));
}

void HouseRushController::PlayAgain() {
  PlayUISound(Sound::CLOSE_BACK);
  outroBoard->SetActive(false);
  // Deal replaces cards and picks but leaves isAdWatched and the earlier reward, so the offer
  // can't come a second time. The play time stays the same, hence no RegisterPlay.
  table_.Deal();
  if (GameRuns()) table_.Keep();
  StartTask(Play());
}

}  // namespace casmora
