#include "selling/BuyerKinds.h"

#include <span>

#include "core/GameTextManager.h"
#include "engine/assets/Assets.h"

namespace casmora {
namespace {

struct Kind {
  const char* key;
  const char* name;
  const char* icon;
};

constexpr Kind kBudgets[] = {
    {"veryLow", "Very Low", "UI/Sprites/Budget Icons/icon_budget_1"},
    {"low", "Low", "UI/Sprites/Budget Icons/icon_budget_2"},
    {"medium", "Medium", "UI/Sprites/Budget Icons/icon_budget_3"},
    {"high", "High", "UI/Sprites/Budget Icons/icon_budget_4"},
    {"veryHigh", "Very High", "UI/Sprites/Budget Icons/icon_budget_5"},
};
constexpr Kind kStyles[] = {
    {"classic", "Classic", "UI/Sprites/Style Icons/icon_style_classic"},
    {"americanVintage", "American Vintage", "UI/Sprites/Style Icons/icon_style_americanVintage"},
    {"contemporary", "Contemporary", "UI/Sprites/Style Icons/icon_style_contemporary"},
    {"european", "European", "UI/Sprites/Style Icons/icon_style_european"},
    {"eastAsianEssential", "East Asian Essential", "UI/Sprites/Style Icons/icon_style_eastAsianEssential"},
};
constexpr Kind kFamilies[] = {
    {"single", "Single", "UI/Sprites/Family Icons/icon_postSale_buyerSingle"},
    {"couple", "Couple", "UI/Sprites/Family Icons/icon_postSale_buyerCouple"},
    {"smallFamily", "Small Family", "UI/Sprites/Family Icons/icon_postSale_buyerMedFamily"},
    {"largeFamily", "Large Family", "UI/Sprites/Family Icons/icon_family_lg"},
    {"extendedFamily", "Extended Family", "UI/Sprites/Family Icons/icon_postSale_LgFamily"},
};

// An unknown class is shown as the first one.
BuyerKind Show(std::span<const Kind> kinds, int place) {
  const Kind& kind = kinds[place >= 0 && place < std::ssize(kinds) ? static_cast<size_t>(place) : 0];
  return {Assets::Resources().FindSprite(kind.icon), GameTextManager::GetTextStatic(kind.key, kind.name)};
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
