/*
 * Draws small scenes and compares the colours found at points of the world, or the numbers of
 * quads and draw calls they took. Views are added to the stage, Draw paints them and ColorAt reads
 * the result back. The tests of window sizes, boxes and late pictures work on the one shared
 * Screen instead: SetPixelSize changes the window at once, while the page keeps its old size until
 * Fit is called.
 */
#include "Stage.h"
#include "engine/base/Files.h"
#include "engine/base/ThreadPool.h"
#include "engine/draw/Atlas.h"
#include "engine/draw/CanvasBox.h"
#include "engine/draw/DecodedTexture.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/GroupAlpha.h"
#include "engine/draw/Mask.h"
#include "engine/draw/RenderTarget.h"

using namespace Engine;

namespace {

class DrawnScene : public Stage {};

// Blue is the background.
TEST_F(DrawnScene, ShowsLaterAndHigherPicturesAboveOthers) {
  // Order 1 lifts the red square above the green one that was added later; without an order the
  // later square lies on top, as in the second pair.
  AddSquare({-3, 0}, {2, 2}, "#ff0000")->SetOrder(1);
  AddSquare({-2, 0}, {2, 2}, "#00ff00");
  AddSquare({3, 0}, {2, 2}, "#ff0000");
  AddSquare({4, 0}, {2, 2}, "#00ff0080");
  Draw();
  EXPECT_EQ(ColorAt({-2.5f, 0}), "#ff0000");
  EXPECT_EQ(ColorAt({-1.5f, 0}), "#00ff00");
  // Alpha 0x80 is 128 of 255, so the green square leaves 127 (7f) of what is below it and adds 128
  // (80) of green.
  EXPECT_EQ(ColorAt({3.5f, 0}), "#7f8000");
  EXPECT_EQ(ColorAt({4.5f, 0}), "#00807f");
  EXPECT_EQ(ColorAt({0, 1.5f}), "#0000ff");
}

TEST_F(DrawnScene, StretchedPicturesKeepTheirEdgesAndCastTheirShadowOutside) {
  // A shadow of 50 pixels, a red edge of 100, green inside.
  Pixels pixels = Pixels::Filled(400, 400, 0x000000FF);
  for (int y = 50; y < 350; ++y) {
    for (int x = 50; x < 350; ++x) {
      const bool isInside = x >= 150 && x < 250 && y >= 150 && y < 250;
      pixels.At(x, y)[isInside ? 1 : 0] = 255;
    }
  }
  // The margin of 50 pixels does not count for the size, so 400 pixels give 3 units. The slice of
  // 150 is measured from the picture's rim and takes in both the shadow and the red edge.
  Sprite sprite = *Sprite::Of(Texture::FromPixels(pixels));
  sprite.Margin = {50, 50, 50, 50};
  sprite.Slice = {150, 150, 150, 150};
  auto* view = Add<SpriteView>({0, 0});
  view->SetSprite(std::make_shared<Sprite>(sprite));
  EXPECT_EQ(view->Size(), Vec2(3, 3));
  // The body now reaches from -4 to 4. The red edge keeps its width of 1 and lies between -4 and
  // -3, and the shadow keeps its 0.5 and ends at -4.5.
  view->SetSize({8, 4});
  Draw();
  const std::pair<Vec2, const char*> expected[] = {
      {{-4.25f, 0}, "#000000"},  {{-4.75f, 0}, "#0000ff"},  {{-3.3f, 0}, "#ff0000"}, {{-2.7f, 0}, "#00ff00"},
      {{2.7f, 1.3f}, "#ff0000"}, {{2.7f, 0.7f}, "#00ff00"}, {{0, -2.25f}, "#000000"}};
  for (const auto& [at, color] : expected) EXPECT_EQ(ColorAt(at), color) << at.X << ", " << at.Y;
}

TEST_F(DrawnScene, MasksClipWhatLiesBelowThemAndWhatNamesThem) {
  auto* mask = Add<Mask>({-2, 0});
  mask->SetSize({2, 2});
  mask->Owner()->SetLocalRotation(45);
  // The red square is clipped because it hangs below the mask's node. The green one hangs
  // elsewhere and is clipped only because SetMask names the mask.
  AddSquare({0, 0}, {4, 4}, "#ff0000", mask->Owner());
  auto* other = AddSquare({0, 0}, {4, 1}, "#00ff00");
  other->SetMask(mask);
  Draw();
  // A square on its tip, so the left tip is inside and the corners of the upright square are not.
  EXPECT_EQ(ColorAt({-3.2f, 0}), "#ff0000");
  // Turned by 45 degrees, the mask reaches 1.41 from its centre along the axes. This point is 0.8
  // off in both directions, a sum of 1.6, and so outside, though the upright square would hold it.
  EXPECT_EQ(ColorAt({-2.8f, 0.8f}), "#0000ff");
  EXPECT_EQ(ColorAt({-1.5f, 0}), "#00ff00");
  EXPECT_EQ(ColorAt({0, 0}), "#0000ff");
  mask->SetEnabled(false);
  Draw();
  EXPECT_EQ(ColorAt({0, 0}), "#00ff00");
}

// Where the processor draws, what something solid hides is left out.
TEST_F(DrawnScene, WhatIsHiddenIsLeftOutAndNeverMissed) {
  Pixels pixels = Pixels::Filled(20, 20, 0x60A040FF);
  // The outermost pixels are translucent and the rest is opaque, so nothing may be left out below
  // the rim. The coloured diagonal would show a part that was drawn in the wrong place.
  for (int i = 0; i < 20; ++i) {
    for (int edge : {0, 19}) pixels.At(i, edge)[3] = pixels.At(edge, i)[3] = 60;
    pixels.At(i, i)[0] = 255;
  }
  const Sprite::Ptr open = Sprite::Of(Texture::FromPixels(pixels));
  Sprite closed = *open;
  // Both sprites show the same picture; only this one says which part is solid, so only here can
  // hidden parts be dropped.
  closed.Solid = {2, 2, 2, 2};
  const auto draw = [&](const Sprite::Ptr& sprite, int& quads) {
    RenderTarget target(117, 200);
    Canvas canvas;
    canvas.Begin(Screen::Instance().View());
    // One view lies exactly on another, others overlap in part, and the last two form a group away
    // from the rest.
    for (const Vec2 at : {Vec2{0, 0}, {0, 0}, {0.5f, 0.5f}, {-0.7f, 0}, {-0.7f, 1.3f}, {3, 3}, {3, 3.4f}}) {
      auto* view = Add<SpriteView>(at);
      view->SetSprite(sprite);
      view->SetSize({2, 2});
      view->Paint(canvas, 1);
    }
    canvas.End(target, {0, 0, 117, 200}, {0, 0, 1, 1});
    quads = canvas.QuadCount();
    return target.Read();
  };
  int all = 0;
  int seen = 0;
  ASSERT_TRUE(Graphics::Instance().OpenOffScreen());
  const Pixels expected = draw(open, all);
  const Pixels found = draw(std::make_shared<Sprite>(closed), seen);
  EXPECT_EQ(all, 7);
  EXPECT_NE(seen, all);
  int worst = 0;
  for (size_t i = 0; i < expected.Bytes.size(); ++i) {
    worst = std::max(worst, std::abs(expected.Bytes[i] - found.Bytes[i]));
  }
  EXPECT_LE(worst, 1);  // parts of a picture are rounded otherwise
}

TEST_F(DrawnScene, GroupsFadeTogether) {
  auto* outer = Add<GroupAlpha>({0, 0});
  auto* inner = Add<GroupAlpha>({0, 0}, outer->Owner());
  AddSquare({0, 0}, {2, 2}, "#ff0000", inner->Owner());
  outer->SetAlpha(0.8f);
  inner->SetAlpha(0.5f);
  Draw();
  // The alphas multiply to 0.8 * 0.5 = 0.4, which leaves 102 (66) of red and 153 (99) of the blue
  // behind it.
  EXPECT_EQ(ColorAt({0, 0}), "#660099");
}

TEST_F(DrawnScene, MaterialsChangeHowPicturesLook) {
  const auto square = [&](float x, const char* color, Material::Ptr material) {
    AddSquare({x, 0}, {2, 2}, color)->SetMaterial(std::move(material));
  };
  square(-4.5f, "#ff0000", Material::Grey());
  auto rounded = Material::Make(Effect::Rounded);
  rounded->SetNumber("Circle", 1);
  square(-1.5f, "#ff0000", rounded);
  auto ring = Material::Make(Effect::Ring);
  ring->SetNumber("Angle", 90);
  square(1.5f, "#ff0000", ring);
  auto fade = Material::Make(Effect::Fade);
  fade->SetPicture("Next", Texture::FromPixels(Pixels::Filled(4, 4, 0x000000FF)));
  fade->SetNumber("Ratio", 0.6f);
  square(4.5f, "#ff0000", fade);
  Draw();
  // Red counts for 0.299 of the brightness, and 0.299 * 255 is about 76, or 4c.
  EXPECT_EQ(ColorAt({-4.5f, 0}), "#4c4c4c");
  EXPECT_EQ(ColorAt({-1.5f, 0.9f}), "#ff0000");
  // This point is 0.8 off the centre in both directions, so 1.13 away and outside the circle of
  // radius 1, but inside the square.
  EXPECT_EQ(ColorAt({-0.7f, 0.8f}), "#0000ff");
  // An angle of 90 shows only the upper right quarter of the picture; the next two points lie in
  // the quarters below and to the left.
  EXPECT_EQ(ColorAt({2.2f, 0.5f}), "#ff0000");
  EXPECT_EQ(ColorAt({2.2f, -0.5f}), "#0000ff");
  EXPECT_EQ(ColorAt({0.8f, 0.5f}), "#0000ff");
  // At a ratio of 0.6 the black picture has replaced 60 percent of the red: 0.4 * 255 = 102, or
  // 66.
  EXPECT_EQ(ColorAt({4.5f, 0}), "#660000");
}

TEST_F(DrawnScene, CornersAreRoundEachForItselfAndAColourLiesBehind) {
  const auto material = Material::Make(Effect::Rounded);
  for (const char* corner : {"TopLeft", "TopRight", "BottomRight", "BottomLeft"}) material->SetNumber(corner, 0);
  material->SetNumber("TopRight", 0.5f);
  // The back colour is green and shines through the half transparent red. It must be cut by the
  // round corner as well, or the first point would not be plain blue.
  material->SetBack({0, 1, 0, 1});
  AddSquare({0, 0}, {4, 4}, "#ff000080")->SetMaterial(material);
  Draw();
  EXPECT_EQ(ColorAt({1.7f, 1.7f}), "#0000ff");
  for (const Vec2 at : {Vec2{-1.7f, 1.7f}, Vec2{-1.7f, -1.7f}, Vec2{1.7f, -1.7f}}) EXPECT_NE(ColorAt(at), "#0000ff");
}

TEST_F(DrawnScene, PicturesThatDoNotMeetGoOutTogether) {
  const auto other = Texture::FromPixels(Pixels::Filled(4, 4, 0xFFFFFFFF));
  const auto addPairs = [&](float step) {
    for (int i = 0; i < 5; ++i) {
      AddSquare({-5 + i * step, 0}, {1, 1}, "#ff0000");
      AddSquare({-5 + i * step, 0}, {0.5f, 0.5f}, "#00ff00")->SetTexture(other);
    }
  };
  // With a step of 2 the pairs do not touch, so the red squares can go out in one call and the
  // green ones in a second.
  addPairs(2);
  Draw();  // with its pictures in the driver the window leaves no frame out
  Screen::Instance().Draw();
  EXPECT_EQ(Screen::Instance().CallCount(), 2);
  EXPECT_EQ(Screen::Instance().QuadCount(), 10);
  Root->DestroyNow();
  Root = Node::Create("Root");
  // Each red square now covers the rim of the green one before it by 0.05. The order has to be
  // kept, the texture changes with every square, and ten quads take ten calls.
  addPairs(0.7f);  // each lies partly on the one before
  Screen::Instance().Draw();
  EXPECT_EQ(Screen::Instance().CallCount(), 10);
}

TEST_F(DrawnScene, AWindowOfAnyShapeShowsAllOfThePageAsLargeAsItCan) {
  Screen& screen = Screen::Instance();
  struct Case {
    int Width, Height;
    Vec2 View, Fitted;
  };
  // The page is 20 high before the window changes.
  for (const Case& c : {Case{400, 200, {40, 20}, {39, 19.5f}},
                        {117, 200, {11.7f, 20}, {11.7f, 20}},
                        {117, 300, {11.7f, 30}, {11.7f, 30}},
                        {180, 200, {18, 20}, {11.7f, 13}}}) {
    // Every case starts again from the same fitted page of 11.7 x 20, so none depends on the one
    // before.
    screen.SetPixelSize(117, 200);
    screen.Fit();
    screen.SetPixelSize(c.Width, c.Height);
    // Before Fit the old page stays wholly in view. At 117 x 300 a height of 20 would leave a
    // width of only 7.8, so the width of 11.7 decides and the view becomes 30 high.
    EXPECT_LT((screen.View().Size() - c.View).Length(), 0.001f) << c.Width << " x " << c.Height;
    EXPECT_FLOAT_EQ(screen.PageHeight(), 20);
    EXPECT_EQ(screen.IsFitted(), c.Width == 117 && c.Height == 200);
    const Vec2 corner{static_cast<float>(c.Width), static_cast<float>(c.Height)};
    // The world's origin is the middle of the window, so the pixel corner of full width and height
    // lies half a view away from it.
    EXPECT_LT((screen.ToWorld(corner) - c.View / 2).Length(), 0.001f);
    EXPECT_LT((screen.ToPixels(c.View / 2) - corner).Length(), 0.01f);
    screen.Fit();
    EXPECT_LT((screen.View().Size() - c.Fitted).Length(), 0.001f) << c.Width << " x " << c.Height;
    EXPECT_TRUE(screen.IsFitted());
  }
}

TEST_F(DrawnScene, TheWindowWaitsForNoPicture) {
  const std::string path = testing::TempDir() + "large.png";
  // The picture is this large so that reading it is still going on when the next frame is due.
  Files::WriteSafely(path, PictureFile::WritePng(Pixels::Filled(4000, 4000, 0xFF0000FF)));
  Draw();  // opens the driver
  Screen::Instance().Draw();
  ASSERT_TRUE(Screen::Instance().IsDrawn());
  Add<SpriteView>({0, 0})->SetTexture(Texture::FromFileLater(path));
  Screen::Instance().Draw();
  EXPECT_FALSE(Screen::Instance().IsDrawn());
  // Finish waits until the file has been read, so that the following frame can be complete.
  ThreadPool::Finish();
  Screen::Instance().Draw();
  EXPECT_TRUE(Screen::Instance().IsDrawn());
  Draw();
  EXPECT_EQ(ColorAt({0, 0}), "#ff0000");
}

TEST_F(DrawnScene, BoxesKeepTheirPlaceInTheBoxAbove) {
  auto* outer = Add<CanvasBox>({0, 0});
  outer->SetSize({1000, 400});
  auto* corner = Add<CanvasBox>({0, 0}, outer->Owner());
  corner->SetAnchorMin({1, 1});
  corner->SetAnchorMax({1, 1});
  corner->SetPivot({1, 1});
  corner->SetAnchoredPosition({-20, -10});
  corner->SetSize({100, 50});
  auto* stretched = Add<CanvasBox>({0, 0}, outer->Owner());
  stretched->SetAnchorMin({0, 0});
  stretched->SetAnchorMax({1, 0.5f});
  stretched->SetSizeDelta({-40, 0});
  stretched->SetAnchoredPosition({0, 0});
  // The outer box shrinks after its children were placed, and they must follow. The corner's
  // anchor moves to (300, 100), and its offset puts it at (280, 90). The stretched box becomes 600
  // - 40 = 560 wide and half of 200 high.
  outer->SetSize({600, 200});
  EXPECT_EQ(corner->Owner()->LocalPosition(), Vec2(280, 90));
  EXPECT_EQ(corner->WorldCorners()[0], Vec2(180, 40));
  EXPECT_EQ(stretched->Size(), Vec2(560, 100));
  EXPECT_EQ(stretched->Owner()->LocalPosition(), Vec2(0, -50));
  // Moving the node itself must change the anchored position too: 200 - 300 = -100 and 90 - 100 =
  // -10.
  corner->Owner()->SetLocalPosition({200, 90});
  EXPECT_EQ(corner->AnchoredPosition(), Vec2(-100, -10));
}

TEST_F(DrawnScene, ABoxFillsThePageAlsoWhenTheWindowChangedBeforeIt) {
  Screen& screen = Screen::Instance();
  screen.SetPixelSize(1080, 1920);
  screen.Fit();
  auto* filling = Add<ScreenBox>({0, 0});
  const CanvasBox& box = *filling->Owner()->Get<CanvasBox>();
  screen.SetPixelSize(1080, 2400);
  // Late updates are called by hand, one before and one after Fit, to show that the box follows
  // the page and not the window.
  filling->OnLateUpdate();
  EXPECT_FLOAT_EQ(box.Size().Y, 1920) << "the page is the old one";
  screen.Fit();
  filling->OnLateUpdate();
  EXPECT_FLOAT_EQ(box.Size().Y, 2400);
}

TEST_F(DrawnScene, PicturesFromElsewhereComeInStepsAndGoWithTheirAtlas) {
  Pixels flag = Pixels::Filled(200, 200, 0xFF0000FF);
  // One counter runs through the first 100 rows of 200 pixels. On a little-endian machine the
  // number is stored as 00 FF 00 FF, opaque green, so the upper half becomes green.
  for (int x = 0; x < 200 * 100; ++x) *reinterpret_cast<uint32_t*>(flag.At(x % 200, x / 200)) = 0xFF00FF00;
  ASSERT_TRUE(Graphics::Instance().OpenOffScreen());
  const auto texture = DecodedTexture::FromBytes(PictureFile::WritePng(flag), "flag");
  ASSERT_TRUE(texture);
  size_t all = 0;
  // HandOver returns how many bytes it passed on and 0 once nothing is left. A row has 800 bytes,
  // so a step may end a little above the 10,000 asked for.
  while (const size_t done = texture->HandOver(10'000)) {
    EXPECT_LT(done, 11'000);
    all += done;
  }
  EXPECT_GT(all, flag.Bytes.size()) << "with its smaller copies";
  EXPECT_FALSE(DecodedTexture::FromBytes("no picture", "flag"));

  auto* view = Add<SpriteView>({0, 0});
  {
    const Atlas::Ptr atlas = Atlas::FromPictures("101_a", {{"flag", texture}});
    // The sprite is found by atlas and name only while the atlas lives. The view keeps the sprite
    // it was given, so it is still drawn after the atlas is gone.
    view->SetSprite("101_a/flag");
  }
  EXPECT_FALSE(Sprite::Find("101_a/flag"));
  Draw();
  EXPECT_EQ(ColorAt({0, 0.5f}), "#00ff00");
  EXPECT_EQ(ColorAt({0, -0.5f}), "#ff0000");
}

}  // namespace
