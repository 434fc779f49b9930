#include "tools/TourCalls.h"

#include <nlohmann/json.hpp>

#include "backend/LoginManager.h"
#include "backend/operations/UserData.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/LocalPrefsUtil.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "data/SkillColor.h"
#include "engine/base/Enum.h"
#include "house/GameManagerScript.h"
#include "house/ProblemAreas.h"
#include "house/RenovationLooks.h"
#include "house/camera/HouseFlights.h"
#include "hub/Catalogue.h"
#include "hub/LoadingSceneScript.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "hub/SceneChange.h"
#include "hub/UISoundType.h"
#include "partnershop/RavurerManager.h"
#include "renovation/RenovationChecklist.h"
#include "selling/AppraiseManager.h"
#include "selling/HouseCondition.h"
#include "store/Offers.h"
#include "store/PlatformScreens.h"
#include "tools/ModelHouse.h"
#include "tools/ShowcaseSheet.h"
#include "tools/TourCompany.h"
#include "tools/TourDesign.h"
#include "tools/TourSquads.h"
#include "tutorial/firstrun/TutorialMainManager.h"
#include "ui/Dialogs.h"
#include "ui/effects/BoostActiveAnimationUIScript.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"
#include "ui/hud/Trips.h"
#include "ui/menus/AppRatingUIScript.h"
#include "ui/menus/ThreeStepTutorialUI.h"
#include "ui/widgets/DialogueSystem.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {
namespace {

// Of the place where the tour has to stand.
template <typename Script>
Script& In(std::string_view place) {
  Script* script = Script::S();
  if (!script) throw std::runtime_error(fmt::format("the tour has to stand in {}", place));
  return *script;
}

// Whoever wanted to visit one that doesn't exist is sent back to the town.
GameManagerScript& InHouse() {
  GameManagerScript* scene = GameManagerScript::S();
  if (scene && scene->IsDoneLoading()) return *scene;
  const std::string& name = Place::TemplateName();
  const bool isMissing = !name.empty() && !Catalogue::Load(name);
  throw std::runtime_error(isMissing ? "there is no house template " + name
                                     : "the tour has to stand in a house");
}

// One of the fixed dialogs: type, message, action, missing.
void ShowDialog(const JSONObject& with) {
  constexpr uint64_t kMinutes = 5;
  auto type = ParseEnum<DialogType>(with.Text("type"));
  if (!type) throw std::runtime_error("there is no such dialog");
  auto action = ParseEnum<GuidePanelAdditionalAction>(with.Text("action"));
  Dialogs::ShowDialog(*type, with.Text("message"), action.value_or(GuidePanelAdditionalAction::none),
                      with.Get<int64_t>("missing"), {}, GameClock::Now() + kMinutes * 60'000);
}

void ShowQuestion(const JSONObject& with) {
  Dialogs::CreateGenericDialog(with.Text("title"), with.Text("text"), with.Text("button"), {},
                               Assets::FindSprite(with.Text("icon")), true, true, with.Text("buttonTwo"));
}

void ShowNews(const JSONObject& with) {
  Hud::ShowFanfare(Assets::FindSprite(with.Text("icon")), with.Text("text"), with.Text("title"),
                   with.Get<bool>("hosts"), UISoundType::FANFARE_GENERIC_01, {}, with.Get<bool>("squads"));
}

void ShowRank(const JSONObject& with) {
  int rank = with.Get<int>("rank");
  Hud::ShowCapitalProgressionFanfare(rank - 1, rank, with.Get<int64_t>("before"), with.Get<int64_t>("now"),
                                     with.Text("text"));
}

void ShowMenu(const JSONObject& with) {
  Hud::ShowPopup(with.Text("template"));
}

void ShowRating(const JSONObject&) {
  AppRatingUIScript::ShowPrompt();
}

void ShowExplainer(const JSONObject& with) {
  auto type = ParseEnum<ThreeStepTutorialUI::TutorialType>(with.Text("type"));
  ThreeStepTutorialUI::Open(type.value_or(ThreeStepTutorialUI::TutorialType::none));
}

// As if the player had done all that the first house has to teach.
void LeaveFirstHouse(const JSONObject&) {
  In<TutorialMainManager>("the first house").CompleteTutorial();
}

Object* InFront(std::string_view path) {
  return Instantiate(*Assets::FindTemplate(path), Hud::PopupRoot());
}

void ShowBoost(const JSONObject& with) {
  InFront("UI/BoostActivePopup")
      ->Get<BoostActiveAnimationUIScript>()
      ->PlayAnimation(Assets::FindSprite(with.Text("icon")));
}

void ShowBusy(const JSONObject& with) {
  bool show = with.Get<bool>("show");
  Hud::ToggleDisconnectIcon(show);
  Hud::ToggleDownloadAssetBundleIndicator(show);
  Hud::ToggleBlocker(show, true, true);
}

void ShowLoading(const JSONObject& with) {
  auto type = ParseEnum<LoadingScreenType>(with.Text("type"));
  LoadingSceneScript::S()->HideInGameLoadingScreen(with.Get<bool>("hide"),
                                                   type.value_or(LoadingScreenType::Clouds));
}

void ShowTalk(const JSONObject& with) {
  InFront("UI/DialogueBox")->Get<DialogueSystem>()->Setup(with.Text("text"));
}

void ShowCity(const JSONObject& with) {
  Hud::GotoNeighborhood(with.Get<int>("city"), true);
}

void ShowGift(const JSONObject& with) {
  Hud::ShowGiftPropPopup({.propId = with.Text("prop")});
}

// The real thing behind some decor or furniture.
void ShowProduct(const JSONObject& with) {
  RavurerManager::OpenProduct(with.Text("prop"), with.Has("location") ? with.Text("location") : "tour");
}

// The days of a login bonus that has just begun.
void ShowBonus(const JSONObject&) {
  Hud::Open(HudMenu::LoginBonus, LoginBonusView{.showConfetti = true});
}

// As if the game had more cities since the player was here last.
void ShowNewCities(const JSONObject&) {
  LocalPrefsUtil::SetBool(LocalPrefsType::STATE_UNLOCKED_UNKNOWN_CITY, true);
}

// Whether there are adverts to watch.
void ShowAdverts(const JSONObject& with) {
  AdvertScreen::isAvailable = with.Get<bool>("show");
}

// A house of any floor plan, run down, or furnished in a staging style; from a city.
void ShowHouse(const JSONObject& with) {
  In<NeighborhoodManagerScript>("a town").GotoDebug(with.Text("template"));
  if (with.Has("style")) FurnishHouse(*Place::VisitedHouse(), with.Get<int>("style"));
}

// The player's own house, as if he had done everything in it.
void ShowWork(const JSONObject& with) {
  const GameManagerScript& scene = InHouse();
  HousePtr house = Place::PresentHouse();
  FurnishHouse(*house, with.Get<int>("style"));
  Checklist().Setup(house);
  HouseCondition condition = HouseCondition::Of(*house);
  for (const HouseCondition::Item& item : condition.items)
    house->investment +=
        The<AppraiseManager>().GetRenoPrice(item.choice, *item.renovation, *condition.layout);
  for (const RenovationPtr& renovation : house->renovations) scene.looks->LoadRenovation(*renovation, *house);
  scene.problemAreas->UpdateProblemAreas(*house);
}

// One of its rooms, or a view of it.
void ShowView(const JSONObject& with) {
  HouseFlights& flights = *InHouse().flights;
  if (auto view = ParseEnum<UIState>(with.Text("view"))) return flights.GoTo(*view);
  flights.EnterRoom(with.Get<int>("room"));
}

// A contractor at work in one of the rooms, and how to end that earlier.
void ShowJob(const JSONObject& with) {
  HouseFlights& flights = *InHouse().flights;
  const auto game = ParseEnum<MiniGameType>(with.Text("game"));
  const int room =
      StartJob(Place::PresentHouse(), with.Get<int>("seconds"), game.value_or(MiniGameType::none));
  flights.EnterRoom(room);
}

// All houses of the showcases' gallery on one picture; takes a frame for each.
void ShowShowcases(const JSONObject& with) {
  InHouse().StartTask(DrawShowcases(with.Text("file"), with.Get<int>("first"),
                                    with.Has("count") ? with.Get<int>("count") : 100));
}

// A mini-game that shortens no job.
void ShowGame(const JSONObject& with) {
  Loading::ChangeScene(with.Text("scene"));
}

// Somebody new has the device; the next time the one before him is back.
void ChangePlayer() {
  static std::string id, token;
  LoginManager& login = *LoginManager::S();
  const std::string lastId = login.PlayerID(), lastToken = login.AccountToken();
  login.ForgetIdentity();
  if (!id.empty()) {
    login.SetPlayerID(id);
    login.SetAccountToken(token);
  }
  id = lastId;
  token = lastToken;
}

// As if the player had closed it and come back.
void ShowStart(const JSONObject& with) {
  if (with.Get<bool>("otherPlayer")) ChangePlayer();
  LoginManager::S()->RestartGame();
}

// What the work on houses has taught the player: a level, a skill, or a colour of one.
void ShowSkill(const JSONObject& with) {
  SkillNews news{.abilityId = with.Text("ability"), .level = with.Get<int>("level")};
  auto mark = std::make_shared<SkillColor>();
  mark->skillName = GameUtility::SkillOf(news.abilityId);
  if (with.Has("color")) {
    *mark = SkillColor::OfLevel(mark->skillName, news.level, with.Get<int>("color"));
    news.color = mark;
  }
  if (news.color || news.level == 0) NewSkillColors().AddNewSkillColor(mark);
  Hud::Prepare(news);
}

const std::map<std::string, void (*)(const JSONObject&), std::less<>> kShows = {
    {"dialog", ShowDialog},
    {"question", ShowQuestion},
    {"news", ShowNews},
    {"rank", ShowRank},
    {"rating", ShowRating},
    {"explainer", ShowExplainer},
    {"boost", ShowBoost},
    {"talk", ShowTalk},
    {"busy", ShowBusy},
    {"loading", ShowLoading},
    {"city", ShowCity},
    {"gift", ShowGift},
    {"bonus", ShowBonus},
    {"menu", ShowMenu},
    {"house", ShowHouse},
    {"view", ShowView},
    {"job", ShowJob},
    {"skill", ShowSkill},
    {"adverts", ShowAdverts},
    {"start", ShowStart},
    {"showcases", ShowShowcases},
    {"work", ShowWork},
    {"game", ShowGame},
    {"leaveFirstHouse", LeaveFirstHouse},
    {"product", ShowProduct},
    {"newCities", ShowNewCities},
};

}  // namespace

void CallFromTour(const std::string& operation, const engine::Json& members, engine::Tour::Done done) {
  size_t slash = operation.find('/');
  std::string area = operation.substr(0, slash), name = operation.substr(slash + 1);
  JSONObject with = JSONObject::Parse(members.is_null() ? "{}" : members.dump());
  if (area == "squad") return CallSquadFromTour(name, with, done);
  if (operation == "server/stop" || operation == "server/start") {
    name == "stop" ? Company().StopServer() : Company().StartServer();
    return done("");
  }
  if (operation == "design/play") return done(PlayDesign(with.Text("tour")));
  if (area != "show") {
    CloudStorageDataManager::CallDebugFunction(
        name, with, [done] { done(""); }, done);
    return;
  }
  auto show = kShows.find(name);
  if (show == kShows.end()) throw std::runtime_error("there is no " + operation);
  if (!Hud::Exists() && !TutorialMainManager::S())
    throw std::runtime_error("the game is still loading: wait for a text of it first");
  show->second(with);
  done("");
}

}  // namespace casmora
