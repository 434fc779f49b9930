#include "world/SignSpacing.h"

#include "world/IconUIScript.h"

namespace casmora {

DESCRIBE(SignSpacing) {}

namespace {

constexpr float kGap = 16;
constexpr float kEase = 12;  // a second

float RoomAbove(const std::vector<Rect>& taken, Rect sign) {
  float start = sign.y;
  for (const Rect& other : taken) {  // from the lowest on
    if (sign.Overlaps(other)) sign.y = other.Top() + kGap;
  }
  return sign.y - start;
}

}  // namespace

void SignSpacing::OnUpdate() {
  struct Sign {
    IconUIScript* icon;
    Rect rect;
  };
  std::vector<Sign> signs;
  for (const Object* child : Owner()->Children()) {
    auto* icon = child->Get<IconUIScript>();
    if (icon && icon->IsInSight()) signs.push_back({icon, icon->UnmovedRect()});
  }
  // Those that have made room stay above for a while, so that neighbours don't swap places all the time.
  std::ranges::sort(signs, {}, [](const Sign& sign) { return sign.rect.y + sign.icon->rise / 2; });

  std::vector<Rect> taken;
  for (auto& [icon, rect] : signs) {
    float rise = RoomAbove(taken, rect);
    icon->riseOfLarge = RoomAbove(taken, icon->UnmovedLargeRect());
    icon->rise += (rise - icon->rise) * std::min(Clock::Delta() * kEase, 1.0f);
    rect.y += rise;
    taken.push_back(rect);
    std::ranges::sort(taken, {}, &Rect::y);
  }
}

}  // namespace casmora
