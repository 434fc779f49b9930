/*
 * Plays one celebration card after another for news about the player's skills: a level, a new
 * skill or a colour. Setup queues the news and asks the Hud for one turn; ShowNext then takes
 * items from queue_ until Fill finds one that it can show, and hiding that card calls ShowNext
 * again. Fill clears what the last card left, sets texts and pictures, and records in hasMaterial_
 * and isPaint_ which way Celebrate goes. Celebrate, ShowNewPieces and EnableTaps run side by side
 * as tasks, each stopped before the next card starts its own.
 */
#include "houseui/staging/SkillLevelUpFanfare.h"

#include "core/Engine.h"
#include "core/GameText.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "engine/assets/Assets.h"
#include "engine/base/Curve.h"
#include "engine/ui/Canvas.h"
#include "houseui/staging/StagingPieces.h"
#include "hub/Abilities.h"
#include "hub/Catalogue.h"
#include "hub/Pictures.h"
#include "hub/PlayerProgress.h"
#include "hub/UISoundType.h"
#include "renovation/RenovationInfo.h"
#include "renovation/SkillProgress.h"
#include "renovation/SwatchSlots.h"
#include "selling/AppraiseManager.h"
#include "ui/AnimationUtils.h"
#include "ui/effects/Veil.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {

DESCRIBE(SkillLevelUpFanfare) {
  Field("headerText", &SkillLevelUpFanfare::headerText);
  Field("subheaderText", &SkillLevelUpFanfare::subheaderText);
  Field("skillImage", &SkillLevelUpFanfare::skillImage);
  Field("glow", &SkillLevelUpFanfare::glow);
  Field("materialCard", &SkillLevelUpFanfare::materialCard);
  Field("materialCardImage", &SkillLevelUpFanfare::materialCardImage);
  Field("plaster", &SkillLevelUpFanfare::plaster);
  Field("oldWall", &SkillLevelUpFanfare::oldWall);
  Field("newWall", &SkillLevelUpFanfare::newWall);
  Field("room", &SkillLevelUpFanfare::room);
  Field("yard", &SkillLevelUpFanfare::yard);
  Field("guest", &SkillLevelUpFanfare::guests);
  Field("tin", &SkillLevelUpFanfare::tin);
  Field("paint", &SkillLevelUpFanfare::paint);
  Field("poppers", &SkillLevelUpFanfare::poppers);
  Field("medal", &SkillLevelUpFanfare::medal);
  Field("reached", &SkillLevelUpFanfare::reached);
  Field("stagingPiece", &SkillLevelUpFanfare::stagingPieces);
  Field("colorUnlockParent", &SkillLevelUpFanfare::colorUnlockParent);
  Field("materialTypeImage", &SkillLevelUpFanfare::materialTypeImage);
  Field("materialColorImage", &SkillLevelUpFanfare::materialColorImage);
  Field("sponsorshipBanner", &SkillLevelUpFanfare::sponsorshipBanner);
  Field("backgroundTap", &SkillLevelUpFanfare::backgroundTap);
  Field("continueButton", &SkillLevelUpFanfare::continueButton);
}

namespace {

using Sound = UISoundType;

// A room fills up with these, level by level.
constexpr const char* kFurniture[] = {
    "LR_Sofa_A_001",     "LR_CoffeeTable_A_001", "LR_Armchair_A_001", "LR_Rug_A_001",  "LR_FloorLamp_A_001",
    "LR_TVStand_A_001",  "LR_Bookcase_A_001",    "LR_Plant_A_001",    "BDR_Bed_A_001", "BDR_Nightstand_A_001",
    "BDR_Dresser_A_001", "BDR_Wardrobe_A_001",   "DR_Table_A_001",    "DR_Chair_A_001"};

// The ability at level 0 gives the name of the whole skill. An unknown skill gives an empty name.
std::string NameOf(const std::string& skill) {
  const Ability* root = FindAbility(GameUtility::AbilityOf(skill, 0));
  return root ? root->AbilityName() : "";
}

std::string LevelText(int level) {
  return fmt::format("{} {}", GameText("lvl"), level);
}

// The highest level has no number.
std::string LevelReached(const Ability& ability, int level) {
  // The rows of the experience table bound the levels. With 6 rows and a first row of 1, level 4
  // still has its number, as 4 + 1 < 6, while level 5 gives the text for the maximum.
  const size_t rows = PlayerProgress::TableLevelExpOf(ability).size();
  if (static_cast<size_t>(level + SkillProgress::FirstRow(ability)) < rows) return LevelText(level);
  return GameText("maxText");
}

// Of a level; a run-down look comes before the first one.
size_t MaterialOf(const MetaDataType& type, int level) {
  // An empty first material marks the run-down look. With it, level 1 is at place 1; without it,
  // at place 0, where level 0 is held too. Levels past the end get the last material. An empty
  // list sets no bound, since its size minus one wraps around, so the callers check for
  // themselves.
  const bool isRunDownFirst = type.materialTypes.size() > 1 && type.materialTypes[0].empty();
  const auto place = static_cast<size_t>(std::max(isRunDownFirst ? level : level - 1, 0));
  return std::min(place, type.materialTypes.size() - 1);
}

}  // namespace

