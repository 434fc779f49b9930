// Small pictures, drawn in software and looked at in a few places.
#include <gtest/gtest.h>

#include "engine/assets/Assets.h"
#include "engine/base/Random.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Light.h"
#include "engine/render/MeshBuilder.h"
#include "engine/render/Photo.h"
#include "engine/render/Quads.h"
#include "engine/render/Renderer.h"
#include "engine/render/SpriteAtlas.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"

namespace engine {
namespace {

// Each has parts of exactly 0 or 1, which become the bytes 0 and 255 and come back unchanged, so
// tests may compare them with EXPECT_EQ.
constexpr Color kRed{1, 0, 0, 1}, kGreen{0, 1, 0, 1}, kBlue{0, 0, 1, 1}, kBlack{0, 0, 0, 1};

// One offscreen Graphics of 100 x 100 serves the whole suite, while each test gets a scene of its
// own. A test that reopens or resizes Graphics has to put it back before it ends, or the next test
// draws under the wrong settings.
class DrawingTest : public testing::Test {
 protected:
  static void SetUpTestSuite() { Graphics::Open(Graphics::Mode::Offscreen, {.width = 100, .height = 100}); }
  static void TearDownTestSuite() {
    Graphics::Close();
    // The size outlives the suite, so later suites in the same program find 1280 x 720 instead of
    // 100 x 100.
    Graphics::Resize(1280, 720);
  }

  // A new scene for each test keeps the cameras, lights and things of one test out of the pictures
  // of the next.
  DrawingTest() { World::Activate(std::make_unique<Scene>("Test")); }

  // A picture of 100 x 100 units around the origin.
  static Image Draw(std::vector<QuadBatch> batches) {
    // The painter is made on the first call and then lives as long as the program, so the list it
    // reads has to be static as well. Declared before the painter, it is also destroyed after it.
    static std::vector<QuadBatch> shown;  // painters stay
    static const CameraPainter painter(
        [](const Camera&, const Matrix& worldToClip) { DrawQuads(shown, worldToClip); });
    // The painter reads the list while the picture is taken, so it must be filled before and
    // emptied after. Quads left in it would turn up in the pictures of other cameras and later
    // tests.
    shown = std::move(batches);
    Image picture = MakeFlatCamera()->TakePicture(100, 100);
    shown.clear();
    return picture;
  }
  ~DrawingTest() override { World::Activate(std::make_unique<Scene>("")); }

  // The object belongs to the active scene, so callers never delete the renderer. They leave it to
  // the scene or call Destroy on its owner.
  static Renderer* Make(const MeshPtr& mesh, const Vector3& place, const Color& color) {
    auto* renderer = Object::Create("thing")->Add<Renderer>();
    renderer->SetMesh(mesh);
    renderer->GetTransform()->SetPosition(place);
    renderer->Own().SetColor("_Color", color);
    return renderer;
  }

