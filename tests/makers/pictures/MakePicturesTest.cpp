/*
 * Runs the picture maker as a separate process on a small folder of drawings and checks the
 * atlases that it leaves behind. The fixture writes the drawings and their settings when it is
 * built; a test may overwrite some of them, then calls Run and reads the results through Said,
 * Atlas and Pixel. These three look at files in _folder, so they show the state after the latest
 * run and have nothing to read before the first.
 */
#include <gtest/gtest.h>
#include <png.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <nlohmann/json.hpp>
#include <vector>

namespace fs = std::filesystem;
using Json = nlohmann::json;

namespace {

class MakePicturesTest : public testing::Test {
 protected:
  MakePicturesTest() {
    Write("pictures.json",
          R"({"glyph_shadow": {"down": 3, "blur": 2.5, "colour": "#6B3F1E", "alpha": 0.28}, "pictures": {
      "common/plate": {"slice": [5, 6, 5, 6], "margin": [1, 2, 3, 4]},
      "common/berry": {"glyph": "1F353", "box": 40, "centre": [30, 20]}}})");
    Write("common/plate.svg", Drawing(20, 30, "<rect width='20' height='30' fill='#FF0000' fill-opacity='.5'/>"));
    Write("common/berry.svg", Drawing(60, 50, ""));
    Write("story/101/sky.svg", Drawing(100, 2500, "<rect width='100' height='2500' fill='#0000FF'/>"));
    // The name climbs out of the input folder, because Run hands this folder over as an argument
    // of its own, after the output folder.
    Write("../elsewhere/background/bay.svg", Drawing(30, 40, ""));
  }
  ~MakePicturesTest() override { fs::remove_all(_folder); }

  static std::string Drawing(int width, int height, const std::string& inner) {
    return "<svg xmlns='http://www.w3.org/2000/svg' width='" + std::to_string(width) + "' height='" +
           std::to_string(height) + "'>" + inner + "</svg>";
  }

  void Write(const std::string& name, const std::string& text) {
    fs::create_directories((_folder / "in" / name).parent_path());
    std::ofstream(_folder / "in" / name) << text;
  }

  bool Run() const {
    // The shell empties said at each run and sends both output streams there, so Said holds the
    // words of the last run alone.
    const std::string command = "\"" MAKE_PICTURES "\" " + (_folder / "in").string() + " " + EMOJI_FONT + " " +
                                (_folder / "out").string() + " " + (_folder / "elsewhere/background").string() + " > " +
                                (_folder / "said").string() + " 2>&1";
    return std::system(command.c_str()) == 0;
  }

  std::string Said() const {
    std::ifstream stream(_folder / "said");
    return {std::istreambuf_iterator<char>(stream), {}};
  }

  Json Atlas(const std::string& name) const {
    std::ifstream stream(_folder / "out" / (name + ".json"));
    return Json::parse(stream);
  }

  // Red, green, blue, alpha at a point given from the sprite's upper left corner.
  std::vector<int> Pixel(const std::string& atlasName, const std::string& sprite, int x, int y) const {
    const Json atlas = Atlas(atlasName), place = atlas["sprites"][sprite];
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    const std::string page = atlas["pages"][place["page"].get<size_t>()];
    EXPECT_TRUE(png_image_begin_read_from_file(&image, (_folder / "out" / page).c_str()));
    image.format = PNG_FORMAT_RGBA;
    std::vector<uint8_t> pixels(PNG_IMAGE_SIZE(image));
    EXPECT_TRUE(png_image_finish_read(&image, nullptr, pixels.data(), 0, nullptr));
    // Rows follow one another without padding, four bytes to a pixel: on a page 100 wide, point 2,
    // 3 of a sprite at 10, 20 starts at byte 4 * (23 * 100 + 12) = 9248.
    const auto* at = &pixels[4 * ((place["y"].get<int>() + y) * image.width + place["x"].get<int>() + x)];
    return {at[0], at[1], at[2], at[3]};
  }

  fs::path _folder = fs::path(testing::TempDir()) / ("pictures" + std::to_string(::getpid()));
};

TEST_F(MakePicturesTest, PacksEveryFolderIntoItsAtlas) {
  ASSERT_TRUE(Run()) << Said();
  const Json plate = Atlas("Common")["sprites"]["plate"];
  EXPECT_EQ(plate["slice"], Json({5, 6, 5, 6}));
  EXPECT_EQ(plate["margin"], Json({1, 2, 3, 4}));
  EXPECT_EQ(plate["size"], Json({20, 30}));

  EXPECT_TRUE(Atlas("Background")["sprites"].contains("bay"));

  // Half opacity rounds up from 127.5 to 128, and red stays at 255 beside it. The plate ends at
  // 19, 29, so the point 22, 32 lies three pixels outside on both axes.
  const std::vector<int> red{255, 0, 0, 128}, blue{0, 0, 255, 255}, none{0, 0, 0, 0};
  EXPECT_EQ(Pixel("Common", "plate", 19, 29), red) << "colours are not multiplied by alpha";
  EXPECT_EQ(Pixel("Common", "plate", 22, 32), red) << "the edge runs on beyond the picture";
  EXPECT_EQ(Pixel("Story101", "sky", 99, 2499), blue) << "a large picture has a page to itself";
  EXPECT_EQ(Pixel("Common", "berry", 2, 2), none);
  const auto berry = Pixel("Common", "berry", 30, 22);
  EXPECT_GT(berry[0], 180) << "the glyph lies in colour under the drawing";
  EXPECT_EQ(berry[3], 255);
}

TEST_F(MakePicturesTest, DrawsOnlyWhatChanged) {
  ASSERT_TRUE(Run());
  ASSERT_TRUE(Run());
  EXPECT_EQ(Said(), "");
  // One pixel more in width is change enough. The atlas is packed anew from both of its pictures,
  // and the other atlases stay silent.
  Write("common/berry.svg", Drawing(61, 50, ""));
  ASSERT_TRUE(Run());
  EXPECT_EQ(Said(), "Made the atlas Common from 2 pictures\n");
  EXPECT_EQ(Atlas("Common")["sprites"]["berry"]["w"], 61);
}

TEST_F(MakePicturesTest, NamesTheFileThatIsDamaged) {
  Write("common/plate.svg", "<svg");
  EXPECT_FALSE(Run());
  EXPECT_NE(Said().find("common/plate.svg"), std::string::npos) << Said();
}

}  // namespace