void SkillLevelUpFanfare::OnCreate() {
  MenuUIScript::OnCreate();
  // Both places are taken before an animation moves the tin or the wall; PresentTin and ComeNear
  // count from them.
  floor_ = tin->GetRectTransform()->AnchoredPosition();
  frame_ = plaster->AnchoredPosition();
  // Closing a card is what brings the next one. With nothing left, ShowNext ends the run.
  AddHideListener([this] { ShowNext(); });
}

// The player's balances have nothing to do with it.
void SkillLevelUpFanfare::OnUpdate() {
  constexpr float kUntilNext = 0.1f;
  Stage::Clear(kUntilNext);
}

void SkillLevelUpFanfare::Setup(const SkillNews& news) {
  queue_.push_back(news);
  // The flag is set when the first news comes, not when its card shows. Three news in a row thus
  // ask the Hud for a single turn, and ShowNext works through all three.
  if (std::exchange(isRunning_, true)) return;
  Hud::EnqueuePriorityAction([self = Ref(this)] { self->ShowNext(); }, true);
}

void SkillLevelUpFanfare::ShowNext() {
  bool isFilled = false;
  // News that Fill can't show, such as a colour that the catalogue doesn't have, is dropped and
  // the next one tried. An item leaves the queue only after Fill, which reads it by reference.
  while (!isFilled && !queue_.empty()) {
    isFilled = Fill(queue_.front());
    queue_.pop_front();
  }
  // Once the queue is used up, the Hud is told that this action is over, and the next Setup has to
  // ask for a turn again.
  isRunning_ = isFilled;
  Hud::SetDoingAction(isFilled);
  if (!isFilled) return;
  ShowHide(true);
  // Fill empties these rows first, so only a staging level has pieces here.
  if (stagingPieces.size() > 0) card_ = StartTask(ShowNewPieces());
  // A card with a material celebrates without end. Unless its task is stopped, two of them would
  // move the same pictures.
  StopTask(celebration_);
  celebration_ = StartTask(Celebrate());
  StopTask(taps_);
  taps_ = StartTask(EnableTaps());
}

// A finger that is still tapping away doesn't close the card before it was seen.
Task SkillLevelUpFanfare::EnableTaps() {
  // The wait starts anew for each card. ShowNext stops the task of the card before, which could
  // otherwise wake up and enable the buttons of this one too early.
  constexpr float kAfter = 0.25f;
  for (const Ref<Button>& button : {backgroundTap, continueButton}) button->SetInteractable(false);
  co_await Seconds(kAfter);
  for (const Ref<Button>& button : {backgroundTap, continueButton}) button->SetInteractable(true);
}

