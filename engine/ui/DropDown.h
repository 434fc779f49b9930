#pragma once
#include <string>
#include <vector>

#include "engine/scene/Event.h"
#include "engine/ui/Selectable.h"

namespace engine {

class Text;

// A list of texts of which one is chosen. A tap opens a copy of its list; a tap beside that closes it.
class DropDown : public Selectable, public IPointerClick {
 public:
  Event<int> onChange;  // only for a real change
  Event<> onClose;      // of the open list

  int Value() const { return value_; }  // -1: none, with an empty caption
  void SetValue(int value) { Set(value, true); }
  void SetValueSilently(int value) { Set(value, false); }

  const std::vector<std::string>& Options() const { return options_; }
  void SetOptions(std::vector<std::string> options);  // the value stays, as far as there are so many
  void AddOptions(const std::vector<std::string>& options);
  void ClearOptions() { SetOptions({}); }
  std::string CaptionText() const;

  void Open();
  void Close();
  bool IsOpen() const { return static_cast<bool>(open_); }

  Ref<Text> caption;
  // Inactive. Holds a row somewhere, an object "Item" with a button and a text; its child "Mark" shows the
  // choice.
  Ref<Object> list;

  void OnPointerClick(const PointerEvent& event) override;

 protected:
  void OnDisable() override;

 private:
  void Set(int value, bool raise);
  void Choose(int value);
  void ShowCaption();

  std::vector<std::string> options_;
  int value_ = 0;
  Ref<Object> open_, blocker_;
};

}  // namespace engine
