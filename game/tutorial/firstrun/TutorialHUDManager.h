#pragma once
#include <optional>
#include <vector>

#include "core/Singleton.h"
#include "ui/widgets/CurrencyDisplay.h"

namespace casmora {

// What the player has to spend in the first house. It is make-believe: it follows from what he has done
// there.
class TutorialHUDManager : public Singleton<TutorialHUDManager> {
 public:
  enum class Deed { House, Paint, Countertops, Staging, Achievement, Contractor, Sale };
  void Do(Deed deed);  // pays for it or is paid, once
  bool IsDone(Deed deed) const { return (done_ >> static_cast<int>(deed)) & 1; }
  void Save() const;  // what is done now counts after a restart too

  struct Balances {
    int capital, elbowGrease, hearts, contractors;
  };
  static const Balances& ChangeBy(Deed deed);
  static int Profit();  // of the house

  enum class Bar { Capital, ElbowGrease, Hearts, Contractors };
  void Introduce(Bar bar);  // the lessons show one after the other

  static constexpr float kStarLands = 1.45f;   // seconds
  void EarnStar(std::optional<Vector2> from);  // it flies there from that pixel, if there is one

  Ref<CurrencyDisplay> capital, elbowGrease, hearts;
  Ref<CMTextUIHelper> contractors;
  std::vector<Ref<Object>> bars, stars;
  Ref<RectTransform> flyingStar;
  Ref<Object> fanfare;  // it makes room for it

 protected:
  void OnStart() override;
  void OnUpdate() override;

 private:
  void Show(bool animate) const;
  void ShowStars() const;
  Task Fly(Vector2 from, Ref<Object> star);

  unsigned done_ = 0;  // a bit for each deed
  size_t earnedStars_ = 0;
};

}  // namespace casmora
