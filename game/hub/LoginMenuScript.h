#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"
#include "engine/render/Texture.h"
#include "engine/ui/UIImage.h"

namespace casmora {

class CMTextUIHelper;

// The loading screen: progress, the player's id and tips, until the hub is ready and the game begins.
class LoginMenuScript : public Component {
 public:
  void DownloadProgress(float progress);

  SpritePtr splashScreenPhone, splashScreenPad;
  Ref<UIImage> background, progressBar;
  Ref<CMTextUIHelper> percentageText, loadingText, playerIdDisplay;
  float loadingTextTime = 7;

 protected:
  void OnStart() override;
  void OnUpdate() override;

 private:
  Task ShowFirstTip();
  void ShowTip();
  void ShowPlayerID();
  bool IsGameReady() const;
  void HandOver();

  std::vector<std::string> loadMessages_;
  float loadingTextTimer_ = 0;
  bool starting_ = false;
};

}  // namespace casmora
