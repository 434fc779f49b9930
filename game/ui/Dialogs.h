#pragma once
#include <cstdint>
#include <functional>
#include <string>

#include "core/GameConstants.h"
#include "engine/render/Texture.h"

namespace casmora {

class UIDialog;

// The game's fixed situations, each with its panel, texts, picture and buttons.
// clang-format off
enum class DialogType {
  None, Sweat, Capital, Workers, WorkersCollect, Blood, Disconnect, Maintenance, AdminChange, MultipleDevices, Error,
  Facebook, WatchAd, SubmissionKey, VotingMaxSweat, MiniGameMaxSweat, GuildRewardMaxSweat, SubmissionCapital,
  ReportVoting, ReportVotingSuccess, ReportGuildSuccess, RemovedFromGuild, JoinGuild, DownloadAssets,
  MiniGameTickets, PartnerRenovation, BiddingWar, RavurerAccount,
};
// clang-format on

// What the main button of the dialogs Maintenance and Error does.
enum class GuidePanelAdditionalAction { none, restart, update, noAds };

// Puts dialogs on screen, in any scene.
namespace Dialogs {

using Callback = std::function<void()>;

void ShowDialog(DialogType panelType, const std::string& skill = "",
                GuidePanelAdditionalAction action = GuidePanelAdditionalAction::none,
                int64_t currencyMissing = 0, Callback functionAction = {},
                uint64_t biddingWarExpirationTime = 0, std::function<bool()> isOver = {});
// The player lacks this much of a currency, or it is about this slot.
inline void ShowDialogAbout(DialogType panelType, int64_t amount) {
  ShowDialog(panelType, "", GuidePanelAdditionalAction::none, amount);
}
bool IsDialogActive();

// A question, or a notice. The dialog as it is shown, for further changes. Without a text the button says
// that one has got it.
UIDialog* CreateGenericDialog(const std::string& titleText, const std::string& bodyText,
                              const std::string& buttonText = "", Callback buttonAction = {},
                              engine::SpritePtr iconSprite = nullptr, bool destroyOnHide = true,
                              bool cancelButtonActive = true, const std::string& buttonTwoText = "",
                              Callback buttonTwoAction = {});

// A call to the server has failed for good. Nothing more is sent until the game restarts.
void ShowDisconnectPopup(GameConstants::ErrorCode errorCode, const std::string& description = "",
                         const std::string& errorType = "");

}  // namespace Dialogs
}  // namespace casmora
