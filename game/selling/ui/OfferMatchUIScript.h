#pragma once
#include <array>
#include <map>
#include <string>

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/UIImage.h"
#include "selling/BuyerKinds.h"
#include "selling/ui/CMAvatarMaker.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// What the buyers want and what the house has, as two marks on a bar from 0 to 4. The farther apart they are,
// the redder is the bar.
class OfferMatchUIScript : public Component {
 public:
  void SetupBudgetMatch(int familyBudget, float houseBudget);
  void SetupSizeMatch(int familySize, int targetSize, const std::array<float, 5>& sizeScore);
  void SetupStyleMatch(int familyStyle, const std::string& houseStyle,
                       const std::map<std::string, int>& stagingStyleCounters);

  // The family's mark moves in from the far end, and only then one learns what they want.
  void PrepareForAnimation();
  Task AnimateOfferMatch();
  void SkipAnimation();

  Ref<CMTextUIHelper> familyLabel, targetLabel;
  Ref<UIImage> familyIcon, targetIcon, bar;
  Ref<UIImage> verdict, sign;  // whether it is near enough
  Ref<RectTransform> familyArrow, houseArrow;
  Ref<CMAvatarMaker> faces;  // of the family, on its mark
  Ref<CanvasGroup> familyResult;

 private:
  void Show(const BuyerKind& family, float familyLevel, const BuyerKind& house, float houseLevel);
  Color ColorAt(float familyLevel) const;

  float familyLevel_ = 0, targetLevel_ = 0;
};

}  // namespace casmora
