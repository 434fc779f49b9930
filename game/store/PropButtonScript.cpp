/*
 * Fills a button for a piece of decor with its name, picture, price and marks, and keeps a store
 * shelf of such buttons up to date. The shelf takes the ids for sale from AnchoredPropSystem,
 * fills a row for each, and does so again when the system announces a claim. A tap on a row opens
 * the details of its prop.
 */
#include "store/PropButtonScript.h"

#include "core/Engine.h"
#include "core/The.h"
#include "engine/assets/Assets.h"
#include "hub/Pictures.h"
#include "store/AnchoredPropSystem.h"
#include "store/StorePrices.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(PropButtonScript) {
  Field("button", &PropButtonScript::button);
  Field("infoButton", &PropButtonScript::infoButton);
  Field("icon", &PropButtonScript::icon);
  Field("techName", &PropButtonScript::techName);
  Field("price", &PropButtonScript::price);
  Field("chosen", &PropButtonScript::chosen);
  Field("lockedBackground", &PropButtonScript::lockedBackground);
  Field("notification", &PropButtonScript::notification);
}

DESCRIBE(StorePropShelf) {
  Field("propButton", &StorePropShelf::props);
}

namespace {

AnchoredPropSystem& Decor() {
  return *AnchoredPropSystem::S();
}

}  // namespace

void PropButtonScript::Setup(const std::string& propId, bool isChosen) {
  const bool isOwned = Decor().IsPropOwned(propId);
  techName->SetText(GameText("prop_" + propId + "_name"));
  SpritePtr picture = Pictures::GetTechTreeIcons(propId + "_icon");
  icon->SetSprite(picture ? picture : Assets::FindSprite("UI/Sprites/Misc/icon_props"));
  notification->ToggleNotificationIcon(Decor().newProps.ContainsNewProp(propId));
  lockedBackground->SetActive(!isOwned);
  // An owned prop may lack a price, but one that isn't owned must have an entry, as at() has no
  // fallback.
  if (!isOwned) price->SetText(FormatNumber(StorePrices().at(propId), "N0"));
  chosen->SetActive(isChosen);
  infoButton->SetActive(isChosen);
}

void StorePropShelf::OnCreate() {
  if (!AnchoredPropSystem::S()) return;  // designers look at it alone
  Decor().PropClaimed.Add([this](const std::string&) { Refresh(); }, this);
  Refresh();
}

void StorePropShelf::Refresh() {
  const std::vector<std::string> ids = Decor().PropsForSale();
  // With nothing left to sell the whole shelf disappears; a later refresh that finds ids brings it
  // back.
  SetActive(!ids.empty());
  props.Fill(ids, [](PropButtonScript& row, const std::string& id) {
    row.Owner()->name = id;
    row.Setup(id, false);
    // The id is captured by value, since the list is gone by the time of a tap.
    SetTap(*row.button, [id] { Hud::ShowPropDetails(*AnchoredPropSystem::FindProp(id), "store"); });
  });
}

}  // namespace casmora
