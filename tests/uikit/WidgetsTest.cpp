/*
 * Checks progress bars, a loading view, animation curves, safe area margins and picture helpers by
 * building boxes on a test canvas, moving time on and reading the result back from the nodes.
 * Curves are sought directly on an animator instead of being played. The safe area model and the
 * package folder are shared settings, so the tests that change them also reset them. The last two
 * tests need no canvas and work on plain values and a test folder.
 */
#include "CanvasStage.h"
#include "engine/motion/Animator.h"
#include "support/TestFolder.h"
#include "uikit/helpers/QVUtils.h"
#include "uikit/helpers/TextureUtility.h"
#include "uikit/screen/SafeAreaAdapter.h"
#include "uikit/screen/SafeAreaUtil.h"
#include "uikit/widgets/CustomAnimationPathMethod.h"
#include "uikit/widgets/LoadProcessSqueezeColor.h"

namespace UiKit {
namespace {

using Engine::CanvasBox;
using Engine::Node;
using Engine::SpriteView;
using Engine::Texture;
using Engine::Vec2;

class WidgetsTest : public CanvasStage {
 protected:
  ProgressBar* AddBar() {
    Node* node = AddBox("Bar", Root, {0, 0}, {400, 40})->Owner();
    auto* bar = node->AddComponent<ProgressBar>();
    bar->ProgressImage = AddBox("Fill", node, {0, 0}, {0, 40})->Owner()->AddComponent<SpriteView>();
    bar->ProgressImage->SetTexture(Texture::FromPixels(Engine::Pixels::Filled(30, 10, 0xff0000ff)));
    return bar;
  }
  static float FillOf(const ProgressBar* bar) { return bar->ProgressImage->Size().X; }
};

TEST_F(WidgetsTest, ABarKeepsItsPicturesWidthAndEndsAtItsOwn) {
  auto* bar = AddBar();
  Step();
  EXPECT_EQ(FillOf(bar), 30);
  // The bar is 400 wide, so a percent is 4 units. 1.5 is held to 100 and fills 400, 0.333 drops
  // its fraction to 33 and fills 132, and -0.2 becomes 0, where the picture's own width of 30
  // remains.
  const std::pair<float, int> parts[] = {{1.5f, 100}, {-0.2f, 0}, {0.333f, 33}};
  for (const auto& [part, percent] : parts) {
    bar->ChangeWithFloat(part);
    EXPECT_EQ(bar->Progress(), percent);
    EXPECT_EQ(FillOf(bar), std::max(percent * 4, 30));
  }
}

// Hands the view its parts straight from the test. The alpha group goes on the view's own node,
// where the fade is read at the end, while bar and text stay outside it.
struct Loading : LoadProcessSqueezeColor {
  void SetUp(ProgressBar* bar, Engine::TextView* text) {
    _progressBar = bar;
    _progressText = text;
    _progressRect = bar->Owner()->Get<CanvasBox>();
    _panelGroup = Owner()->AddComponent<Engine::GroupAlpha>();
    _progressDelay = 0.5f;
  }
  using LoadProcessSqueezeColor::SetShowState;
  static void Describe(Engine::TypeBuilder<Loading>& type) { type.Base<LoadProcessSqueezeColor>(); }
};

TEST_F(WidgetsTest, ALoadingViewCountsUpToItsProgressAndFadesOut) {
  auto* view = Root->AddChild("Loading")->AddComponent<Loading>();
  auto* bar = AddBar();
  auto* text = AddBox("Text", Root, {0, 0}, {100, 50})->Owner()->AddComponent<Engine::TextView>();
  view->SetUp(bar, text);
  LoadProcessViewBase* started = nullptr;
  view->Init([&](LoadProcessViewBase* which) { started = which; });
  Step();
  EXPECT_EQ(started, view);

  view->OnUpdateProgress(50, false);
  StepFor(0.2);
  EXPECT_GT(bar->Progress(), 5);
  EXPECT_LT(bar->Progress(), 50);
  StepFor(0.4);
  EXPECT_EQ(text->Text(), "50%");

  // What comes while it is still appearing waits.
  view->SetShowState(true);
  view->OnUpdateProgress(100, false);
  // This was long enough to count to 50 before, so the unchanged text means the update is held
  // back and not just slow.
  StepFor(0.6);
  EXPECT_EQ(text->Text(), "50%");
  bool isPlaying = false;
  view->StartRoutine(view->GetEnterPlayAnim([&] {
    isPlaying = true;
    EXPECT_EQ(text->Text(), "100%");
  }));
  // Ending the appearance lets the held 100 through. The routine waits for the count, so 0.3 s is
  // too short for its callback, but a further 0.7 s is enough.
  view->SetShowState(false);
  StepFor(0.3);
  EXPECT_FALSE(isPlaying);
  StepFor(0.7);
  EXPECT_TRUE(isPlaying);
  EXPECT_EQ(view->Owner()->Get<Engine::GroupAlpha>()->Alpha(), 0);
}

TEST_F(WidgetsTest, AClipEndsWhereTheCallerSays) {
  AnimationData data{{{"Icon", "m_AnchoredPosition.x", {{0, 0, 0, 0}, {0.2f, 50, 0, 0}, {0.5f, 100, 0, 0}}},
                      {"Icon", "m_AnchoredPosition.y", {{0, 10, 0, 0}, {0.5f, 10, 0, 0}}}}};
  auto* icon = AddBox("Icon", Root, {0, 0}, {10, 10});
  const auto clips = std::make_shared<Engine::ClipSet>();
  // No curve belongs to Nobody, so not even an empty clip may be added.
  CustomAnimationPathMethod::SetAnimationCurveInfo(*clips, "Fly", data, "Nobody", "m_AnchoredPosition.x", 1, -1);
  EXPECT_TRUE(clips->Clips.IsEmpty());
  // Only the last keys take the new end: x still passes 50 at 0.2 s, then goes to 300 instead of
  // 100, and y ends at -200 instead of 10.
  CustomAnimationPathMethod::SetCustomCurve(*clips, "Fly", data, "Icon", {300, -200}, -1);
  auto* animator = Root->AddComponent<Engine::Animator>();
  animator->SetClips(clips);
  animator->Seek(0.2f);
  EXPECT_EQ(icon->AnchoredPosition().X, 50);
  animator->Seek(0.5f);
  EXPECT_EQ(icon->AnchoredPosition(), Vec2(300, -200));
}

TEST_F(WidgetsTest, TheWeightsOfAKeyBendACurveOfAnyNumber) {
  auto* icon = AddBox("Icon", Root, {0, 0}, {10, 10})->Owner();
  const auto clips = std::make_shared<Engine::ClipSet>();
  // Level tangents: light ones leave a straight line, heavy ones make a step.
  CustomAnimationPathMethod::SetCustomCurve(*clips, "Turn",
                                            {"Icon", "rotation", {{0, 0, 0, 0, 0, 0.01f}, {1, 80, 0, 0, 0.01f, 0}}});
  // The last two numbers of a key are its weights, incoming then outgoing. Here the facing ones
  // are 1, which holds the curve near each key.
  CustomAnimationPathMethod::SetCustomCurve(*clips, "Turn",
                                            {"Icon", "scale", {{0, 1, 0, 0, 0, 1}, {1, 2, 0, 0, 1, 0}}});
  EXPECT_THROW(CustomAnimationPathMethod::SetCustomCurve(*clips, "Turn", {"Icon", "sprite", {{0, 0, 0, 0}}}),
               std::invalid_argument);
  auto* animator = Root->AddComponent<Engine::Animator>();
  animator->SetClips(clips);
  animator->Seek(0.25f);
  // A plain smooth step would be at 0.156 after a quarter of the time, giving a rotation of 12.5
  // and a scale of 1.16. The tolerances shut out both, so the weights must have been used.
  EXPECT_NEAR(icon->LocalRotation(), 20, 1);
  EXPECT_NEAR(icon->LocalScale().X, 1.02f, 0.02f);
  EXPECT_EQ(icon->LocalScale().X, icon->LocalScale().Y);
  animator->Seek(0.75f);
  EXPECT_NEAR(icon->LocalScale().X, 1.98f, 0.02f);
}

TEST_F(WidgetsTest, ACurveChangesASingleNumberOfABox) {
  auto* icon = AddBox("Icon", Root, {0, 0}, {10, 20});
  // The axes differ so that a curve on x that also wrote y would show.
  icon->Owner()->SetLocalScale({1, 3});
  const auto clips = std::make_shared<Engine::ClipSet>();
  for (const char* path : {"m_SizeDelta.x", "m_Pivot.y", "m_AnchorMax.x", "m_LocalScale.x"}) {
    CustomAnimationPathMethod::SetCustomCurve(*clips, "Grow", {"Icon", path, {{0, 0, 0, 0}, {1, 2, 0, 0}}});
  }
  auto* animator = Root->AddComponent<Engine::Animator>();
  animator->SetClips(clips);
  animator->Seek(1);
  EXPECT_EQ(icon->SizeDelta(), Vec2(2, 20));
  EXPECT_EQ(icon->Pivot(), Vec2(0.5f, 2));
  EXPECT_EQ(icon->AnchorMax(), Vec2(2, 0.5f));
  EXPECT_EQ(icon->Owner()->LocalScale(), Vec2(2, 3));
  // With its clips gone, the animator has to give back what the curves had overwritten, here the
  // width of 10.
  animator->SetClips(std::make_shared<Engine::ClipSet>());
  EXPECT_EQ(icon->SizeDelta(), Vec2(10, 20));
}

TEST_F(WidgetsTest, ABarReachesIntoTheMarginOfTheScreen) {
  // The model is shared, so it is set before the adapter is added and reset at the end.
  SafeAreaUtil::model.TestType = SafeAreaUtilTestType::iPhoneProPortrait;
  auto* bar = AddBox("Bar", Root, {0, 0}, {1080, 80});
  bar->Owner()->AddComponent<SafeAreaAdapter>()->location = SafeAreaAdapterLocation::Top;
  Step();
  const float margin = _Global::SafeTopOriginal();
  EXPECT_GT(margin, 90);
  EXPECT_FLOAT_EQ(bar->Size().Y, 80 + margin);
  EXPECT_FLOAT_EQ(bar->Owner()->LocalPosition().Y, margin);
  SafeAreaUtil::model = {};
  EXPECT_EQ(_Global::SafeTop(), 0);
}

TEST_F(WidgetsTest, PicturesAreCutTurnedAndFaded) {
  // Red on the left, green on the right.
  auto pixels = Engine::Pixels::Filled(40, 40, 0xff0000ff);
  for (int y = 0; y < 40; ++y) {
    for (int x = 20; x < 40; ++x) pixels.At(x, y)[0] = 0, pixels.At(x, y)[1] = 255;
  }
  auto* image = AddBox("Image", Root, {0, 0}, {40, 40})->Owner()->AddComponent<SpriteView>();
  image->SetTexture(Texture::FromPixels(pixels));
  const auto at = [&](int x, int y) {
    // Drawn afresh at each call, so it shows the present turn and fade. Cutting 5 columns from
    // either side and 10 rows from top and bottom leaves 30 by 20; x = 5 here is column 10 of the
    // picture, in the red half.
    const auto drawn = TextureUtility::GetCropTex(*image, 40, 40, 5, 10);
    EXPECT_EQ(drawn->Width(), 30);
    EXPECT_EQ(drawn->Height(), 20);
    const Engine::Pixels shown = drawn->Read();
    return std::pair<int, int>(shown.At(x, y)[0], shown.At(x, y)[1]);
  };
  const std::pair<int, int> red{255, 0};
  const std::pair<int, int> green{0, 255};
  EXPECT_EQ(at(5, 2), red);
  EXPECT_EQ(at(25, 2), green);
  TextureUtility::SetRotateRawImage(*image, 90);
  EXPECT_EQ(at(25, 17), red);  // the left side has come down
  EXPECT_EQ(at(5, 2), green);

  const auto blue = Texture::FromPixels(Engine::Pixels::Filled(4, 4, 0x0000ffff));
  bool isDone = false;
  TextureUtility::ChangeTextureByFade(*image, Texture::FromPixels(pixels), blue, 0.2f, [&] { isDone = true; });
  StepFor(0.1);
  EXPECT_NEAR(at(5, 2).first, 127, 40);
  StepFor(0.2);
  EXPECT_TRUE(isDone);
  EXPECT_EQ(image->GetSprite()->Page, blue);
}

TEST(QVUtilsTest, MakesStretchableSpritesOfShippedPictures) {
  const TestSupport::TestFolder folder;
  Engine::Folders::SetPackage(folder / "package");
  const std::string page = Engine::PictureFile::WritePng(Engine::Pixels::Filled(8, 8, 0xFFFFFFFF));
  Engine::Files::WriteSafely(folder / "package/pictures/page.png", page);
  // The sprite is 6 high on a page of 8, so the height checked below must come from this file. The
  // file says Harbour but is asked for as harbour.
  Engine::Files::WriteSafely(folder / "package/pictures/Harbour.json",
                             R"({"pages": ["page.png"], "sprites": {"sail": {"page": 0, "w": 8, "h": 6}}})");
  const Engine::Sprite::Ptr sail = QVUtils::CreateSprite("harbour/sail", {1, 2, 1, 2});
  // Reset before the assertion, which leaves the test when it fails; the setting would otherwise
  // go on pointing into the test's own folder.
  Engine::Folders::SetPackage({});
  ASSERT_TRUE(sail);
  EXPECT_EQ(sail->Height, 6);
  EXPECT_EQ(sail->Slice, (Engine::Insets{1, 2, 1, 2}));
  EXPECT_FALSE(QVUtils::CreateSprite("harbour/none", {}));
}

TEST(QVUtilsTest, TextsNumbersAndFiles) {
  // A limit belongs to the span above it: 10 is in 10~20, and 50 is already 50+.
  const std::pair<int, const char*> spans[] = {{5, "<10"}, {10, "10~20"}, {49, "20~50"}, {50, "50+"}};
  for (const auto& [number, span] : spans) EXPECT_EQ(QVUtils::numBetween(number, {10, 20, 50}), span);
  EXPECT_EQ(QVUtils::numBetween(5, {}), "");
  // A small start shows as 1, and 100 is kept for completion: 0.1 percent gives 1 and 99.9 gives
  // 99. A total of zero gives 0.
  EXPECT_EQ(QVUtils::Calculate2DecimalProgress(1, 1000), 1);
  EXPECT_EQ(QVUtils::Calculate2DecimalProgress(999, 1000), 99);
  EXPECT_EQ(QVUtils::Calculate2DecimalProgress(1000, 1000), 100);
  EXPECT_EQ(QVUtils::Calculate2DecimalProgress(0, 0), 0);
  EXPECT_EQ(QVUtils::UpperCamelToUnderline("LevelPassCount"), "level_pass_count");
  EXPECT_EQ(QVUtils::GetFileNameFromUrl("http://host/a/b.png"), "b.png");
  EXPECT_EQ(QVUtils::GetFileNameFromUrl(""), std::nullopt);

  const TestSupport::TestFolder folder;
  const std::string file = folder / "made/bytes";
  // The length is given because the first byte is zero, where a plain C string would end.
  const std::string bytes("\0\xFFvelmora", 9);
  EXPECT_TRUE(QVUtils::DecodeBase64ToBinary("AP92ZWxtb3Jh", file));
  EXPECT_EQ(Engine::Files::ReadText(file), bytes);
  EXPECT_EQ(QVUtils::EncodeBinaryToBase64(file), "AP92ZWxtb3Jh");
  EXPECT_EQ(QVUtils::EncodeBinaryToBase64(folder / "missing"), "");
}

}  // namespace
}  // namespace UiKit
