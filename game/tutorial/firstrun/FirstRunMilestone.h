#pragma once
#include "house/camera/UIState.h"
#include "houseui/HouseFanfares.h"
#include "hub/AudioManager.h"
#include "tutorial/TutorialMilestone.h"
#include "tutorial/firstrun/TutorialGameManager.h"
#include "tutorial/firstrun/TutorialHUDManager.h"

namespace casmora {

// A lesson in the first house. They follow each other; TutorialMainManager has their order.
class FirstRunMilestone : public TutorialMilestone {
 public:
  void Init() override;
  void IncreaseStep() override;
  TutorialUIScript& Overlay() const override;

 protected:
  using Bar = TutorialHUDManager::Bar;
  using Deed = TutorialHUDManager::Deed;
  using Work = TutorialGameManager::Work;
  using Sound = UISoundType;
  using Song = AudioManager::SongType;

  template <typename T>
  static T* Part() {  // of the lessons' screen, be it shown or not
    return Screen().GetInChildren<T>(true);
  }
  static TutorialHUDManager& Hud() { return *TutorialHUDManager::S(); }
  static TutorialGameManager& House() { return *TutorialGameManager::S(); }

  static Act Report(const char* event);  // to the makers of the game
  static Act PlaySong(Song song);
  static Act Introduce(Bar bar);
  static Act Do(Deed deed);
  static Act Pay(Work work) { return Do(TutorialGameManager::DeedOf(work)); }
  Act Collect();                 // what the timer's job has made; ends the step when all of it is told
  static Act BeDone(Work work);  // whatever went wrong on the way
  // A button or menu of the lessons' screen, by its name
  static Act Open(const char* part);
  static Act Close(const char* part);
  static Act Price(const char* label, int amount);  // of what has been opened, by its path
  Act GoTo(UIState view);                           // ends the step when the camera has arrived
  Act Enter(Work work);                             // its room; likewise
  // To its end
  Act Celebrate(std::function<void(HouseFanfares&)> show);
  Act Celebrate(HouseFanfare fanfare);

 private:
  static Object& Screen();
  Act Fly(std::function<void()> depart);
};

}  // namespace casmora
