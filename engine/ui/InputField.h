#pragma once
#include <string>

#include "engine/input/Keys.h"
#include "engine/scene/Event.h"
#include "engine/ui/Selectable.h"
#include "engine/ui/Text.h"

namespace engine {

// A line or more of text that the player writes. One field at a time has the keyboard.
class InputField : public Selectable, public IPointerClick, public IDragBegin, public IDrag {
 public:
  Event<std::string> onChange;   // after every real change, by the player or by code
  Event<std::string> onSubmit;   // Return
  Event<std::string> onEndEdit;  // after Return, when the field loses the keyboard, and when it is hidden

  const std::string& GetText() const { return text_; }
  void SetText(std::string text) { Write(std::move(text), true); }
  void SetTextSilently(std::string text) { Write(std::move(text), false); }

  enum class Content { Any, Integer, Decimal };
  Content content = Content::Any;  // what can be typed
  int characterLimit = 0;          // of what can be typed; 0: none
  bool readOnly = false;           // can be selected and copied
  bool multiLine = false;          // Return begins a new line

  Ref<Text> textComponent;   // shows what is written
  Ref<Graphic> placeholder;  // shown while there is nothing

  // Takes the keyboard, with the caret at the end.
  void Focus();
  void EndEdit();
  bool IsFocused() const;

  // Places between characters.
  int CaretPosition() const { return caret_; }
  void SetCaretPosition(int character) { Select(character, character); }
  void MoveCaretToEnd();
  void Select(int from, int caret);
  std::string SelectedText() const;

  void OnPointerDown(const PointerEvent& event) override;
  void OnPointerClick(const PointerEvent& event) override;
  void OnDragBegin(const PointerEvent& event) override;
  void OnDrag(const PointerEvent& event) override;

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  friend struct TextInput;
  friend class InputCaret;

  void Write(std::string text, bool raise);
  void RaiseChange();
  void ShowText();
  void Replace(std::u32string_view typed);  // the selection, by what may be typed here
  bool Accepts(const std::u32string& text) const;
  bool Press(Key key, bool shift, bool control);
  void MoveCaret(int to, bool select);
  int CharacterAt(Vector2 pixel) const;

  std::string text_;
  int anchor_ = 0, caret_ = 0;  // the selection lies between them
  bool raising_ = false;
  double caretMoved_ = 0;
};

// What the keyboard sends, from the window, a tour or a test, to the field that has it. All answer false, and
// do nothing, when no field has it.
struct TextInput {
  static InputField* Focused();
  static bool Type(std::string_view text);  // pasted text too
  // Arrows, Home, End, Delete, Backspace, Return, Back, and Control with A.
  static bool Press(Key key, bool shift = false, bool control = false);
  static std::string Copy();
  static std::string Cut();
};

}  // namespace engine
