/*
 * Shows a button with the number of unread hints and, when it is tapped, opens them in one dialog
 * after another. The count is set at the start and again whenever HintManager raises
 * unreadChanged.
 */
#include "liveops/HintUIManager.h"

#include "core/Engine.h"
#include "core/GameText.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "engine/assets/Assets.h"
#include "liveops/HintManager.h"
#include "ui/Dialogs.h"
#include "ui/UIDialog.h"
#include "ui/widgets/UINotification.h"

namespace casmora {

DESCRIBE(HintUIManager) {
  Field("Badge", &HintUIManager::Badge);
  Action("OnHintsButtonClicked", &HintUIManager::OnHintsButtonClicked);
}

void HintUIManager::OnStart() {
  if (GameRuns()) The<HintManager>().unreadChanged.Add([this] { SetUnreadCount(); }, this);
  SetUnreadCount();
}

void HintUIManager::SetUnreadCount() {
  int count = GameRuns() ? The<HintManager>().GetUnreadHintsCount() : 0;
  Owner()->SetActive(count > 0);
  Badge->ToggleNotificationIcon(count > 0, UINotification::IconType::Text);
  Badge->SetText(std::to_string(count));
}

// The text is taken and the hint marked read before the dialog closes, so the call from the hide
// listener finds the next one. When none is left, NextUnread gives null and the chain ends.
void HintUIManager::OnHintsButtonClicked() {
  HintManager& hints = The<HintManager>();
  HintManager::Hint* hint = hints.NextUnread();
  if (!hint) return;
  UIDialog* dialog = Dialogs::CreateGenericDialog(GameText("hint_header"), HintManager::TextOf(*hint), "", {},
                                                  Assets::FindSprite("UI/Sprites/HUD/hints"));
  dialog->EnableTapAnywhereToClose(true);
  hints.MarkRead(*hint);
  dialog->AddHideListener(WhileAlive(this, [this] { OnHintsButtonClicked(); }));
}

}  // namespace casmora
