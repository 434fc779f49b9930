// Pictures and meshes as they come from files: whole, and broken ones that may do no harm.
#include <gtest/gtest.h>

#include "engine/render/Image.h"
#include "engine/render/MeshBuilder.h"

namespace engine {
namespace {

TEST(FilesTest, PicturesSurviveAFile) {
  Image image(3, 2);
  // The 24 bytes run from 0 to 230 and all differ, so swapped channels, turned rows or colours
  // changed by a low alpha would be noticed.
  for (size_t i = 0; i < image.pixels.size(); ++i) image.pixels[i] = static_cast<uint8_t>(i * 10);
  std::string bytes = EncodePng(image);
  Image read = DecodeImage(bytes);
  EXPECT_EQ(read.width, 3);
  EXPECT_EQ(read.pixels, image.pixels);
  // The broken inputs are a file cut in half, the first two bytes of a JPEG without the rest, and
  // plain text.
  EXPECT_THROW(DecodeImage(bytes.substr(0, bytes.size() / 2)), std::runtime_error);
  EXPECT_THROW(DecodeImage("\xFF\xD8 no picture"), std::runtime_error);
  EXPECT_THROW(DecodeImage("text"), std::runtime_error);
}

TEST(FilesTest, MeshesSurviveAFile) {
  MeshPtr mesh = MeshBuilder().Box({1, 2, 3}, {2, 2, 2}).NextPart().Sphere({}, 1, 8).Build();
  std::string bytes = mesh->Encode();
  MeshPtr read = Mesh::Decode(bytes);
  EXPECT_EQ(read->Indices(), mesh->Indices());
  EXPECT_EQ(read->Parts().size(), 2u);
  // The box reaches 1 from its middle: (1, 2, 3) + 1 = (2, 3, 4).
  EXPECT_EQ(read->GetBounds().max, Vector3(2, 3, 4));

  std::string wrongIndex = bytes, tooMany = bytes;
  // As the top byte of a 32-bit number, 0x7F makes it more than two thousand million.
  wrongIndex.back() = 0x7F;
  tooMany[7] = 0x7F;  // of vertices
  for (const std::string& broken :
       {std::string("MSH2"), bytes.substr(0, bytes.size() - 1), wrongIndex, tooMany}) {
    EXPECT_THROW(Mesh::Decode(broken), std::runtime_error);
  }
}

}  // namespace
}  // namespace engine
