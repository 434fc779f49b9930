// Heads of animals, as squads carry them.
#include <cmath>

#include "contentbuilder/art/clay/Common.h"

namespace content::things {

using namespace clay;

namespace {

// Builds ten animal heads from clay solids and lists them by name. Each animal's function adds
// coloured parts to the model it is handed, draws flat markings on them and sets how far the pose
// is turned. Most keep the head as a solid of its own, since Front probes it to find where an eye
// must sit. Parts go in before the markings that lie on them, and that order has to be kept. The
// helpers for eyes, ears and smiles come first, and the table at the end ties names to functions.
constexpr auto kDark = "#33231E", kNose = "#4A2F2A";

// Where a head is met by whoever comes from the front.
Vector3 Front(const Solid& head, Vector2 at) {
  Vector3 point{at, 1.4f};
  // Walks back towards the head by nine tenths of the distance the solid reports, which leaves a
  // margin where blends make that distance inexact. With a flat front at z 0.64 the point goes
  // from 1.4 to 0.716, then to about 0.648. Nothing checks for a hit: beside the head the point
  // just runs on backwards, so the place asked for must lie within the head's outline.
  for (int i = 0; i < 40; ++i) point.z -= head(point) * 0.9f;
  return point;
}

void AddEyes(Model& m, const Solid& head, Vector2 at, float size = 0.17f) {
  // A loop instead of Mirrored, because the glints have to fall on the same side of both eyes, as
  // if from one lamp.
  for (float side : {-1.f, 1.f}) {
    const Vector3 eye = Front(head, {side * at.x, at.y});
    // Sunk by 0.02, so that the flat egg is bedded in the head and does not merely touch it. At
    // the usual size of 0.17 its half axes are about 0.13, 0.18 and 0.085.
    m.Add(kDark, Glass, Egg(eye - Vector3{0, 0, 0.02f}, Vector3{0.78f, 1.06f, 0.5f} * size));
    m.Add("#FFFFFF", Glow,
          Join(Ball(eye + Vector3{-0.24f, 0.42f, 0.3f} * size, 0.27f * size),
               Ball(eye + Vector3{0.26f, -0.42f, 0.34f} * size, 0.13f * size)));
  }
}

// Below a nose.
Solid Smile(Vector2 at, float wide) {
  std::vector<Vector2> line;
  // Seventeen points of a parabola. The corners lie at the given height and the middle hangs 0.55
  // of the width below it: for -0.32 and 0.15 the lowest point is at about -0.40.
  for (int i = -8; i <= 8; ++i)
    line.push_back(at + Vector2{float(i) / 8, std::pow(std::abs(float(i)) / 8, 2.f) * 0.55f - 0.55f} * wide);
  return Stroke(line, 0.03f);
}

// Both of a pair, and what is within them.
void AddEars(Model& m, const char* color, const char* within, const Solid& ear, const Solid& inner) {
  // Callers describe one ear of the pair. The inner solid must stand out in front of the ear, or
  // it is buried there and its colour does not show.
  m.Add(color, Skin, Mirrored(ear));
  m.Add(within, Skin, Mirrored(inner));
}

Solid PointedEar(Vector2 from, Vector2 to, float wide) {
  // At right angles to the ear's axis, so that the base is twice as broad as the width given. From
  // (0.5, 0.42) to (0.74, 1.12) with 0.3 it is about (0.28, -0.10). The two ends must differ, or
  // the length divides by zero.
  const Vector2 across = Vector2{to.y - from.y, from.x - to.x} * (wide / (to - from).Length());
  return Plate(Outline({from + across, to, from - across}, 0.09f), 0.14f, 0.08f);
}

void Fox(Model& m, Pose& pose) {
  const Solid head = Join(Egg({0, 0.06f, 0}, {0.78f, 0.66f, 0.56f}),
                          Mirrored(Rod({0.3f, -0.12f, 0}, {0.98f, -0.3f, 0}, 0.42f, 0.05f)), 0.12f);
  // The inner ear is as thick as the outer one but moved forward by 0.06, and by that much it
  // stands out.
  AddEars(m, "#F4812F", "#4A3728", PointedEar({0.5f, 0.42f}, {0.74f, 1.12f}, 0.3f),
          Moved(PointedEar({0.53f, 0.5f}, {0.7f, 0.96f}, 0.14f), {0, 0, 0.06f}));
  m.Add("#F4812F", Skin, head);
  m.Draw(kPaper,
         Mirrored(Outline({{-0.1f, -0.16f}, {0.34f, -0.1f}, {1.1f, -0.26f}, {0.9f, -0.9f}, {-0.1f, -0.9f}},
                          0.06f)),
         0.02f);
  m.Add(kPaper, Skin,
        Join(Egg({0, -0.3f, 0.4f}, {0.3f, 0.24f, 0.3f}), Egg({0, -0.28f, 0.6f}, {0.16f, 0.14f, 0.2f}), 0.1f));
  m.Draw(kNose, Smile({0, -0.32f}, 0.15f));
  m.Add(kNose, Enamel, Egg({0, -0.2f, 0.78f}, {0.12f, 0.09f, 0.09f}));
  AddEyes(m, head, {0.36f, 0.1f});
  pose.turn = 14;
}

void Cat(Model& m, Pose& pose) {
  const Solid head = Egg({0, 0, 0}, {0.92f, 0.76f, 0.6f});
  AddEars(m, "#8C97A8", "#FFB3B8", PointedEar({0.52f, 0.4f}, {0.74f, 1.06f}, 0.32f),
          Moved(PointedEar({0.55f, 0.5f}, {0.7f, 0.9f}, 0.16f), {0, 0, 0.06f}));
  m.Add("#8C97A8", Skin, head);
  m.Draw("#E8A0A8", Mirrored(Circle({0.6f, -0.24f}, 0.17f)), 0.14f);
  for (float x : {-0.2f, 0.f, 0.2f}) m.Draw("#667084", Field({x, 0.66f}, {0.045f, 0.22f}, 0.04f), 0.02f);
  m.Add(kPaper, Skin,
        Join(Mirrored(Egg({0.16f, -0.3f, 0.5f}, {0.22f, 0.17f, 0.16f})),
             Egg({0, -0.4f, 0.46f}, {0.15f, 0.14f, 0.12f}), 0.04f));
  // Two arcs, each 0.11 to either side of its centre: one runs from -0.22 to 0 and the other from
  // 0 to 0.22, so they meet in a point under the nose.
  m.Draw(kNose, Join(Smile({-0.11f, -0.28f}, 0.11f), Smile({0.11f, -0.28f}, 0.11f)));
  m.Add("#FF8FA0", Enamel, Egg({0, -0.17f, 0.64f}, {0.1f, 0.07f, 0.07f}));
  AddEyes(m, head, {0.4f, 0.08f}, 0.21f);
  pose.turn = 14;
}

void Bear(Model& m, Pose& pose) {
  const Solid head = Egg({0, -0.06f, 0}, {0.9f, 0.8f, 0.62f});
  AddEars(m, "#A9683C", "#E7B88A", Egg({0.66f, 0.62f, -0.06f}, {0.3f, 0.3f, 0.18f}),
          Egg({0.66f, 0.61f, 0.08f}, {0.17f, 0.17f, 0.09f}));
  m.Add("#A9683C", Skin, head);
  m.Draw("#E07A5C", Mirrored(Circle({0.6f, -0.2f}, 0.17f)), 0.14f);
  m.Add("#F3D3AC", Skin, Egg({0, -0.32f, 0.46f}, {0.38f, 0.28f, 0.26f}));
  m.Draw(kNose, Smile({0, -0.34f}, 0.19f));
  m.Add(kNose, Enamel, Egg({0, -0.18f, 0.7f}, {0.15f, 0.1f, 0.08f}));
  AddEyes(m, head, {0.36f, 0.1f}, 0.18f);
  pose.turn = 14;
}

void Owl(Model& m, Pose& pose) {
  const Solid head = Join(Egg({0, -0.06f, 0}, {0.84f, 0.88f, 0.6f}),
                          Mirrored(Rod({0.44f, 0.5f, 0}, {0.76f, 0.96f, 0}, 0.24f, 0.06f)), 0.14f);
  m.Add("#8A5FC4", Skin, head);
  m.Draw("#F0DDBC", Circle({0, -0.8f}, 0.42f), 0.02f);
  m.Add(kPaper, Skin, Mirrored(Disc({0.35f, 0.14f, 0.5f}, 0.37f, 0.14f, 0.08f)));
  m.Add(kGold, Skin, Rod({0, 0, 0.68f}, {0, -0.26f, 0.72f}, 0.14f, 0.04f));
  // Never added to the model; it only gives AddEyes something to probe. It has the height, depth
  // and thickness of the discs drawn above, but is wide and without a rounded rim, so both eyes
  // come to rest on one even plane.
  const Solid discs = Disc({0, 0.14f, 0.5f}, 2, 0.14f, 0);
  AddEyes(m, discs, {0.31f, 0.14f}, 0.235f);
  pose.turn = 14;
}

void Bee(Model& m, Pose& pose) {
  const Solid body = Egg({0, -0.1f, 0}, {0.92f, 0.66f, 0.6f});
  m.Add("#D6EEFB", Skin,
        Turned(Egg({-0.16f, 0.8f, -0.1f}, {0.3f, 0.48f, 0.1f}), {0, 0, 16}, {-0.1f, 0.4f, 0}));
  m.Add("#EAF7FF", Skin, Turned(Egg({0.3f, 0.76f, 0}, {0.3f, 0.46f, 0.1f}), {0, 0, -24}, {0.2f, 0.4f, 0}));
  m.Add(kGold, Skin, body);
  // The stripes are far taller than the body, which therefore bounds them. They cover x from 0 to
  // 0.24 and from 0.44 to 0.68, leaving the left end free for the face.
  for (float x : {0.12f, 0.56f}) m.Draw(kInk, Field({x, 0}, {0.12f, 2}), 0.02f);
  m.Add(kInk, Skin,
        Join(Rod({-0.5f, 0.36f, 0.1f}, {-0.74f, 0.8f, 0.1f}, 0.05f), Ball({-0.76f, 0.84f, 0.1f}, 0.09f)));
  m.Add(kInk, Skin, Rod({0.86f, -0.12f, 0}, {1.14f, -0.16f, 0}, 0.12f, 0.03f));
  // The bee flies to the left and is seen from its side, so it gets one eye by hand instead of a
  // pair from AddEyes.
  const Vector3 eye = Front(body, {-0.5f, 0});
  m.Add(kDark, Glass, Egg(eye, {0.12f, 0.17f, 0.08f}));
  m.Add("#FFFFFF", Glow, Ball(eye + Vector3{-0.04f, 0.07f, 0.06f}, 0.04f));
  m.Add("#FF9A8C", Skin, Egg(Front(body, {-0.3f, -0.24f}) - Vector3{0, 0, 0.03f}, {0.1f, 0.07f, 0.05f}));
  pose.turn = 14;
}

void Dog(Model& m, Pose& pose) {
  const Solid head =
      Join(Egg({0, 0.12f, 0}, {0.78f, 0.72f, 0.58f}), Egg({0, -0.34f, 0.1f}, {0.56f, 0.42f, 0.5f}), 0.2f);
  m.Add("#F2D2A2", Skin, head);
  m.Draw("#FF9F8C", Mirrored(Circle({0.5f, -0.16f}, 0.15f)), 0.12f);
  // Not mirrored: the patch surrounds one eye only. That eye, at (0.34, 0.18), is about 0.14 from
  // the centre of a circle of 0.36.
  m.Draw("#B9764A", Circle({0.42f, 0.3f}, 0.36f), 0.02f);
  m.Add("#9A5D38", Skin,
        Mirrored(Join(Egg({0.84f, 0.3f, 0.02f}, {0.22f, 0.3f, 0.2f}),
                      Egg({0.92f, -0.14f, 0.06f}, {0.24f, 0.46f, 0.16f}), 0.12f)));
  m.Add(kPaper, Skin, Egg({0, -0.34f, 0.5f}, {0.34f, 0.26f, 0.2f}));
  m.Add(kNose, Enamel, Egg({0, -0.18f, 0.68f}, {0.17f, 0.12f, 0.1f}));
  m.Add("#FF7F86", Skin, Egg({0, -0.66f, 0.52f}, {0.14f, 0.2f, 0.08f}));
  AddEyes(m, head, {0.34f, 0.18f}, 0.18f);
  pose.turn = 14;
}

void Rabbit(Model& m, Pose& pose) {
  const Solid head = Egg({0, -0.34f, 0}, {0.76f, 0.66f, 0.56f});
  // The outer ear is 0.2 thick at its foot and the inner one lies 0.2 further forward, so about
  // half of the inner rod shows.
  AddEars(m, kPaper, "#FFB3B8", Rod({0.3f, 0.1f, 0}, {0.44f, 0.94f, 0}, 0.2f, 0.22f),
          Scaled(Rod({0.32f, 0.24f, 0.2f}, {0.44f, 0.92f, 0.2f}, 0.09f, 0.11f), {1, 1, 1}));
  m.Add(kPaper, Skin, head);
  m.Draw("#FFC9C6", Mirrored(Circle({0.5f, -0.5f}, 0.16f)), 0.1f);
  m.Draw(kNose, Join(Smile({-0.11f, -0.54f}, 0.11f), Smile({0.11f, -0.54f}, 0.11f)));
  m.Add("#FF8FA0", Enamel, Egg({0, -0.42f, 0.56f}, {0.11f, 0.08f, 0.07f}));
  m.Add("#FFFFFF", Skin, Box({0, -0.72f, 0.46f}, {0.12f, 0.12f, 0.06f}, 0.04f));
  AddEyes(m, head, {0.32f, -0.2f}, 0.18f);
  pose.turn = 14;
}

void Lion(Model& m, Pose& pose) {
  // Around repeats about the upright axis, so the twelve tufts are first set in a lying ring and
  // then tipped to face the front. Each reaches 0.76 + 0.32 = 1.08 from the middle; the disc added
  // next fills the hole.
  m.Add("#D9782B", Skin, Turned(Around(Egg({0, 0, 0.76f}, {0.27f, 0.2f, 0.32f}), 12), {-90, 0, 0}));
  m.Add("#D9782B", Skin, Disc({}, 0.8f, 0.16f, 0.1f));
  // Kept apart from the ears, which are joined to it only for the part, so the eyes are placed on
  // the plain face.
  const Solid head = Egg({0, -0.02f, 0.14f}, {0.68f, 0.64f, 0.48f});
  m.Add("#FFC65A", Skin, Join(head, Mirrored(Ball({0.52f, 0.5f, 0.16f}, 0.17f)), 0.04f));
  m.Draw("#FF8F6A", Mirrored(Circle({0.46f, -0.16f}, 0.14f)), 0.12f);
  m.Add(kPaper, Skin,
        Join(Mirrored(Egg({0.14f, -0.28f, 0.56f}, {0.2f, 0.16f, 0.14f})),
             Egg({0, -0.4f, 0.5f}, {0.15f, 0.14f, 0.12f}), 0.05f));
  m.Draw(kNose, Join(Smile({-0.12f, -0.26f}, 0.12f), Smile({0.12f, -0.26f}, 0.12f)));
  m.Add(kNose, Enamel, Egg({0, -0.14f, 0.66f}, {0.15f, 0.1f, 0.08f}));
  AddEyes(m, head, {0.29f, 0.1f}, 0.16f);
  pose.turn = 14;
}

void Frog(Model& m, Pose& pose) {
  const Solid head = Egg({0, -0.22f, 0}, {0.98f, 0.66f, 0.6f});
  m.Add("#6BBF4F", Skin, Join(head, Mirrored(Ball({0.5f, 0.38f, 0.06f}, 0.32f)), 0.1f));
  m.Draw("#DDF0B4", Circle({0, -1.12f}, 0.66f), 0.03f);
  m.Draw("#F2A08A", Mirrored(Circle({0.7f, -0.2f}, 0.15f)), 0.12f);
  // What two circles share: the upper one ends at -0.58 and the lower one begins at -0.22, which
  // leaves a lens between these heights. Growing it by 0.03 also softens the sharp corners.
  const Solid mouth = Grown(Meet(Circle({0, -0.12f}, 0.46f), Circle({0, -1.02f}, 0.8f)), 0.03f);
  m.Draw("#8A2F3A", mouth, 0.015f);
  // Meeting the mouth keeps the tongue from spilling over the lip. It has to be drawn after the
  // mouth that it lies in.
  m.Draw("#FF8A7A", Meet(mouth, Circle({0, -0.72f}, 0.24f)), 0.02f);
  // These eyes sit on the bulges at fixed places, without Front. Whoever moves the bulges has to
  // move all three parts here too.
  for (float side : {-1.f, 1.f}) {
    m.Add(kPaper, Skin, Ball({side * 0.5f, 0.42f, 0.2f}, 0.25f));
    m.Add(kDark, Glass, Egg({side * 0.48f, 0.42f, 0.4f}, {0.13f, 0.16f, 0.08f}));
    m.Add("#FFFFFF", Glow, Ball({side * 0.48f - 0.05f, 0.49f, 0.47f}, 0.04f));
  }
  pose.turn = 14;
}

void Penguin(Model& m, Pose& pose) {
  const Solid head = Egg({0, 0, 0}, {0.84f, 0.88f, 0.6f});
  m.Add("#3D5A80", Skin, head);
  m.Draw(kPaper, Join(Mirrored(Circle({0.32f, 0.1f}, 0.36f)), Circle({0, -0.42f}, 0.6f), 0.1f), 0.01f);
  m.Draw("#FFB9B0", Mirrored(Circle({0.46f, -0.2f}, 0.13f)), 0.08f);
  m.Add("#FF9A3C", Skin, Scaled(Rod({0, -0.12f, 0.5f}, {0, -0.2f, 0.86f}, 0.17f, 0.05f), {1.2f, 0.9f, 1}));
  AddEyes(m, head, {0.3f, 0.14f}, 0.17f);
  pose.turn = 14;
}

// Nothing here uses this object by name; constructing it hands over the table. The names are keys,
// so each may stand here once.
const Things animals{{{"fox", Fox},
                      {"cat", Cat},
                      {"bear", Bear},
                      {"owl", Owl},
                      {"bee", Bee},
                      {"dog", Dog},
                      {"rabbit", Rabbit},
                      {"lion", Lion},
                      {"frog", Frog},
                      {"penguin", Penguin}}};

}  // namespace
}  // namespace content::things
