#pragma once
#include <string>
#include <vector>

#include "engine/ui/Pointer.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/UIImage.h"
#include "tools/PickList.h"
#include "tools/city/TechTree.h"

namespace casmora {

// An ability on the tree: a tap shows it, a drag moves it.
class TechTreeButtonScript : public Component,
                             public IPointerClick,
                             public IDragBegin,
                             public IDrag,
                             public IDragEnd {
 public:
  void Setup(const Ability& ability, bool isShown);
  Event<const std::string&> tapped, moved;  // its id

  void OnPointerClick(const PointerEvent&) override { tapped.Raise(id_); }
  void OnDragBegin(const PointerEvent&) override;
  void OnDrag(const PointerEvent& event) override;
  void OnDragEnd(const PointerEvent&) override;

  Ref<Text> text;

 private:
  std::string id_;
  Vector2 startPosition_;
};

// The skill tree: a panel of the city editor that covers its map.
class TechTreeToolUIScript : public Component {
 public:
  static void Open();
  void New();
  void NewChild();
  void Delete();
  void Rebuild();
  void SaveAbility();  // what the fields say
  void Accept();
  void Back();  // asks first when something isn't saved

  Ref<ScrollView> techTreeWindow;
  Ref<RectTransform> techTreePanel;
  Rows<TechTreeButtonScript> nodes;
  Rows<UIImage> lines;
  Ref<Object> abilityPanel;
  Ref<Text> parent;
  Ref<InputField> abilityName, abilityID, tier, prereqTier, optional;
  Ref<PickList> prereqs, unlocks;

 protected:
  void OnCreate() override;

 private:
  void ShowAbility(const std::string& id);
  void Selected(const std::string& other, bool isPrereq);
  void RepositionAbilities();
  void DrawLines();
  void Tell(const TechTree::Failure& failure);

  TechTree tree_;
  std::string current_;  // id; empty: none is shown
};

}  // namespace casmora