bool SkillLevelUpFanfare::Fill(const SkillNews& news) {
  // The cards share their objects, so what the last one changed is put back first. PaintMaterial
  // leaves the tool hidden, shrunk and away from its place, and the glow at no size; a Celebrate
  // that was stopped may leave the button or the picture half grown.
  StopTask(card_);
  hasMaterial_ = isPaint_ = false;
  plaster->SetActive(false);
  tin->SetActive(false);
  skillImage->GetRectTransform()->SetAnchoredPosition(glow->AnchoredPosition());
  stagingPieces.Fill(0, [](UIImage&, size_t) {});
  colorUnlockParent->SetActive(news.color != nullptr);
  skillImage->SetActive(!news.color);
  for (Transform* one : {skillImage->GetRectTransform(), materialCardImage->GetRectTransform(), glow.Get(),
                         RectTransform::Of(*continueButton)})
    one->SetLocalScale(Vector3::One());
  // Only a colour can turn out to have nothing to show; the other two kinds always give a card.
  // Level 0 stands for a skill that is itself new.
  if (news.color) return FillColor(*news.color);
  news.level > 0 ? FillLevel(news) : FillSkill(news.abilityId);
  return true;
}

void SkillLevelUpFanfare::FillLevel(const SkillNews& news) {
  const std::string skill = GameUtility::SkillOf(news.abilityId);
  PlayUISound(Sound::FANFARE_GENERIC_01);
  if (GameUtility::IsStaging(skill)) return FillStagingLevel(news.level);
  headerText->SetText(GameText("skillLevelUp_label"));
  const Ability* ability = FindAbility(news.abilityId);
  // Without the ability there is no table to tell the highest level, so the plain number is shown.
  subheaderText->SetText(NameOf(skill) + " " +
                         (ability ? LevelReached(*ability, news.level) : LevelText(news.level)));
  skillImage->SetSprite(Pictures::GetTechTreeIcons(skill));
  reached->SetText(std::to_string(news.level));
  // Comes after the subheader is set, because FillMaterial wraps the text that it finds there.
  hasMaterial_ = FillMaterial(skill, news.level);
  plaster->SetActive(hasMaterial_);
  // The last card may have been closed while its wall was still large.
  ComeNear(0);
  materialCard->SetActive(false);
}

// More furniture for every room.
void SkillLevelUpFanfare::FillStagingLevel(int level) {
  const auto& levels = StagingLevels();
  const auto row = static_cast<size_t>(level);
  // From the next to last row on, the text names no cap: with 6 rows, level 3 still does, as 3 + 2
  // < 6, and level 4 doesn't. The test also keeps levels[row] in range.
  const bool isCapped = row + 2 < levels.size();
  headerText->SetText(NameOf("STG00") + " " + LevelText(level));
  subheaderText->SetText(isCapped ? GameText("skillLevelUp_staging_description", levels[row].itemCap)
                                  : GameText("skillLevelUp_staging_max_description"));
  skillImage->SetActive(false);
  // A place past the table counts as its last row, and a cap above the 14 pictures is cut to 14.
  const auto capAt = [&](size_t place) {
    return std::min(static_cast<size_t>(levels.at(std::min(place, levels.size() - 1)).itemCap),
                    std::size(kFurniture));
  };
  stagingPieces.Fill(capAt(row), [](UIImage& picture, size_t index) {
    picture.SetSprite(StagingPieces::PictureOf(kFurniture[index]));
    picture.SetAlpha(1);
  });
  // The cap of the level before; pieces from there on are new. Only levels above 0 come this way,
  // so row - 1 can't wrap around.
  knownPieces_ = capAt(row - 1);
}

// With caps of 5 and 8, pictures 0 to 4 are there from the start, and 5, 6 and 7 appear after
// about 0.5, 0.7 and 0.9 seconds. Equal caps leave nothing to wait for.
Task SkillLevelUpFanfare::ShowNewPieces() {
  constexpr float kAfter = 0.5f, kEach = 0.2f;
  for (size_t i = knownPieces_; i < stagingPieces.size(); ++i) stagingPieces[i]->SetAlpha(0);
  co_await Seconds(kAfter);
  for (size_t i = knownPieces_; i < stagingPieces.size(); ++i) {
    stagingPieces[i]->SetAlpha(1);
    co_await Seconds(kEach);
  }
}

void SkillLevelUpFanfare::FillSkill(const std::string& abilityId) {
  const std::string skill = GameUtility::SkillOf(abilityId);
  PlayUISound(Sound::FANFARE_BUY_HOUSE);
  headerText->SetText(GameText("unlockedText"));
  subheaderText->SetText(NameOf(skill));
  skillImage->SetSprite(Pictures::GetTechTreeIcons(skill));
}

