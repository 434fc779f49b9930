/*
 * The menu of waiting gifts: a row for each, with its amount and a button to collect it.
 */
#pragma once
#include "ui/CMTextUIHelper.h"
#include "ui/Rows.h"
#include "ui/hud/HudMenuScript.h"

namespace casmora {

class GiftRow : public Component {
 public:
  Ref<CMTextUIHelper> amount;
  Ref<Button> collect;
};

class GiftMenu : public HudMenuScript {
 public:
  Rows<GiftRow> gifts;

 protected:
  void OnShow() override;

 private:
  void Collect(const std::string& id);
};

}  // namespace casmora
