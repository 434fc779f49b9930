/*
 * Keeps a list of the enabled components of each kind, DirectionalLight and Ambience, and hands
 * out the one at its front as the current one. OnEnable appends and OnDisable erases, so switching
 * the current one off passes its place to the next, and switching it on again puts it at the end.
 */
#include "engine/render/Light.h"

#include <vector>

#include "engine/scene/Describe.h"

namespace engine {
namespace {

// Those that are on, in the order in which they were switched on.
template <typename T>
std::vector<T*>& Enabled() {
  // Never deleted, so a component that is disabled while statics are being destroyed still finds
  // its list.
  static auto* enabled = new std::vector<T*>();
  return *enabled;
}

template <typename T>
T* First() {
  // Null when none is on, which callers of Current have to expect.
  return Enabled<T>().empty() ? nullptr : Enabled<T>().front();
}

}  // namespace

DESCRIBE(DirectionalLight) {
  Field("color", &DirectionalLight::color);
  Field("intensity", &DirectionalLight::intensity);
  Field("shadow", &DirectionalLight::shadow);
}

DESCRIBE(Ambience) {
  Field("sky", &Ambience::sky);
  Field("ground", &Ambience::ground);
  Field("front", &Ambience::front);
  Field("fogColor", &Ambience::fogColor);
  Field("fogStart", &Ambience::fogStart);
  Field("fogEnd", &Ambience::fogEnd);
  Field("clearing", &Ambience::clearing);
  Field("cloud", &Ambience::cloud);
  Field("warmth", &Ambience::warmth);
}

DirectionalLight* DirectionalLight::Current() {
  return First<DirectionalLight>();
}
void DirectionalLight::OnEnable() {
  Enabled<DirectionalLight>().push_back(this);
}
void DirectionalLight::OnDisable() {
  std::erase(Enabled<DirectionalLight>(), this);
}

Ambience* Ambience::Current() {
  return First<Ambience>();
}
void Ambience::OnEnable() {
  Enabled<Ambience>().push_back(this);
}
void Ambience::OnDisable() {
  std::erase(Enabled<Ambience>(), this);
}

}  // namespace engine
