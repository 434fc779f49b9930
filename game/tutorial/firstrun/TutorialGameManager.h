#pragma once
#include <array>

#include "core/Singleton.h"
#include "data/HousePtr.h"
#include "data/Renovation.h"
#include "engine/render/Texture.h"
#include "tutorial/firstrun/TutorialHUDManager.h"

namespace casmora {

class HouseFlights;

// The house of the first lessons. It stands in a street of the first city before the game begins, built,
// dressed and looked at as all houses are. What is done to it stays with the player until he leaves it.
class TutorialGameManager : public Singleton<TutorialGameManager> {
 public:
  Task BuildHouse();  // once its content is there
  static bool Stands();

  // ---- What the hosts have him do
  enum class Work { Paint, Countertops, Staging };
  static constexpr Work kAllWork[] = {Work::Paint, Work::Countertops, Work::Staging};
  static TutorialHUDManager::Deed DeedOf(Work work);
  static int SecondsOf(Work work);
  static SpritePtr IconOf(Work work);
  int RoomOf(Work work) const { return PlaceOf(work).room; }
  std::vector<Color> ColorsOf(Work work) const;
  Object* MiddleOf(Work work) const;  // of its room
  Object* Pulse(Work work) const;     // until it is previewed; gives what the player should look at
  Object* Beckon(Work work) const;    // the same for what he should tap
  void Preview(Work work, int color);
  void HidePreview(Work work) const;
  void Finish(Work work, bool glows);  // in the colour that he has chosen last
  bool IsFinished(Work work) const { return isFinished_[static_cast<size_t>(work)]; }
  void Save() const;  // the colours

  // ---- Views
  HouseFlights& Flights() const;
  void LetEnter(int room) { openRoom_ = room; }  // he may go there himself, once
  static void TakePhoto();                       // while he is outside

  Ref<Object> stage;  // asleep until the house is there

 private:
  IRenovation PlaceOf(Work work) const;
  IRenovation LookOf(Work work) const;
  void Enter(Vector2 pixel);

  HousePtr record_;
  std::array<int, 3> colors_{};
  std::array<bool, 3> isFinished_{};
  int openRoom_ = -1;
};

}  // namespace casmora
