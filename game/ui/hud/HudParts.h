#pragma once

namespace casmora {

class ChecklistButton;
class CurrencyUIScript;
class HudBadges;
class HudStore;

// The parts of the HUD, for the few who work with one of them. Null without a HUD.
namespace Hud {

ChecklistButton* Checklist();
CurrencyUIScript* Currency();
HudBadges* Badges();
HudStore* Store();

}  // namespace Hud
}  // namespace casmora