bool SkillLevelUpFanfare::FillColor(const SkillColor& color) {
  const std::string ability = GameUtility::AbilityOf(color.skillName, color.level);
  const MetaDataType* type = Catalogue::GetDefaultCollection(ability);
  if (!type) return false;
  const size_t material = MaterialOf(*type, color.level);
  // The cast turns a negative index into a huge one, so this test covers both ends. It stands
  // before the sound and the texts, since a refused colour gets no card.
  if (material >= type->colorIDs.size() ||
      static_cast<size_t>(color.colorIndex) >= type->colorIDs[material].size())
    return false;
  PlayUISound(Sound::TASK_COMPLETE);
  headerText->SetText(GameText("lootboxAnimationColor_header"));
  subheaderText->SetText(NameOf(color.skillName) + (color.isMultiLevel ? "" : " " + LevelText(color.level)));
  materialTypeImage->SetSprite(Pictures::GetTechTreeIcons(
      GameUtility::GetSkillLevelMaterialName(color.skillName, color.level, color.room)));
  materialColorImage->SetColor(Color::Parse(type->colorIDs[material][static_cast<size_t>(color.colorIndex)])
                                   .value_or(Color{1, 1, 1, 1}));
  sponsorshipBanner->SetActive(sponsorshipBanner->Setup(ability, false));
  return true;
}

// ---- What a level of a trade brings

bool SkillLevelUpFanfare::FillMaterial(const std::string& skill, int level) {
  const MetaDataRow* row = Catalogue::FindMatchingMetaData(skill);
  const MetaDataType* type = row ? Catalogue::GetDefaultCollection(*row, skill, level) : nullptr;
  if (!type || type->materialTypes.empty()) return false;
  const size_t material = MaterialOf(*type, level);
  const auto price =
      The<AppraiseManager>().GetRenoPreferences({type->requiredIDs.at(material), RenovationType::Size::XLarge,
                                                 row->renovationCapability, type->materialTypes[material]});
  const SpritePtr picture =
      GameUtility::GetSkillMaterialSprite(*type, price ? &*price : nullptr, static_cast<int>(material));
  // Without both of them hasMaterial_ becomes false, and the level gets the plain card with no
  // wall to paint.
  if (!price || !picture) return false;
  for (UIImage* place : {materialCardImage.Get(), oldWall.Get()}) GameUtility::ShowMaterial(*place, picture);
  // A large wall picture for this level is what tells a paint from other materials. For a paint
  // the two pictures of the material are hidden, and newWall is tinted instead.
  isPaint_ = Pictures::GetLargeImages(GameUtility::AbilityOf(skill, level) + "_wall") != nullptr;
  for (const auto& place : {materialCardImage, oldWall}) place->SetActive(!isPaint_);
  const bool isOutside = row->renovationCapability == "ExteriorPaint";
  room->SetActive(isPaint_ && !isOutside);
  yard->SetActive(isPaint_ && isOutside);
  constexpr Color kGold{1, 0.88f, 0.6f, 1};
  // Stays when the level lists no colours or only greys, which FillTin passes over.
  newWall->SetColor(kGold);
  if (isPaint_ && material < type->colorIDs.size()) FillTin(type->colorIDs[material]);
  subheaderText->SetText(GameText("skillLevelUp_material_label", subheaderText->GetText(), price->Name()));
  return true;
}

// The strongest of its colours is on the wall too.
void SkillLevelUpFanfare::FillTin(const std::vector<std::string>& colors) {
  // Strength is the gap between the largest and the smallest channel. (0.9, 0.8, 0.7) has 0.2 and
  // loses to (0.2, 0.5, 0.9) with 0.7. A grey has 0 and can't win; of equals the first stays.
  float strongest = 0;
  for (const std::string& name : colors) {
    const Color color = Color::Parse(name).value_or(Color::White());
    // The braces choose the form of minmax that returns copies, not references.
    const auto [least, most] = std::minmax({color.r, color.g, color.b});
    if (most - least <= strongest) continue;
    strongest = most - least;
    paint->SetColor(color);
    newWall->SetColor(color);
  }
}

