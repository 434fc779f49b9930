/*
 * Runs the steps of a JSON script one after the other, by finding things on the screen and moving
 * simulated hands over them. Do picks the handler by the member a step contains; the handler looks
 * up its targets, acts, and runs frames itself, so game time passes only while a step runs. Most
 * handlers wait through Until, which asks again after each frame for what is missing, where an
 * empty string means that nothing is. Failures travel as exceptions up to Try, which turns them
 * into text. Lessons, careers, calls and other players go through callbacks that the owner sets
 * before such steps run.
 */
#include "engine/app/Tour.h"

#include <cstdio>
#include <memory>

#include "engine/app/Hands.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/physics/BoxCollider.h"
#include "engine/platform/Device.h"
#include "engine/render/Camera.h"
#include "engine/render/Drawable.h"
#include "engine/render/Graphics.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"
#include "engine/storage/Files.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"

namespace engine {
namespace {

constexpr float kFrame = 1.0f / 60;
constexpr float kPatience = 10;
constexpr std::string_view kTextMark = "text:";

std::optional<Vector2> IfOnScreen(Vector2 pixel) {
  Rect screen{0, 0, Graphics::Size().x, Graphics::Size().y};
  return screen.Contains(pixel) ? std::optional(pixel) : std::nullopt;
}

std::optional<Vector2> OnScreen(const Vector3& place) {
  Camera* camera = Camera::Main();
  if (!camera) return std::nullopt;
  // A place behind the camera is given up before its pixel is looked at.
  Seen seen = camera->WorldToScreen(place);
  return seen.IsInFront() ? IfOnScreen(seen.point) : std::nullopt;
}

// Of a screen with 1920 x 1080 pixels, whatever size it has; with three numbers in the scene.
std::optional<Vector2> OnScreen(const std::vector<float>& point) {
  if (point.size() == 3) return OnScreen(Vector3{point[0], point[1], point[2]});
  // For example 960, 540 becomes 640, 360 on a screen of 1280 x 720. Fewer than two numbers make
  // at() throw.
  return Vector2{point.at(0) / 1920, point.at(1) / 1080} * Graphics::Size();
}

// The order decides where a tap lands: the middle of a RectTransform, else of the box collider,
// else of the first drawable in it, else the bare position. Without a camera on the outermost
// canvas, the world coordinates of its rects are taken as pixels already.
std::optional<Vector2> OnScreen(const Object& object) {
  if (auto* rect = object.Get<RectTransform>()) {
    Canvas* canvas = rect->GetCanvas();
    if (!canvas) return std::nullopt;
    Camera* camera = canvas->Outermost()->GetCamera();
    return IfOnScreen(camera ? camera->WorldToScreen(rect->WorldCenter()).point : rect->WorldCenter().XY());
  }
  if (auto* collider = object.Get<BoxCollider>()) return OnScreen(collider->WorldBounds().Center());
  if (auto* drawable = object.GetInChildren<Drawable>()) return OnScreen(drawable->WorldBounds().Center());
  return OnScreen(object.GetTransform()->Position());
}

// A list has scrolled it away. A canvas of its own, as an open choice has, lies over the list.
bool IsCutOff(const Object& object, const Mask& mask) {
  const RectTransform *window = RectTransform::Of(mask), *rect = object.Get<RectTransform>();
  return rect && rect->GetCanvas() == window->GetCanvas() &&
         !window->GetRect().Contains(window->ToLocal(rect->WorldCenter()).XY());
}

// Goes from the object itself up to its root, since a disabled canvas, a faded group or a mask at
// any height hides what is below. What passes must also have its point on the screen, so callers
// may use OnScreen of a shown object without asking again.
bool IsShown(const Object& object) {
  if (!object.IsActiveInHierarchy()) return false;
  for (const Object* one = &object; one; one = one->Parent()) {
    if (auto* canvas = one->Get<Canvas>(); canvas && !canvas->IsEnabled()) return false;
    if (auto* group = one->Get<CanvasGroup>(); group && group->alpha < 0.05f) return false;
    if (auto* mask = one->Get<Mask>(); mask && mask->IsEnabled() && IsCutOff(object, *mask)) return false;
  }
  return OnScreen(object).has_value();
}

// "Menu/Buy" is the Buy of the Menu, or `anywhere` inside of it.
bool LiesAt(const Object& object, std::string_view path, bool anywhere) {
  // Compares from the end of the path. For Menu/Panel/Buy the path "Menu/Buy" fails when strict,
  // as the parent is Panel; with `anywhere` the search climbs on from Panel to Menu and holds.
  size_t slash = path.rfind('/');
  if (slash == std::string_view::npos) return object.name == path;
  if (object.name != path.substr(slash + 1)) return false;
  const std::string_view rest = path.substr(0, slash);
  const Object* around = object.Parent();
  while (anywhere && around && !LiesAt(*around, rest, true)) around = around->Parent();
  return around && LiesAt(*around, rest, anywhere);
}

// Of several the one that is drawn last, as the player sees that one.
template <typename Fits>
Object* LastShown(Fits fits) {
  Object* last = nullptr;
  // Parents come before their children and siblings in their order, so a later match replaces an
  // earlier one. An inactive object ends its whole branch; one that is merely not shown doesn't,
  // as a child may still be in view.
  auto look = [&](auto&& self, Object& object) -> void {
    if (!object.IsActiveInHierarchy()) return;
    if (fits(object) && IsShown(object)) last = &object;
    for (Object* child : object.Children()) self(self, *child);
  };
  for (Object* root : World::Roots()) look(look, *root);
  return last;
}

bool ShowsText(const Object& object, std::string_view part) {
  auto* text = object.Get<Text>();
  return text && text->IsActiveAndEnabled() && text->ShownText().find(part) != std::string::npos;
}

// An input field is asked first, so that what was typed counts and not whichever Text is found
// inside of it.
std::string TextOf(Object& object) {
  if (auto* field = object.GetInChildren<InputField>()) return field->GetText();
  if (auto* text = object.GetInChildren<Text>()) return text->ShownText();
  throw std::runtime_error(object.Path() + " shows no text");
}

// Turns the exception of Find into a reason that Until can ask for in each frame; empty when the
// target is there.
std::string Missing(const Json& target) {
  try {
    Target::Find(target);
    return {};
  } catch (const std::exception& error) {
    return error.what();
  }
}

}  // namespace

Target Target::Find(const Json& description) {
  if (description.is_array()) {
    auto pixel = OnScreen(description.get<std::vector<float>>());
    if (!pixel) throw std::runtime_error(description.dump() + " isn't on the screen");
    return {nullptr, *pixel};
  }
  std::string text = description.get<std::string>();
  // "text:Buy" looks for a visible label that contains Buy. Anything else is tried as a strict
  // path first, so that an exact place wins over a looser one, even if that is drawn later.
  Object* found =
      text.starts_with(kTextMark)
          ? LastShown([part = text.substr(kTextMark.size())](Object& o) { return ShowsText(o, part); })
          : LastShown([&](Object& o) { return LiesAt(o, text, false); });
  if (!found) found = LastShown([&](Object& o) { return LiesAt(o, text, true); });
  if (!found) throw std::runtime_error("nothing on the screen is " + description.dump());
  // There is a value, as LastShown returns only what IsShown has accepted, and no frame has run
  // since.
  return {found, *OnScreen(*found)};
}

// Asks what the pointer would really hit at that pixel. A hit above or below the object in its own
// branch counts as reaching it, like the label within a button; any other object covers it. A bare
// point has no object and is tapped whatever lies there.
std::string Target::WhyNotTappable() const {
  if (!object) return {};
  Object* front = PointerInput::ObjectAt(pixel);
  auto isIdle = [](const Object* one) {
    auto* control = one ? one->GetInParents<Selectable>() : nullptr;
    return control && !control->CanInteract();
  };
  if (isIdle(object) || isIdle(front)) return object->Path() + " can't be used now";
  if (!front) return "nothing takes a tap at " + object->Path();
  if (front->IsBelow(*object) || object->IsBelow(*front)) return {};
  return object->Path() + " is covered by " + front->Path();
}

std::vector<std::string> VisibleTexts() {
  std::vector<std::string> texts;
  for (Text* text : World::FindAll<Text>()) {
    if (!text->ShownText().empty() && IsShown(*text->Owner())) texts.push_back(text->ShownText());
  }
  return texts;
}

std::vector<Target> VisibleControls() {
  std::vector<Target> controls;
  for (const Selectable* control : World::FindAll<Selectable>())
    if (IsShown(*control->Owner())) controls.push_back({control->Owner(), *OnScreen(*control->Owner())});
  return controls;
}

// The member that marks a step, and the method that carries it out.
struct Tour::StepKind {
  const char* name;
  void (Tour::*run)(const Json& step);
};

const std::vector<Tour::StepKind>& Tour::Kinds() {
  // The first name found in a step wins, so one with both "wait" and "tap" would only wait.
  static const std::vector<StepKind> kinds = {
      {"wait", &Tour::Wait}, {"gone", &Tour::Gone},       {"tap", &Tour::Tap},
      {"drag", &Tour::Drag}, {"pinch", &Tour::Pinch},     {"type", &Tour::Type},
      {"key", &Tour::Press}, {"check", &Tour::Check},     {"pass", &Tour::Pass},
      {"call", &Tour::Call}, {"picture", &Tour::Picture}, {"lesson", &Tour::Lesson},
      {"play", &Tour::Play}, {"career", &Tour::Career},
  };
  return kinds;
}

Tour::Tour(const std::string& file, std::string pictureFolder) : pictureFolder_(std::move(pictureFolder)) {
  auto text = Files::Read(file);
  if (!text) throw std::runtime_error("there is no tour " + file);
  try {
    // The last two arguments let the parser throw and allow comments in the script.
    Json tour = Json::parse(*text, nullptr, true, true);
    // Each member but "steps" may be missing and then keeps the default from the class.
    player_ = tour.value("player", player_);
    language_ = tour.value("language", language_);
    scene_ = tour.value("scene", scene_);
    hasLessons_ = tour.value("lessons", hasLessons_);
    if (tour.value("developer", false)) Device::Facts().isDebugBuild = true;
    company_ = tour.value("company", company_);
    seed_ = tour.value("seed", seed_);
    steps_ = tour.at("steps");
  } catch (const Json::exception& error) {
    throw std::runtime_error(file + ": " + error.what());
  }
}

// Ends at the first step that fails, as the later ones build on it. Steps are counted from 1 in
// the message.
bool Tour::Run() {
  for (size_t i = 0; i < steps_.size(); ++i) {
    const std::string why = Try(steps_[i]);
    if (why.empty()) continue;
    std::printf("Step %zu %s failed: %s\n", i + 1, steps_[i].dump().c_str(), why.c_str());
    return false;
  }
  return true;
}

std::string Tour::Try(const Json& step) {
  try {
    Do(step);
    return {};
  } catch (const std::exception& error) {
    // Listed before the picture is taken, because SavePicture runs a frame and the screen could
    // change.
    std::printf("On the screen:\n");
    for (const std::string& text : VisibleTexts()) std::printf("  %s\n", text.c_str());
    SavePicture("failed");
    return error.what();
  }
}

void Tour::Do(const Json& step) {
  // Must come before the kinds: the step also holds an ordinary member such as "tap", which would
  // otherwise be done here and not by the other player.
  if (step.contains("player")) return Other(step);
  for (const StepKind& kind : Kinds()) {
    if (step.contains(kind.name)) return (this->*kind.run)(step);
  }
  throw std::runtime_error("no such step");
}

void Tour::Frames(float seconds) {
  // Any time above zero gives at least one frame.
  for (float time = 0; time < seconds; time += kFrame) RunFrame(kFrame);
}

void Tour::Until(float seconds, const std::function<std::string()>& whatIsMissing) {
  // Asked once before any frame, so what holds already costs no time, and zero seconds make a
  // single check. When time runs out the latest reason is thrown. An exception from the question
  // itself isn't waited out but ends the step at once.
  std::string missing = whatIsMissing();
  for (float time = 0; !missing.empty() && time < seconds; time += kFrame) {
    RunFrame(kFrame);
    missing = whatIsMissing();
  }
  if (!missing.empty()) throw std::runtime_error(missing);
}

void Tour::Wait(const Json& step) {
  Until(step.value("seconds", kPatience), [&] { return Missing(step["wait"]); });
}

void Tour::Gone(const Json& step) {
  Until(step.value("seconds", kPatience), [&] {
    // The sense is turned round: an empty answer from Missing means that the thing was found.
    return Missing(step["gone"]).empty() ? step["gone"].dump() + " is still there" : std::string();
  });
}

void Tour::Tap(const Json& step) {
  // Waits until the target is there and also within reach, so a tap outlasts a closing window or a
  // control that is still disabled.
  Until(kPatience, [&] {
    std::string missing = Missing(step["tap"]);
    return missing.empty() ? Target::Find(step["tap"]).WhyNotTappable() : missing;
  });
  // No frame has run since the last question, so this finds the same thing. All repeats go to this
  // one pixel, even if the target moves away after the first.
  Vector2 pixel = Target::Find(step["tap"]).pixel;
  for (int times = step.value("times", 1); times > 0; --times) {
    Hands::Press(MouseButton::Left, pixel);
    Frames(0.05f);
    Hands::Release(MouseButton::Left, pixel);
    Frames(0.1f);
  }
}

void Tour::Drag(const Json& step) {
  // Both ends are looked up before the press, as the drag may move the things themselves. Unlike
  // Tap this doesn't wait for them.
  Vector2 from = Target::Find(step["drag"].at(0)).pixel, to = Target::Find(step["drag"].at(1)).pixel;
  // At least 2, so that the finger passes through a point between the ends and isn't just set down
  // at the other one.
  int frames = std::max(2, static_cast<int>(step.value("seconds", 0.5f) / kFrame));
  Hands::Press(MouseButton::Left, from);
  for (int i = 0; i <= frames; ++i) {
    Hands::Move(from + (to - from) * (static_cast<float>(i) / static_cast<float>(frames)));
    RunFrame(kFrame);
  }
  Hands::Release(MouseButton::Left, to);
  Frames(0.1f);
}

void Tour::Pinch(const Json& step) {
  Vector2 middle = step.contains("at") ? Target::Find(step["at"]).pixel : Graphics::Size() * 0.5f;
  std::optional<Vector2> resting;
  if (step.contains("resting")) resting = Target::Find(step["resting"]).pixel;
  float pixels = step["pinch"].get<float>();
  constexpr int kSteps = 20;
  // The fingers never come nearer to the middle than this 40. A pinch of 100 moves each from 40 to
  // 90, which is 80 to 180 between them; one of -100 starts at 140 and ends at 90. With "resting"
  // the first finger stays put and only the second moves.
  float start = pixels > 0 ? 40 : 40 - pixels;  // half the distance of the fingers at first
  for (int i = 0; i <= kSteps; ++i) {
    Vector2 reach{start + pixels / 2 * static_cast<float>(i) / kSteps, 0};
    Hands::Touch(0, resting.value_or(middle - reach));
    Hands::Touch(1, middle + reach);
    RunFrame(kFrame);
  }
  Hands::Lift(1);
  Hands::Lift(0);
  Frames(0.1f);
}

void Tour::Type(const Json& step) {
  if (step.contains("into")) Tap({{"tap", step["into"]}});
  // The text goes to whichever field has the focus, so without one it would be lost.
  if (!TextInput::Focused()) throw std::runtime_error("no field has the keyboard");
  Hands::Type(step["type"].get<std::string>());
  Frames(0.1f);
}

void Tour::Press(const Json& step) {
  auto key = ParseEnum<Key>(step["key"].get<std::string>(), true);
  if (!key) throw std::runtime_error("no such key");
  Hands::KeyDown(*key);
  // Held over some frames, so that the game sees the key down before it goes up.
  Frames(0.05f);
  Hands::KeyUp(*key);
  Frames(0.1f);
}

void Tour::Check(const Json& step) {
  // Looks again in each frame, so a value that is still on its way may arrive. The text must be
  // equal as a whole, while "text:" in a target asks only for a part.
  Until(step.value("seconds", kPatience), [&]() -> std::string {
    std::string missing = Missing(step["check"]);
    if (!missing.empty()) return missing;
    Object& object = *Target::Find(step["check"]).object;
    if (step.contains("on")) {
      auto* toggle = object.GetInChildren<Toggle>();
      if (!toggle) return object.Path() + " is no toggle";
      return toggle->IsOn() == step["on"].get<bool>() ? "" : "it is the other way";
    }
    std::string text = TextOf(object);
    return text == step.at("text").get<std::string>() ? "" : "it shows \"" + text + "\"";
  });
}

void Tour::Pass(const Json& step) {
  // Long waits in longer frames: a day would take a while otherwise.
  float seconds = step["pass"].get<float>(), frame = seconds > 60 ? 0.25f : kFrame;
  // 61 seconds take 244 frames this way instead of some 3660.
  for (float time = 0; time < seconds; time += frame) RunFrame(frame);
}

void Tour::Call(const Json& step) {
  if (!onCall) throw std::runtime_error("nobody answers calls here");
  // Three states: no value while nobody has answered, an empty string for success, and otherwise
  // the error. The callback shares ownership, so a late answer still has a place to go.
  auto answer = std::make_shared<std::optional<std::string>>();  // it may come when this has given up
  onCall(step["call"].get<std::string>(), step.value("with", Json::object()),
         [answer](const std::string& error) { *answer = error; });
  Until(step.value("seconds", kPatience), [&] { return answer->value_or("no answer"); });
}

// His game may have to start first, and he waits as patiently as others.
void Tour::Other(const Json& step) {
  constexpr float kStart = 120;
  if (!onOther) throw std::runtime_error("the tour has no company");
  Json own = step;
  // What is left is an ordinary step, which the other player can do as his own.
  own.erase("player");
  auto answer = std::make_shared<std::optional<std::string>>();
  onOther(step["player"].get<std::string>(), own, [answer](const std::string& error) { *answer = error; });
  // Any answer ends the wait, also an error, which is thrown below. By default this allows 130
  // seconds.
  Until(kStart + step.value("seconds", kPatience), [&] { return *answer ? std::string() : "no answer"; });
  if (!(*answer)->empty()) throw std::runtime_error(**answer);
}

void Tour::Lesson(const Json& step) {
  constexpr float kLongest = 180;
  auto number = step.contains("step") ? std::optional(step["step"].get<int>()) : std::nullopt;
  // Made once for the whole lesson, so that his luck runs on from frame to frame instead of
  // starting anew from the seed.
  std::optional<ClumsyPlayer> clumsy;
  if (step.contains("clumsy")) clumsy.emplace(step["clumsy"].get<uint64_t>());
  Until(kLongest,
        [&] { return onLesson(step["lesson"].get<std::string>(), number, clumsy ? &*clumsy : nullptr); });
}

// Whatever he has got into, he must find out of it again.
void Tour::Play(const Json& step) {
  constexpr double kWayBack = 300;
  ClumsyPlayer player(seed_);
  std::string wrong;
  // Only the first logged error is kept, since later ones may merely follow from it.
  const int listening = log::Listen([&wrong](const LogLine& line) {
    if (line.level == LogLevel::Error && wrong.empty()) wrong = line.text;
  });
  const double begin = Clock::UnscaledSeconds(), end = begin + step["play"].get<double>();
  player.beforeNext = [&] {
    if (wrong.empty()) wrong = onPlay(player);
  };
  // Does one act and returns true, or returns false once something is wrong or the time is up.
  // That is why the loops below have empty bodies.
  auto go = [&](double until, void (ClumsyPlayer::*act)()) {
    if (!wrong.empty() || Clock::UnscaledSeconds() >= until) return false;
    (player.*act)();
    return true;
  };
  while (go(end, &ClumsyPlayer::Act)) {
  }
  // Home is checked before each act, so he stops as soon as he has arrived. The way back has its
  // own 300 seconds after the end of play.
  while (!isHome() && go(end + kWayBack, &ClumsyPlayer::TurnBack)) {
  }
  // Called by hand once more, as no further act follows that would have the last one checked.
  player.beforeNext();
  log::StopListening(listening);
  if (wrong.empty() && !isHome()) wrong = "he doesn't find back";
  if (!wrong.empty()) throw std::runtime_error(wrong + "\n" + player.Diary());
}

void Tour::Career(const Json& step) {
  const std::string why = onCareer(step);
  if (!why.empty()) throw std::runtime_error(why);
}

void Tour::Picture(const Json& step) {
  SavePicture(step["picture"].get<std::string>());
}

void Tour::SavePicture(const std::string& name) {
  // This frame runs even when no picture is kept.
  RunFrame(kFrame, true);
  if (pictureFolder_.empty()) return;
  RunFrame(kFrame, true);  // texts that have grown get sharp only now
  Files::CreateFolder(pictureFolder_);
  Files::Write(Files::Path(pictureFolder_) / (name + ".png"), EncodePng(Graphics::Read()));
}

}  // namespace engine
