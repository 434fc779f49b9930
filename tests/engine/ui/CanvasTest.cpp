/*
 * Puts pictures on canvases and inspects the batches of quads that come out, the last step before
 * drawing. Places are given in pixels from the lower left corner of the parent, while quad
 * positions are in the canvas's own coordinates, so several tests subtract the local point of
 * pixel (0, 0). Batches are asked for anew after each change, which is how a stale picture would
 * show. Some tests also ask the pointer, because what can be hit has to agree with what is seen.
 */
#include "engine/render/Camera.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Mask.h"
#include "hub/Place.h"
#include "tests/engine/ui/UITest.h"

namespace engine {
namespace {

class CanvasTest : public UITest {
 protected:
  // Each call makes a new texture, so two sprites from here do not share a batch even when they
  // are of equal size.
  static SpritePtr MakeSprite(int size, Vector4 borders = {}) {
    auto texture = std::make_shared<Texture>(Image(size, size));
    auto side = static_cast<float>(size);
    return std::make_shared<Sprite>(Sprite{"sprite", texture, {0, 0, side, side}, borders});
  }
  UIImage* AddImage(const Component* parent, const Rect& place, SpritePtr sprite = nullptr) {
    auto* image = Box("image", parent, place)->Owner()->Add<UIImage>();
    image->SetSprite(std::move(sprite));
    return image;
  }
  size_t Quads() const {
    size_t count = 0;
    for (const QuadBatch& batch : canvas->Batches()) count += batch.quads.size();
    return count;
  }
};

// A hundred pictures alternate between two textures and still need just two batches, because the
// rows do not overlap and icons can be drawn together before all letters. The last picture uses
// the icons' texture too, but joining their batch would put it below the letters, so it needs a
// third.
TEST_F(CanvasTest, EqualPicturesShareABatch) {
  SpritePtr icons = MakeSprite(64), letters = MakeSprite(32);
  for (int row = 0; row < 50; ++row) {  // a list: each row a picture with a text on it
    auto y = static_cast<float>(row * 20);
    AddImage(canvas, {0, y, 100, 20}, icons);
    AddImage(canvas, {10, y, 50, 20}, letters);
  }
  EXPECT_EQ(canvas->Batches().size(), 2u);
  AddImage(canvas, {0, 0, 1000, 1000}, icons);  // covers them all
  EXPECT_EQ(canvas->Batches().size(), 3u);
  EXPECT_EQ(canvas->Batches().back().quads.size(), 1u);
}

TEST_F(CanvasTest, ShowsEveryChange) {
  UIImage* image = AddImage(canvas, {0, 0, 100, 100});
  // Reads the batches at each call, so that it sees the state after the latest change. Corner 2 is
  // the upper right one.
  auto corner = [&](int index) { return canvas->Batches().at(0).quads.at(0).corners[index]; };
  Vector3 middle = canvas->GetRectTransform()->ToLocal({0, 0});
  EXPECT_EQ(corner(2).position - middle, Vector3(100, 100));
  image->GetRectTransform()->SetWidth(50);
  EXPECT_EQ(corner(2).position - middle, Vector3(50, 100));
  image->GetRectTransform()->SetAnchoredPosition({10, 0});
  EXPECT_EQ(corner(2).position - middle, Vector3(60, 100));
  image->SetColor({1, 0, 0, 0.5f});
  EXPECT_EQ(corner(0).color, (Color{1, 0, 0, 0.5f}));

  auto* outer = canvas->Owner()->Add<CanvasGroup>();
  auto* inner = image->Owner()->Add<CanvasGroup>();
  outer->alpha = inner->alpha = 0.5f;
  // The picture's own 0.5 is multiplied by both groups: 0.5 * 0.5 * 0.5 = 0.125. At zero no quad
  // is made at all.
  EXPECT_FLOAT_EQ(corner(0).color.a, 0.125f);
  inner->alpha = 0;
  EXPECT_EQ(Quads(), 0u);
  inner->alpha = 1;
  image->SetEnabled(false);
  Canvas::GraphicAt({5, 5});  // looking for taps must not hide a change from the picture
  EXPECT_EQ(Quads(), 0u);
  image->SetEnabled(true);
  EXPECT_EQ(Quads(), 1u);
  Destroy(image->Owner());
  EXPECT_EQ(Quads(), 0u);
}

// A canvas with an order of its own is still a part of its tree.
TEST_F(CanvasTest, NestedCanvasesFadeWithTheGroupsAboveThem) {
  RectTransform* panel = Box("panel", canvas, {0, 0, 100, 100});
  panel->Owner()->Add<CanvasGroup>()->alpha = 0.5f;
  RectTransform* tab = Box("tab", panel, {0, 0, 100, 100});
  auto* nested = tab->Owner()->Add<Canvas>();
  nested->overrideSorting = true;
  AddImage(tab, {0, 0, 100, 100});
  auto alpha = [&] { return nested->Batches().at(0).quads.at(0).corners[0].color.a; };
  EXPECT_EQ(alpha(), 0.5f);
  // The picture belongs to the batches of the nearest canvas, so the outer one has none of its
  // own.
  EXPECT_EQ(Quads(), 0u);
  // Moved out first, as destroying the panel would take its children along. The fading must end
  // with the group that caused it.
  tab->Owner()->SetParent(canvas->Owner());
  Destroy(panel->Owner());
  Frames(1);
  EXPECT_EQ(alpha(), 1);
}

// A card that turns about its vertical axis gets narrow.
TEST_F(CanvasTest, TurnedThingsAreForeshortened) {
  UIImage* card = AddImage(canvas, {0, 0, 100, 100});
  card->GetTransform()->SetLocalEuler({0, 60, 0});
  const QuadCorner* corners = canvas->Batches().at(0).quads.at(0).corners;
  // The cosine of 60 degrees is 0.5, so 100 becomes 50. The pointer follows the narrowed shape: 40
  // hits and 60 misses.
  EXPECT_NEAR(corners[3].position.x - corners[0].position.x, 50, 0.01f);
  EXPECT_TRUE(PointerInput::IsOverUI({40, 50}));
  EXPECT_FALSE(PointerInput::IsOverUI({60, 50}));
}

TEST_F(CanvasTest, NineSlicesAndFills) {
  UIImage* image = AddImage(canvas, {0, 0, 100, 60}, MakeSprite(30, {10, 10, 10, 10}));
  Vector3 middle = canvas->GetRectTransform()->ToLocal({0, 0});
  auto extent = [&] {
    // Starts inside out, so the first corner included sets both ends.
    Bounds bounds{{1e9f, 1e9f}, {-1e9f, -1e9f}};
    for (const QuadBatch& batch : canvas->Batches()) {
      for (const Quad& quad : batch.quads) {
        for (const QuadCorner& corner : quad.corners) bounds.Include(corner.position - middle);
      }
    }
    return Rect{bounds.min.x, bounds.min.y, bounds.Size().x, bounds.Size().y};
  };
  EXPECT_EQ(Quads(), 9u);
  // The first of the nine parts is the lower left corner, which keeps its 10 pixels at any image
  // size. In the sprite that is 10 of 30, hence the third.
  const QuadCorner& inner = canvas->Batches()[0].quads[0].corners[2];
  EXPECT_EQ(inner.position - middle, Vector3(10, 10));
  EXPECT_NEAR(inner.uv.x, 1 / 3.0f, 1e-5f);

  image->SetFill(UIImage::Fill::Horizontal);
  image->SetFillAmount(0.5f);
  EXPECT_EQ(extent(), (Rect{0, 0, 50, 60}));
  image->SetFillsBackwards(true);
  EXPECT_EQ(extent(), (Rect{50, 0, 50, 60}));
  image->SetFillsBackwards(false);
  image->SetFill(UIImage::Fill::Vertical);
  EXPECT_EQ(extent(), (Rect{0, 0, 100, 30}));
  image->SetFill(UIImage::Fill::Radial);
  image->SetFillAmount(0.25f);
  // A quarter of a turn covers the upper right quarter of the 100 by 60 picture.
  EXPECT_EQ(extent(), (Rect{50, 30, 50, 30}));
  // Amounts above 1 are held at 1, which brings all nine parts back.
  image->SetFillAmount(7);
  EXPECT_EQ(image->FillAmount(), 1);
  EXPECT_EQ(Quads(), 9u);
}

TEST_F(CanvasTest, OverrideSpriteWinsWhileSet) {
  SpritePtr own = MakeSprite(8), other = MakeSprite(8);
  UIImage* image = AddImage(canvas, {0, 0, 100, 60}, own);
  image->SetOverrideSprite(other);
  EXPECT_EQ(canvas->Batches().at(0).texture, other->texture);
  image->SetOverrideSprite(nullptr);
  EXPECT_EQ(canvas->Batches().at(0).texture, own->texture);
}

TEST_F(CanvasTest, MasksByRectangleAndShape) {
  UIImage* window = AddImage(canvas, {100, 100, 200, 200});
  auto* mask = window->Owner()->Add<Mask>();
  AddImage(window, {0, 0, 500, 50});
  AddImage(window, {300, 0, 50, 50});  // wholly outside
  // One batch for the window's own picture and one for what is inside. The picture 500 wide keeps
  // its quad and is cut by the clip rectangle, while the one wholly outside gives none.
  ASSERT_EQ(canvas->Batches().size(), 2u);
  EXPECT_EQ(Quads(), 2u);
  const std::optional<Rect>& clip = canvas->Batches()[1].clip;
  ASSERT_TRUE(clip);
  EXPECT_EQ(clip->Size(), (Vector2{200, 200}));

  mask->SetShape(Mask::Shape::Image);
  mask->SetShowsImage(false);
  const auto& batches = canvas->Batches();
  // A mask by shape needs the window drawn twice, once to set it up and once to take it away, with
  // the content at depth 1 in between. This holds even when the window's picture itself is not
  // shown.
  ASSERT_EQ(batches.size(), 3u);
  EXPECT_EQ(batches[0].mask, QuadBatch::Mask::Push);
  EXPECT_EQ(batches[1].maskDepth, 1);
  EXPECT_EQ(batches[2].mask, QuadBatch::Mask::Pop);
}

// The world map: UI that hangs in front of a camera of its own.
TEST_F(CanvasTest, SeenThroughACamera) {
  auto* camera = Object::Create("Map camera")->Add<Camera>();
  camera->fieldOfView = 20;
  camera->GetTransform()->SetPosition({10, 20, 30});
  auto* map = Object::Create("Map")->Add<Canvas>();
  map->SetPlace(Canvas::Place::CameraView);
  map->SetCamera(camera);
  map->SetDistance(500);
  UIImage* city = AddImage(map, {960, 540, 100, 100});
  // The canvas is scaled to fill the view at its distance, so one of its units still covers one
  // pixel there.
  EXPECT_EQ(map->GetRect().Size(), (Vector2{1920, 1080}));
  Seen seen = camera->WorldToScreen(city->GetTransform()->Position());
  EXPECT_NEAR(seen.point.x, 960, 0.1f);
  EXPECT_NEAR(seen.depth, 500, 0.1f);
  EXPECT_EQ(PointerInput::ObjectAt({1050, 600}), city->Owner());

  // Seen from twice the distance the city shrinks to half, towards the middle of the view where
  // its lower left corner stands. It then covers 960 to 1010 by 540 to 590, so the first point
  // misses and (1000, 580) still hits.
  city->GetTransform()->SetPosition(city->GetTransform()->Position() + Vector3(0, 0, 500));  // twice as far
  EXPECT_EQ(PointerInput::ObjectAt({1050, 600}), nullptr);
  EXPECT_EQ(PointerInput::ObjectAt({1000, 580}), city->Owner());
  AddImage(canvas, {0, 0, 1920, 1080});  // the screen lies over it
  EXPECT_NE(PointerInput::ObjectAt({1000, 580}), city->Owner());
}

}  // namespace
}  // namespace engine
