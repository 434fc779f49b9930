/*
 * Turns points into a ribbon of quads that faces the camera, one quad for each stretch between
 * neighbours. AddQuads takes the points to world space, closes the loop if asked to, finds a
 * sideways offset at each point and adds a single batch. The result depends on the camera given
 * and nothing is kept between calls.
 */
#include "engine/render/LineRenderer.h"

#include "engine/assets/Assets.h"
#include "engine/render/Camera.h"
#include "engine/scene/Transform.h"

namespace engine {

DESCRIBE(LineRenderer) {
  Field("points", &LineRenderer::points);
  Field("width", &LineRenderer::width);
  Field("endWidth", &LineRenderer::endWidth);
  Field("color", &LineRenderer::color);
  Field("endColor", &LineRenderer::endColor);
  Field("closed", &LineRenderer::closed);
  Field("texture", &LineRenderer::texture);
  Field("material", &LineRenderer::material);
}

Bounds LineRenderer::LocalBounds() const {
  if (points.empty()) return {};
  Bounds bounds{points[0], points[0]};
  for (const Vector3& point : points) bounds.Include(point);
  // Room on all sides, as the camera decides which way the ribbon turns. An endWidth below 0 loses
  // to width here.
  float widest = std::max(width, endWidth) / 2;
  Vector3 around(widest, widest, widest);
  return {bounds.min - around, bounds.max + around};
}

void LineRenderer::AddQuads(const Camera& camera, std::vector<QuadBatch>& batches) const {
  std::vector<Vector3> path;
  for (const Vector3& point : points) path.push_back(GetTransform()->ToWorld(point));
  // Repeating the first point adds the closing stretch: 4 points make a path of 5, and so 4 quads.
  // Two points stay open, as the way back would cover the way there.
  if (closed && path.size() > 2) path.push_back(path.front());
  if (path.size() < 2) return;

  View view = camera.GetView();
  float lastWidth = endWidth < 0 ? width : endWidth;
  Color lastColor = endColor.a < 0 ? color : endColor;
  auto across = [&](size_t i) {  // half the line's width at a point, square to it and to the line of sight
    // At an open end the point stands in for its missing neighbour. In a closed path the first and
    // last entries are the same point, so its neighbours are the second and the last but one, and
    // the ribbon's ends join.
    Vector3 before = path[i > 0 ? i - 1 : closed ? path.size() - 2 : 0];
    Vector3 after = path[i + 1 < path.size() ? i + 1 : closed ? 1 : i];
    Vector3 sight = view.orthographic ? view.rotation * Vector3::Forward() : path[i] - view.position;
    // Counts points, not length: in a path of 5, the second is at 0.25 however far away it is.
    float along = static_cast<float>(i) / static_cast<float>(path.size() - 1);
    return (after - before).Cross(sight).Normalized() * (Lerp(width, lastWidth, along) / 2);
  };
  QuadBatch batch{.texture = texture, .material = material};
  for (size_t i = 0; i + 1 < path.size(); ++i) {
    float from = static_cast<float>(i) / static_cast<float>(path.size() - 1);
    float to = static_cast<float>(i + 1) / static_cast<float>(path.size() - 1);
    Vector3 start = across(i), end = across(i + 1);
    Color fromColor = Lerp(color, lastColor, from), toColor = Lerp(color, lastColor, to);
    batch.quads.push_back({{{path[i] - start, {from, 0}, fromColor},
                            {path[i] + start, {from, 1}, fromColor},
                            {path[i + 1] + end, {to, 1}, toColor},
                            {path[i + 1] - end, {to, 0}, toColor}}});
  }
  batches.push_back(std::move(batch));
}

}  // namespace engine
