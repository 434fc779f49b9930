/*
 * Builds objects from JSON templates and scenes held in memory, and checks the result, the
 * mistakes reported and the order in which scenes change. The fixture puts lookups in its own maps
 * into the shared FileSources and restores the former ones at the end. AddTemplate parses a text
 * and keeps the template; Show makes a clone of it, which is what most checks look at. Mistakes
 * gather in one list, including those from the fixture's own template. Scenes go through
 * SceneLoader, and RunFrame moves them on.
 */
#include <gtest/gtest.h>

#include "engine/scene/Frame.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneLoader.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"
#include "tests/engine/scene/Witness.h"

namespace engine {
namespace {

// Scenes and templates by name, as the assets would have them.
class SceneFileTest : public testing::Test {
 protected:
  // The former sources are copied before they are replaced. The new lookups capture this fixture,
  // so they must not stay in place after it.
  SceneFileTest() : sources_(FileSources::Get()) {
    World::Clear();
    Witness::react = nullptr;
    // The template remains owned by the map. An unknown name yields null, since looking it up with
    // [] makes an empty entry.
    FileSources::Get().findTemplate = [this](std::string_view name) {
      return templates_[std::string(name)].get();
    };
    FileSources::Get().findScene = [this](std::string_view name) -> std::optional<std::string> {
      auto found = scenes.find(name);
      if (found == scenes.end()) return std::nullopt;
      return found->second;
    };
    // Without a name of its own the root is called Button, after the last part of the path.
    // "number" passes to the label's witness, and "wide" sets the scale of two objects at once.
    // The root's witness has no friendObject and nothing below fits, so each test starts with one
    // mistake in the list.
    AddTemplate("Kit/Button", R"json({
      "exposes": { "number": "Base/Label:Witness.number", "wide": ["scale", "Base:scale"] },
      "components": [ { "type": "Witness", "text": "button", "onKnock": "Witness.Knock(1)" } ],
      "children": [ { "name": "Base", "children": [
        { "name": "Label", "components": [ { "type": "Witness", "friendObject": "Base" } ] } ] } ] })json");
  }
  ~SceneFileTest() override { FileSources::Get() = sources_; }

  // A template of the same name is replaced and freed. Text that can't be parsed leaves a null
  // entry.
  void AddTemplate(const std::string& name, std::string_view text) {
    templates_[name] = ReadTemplate(name, text, &mistakes);
  }
  // The text must be valid JSON, because the template is used without a check for null.
  Object* Show(std::string_view text) {
    AddTemplate("Shown", text);
    return Instantiate(*templates_["Shown"]);
  }

  std::vector<FileMistake> mistakes;
  // The transparent comparison lets findScene search with a string_view without making a string.
  std::map<std::string, std::string, std::less<>> scenes;

 private:
  std::map<std::string, std::unique_ptr<Object>> templates_;
  FileSources sources_;
};

// Paths start at the object that has the component, and "." is that object itself. In "others"
// they name objects, but the list holds the witnesses on them. One number as scale counts for all
// three axes, and a component may be given by its type alone.
TEST_F(SceneFileTest, BuildsWhatTheFileSays) {
  Object* shown = Show(
      R"json({ "name": "Card", "tag": "Wall", "layer": "UI", "at": [1, 2, 3], "turn": [0, 90, 0], "scale": 2,
    "components": [ { "type": "Witness", "number": 5, "friendObject": "Inner/Deep" },
                    { "type": "Witness", "others": ["Inner", "."] } ],
    "children": [ { "name": "Inner", "active": false, "components": [ "Witness" ], "children": [ { "name": "Deep" } ] } ]
  })json");
  EXPECT_EQ(shown->name, "Card(Clone)");
  EXPECT_EQ(shown->tag, "Wall");
  EXPECT_EQ(shown->layer, Layers::Number("UI"));
  EXPECT_EQ(shown->GetTransform()->Position(), Vector3(1, 2, 3));
  // A quarter turn about the upright axis takes forward to the right.
  EXPECT_EQ(shown->GetTransform()->Forward(), Vector3::Right());
  EXPECT_EQ(shown->GetTransform()->LocalScale(), Vector3(2, 2, 2));
  auto witnesses = shown->GetAll<Witness>();
  ASSERT_EQ(witnesses.size(), 2u);
  EXPECT_EQ(witnesses[0]->number, 5);
  EXPECT_EQ(witnesses[0]->friendObject, shown->Child("Inner/Deep"));
  EXPECT_EQ(witnesses[1]->others.size(), 2u);
  EXPECT_FALSE(shown->Child("Inner")->IsActiveSelf());
}

