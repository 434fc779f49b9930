/*
 * Shows a set of pages one at a time, with a furnished room and a heap of falling boxes among the
 * components for them. GalleryRoom builds its room when enabled and destroys it when disabled;
 * gestures only change its angles and distance, from which the late update places the camera and
 * picks the visible walls. GalleryBodies switches its world on and off and replaces its boxes at
 * each drop.
 */
#include "tools/Gallery.h"

#include <algorithm>

#include "engine/assets/Assets.h"
#include "engine/base/Random.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/Physics.h"
#include "engine/render/MeshBuilder.h"
#include "engine/render/Renderer.h"
#include "engine/ui/RectTransform.h"

namespace casmora {
namespace {

constexpr int kRows = 10000;
constexpr float kWallHeight = 2.7f, kWallThickness = 0.12f;
const Color kGlow{1, 0.85f, 0.35f, 0.8f};

Object* AddBox(Object* parent, const char* name, const Vector3& center, const Vector3& size,
               const Color& color) {
  Object* box = Object::Create(name, parent);
  auto* renderer = box->Add<Renderer>();
  // The centre goes into the mesh, so the object itself stays at its parent's origin.
  renderer->SetMesh(MeshBuilder().Box(center, size).Build());
  renderer->Own().SetColor("_Color", color);
  return box;
}

void SetGlow(Object* object, const Color& color) {
  // There is no object before the first tap, nor after a tap that hit nothing.
  if (!object) return;
  for (Renderer* renderer : object->GetAllInChildren<Renderer>())
    renderer->Own().SetColor("_RimColor", color);
}

}  // namespace

DESCRIBE(Gallery) {
  Field("pages", &Gallery::pages);
  Field("title", &Gallery::title);
  Field("rows", &Gallery::rows).Optional();
  Action("Next", &Gallery::Next);
  Action("Back", &Gallery::Back);
}

DESCRIBE(GalleryRoom) {
  Field("camera", &GalleryRoom::camera);
  Field("furniture", &GalleryRoom::furniture);
  Field("size", &GalleryRoom::size);
}

DESCRIBE(GalleryBodies) {
  Field("camera", &GalleryBodies::camera);
  Field("world", &GalleryBodies::world);
  Field("box", &GalleryBodies::box);
  Field("count", &GalleryBodies::count);
  Action("Drop", &GalleryBodies::Drop);
}

void Gallery::OnStart() {
  if (rows) {
    rows->rowCount = [] { return kRows; };
    rows->showRow = [](int row, Object& view) {
      view.GetInChildren<CMTextUIHelper>(true)->SetText("Row " + FormatNumber(row + 1, "N0") + " of " +
                                                        FormatNumber(kRows, "N0"));
    };
    rows->Reload();
  }
  Show(0);
}

void Gallery::Show(int page) {
  int count = pages->ChildCount();
  // Adding count first wraps a negative page: with five pages, Back from 0 gives (-1 + 5) % 5 = 4,
  // and Next from 4 gives 0. There has to be at least one page.
  page_ = (page + count) % count;
  for (int i = 0; i < count; ++i) pages->Child(i)->SetActive(i == page_);
  title->SetText(fmt::format("{}  {}/{}", pages->Child(page_)->name, page_ + 1, count));
}

// ---- The room

void GalleryRoom::OnCreate() {
  auto* gestures = Owner()->Add<GestureListener>();
  gestures->onDrag.Add([this](const Gesture& gesture) {
    turn_ -= gesture.movement.x * 0.3f;
    // The limits keep the view from becoming level or pointing straight down.
    tilt_ = std::clamp(tilt_ - gesture.movement.y * 0.2f, 12.0f, 80.0f);
  });
  gestures->onPinch.Add([this](const Gesture& gesture) {
    distance_ = std::clamp(distance_ - gesture.pinch * 0.02f, 6.0f, 20.0f);
  });
  gestures->onTap.Add([this](const Gesture& gesture) {
    // A tap on a button must not pick the furniture behind it as well.
    if (!gesture.overUI) Tap(gesture.position);
  });
}

void GalleryRoom::OnEnable() {
  Build();
}

void GalleryRoom::OnDisable() {
  // The room is created without a parent, so it wouldn't go away with this object and has to be
  // destroyed here. The walls are its children, so their list is emptied too.
  if (room_) Destroy(room_.Get());
  walls_.clear();
}

void GalleryRoom::Build() {
  room_ = Object::Create("Room");
  float x = size.x / 2, z = size.y / 2;
  // The top of the floor lies at height 0, since the box is 0.2 thick around -0.1. The extra 0.3
  // reaches under the walls, which take 0.12 on each side, and leaves an edge of 0.03.
  AddBox(room_.Get(), "Floor", {0, -0.1f, 0}, {size.x + 0.3f, 0.2f, size.y + 0.3f},
         Color{0.80f, 0.62f, 0.42f});
  Color wall{0.93f, 0.90f, 0.82f}, feature{0.55f, 0.74f, 0.72f};
  float y = kWallHeight / 2, t = kWallThickness;
  // North and south are longer by two thicknesses to close the corners: for a room of 6 they
  // measure 6.24, and east and west fit between them with 6. The vector beside each wall points
  // out of the room.
  walls_ = {
      {AddBox(room_.Get(), "North", {0, y, z + t / 2}, {size.x + 2 * t, kWallHeight, t}, feature), {0, 0, 1}},
      {AddBox(room_.Get(), "South", {0, y, -z - t / 2}, {size.x + 2 * t, kWallHeight, t}, wall), {0, 0, -1}},
      {AddBox(room_.Get(), "East", {x + t / 2, y, 0}, {t, kWallHeight, size.y}, wall), {1, 0, 0}},
      {AddBox(room_.Get(), "West", {-x - t / 2, y, 0}, {t, kWallHeight, size.y}, wall), {-1, 0, 0}},
  };
  Object* staging = Assets::FindTemplate(furniture);
  if (!staging) return;
  Object* set = Instantiate(*staging, room_.Get());
  // A collider around the whole set would catch the taps meant for single pieces.
  if (auto* whole = set->Get<BoxCollider>()) whole->SetEnabled(false);
  for (Object* piece : set->Children()) {
    Renderer* look = piece->GetInChildren<Renderer>();
    if (!look || piece->GetInChildren<BoxCollider>()) continue;
    // The collider goes on the renderer's own object because LocalBounds are measured in that
    // object's space.
    auto* collider = look->Owner()->Add<BoxCollider>();
    collider->center = look->LocalBounds().Center();
    collider->size = look->LocalBounds().Size();
  }
}

// Walls between the eye and the room step aside.
void GalleryRoom::OnLateUpdate() {
  Quaternion view = Quaternion::FromEuler({tilt_, turn_, 0});
  Vector3 forward = view * Vector3{0, 0, 1};
  camera->GetTransform()->SetRotation(view);
  camera->GetTransform()->SetPosition(Vector3{0, 0.9f, 0} - forward * distance_);
  for (const auto& [wall, outward] : walls_) {
    // A wall stays when its outward direction agrees with the view, which means it is on the far
    // side. Looking north shows the north wall and hides the south one; the margin of 0.1 also
    // hides walls that are seen almost edge on.
    if (wall) wall->SetActive(outward.Dot(forward) > 0.1f);
  }
}

void GalleryRoom::Tap(Vector2 pixel) {
  SetGlow(glowing_.Get(), Color{0, 0, 0, 0});
  // AddBox adds no collider, so the ray passes through walls and floor.
  auto hit = Physics::Raycast(camera->ScreenToRay(pixel));
  glowing_ = hit ? hit->HitObject() : nullptr;
  SetGlow(glowing_.Get(), kGlow);
}

// ---- The boxes

void GalleryBodies::OnEnable() {
  camera->GetTransform()->SetPosition({0, 2.5f, -16});
  camera->GetTransform()->SetRotation({});
  world->SetActive(true);
  Drop();
}

void GalleryBodies::OnDisable() {
  if (world) world->SetActive(false);
}

void GalleryBodies::Drop() {
  for (const Ref<Object>& old : boxes_) {
    if (old) Destroy(old.Get());
  }
  boxes_.clear();
  for (int i = 0; i < count; ++i) {
    Object* copy = Instantiate(*box, box->Parent());
    // Each box starts 0.9 above the one before, so 14 of them hang between 3 and 14.7 and don't
    // start in one heap.
    copy->GetTransform()->SetLocalPosition(
        {Random::Effects().Float(-3, 3), 3.0f + static_cast<float>(i) * 0.9f, 0});
    copy->GetTransform()->SetLocalRotation(Quaternion::FromEuler({0, 0, Random::Effects().Float(-40, 40)}));
    copy->SetActive(true);
    boxes_.emplace_back(copy);
  }
}

}  // namespace casmora
