#include <gtest/gtest.h>
#include <turbojpeg.h>

#include "engine/base/Files.h"
#include "engine/draw/Atlas.h"
#include "engine/draw/Texture.h"

using namespace Engine;

namespace {

Pixels Gradient() {
  Pixels pixels = Pixels::Filled(64, 40, 0x000000FF);
  for (int y = 0; y < 40; ++y) {
    // Only red varies, from 0 to 63 * 4 = 252, which still fits into a byte.
    for (int x = 0; x < 64; ++x) *pixels.At(x, y) = static_cast<uint8_t>(x * 4);
  }
  return pixels;
}

std::string JpegOf(Pixels pixels) {
  tjhandle writer = tjInitCompress();
  unsigned char* bytes = nullptr;
  unsigned long size = 0;
  tjCompress2(writer, pixels.Bytes.data(), pixels.Width, 0, pixels.Height, TJPF_RGBA, &bytes, &size, TJSAMP_444, 95, 0);
  // The library allocated the buffer, so the bytes are copied before tjFree gives it back.
  std::string made(reinterpret_cast<char*>(bytes), size);
  tjFree(bytes);
  tjDestroy(writer);
  return made;
}

TEST(PictureFile, ReadsWholeFilesAndRefusesDamagedOnes) {
  const Pixels pixels = Gradient();
  const std::string png = PictureFile::WritePng(pixels);
  EXPECT_EQ(PictureFile::Read(png), pixels);
  const std::string jpeg = JpegOf(pixels);
  const auto read = PictureFile::Read(jpeg);
  ASSERT_TRUE(read);
  // Red at x = 32 is 32 * 4 = 128, and the 4 leaves room for the loss in JPEG.
  EXPECT_NEAR(*read->At(32, 20), 128, 4);

  std::string hugeHead = png;
  hugeHead[16] = '\x7f';
  std::string emptySky = png;  // 4096 x 4096 pixels
  // Bytes 16 to 23 of a PNG hold its width and height, here 0x1000 each. The length 8 is given
  // because the text contains zero bytes.
  emptySky.replace(16, 8, std::string("\0\0\x10\0\0\0\x10\0", 8));
  EXPECT_TRUE(PictureFile::SizeOf(emptySky));
  EXPECT_FALSE(PictureFile::Read(PictureFile::WritePng(Pixels::Filled(4097, 1, 0))));
  for (const std::string& damaged : {png.substr(0, png.size() / 2), jpeg.substr(0, jpeg.size() / 2), png.substr(0, 20),
                                     hugeHead, emptySky, std::string("GIF89a"), std::string()}) {
    EXPECT_FALSE(PictureFile::Read(damaged)) << damaged.size();
  }
}

TEST(PictureFile, AtlasesFindTheirPicturesAndStandInForDamagedPages) {
  const auto folder = std::filesystem::temp_directory_path() / "velmora-atlas-test";
  Files::WriteSafely(folder / "A-0.png", PictureFile::WritePng(Gradient()));
  Files::WriteSafely(folder / "A-1.png", "no picture");
  Files::WriteSafely(folder / "A.json", R"({"pages": ["A-0.png", "A-1.png"], "sprites": {
      "bar": {"page": 0, "x": 4, "y": 8, "w": 50, "h": 30, "margin": [5, 5, 5, 15]},
      "torn": {"page": 1, "x": 0, "y": 0, "w": 10, "h": 10}, "lost": {"page": 7}}})");
  const Atlas::Ptr atlas = Atlas::FromFile(folder / "A.json");
  ASSERT_TRUE(atlas);
  const Sprite::Ptr bar = atlas->Find("bar");
  ASSERT_TRUE(bar);
  EXPECT_EQ(bar->Name, "A/bar");
  // The margins take 10 pixels from the width of 50 and 20 from the height of 30. The remaining 40
  // x 10 pixels make 0.4 x 0.1 at 100 pixels a unit.
  EXPECT_EQ(bar->Size(), Vec2(0.4f, 0.1f));
  EXPECT_EQ(bar->Page->Read(), Gradient());
  EXPECT_EQ(atlas->Find("torn")->Page, Texture::StandIn());
  // There are only two pages, so a sprite on page 7 is left out.
  EXPECT_FALSE(atlas->Find("lost"));
  std::filesystem::remove_all(folder);
}

}  // namespace
