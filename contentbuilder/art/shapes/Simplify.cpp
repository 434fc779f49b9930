/*
 * Brings a shape down to a budget of triangles, takes away chosen faces and rounds normals.
 * Simplify goes over the parts up to three times: it collapses edges within a bounded error, drops
 * small loose pieces, then collapses edges again. All of this works on the lists of corners in
 * Part, three to a face. Where pieces or neighbouring faces have to be found, corners belong
 * together if their positions are exactly equal.
 */
#include "contentbuilder/art/shapes/Simplify.h"

#include <meshoptimizer.h>

#include <algorithm>
#include <cmath>
#include <map>
#include <numeric>
#include <tuple>
#include <unordered_map>

namespace content {
namespace {

Vector3 FaceNormal(const Vertex* corners) {  // as long as the face is large
  // The length is twice the area, so in the sums of SmoothNormals large faces weigh more than
  // small ones.
  return (corners[2].position - corners[0].position).Cross(corners[1].position - corners[0].position);
}

void SimplifyPart(Part& part, size_t triangles, float span) {
  // There is no index list to pass, so each corner counts as its own index and the remap table
  // serves as the index buffer. Corners merge only if the whole Vertex is equal; another normal,
  // uv or colour keeps them apart.
  std::vector<unsigned> indices(part.corners.size());
  size_t count = meshopt_generateVertexRemap(indices.data(), nullptr, part.corners.size(),
                                             part.corners.data(), part.corners.size(), sizeof(Vertex));
  std::vector<Vertex> vertices(count);
  meshopt_remapVertexBuffer(vertices.data(), part.corners.data(), part.corners.size(), sizeof(Vertex),
                            indices.data());
  // The error is relative to the part's own size; a small part of a large model may lose more.
  Shape alone;
  alone.parts.push_back(part);
  Vector3 size = alone.Extent().Size();
  // meshopt takes errors relative to the largest side, so error * span / own turns a share of the
  // whole shape into one of this part: with span 10 and own 2, 0.005 becomes 0.025. The floor
  // avoids a division by zero if all corners coincide.
  float own = std::max({size.x, size.y, size.z, 1e-4f});
  std::vector<unsigned> fewer(indices.size());
  // Each try starts from the full index list with a larger error. The first result within a tenth
  // of the goal is taken, up to 330 indices for 100 triangles; the last is taken whatever is left.
  for (float error : {0.005f, 0.012f, 0.025f, 0.05f}) {
    size_t left =
        meshopt_simplify(fewer.data(), indices.data(), indices.size(), &vertices[0].position.x,
                         vertices.size(), sizeof(Vertex), triangles * 3, std::min(0.5f, error * span / own));
    if (left <= triangles * 33 / 10 || error == 0.05f) {
      fewer.resize(left);
      break;
    }
  }
  part.corners.clear();
  for (unsigned index : fewer) part.corners.push_back(vertices[index]);
}

// Screws, handles' rims and the like: loose pieces of a part, smallest first, until few enough are left.
void DropSmallPieces(Part& part, size_t triangles, float span) {
  std::map<std::tuple<float, float, float>, unsigned> places;
  std::vector<unsigned> vertex, group;
  for (const Vertex& corner : part.corners) {
    const Vector3& p = corner.position;
    auto [place, isNew] = places.try_emplace({p.x, p.y, p.z}, unsigned(group.size()));
    if (isNew) group.push_back(unsigned(group.size()));
    vertex.push_back(place->second);
  }
  // Union-find over the numbered positions: follows the links to the number that stands for the
  // whole piece, and shortens the path on its way.
  auto Root = [&](unsigned v) {
    while (group[v] != v) v = group[v] = group[group[v]];
    return v;
  };
  // The corners of a triangle join one group, so triangles that touch in even one position end up
  // in the same piece.
  for (size_t i = 0; i < vertex.size(); i += 3) {
    group[Root(vertex[i + 1])] = Root(vertex[i]);
    group[Root(vertex[i + 2])] = Root(vertex[i]);
  }
  struct Piece {
    Bounds extent;
    size_t corners = 0;
  };
  std::unordered_map<unsigned, Piece> pieces;
  for (size_t i = 0; i < vertex.size(); ++i) {
    auto [piece, isNew] = pieces.try_emplace(Root(vertex[i]));
    if (isNew) piece->second.extent = {part.corners[i].position, part.corners[i].position};
    piece->second.extent.Include(part.corners[i].position);
    ++piece->second.corners;
  }
  // The root is the second key, so pieces of equal size have a fixed order although the unordered
  // map has none.
  std::vector<std::pair<float, unsigned>> bySize;
  for (const auto& [root, piece] : pieces) bySize.emplace_back(piece.extent.Size().Length(), root);
  std::ranges::sort(bySize);
  size_t left = part.corners.size();
  std::map<unsigned, bool> dropped;
  for (auto [size, root] : bySize) {
    // Size is the diagonal of a piece's box: with span 10, nothing larger than 1.2 goes, even if
    // the goal is missed. A piece goes as a whole, so a part can fall below its goal or lose all
    // it has.
    if (left <= triangles * 3 || size > span * 0.12f) break;
    left -= pieces[root].corners;
    dropped[root] = true;
  }
  std::vector<Vertex> kept;
  for (size_t i = 0; i < vertex.size(); ++i) {
    if (!dropped.contains(Root(vertex[i]))) kept.push_back(part.corners[i]);
  }
  part.corners = std::move(kept);
}

}  // namespace

void Simplify(Shape& shape, int triangles) {
  float span = shape.Extent().Size().Length();
  for (auto* Step : {&SimplifyPart, &DropSmallPieces, &SimplifyPart}) {
    // Counted anew before each step, because the step before has changed the share that is still
    // to go.
    size_t total = shape.Triangles();
    if (total <= size_t(triangles)) return;
    double share = double(triangles) / double(total);
    for (Part& part : shape.parts) {
      // Every part shrinks by the same share: from 1000 triangles to 250, a part of 400 aims at
      // 100. One of 20 would get 5, but 8 is the least, so many tiny parts can keep the total
      // above the budget.
      size_t wanted = std::max<size_t>(8, size_t(double(part.corners.size()) / 3 * share));
      if (part.corners.size() > wanted * 3) Step(part, wanted, span);
    }
  }
  std::erase_if(shape.parts, [](const Part& part) { return part.corners.empty(); });
}

void TakeFaces(Part& part, const WhichFaces& areMeant) {
  std::vector<Vertex> kept;
  for (size_t i = 0; i + 2 < part.corners.size(); i += 3) {
    const Vertex* face = &part.corners[i];
    if (!areMeant(face)) kept.insert(kept.end(), face, face + 3);
  }
  part.corners = std::move(kept);
}

void TakeFaces(Shape& shape, const WhichFaces& areMeant) {
  for (Part& part : shape.parts) TakeFaces(part, areMeant);
}

void TakeFacesWithin(Shape& shape, const std::function<bool(const Vertex& corner)>& liesThere) {
  TakeFaces(shape, [&](const Vertex* face) { return std::all_of(face, face + 3, liesThere); });
}

void SmoothNormals(Shape& shape, float sharpestDegrees) {
  float sharpest = std::cos(engine::Radians(sharpestDegrees));
  // Filled from all parts before any normal is written, so that rounding also runs across the
  // border between two materials.
  std::map<std::tuple<float, float, float>, std::vector<Vector3>> faces;  // that meet at a point
  auto Key = [](const Vector3& p) { return std::tuple(p.x, p.y, p.z); };
  for (const Part& part : shape.parts) {
    for (size_t i = 0; i < part.corners.size(); i += 3) {
      Vector3 normal = FaceNormal(&part.corners[i]);
      for (size_t corner = i; corner < i + 3; ++corner)
        faces[Key(part.corners[corner].position)].push_back(normal);
    }
  }
  for (Part& part : shape.parts) {
    for (size_t i = 0; i < part.corners.size(); i += 3) {
      Vector3 own = FaceNormal(&part.corners[i]);
      float length = std::sqrt(own.Dot(own));
      for (size_t corner = i; corner < i + 3; ++corner) {
        Vector3 sum;
        for (const Vector3& other : faces[Key(part.corners[corner].position)]) {
          // Compares cosines without normalizing: at 40 degrees the limit is about 0.77, so the
          // sides of a box stay flat while the 30 degree steps of a twelve-sided cylinder blend.
          if (other.Dot(own) >= sharpest * length * std::sqrt(other.Dot(other))) sum += other;
        }
        float total = std::sqrt(sum.Dot(sum));
        // The sum is zero if, say, all faces here have no area; dividing by it would give no
        // usable normal.
        part.corners[corner].normal = total > 0 ? sum / total : Vector3::Up();
      }
    }
  }
}

}  // namespace content
