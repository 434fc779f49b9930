// Meshes as files: whole numbers, each as its difference from the last one of its kind, and first the lowest
// bytes of all of them. So they are packed to a third.
#include <cmath>
#include <cstring>
#include <span>
#include <stdexcept>

#include "engine/render/Mesh.h"
#include "engine/render/MeshPieces.h"

namespace engine {
namespace {

// Decode refuses input that does not begin with these four bytes, so a changed layout needs a new
// mark, or old files would be misread.
constexpr std::string_view kMark = "MSH2";

// Into how many steps 1 is divided, for each number of a vertex and of a colour.
constexpr float kVertex[] = {4096, 4096, 4096, 512, 512, 512, 16384, 16384}, kColor[] = {256, 256, 256, 256};
// The code below reads vertices and colours as plain runs of floats with one step size for each. A
// new field without its step stops the build here.
static_assert(sizeof(Vertex) == sizeof kVertex && sizeof(Color) == sizeof kColor);

// Writes four planes of count bytes each: all the lowest bytes, then all the second ones, up to
// the highest. Small differences thus leave long runs of zeros in the later planes.
void Append(std::string& bytes, const std::vector<uint32_t>& numbers) {
  const size_t start = bytes.size(), count = numbers.size();
  bytes.resize(start + count * sizeof(uint32_t));
  uint32_t last = 0;
  for (size_t i = 0; i < count; ++i) {
    // The sign goes into the lowest bit, so small steps down stay small numbers too. For 5, 3 the
    // steps are 5 and -2, stored as 10 and 3.
    const uint32_t step = numbers[i] - last, small = step << 1 ^ (0 - (step >> 31));  // in both directions
    last = numbers[i];
    for (size_t byte = 0; byte < sizeof small; ++byte)
      bytes[start + byte * count + i] = static_cast<char>(small >> 8 * byte);
  }
}

template <typename T>
void Append(std::string& bytes, const std::vector<T>& items, std::span<const float> steps) {
  // Goes through the items field by field, as values of one field resemble each other more than
  // neighbouring fields do. Each column begins again from 0.
  const auto* numbers = reinterpret_cast<const float*>(items.data());
  std::vector<uint32_t> column(items.size());
  for (size_t at = 0; at < steps.size(); ++at) {
    for (size_t i = 0; i < items.size(); ++i)
      column[i] = static_cast<uint32_t>(std::lround(numbers[i * steps.size() + at] * steps[at]));
    Append(bytes, column);
  }
}

class Reader {
 public:
  explicit Reader(std::string_view bytes) : bytes_(bytes) {}

  bool IsAtEnd() const { return bytes_.empty(); }
  // Returns a view into the input, not a copy, so the input must outlive it.
  std::string_view Take(uint64_t size) {
    Expect(size);
    std::string_view part = bytes_.substr(0, size);
    bytes_.remove_prefix(size);
    return part;
  }
  std::vector<uint32_t> Numbers(uint64_t count) {
    // Taken before the vector is made, so that a false count throws instead of claiming memory.
    const std::string_view part = Take(count * sizeof(uint32_t));
    std::vector<uint32_t> numbers(count);
    uint32_t last = 0;
    for (size_t i = 0; i < count; ++i) {
      uint32_t small = 0;
      for (size_t byte = 0; byte < sizeof small; ++byte)
        small |= uint32_t{static_cast<uint8_t>(part[byte * count + i])} << 8 * byte;
      // Undoes the folding of the sign: after 5, a stored 3 gives 1 with all bits flipped, which
      // is -2, and so 3 again.
      numbers[i] = last += small >> 1 ^ (0 - (small & 1));
    }
    return numbers;
  }
  template <typename T>
  std::vector<T> Items(uint32_t count, std::span<const float> steps) {
    // All columns together take as many bytes as the items themselves, so this one check comes
    // before the large allocation.
    Expect(uint64_t{count} * sizeof(T));
    std::vector<T> items(count);
    auto* numbers = reinterpret_cast<float*>(items.data());
    for (size_t at = 0; at < steps.size(); ++at) {
      const std::vector<uint32_t> column = Numbers(count);
      for (size_t i = 0; i < count; ++i)
        numbers[i * steps.size() + at] = static_cast<float>(static_cast<int32_t>(column[i])) / steps[at];
    }
    return items;
  }

 private:
  void Expect(uint64_t size) const {
    if (size > bytes_.size()) throw std::runtime_error("mesh: the file ends too early");
  }

  std::string_view bytes_;
};

}  // namespace

std::string Mesh::Encode() const {
  std::string bytes(kMark);
  std::vector<uint32_t> parts;
  for (const Part& part : parts_) parts.insert(parts.end(), {part.first, part.count});
  // The three counts come first because Decode needs them to know where each following block ends.
  Append(bytes, {static_cast<uint32_t>(vertices_.size()), static_cast<uint32_t>(indices_.size()),
                 static_cast<uint32_t>(parts_.size())});
  Append(bytes, parts);
  Append(bytes, vertices_, kVertex);
  Append(bytes, indices_);
  Append(bytes, colors_, kColor);
  return bytes;
}

std::shared_ptr<const Mesh> Mesh::Decode(std::string_view bytes) {
  Reader reader(bytes);
  if (!bytes.starts_with(kMark)) throw std::runtime_error("mesh: not a mesh file");
  reader.Take(kMark.size());
  const std::vector<uint32_t> counts = reader.Numbers(3), places = reader.Numbers(uint64_t{counts[2]} * 2);
  std::vector<Part> parts(counts[2]);
  for (size_t i = 0; i < parts.size(); ++i) parts[i] = {places[i * 2], places[i * 2 + 1]};
  auto vertices = reader.Items<Vertex>(counts[0], kVertex);
  std::vector<uint32_t> indices = reader.Numbers(counts[1]);
  std::vector<Color> colors;
  // Colours have no count of their own: bytes left over mean one colour for each vertex, none left
  // mean a mesh without them.
  if (!reader.IsAtEnd()) colors = reader.Items<Color>(counts[0], kColor);
  auto mesh =
      std::make_shared<Mesh>(std::move(vertices), std::move(indices), std::move(parts), std::move(colors));
  // Pieces are not stored but found anew. This also reorders the mesh's indices, so they can
  // differ from those in the file.
  for (const Part& part : mesh->parts_) {
    const auto pieces = DivideIntoPieces(mesh->vertices_, mesh->indices_, part);
    mesh->pieces_.insert(mesh->pieces_.end(), pieces.begin(), pieces.end());
  }
  return mesh;
}

}  // namespace engine
