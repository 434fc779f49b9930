/*
 * Lets the player write to support and thanks him once the letter has gone out. OnEdit alone
 * decides whether the button can be used, from the text and from isOnItsWay_, so the other methods
 * set the flag and then call it. The text is cleared after success and at no other point here, so
 * closing the menu or a failed sending leaves it in the field.
 */
#include "ui/menus/SupportLetterUIScript.h"

#include "backend/operations/Support.h"
#include "core/Engine.h"
#include "core/GameTextManager.h"
#include "engine/ui/Arrival.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(SupportLetterUIScript) {
  Field("letter", &SupportLetterUIScript::letter);
  Field("thanks", &SupportLetterUIScript::thanks);
  Field("messageField", &SupportLetterUIScript::messageField);
  Field("sendButton", &SupportLetterUIScript::sendButton);
  Action("OnEdit", &SupportLetterUIScript::OnEdit);
  Action("Send", &SupportLetterUIScript::Send);
}

void SupportLetterUIScript::Open() {
  Hud::ShowPopup("UI/SupportLetter");
}

void SupportLetterUIScript::OnShow() {
  letter->SetActive(true);
  thanks->SetActive(false);
  // Needed here because the field may hold text from an earlier visit, or a letter may still be on
  // its way.
  OnEdit();
}

void SupportLetterUIScript::OnEdit() {
  constexpr size_t kShortest = 3;
  // Spaces around the text don't count: " ok " has size 2 and keeps the button off, "yes" has 3
  // and turns it on. The size is in bytes, not letters.
  sendButton->SetInteractable(!isOnItsWay_ && Trim(messageField->GetText()).size() >= kShortest);
}

void SupportLetterUIScript::Send() {
  // Set before OnEdit, which reads it and turns the button off until the answer.
  isOnItsWay_ = true;
  OnEdit();
  CloudStorageDataManager::CM_WriteToSupport(messageField->GetText(), GameTextManager::Instance()->language,
                                             WhileAlive(this,
                                                        [this] {
                                                          isOnItsWay_ = false;
                                                          messageField->SetText("");
                                                          // The button needn't be set here, as the letter is
                                                          // hidden and the next OnShow calls OnEdit.
                                                          letter->SetActive(false);
                                                          thanks->SetActive(true);
                                                          Arrival::Of(*thanks).Come();
                                                        }),
                                             WhileAlive(this, [this] {
                                               // Cleared before OnEdit, or the button would stay
                                               // off and the player couldn't try again.
                                               isOnItsWay_ = false;
                                               OnEdit();
                                             }));
}

}  // namespace casmora