// A reference left out of the file is looked up below its object by the field's name, whatever the
// case of its letters. A list takes names with numbers and goes by these, so others0 comes first
// although the file has it last.
TEST_F(SceneFileTest, LeftOutReferencesFindTheirNames) {
  Object* shown = Show(R"json({ "components": [ "Witness" ], "children": [ { "name": "Panel", "children": [
    { "name": "FriendObject" },
    { "name": "others1", "components": [ "Witness" ] },
    { "name": "others0", "components": [ "Witness" ] } ] } ] })json");
  Witness* witness = shown->Get<Witness>();
  EXPECT_EQ(witness->friendObject, shown->Child("Panel/FriendObject"));
  ASSERT_EQ(witness->others.size(), 2u);
  EXPECT_EQ(witness->others[1]->Name(), "others1");
  // Only those without a match, and that may not be empty.
  ASSERT_EQ(mistakes.size(), 3u);
  // The first mistake is from the fixture's own template. The other two are from the witnesses
  // below Panel: FriendObject is beside them, not below. Their empty others are no mistake, as
  // that field is optional.
  EXPECT_EQ(mistakes[0].Text(), "Kit/Button: Button, Witness.friendObject: nothing of that name to refer to");
  EXPECT_EQ(mistakes[2].object, "Shown/Panel/others0");
}

// Next to "use", a member may be an exposed name, like number, or a field of a component on the
// root, like text. Objects further down are reached by path through "change", which can also add
// children. The first button stays as the template has it, so changes touch only the copy they are
// written for.
TEST_F(SceneFileTest, TemplatesAreUsedAndChanged) {
  Object* shown = Show(
      R"json({ "name": "Screen", "components": [ { "type": "Witness", "friendObject": null } ], "children": [
    { "use": "Kit/Button" },
    { "use": "Kit/Button", "name": "Buy", "number": 7, "wide": 3, "text": "buy", "onKnock": "Witness.Knock(2)",
      "change": { "Base/Label": { "active": false, "text": "changed" },
                  "Base": { "children": [ { "name": "friendObject" } ] } } } ] })json");
  Object* plain = shown->Child(0);
  Object* buy = shown->Child("Buy");
  EXPECT_EQ(plain->name, "Button");
  EXPECT_EQ(plain->Child("Base/Label")->Get<Witness>()->number, 0);
  EXPECT_EQ(buy->Child("Base/Label")->Get<Witness>()->number, 7);
  EXPECT_EQ(buy->Child("Base/Label")->Get<Witness>()->text, "changed");
  // "wide" scales both the root and Base by 3, and 3 times 3 is 9.
  EXPECT_EQ(buy->Child("Base")->GetTransform()->LossyScale(), Vector3(9, 9, 9));
  EXPECT_FALSE(buy->Child("Base/Label")->IsActiveSelf());
  EXPECT_EQ(buy->GetAll<Witness>().size(), 1u);
  EXPECT_EQ(buy->Get<Witness>()->text, "buy");
  // What the template had left empty is filled from what was added.
  EXPECT_EQ(buy->Get<Witness>()->friendObject, buy->Child("Base/friendObject"));
  EXPECT_EQ(buy->Child("Base/Label")->Get<Witness>()->friendObject, buy->Child("Base"));
  Witness::Taken();
  // Bindings from the file are added to those of the template, while a text replaces the old one.
  buy->Get<Witness>()->onKnock.Raise(0);
  EXPECT_EQ(Witness::Taken(), (Calls{"Buy knocked 1", "Buy knocked 2"}));
}

