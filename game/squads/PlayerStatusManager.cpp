#include "squads/PlayerStatusManager.h"

#include "backend/LoginManager.h"
#include "core/GameTextManager.h"
#include "core/GameUtility.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

void PlayerStatusManager::SetPlayerStatusText(const std::string& playerCode, CMTextUIHelper& target) const {
  using enum CMTextUIHelper::ColorType;
  auto status = players.find(playerCode);
  bool isKnown = status != players.end();
  if (playerCode == LoginManager::S()->PlayerCode() || (isKnown && status->second.isActive)) {
    return target.SetTextAndColor(GameTextManager::GetTextStatic("statusOnline_detail", "ONLINE"), GreenText);
  }
  std::string text = GameTextManager::GetTextStatic("statusOffline_detail", "OFFLINE");
  if (isKnown) {
    text = GameTextManager::GetTextStatic("statusLastOnline_header", "LAST ONLINE") + ": " +
           GameUtility::FormatTimeRelativeSimple(status->second.lastOnline);
  }
  target.SetTextAndColor(text, GreyText);
}

}  // namespace casmora