// The wall fills the screen while it is painted, and then settles in its card. A medal is stamped onto it,
// and confetti bursts from behind the card. Somebody likes to live there, a little later.
Task SkillLevelUpFanfare::Celebrate() {
  constexpr float kAfter = 0.3f, kLook = 0.3f, kStamp = 0.14f, kBang = 1.16f, kName = 0.2f, kButton = 0.1f,
                  kFirst = 0.7f;
  for (const Ref<Object>& prize : {poppers, medal}) prize->SetActive(false);
  for (const Ref<Object>& guest : guests) guest->SetActive(false);
  // The name of a material is held at no size until the wall has settled, and the button is held
  // back even longer. Other cards show both at once, so the scale has to be set for them too.
  subheaderText->GetTransform()->SetLocalScale(Vector3::One() * (hasMaterial_ ? 0 : 1));
  continueButton->SetActive(!hasMaterial_);
  if (!hasMaterial_) co_await Seconds(kAfter);
  if (hasMaterial_) {
    co_await PaintMaterial();
    if (isPaint_) {
      co_await PresentTin(1);
    } else {
      co_await AnimationUtils::LerpScale(materialCardImage->GetTransform(), kBang, 1, kLook);
    }
    co_await Settle();
    // Not awaited, so the name grows while the medal comes down.
    StartTask(AnimationUtils::LerpScale(subheaderText->GetTransform(), 0, 1, kName));
    medal->SetActive(true);
    co_await Seconds(kStamp);
    // Only from Idle, so that another animation of the card isn't cut off.
    if (auto* card = Get<Animator>(); card->IsIn("Idle")) card->Play("Panel_Struck");
  }
  poppers->SetActive(true);
  Transform* picture = (isPaint_ ? tin : materialCardImage)->GetTransform();  // comes near with the bang
  co_await AnimationUtils::LerpScale(picture, 1, kBang, 0.08f);
  co_await AnimationUtils::LerpScale(picture, kBang, 1, 0.35f);
  // A card without a material has had its button from the start and is done here.
  if (!hasMaterial_) co_return;
  for (const Ref<Object>& guest : guests) guest->SetActive(true);
  co_await Seconds(kButton);
  continueButton->SetActive(true);
  co_await AnimationUtils::LerpScale(continueButton->GetTransform(), kFirst, kBang, 0.1f);
  co_await AnimationUtils::LerpScale(continueButton->GetTransform(), kBang, 1, 0.1f);
  constexpr float kRests = 0.7f, kProud = 0.5f, kNear = 1.08f;
  // Doesn't end by itself; ShowNext stops it through celebration_.
  while (true) {
    if (isPaint_) {
      co_await PresentTin(kProud);
    } else {
      co_await AnimationUtils::LerpScale(picture, 1, kNear, 0.14f);
      co_await AnimationUtils::LerpScale(picture, kNear, 1, 0.3f);
    }
    co_await Seconds(kRests);
  }
}

// From its place in the card, 0, until it covers the screen, 1.
void SkillLevelUpFanfare::ComeNear(float share) {
  const auto& screen = *plaster->GetCanvas()->GetRectTransform();
  const RectTransform& card = *plaster->ParentRect();
  const Vector2 whole = screen.GetRect().Size(), size = plaster->GetRect().Size();
  // The larger ratio makes the wall cover the screen both ways: a screen of 1080 by 1920 and a
  // wall of 540 by 600 give 2 and 3.2, so 3.2 is used. The wall's size is the divisor, so it must
  // not be zero.
  const float scale = Lerp(1, std::max(whole.x / size.x, whole.y / size.y), share);
  const Vector2 middle = card.ToLocal(screen.WorldCenter()).XY() - Vector2(0, card.Height() / 2);
  plaster->SetLocalScale({scale, scale, 1});
  // The wall hangs from its top edge. Half its scaled height is added to bring its middle to that
  // of the screen: 960 for a height of 600 at 3.2. A share below 0, as Settle gives, moves it
  // slightly past its frame.
  plaster->SetAnchoredPosition(frame_ + (middle + Vector2(0, scale * size.y / 2) - frame_) * share);
}

