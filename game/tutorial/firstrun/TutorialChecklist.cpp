#include "tutorial/firstrun/TutorialChecklist.h"

#include "engine/assets/Assets.h"
#include "house/HouseScene.h"
#include "renovation/RenovationInfo.h"
#include "ui/AnimationUtils.h"
#include "ui/ParticleType.h"
#include "ui/UIParticleManager.h"

namespace casmora {

DESCRIBE(TutorialChecklist) {
  Field("categories", &TutorialChecklist::categories);
  Field("filledStars", &TutorialChecklist::filledStars);
  Field("predictedGainRect", &TutorialChecklist::predictedGainRect);
  Field("predictedGainText", &TutorialChecklist::predictedGainText);
  Field("panel", &TutorialChecklist::panel);
  Field("title", &TutorialChecklist::title);
  Field("roof", &TutorialChecklist::roof);
  Field("starGlow", &TutorialChecklist::starGlow);
}

namespace {

constexpr float kMostGain = 20'000;
struct Row {
  const char* skill;
  float gain;
};
constexpr Row kRows[] = {{"PAM01", 6'600}, {"CAR01", 4'400}, {"SNE02", 5'000}};

}  // namespace

ChecklistCategory TutorialChecklist::CategoryOf(Work work) const {
  const auto index = static_cast<size_t>(work);
  const Row& row = kRows[index];
  const bool isDone = TutorialGameManager::S()->IsFinished(work);
  ChecklistCard card;
  card.skillId = row.skill;
  card.room = TutorialGameManager::S()->RoomOf(work);
  const Template& layout = *HouseScene::S()->currentTemplate;
  card.roomName = GameUtility::RoomName(layout, card.room);
  if (card.room > 0) card.roomKind = layout.roomTypes.at(static_cast<size_t>(card.room) - 1).roomType;
  card.isStaging = work == Work::Staging;
  card.complete = isDone;
  card.isShown = true;
  return {.cards = {card},
          .numDone = isDone ? 1 : 0,
          .predictedGain = isDone ? row.gain : 0,
          .recentlyDone = isDone && !isTold_[index] ? std::vector<size_t>{0} : std::vector<size_t>()};
}

ChecklistCardScript* TutorialChecklist::CardOf(Work work) const {
  return categories.at(static_cast<size_t>(work))->FindCard(0);
}

void TutorialChecklist::OnShow() {
  for (Work work : TutorialGameManager::kAllWork) {
    const auto index = static_cast<size_t>(work);
    categories.at(index)->Show(CategoryOf(work));
    categories.at(index)->CollapseUncollapse(isTold_[index]);
    filledStars.at(index)->SetActive(isTold_[index]);
  }
  ShowGain(shownGain_);
  telling_ = StartTask(Tell());
}

void TutorialChecklist::ShowGain(float gain) {
  shownGain_ = gain;
  GameUtility::SetPredictedGainText(gain, nullptr, predictedGainText.Get());
  GameUtility::PlacePredictedGain(*predictedGainRect, gain, kMostGain);
}

Task TutorialChecklist::Tell() {
  float gain = 0;
  for (Work work : TutorialGameManager::kAllWork) {
    const auto index = static_cast<size_t>(work);
    const ChecklistCategory category = CategoryOf(work);
    gain += category.predictedGain;
    if (category.recentlyDone.empty()) continue;
    isTold_[index] = true;
    co_await Seconds(0.5f);
    if (auto* particles = UIParticleManager::S())
      particles->SpawnParticle(ParticleType::CAPITAL, RectTransform::Of(*CardOf(work))->WorldCenter().XY(),
                               nullptr, 0.5f, 1, 2);
    co_await categories[index]->ShowProgress(category, 0.8f);
    filledStars[index]->SetActive(true);
    categories[index]->CollapseUncollapse(true);
  }
  if (gain != shownGain_)
    co_await AnimationUtils::LerpFloatWithAction([this](float now) { ShowGain(now); }, shownGain_, gain,
                                                 1.5f);
  if (std::ranges::all_of(isTold_, std::identity())) co_await Celebrate();
}

// All rows are folded, and the three stars shine.
Task TutorialChecklist::Celebrate() {
  constexpr float kHeight = 648, kSeconds = 0.35f;
  roof->SetSprite(Assets::FindSprite("UI/Sprites/UI/header_gold"));
  title->SetTextAndColor(GameText("checklist_header"), CMTextUIHelper::ColorType::DarkBrownText);
  starGlow->SetActive(true);
  co_await AnimationUtils::LerpFloatWithAction([this](float height) { panel->SetHeight(height); },
                                               panel->Height(), kHeight, kSeconds);
}

}  // namespace casmora
