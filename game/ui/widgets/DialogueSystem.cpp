/*
 * Plays a script line by line. Setup queues the lines, StartLine splits one into header and words,
 * and OnFixedUpdate types it, fetching words through TakeNextWord until FinishLine ends it. While
 * ready_ is set a line is being typed, and Next completes it; otherwise Next goes on to the
 * following line.
 */
#include "ui/widgets/DialogueSystem.h"

#include "core/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/base/Strings.h"
#include "engine/scene/Frame.h"
#include "engine/ui/Canvas.h"
#include "hub/Pictures.h"
#include "hub/UISoundType.h"

namespace casmora {

DESCRIBE(DialogueSystem) {
  Field("dialogueSpeed", &DialogueSystem::dialogueSpeed);
  Action("Setup", &DialogueSystem::Setup);
  Action("Next", &DialogueSystem::Next);
}

void DialogueSystem::OnCreate() {
  instance_ = this;
  // These paths and child numbers follow the template's hierarchy, so moving an object there means
  // changing them here.
  dialogueText_ = Child("Dialogue/Text")->Get<CMTextUIHelper>();
  nameTag_ = Child("Header/Text")->Child(1)->Child(0)->Get<CMTextUIHelper>();
  leftChar_ = Child("LeftChar")->Get<UIImage>();
  rightChar_ = Child("RightChar")->Get<UIImage>();
  moreDialogue_ = Child("Dialogue/More")->Child(0)->Child(2);
}

// Stands before all else while somebody talks.
void DialogueSystem::OnEnable() {
  constexpr int kOrder = 10;
  PlayUISound(UISoundType::DIALOGUE_POPUP);
  siblingIndex_ = Owner()->SiblingIndex();
  Owner()->SetAsLastSibling();
  // The canvas's former order is kept in exchange, and OnDisable puts it back together with the
  // place among the siblings.
  if (auto* canvas = GetInParents<Canvas>()) sortOrder_ = std::exchange(canvas->sortingOrder, kOrder);
}

void DialogueSystem::OnDisable() {
  Owner()->SetSiblingIndex(siblingIndex_);
  if (auto* canvas = GetInParents<Canvas>()) canvas->sortingOrder = sortOrder_;
}

void DialogueSystem::Setup(std::string dialogue) {
  // Cleared first, so that an empty script leaves nothing being typed.
  ready_ = false;
  dialogueText_->SetText("");
  fullDialogue_.clear();
  if (dialogue.empty()) return;
  for (std::string& line : Split(dialogue, "\n")) fullDialogue_.push_back(std::move(line));
  StartLine();
}

void DialogueSystem::StartLine() {
  // Needs a line in the queue, as front() on an empty one is undefined.
  std::string line = std::move(fullDialogue_.front());
  fullDialogue_.pop_front();
  // The first blank ends the header, which is why names use "_". "Mister_Oak:emoji_smirk So you
  // came!" gives the name "Mister Oak", one face at the left and the text "So you came!".
  size_t blank = line.find(' ');
  std::vector<std::string> header = Split(line.substr(0, blank), ":");
  currentDialogue_ = blank == std::string::npos ? "" : line.substr(blank + 1);
  std::string name = header.empty() ? "" : header[0];
  std::replace(name.begin(), name.end(), '_', ' ');
  nameTag_->SetText(name);
  // A face that the header leaves out stays as the line before had it.
  if (header.size() > 1) ShowPortrait(leftChar_, header[1]);
  if (header.size() > 2) ShowPortrait(rightChar_, header[2]);

  auto words = Split(currentDialogue_, " ");
  dialogue_.assign(words.begin(), words.end());
  ready_ = true;
  currentWord_ = ToCharacters(dialogue_.empty() ? "" : dialogue_.front());
  currentWordIndex_ = 0;
  dialogueTimer_ = 0;
  currentLineSize_ = dialogue_.empty() ? 0 : WidthOf(dialogue_.front());
}

// Emojis take precedence over sprites of the same name. A name found in neither hides the
// portrait.
void DialogueSystem::ShowPortrait(const Ref<UIImage>& portrait, const std::string& name) {
  const auto& emojis = Pictures::Emojis();
  const auto emoji = emojis.find(name);
  const SpritePtr face =
      emoji != emojis.end() ? emoji->second : Assets::FindSprite("UI/Sprites/Tutorial/Expressions/" + name);
  portrait->SetActive(face != nullptr);
  if (face) portrait->SetSprite(face);
}

void DialogueSystem::OnFixedUpdate() {
  if (!ready_ || dialogue_.empty()) return;
  dialogueTimer_ += kFixedStep;
  if (dialogueTimer_ <= dialogueSpeed) return;
  // The next word starts in the same step, so its leading blank or line break takes a letter's
  // time. After the last word currentWord_ is empty, and the check below keeps the index within
  // it.
  if (currentWordIndex_ == currentWord_.size()) TakeNextWord();
  if (currentWordIndex_ < currentWord_.size()) {
    dialogueText_->SetText(dialogueText_->GetText() + FromCharacters({&currentWord_[currentWordIndex_], 1}));
    ++currentWordIndex_;
  }
  dialogueTimer_ = 0;
}

void DialogueSystem::TakeNextWord() {
  dialogue_.pop_front();
  currentWordIndex_ = 0;
  if (dialogue_.empty()) return FinishLine();
  std::string word = " " + dialogue_.front();
  float width = WidthOf(word), room = RectTransform::Of(*dialogueText_)->Width();
  // Breaks the line before a word that doesn't fit, so that it doesn't jump down half typed. With
  // room for 300 and 250 used, a word of 60 begins a new line, whose width is then 60.
  if (currentLineSize_ + width > room) {
    word[0] = '\n';
    currentLineSize_ = width;
  } else {
    currentLineSize_ += width;
  }
  currentWord_ = ToCharacters(word);
}

void DialogueSystem::FinishLine() {
  dialogue_.clear();
  currentWord_.clear();
  ready_ = false;
  if (!fullDialogue_.empty()) moreDialogue_->SetActive(true);
}

// Adds up single characters, decoded first so that a letter of several bytes counts once. A label
// without a font is measured with the standard one.
float DialogueSystem::WidthOf(std::string_view word) const {
  const Text& label = *dialogueText_->GetCurrentTextComponent();
  FontStackPtr font = label.GetFont() ? label.GetFont() : FontStack::Standard();
  float width = 0;
  for (char32_t character : ToCharacters(word))
    width += font->Width(character, label.FontSize(), label.IsBold());
  return width;
}

void DialogueSystem::Next() {
  // Hidden before anything else, because FinishLine may show it again when more lines wait.
  moreDialogue_->SetActive(false);
  if (ready_) {
    dialogueText_->SetText(currentDialogue_);
    return FinishLine();
  }
  dialogueText_->SetText("");
  // After the last line the text is cleared and nothing else happens.
  if (fullDialogue_.empty()) return;
  StartLine();
  PlayUISound(UISoundType::DIALOGUE_NEXT);
}

}  // namespace casmora
