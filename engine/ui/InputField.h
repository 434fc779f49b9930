#pragma once
#include <string>

#include "engine/input/Keys.h"
#include "engine/scene/Event.h"
#include "engine/ui/Selectable.h"

namespace engine {

class InputCaret;
class Text;

// Text that the player writes. One field at a time has the keyboard.
class InputField : public Selectable, public IPointerClick {
 public:
  Event<std::string> onChange;   // after every real change, by the player or by code
  Event<std::string> onSubmit;   // Return
  Event<std::string> onEndEdit;  // after Return, when the field loses the keyboard, and when it is hidden

  const std::string& GetText() const { return text_; }
  void SetText(std::string text) { Write(std::move(text), true); }
  void SetTextSilently(std::string text) { Write(std::move(text), false); }

  enum class Content { Any, Integer, Decimal };
  Content content = Content::Any;  // what can be typed
  int characterLimit = 0;          // of typed text; 0: none
  bool readOnly = false;           // it can still be selected and copied
  bool multiLine = false;          // Return begins a new line

  Ref<Text> textComponent;  // shows what is written; without one, the first text below that is no placeholder
  Ref<Graphic> placeholder;  // shown while there is nothing

  void Focus();  // takes the keyboard, with the caret at the end
  void EndEdit();
  bool IsFocused() const;

  // Places between characters; what lies between both is selected.
  int CaretPosition() const { return caret_; }
  void SetCaretPosition(int place) { Select(place, place); }
  void Select(int from, int caret);
  std::string SelectedText() const;

  void OnPointerDown(const PointerEvent& event) override;
  void OnPointerClick(const PointerEvent& event) override;

 protected:
  void OnCreate() override;
  void OnDisable() override;

 private:
  friend class InputCaret;
  friend struct TextInput;
  friend struct InputWatch;

  void Write(std::string text, bool raise);
  void RaiseChange();
  void Show();
  void ScrollToCaret();
  bool Type(const std::u32string& typed);
  bool Accepts(const std::u32string& text, size_t at, char32_t typed) const;
  void Press(Key key, bool shift, bool control);
  int PlaceFor(Key key) const;  // of the caret, after an arrow key, Home or End
  void Erase(int from, int to);
  int PlaceAt(Vector2 pixel);

  std::string text_;
  int anchor_ = 0, caret_ = 0;
  bool created_ = false, raising_ = false;
  Ref<InputCaret> caretGraphic_;
  Vector2 home_, scroll_;  // of the label, which moves when the text is longer than the field
};

// What the keyboard sends, from the window, a tour or a test, to the field that has it. It takes effect in
// the next frame, after Keys has been fed with the same, so whoever hears the end of an edit can ask there
// why it ended. True when a field has the keyboard: nothing else should react to a back key then.
struct TextInput {
  static InputField* Focused();
  static bool Type(std::string_view text);  // pasted text too
  static bool Press(Key key, bool shift = false, bool control = false);
  static std::string Copy();
  static std::string Cut();
};

}  // namespace engine
