/*
 * Rebuilds each shipped scene from its cut-out layers, draws it and compares the result with the
 * finished picture of the same scene. ShippedScenes gives two cases for each scene folder, before
 * and after, and Load brings in the bundles of a case by driving the thread pool and the frame
 * loop by hand. The test hides the children of a copy of the template, shows figures and items one
 * after another, and takes the screen's picture once at the end.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <cstdlib>

#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/ThreadPool.h"
#include "engine/draw/CanvasBox.h"
#include "engine/draw/Screen.h"
#include "engine/draw/SpriteView.h"
#include "engine/motion/CutOut.h"
#include "engine/template/ComponentTypes.h"
#include "story/StoryComponents.h"
#include "story/core/files/BundleLoader.h"
#include "story/core/files/ObjectRawData.h"
#include "support/Folders.h"

namespace Story {
namespace {

using Engine::CanvasBox;
using Engine::Node;
using Engine::Pixels;
using Engine::SpriteView;
using Engine::Vec2;

struct Case {
  int Scene;
  std::string Kind;   // of the layers that are shown
  std::string Whole;  // the picture that they make together
};
// GoogleTest finds this by argument lookup and shows a case as, say, 7_before.png instead of raw
// bytes.
void PrintTo(const Case& c, std::ostream* out) { *out << c.Scene << c.Whole; }

class ScenePicturesTest : public testing::TestWithParam<Case> {
 protected:
  ScenePicturesTest() {
    Engine::RegisterEngineComponents();
    RegisterStoryComponents();
    Engine::Folders::SetPackage(TestSupport::BuildFolder() + "/package");
  }

  static std::string File(const std::string& ending) {
    const std::string id = std::to_string(GetParam().Scene);
    return Engine::Folders::Package() / "content/story" / id / (id + ending);
  }

  static Bundle::Ptr Load(const std::string& ending) {
    Bundle::Ptr loaded;
    bool isDone = false;
    BundleLoader loader;
    // The callback writes to locals of this function, so Load may not return before isDone is set.
    // The pool and the frame loop take turns until then.
    loader.Start(File(ending), GetParam().Scene, [&](const Bundle::Ptr& bundle) {
      loaded = bundle;
      isDone = true;
    });
    while (!isDone) {
      Engine::ThreadPool::Finish();
      Engine::FrameLoop::Instance().Step(0);
    }
    return loaded;
  }
};

// What is cut out of a scene lies in its place to the pixel: laid together, the layers and the character look like the
// picture of the whole scene, which is half as large. One pixel aside, the edges of an item stand out by a hundred.
TEST_P(ScenePicturesTest, LayersMakeTheWholePictureWithoutASeam) {
  const auto whole = Engine::PictureFile::Read(*Engine::Files::ReadText(File(GetParam().Whole)));
  ASSERT_TRUE(whole);
  // At twice the size, a pixel of the whole picture covers a block of two by two on the screen.
  Engine::Screen::Instance().SetPixelSize(whole->Width * 2, whole->Height * 2);
  Engine::Screen::Instance().Fit();

  const Bundle::Ptr pictures = Load("_a");
  const Bundle::Ptr view = Load("_scene_a");
  ASSERT_TRUE(pictures && view && view->Template);
  const std::string& kind = GetParam().Kind;
  Node* scene = view->Template->Copy();
  const Vec2 size = scene->Get<CanvasBox>()->Size();
  scene->SetLocalScale(Engine::Screen::Width / size.X);
  scene->Get<SpriteView>()->SetSprite(pictures->Pictures->Find(kind + "0"));
  for (Node* child : scene->Children()) child->SetActive(false);

  // Figures stand as in the picture.
  const auto show = [&](const std::string& object) {
    Node* figure = scene->Find(object);
    if (!figure) return;
    figure->SetLastSibling();
    figure->SetActive(true);
    figure->Get<Engine::Animator>()->Seek(figure->Get<Engine::CutOut>()->Rig()["still"].AsFloat());
  };
  const auto layers = ObjectRawDataList::Read(File("_pdata.json")).RawDataArray;
  for (auto layer = layers.rbegin(); layer != layers.rend(); ++layer) {
    if (!layer->layer.starts_with(kind)) continue;
    // Layer b12 gives the number 12 and the figures b-12-spine-l-12 and b-12-spine-h-12, which are
    // shown right before and right after its item. A layer without such figures is no error, as
    // show passes over what it does not find.
    const std::string number = layer->layer.substr(1);
    const std::string figure = kind + "-" + number + "-spine-";
    show(figure + "l-" + number);
    Node* item = scene->Find("Item")->Copy(scene);
    auto* box = item->Get<CanvasBox>();
    box->SetSize(Vec2(layer->width, layer->height));
    // The list counts y downwards from the top, the box upwards from the bottom: in a scene 1000
    // high, a layer at y 100 that is 50 high goes to 1000 - 150 = 850.
    box->SetAnchoredPosition({static_cast<float>(layer->x), size.Y - static_cast<float>(layer->y + layer->height)});
    item->Get<SpriteView>()->SetSprite(pictures->Pictures->Find(layer->layer));
    item->SetActive(true);
    show(figure + "h-" + number);
  }
  show("p-1-spine");

  const Pixels shown = Engine::Screen::Instance().Picture();
  scene->DestroyNow();
  ASSERT_EQ(shown.Width, whole->Width * 2);
  int largest = 0;
  for (int y = 0; y < whole->Height; ++y) {
    for (int x = 0; x < whole->Width; ++x) {
      // Each colour is averaged over its block; the neighbour to the right is four bytes on.
      const uint8_t *upper = shown.At(x * 2, y * 2), *lower = shown.At(x * 2, y * 2 + 1);
      for (int part = 0; part < 3; ++part) {
        const int average = (upper[part] + upper[part + 4] + lower[part] + lower[part + 4]) / 4;
        largest = std::max(largest, std::abs(average - whole->At(x, y)[part]));
      }
    }
  }
  EXPECT_LT(largest, 50);
}

// GoogleTest calls this while it registers the tests, so the package must be built by then. A
// folder whose name does not begin with a number makes stoi throw.
std::vector<Case> ShippedScenes() {
  std::vector<Case> cases;
  for (const auto& scene : std::filesystem::directory_iterator(TestSupport::BuildFolder() + "/package/content/story")) {
    const int id = std::stoi(scene.path().filename());
    cases.push_back({id, "b", "_before.png"});
    cases.push_back({id, "a", "_after.png"});
  }
  return cases;
}
INSTANTIATE_TEST_SUITE_P(Scenes, ScenePicturesTest, testing::ValuesIn(ShippedScenes()));

}  // namespace
}  // namespace Story
