#pragma once
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/Rows.h"

namespace casmora {

class PieChartFill : public Component {
 public:
  void Set(const Color& color, float start, float share);  // shares of the circle

  Ref<UIImage> fillImage;
  Ref<CMTextUIHelper> fillText;  // only developers see it
};

// Shows how much there is of each paint.
class PieChartUI : public Component {
 public:
  void Clear();
  void AddColorPercentage(const Color& color);
  void Fill(float share);  // how large the newest piece is by now
  float Filled() const { return pieces_.empty() ? 0 : pieces_.back().start + pieces_.back().share; }

  Rows<PieChartFill> pieChartFill;

 private:
  struct Piece {
    Color color;
    float start, share;
  };
  std::vector<Piece> pieces_;
};

}  // namespace casmora
