#pragma once
#include <memory>
#include <string>
#include <variant>

#include "data/Announcement.h"
#include "data/HousePtr.h"
#include "ui/hud/CrateContent.h"

namespace casmora {

struct CrateContent;
enum class EventType;
struct GiftPropOffer;
struct LimitedTimeOffer;
struct MetaDataSponsorshipRow;
class PropProperties;
class RavurerPropProperties;
struct ShopOffer;
struct SkillColor;

// A menu or pop-up that shows one thing. The HUD opens it as soon as the game has its template.
template <typename Content>
class HudPopup {
 public:
  virtual ~HudPopup() = default;
  virtual void Setup(const Content& content) = 0;
};

// What the work on houses has taught the player: a new level of a skill, its first one, or a colour. The
// window shows one after the other, as soon as the screen is free.
struct SkillNews {
  std::string abilityId;
  int level = 0;  // none when the skill itself is new
  std::shared_ptr<SkillColor> color;
};

// Decor that the player looks at closely, and the screen from which he came.
struct PropView {
  const PropProperties* prop = nullptr;
  std::string location;
};

// The partner's product behind some decor or an advert.
struct ProductView {
  std::variant<const RavurerPropProperties*, const MetaDataSponsorshipRow*> product;
  std::string location;
};

// The house that the player wants to sell, and the one that has offers
struct HouseToList {
  HousePtr house;
};
struct HouseOnSale {
  HousePtr house;
};

// Places within the HUD's menus
struct StoreShelf {
  int position = 0;  // -1: what is featured
  std::string itemId;
};
enum class SquadTab { CHAT, ROSTER, RANKING };
struct LoginBonusView {
  bool showConfetti = false;  // the programme is new
};
struct CityRoad {
  int cityIndex = 0;
  bool forceCityProgression = false;  // the way to the next city, also when another one leads on
};

template <typename Content>
inline constexpr const char* kPopupFor = nullptr;
template <>
inline constexpr const char* kPopupFor<ShopOffer> = "UI/DealPopup";
template <>
inline constexpr const char* kPopupFor<LimitedTimeOffer> = "UI/LimitedTimeOfferPopup";
template <>
inline constexpr const char* kPopupFor<GiftPropOffer> = "UI/PrimeDropPopup";
template <>
inline constexpr const char* kPopupFor<EventType> = "UI/EventStartedPanel";
template <>
inline constexpr const char* kPopupFor<CrateContent> = "UI/LootboxFanfare";
template <>
inline constexpr const char* kPopupFor<SkillNews> = "UI/SkillLevelUpFanfare";
template <>
inline constexpr const char* kPopupFor<Announcement::Type> = "UI/AnnouncementPanel";
template <>
inline constexpr const char* kPopupFor<PropView> = "UI/PropDetails";
template <>
inline constexpr const char* kPopupFor<ProductView> = "UI/RavurerNativeCheckout";
template <>
inline constexpr const char* kPopupFor<HouseToList> = "UI/ListHouse";
template <>
inline constexpr const char* kPopupFor<HouseOnSale> = "UI/Offers";

}  // namespace casmora
