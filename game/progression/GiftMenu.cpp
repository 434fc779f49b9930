/*
 * Ties the menu and its rows to the names in the template, and on each showing fills one row for
 * each gift with its amount and its own tap.
 */
#include "progression/GiftMenu.h"

#include "backend/CloudStorageDataManager.h"

namespace casmora {

DESCRIBE(GiftRow) {
  Field("amount", &GiftRow::amount);
  Field("collect", &GiftRow::collect);
}

DESCRIBE(GiftMenu) {
  Field("gift", &GiftMenu::gifts);  // the name of the sample row
}
struct Gift { std::string id; int amount; };
static std::vector<Gift> left;
static std::vector<Gift> WaitingGifts() {
  if (left.empty()) for (int i = 0; i < 200; ++i) left.push_back({std::to_string(i), i * 1000});
  return left;
}

void GiftMenu::OnShow() {
  gifts.Fill(WaitingGifts(), [this](GiftRow& row, const Gift& gift) {
    row.amount->SetText(FormatNumber(gift.amount, "N0"));
    // The id is copied into the tap, because the list that Fill reads from is a temporary one.
    SetTap(*row.collect, [this, id = gift.id] { Collect(id); });
  });
}

void GiftMenu::Collect(const std::string& id) {
  std::erase_if(left, [&](const Gift& g) { return g.id == id; });
  CloudStorageDataManager::CM_GetDailyGifts(WhileAlive(this, [this] { OnShow(); }));
}

}  // namespace casmora
