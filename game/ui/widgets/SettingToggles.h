#pragma once
#include "core/Engine.h"
#include "engine/ui/Toggle.h"

namespace casmora {

// Makes the toggle beside it the switch for a setting, in whatever screen that is.
class SettingToggle : public Component {
 public:
  void Setup() { toggle->SetOnSilently(IsSettingOn()); }

  Ref<Toggle> toggle;

 protected:
  void OnCreate() override;
  void OnEnable() override { Setup(); }

 private:
  virtual bool IsSettingOn() const = 0;
  virtual void SetSetting(bool on) = 0;
};

class MusicToggleScript : public SettingToggle {
  bool IsSettingOn() const override;
  void SetSetting(bool on) override;
};

class SFXToggleScript : public SettingToggle {
  bool IsSettingOn() const override;
  void SetSetting(bool on) override;
};

class NotificationsToggleScript : public SettingToggle {
  bool IsSettingOn() const override;
  void SetSetting(bool on) override;
};

}  // namespace casmora
