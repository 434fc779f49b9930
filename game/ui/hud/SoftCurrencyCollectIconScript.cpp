/*
 * Keeps a currency icon over a point of the world or the screen and plays its collection. Each
 * update turns the stored anchor into a screen point and shows the icon while that point is inside
 * the screen and hideIcon_ is false. Collect sets that flag, bursts particles from the same point
 * and, for sweat and hearts, starts a task that shows the balance when the flight is over. Reset
 * brings the icon back once the feature is unlocked.
 */
#include "ui/hud/SoftCurrencyCollectIconScript.h"

#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "hub/Balances.h"
#include "hub/PlayerProgress.h"
#include "hub/UISoundType.h"
#include "showcase/EventManager.h"
#include "ui/UIParticleManager.h"

namespace casmora {

DESCRIBE(SoftCurrencyCollectIconScript) {
  Field("elbowGreaseIcon", &SoftCurrencyCollectIconScript::elbowGreaseIcon);
  Field("lockedIcon", &SoftCurrencyCollectIconScript::lockedIcon);
  Field("iconVFX", &SoftCurrencyCollectIconScript::iconVFX).Optional();
  Field("iconBase", &SoftCurrencyCollectIconScript::iconBase);
}

namespace {

using Sound = UISoundType;

constexpr float kFlight = 1.5f;  // seconds, to the counter

bool IsOpen() {
  return PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::renovationStation);
}

}  // namespace

void SoftCurrencyCollectIconScript::OnStart() {
  iconBase->SetActive(false);
}

// Reads the anchor's position once, so the icon does not follow an anchor that moves afterwards. A
// null anchor leaves the earlier place as it was.
void SoftCurrencyCollectIconScript::SetObj(const Transform* anchor, const Vector3& offset) {
  if (!anchor) return;
  offset_ = offset;
  anchorPosition_ = anchor->Position();
}

void SoftCurrencyCollectIconScript::SetObj(const Vector3& position, bool inScreenSpace) {
  isScreenSpace_ = inScreenSpace;
  anchorPosition_ = position;
}

void SoftCurrencyCollectIconScript::Reset() {
  hideIcon_ = !IsOpen();
}

void SoftCurrencyCollectIconScript::OnUpdate() {
  if (!GameRuns()) return;  // drawn by itself
  bool isOpen = IsOpen();
  // While the feature is locked the flag is dropped on each update, so the locked icon shows even
  // after a Collect.
  if (!isOpen) hideIcon_ = false;
  elbowGreaseIcon->SetActive(isOpen);
  lockedIcon->SetActive(!isOpen);
  bool isShown = PlaceIcon() && !hideIcon_;
  iconBase->SetActive(isShown);
  if (iconVFX) iconVFX->SetActive(isShown && isOpen && IsElbowGreaseEventActive());
}

std::optional<Vector2> SoftCurrencyCollectIconScript::ScreenPoint() const {
  if (isScreenSpace_) return anchorPosition_.XY();
  const Camera* camera = Camera::Main();
  // An anchor exactly at the origin counts as not set, so no icon appears before SetObj has run.
  if (!camera || anchorPosition_ == Vector3()) return std::nullopt;
  Seen seen = camera->WorldToScreen(anchorPosition_ + offset_);
  if (!seen.IsInFront()) return std::nullopt;
  return seen.point;
}

bool SoftCurrencyCollectIconScript::PlaceIcon() {
  std::optional<Vector2> point = ScreenPoint();
  Vector2 screen = Graphics::Size();
  if (!point || point->x <= 0 || point->y <= 0 || point->x >= screen.x || point->y >= screen.y) return false;
  float scale = iconBase->GetCanvas()->ScaleFactor();
  // Pixels become canvas units, then the icon moves left by half its width: at scale 2, the point
  // (400, 300) and a width of 100 give (150, 150).
  iconBase->SetAnchoredPosition({point->x / scale - iconBase->Width() / 2, point->y / scale});
  return true;
}

bool SoftCurrencyCollectIconScript::IsElbowGreaseEventActive() {
  const EventManager& events = The<EventManager>();
  return events.IsRunning(EventType::elbowGreaseEvent) || events.IsRunning(EventType::cloutLadderEvent);
}

void SoftCurrencyCollectIconScript::Collect(ParticleType type, bool allowRepeat) {
  PlayUISound(type == ParticleType::CAPITAL ? Sound::FANFARE_SELL_HOUSE : Sound::SWEAT_TOUCH);
  hideIcon_ = true;
  Burst(type);
  // The newer collection shows the older one's balance, too.
  if (type == ParticleType::SWEAT || type == ParticleType::HEARTS) StopAllTasks();
  // The repeat needs a running event, and the second call passes false, so one collection bursts
  // twice at most.
  if (type == ParticleType::SWEAT) StartTask(CollectSweat(allowRepeat && IsElbowGreaseEventActive()));
  if (type == ParticleType::HEARTS) StartTask(CollectHearts());
}

void SoftCurrencyCollectIconScript::Burst(ParticleType type) const {
  auto* particles = UIParticleManager::S();
  std::optional<Vector2> point = ScreenPoint();
  if (particles && point) particles->SpawnParticle(type, *point / UIParticleManager::ScaleFactor());
}

Task SoftCurrencyCollectIconScript::CollectSweat(bool allowRepeat) {
  co_await Seconds(kFlight);
  // With a repeat the balance waits for the second flight: it shows after 3 seconds instead of
  // 1.5.
  if (!allowRepeat) Balances::Show(Currency::Sweat);
  PlayUISound(Sound::SWEAT_FILL);
  // Must stay last, because Collect stops all tasks of this component before it starts the next
  // one.
  if (allowRepeat) Collect(ParticleType::SWEAT, false);
}

Task SoftCurrencyCollectIconScript::CollectHearts() {
  co_await Seconds(kFlight);
  Balances::Show(Currency::Hearts);
  PlayUISound(Sound::SWEAT_FILL);
}

}  // namespace casmora