Task SkillLevelUpFanfare::Settle() {
  // Overshoots the frame by 0.04 at 0.2 seconds and swings back by 0.28.
  const Curve way({{0, 1}, {0.2f, -0.04f, Easing::In}, {0.28f, 0, Easing::Out}});
  for (float age = 0; age < way.Duration(); age += Clock::Delta()) {
    ComeNear(way.At(age));
    co_await NextFrame();
  }
  // The loop stops short of the curve's end, so the exact place is set here.
  ComeNear(0);
}

// It hops onto the card and settles, or hops there once more, not as high.
Task SkillLevelUpFanfare::PresentTin(float share) {
  // A first hop starts at no size, so the tin grows out of nothing; a later one starts at full
  // size, as the tin already stands there. The share also weakens the hop: at 0.16 seconds a whole
  // one is 0.9 wide, 1.15 high and 70 up, half of one 0.95, 1.075 and 35.
  const float first = share < 1 ? 1.0f : 0.0f;
  const Curve width(
      {{0, first}, {0.16f, 0.9f, Easing::Out}, {0.32f, 1.14f, Easing::In}, {0.44f, 1, Easing::Out}}),
      height({{0, first}, {0.16f, 1.15f, Easing::Out}, {0.32f, 0.84f, Easing::In}, {0.44f, 1, Easing::Out}}),
      hop({{0, 0}, {0.16f, 70, Easing::Out}, {0.3f, 0, Easing::In}});
  tin->SetActive(true);
  for (float age = 0; age < width.Duration(); age += Clock::Delta()) {
    tin->GetTransform()->SetLocalScale({Lerp(1, width.At(age), share), Lerp(1, height.At(age), share), 1});
    tin->GetRectTransform()->SetAnchoredPosition(floor_ + Vector2(0, share * hop.At(age)));
    co_await NextFrame();
  }
  tin->GetTransform()->SetLocalScale(Vector3::One());
  tin->GetRectTransform()->SetAnchoredPosition(floor_);
}

// The skill's tool leaves its place and rolls the material over the old wall, up and down.
Task SkillLevelUpFanfare::PaintMaterial() {
  constexpr float kSetsOut = 0.2f, kAcross = 0.95f, kStroke = 170, kStrokes = 16;
  constexpr float kSmall = 0.8f;  // at work
  constexpr float kWaves = 150;   // of the wet edge
  const Vector2 home = glow->AnchoredPosition(), size = plaster->GetRect().Size();
  // Wall and tool come together in the first 0.2 seconds; then the material goes across until
  // 0.95. setsOut is read long after its last key and relies on the curve holding 1 there.
  const Curve way({{kSetsOut, 0}, {kAcross, 1, Easing::InOut}}),
      tool({{0, 1}, {kSetsOut, kSmall, Easing::InOut}, {0.9f * kAcross, kSmall}, {kAcross, 0, Easing::In}}),
      setsOut({{0, 0}, {kSetsOut, 1, Easing::InOut}});
  materialCard->SetActive(true);
  for (float age = 0; age < kAcross;) {
    // Time is added before it is used, so the last pass is at kAcross or later and brings the
    // material to its full width.
    age += Clock::Delta();
    // Comes first, as the lines below read the wall's scale and position for this frame.
    ComeNear(setsOut.At(age));
    // Runs 150 beyond the wall, so that the wavy edge passes its far side: a wall of 540 ends at
    // 690.
    const float width = (size.x + kWaves) * way.At(age), scale = plaster->LocalScale().x;
    materialCard->SetWidth(width);
    // The tool follows the wet edge from left to right, while the sine takes it 170 up and down
    // around the wall's middle, about two and a half times a second. Both grow with the wall's
    // scale. The result is used as the tool's anchored position, so wall and tool need the same
    // parent and anchors.
    const Vector2 at =
        plaster->AnchoredPosition() +
        Vector2(width - (size.x + kWaves) / 2, kStroke * std::sin(age * kStrokes) - size.y / 2) * scale;
    skillImage->GetRectTransform()->SetAnchoredPosition(home + (at - home) * setsOut.At(age));
    skillImage->GetTransform()->SetLocalScale(Vector3::One() * (scale * tool.At(age)));
    glow->SetLocalScale(Vector3::One() * (1 - setsOut.At(age)));
    co_await NextFrame();
  }
  skillImage->SetActive(false);
}

}  // namespace casmora
