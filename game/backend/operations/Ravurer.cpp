/*
 * Sends an order for products and keeps its three outcomes apart: placed, refused under the status
 * "_REFUSED", and lost.
 */
#include "backend/operations/Ravurer.h"

#include "core/GameText.h"
#include "ui/Dialogs.h"

namespace casmora::CloudStorageDataManager {

void CM_RavurerPlaceOrder(const JSONObject& order, OrderAnswers answers) {
  constexpr Terms kTerms{"ravurer/placeOrder", Code::E178, Panel::Error, Send::AgainWhenNoAnswer};
  // A refusal is an answer, so it does not reach lost. It is logged and shown before the caller's
  // refused gets the reason.
  auto refused = [refused = std::move(answers.refused)](const JSONObject& answer) {
    const std::string why = answer.Text("message");
    log::Error("ravurer/placeOrder was refused: {}", why);
    Dialogs::ShowDialog(DialogType::Error, GameText("ravurer_checkout_refused") + " " +
                                               GameConstants::ToDescription(Code::E178));
    refused(why);
  };
  Ask(kTerms, order, std::move(answers.placed), std::move(answers.lost), {{"_REFUSED", refused}});
}

}  // namespace casmora::CloudStorageDataManager