// Each case puts one wrong member beside a good child. The mistake must be named, and the child
// must be built all the same.
TEST_F(SceneFileTest, MistakesAreNamedAndTheRestGoesOn) {
  struct Case {
    std::string member, expected;
  } cases[] = {
      {R"("components": [ "Nobody" ])", "Shown, components: no component type Nobody"},
      {R"("components": [ { "type": "Witness", "number": "five" } ])",
       "Shown, Witness.number: a whole number expected"},
      {R"("components": [ { "type": "Witness", "number": 1.5 } ])",
       "Shown, Witness.number: a whole number expected"},
      {R"("components": [ { "type": "Witness", "size": 1 } ])", "Shown, Witness.size: no such field"},
      {R"("components": [ { "type": "Witness", "friendObject": "A/B" } ])",
       "Shown, Witness.friendObject: no object A/B"},
      {R"("components": [ { "type": "Witness", "others": ["Last"] } ])",
       "Shown, Witness.others: \"Last\" has no component of the field's type"},
      {R"("components": [ { "type": "Witness", "onKnock": "Witness.Sing" } ])",
       "Shown, Witness.onKnock: Witness has no action Sing"},
      {R"("layer": "Sky")", "Shown, layer: no layer \"Sky\""},
      {R"("label": "Buy")", "Shown, label: nothing here has such a member"},
      {R"("change": { "Base": {} })", "Shown, change: no object Base"},
      {R"("use": "Kit/Nothing")", "Shown, use: no template \"Kit/Nothing\""},
  };
  for (const Case& each : cases) {
    mistakes.clear();
    Object* shown = Show("{" + each.member + R"(, "children": [ { "name": "Last" } ] })");
    ASSERT_FALSE(mistakes.empty()) << each.member;
    // The first Shown is the template, the second the object in it. Only the first mistake is
    // compared, because a witness without a friendObject can add one of its own.
    EXPECT_EQ(mistakes[0].Text(), "Shown: " + each.expected);
    EXPECT_TRUE(shown->Child("Last")) << each.member;
  }
  mistakes.clear();
  // Text that breaks off gives no template at all, and a single mistake.
  EXPECT_EQ(ReadTemplate("Broken", "{ \"name\": ", &mistakes), nullptr);
  EXPECT_EQ(mistakes.size(), 1u);
}

TEST_F(SceneFileTest, ScenesChangeInOrder) {
  scenes["First"] = R"json({ "objects": [ { "name": "old", "components": [ "Witness" ] },
    { "name": "service", "components": [ "Witness" ], "children": [ { "name": "part", "components": [ "Witness" ] } ] } ] })json";
  scenes["Second"] = R"json({ "objects": [ { "name": "service", "components": [ "Witness" ] },
    { "name": "new", "components": [ { "type": "Witness", "friendObject": "other/deep" } ] },
    { "name": "other", "children": [ { "name": "deep" } ] } ] })json";
  Ref<Witness> service;
  // The first service is kept across scenes. When the second scene brings another, that one
  // destroys itself in create, so it never gets enabled.
  Witness::react = [&](Witness& witness, std::string_view call) {
    if (call != "create" || witness.Name() != "service") return;
    if (service) {
      Destroy(witness.Owner());
    } else {
      service = &witness;
      World::KeepAcrossScenes(witness.Owner());
    }
  };
  int listener =
      SceneLoader::loaded.Add([](std::string name) { Witness::calls.push_back("loaded " + name); });
  SceneLoader::Load("First", [] { Witness::calls.push_back("done"); });
  RunFrame(0);
  Witness::Taken();

  // Prepare gets the scene ready but holds it back until Release. Meanwhile the first scene runs
  // on and stays the active one.
  SceneLoadPtr load = SceneLoader::Prepare("Second", [] { Witness::calls.push_back("done"); });
  RunFrame(0);
  RunFrame(0);
  EXPECT_TRUE(load->IsReady());
  EXPECT_FALSE(load->IsDone());
  EXPECT_EQ(SceneLoader::ActiveScene(), "First");
  EXPECT_EQ(Witness::Taken(), (Calls{"old update", "service update", "part update", "old update",
                                     "service update", "part update"}));
  load->Release();
  RunFrame(0);
  EXPECT_TRUE(load->IsDone());
  EXPECT_EQ(SceneLoader::ActiveScene(), "Second");
  // The old scene still gets its update before it goes. The kept service and its part hear nothing
  // of the change. Listeners of loaded are called before the new objects start, the load's own
  // callback after that.
  EXPECT_EQ(Witness::Taken(),
            (Calls{"old update", "service update", "part update", "old disable", "old destroy",
                   "service create", "new create", "new enable", "loaded Second", "new start", "done"}));
  // The reference was written ahead of the object it names, so order within a scene file doesn't
  // matter.
  EXPECT_EQ(World::FindObject("new")->Get<Witness>()->friendObject, World::FindObject("other/deep"));
  load->Release();
  load->Cancel();

  SceneLoadPtr cancelled = SceneLoader::Prepare("First", [] { Witness::calls.push_back("never"); });
  // Once cancelled, a load can't be released any more: the active scene stays Second.
  cancelled->Cancel();
  cancelled->Release();
  RunFrame(0);
  EXPECT_EQ(SceneLoader::ActiveScene(), "Second");
  EXPECT_EQ(SceneLoader::Load("Nowhere"), nullptr);
  // The event is static and would go on calling the listener in later tests.
  SceneLoader::loaded.Remove(listener);
}

}  // namespace
}  // namespace engine
