#pragma once
#include <map>
#include <vector>

#include "core/Engine.h"
#include "engine/render/Renderer.h"

namespace casmora {

// A house that nobody cares for leans, its ridge sinks, and stands in the low sun of an early morning. The
// sun rises as soon as somebody buys it, and once all is mended the house stands up, and the day is bright.
class Disrepair : public Component {
 public:
  void Show(bool isNeglected);
  bool IsNeglected() const { return isNeglected_; }
  MaterialPtr Faded(const MaterialPtr& paint);  // by the sun, and only until all is mended
  void Settle();                         // stands up at once, before it is taken apart
  void RaiseSun() { isBought_ = true; }  // also over the house of the first lessons

 protected:
  void OnLateUpdate() override;

 private:
  struct Part {
    Ref<Renderer> renderer;
    MeshPtr straight;
  };

  float DawnNow() const;
  void Brighten();
  void StandUp(float seconds);
  void Gather();
  void Bend(float strength);
  void SwapPaint(const char* from, const char* to);
  void Fade(float share);

  std::vector<Part> parts_;
  std::map<MaterialPtr, MaterialPtr> faded_;
  float fades_ = 0;
  Bounds house_;
  float mended_ = 0;  // seconds since then
  bool isNeglected_ = false, isBought_ = false;
};

}  // namespace casmora
