#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/UIImage.h"
#include "partnershop/RavurerInteriorLocation.h"
#include "partnerui/PropSource.h"

namespace casmora {

// A button that leads to one place in the partner's shop.
class RavurerLandmarkInteriorLocationButton : public Component {
 public:
  enum class State { DISABLED, ENABLED, HIGHLIGHTED };

  void Highlight(State state);
  void OnTap();  // an empty row tells why it is empty

  RavurerInteriorLocation TargetLocation = RavurerInteriorLocation::LOBBY;
  Ref<UIImage> plate;
  std::vector<SpritePtr> looks;  // one for each state

 private:
  State state_ = State::ENABLED;
};

// What lies over the partner's shop: the ways to its places, and what points at things in it.
class RavurerInteriorOverlayCanvasUIScript : public Component {
 public:
  void ShowLocation(RavurerInteriorLocation location);
  void ShowPiece(const std::string& propId);  // that the player looks at now, or none
  static void ShowEmptyCollectionPopup(RavurerInteriorLocation target);
  void SignIn();
  void Claim();  // the featured gift

  std::vector<Ref<RavurerLandmarkInteriorLocationButton>> locationButtons;
  Ref<Object> lobbyPanel;
  Ref<RectTransform> signInBubble, claimBubble, caret;
  Ref<UIImage> caretImage;
  std::vector<SpritePtr> caretSprites;  // to be bought, or had for nothing
  Ref<Transform> SignInBook;

 protected:
  void OnLateUpdate() override;

 private:
  struct Pointer {
    const Ref<RectTransform>* what = nullptr;
    Vector3 at;
  };
  Pointer FindPointer() const;

  PropSource source_ = PropSource::Native;  // of that piece
};

}  // namespace casmora
