/*
 * Copies burst templates under one object that outlives scene changes, and removes each copy after
 * its lifetime. The first manager created becomes the shared one and loads the templates that were
 * not assigned. Spawning with a target also sets scale, density and position before the copy
 * flies. The counter lookup is separate: a caller asks for the target and passes it in.
 */
#include "ui/UIParticleManager.h"

#include "core/The.h"
#include "engine/assets/Assets.h"
#include "renovation/RenovationChecklist.h"
#include "ui/ManagerUIScript.h"
#include "ui/effects/UIParticleSystem.h"
#include "ui/hud/ChecklistButton.h"
#include "ui/hud/CurrencyUIScript.h"

namespace casmora {

DESCRIBE(UIParticleManager) {
  // The name in the data differs from the member: "bloodParticle" fills heartsParticle.
  Field("bloodParticle", &UIParticleManager::heartsParticle).Optional();
  Field("sweatParticle", &UIParticleManager::sweatParticle).Optional();
  Field("capitalParticle", &UIParticleManager::capitalParticle).Optional();
  Field("starParticle", &UIParticleManager::starParticle).Optional();
  Field("emptyParticle", &UIParticleManager::emptyParticle).Optional();
}

void UIParticleManager::OnCreate() {
  // A second manager, such as one from a scene loaded again, removes its object and leaves the
  // first in charge.
  if (instance_) return Destroy(Owner());
  instance_ = this;
  World::KeepAcrossScenes(Owner());
  // Each pair holds a reference to the member, so the assignment in the loop fills the field
  // itself.
  const std::pair<Ref<Object>&, const char*> bursts[] = {{heartsParticle, "Blood"},
                                                         {sweatParticle, "Tear"},
                                                         {capitalParticle, "Capital"},
                                                         {starParticle, "Star"},
                                                         {emptyParticle, "None"}};
  for (auto& [burst, name] : bursts) {
    // Assigned templates win. An empty sweatParticle, for example, is looked up as
    // "VFX/UI_Burst_Tear".
    if (!burst) burst = Assets::FindTemplate(std::string("VFX/UI_Burst_") + name);
  }
}

float UIParticleManager::ScaleFactor() {
  return instance_ ? instance_->canvas()->ScaleFactor() : 1;
}

RectTransform* UIParticleManager::CounterOf(PARTICLE_TYPE type) {
  const ManagerUIScript* hud = ManagerUIScript::S();
  // Without the HUD only hearts can have a target, found by the name of its object.
  if (!hud)
    return type == PARTICLE_TYPE::HEARTS ? RectTransform::Of(World::FindObject("BloodAnimUIObject"))
                                         : nullptr;
  const CurrencyUIScript& currencies = *hud->currencyUIScript;
  switch (type) {
    case PARTICLE_TYPE::HEARTS:
      return currencies.heartsDisplay->CurrencyImage->GetRectTransform();
    case PARTICLE_TYPE::SWEAT:
      return currencies.elbowGreaseDisplay->CurrencyImage->GetRectTransform();
    case PARTICLE_TYPE::CAPITAL:
      return currencies.capitalDisplay->CurrencyImage->GetRectTransform();
    case PARTICLE_TYPE::STAR:
      break;
  }
  const auto& stars = hud->checklist->stars;
  // Must precede the clamp, whose upper bound would otherwise be -1, below its lower one.
  if (stars.empty()) return nullptr;
  // The number of stars earned is the index of the next one to fill. With five in the list, 3
  // earned gives index 3, and 5 earned stays on the last, index 4.
  int earned = std::clamp(Checklist().Stars(), 0, static_cast<int>(stars.size()) - 1);
  return RectTransform::Of(stars[static_cast<size_t>(earned)].Get());
}

// Dereferences the template, so the field must have been filled by the data or by OnCreate.
const Object& UIParticleManager::TemplateOf(PARTICLE_TYPE type) const {
  switch (type) {
    case PARTICLE_TYPE::HEARTS:
      return *heartsParticle;
    case PARTICLE_TYPE::SWEAT:
      return *sweatParticle;
    case PARTICLE_TYPE::CAPITAL:
      return *capitalParticle;
    case PARTICLE_TYPE::STAR:
      break;
  }
  return *starParticle;
}

// Takes the position as canvas units and sets it unchanged, unlike the overloads with a target,
// which convert from pixels.
void UIParticleManager::SpawnParticle(PARTICLE_TYPE type, Vector2 position, float lifetime) {
  Object* particle = Instantiate(TemplateOf(type), Owner());
  RectTransform::Of(particle)->SetAnchoredPosition(position);
  DestroyLater(particle, lifetime);
}

void UIParticleManager::SpawnParticle(PARTICLE_TYPE type, Vector2 position, const RectTransform* target,
                                      float density, float scale, float lifetime) {
  // The template must carry a UIParticleSystem, since the result is dereferenced unchecked.
  auto* particle = Instantiate(TemplateOf(type), Owner())->Get<UIParticleSystem>();
  SetupParticle(*particle, position, target, density, scale, lifetime);
}

void UIParticleManager::SpawnParticle(const TexturePtr& texture, Vector2 position,
                                      const RectTransform* target, float density, float scale,
                                      float lifetime) {
  auto* particle = Instantiate(*emptyParticle, Owner())->Get<UIParticleSystem>();
  particle->SetTexture(texture);
  SetupParticle(*particle, position, target, density, scale, lifetime);
}

void UIParticleManager::SetupParticle(UIParticleSystem& particle, Vector2 position,
                                      const RectTransform* target, float density, float scale,
                                      float lifetime) {
  Transform& transform = *particle.GetTransform();
  // Multiplies the scale that the template brings along, so 1 keeps its size.
  transform.SetLocalScale(transform.LocalScale() * scale);
  particle.SetTarget(target);
  particle.ScaleParticleDensity(density);
  // From pixels to canvas units: at a scale factor of 2, (600, 300) becomes (300, 150).
  particle.GetRectTransform()->SetAnchoredPosition(position / ScaleFactor());
  DestroyLater(particle.Owner(), lifetime);
}

void UIParticleManager::DestroyLater(Object* particle, float lifetime) {
  // Holds a Ref and tests it, as the particle may be gone before its time is up.
  CallLater(lifetime, [particle = Ref(particle)] {
    if (particle) Destroy(particle.Get());
  });
}

}  // namespace casmora
