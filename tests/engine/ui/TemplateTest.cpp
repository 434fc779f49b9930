/*
 * Builds screens from JSON templates and checks that the objects work together as the text
 * describes. Each test reads a template, instantiates it below the fixture's canvas and then looks
 * at sizes, positions or the answer to a tap. No frame runs between instantiating and measuring,
 * so layouts have to be worked out when they are asked for.
 */
#include "engine/scene/SceneFile.h"
#include "engine/ui/Button.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Toggle.h"
#include "engine/ui/ToggleGroup.h"
#include "tests/engine/ui/UITest.h"

namespace engine {
namespace {

class TemplateTest : public UITest {};

// A screen as files describe it.
TEST_F(TemplateTest, AScreenFromAFile) {
  std::vector<FileMistake> mistakes;
  auto screen = ReadTemplate("Tabs", R"json({ "rect": { "anchor": "stretch" },
    "components": [ { "type": "Image", "color": "#FFFFFF", "fill": "Horizontal", "fillAmount": 0.5 } ],
    "children": [
      { "name": "List", "rect": { "anchor": "bottomLeft", "pivot": [0, 0], "size": [300, 200] },
        "components": [ { "type": "ScrollView", "movement": "Clamped" }, "Image", { "type": "Mask", "shape": "Rectangle" } ],
        "children": [ { "name": "Content", "rect": { "anchor": "stretchTop", "pivot": [0, 1] },
          "components": [ { "type": "VerticalLayout", "padding": [5, 5, 5, 5], "spacing": 10, "alignment": "Top" },
                          { "type": "SizeFitter", "vertical": "Preferred" }, { "type": "ToggleGroup", "allowsAllOff": true } ],
          "children": [
            { "name": "One", "rect": { "size": [100, 300] }, "components": [ "Image",
              { "type": "Toggle", "isOn": true, "group": "Content", "looks": { "pressed": "#808080" } } ] },
            { "name": "Two", "rect": { "size": [100, 300] }, "components": [ "Image",
              { "type": "Toggle", "group": "Content" } ] } ] } ] } ] })json",
                             &mistakes);
  // Reports each mistake by its own text, so a failed run shows what the reader objected to.
  for (const FileMistake& mistake : mistakes) ADD_FAILURE() << mistake.Text();
  Object* shown = Instantiate(*screen, canvas->Owner());
  auto* scroll = shown->GetInChildren<ScrollView>();
  // Two rows of 300, a spacing of 10 and a padding of 5 at both ends make 620. The template does
  // not say which object the scroll view moves, yet content is set.
  EXPECT_FLOAT_EQ(scroll->content->Height(), 620);
  EXPECT_EQ(scroll->VerticalPosition(), 1);
  auto* group = shown->GetInChildren<ToggleGroup>();
  EXPECT_EQ(group->On()->Name(), "One");
  scroll->SetVerticalPosition(0);
  // At the end of the list, Two covers heights 5 to 305 and, being centred, 100 to 200 across.
  // Before scrolling, the same pixel would have hit One.
  Tap({150, 100});
  EXPECT_EQ(group->On()->Name(), "Two");
}

// A close button on the corner of a panel that arranges its rows.
TEST_F(TemplateTest, WhatALayoutIgnoresStaysInItsPlace) {
  auto panel = ReadTemplate("Panel", R"json({ "rect": { "size": [400, 200] },
    "components": [ { "type": "VerticalLayout", "controlsWidth": true, "controlsHeight": true } ],
    "children": [
      { "name": "Close", "ignoresLayout": true, "anchor": "topRight", "at": [-10, -20], "size": [40, 40], "components": [ "LayoutElement" ] },
      { "name": "Row", "rect": { "anchor": "stretchTop", "size": [100, 50] } } ] })json");
  // The layout controls the width and height of its children, so without ignoresLayout it would
  // move and resize the button. Anchor, place and size stand directly in the child here, not
  // inside a rect.
  auto* close = RectTransform::Of(Instantiate(*panel, canvas->Owner())->Child("Close"));
  EXPECT_EQ(close->AnchoredPosition(), Vector2(-10, -20));
  EXPECT_EQ(close->GetRect().Size(), Vector2(40, 40));
}

}  // namespace
}  // namespace engine
