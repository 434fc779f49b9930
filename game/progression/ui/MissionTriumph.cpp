#include "progression/ui/MissionTriumph.h"

#include <algorithm>
#include <utility>

#include "core/The.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Arrival.h"
#include "hub/UISoundType.h"

namespace casmora {

DESCRIBE(MissionTriumph) {
  Field("medal", &MissionTriumph::medal);
  Field("icon", &MissionTriumph::icon);
  Field("goal", &MissionTriumph::goal);
  Field("rewards", &MissionTriumph::rewards);
  Field("away", &MissionTriumph::away);
  Field("goes", &MissionTriumph::goes);
  Action("Strike", &MissionTriumph::Strike);
  Action("Pay", &MissionTriumph::Pay);
  Action("Finish", &MissionTriumph::Finish);
  Action("Skip", &MissionTriumph::Skip);
}

void MissionTriumph::Show(const MissionTab& mission, const Vector3& from, std::optional<Vector3> to) {
  Pay();  // the player has taken the next one already
  Balances::HoldCounters(true);
  mission.claim();
  if (!Owner()->IsActiveSelf()) middle_ = medal->AnchoredPosition();
  SetActive(true);
  Arrival::Of(*Owner()).Come();  // then a tap ends it
  mission_ = mission;
  hasPaid_ = false;
  icon->SetSprite(mission.icon);
  goal->SetText(mission.description);
  ShowRewards(rewards, mission);
  from_ = PlaceOf(from);
  to_ = to ? PlaceOf(*to) : middle_;
  away = 1;
  goes = 0;
  OnUpdate();
  Get<Animator>()->Play("Show");
}

// Its row may have been scrolled out of sight.
Vector2 MissionTriumph::PlaceOf(const Vector3& point) const {
  const auto* window = RectTransform::Of(*this);
  const Vector2 place = window->ToLocal(point).XY(), half = window->GetRect().Size() / 2;
  return {place.x, std::clamp(place.y, -half.y, half.y)};
}

void MissionTriumph::OnUpdate() {
  constexpr float kBow = 90;  // it flies in one
  const Vector2 here = middle_ + (from_ - middle_) * away, place = here + (to_ - here) * goes;
  medal->SetAnchoredPosition(place + Vector2{0, kBow * 4 * (away * (1 - away) + goes * (1 - goes))});
}

// The player may turn to another tab meanwhile.
void MissionTriumph::OnDisable() {
  Pay();
  medal->SetAnchoredPosition(middle_);
  SetActive(false);
}

void MissionTriumph::Strike() const {
  PlayUISound(UISoundType::TASK_COMPLETE);
}

void MissionTriumph::Pay() {
  if (std::exchange(hasPaid_, true) || !GameRuns()) return;
  Balances::HoldCounters(false);
  for (size_t i = 0; i < mission_.rewards.size(); ++i) {
    const auto& place = rewards.at(std::min(i, rewards.size() - 1));
    if (const auto& currency = mission_.rewards[i].currency)
      Balances::Fly(*currency, place->GetTransform()->Position().XY());
  }
  PlayUISound(UISoundType::OFFER_ADDED);
}

// Unseen it stays a moment longer: the second of two quick taps isn't meant for what lies below.
void MissionTriumph::Skip() {
  Pay();
  auto* animator = Get<Animator>();
  if (!animator->IsIn("Skip")) animator->Play("Skip");
}

}  // namespace casmora
