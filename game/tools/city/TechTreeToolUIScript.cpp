/*
 * Edits the skill tree as nodes and lines on a panel, with a side panel for the ability that
 * current_ names. An edit goes to tree_ first, and the picture is then drawn anew from it:
 * ShowAbility fills the fields and pick lists and ends in RepositionAbilities, which places the
 * nodes and calls DrawLines. Nodes report taps and finished drags by id through their events.
 * Accept writes the document, while Back drops the edits after a question.
 */
#include "tools/city/TechTreeToolUIScript.h"

#include "engine/ui/Canvas.h"
#include "tools/Draft.h"
#include "tools/ToolWindow.h"

namespace casmora {
namespace {

constexpr Color kCategory{1, 0.9f, 0.6f, 1}, kAbility{1, 1, 1, 1}, kShown{0.6f, 0.87f, 0.83f, 1};
constexpr Color kParentLine{0.35f, 0.35f, 0.35f, 1}, kOtherLine{0.72f, 0.45f, 0.35f, 1};
constexpr float kMargin = 180;  // around the outermost ones

ToolWindow& Window() {
  return *ToolWindow::S();
}

// The image becomes a flat bar as long as the distance, turned about its pivot, so it reaches the
// far end only if the pivot is at its left edge. From (0, 0) to (30, -40) it is 50 long and turned
// by about -53 degrees.
void DrawLine(UIImage& line, Vector2 from, Vector2 to, bool isParent) {
  const Vector2 way = to - from;
  RectTransform& rect = *RectTransform::Of(line);
  rect.SetAnchoredPosition(from);
  rect.SetSizeDelta({way.Length(), isParent ? 4.0f : 2.0f});
  rect.SetLocalEuler({0, 0, std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>});
  line.SetColor(isParent ? kParentLine : kOtherLine);
}

}  // namespace

// ---- A node

DESCRIBE(TechTreeButtonScript) {
  Field("text", &TechTreeButtonScript::text);
}

void TechTreeButtonScript::Setup(const Ability& ability, bool isShown) {
  id_ = Owner()->name = ability.id;
  text->SetText(ability.abilityName + "\n" + ability.id);
  RectTransform::Of(*this)->SetAnchoredPosition(ability.position);
  Get<UIImage>()->SetColor(isShown ? kShown : ability.categoryID == ability.id ? kCategory : kAbility);
}

void TechTreeButtonScript::OnDragBegin(const PointerEvent&) {
  startPosition_ = RectTransform::Of(*this)->AnchoredPosition();
}

void TechTreeButtonScript::OnDrag(const PointerEvent& event) {
  RectTransform& rect = *RectTransform::Of(*this);
  rect.SetAnchoredPosition(rect.AnchoredPosition() + event.Movement() / rect.GetCanvas()->ScaleFactor());
}

// Beside the panel it could never be found again.
void TechTreeButtonScript::OnDragEnd(const PointerEvent&) {
  RectTransform& rect = *RectTransform::Of(*this);
  const Vector2 place = rect.AnchoredPosition();
  // The panel reaches right and down from its origin, so y is negative inside it. Only the left
  // and top edges are checked, because RepositionAbilities widens the panel for places beyond the
  // other two. A refused drag raises nothing, and the document keeps its old position.
  if (place.x < 0 || place.y > 0) return rect.SetAnchoredPosition(startPosition_);
  moved.Raise(id_);
}

// ---- The tree

DESCRIBE(TechTreeToolUIScript) {
  Field("techTreeWindow", &TechTreeToolUIScript::techTreeWindow);
  Field("techTreePanel", &TechTreeToolUIScript::techTreePanel);
  Field("node", &TechTreeToolUIScript::nodes);
  Field("line", &TechTreeToolUIScript::lines);
  Field("abilityPanel", &TechTreeToolUIScript::abilityPanel);
  Field("parent", &TechTreeToolUIScript::parent);
  Field("abilityName", &TechTreeToolUIScript::abilityName);
  Field("abilityID", &TechTreeToolUIScript::abilityID);
  Field("tier", &TechTreeToolUIScript::tier);
  Field("prereqTier", &TechTreeToolUIScript::prereqTier);
  Field("optional", &TechTreeToolUIScript::optional);
  Field("prereqs", &TechTreeToolUIScript::prereqs);
  Field("unlocks", &TechTreeToolUIScript::unlocks);
  Action("New", &TechTreeToolUIScript::New);
  Action("NewChild", &TechTreeToolUIScript::NewChild);
  Action("Delete", &TechTreeToolUIScript::Delete);
  Action("Rebuild", &TechTreeToolUIScript::Rebuild);
  Action("Accept", &TechTreeToolUIScript::Accept);
  Action("Back", &TechTreeToolUIScript::Back);
}

void TechTreeToolUIScript::Open() {
  auto& tool = *Window().Open("TechTree").Get<TechTreeToolUIScript>();
  if (const auto failure = tool.tree_.Load()) {  // saved, it would lose what couldn't be read
    Window().Cancel();
    return tool.Tell(failure);
  }
  // An id left from an earlier opening may be missing in the tree just loaded.
  tool.current_.clear();
  tool.RepositionAbilities();
}

void TechTreeToolUIScript::OnCreate() {
  for (const auto& field : {abilityName, abilityID, tier, prereqTier, optional})
    field->onEndEdit.Add([this](const std::string&) { SaveAbility(); }, this);
  Owner()->Add<Draft>()->Keep(
      "skills", [this] { return tree_.Unsaved(); },
      [this](const std::string& unsaved) {
        const auto failure = tree_.TakeUp(unsaved);
        if (!failure) RepositionAbilities();
        return failure;
      });
}

void TechTreeToolUIScript::Tell(const TechTree::Failure& failure) {
  Window().Say(failure.value_or(""));
}

void TechTreeToolUIScript::RepositionAbilities() {
  Vector2 size;
  nodes.Fill(tree_.Abilities(), [&](TechTreeButtonScript& node, const Ability& ability) {
    node.Setup(ability, ability.id == current_);
    // A row can be filled again on the next redraw; without this, one tap would run its handler
    // several times.
    node.tapped.RemoveAll();
    node.tapped.Add([this](const std::string& id) { ShowAbility(id); });
    node.moved.RemoveAll();
    node.moved.Add([this, &node](const std::string& id) {
      tree_.Move(id, RectTransform::Of(node)->AnchoredPosition());
      RepositionAbilities();
    });
    // Grows to hold the outermost nodes with their margin: one at (400, -300) asks for at least
    // 580 by 480.
    size = {std::max(size.x, ability.position.x + kMargin), std::max(size.y, kMargin - ability.position.y)};
  });
  techTreePanel->SetSizeDelta(size);
  DrawLines();
  abilityPanel->SetActive(!current_.empty());
}

void TechTreeToolUIScript::DrawLines() {
  struct Line {
    Vector2 from, to;
    bool isParent;
  };
  std::vector<Line> all;
  for (const Ability& ability : tree_.Abilities()) {
    std::vector<std::string> needed = ability.prereqsID;
    // The parent gets a line even when the prerequisites leave it out, but not a second one when
    // they name it. Prerequisites a and b with parent c give three lines, with parent a two. Ids
    // that Find doesn't know get none.
    if (std::ranges::find(needed, ability.parentID) == needed.end()) needed.push_back(ability.parentID);
    for (const std::string& id : needed)
      if (const Ability* other = tree_.Find(id))
        all.push_back({ability.position, other->position, id == ability.parentID});
  }
  lines.Fill(all,
             [](UIImage& image, const Line& line) { DrawLine(image, line.from, line.to, line.isParent); });
}

// The id must be in the tree, as the result of Find is used unchecked. Callers may pass current_
// itself.
void TechTreeToolUIScript::ShowAbility(const std::string& id) {
  current_ = id;
  const Ability& ability = *tree_.Find(id);
  const bool isCategory = ability.categoryID == id;
  parent->SetText(isCategory ? "Tech Category" : "Parent: " + ability.parentID);
  abilityName->SetTextSilently(ability.abilityName);
  abilityID->SetTextSilently(id);
  tier->SetTextSilently(std::to_string(ability.tier));
  prereqTier->SetTextSilently(std::to_string(ability.prereqTier));
  optional->SetTextSilently(std::to_string(ability.prereqsOptional));
  tier->readOnly = prereqTier->readOnly = isCategory;

  const std::vector<std::string> unlocked = tree_.UnlockedBy(id);
  std::vector<std::string> names, ids;
  std::set<int> needs, opens;
  for (const Ability& other : tree_.Abilities()) {
    if (other.id == id || other.categoryID == other.id) continue;
    // The pick lists work with row numbers, so the place is taken before the id is added. Of Cat,
    // A, B and C, with the category Cat left out and A shown, B is row 0 and C row 1.
    const int place = static_cast<int>(ids.size());
    if (std::ranges::find(ability.prereqsID, other.id) != ability.prereqsID.end()) needs.insert(place);
    if (std::ranges::find(unlocked, other.id) != unlocked.end()) opens.insert(place);
    ids.push_back(other.id);
    names.push_back(fmt::format("{} {}", other.id, other.abilityName));
  }
  prereqs->Show(
      names, [this, ids](size_t index) { Selected(ids[index], true); }, needs);
  unlocks->Show(
      names, [this, ids](size_t index) { Selected(ids[index], false); }, opens);
  RepositionAbilities();
}

// A second tap takes the link away.
void TechTreeToolUIScript::Selected(const std::string& other, bool isPrereq) {
  // With B shown, a tap on A among the prerequisites means A to B, and among the unlocks B to A.
  const std::string &from = isPrereq ? other : current_, &to = isPrereq ? current_ : other;
  const std::vector<std::string> linked = tree_.UnlockedBy(from);
  if (std::ranges::find(linked, to) == linked.end()) {
    Tell(tree_.Link(from, to));
  } else if (tree_.Find(to)->parentID == from) {
    Window().Say(from + " is the parent of " + to);
  } else {
    tree_.Unlink(from, to);
    Window().Say("");
  }
  // Also after a refusal, so that the rows are marked by the document again.
  ShowAbility(current_);
}

// ---- Buttons and fields

void TechTreeToolUIScript::New() {
  ShowAbility(tree_.New());
  techTreeWindow->SetHorizontalPosition(0);
  techTreeWindow->SetVerticalPosition(1);
}

void TechTreeToolUIScript::NewChild() {
  if (current_.empty()) return Window().Say("Choose an ability first");
  if (const auto failure = tree_.NewChild(current_)) return Tell(failure);
  // NewChild returns no id, so this relies on it adding the new ability at the end.
  ShowAbility(tree_.Abilities().back().id);
}

void TechTreeToolUIScript::Delete() {
  if (current_.empty()) return Window().Say("Choose an ability first");
  Window().Ask(fmt::format("Delete {} and all that only it leads to?", current_), [this] {
    // The exchange empties current_ before Delete runs, so the redraw hides the side panel and
    // doesn't look for the deleted id.
    tree_.Delete(std::exchange(current_, ""));
    RepositionAbilities();
  });
}

void TechTreeToolUIScript::Rebuild() {
  tree_.Rebuild();
  Window().Say("The document has the order of the tree");
}

void TechTreeToolUIScript::SaveAbility() {
  if (current_.empty()) return;
  const auto tierNumber = ParseNumber<int>(tier->GetText()),
             prereqNumber = ParseNumber<int>(prereqTier->GetText()),
             optionalNumber = ParseNumber<int>(optional->GetText());
  if (!tierNumber || !prereqNumber || !optionalNumber) {
    Window().Say("Tiers and counts are numbers");
    return ShowAbility(current_);
  }
  // The facts go in under the old id, before the rename, and stay even if the rename is refused.
  // current_ follows only a successful rename, because ShowAbility needs an id that exists; after
  // a refusal it puts the old id back into the field.
  tree_.SetFacts(current_, {abilityName->GetText(), *tierNumber, *prereqNumber, *optionalNumber});
  const std::string id(Trim(abilityID->GetText()));
  if (id != current_) {
    const auto failure = tree_.Rename(current_, id);
    Tell(failure);
    if (!failure) current_ = id;
  }
  ShowAbility(current_);
}

void TechTreeToolUIScript::Accept() {
  if (const auto failure = tree_.Save()) return Window().Say("Not saved: " + *failure);
  Window().Cancel();
  Window().Say("Saved techTree");
}

void TechTreeToolUIScript::Back() {
  if (!tree_.HasChanged()) return Window().Cancel();
  Window().Ask("Leave the skill tree?\n Unsaved changes will be lost!", [this] {
    // A fresh tree counts as unchanged, so Unsaved gives the draft an empty text from here on.
    tree_ = {};
    Window().Cancel();
  });
}

}  // namespace casmora
