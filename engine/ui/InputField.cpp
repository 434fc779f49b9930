/*
 * Lets the player edit one text at a time. TextInput queues what the keyboard sends; in the input
 * step the hook first checks whether the pointer or a lost ability to interact ends the edit, then
 * hands the queue to the field in focused. There Type and Press work out the new text or places
 * and finish in Write or Select, which call Show to update the label, scroll it and restart the
 * caret's blinking. Focus and EndEdit set focused, which all fields share. anchor_ and caret_
 * count the characters of ToCharacters(text_), not the bytes of text_.
 */
#include "engine/ui/InputField.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Clock.h"
#include "engine/base/Strings.h"
#include "engine/scene/Describe.h"
#include "engine/scene/Frame.h"
#include "engine/scene/World.h"
#include "engine/text/Boundaries.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"

namespace engine {

DESCRIBE(InputField) {
  // Set through SetTextSilently, so a text that arrives by this way raises no onChange.
  Field("text", &InputField::GetText, &InputField::SetTextSilently);
  Field("content", &InputField::content);
  Field("characterLimit", &InputField::characterLimit);
  Field("readOnly", &InputField::readOnly);
  Field("multiLine", &InputField::multiLine);
  Field("textComponent", &InputField::textComponent).Optional();
  Field("placeholder", &InputField::placeholder).Optional();
  Field("onChange", &InputField::onChange);
  Field("onSubmit", &InputField::onSubmit);
  Field("onEndEdit", &InputField::onEndEdit);
  Action("Focus", &InputField::Focus);
}

// The caret that blinks and the selection, over the text and in its space.
class InputCaret final : public Graphic {
 public:
  Ref<InputField> field;

  static InputCaret* Create(InputField& field, Text& label) {
    // A child of the label, stretched over it and with the same pivot, so both share one local
    // space: places from the TextLayout serve unchanged, and the caret moves along when the label
    // is scrolled.
    Object* object = Object::Create("Caret", label.Owner());
    auto* place = object->Add<RectTransform>();
    place->SetAnchors({0, 0}, {1, 1});
    place->SetPivot(label.GetRectTransform()->Pivot());
    place->SetSizeDelta({0, 0});
    place->SetAnchoredPosition({0, 0});
    auto* caret = object->Add<InputCaret>();
    caret->field = &field;
    caret->raycastTarget = false;
    return caret;
  }

  void Moved() {
    moved_ = Clock::UnscaledSeconds();
    Redraw();
  }

 protected:
  void OnUpdate() override {
    if (IsLit() != lit_) Redraw();
  }

  void BuildQuads(QuadList& quads) override {
    // Stored before the early returns, so that OnUpdate compares with the state of the last build
    // and asks for new quads only when the blinking flips.
    lit_ = IsLit();
    if (!field || !field->textComponent) return;
    const TextLayout& layout = field->textComponent->Layout();
    Color color = field->textComponent->GetColor();
    auto [from, to] = std::minmax({field->anchor_, field->caret_});
    constexpr Rect kWhole{0, 0, 1, 1};
    quads.Use(nullptr);
    for (const Rect& part : layout.Selection(from, to)) quads.Add(part, kWhole, color.WithAlpha(0.25f));
    if (!lit_ || field->readOnly) return;
    auto caret = layout.CaretBefore(field->caret_);
    quads.Add({caret.foot.x - kWidth / 2, caret.foot.y, kWidth, caret.height}, kWhole, color);
  }

 private:
  static constexpr float kWidth = 3;

  // Lit for the first 0.55 of each second since the last move: after a move at 10.0 the caret
  // shows until 10.55 and again from 11.0. Moved restarts this, so a caret that keeps moving stays
  // visible.
  bool IsLit() const { return std::fmod(Clock::UnscaledSeconds() - moved_, 1.0) < 0.55; }

  double moved_ = 0;
  bool lit_ = false;
};

static Ref<InputField> focused;

// What ends an edit without the field's doing.
struct InputWatch {
  // The last press that was seen.
  static inline Ref<Object> pressed;
  static inline Vector2 place;