  // 100 x 100 units with the origin in the middle, seen from the front.
  static Camera* MakeFlatCamera() {
    Camera* camera = Object::Create("camera")->Add<Camera>();
    camera->GetTransform()->SetPosition({0, 0, -50});
    camera->orthographic = true;
    // This is half the height in view, so 100 units fill 100 pixels and a unit is a pixel. A world
    // point (x, y) lands at column 50 + x and row 50 - y: (25, -25) is found at (75, 75).
    camera->orthographicSize = 50;
    // With an alpha of 0 behind everything, a test can tell a black thing from a place where
    // nothing was drawn.
    camera->background = Color::Clear();
    return camera;
  }
};

// By rows from the top.
Color At(const Image& image, int x, int y) {
  const uint8_t* pixel = image.At(x, y);
  // Bytes 0 to 255 become 0 to 1. 255 gives exactly 1, and 128 gives 128 / 255, the same value a
  // test gets when it writes that division itself.
  auto part = [&](int i) { return static_cast<float>(pixel[i]) / 255; };
  return {part(0), part(1), part(2), part(3)};
}

// A sum from 0 to 3, not an average, and alpha doesn't count. It serves only to compare places
// with each other.
float Brightness(const Color& color) {
  return color.r + color.g + color.b;
}

// Corners run from bottom left over top left and top right to bottom right, with the texture
// stretched once across the area. World y points up while picture rows count down, so an area with
// a large y appears in the first rows.
Quad Area(const Rect& rect, const Color& color) {
  return {{{{rect.x, rect.y}, {0, 0}, color},
           {{rect.x, rect.Top()}, {0, 1}, color},
           {{rect.Right(), rect.Top()}, {1, 1}, color},
           {{rect.Right(), rect.y}, {1, 0}, color}}};
}

// The background changes before every frame, so a Read that returned the picture of an earlier
// frame would show the previous colour and fail.
TEST_F(DrawingTest, FramesUnderWayKeepTheirPictures) {
  Graphics::Open(Graphics::Mode::Offscreen, {.width = 100, .height = 100, .hurried = true});
  Camera* camera = MakeFlatCamera();
  for (const Color& color : {kRed, kGreen, kBlue}) {
    camera->background = color;
    RunFrame(0, true);
    EXPECT_EQ(At(Graphics::Read(), 50, 50), color);
  }
  // Opens Graphics again with the suite's own settings. Without it the tests that follow would run
  // hurried too.
  SetUpTestSuite();
}

TEST_F(DrawingTest, WhatMovesOverAllOfThePictureGetsSmoothEdgesWhenItRests) {
  Graphics::Open(Graphics::Mode::Offscreen, {.width = 100, .height = 100, .hurried = true});
  MakeFlatCamera();
  Renderer* box = Make(MeshBuilder().Box({}, {80, 80, 1}).Build(), {}, kRed);
  // At the last place the box reaches from -39.5 to 40.5. Column 90 shows x from 40 to 41, so the
  // box covers half of it and its alpha should be about 0.5. A hard edge would give 0 or 1, both
  // outside the tolerance of 0.3.
  for (float x : {-3.f, -1.f, 0.5f}) {
    box->GetTransform()->SetPosition({x, 0, 0});
    RunFrame(0, true);
  }
  // Nothing moves in these frames, which gives the picture time to settle before it is read.
  for (int i = 0; i < 9; ++i) RunFrame(0, true);  // shadows come a little later
  EXPECT_NEAR(At(Graphics::Read(), 90, 50).a, 0.5f, 0.3f) << "a pixel that it half covers";
  SetUpTestSuite();
}

TEST_F(DrawingTest, ThroughTheLensAChangedPartLooksAsIfAllWereDrawnAnew) {
  Graphics::Open(Graphics::Mode::Offscreen, {.width = 800, .height = 600});
  Camera* camera = Object::Create("camera")->Add<Camera>();
  camera->GetTransform()->SetPosition({0, 4, -9});
  camera->GetTransform()->SetEuler({20, 0, 0});
  // Darkened creases and blur reach beyond the pixels of the thing that causes them, so redrawing
  // only the box's own pixels wouldn't be enough when it moves.
  camera->creases = 1;
  camera->focus = 9;
  camera->sharp = 0.5f;
  Make(MeshBuilder().Box({0, -0.5f, 5}, {20, 1, 30}).Build(), {}, {0.8f, 0.8f, 0.8f, 1});
  Renderer* box = Make(MeshBuilder().Box({}, {0.4f, 0.4f, 0.4f}).Build(), {}, kRed);
  // Small steps change only a little of the picture from frame to frame, and the last one leaves
  // the box where both compared pictures show it.
  for (float x : {-2.f, -1.9f, -1.8f, -1.7f}) {
    box->GetTransform()->SetPosition({x, 0.2f, 0});
    RunFrame(0, true);
  }
  const Image changed = Graphics::Read();
  // The angle of 50 changes the whole view, so nothing of the earlier frames can be kept when 60
  // comes. The second value must be the angle the camera had during the moves, or the two pictures
  // could not agree.
  for (float fieldOfView : {50.f, 60.f}) {
    camera->fieldOfView = fieldOfView;
    RunFrame(0, true);
  }
  // Compared byte for byte, without tolerance.
  EXPECT_TRUE(changed.pixels == Graphics::Read().pixels);
  SetUpTestSuite();
}

TEST_F(DrawingTest, SunShadowGlowAndTransparency) {
  Camera* camera = Object::Create("camera")->Add<Camera>();
  // From 20 units up at an angle of 40 degrees the camera sees 2 x 20 x tan(20), about 14.6 units
  // of ground. +x is to the right and +z towards the top of the picture.
  camera->GetTransform()->SetPosition({0, 20, 0});
  camera->GetTransform()->SetEuler({90, 0, 0});
  camera->fieldOfView = 40;
  camera->background = Color::Clear();
  auto* sun = Object::Create("sun")->Add<DirectionalLight>();
  sun->GetTransform()->SetEuler({45, 90, 0});  // from -x: shadows fall towards +x
  Make(MeshBuilder().Box({0, -0.5f, 0}, {10, 1, 10}).Build(), {}, {0.8f, 0.8f, 0.8f, 1});
  // The box reaches from the ground to a height of 2. With the sun at 45 degrees its shadow covers
  // x from 1 to 3, about columns 57 to 71, so column 65 is in shadow and column 30 in the sun.
  // Pixel (2, 2) lies beyond the ground, which is only 10 units wide.
  Renderer* box = Make(MeshBuilder().Box({0, 1, 0}, {2, 2, 2}).Build(), {}, kRed);

  Image picture = camera->TakePicture(100, 100);
  // A unit of the ground is about 7 pixels.
  Color sunny = At(picture, 30, 50), shady = At(picture, 65, 50), onBox = At(picture, 50, 50);
  EXPECT_EQ(At(picture, 2, 2).a, 0);
  EXPECT_EQ(sunny.a, 1);
  // The shadow need not be black, but the sunny ground has to be over 15 percent brighter.
  EXPECT_GT(Brightness(sunny), Brightness(shady) * 1.15f);
  EXPECT_GT(onBox.r, 0.7f);
  EXPECT_LT(onBox.g, 0.1f);

  box->Own().SetColor("_RimColor", kBlue);
  // The box now covers z from 2 to 4, around row 26 at the height of its top. The ground at column
  // 65 lies free and must be as bright as the sunny place measured before.
  box->GetTransform()->SetPosition({0, 0, 3});
  picture = camera->TakePicture(100, 100);
  EXPECT_NEAR(Brightness(At(picture, 65, 50)), Brightness(sunny), 0.03f) << "the shadow went along";
  EXPECT_GT(At(picture, 50, 26).b, 0.4f);

  sun->shadow = 0;
  // Turned upwards, the camera has neither ground nor box before it, so the picture must stay
  // empty.
  camera->GetTransform()->SetEuler({-90, 0, 0});
  EXPECT_EQ(At(camera->TakePicture(100, 100), 50, 50).a, 0);
}

TEST_F(DrawingTest, APictureTakenInRowsIsTheWholeOne) {
  Camera* camera = Object::Create("camera")->Add<Camera>();
  camera->GetTransform()->SetPosition({0, 20, 0});
  camera->GetTransform()->SetEuler({90, 0, 0});
  camera->fieldOfView = 40;
  Object::Create("sun")->Add<DirectionalLight>()->GetTransform()->SetEuler({45, 90, 0});
  Make(MeshBuilder().Box({0, -0.5f, 0}, {10, 1, 10}).Build(), {}, kGreen);
  Make(MeshBuilder().Box({0, 1, 0}, {2, 2, 2}).Build(), {1, 0, 2}, kRed);
  const Image whole = camera->TakePicture(80, 100);
  // The shadows are made ready once, before the first rows, and then serve all four parts.
  PrepareShadows(*camera);
  for (int top = 0; top < 100; top += 25) {
    const Image rows = TakeRows(*camera, 80, 100, top, 25);
    // Rows follow each other without gaps at 4 bytes a pixel, so 25 rows of 80 pixels are 8000
    // bytes and the part from row 25 is compared with the bytes from 8000 on.
    EXPECT_TRUE(std::equal(rows.pixels.begin(), rows.pixels.end(), whole.At(0, top))) << "from row " << top;
  }
}

TEST_F(DrawingTest, ALensDarkensCreasesAndSoftensWhatIsOutOfFocus) {
  Camera* camera = Object::Create("camera")->Add<Camera>();
  camera->GetTransform()->SetPosition({0, 0, -10});
  camera->fieldOfView = 40;
  // A step in a near wall, and far behind it one red wall beside a blue one.
  const MeshPtr box = MeshBuilder().Box({}, {1, 1, 1}).Build();
  // This part of the wall has its front at z = 0 and its top at y = 0. The lower box in the next
  // line stands half a unit further forward and ends at y = -2, which makes the crease.
  Make(box, {0, -2, 0.5f}, kGreen)->GetTransform()->SetLocalScale({8, 4, 1});
  Make(box, {0, -3, 0}, kGreen)->GetTransform()->SetLocalScale({8, 2, 1});
  Make(box, {-50, 50, 90}, kRed)->GetTransform()->SetLocalScale({100, 100, 1});
  Make(box, {50, 50, 90}, kBlue)->GetTransform()->SetLocalScale({100, 100, 1});
  // Taken before the lens settings change, from the same camera, so that only those settings can
  // make the two pictures differ.
  const Image plain = camera->TakePicture(200, 200);
  camera->creases = 1;
  camera->focus = 10;
  // The near wall is 9.5 to 10 units away and stays sharp around the focus of 10. The red and blue
  // walls, at about 100, are far out of it.
  camera->sharp = 5;
  const Image seen = camera->TakePicture(200, 200);
  // At 10 units a unit is about 27 pixels. Row 153 is on the wall just above the crease, which
  // starts near row 155, and row 125 is on its flat part. Row 98 is just above the wall's top edge
  // at row 100, and row 40 is well up on the far walls.
  constexpr int kStep = 153, kFlat = 125, kTop = 98, kFar = 40;
  EXPECT_LT(At(seen, 100, kStep).g, At(seen, 100, kFlat).g * 0.95f);
  EXPECT_GE(At(seen, 100, kFlat).g, At(plain, 100, kFlat).g);
  // Column 97 is still on the red wall, three pixels from where the blue one begins. Blue can get
  // there only through blur.
  EXPECT_EQ(At(plain, 97, kFar).b, 0);
  EXPECT_GT(At(seen, 97, kFar).b, 0.05f) << "the far edge is soft";
  EXPECT_NEAR(At(seen, 50, kTop).g, 0, 0.1f) << "what is sharp doesn't shine into it";
}

TEST_F(DrawingTest, MaterialsShowTheirProperties) {
  Camera* camera = MakeFlatCamera();
  auto* air = Object::Create("air")->Add<Ambience>();
  air->fogColor = kGreen;
  // Left half dark grey, right half transparent.
  Image image(2, 1);
  // 77 / 255 is about 0.3, the grey expected below. The right pixel is black with an alpha of 0,
  // so a look that ignores alpha shows black and one that respects it shows nothing.
  image.pixels = {77, 77, 77, 255, 0, 0, 0, 0};
  auto half = std::make_shared<Texture>(image, Texture::Filter::Sharp);
  Image palette(5, 1);
  for (int i = 0; i < 5; ++i) {
    // The left half's 77 / 255 = 0.3 falls at 0.3 x 5 = 1.5, in the second entry, and gives blue.
    // The right half's 0 falls in the first and gives red.
    palette.At(i, 0)[i == 1 ? 2 : 0] = 255;  // its second colour is blue
    palette.At(i, 0)[3] = 255;
  }
  auto lut = std::make_shared<Texture>(palette, Texture::Filter::Sharp);
  Image red(1, 1);
  red.pixels = {255, 0, 0, 128};
  auto veil = std::make_shared<Texture>(red, Texture::Filter::Sharp);
  // The red stays 1 beside an alpha of 128 / 255: colours in the picture are not multiplied by
  // their alpha.
  constexpr Color veiled{1, 0, 0, 128 / 255.0f};
  constexpr Color grey{0.3f, 0.3f, 0.3f, 1}, nothing = Color::Clear();
  using Set = std::function<void(Renderer&)>;
  // Both helpers return functions that copy their argument, because they run only later, in the
  // loop over the looks.
  auto on = [](const char* keyword) { return [=](Renderer& r) { r.Own().Switch(keyword, true); }; };
  auto turn = [](float yaw) { return [=](Renderer& r) { r.GetTransform()->SetEuler({0, yaw, 0}); }; };
  // Each row changes a new renderer with the half grey texture and names the colours expected on
  // its left and right. The rows must keep their order: "fog" changes the scene's air, not the
  // renderer, so the rows after it are drawn in full fog as well. In "two sides" the face is seen
  // from behind, which swaps left and right.
  struct {
    const char* name;
    Material::Shader shader;
    std::vector<Set> set;
    Color left, right;
  } looks[] = {
      {"texture", Material::Shader::Unlit, {}, grey, kBlack},
      {"holes", Material::Shader::Unlit, {on("_CUTOUT")}, grey, nothing},
      {"see-through", Material::Shader::Unlit, {on("_BLENDED")}, grey, nothing},
      {"half see-through",
       Material::Shader::Unlit,
       {on("_BLENDED"), [&](Renderer& r) { r.Own().SetTexture("_MainTex", veil); }},
       veiled,
       veiled},
      {"palette",
       Material::Shader::Unlit,
       {[&](Renderer& r) { r.Own().SetTexture("_LutTexture", lut); }},
       kBlue,
       kRed},
      {"moved texture",
       Material::Shader::Unlit,
       {[](Renderer& r) {
         // Half a tiling stretches the left half of the texture over the whole face. Column 70 is
         // about 0.75 across the face and reads the texture at about 0.38, still in the grey half.
         r.Own().SetTiling("_MainTex", {0.5f, 1}, {0, 0});
       }},
       grey,
       grey},
      {"light of its own",
       Material::Shader::Unlit,
       {[](Renderer& r) { r.Own().SetColor("_EmissionColor", kRed); }},
       {1, 0.3f, 0.3f, 1},
       kRed},
      {"from behind", Material::Shader::Unlit, {turn(180)}, nothing, nothing},
      {"two sides", Material::Shader::Unlit, {turn(180), on("_TWOSIDED")}, kBlack, grey},
      {"fog", Material::Shader::Lit, {[&](Renderer&) { air->fogEnd = 1; }}, kGreen, kGreen},
      {"mirrored",
       Material::Shader::Lit,
       {[](Renderer& r) {
         // Mirroring turns the order of the corners around, yet the face must not vanish as if
         // seen from behind. If it did, the picture would be empty there instead of the colour of
         // the fog.
         r.GetTransform()->SetLocalScale({-1, 1, 1});
       }},
       kGreen,
       kGreen},
      {"gloss", Material::Shader::Lit, {[](Renderer& r) { r.Own().SetFloat("_Gloss", 1); }}, kGreen, kGreen},
      {"hidden", Material::Shader::Hidden, {}, nothing, nothing},
  };
  MeshPtr face = MeshBuilder().Face({-40, -40, 0}, {-40, 40, 0}, {40, 40, 0}, {40, -40, 0}).Build();
  for (const auto& look : looks) {
    Renderer* renderer = Make(face, {}, Color::White());
    renderer->SetMaterial(std::make_shared<Material>(look.shader));
    // The common material and texture come before the row's own changes, since a row may replace
    // the texture again, as "half see-through" does.
    renderer->GetMaterial()->SetTexture("_MainTex", half);
    for (const Set& set : look.set) set(*renderer);
    Image picture = camera->TakePicture(100, 100);
    // The face covers columns 10 to 90, so 30 and 70 lie in the middle of its two halves.
    for (auto [x, color] : {std::pair{30, look.left}, {70, look.right}}) {
      Color found = At(picture, x, 50);
      EXPECT_NEAR(found.r, color.r, 0.02f) << look.name << " at " << x;
      EXPECT_NEAR(found.g, color.g, 0.02f) << look.name << " at " << x;
      EXPECT_NEAR(found.b, color.b, 0.02f) << look.name << " at " << x;
      EXPECT_EQ(found.a, color.a) << look.name << " at " << x;
    }
    // Otherwise this face would still be in the picture of the next look, at the same place.
    Destroy(renderer->Owner());
  }
}

TEST_F(DrawingTest, LightBrightensAndDarkensWhatItFallsOn) {
  const MeshPtr face = MeshBuilder().Face({-40, -40, 0}, {-40, 40, 0}, {40, 40, 0}, {40, -40, 0}).Build();
  // The face at -1 is nearer to the camera at z = -50 and is the only one with the light switched
  // on. The result is twice the product of both colours: 2 x 0.3 x 1 = 0.6, 2 x 0.4 x 0.5 = 0.4
  // and 2 x 0.6 x 0.25 = 0.3. A light of 0.5 thus changes nothing, more brightens and less
  // darkens.
  for (const auto& [z, color] : {std::pair{0.0f, Color{0.3f, 0.4f, 0.6f, 1}}, {-1.0f, {1, 0.5f, 0.25f, 1}}}) {
    Renderer* renderer = Make(face, {0, 0, z}, color);
    renderer->SetMaterial(std::make_shared<Material>(Material::Shader::Unlit));
    renderer->Own().Switch("_LIGHT", z < 0);
  }
  const Color found = At(MakeFlatCamera()->TakePicture(100, 100), 50, 50);
  EXPECT_NEAR(found.r, 0.6f, 0.02f);
  EXPECT_NEAR(found.g, 0.4f, 0.02f);
  EXPECT_NEAR(found.b, 0.3f, 0.02f);
  EXPECT_EQ(found.a, 1);
}

TEST_F(DrawingTest, DrawingOnlyWhatChangedGivesTheWholePicture) {
  Graphics::Resize(500, 400);
  Camera* camera = Object::Create("camera")->Add<Camera>();
  camera->fieldOfView = 30;
  camera->GetTransform()->SetPosition({0, 30, -30});
  camera->GetTransform()->LookAt({});
  auto* sun = Object::Create("sun")->Add<DirectionalLight>();
  const Vector3 noon(50, 30, 0);
  sun->GetTransform()->SetEuler(noon);
  // The box stands on its origin, so things placed at y = 0 rest on the ground, which is one unit
  // high and starts at -1.
  MeshPtr box = MeshBuilder().Box({0, 0.5f, 0}, {1, 1, 1}).Build();
  Make(box, {0, -1, 0}, Color::White())->GetTransform()->SetLocalScale({40, 1, 40});
  for (float x : {-12.0f, 12.0f}) {  // they keep the shadow map as wide as it is
    for (float z : {-12.0f, 12.0f}) Make(box, {x, 0, z}, kRed)->GetTransform()->SetLocalScale({1, 2, 1});
  }
  // A fixed seed repeats the same changes in each run, so a failing round can be found again.
  Random random(5);
  std::vector<Renderer*> things;
  auto place = [&] { return Vector3(random.Float(-8, 8), 0, random.Float(-8, 8)); };
  // Every ninth thing, starting with the first, is see-through, so kept and redrawn parts have to
  // agree under blending too.
  for (int i = 0; i < 40; ++i) things.push_back(Make(box, place(), i % 9 ? kRed : kGreen.WithAlpha(0.5f)));
  for (int round = 0; round < 20; ++round) {
    for (int frame = 0; frame < 3; ++frame) {
      // A reference into the list, because the last case puts a new renderer in place of the
      // destroyed one. A copy would leave a dead pointer there for later frames.
      Renderer*& thing = things[static_cast<size_t>(random.Int(0, 40))];
      switch (random.Int(0, 4)) {
        case 0:
          thing->GetTransform()->SetPosition(place());
          break;
        case 1:
          thing->Own().SetColor("_RimColor", {0, 0, 1, random.Float()});
          break;
        case 2:
          // Hidden things stay in the list and may be moved, coloured or shown again later.
          thing->SetActive(!thing->Owner()->IsActiveSelf());
          break;
        default:
          Destroy(thing->Owner());
          thing = Make(box, place(), kBlue);
      }
      RunFrame(0.1f, true);
    }
    Image inParts = Graphics::Read();
    // Another direction of the sun changes light and shadows throughout the scene, and turning it
    // back does so again. The second frame shows the same scene as the one read above, but drawn
    // as a whole.
    sun->GetTransform()->SetEuler({50, 90, 0});
    RunFrame(0.1f, true);
    sun->GetTransform()->SetEuler(noon);
    RunFrame(0.1f, true);
    Image whole = Graphics::Read();
    int different = 0;
    for (size_t i = 0; i < whole.pixels.size(); ++i) {
      // The bytes become int before the subtraction, so the difference can be negative without
      // wrapping around. Up to 3 steps of 255 are allowed for rounding.
      if (std::abs(whole.pixels[i] - inParts.pixels[i]) > 3) ++different;
    }
    ASSERT_EQ(different, 0) << "round " << round;
  }
  Graphics::Resize(100, 100);
}

TEST_F(DrawingTest, EqualMeshesShareACall) {
  Camera* camera = MakeFlatCamera();
  MeshPtr box = MeshBuilder().Box({}, {4, 4, 4}).Build();
  for (int i = 0; i < 100; ++i) {
    // Boxes stand 8 pixels apart from -36 to 36. The first is at (-36, -36), which is pixel (14,
    // 86), and is green. The second is at column 22 and is red, so a shared call has to keep the
    // colours apart.
    Make(box, {static_cast<float>(i % 10) * 8 - 36, static_cast<float>(i / 10) * 8 - 36, 0},
         i % 2 ? kRed : kGreen);
  }
  RunFrame(0.1f, true);
  EXPECT_LE(Graphics::DrawCalls(), 4);  // for the shadows, the picture, its smooth edges and their copy
  Image picture = Graphics::Read();
  EXPECT_GT(At(picture, 14, 86).g, 0.4f);
  EXPECT_GT(At(picture, 22, 86).r, 0.4f);
  camera->SetEnabled(false);
}

TEST_F(DrawingTest, ClipsAndMasksCutQuads) {
  const Rect all{-50, -50, 100, 100};
  // The batches act in order. The first push marks the lower right quarter, the second the columns
  // from 75 on, and depth 2 draws only where both overlap. Each pop repeats the shape of its push,
  // last one first. The masks' own red must not show: (90, 10) lies in the second shape alone and
  // stays blue.
  Image picture = Draw({
      {.quads = {Area(all, kBlue)}},
      {.clip = Rect{-50, 0, 25, 50}, .quads = {Area(all, kRed)}},
      {.mask = QuadBatch::Mask::Push, .quads = {Area({0, -50, 50, 50}, kRed)}},
      {.mask = QuadBatch::Mask::Push, .quads = {Area({25, -50, 50, 100}, kRed)}},
      {.maskDepth = 2, .quads = {Area(all, kGreen)}},
      {.mask = QuadBatch::Mask::Pop, .quads = {Area({25, -50, 50, 100}, kRed)}},
      {.maskDepth = 1, .quads = {Area({0, -50, 10, 100}, kBlack)}},
      {.mask = QuadBatch::Mask::Pop, .quads = {Area({0, -50, 50, 50}, kRed)}},
      {.quads = {Area({-50, -50, 10, 10}, kRed.WithAlpha(0.5f))}},
  });
  struct {
    int x, y;
    Color color;
  } expected[] = {
      {10, 10, kRed},
      {30, 10, kBlue},  // clipped at a quarter of the width
      {90, 90, kGreen},
      {40, 90, kBlue},
      {90, 10, kBlue},
      {20, 60, kBlue},  // only where both shapes are
      {5, 45, kRed},
      {55, 90, kBlack},
      {55, 10, kBlue},  // one shape is left
      {2, 97, {0.5f, 0, 0.5f, 1}},
  };
  for (const auto& [x, y, color] : expected) {
    Color found = At(picture, x, y);
    EXPECT_NEAR(found.r, color.r, 0.01f) << x << ", " << y;
    EXPECT_NEAR(found.g, color.g, 0.01f) << x << ", " << y;
    EXPECT_NEAR(found.b, color.b, 0.01f) << x << ", " << y;
  }
}

TEST_F(DrawingTest, EffectsChangeThePicture) {
  // Grey is the orange without its colour, about 0.3 x 1 + 0.59 x 0.5. Dim is the ground under
  // each effect and shows wherever the effect lets it through.
  constexpr Color orange{1, 0.5f, 0, 1}, grey{0.59f, 0.59f, 0.59f, 1}, dim{0.2f, 0.2f, 0.2f, 1};
  using Set = std::function<void(Material&)>;
  auto blend = [](float from, float to) {
    return [=](Material& m) {
      m.SetFloat("_SrcBlend", from);
      m.SetFloat("_DstBlend", to);
    };
  };
  // The sharp filter keeps the two sides purely black and white where they are sampled, and 0.5
  // lies between them.
  auto half = [](const char* map) {  // left side black, right side white
    return [=](Material& m) {
      Image image(2, 1);
      image.pixels = {0, 0, 0, 255, 255, 255, 255, 255};
      m.SetTexture(map, std::make_shared<Texture>(image, Texture::Filter::Sharp));
      m.SetFloat("_Dissolve", 0.5f);
    };
  };
  // The expected colours include the dim ground where the effect mixes with it. ALPHAADDITIVE_ON
  // adds it to the orange: 1 + 0.2 stops at 1, 0.5 + 0.2 = 0.7 and 0 + 0.2 = 0.2.
  struct {
    const char* keyword;
    Set set;
    Color left, right;
  } effects[] = {
      {"", {}, orange, orange},
      {"DESATURATE_ON", {}, grey, grey},
      {"MASK_ON", half("_MaskMap"), dim, orange},
      {"DISSOLVE_ON", half("_DissolveMap"), dim, orange},
      {"PANNING_ON", {}, orange, orange},
      {"WARP_ON", half("_WarpMap"), orange, orange},
      {"ALPHAADDITIVE_ON", blend(5, 1), {1, 0.7f, 0.2f, 1}, {1, 0.7f, 0.2f, 1}},
      {"ALPHAPREMULT_ON", blend(1, 10), orange, orange},
      {"ALPHACUTOFF_ON", blend(1, 0), orange, orange},
      {"ALPHADITHER_ON", blend(1, 0), orange, orange},
      {"COLORSCREEN_ON", {}, Color::White(), Color::White()},
      {"COLOROVERLAY_ON", {}, {1, 1, 0, 1}, {1, 1, 0, 1}},
  };
  Image image(1, 1);
  image.pixels = {255, 128, 0, 255};
  auto texture = std::make_shared<Texture>(image);
  const Rect all{-50, -50, 100, 100};
  for (const auto& effect : effects) {
    // A new material for each row, so no keyword or number of one effect reaches the next.
    auto material = std::make_shared<Material>(Material::Shader::Effect);
    if (*effect.keyword) material->Switch(effect.keyword, true);
    // Calling an empty std::function throws, so rows without a setter are left out here.
    if (effect.set) effect.set(*material);
    Image picture = Draw({{.quads = {Area(all, dim)}},
                          {.texture = texture, .material = material, .quads = {Area(all, Color::White())}}});
    for (auto [x, color] : {std::pair{25, effect.left}, {75, effect.right}}) {
      Color found = At(picture, x, 50);
      EXPECT_NEAR(found.r, color.r, 0.02f) << effect.keyword;
      EXPECT_NEAR(found.g, color.g, 0.02f) << effect.keyword;
      EXPECT_NEAR(found.b, color.b, 0.02f) << effect.keyword;
      EXPECT_EQ(found.a, 1) << effect.keyword;
    }
  }
}

TEST_F(DrawingTest, SpritesShareATextureAndHideBehindMasks) {
  Camera* camera = MakeFlatCamera();
  SpriteAtlas atlas;
  auto make = [&](const Color& top, const Color& bottom) {
    Image image(40, 40);
    for (int y = 0; y < 40; ++y) {
      for (int x = 0; x < 40; ++x) {
        const Color& color = y < 20 ? top : bottom;
        uint8_t* pixel = image.At(x, y);
        pixel[0] = static_cast<uint8_t>(color.r * 255);
        pixel[1] = static_cast<uint8_t>(color.g * 255);
        pixel[2] = static_cast<uint8_t>(color.b * 255);
        pixel[3] = 255;
      }
    }
    return atlas.Add(image, "test");
  };
  SpritePtr first = make(kRed, kGreen), second = make(kBlue, kBlue);
  // Both pictures must land on one texture, or drawing the two sprites could not share it.
  EXPECT_EQ(first->texture, second->texture);
  // The first and last pixels are looked at because there a shifted area or a neighbour on the
  // atlas would show first.
  const Image alone = TakeOut(*first);
  EXPECT_EQ(At(alone, 0, 0), kRed);
  EXPECT_EQ(At(alone, alone.width - 1, 39), kGreen);

  auto* shown = Object::Create("shown")->Add<SpriteRenderer>();
  shown->sprite = first;
  shown->pixelsPerUnit = 1;
  shown->size = {80, 80};
  auto* mask = Object::Create("mask")->Add<SpriteRenderer>();
  mask->sprite = second;
  mask->pixelsPerUnit = 1;
  // At one pixel a unit the mask covers 40 x 40 units around (20, 0), which is columns 50 to 89
  // and rows 30 to 69. Pixel (70, 50) is inside and (85, 20) just above it.
  mask->GetTransform()->SetPosition({20, 0, 0});
  // Switched off, the mask isn't drawn itself but must still hide what is behind it. Drawn, it
  // would leave blue at (70, 50).
  mask->SetEnabled(false);
  shown->hiddenBy = mask;
  Image picture = camera->TakePicture(100, 100);
  EXPECT_EQ(At(picture, 20, 20), kRed);
  EXPECT_EQ(At(picture, 20, 80), kGreen);
  EXPECT_EQ(At(picture, 70, 50).a, 0);
  EXPECT_EQ(At(picture, 85, 20), kRed);
}

TEST_F(DrawingTest, PicturesThatComeAgainTakeNoNewPlaceOnTheAtlas) {
  // Serves one encoded picture from memory, so the test needs no file on disk.
  class OneIcon : public AssetSet {
    std::vector<std::string> Files() const override { return {"icon.png"}; }
    std::optional<std::string> Read(std::string_view) const override { return EncodePng(Image(8, 8)); }
  } set;
  // The area is copied and the sprite pointer let go at once, so nothing here holds the sprite
  // when FreeUnused runs.
  const Rect place = set.FindSprite("icon")->area;
  set.FreeUnused();
  EXPECT_EQ(set.FindSprite("icon")->area, place);
}

TEST_F(DrawingTest, PhotoShowsItsFrameWhetherThatIsDrawnOrNot) {
  Camera* camera = MakeFlatCamera();
  camera->background = kBlue;
  Renderer* thing = Make(MeshBuilder().Box({}, {20, 20, 2}).Build(), {}, kRed);
  for (bool isDrawn : {true, false}) {
    thing->GetTransform()->SetPosition({-25, 25, 0});
    // The photo is asked for before the frame runs and belongs to that frame, even if the frame
    // itself isn't drawn. The thing then moves from pixel (25, 25) to (75, 75), so a photo taken
    // too late would show it at the wrong place.
    const TexturePtr photo = SnapPhoto(*camera);
    RunFrame(0.016f, isDrawn);
    thing->GetTransform()->SetPosition({25, -25, 0});
    RunFrame(0.016f, true);
    const Image picture = photo->Read();
    EXPECT_GT(At(picture, 25, 25).r, 0.5f) << isDrawn;
    EXPECT_EQ(At(picture, 75, 75), kBlue) << isDrawn;
  }
}

}  // namespace
}  // namespace engine
