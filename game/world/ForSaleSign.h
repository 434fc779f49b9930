#pragma once
#include "engine/animation/Animator.h"
#include "ui/CMTextUIHelper.h"
#include "world/IconUIScript.h"

namespace casmora {

// Over a house for sale. One of them calls the player: it is golden, larger, and tells the type of its house.
class ForSaleSign : public IconUIScript {
 public:
  void Call(bool calls);
  bool IsCalling() const { return isCalling_; }

  Ref<CMTextUIHelper> typeText;
  Ref<Object> tree;  // one can be picked there
  Ref<Animator> look;

 protected:
  void OnCreate() override;
  void OnEnable() override;

 private:
  bool isCalling_ = false;
};

}  // namespace casmora
