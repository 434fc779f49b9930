#pragma once
#include "core/Engine.h"
#include "engine/render/SpriteRenderer.h"

namespace casmora {

// The sign on the squads' building in town: the insignia of the player's squad.
class GuildInsigniaAnchor : public Component {
 public:
  void OnGuildSettingsChanged();
  void SetGuildInsignia(SpritePtr image);  // null: none
  void HideGuildInsignia() { SetGuildInsignia(nullptr); }

  Ref<Object> parentObject;
  Ref<SpriteRenderer> insigniaImage;

 protected:
  void OnEnable() override;
  void OnDisable() override;
};

}  // namespace casmora
