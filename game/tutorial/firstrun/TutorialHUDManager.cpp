#include "tutorial/firstrun/TutorialHUDManager.h"

#include "engine/base/Curve.h"
#include "engine/base/Enum.h"
#include "engine/storage/Preferences.h"
#include "engine/ui/CanvasGroup.h"

namespace casmora {

DESCRIBE(TutorialHUDManager) {
  Field("capital", &TutorialHUDManager::capital);
  Field("elbowGrease", &TutorialHUDManager::elbowGrease);
  Field("hearts", &TutorialHUDManager::hearts);
  Field("contractors", &TutorialHUDManager::contractors);
  Field("bars", &TutorialHUDManager::bars);
  Field("stars", &TutorialHUDManager::stars);
  Field("flyingStar", &TutorialHUDManager::flyingStar);
  Field("fanfare", &TutorialHUDManager::fanfare);
}

namespace {

constexpr const char* kRecord = "FirstHouseDeeds";

using Deed = TutorialHUDManager::Deed;
using Balances = TutorialHUDManager::Balances;
constexpr Balances kStart{70'400, 5'000, 100, 1};
struct Row {
  Balances change;
  TutorialHUDManager::Bar bar;  // that the player knows by then
};
using enum TutorialHUDManager::Bar;
constexpr Row kDeeds[] = {
    {{-50'000}, Capital},  {{-6'600, -360}, ElbowGrease},  {{-2'000, -360}, Hearts}, {{-3'000, -216}, Hearts},
    {{0, 0, 250}, Hearts}, {{0, 0, -250, 1}, Contractors}, {{72'000}, Hearts}};

}  // namespace

const Balances& TutorialHUDManager::ChangeBy(Deed deed) {
  return kDeeds[static_cast<size_t>(deed)].change;
}

int TutorialHUDManager::Profit() {
  int profit = 0;
  for (const Row& deed : kDeeds) profit += deed.change.capital;
  return profit;
}

void TutorialHUDManager::OnStart() {
  done_ = static_cast<unsigned>(Preferences::GetInt(kRecord));
  for (const Ref<Object>& bar : bars) bar->SetActive(false);
  elbowGrease->SetMax(kStart.elbowGrease);
  for (size_t deed = 0; deed < std::size(kDeeds); ++deed)
    if (IsDone(static_cast<Deed>(deed))) Introduce(kDeeds[deed].bar);
  for (Deed work : {Deed::Paint, Deed::Countertops, Deed::Staging}) earnedStars_ += IsDone(work);
  ShowStars();
  Show(false);
}

// Their strip is seen once something lies on it.
void TutorialHUDManager::OnUpdate() {
  Get<CanvasGroup>()->alpha = fanfare->IsActiveSelf() || !bars.front()->IsActiveSelf() ? 0 : 1;
}

void TutorialHUDManager::ShowStars() const {
  for (size_t i = 0; i < stars.size(); ++i) stars[i]->SetActive(i < earnedStars_);
}

void TutorialHUDManager::EarnStar(std::optional<Vector2> from) {
  if (earnedStars_ == stars.size()) return;
  Object& star = *stars[earnedStars_++];
  from ? void(StartTask(Fly(*from, &star))) : ShowStars();
}

// One large star comes when the house has its new look. It is admired before it sets out, and the small one
// swells where it lands.
Task TutorialHUDManager::Fly(Vector2 from, Ref<Object> star) {
  constexpr float kArc = 0.15f;  // of the way
  constexpr float kStarLeaves = 0.9f;
  const Curve size({{0, 0}, {0.3f, 1, Easing::OutBack}, {kStarLeaves, 1}, {kStarLands, 0.2f, Easing::In}}),
      way({{0, 0}, {kStarLeaves, 0}, {kStarLands, 1, Easing::InOut}}),
      swell({{0, 1}, {0.1f, 1.7f}, {0.4f, 1, Easing::InOut}});
  const Vector2 to = RectTransform::Of(star->Parent())->WorldCenter().XY();
  const Vector2 rise{0, kArc * (to - from).Length()};
  flyingStar->SetActive(true);
  for (float age = 0; age < way.Duration(); age += Clock::Delta()) {
    const float share = way.At(age);
    flyingStar->SetPosition({from + (to - from) * share + rise * std::sin(Radians(180 * share)), 0});
    flyingStar->SetLocalScale(Vector3::One() * size.At(age));
    co_await NextFrame();
  }
  flyingStar->SetActive(false);
  ShowStars();
  for (float age = 0; age < swell.Duration(); age += Clock::Delta()) {
    star->GetTransform()->SetLocalScale(Vector3::One() * swell.At(age));
    co_await NextFrame();
  }
  star->GetTransform()->SetLocalScale(Vector3::One());
}

void TutorialHUDManager::Save() const {
  Preferences::SetInt(kRecord, static_cast<int>(done_));
}

void TutorialHUDManager::Do(Deed deed) {
  if (IsDone(deed)) return;
  done_ |= 1u << static_cast<int>(deed);
  Show(true);
  if (deed == Deed::Contractor) contractors->GetInParents<Animator>()->Play("Collect");
}

void TutorialHUDManager::Introduce(Bar bar) {
  for (size_t i = 0; i <= static_cast<size_t>(bar); ++i) bars.at(i)->SetActive(true);
}

void TutorialHUDManager::Show(bool animate) const {
  Balances now = kStart;
  for (size_t deed = 0; deed < std::size(kDeeds); ++deed) {
    if (!IsDone(static_cast<Deed>(deed))) continue;
    const Balances& change = ChangeBy(static_cast<Deed>(deed));
    now.capital += change.capital;
    now.elbowGrease += change.elbowGrease;
    now.hearts += change.hearts;
    now.contractors += change.contractors;
  }
  capital->SetCurrency(now.capital, animate, "CollectCapital");
  elbowGrease->SetCurrency(now.elbowGrease, animate, "Collect");
  hearts->SetCurrency(now.hearts, animate, "CollectBlood");
  contractors->SetText(fmt::format("{0}/{0}", now.contractors));
}

}  // namespace casmora
