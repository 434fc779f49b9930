/*
 * Celebrates a purchase, a listing, a bidding war or a sale on a card over the house, together
 * with the camera, door and windows behind it. Show fills the card and starts a clip; ShowWar and
 * ShowSale call it and then play a clip of their own. The clips move the public floats, and
 * OnUpdate turns these into camera moves, a turning door and lit windows. Finish starts the
 * leaving clip, Hide switches the object off, and OnDisable has End reset the state.
 */
#include "houseui/HouseFanfares.h"

#include "data/HouseData.h"
#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/MeshBuilder.h"
#include "engine/render/Renderer.h"
#include "engine/ui/Canvas.h"
#include "house/Disrepair.h"
#include "house/HouseScene.h"
#include "house/camera/HouseFlights.h"
#include "hub/UISoundType.h"
#include "ui/BackKey.h"
#include "ui/hud/Hud.h"
#include "ui/hud/ScreenQueue.h"
#include "ui/hud/Trips.h"

namespace casmora {

DESCRIBE(HouseFanfares) {
  Field("titleText", &HouseFanfares::titleText);
  Field("bodyText", &HouseFanfares::bodyText);
  Field("roof", &HouseFanfares::roof);
  Field("icon", &HouseFanfares::icon);
  Field("cheers", &HouseFanfares::cheers);
  Field("bidders", &HouseFanfares::bidders);
  Field("prices", &HouseFanfares::prices);
  Field("sale", &HouseFanfares::sale);
  Field("coins", &HouseFanfares::coins);
  Field("sack", &HouseFanfares::sack);
  Field("door", &HouseFanfares::door);
  Field("admires", &HouseFanfares::admires);
  Field("lights", &HouseFanfares::lights);
  Field("goesHome", &HouseFanfares::goesHome);
  Field("opens", &HouseFanfares::opens);
  Field("hand", &HouseFanfares::hand);
  Field("joy", &HouseFanfares::joy);
  Field("nears", &HouseFanfares::nears);
  Field("returns", &HouseFanfares::returns);
  Action("GoOutside", &HouseFanfares::GoOutside);
  Action("Finish", &HouseFanfares::Finish);
  Action("Hide", &HouseFanfares::Hide);
}

namespace {

using Sound = UISoundType;

constexpr const char* kBackKey = "HouseFanfares_OnBackKey";
constexpr Vector3 kBeforeDoor{0.22f, 0, 0.8f};  // between the posts of a porch

struct Content {
  Sound sound;
  const char* icon;  // before the photo of the house
  const char* title;
  const char* body;
};
// Show picks the row by the number of the fanfare, so the rows must keep the order of
// HouseFanfare: HouseSoldWithBiddingWar is 3 and gets the fourth.
constexpr Content kContents[] = {
    {Sound::FANFARE_BUY_HOUSE, nullptr, "houseBought_header", "houseBought_body"},
    {Sound::FANFARE_GENERIC_01, "HUD/sell", "houseListed_header", "houseListed_body"},
    {Sound::BIDDING_WAR_START, "HUD/fire", "biddingWar_header", "biddingWar_body"},
    {Sound::FANFARE_SELL_HOUSE, nullptr, "houseSold_header", "houseSoldWar_body"},
    {Sound::FANFARE_SELL_HOUSE, nullptr, "houseSold_header", "houseSold_body"},
};

// These are celebrated before the house itself, the others on a card.
bool IsOutside(HouseFanfare fanfare) {
  return fanfare != HouseFanfare::HouseListed && fanfare != HouseFanfare::BiddingWarStarted;
}

bool IsSale(HouseFanfare fanfare) {
  return fanfare == HouseFanfare::HouseSoldWithBiddingWar ||
         fanfare == HouseFanfare::HouseSoldWithoutBiddingWar;
}

// Inside, where the door was: a warm hall with a lamp, and flowers on a table.
Object* LightDoorway(const Vector3& place) {
  Object* object = Object::Create("DoorLight");
  object->GetTransform()->SetPosition(place);
  auto* renderer = object->Add<Renderer>();
  MeshBuilder hall;
  float near = -0.1f;
  auto paint = [&](const char* color) -> MeshBuilder& {
    // Each layer lies 0.004 in front of the last, so that they don't flicker through one another:
    // the first at -0.096, the sixth at -0.076. Since C++17 paint is evaluated before the
    // arguments of Box, which therefore read the raised near.
    near += 0.004f;
    return hall.Tint(Color::Parse(color).value());
  };
  paint("#FFE08A").Box({0, 1.08f, near}, {1.3f, 2.14f, 0.02f});
  paint("#E9A95C").Box({0, 0.18f, near}, {1.3f, 0.34f, 0.02f});
  paint("#FFF3C4").Box({0, 1.5f, near}, {0.9f, 0.7f, 0.02f});
  paint("#FFFDF2").Box({0, 1.78f, near}, {0.4f, 0.2f, 0.02f});
  paint("#1FB0A2").Box({0.1f, 0.5f, near}, {0.62f, 0.5f, 0.02f});
  paint("#FF6F5E").Box({0.1f, 0.9f, near}, {0.3f, 0.26f, 0.02f});
  renderer->SetMesh(hall.Build());
  renderer->SetMaterial(std::make_shared<Material>(Material::Shader::Unlit));
  renderer->castsShadow = false;
  return object;
}

// Golden light behind the house, as high as its roof.
void RaiseGlory() {
  constexpr float kBehind = -9, kHigh = 4, kWide = 52;  // where it stands, in z, and how large
  const Transform& camera = *Camera::Main()->GetTransform();
  const Vector3 eye = camera.Position(), way = camera.Forward();
  Transform& place = *Instantiate(*Assets::FindTemplate("VFX/FX_Glory"))->GetTransform();
  // Follows the line of sight to the plane z = kBehind. With eye.z = 11 and way.z = -0.8 that is
  // (-9 - 11) / -0.8 = 25 along the way. The camera must look towards that plane, as way.z is the
  // divisor.
  place.SetPosition(eye + way * ((kBehind - eye.z) / way.z) + Vector3::Up() * kHigh);
  place.SetRotation(camera.Rotation());
  place.SetLocalScale(Vector3::One() * kWide);
}

}  // namespace

void HouseFanfares::OnEnable() {
  BackKey::Add(
      kBackKey, [this] { OnBackKey(); }, this);
}

void HouseFanfares::OnUpdate() {
  if (!HouseScene::S()) return;
  // The camera moves first, because the key and the hand below are placed by projecting points
  // through it.
  GoNearer(Clock::Delta());
  LightWindows(lights > 0);
  OpenDoor(opens * (1 - returns));
  constexpr Vector3 kLock{0, 1, 0};
  // The share scales the way from the anchor to the lock, so at 0.5 the key is halfway there.
  if (const Object* leaf = goesHome > 0 ? FrontDoor() : nullptr)
    door->SetAnchoredPosition(OnScreen(leaf->GetTransform()->Position() + kLock) * goesHome);
  if (!owners_) return;
  owners_->joy = joy;
  hand->SetAnchoredPosition(OnScreen(owners_->Hand()));
}

void HouseFanfares::GoNearer(float seconds) {
  constexpr float kSpeed = 9, kThere = 0.002f;
  // The step depends on the time passed, not on the number of frames: at 1/60 s it is 1 - e^-0.15,
  // about 0.14. From rest towards 1, goes_ then reaches 0.14 and neared_ only 0.02, which makes
  // the start gentle.
  const float before = neared_, step = 1 - std::exp(-kSpeed * seconds);
  goes_ = Lerp(goes_, nears, step);
  neared_ = Lerp(neared_, goes_, step);
  // Such steps come ever closer to 0 without a clear end, so the rest is cut off. The camera is
  // then set once more without ComeNear, and after that left alone.
  if (nears == 0 && neared_ < kThere) neared_ = goes_ = 0;
  const float admiring = admires * (1 - returns);
  if (admiring == std::exchange(admired_, admiring) && neared_ == before) return;
  // This must precede ComeNear, which blends from wherever the camera stands at that moment.
  HouseScene::S()->houseCamera->Admire(admiring);
  if (const Object* leaf = neared_ > 0 ? FrontDoor() : nullptr)
    ComeNear(leaf->GetTransform()->Position() + kBeforeDoor, neared_);
}

Object* HouseFanfares::FrontDoor() {
  if (!HouseScene::S()) return nullptr;
  const std::vector<HouseSet>& sets = HouseScene::S()->house.rooms.at(0).sets;
  // The first door that has a piece counts. Callers must expect null, for a house without one or
  // when no scene is there.
  auto found = std::ranges::find_if(sets, [](const HouseSet& set) { return set.IsDoor() && set.piece; });
  return found == sets.end() ? nullptr : found->piece.Get();
}

void HouseFanfares::ComeNear(const Vector3& place, float share) {
  constexpr Vector3 kHigh{0, 1.9f, 0}, kFront{0, 0.1f, 1};  // no post of a porch hides them
  constexpr float kSees = 5.8f, kTurns = 0.75f;             // metres of the front, from below to above
  Transform& eye = *Camera::Main()->GetTransform();
  const Vector3 aim = place + kHigh,
                out = Lerp((eye.Position() - aim).Normalized(), kFront, kTurns).Normalized();
  // Half the height over the tangent of half the angle: at a field of view of 60 degrees, 2.9 /
  // 0.577 is about 5 metres.
  const float distance = kSees / 2 / std::tan(Radians(Camera::Main()->fieldOfView / 2));
  eye.SetPosition(Lerp(eye.Position(), aim + out * distance, share));
  eye.SetRotation(Slerp(eye.Rotation(), Quaternion::LookAlong(-out), share));
}

// It turns on the side that has no handle, inwards, so that there is room for people.
void HouseFanfares::OpenDoor(float share) {
  constexpr float kWide = -100;
  constexpr Vector3 kHinge{0.54f, 0, 0};
  const Object* leaf = FrontDoor();
  const Quaternion turn = Quaternion::FromAxis(Vector3::Up(), kWide * share);
  for (const Object* part : leaf ? leaf->Children() : std::vector<Object*>()) {
    part->GetTransform()->SetLocalRotation(turn);
    // Moving by the hinge less the turned hinge keeps that point still, so the part swings about
    // its edge and not its middle. At share 0 both terms cancel and the position is zero. Parts
    // must therefore rest at zero, unturned, when the door is shut.
    part->GetTransform()->SetLocalPosition(kHinge - turn * kHinge);
  }
  // One light lasts from the first gap until the share is back at exactly 0.
  if (doorLight_ && share == 0) Destroy(doorLight_.Get());
  if (leaf && !doorLight_ && share > 0) doorLight_ = LightDoorway(leaf->GetTransform()->Position());
}

Vector2 HouseFanfares::OnScreen(const Vector3& point) const {
  const Vector2 pixel = Camera::Main()->WorldToScreen(point).point;
  // From pixels to canvas units about the middle: x = 1500 on a screen 1920 wide, at scale 1.5,
  // gives (1500 - 960) / 1.5 = 360.
  return (pixel - Graphics::Size() / 2) / door->GetCanvas()->ScaleFactor();
}

// He may have bought it while he was in one of its rooms.
void HouseFanfares::GoOutside() {
  if (auto* scene = HouseScene::S()) scene->flights->BeginOutside();
}

void HouseFanfares::LightWindows(bool areLit) {
  const Object* outside = HouseScene::S() ? HouseScene::S()->house.Exterior() : nullptr;
  for (const Object* piece : outside ? outside->Children() : std::vector<Object*>())
    if (Object* lamps = piece->Child("Lamps")) lamps->SetActive(areLit);
}

// The player may have to leave the house meanwhile.
void HouseFanfares::OnDisable() {
  if (shown_) End();
}

void HouseFanfares::End() {
  shown_.reset();
  LightWindows(false);
  OpenDoor(opens = 0);
  admires = nears = neared_ = goes_ = returns = 0;
  BackKey::Dequeue(kBackKey);
  Hud::SetShowingFanfare(false);
}

void HouseFanfares::Show(HouseFanfare fanfare) {
  if (Hud::IsMapOpen()) Hud::ToggleOverworld(false);  // the server has taken its time
  shown_ = fanfare;
  const Content& content = kContents[static_cast<size_t>(fanfare)];
  titleText->SetText(GameText(content.title));
  bodyText->SetText(GameText(content.body));
  for (const auto& faces : bidders) faces->SetActive(false);
  icon->SetActive(content.icon != nullptr);
  if (content.icon) icon->SetSprite(Assets::FindSprite(std::string("UI/Sprites/") + content.icon));
  SetActive(true);
  PlayUISound(content.sound);
  const bool isBought = fanfare == HouseFanfare::HouseBought;  // its door opens
  if (isBought) PlayUISound(Sound::QUILLON_OPEN);
  if (isBought && HouseScene::S()) World::FindFirst<Disrepair>()->RaiseSun();
  Get<Animator>()->Play(isBought ? "Bought" : "Show");
  Hud::SetShowingFanfare(true);
  BackKey::Queue(kBackKey);
}

// The best of them lift their prices beside the house.
void HouseFanfares::ShowWar(const std::vector<OfferPtr>& offers) {
  Show(HouseFanfare::BiddingWarStarted);
  Get<Animator>()->Play("War");
  // Offers must come best first, since the first bidder smirks and the others look angry. With two
  // offers and three bidders the third stays hidden, as Show left it. Prices needs an entry for
  // each bidder used.
  for (size_t i = 0; i < std::min(bidders.size(), offers.size()); ++i) {
    bidders[i]->SetActive(true);
    bidders[i]->ShowAvatar(offers[i]->iconCode);
    bidders[i]->RaiseArms(true);
    bidders[i]->ShowMood(i == 0 ? "smirk" : "angry");
    prices[i]->SetText(FormatNumber(offers[i]->offerValue, "#,###"));
  }
}

void HouseFanfares::ShowSale(const SoldHouse& result) {
  const bool wasWar =
      result.house->biddingWarCurrentStatus == HouseDataInstance::HouseBiddingWarStatus::WarEnd;
  // Breaking even is no gain: a profit of 0 brings neither cheers nor glory.
  const bool isGain = result.profit > 0;
  GoOutside();
  Show(wasWar ? HouseFanfare::HouseSoldWithBiddingWar : HouseFanfare::HouseSoldWithoutBiddingWar);
  Get<Animator>()->Play("Sale");
  sale->Show(result);
  coins->SetTarget(sack.Get());
  if (owners_) Destroy(owners_->Owner());
  if (auto* scene = HouseScene::S()) {
    // Goes before RaiseGlory, which places its light by the camera's position and direction.
    scene->houseCamera->Admire(1);
    owners_ = NewOwners::Welcome(result.offer->iconCode);
    if (isGain) RaiseGlory();
    if (const Object* leaf = FrontDoor()) owners_->home = leaf->GetTransform()->Position() + kBeforeDoor;
  }
  for (const Ref<Object>& cheer : cheers) cheer->SetActive(isGain);
  if (!isGain) {
    roof->SetSprite(Assets::FindSprite("UI/Sprites/UI/header_teal"));
    titleText->SetTextColor(CMTextUIHelper::ColorType::WhiteText_Outline);
  }
}

// It can be skipped, but for a sale, which is not yet over.
void HouseFanfares::OnBackKey() {
  BackKey::Queue(kBackKey);  // until the card has gone
  if (!shown_ || !IsSale(*shown_)) Finish();
}

// Buttons stay away until the next panel has come, or clouds hide the house that is no longer his. Between
// two panels it stays dark too.
void HouseFanfares::LeaveDusk(HouseFanfare fanfare) {
  const char* look = IsOutside(fanfare) ? "UI/House/Calm" : "UI/House/Dusk";
  Object* dusk = Instantiate(*Assets::FindTemplate(look), Owner()->Parent());
  // Takes the card's place among its siblings, so that it covers what the card covered.
  dusk->SetSiblingIndex(Owner()->SiblingIndex());
  if (IsSale(fanfare) && Hud::Exists()) dusk->Get<Animator>()->Play("Stay");
}

void HouseFanfares::Finish() {
  const char* way = shown_ == HouseFanfare::HouseBought ? "Home" : "Leave";
  auto* animator = Get<Animator>();
  // The back key and the clip may both ask for this, and a second call must not start the leaving
  // clip again.
  if (!animator->IsIn(way)) animator->Play(way);
}

void HouseFanfares::Hide() {
  // Copied first, because switching the object off leads to End, which empties shown_.
  const auto fanfare = shown_;
  SetActive(false);
  if (fanfare) LeaveDusk(*fanfare);
  // Raised last, so a listener can show the next fanfare without End wiping it.
  if (fanfare) ended.Raise(*fanfare);
}

}  // namespace casmora
