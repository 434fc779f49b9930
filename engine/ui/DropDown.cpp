/*
 * Keeps an index into a list of texts and shows the chosen one as the caption. Opening puts a
 * clear blocker over the outermost canvas and a copy of the list above it, with a row for each
 * option. A row chooses its index, the blocker just closes, and both end in Close(), which
 * destroys the two objects. All changes of the value go through Set().
 */
#include "engine/ui/DropDown.h"

#include "engine/scene/Describe.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "engine/ui/UIImage.h"

namespace engine {

DESCRIBE(DropDown) {
  Field("onChange", &DropDown::onChange);
  Field("onClose", &DropDown::onClose);
  Field("caption", &DropDown::caption).Optional();
  Field("list", &DropDown::list).Optional();
  Field("options", &DropDown::Options, &DropDown::SetOptions);
  Field("value", &DropDown::Value, &DropDown::SetValueSilently);
  Action("Open", &DropDown::Open);
  Action("Close", &DropDown::Close);
}

namespace {

constexpr int kListOrder = 30000;  // over everything

void DrawAt(Object& object, int order) {
  auto* canvas = object.Add<Canvas>();
  canvas->overrideSorting = true;
  canvas->sortingOrder = order;
}

// Upwards when the screen ends too soon below it and there is more room above.
void TurnToRoom(RectTransform& list, const RectTransform& button, const RectTransform& screen) {
  const Rect place = button.RectIn(screen), all = screen.GetRect();
  // On a screen from 0 to 1080, a button from 100 to 150 has 930 above and 100 below.
  const bool hasMoreAbove = all.Top() - place.Top() > place.y - all.y;
  if (list.RectIn(screen).y >= all.y || !hasMoreAbove) return;
  // The list's lower edge now belongs to the top of its parent.
  list.SetAnchors({list.AnchorMin().x, 1}, {list.AnchorMax().x, 1});
  list.SetPivot({list.Pivot().x, 0});
}

}  // namespace

void DropDown::SetOptions(std::vector<std::string> options) {
  options_ = std::move(options);
  // Fits the old value to the new options and renews the caption without an event: 5 becomes 2
  // when three are left.
  SetValueSilently(value_);
}

void DropDown::AddOptions(const std::vector<std::string>& options) {
  options_.insert(options_.end(), options.begin(), options.end());
  ShowCaption();
}

std::string DropDown::CaptionText() const {
  bool any = value_ >= 0 && value_ < static_cast<int>(options_.size());
  return any ? options_[static_cast<size_t>(value_)] : "";
}

void DropDown::Set(int value, bool raise) {
  // Without options the upper limit is 0, not -1, so both -1 and 0 are possible and give an empty
  // caption.
  value = std::clamp(value, -1, std::max(0, static_cast<int>(options_.size()) - 1));
  bool changed = std::exchange(value_, value) != value;
  ShowCaption();
  if (changed && raise) onChange.Raise(value_);
}

void DropDown::ShowCaption() {
  if (caption) caption->SetText(CaptionText());
}

void DropDown::OnPointerClick(const PointerEvent&) {
  if (CanInteract()) Open();
}

void DropDown::Open() {
  Canvas* canvas = RectTransform::Of(*this)->GetCanvas();
  if (IsOpen() || !list || !canvas) return;
  blocker_ = Object::Create("Blocker", canvas->Outermost()->Owner());
  auto* blocker = blocker_->Add<UIImage>();
  blocker->SetColor(Color::Clear());
  blocker->GetRectTransform()->SetAnchors({0, 0}, {1, 1});
  blocker->GetRectTransform()->SetSizeDelta({0, 0});
  blocker_->Add<Button>()->onClick.Add([this] { Close(); }, this);
  // One below the list: taps on rows reach the list first, those beside it the blocker.
  DrawAt(*blocker_, kListOrder - 1);

  open_ = Instantiate(*list, list->Parent());
  DrawAt(*open_, kListOrder);
  if (Object* item = open_->FindDescendant("Item")) {
    for (int i = 0; i < static_cast<int>(options_.size()); ++i) {
      Object* row = Instantiate(*item, item->Parent());
      // The chosen row is found by this name further down.
      row->name = "Item " + std::to_string(i);
      if (Text* text = row->GetInChildren<Text>(true)) text->SetText(options_[static_cast<size_t>(i)]);
      if (Object* mark = row->FindDescendant("Mark")) mark->SetActive(i == value_);
      if (Button* button = row->GetInChildren<Button>(true))
        button->onClick.Add([this, i] { Choose(i); }, this);
      row->SetActive(true);
    }
    // The pattern itself is hidden only after all rows are copied from it.
    item->SetActive(false);
  }
  open_->SetActive(true);
  TurnToRoom(*RectTransform::Of(open_.Get()), *RectTransform::Of(*this),
             *RectTransform::Of(*canvas->Outermost()));
  auto* scroll = open_->GetInChildren<ScrollView>();
  // A value of -1 matches no row, so nothing is scrolled.
  Object* chosen = open_->FindDescendant("Item " + std::to_string(value_));
  if (scroll && chosen) scroll->ScrollTo(*RectTransform::Of(chosen));
}

void DropDown::Choose(int value) {
  // Closing first means that onClose is raised before onChange.
  Close();
  SetValue(value);
}

void DropDown::Close() {
  // OnDisable() calls this whether or not a list is open; onClose must not be raised for nothing.
  if (!IsOpen()) return;
  Destroy(open_.Get());
  Destroy(blocker_.Get());
  onClose.Raise();
}

void DropDown::OnDisable() {
  Selectable::OnDisable();
  Close();
}

}  // namespace engine
