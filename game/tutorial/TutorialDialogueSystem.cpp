/*
 * Shows one host or a pair with their words and waits for a tap. Speak places the stage, then
 * fills in name plates, portraits and text and starts Roll, which uncovers the words bit by bit.
 * Say wraps this into a task that ends with the tap and hides the hosts. The placing decides
 * haveChangedSides_, which IsLeft reads for plates and portraits, so it has to come first.
 */
#include "tutorial/TutorialDialogueSystem.h"

#include "engine/assets/Assets.h"
#include "engine/base/Enum.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "hub/UISoundType.h"
#include "ui/Rows.h"

namespace casmora {

DESCRIBE(TutorialDialogueSystem) {
  Field("mainPanel", &TutorialDialogueSystem::mainPanel);
  Field("skipPanel", &TutorialDialogueSystem::skipPanel);
  Field("afterwards", &TutorialDialogueSystem::afterwards);
  Field("stage", &TutorialDialogueSystem::stage);
  Field("dusk", &TutorialDialogueSystem::dusk);
  Field("tapRect", &TutorialDialogueSystem::tapRect);
  Field("leftNamePlate", &TutorialDialogueSystem::leftNamePlate);
  Field("rightNamePlate", &TutorialDialogueSystem::rightNamePlate);
  Field("leftNamePlateText", &TutorialDialogueSystem::leftNamePlateText);
  Field("rightNamePlateText", &TutorialDialogueSystem::rightNamePlateText);
  Field("dialogueText", &TutorialDialogueSystem::dialogueText);
  Field("leftExpressionImage", &TutorialDialogueSystem::leftExpressionImage);
  Field("rightExpressionImage", &TutorialDialogueSystem::rightExpressionImage);
  Action("SkipDialogue", &TutorialDialogueSystem::SkipDialogue);
}

namespace {

using Character = TutorialDialogueSystem::Character;
using Expression = TutorialDialogueSystem::Expression;
using Outfit = TutorialDialogueSystem::Outfit;

constexpr float kPlaceOfHost = 260;  // is free for words where nobody stands

// The hosts work in pairs, one on each side.
bool StandsLeft(Character who) {
  return who == Character::Vorrel || who == Character::Corvane || who == Character::Ovessa;
}

// Relies on the order of the enum, where partners are neighbours with the left one first: Corvane
// is 2 and Lisendra 3. It needs a single host, not Both.
Character PartnerOf(Character who) {
  const int step = StandsLeft(who) ? 1 : -1;
  return static_cast<Character>(static_cast<int>(who) + step);
}

// Who is worried or cross keeps his hands still.
bool IsCheerful(Expression expression) {
  constexpr std::array cheerful = {Expression::HAPPY,      Expression::EXCITED, Expression::CONGRATULATORY,
                                   Expression::EXPLAINING, Expression::TRIUMPH, Expression::WOW};
  return std::ranges::find(cheerful, expression) != cheerful.end();
}

// Builds paths such as "UI/Sprites/Tutorial/Expressions/Vorrel/Default/happy". The result may be
// null, which ShowPortrait uses to choose a substitute.
SpritePtr FindPicture(Character who, Outfit outfit, Expression expression) {
  return Assets::FindSprite(fmt::format("UI/Sprites/Tutorial/Expressions/{}/{}/{}", EnumName(who),
                                        EnumName(outfit), ToLower(EnumName(expression))));
}

}  // namespace

void TutorialDialogueSystem::Speak(Character whosTalking, Character whosShowing, const std::string& speech,
                                   Expression expression, Outfit outfit, std::function<void()> onTap,
                                   std::optional<Vector2> about, Half half) {
  if (half == Half::Both)
    MakeRoomFor(about, whosShowing);
  else
    StandInHalf(half, whosShowing);
  const bool isLeft = IsLeft(whosTalking);
  leftNamePlate->SetActive(isLeft);
  rightNamePlate->SetActive(!isLeft);
  const std::string name(EnumName(whosTalking));
  (isLeft ? leftNamePlateText : rightNamePlateText)->SetText(GameTexts::GetTextStatic(ToLower(name), name));
  // Both are hidden first, or a host from the words before could stay on the other side.
  leftExpressionImage->SetActive(false);
  rightExpressionImage->SetActive(false);
  if (whosShowing == Character::Both) {
    ShowPortrait(whosTalking, expression, outfit);
    ShowPortrait(PartnerOf(whosTalking), expression, outfit);
  } else {
    ShowPortrait(whosShowing, expression, outfit);
  }
  dialogueText->SetText(speech);
  SetTap(*tapRect, std::move(onTap));
  mainPanel->SetActive(true);
  PlayUISound(UISoundType::DIALOGUE_POPUP);
  // An older roll must end first, or two would set the visible characters of the same text.
  StopTask(roll_);
  roll_ = StartTask(Roll());
}

Task TutorialDialogueSystem::Say(Character who, Expression expression, std::string speech, Half half,
                                 Outfit outfit, std::optional<Vector2> about) {
  // They go away too when whoever waits for them leaves.
  const std::shared_ptr<void> end(nullptr, [](void*) {
    // A shared_ptr calls its deleter even for a null pointer, so this runs whenever the task's
    // frame goes, after a tap or when it is stopped early. The system itself may be gone by then.
    if (auto* hosts = S()) hosts->Hide();
  });
  // Shared, because the tap handler stays on tapRect and may outlive this task.
  const auto isHeard = std::make_shared<bool>(false);
  Speak(
      who, who, speech, expression, outfit, [isHeard] { *isHeard = true; }, about, half);
  Wait tap = Until([isHeard] { return *isHeard; });
  co_await tap;
  PlayUISound(UISoundType::DIALOGUE_NEXT);
}

void TutorialDialogueSystem::Hide() {
  if (!IsSpeaking()) return;
  mainPanel->SetActive(false);
  // The end of an older cover would otherwise switch the new one off too soon.
  StopTask(cover_);
  cover_ = StartTask(CoverAfterwards());
}

// What lay below the words, perhaps with a price, is seen before it can be tapped.
Task TutorialDialogueSystem::CoverAfterwards() {
  constexpr float kTimeToSee = 0.5f;
  afterwards->SetActive(true);
  co_await UnscaledSeconds(kTimeToSee);
  afterwards->SetActive(false);
}

// One host alone can go to the other side. Otherwise they keep to the half that is free. Beside a menu they
// move together.
void TutorialDialogueSystem::MakeRoomFor(std::optional<Vector2> pixel, Character shown) {
  constexpr float kWords = 0.15f, kLow = 0.42f;  // where they begin, and end, in shares of the screen
  constexpr float kWide = 1880;
  const Vector2 screen = Graphics::Size();
  const Camera* camera = Camera::Main();
  const float menu = camera ? camera->viewport.x : 0;  // covers so much of the screen
  // Without a point, x is 0 beside a menu and 0.5 otherwise, and y is 1, which is too high to
  // force the hosts into one half.
  const float x = pixel ? pixel->x / screen.x : menu > 0 ? 0 : 0.5f, y = pixel ? pixel->y / screen.y : 1;
  const bool isAlone = shown != Character::Both, isLeft = x < std::max(kWords, menu),
             isBeside = isAlone && (isLeft || x > 1 - kWords);
  // The host moves if he would stand where the point is. With a point at x = 0.1, Vorrel goes to
  // the right, while Perrix is there already.
  haveChangedSides_ = isBeside && StandsLeft(shown) == isLeft;
  // A low point that a lone host can't simply step away from, say at x = 0.3 and y = 0.2, sends
  // them to the right half.
  if (!isBeside && y < kLow) return StandInHalf(x < 0.5f ? Half::Right : Half::Left, shown);
  // A lone host leaves his partner's place to the words. On a panel 2400 wide with a menu over 0.3
  // of it, 1680 + 260 is cut to 1880.
  const float screenWidth = RectTransform::Of(mainPanel.Get())->GetRect().width,
              width = std::min((1 - menu) * screenWidth + (isAlone ? kPlaceOfHost : 0), kWide);
  stage->SetSizeDelta({width, stage->SizeDelta().y});
  // Shifted by half of what is left over, here (2400 - 1880) / 2 = 260, away from the menu.
  stage->SetAnchoredPosition({menu > 0 ? (screenWidth - width) / 2 : 0, 0});
  dusk->SetActive(menu == 0);
}

// At its outer edge, with his words beside him.
void TutorialDialogueSystem::StandInHalf(Half half, Character shown) {
  constexpr float kShare = 0.47f, kRim = 44;
  const bool isRight = half == Half::Right;
  // True when the host's usual side isn't the half asked for: Vorrel changes for the right half,
  // Perrix for the left.
  haveChangedSides_ = StandsLeft(shown) == isRight;
  // On a panel 2000 wide, width is 940 + 260 - 44 = 1156 and aside is 422 - 44 = 378. The outer
  // edge then lies 378 + 578 = 956 from the middle, 44 short of the rim, and the partner's empty
  // place reaches across the middle.
  const float screen = RectTransform::Of(mainPanel.Get())->GetRect().width,
              width = kShare * screen + kPlaceOfHost - kRim, aside = (screen - width) / 2 - kRim;
  stage->SetSizeDelta({width, stage->SizeDelta().y});
  stage->SetAnchoredPosition({isRight ? aside : -aside, 0});
  dusk->SetActive(false);
}

bool TutorialDialogueSystem::IsLeft(Character who) const {
  // The change turns both sides round at once, so partners never end up on the same one.
  return StandsLeft(who) != haveChangedSides_;
}

void TutorialDialogueSystem::ShowPortrait(Character who, Expression expression, Outfit outfit) {
  UIImage& image = *(IsLeft(who) ? leftExpressionImage : rightExpressionImage);
  // All that is below their face has two pictures; other moods lie over one of them.
  const Expression whole = IsCheerful(expression) ? Expression::HAPPY : Expression::SERIOUS;
  // The outfit is settled before the mood is looked up, so that body and face come from the same
  // set.
  if (!FindPicture(who, outfit, whole)) outfit = Outfit::Default;
  image.SetSprite(FindPicture(who, outfit, whole));
  image.SetActive(true);
  // WORRIED lies over SERIOUS and EXCITED over HAPPY, while HAPPY needs no second picture. If the
  // mood's picture is missing, the face is hidden and the whole one shows.
  const SpritePtr mood = expression == whole ? nullptr : FindPicture(who, outfit, expression);
  UIImage& face = *image.Child("Face")->Get<UIImage>();
  face.SetActive(mood != nullptr);
  if (mood) face.SetSprite(mood);
  image.GetTransform()->SetLocalScale({IsLeft(who) ? -1.0f : 1.0f, 1, 1});  // pictures look to the left
}

Task TutorialDialogueSystem::Roll() {
  constexpr int kCharactersAFrame = 4;
  Text& text = *dialogueText->GetCurrentTextComponent();
  skipPanel->SetActive(true);
  // Shows 1, 5, 9 and so on, one step a frame; ten characters take three frames before the rest
  // appears. A text of one character or none skips the loop.
  for (int shown = 1; shown < text.CharacterCount(); shown += kCharactersAFrame) {
    text.SetVisibleCharacters(shown);
    co_await NextFrame();
  }
  // This stops the very task it is called from, so nothing may follow it.
  SkipDialogue();
}

// Serves the player's skip and the natural end of Roll alike, so text and skip panel end up in the
// same state.
void TutorialDialogueSystem::SkipDialogue() {
  dialogueText->GetCurrentTextComponent()->SetVisibleCharacters(Text::kAllCharacters);
  skipPanel->SetActive(false);
  StopTask(roll_);
}

}  // namespace casmora
