#pragma once
#include <algorithm>
#include <functional>
#include <map>
#include <vector>

#include "engine/scene/Component.h"

namespace engine {

class ScrollView;

// A long list in a scroll view that has objects only for the rows in sight. Sits on the view or on anything
// in it.
class RecyclingList : public Component {
 public:
  // What it asks its owner. Only the first and the last are needed; rows are as high as the template
  // otherwise.
  std::function<int()> rowCount;
  std::function<float(int row)> rowHeight;
  std::function<void(Object& view)> onNewView;         // once for each object that it makes
  std::function<void(int row, Object& view)> showRow;  // the object showed any other row before

  Ref<Object> rowTemplate;
  float spacing = 0;

  void Reload();           // asks everything anew; keeps the place as far as there is one
  void Refresh();          // shows the rows in sight anew
  void ScrollTo(int row);  // brings it to the top

  Object* ViewOf(int row) const;        // null unless it is in sight
  int RowOf(const Object& view) const;  // also of an object inside the view; -1 for others
  int ViewCount() const { return static_cast<int>(shown_.size() + spare_.size()); }

 protected:
  void OnLateUpdate() override;

 private:
  ScrollView* Scroll() const;
  float Above() const;  // how much of the content is hidden over the view's upper edge
  void SetAbove(float height);
  void ShowVisible();
  void Show(int row);
  int RowAt(float depth) const;
  int Rows() const { return std::max(0, static_cast<int>(tops_.size()) - 1); }

  std::vector<float> tops_;  // of each row from the content's upper edge, and where the next one would begin
  std::map<int, Ref<Object>> shown_;
  std::vector<Ref<Object>> spare_;
};

}  // namespace engine