  static bool SeePress(const PointerEvent& event) {
    // The same object pressed at the same position counts as one press, however many frames see
    // it.
    bool isNew = pressed != event.Pressed() || !(place == event.PressPosition());
    pressed = event.Pressed();
    place = event.PressPosition();
    return isNew;
  }

  static void Check() {
    InputField* field = focused.Get();
    if (!field) return;
    const PointerEvent& event = PointerInput::Current();
    bool isInside = event.Pressed() && event.Pressed()->IsBelow(*field->Owner());
    bool pressedElsewhere = SeePress(event) && !isInside;
    if (pressedElsewhere || !field->CanInteract()) {
      field->EndEdit();
    } else if (event.IsPressed() && isInside) {
      // While the press is held the anchor stays and the caret follows the pointer, which selects
      // by dragging.
      field->Select(field->anchor_, field->PlaceAt(event.Position()));
    }
  }
};

// Reports of the keyboard wait for the next frame, so that Keys tells the same by then.
static std::vector<std::function<void(InputField&)>> reports;

static const FrameHook watch(
    FrameStep::Input,
    [] {
      InputWatch::Check();
      // The exchange empties the list before it is run, so what a report adds waits for the next
      // frame instead of changing the vector under the loop. The focus is asked again for each
      // report, since an earlier one may have ended the edit; the rest is then dropped.
      for (const auto& report : std::exchange(reports, {})) {
        if (focused) report(*focused);
      }
    },
    10);

void InputField::OnCreate() {
  if (!textComponent) {
    for (Text* text : Owner()->GetAllInChildren<Text>(true)) {
      if (placeholder == text) continue;
      textComponent = text;
      break;
    }
  }
  // What the player writes is to appear as it stands and not be read as markup.
  if (textComponent) textComponent->SetMarkup(false);
  created_ = true;
  Show();
}

void InputField::OnDisable() {
  EndEdit();
  Selectable::OnDisable();
}

void InputField::Write(std::string text, bool raise) {
  if (text == text_) return;
  text_.swap(text);  // an assignment could keep the memory, with what stood there
  auto count = static_cast<int>(ToCharacters(text_).size());
  caret_ = std::min(caret_, count);
  anchor_ = std::min(anchor_, count);
  Show();
  if (raise) RaiseChange();
}

// A listener may write the text itself. All hear the outcome, in a row rather than inside of each other, and
// listeners that never agree are left alone after some rounds.
void InputField::RaiseChange() {
  if (raising_) return;
  raising_ = true;
  constexpr int kRounds = 8;
  for (int round = 0; round < kRounds; ++round) {
    // A copy, because text_ may change while the listeners run. If "a" is raised and a listener
    // sets "A", the inner call returns at raising_, the texts differ here, and a second round
    // raises "A", after which they agree.
    std::string said = text_;
    onChange.Raise(said);
    if (!IsAlive() || said == text_) break;
  }
  raising_ = false;
}

void InputField::Show() {
  if (!created_) return;
  if (placeholder) placeholder->SetEnabled(text_.empty());
  if (!textComponent) return;
  textComponent->SetText(text_);
  if (!IsFocused()) return;
  ScrollToCaret();
  if (caretGraphic_) caretGraphic_->Moved();
}

void InputField::ScrollToCaret() {
  RectTransform* place = textComponent->GetRectTransform();
  const TextLayout& layout = textComponent->Layout();
  Rect room = place->GetRect(), text = layout.Bounds();
  auto caret = layout.CaretBefore(caret_);
  // The upper limit is applied last and wins when the room is too narrow for both, a case that
  // std::clamp does not allow.
  auto moved = [](float now, float least, float most) { return std::min(std::max(now, least), most); };
  constexpr float kCaretRoom = 2;
  // The label moves by -scroll_, so the visible part of its space is the room shifted by scroll_.
  // In a room from 0 to 100 a caret at 130 needs a scroll between 32 and 128: from 0 it goes to
  // 32, and a value already in the range stays.
  scroll_.x = text.width <= room.width ? 0
                                       : moved(scroll_.x, caret.foot.x + kCaretRoom - room.Right(),
                                               caret.foot.x - kCaretRoom - room.x);
  scroll_.y = text.height <= room.height || !multiLine
                  ? 0
                  : moved(scroll_.y, caret.foot.y + caret.height - room.Top(), caret.foot.y - room.y);
  place->SetAnchoredPosition(home_ - scroll_);
}

void InputField::Focus() {
  if (IsFocused() || !IsActiveAndEnabled() || !CanInteract()) return;
  if (focused) focused->EndEdit();
  if (!textComponent) return;
  focused = this;
  // Notes the press that may have led here, for example on a button that calls Focus. Check would
  // otherwise take it for a new press elsewhere and end the edit at once.
  InputWatch::SeePress(PointerInput::Current());
  if (multiLine) textComponent->SetWraps(true);
  home_ = textComponent->GetRectTransform()->AnchoredPosition();
  scroll_ = {};
  if (!caretGraphic_) caretGraphic_ = InputCaret::Create(*this, *textComponent);
  caretGraphic_->SetActive(true);
  auto end = static_cast<int>(ToCharacters(text_).size());
  Select(end, end);
}

void InputField::EndEdit() {
  if (!IsFocused()) return;
  // Cleared before the listeners are called, so an EndEdit from inside one of them returns at once
  // and onEndEdit is not raised twice for one edit.
  focused = nullptr;
  anchor_ = caret_;
  if (caretGraphic_) caretGraphic_->SetActive(false);
  if (textComponent) textComponent->GetRectTransform()->SetAnchoredPosition(home_);
  onEndEdit.Raise(text_);
}

bool InputField::IsFocused() const {
  return focused == this;
}

void InputField::Select(int from, int caret) {
  auto count = static_cast<int>(ToCharacters(text_).size());
  // Callers may pass places outside the text and rely on this, such as the -1 that PlaceFor gives
  // for Left at the start, or the largest int for selecting everything.
  from = std::clamp(from, 0, count);
  caret = std::clamp(caret, 0, count);
  anchor_ = from;
  caret_ = caret;
  Show();
}

std::string InputField::SelectedText() const {
  auto [from, to] = std::minmax({anchor_, caret_});
  return FromCharacters(
      ToCharacters(text_).substr(static_cast<size_t>(from), static_cast<size_t>(to - from)));
}

int InputField::PlaceAt(Vector2 pixel) {
  const Canvas* canvas = textComponent->GetCanvas();
  auto point = canvas ? canvas->ScreenToWorld(pixel) : std::nullopt;
  return point ? textComponent->Layout().CaretAt(textComponent->GetTransform()->ToLocal(*point).XY())
               : caret_;
}

void InputField::OnPointerDown(const PointerEvent& event) {
  Selectable::OnPointerDown(event);
  if (IsFocused()) SetCaretPosition(PlaceAt(event.Position()));
}

// A press that turns into a drag scrolls the list that the field is in.
void InputField::OnPointerClick(const PointerEvent& event) {
  // The press has already set the caret and a drag may have selected something, which the click
  // must not undo.
  if (IsFocused()) return;
  Focus();
  if (IsFocused()) SetCaretPosition(PlaceAt(event.Position()));
}

bool InputField::Accepts(const std::u32string& text, size_t at, char32_t typed) const {
  // The text comes without the selection that is being replaced, so typing over a selection works
  // at the limit too.
  if (characterLimit > 0 && text.size() >= static_cast<size_t>(characterLimit)) return false;
  if (typed == U'\n') return multiLine;
  if (typed < U' ' || typed == 0x7F) return false;
  if (content == Content::Any) return true;
  // Nothing goes before a leading minus: a 3 typed at the start of "-5" would give "3-5".
  if (at == 0 && text.starts_with(U'-')) return false;
  if (typed == U'-') return at == 0;
  if (typed == U'.') return content == Content::Decimal && text.find(U'.') == text.npos;
  return typed >= U'0' && typed <= U'9';
}

// Replaces the selection. Nothing happens when none of it may be typed here.
bool InputField::Type(const std::u32string& typed) {
  if (readOnly) return false;
  auto [from, to] = std::minmax({anchor_, caret_});
  std::u32string text = ToCharacters(text_);
  std::u32string rest = text.substr(static_cast<size_t>(to));
  text.erase(static_cast<size_t>(from));
  text += rest;
  // With "12345", anchor 3, caret 1 and Content::Integer, typing "9x" leaves "145" here, inserts
  // the 9 at 1 to give "1945" and refuses the x, so the caret ends at 2.
  auto at = static_cast<size_t>(from);
  for (char32_t c : typed) {
    if (Accepts(text, at, c)) text.insert(at++, 1, c);
  }
  // Only the copy was changed so far, so the text and the selection stay as they were. An empty
  // typed passes on and deletes the selection, which Erase and Cut rely on.
  if (at == static_cast<size_t>(from) && !typed.empty()) return false;
  anchor_ = caret_ = static_cast<int>(at);
  Write(FromCharacters(text), true);
  return true;
}

void InputField::Erase(int from, int to) {
  if (readOnly) return;
  Select(from, to);
  Type({});
}

int InputField::PlaceFor(Key key) const {
  const TextLayout& layout = textComponent->Layout();
  const std::u32string& text = layout.Characters();
  int place = caret_;
  switch (key) {
    case Key::Left:
      // Steps on while the place lies inside a character made of several code points, so the caret
      // never stops within one.
      do --place;
      while (place > 0 && ContinuesCharacter(text, static_cast<size_t>(place)));
      return place;
    case Key::Right:
      do ++place;
      while (ContinuesCharacter(text, static_cast<size_t>(place)));
      return place;
    case Key::Up:
      return layout.CaretInNextLine(place, -1);
    case Key::Down:
      return layout.CaretInNextLine(place, 1);
    case Key::Home:
      return layout.LineStart(place);
    case Key::End:
      return layout.LineEnd(place);
    default:
      return place;
  }
}

void InputField::Press(Key key, bool shift, bool control) {
  switch (key) {
    case Key::Left:
    case Key::Right:
    case Key::Up:
    case Key::Down:
    case Key::Home:
    case Key::End: {
      int place = PlaceFor(key);
      return Select(shift ? anchor_ : place, place);
    }
    case Key::Backspace:
      // Without a selection, Erase selects the one character before the caret and deletes that. At
      // the start both ends become 0, and Write sees no change.
      return anchor_ != caret_ ? Erase(anchor_, caret_) : Erase(PlaceFor(Key::Left), caret_);
    case Key::Delete:
      return anchor_ != caret_ ? Erase(anchor_, caret_) : Erase(caret_, PlaceFor(Key::Right));
    case Key::A:
      return control ? Select(0, std::numeric_limits<int>::max()) : void();
    case Key::Back:
      return EndEdit();
    case Key::Return:
    case Key::KeypadEnter: {
      if (multiLine && !readOnly) {
        Type(U"\n");
        return;
      }
      Ref<InputField> self = this;  // a listener may destroy it
      onSubmit.Raise(text_);
      // EndEdit does nothing if the listener has already taken the keyboard from this field.
      if (self) EndEdit();
      return;
    }
    default:
      return;
  }
}

InputField* TextInput::Focused() {
  return focused.Get();
}

bool TextInput::Type(std::string_view text) {
  // Converted right away, since the view may no longer be valid when the report runs. Empty text
  // is held back because the field would take it as deleting the selection.
  reports.push_back([typed = ToCharacters(text)](InputField& field) {
    if (!typed.empty()) field.Type(typed);
  });
  return static_cast<bool>(focused);
}

bool TextInput::Press(Key key, bool shift, bool control) {
  reports.push_back([=](InputField& field) { field.Press(key, shift, control); });
  return static_cast<bool>(focused);
}

std::string TextInput::Copy() {
  return focused ? focused->SelectedText() : "";
}

std::string TextInput::Cut() {
  std::string text = Copy();
  // A text that is not empty proves that a field is focused. A read-only field refuses the
  // deletion, so there this only copies.
  if (!text.empty()) focused->Type({});
  return text;
}

}  // namespace engine
