/*
 * Turns a class number from an Offer into an icon and a text. Three constant tables hold a text
 * key and a sprite path per class, and the public functions differ just in the table they hand to
 * Show, which does the lookup and builds the result anew on every call.
 */
#include "selling/BuyerKinds.h"

#include <span>

#include "core/GameText.h"
#include "engine/assets/Assets.h"

namespace casmora {
namespace {

struct Kind {
  const char* name;
  const char* icon;
};

// A row's position is its class number, counted from 0, so moving or inserting rows changes what
// offers with that number show. The same holds for the two tables below.
constexpr Kind kBudgets[] = {
    {"veryLow", "UI/Sprites/Budget Icons/icon_budget_1"},  {"low", "UI/Sprites/Budget Icons/icon_budget_2"},
    {"medium", "UI/Sprites/Budget Icons/icon_budget_3"},   {"high", "UI/Sprites/Budget Icons/icon_budget_4"},
    {"veryHigh", "UI/Sprites/Budget Icons/icon_budget_5"},
};
constexpr Kind kStyles[] = {
    {"classic", "UI/Sprites/Style Icons/icon_style_classic"},
    {"americanVintage", "UI/Sprites/Style Icons/icon_style_americanVintage"},
    {"contemporary", "UI/Sprites/Style Icons/icon_style_contemporary"},
    {"european", "UI/Sprites/Style Icons/icon_style_european"},
    {"eastAsianEssential", "UI/Sprites/Style Icons/icon_style_eastAsianEssential"},
};
constexpr Kind kFamilies[] = {
    {"single", "UI/Sprites/Family Icons/icon_postSale_buyerSingle"},
    {"couple", "UI/Sprites/Family Icons/icon_postSale_buyerCouple"},
    {"smallFamily", "UI/Sprites/Family Icons/icon_postSale_buyerMedFamily"},
    {"largeFamily", "UI/Sprites/Family Icons/icon_family_lg"},
    {"extendedFamily", "UI/Sprites/Family Icons/icon_postSale_LgFamily"},
};

// An unknown class is shown as the first one.
BuyerKind Show(std::span<const Kind> kinds, int place) {
  // The range is checked while the number is still signed, so a negative one cannot turn into a
  // huge index. Budget(3) shows "high"; Budget(5) and Budget(-1) both show "veryLow".
  const Kind& kind = kinds[place >= 0 && place < std::ssize(kinds) ? static_cast<size_t>(place) : 0];
  return {Assets::Resources().FindSprite(kind.icon), GameText(kind.name)};
}

}  // namespace

BuyerKind BuyerKind::Budget(int job) {
  return Show(kBudgets, job);
}
BuyerKind BuyerKind::Style(int aesthetics) {
  return Show(kStyles, aesthetics);
}
BuyerKind BuyerKind::Family(int familySize) {
  return Show(kFamilies, familySize);
}

}  // namespace casmora
