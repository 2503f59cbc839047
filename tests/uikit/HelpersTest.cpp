/*
 * Checks the helpers that move nodes between parents, order canvases, mix colours and fit texts to
 * their boxes. Each test hangs its nodes under one root, which is destroyed with the fixture, and
 * calls the helpers directly without running frames. The test of cut texts feeds in the real
 * language table, so it meets the scripts and lengths that the game ships.
 */
#include <gtest/gtest.h>

#include "engine/base/Files.h"
#include "engine/base/Invariant.h"
#include "engine/draw/CanvasBox.h"
#include "engine/input/BoxArea.h"
#include "engine/text/TextView.h"
#include "support/Folders.h"
#include "uikit/helpers/GOEnhance.h"
#include "uikit/helpers/LocalizationText.h"
#include "uikit/helpers/TextUtility.h"
#include "uikit/helpers/UIColorHelper.h"
#include "uikit/screen/CanvasController.h"

namespace UiKit {
namespace {

using Engine::CanvasBox;
using Engine::Node;
using Engine::TextView;
using Engine::Vec2;

class HelpersTest : public testing::Test {
 protected:
  HelpersTest() : Root(Node::Create("UIRoot")) {}
  // Takes everything that a test has hung below it along.
  ~HelpersTest() override { Root->DestroyNow(); }

  // The font size is fixed at 40 because the expected line counts and cuts depend on it together
  // with the box.
  TextView* AddText(const std::string& words, Vec2 size) const {
    Node* node = Root->AddChild("Text");
    node->AddComponent<CanvasBox>()->SetSize(size);
    auto* text = node->AddComponent<TextView>();
    text->SetFontSize(40);
    text->SetText(words);
    return text;
  }

  Node* Root;
};

TEST_F(HelpersTest, ObjectsMoveUnderAParentAndTakeTouches) {
  Node* panel = Root->AddChild("Panel");
  Node* button = Root->AddChild("Button");
  auto* area = button->AddComponent<Engine::BoxArea>();
  button->SetLocalPosition({3, 4});
  button->SetLocalScale(2);
  // Given a component, the helper puts its node at the parent's origin but leaves the scale of 2
  // alone. Given the node itself, as below, it also sets the scale back to 1.
  EXPECT_TRUE(GOEnhance::SetParent(area, panel));
  EXPECT_EQ(button->LocalPosition(), Vec2());
  EXPECT_EQ(button->LocalScale(), Vec2(2, 2));
  EXPECT_TRUE(GOEnhance::SetParent(button, panel));
  EXPECT_EQ(button->LocalScale(), Vec2(1, 1));
  EXPECT_EQ(GOEnhance::GetFullName(button), "/UIRoot/Panel/Button");
  // Called on the root, it reaches the area two levels further down.
  GOEnhance::SetClickAble(Root, false);
  EXPECT_FALSE(area->IsEnabled());
  // A null component is answered with false and not with a crash. With a real one it is the node
  // that is switched, not just the component.
  EXPECT_FALSE(GOEnhance::SetActive(static_cast<TextView*>(nullptr), true));
  EXPECT_TRUE(GOEnhance::SetActive(area, false));
  EXPECT_FALSE(button->IsActive());
}

TEST_F(HelpersTest, BoxesFindTheirPlaceUnderAnotherParent) {
  Node* small = Root->AddChild("Small");
  small->AddComponent<CanvasBox>()->SetSize({100, 100});
  Node* large = Root->AddChild("Large");
  large->AddComponent<CanvasBox>()->SetSize({400, 400});
  auto* corner = small->AddChild("Corner")->AddComponent<CanvasBox>();
  corner->SetAnchorMin({1, 1});
  corner->SetAnchorMax({1, 1});
  GOEnhance::SetParent(corner, large);
  // The box lands in the middle of its new parent. Its anchor is the upper right corner, 400 / 2 =
  // 200 away on both axes, so the anchored position is -200.
  EXPECT_EQ(corner->AnchoredPosition(), Vec2(-200, -200));
  corner->SetAnchoredPosition({-10, 0});
  // Counted from the same corner: 200 - 10 = 190 across and 200 + 0 = 200 up.
  EXPECT_EQ(corner->Owner()->LocalPosition(), Vec2(190, 200));
}

TEST_F(HelpersTest, ViewsLieInTheOrderOfTheirPage) {
  const auto add = [](Node* parent, int order) {
    Node* node = parent->AddChild("Part");
    node->AddComponent<Engine::SortingGroup>()->SetOrder(order);
    return node;
  };
  const auto orderOf = [](const Node* node) { return node->Get<Engine::SortingGroup>()->Order(); };
  Node* page = add(Root, 300);
  // Makes two groups, one inside the other; the name refers to the inner one, with order 2.
  Node* part = add(add(page, 5), 2);
  CanvasController::UpdatePageCanvasAndSubCanvas(page);
  EXPECT_EQ(orderOf(page), 300);
  // The inner group gets the page's 300 plus its own 2. The 5 of the group between them is not
  // added, or it would be 307.
  EXPECT_EQ(orderOf(part), 302);
  EXPECT_EQ(CanvasController::GetTopSortingOrder(7), 307);
  Node* copy = CanvasController::InstantiateObject(add(Root, 5), page->AddChild("Panel"));
  // A copy is ordered on creation: 300 + 5, found through a panel that has no group of its own.
  EXPECT_EQ(orderOf(copy), 305);
}

TEST_F(HelpersTest, ColoursKeepWhatIsNotGiven) {
  const Engine::Color source{0.1f, 0.2f, 0.3f, 0.4f};
  // Both 0 and -1 count as not given, so only green changes and red, blue and alpha stay as they
  // were.
  EXPECT_EQ(UIColorHelper::Copy(source, 0, 128, -1, 0), Engine::Color(0.1f, 128 / 255.0f, 0.3f, 0.4f));
  // The colours repeat after seven days, so day 7 is day 0 again and day 6 is the last with one of
  // its own.
  EXPECT_EQ(UIColorHelper::GetDailyColor(7), UIColorHelper::GetDailyColor(0));
  EXPECT_EQ(UIColorHelper::GetDailyColor(6), UIColorHelper::Of(211, 64, 64));
}

// All words of the game, in every language that it ships.
std::vector<std::string> ShippedTexts() {
  const auto file = TestSupport::SourceFolder() + "/assets/tables/cms_language.csv";
  std::vector<std::string> texts;
  // A plain split at commas also cuts quoted cells into pieces. That does no harm here, where any
  // piece of text is a good sample.
  for (const std::string& line : Engine::Invariant::Split(Engine::Files::ReadText(file).value_or(""), '\n')) {
    for (std::string& cell : Engine::Invariant::Split(line, ',')) texts.push_back(std::move(cell));
  }
  return texts;
}

TEST_F(HelpersTest, LongTextsEndInAnEllipsis) {
  const auto texts = ShippedTexts();
  // A table that cannot be read gives hardly any texts, and the loop below would then pass without
  // testing anything.
  ASSERT_GT(texts.size(), 1000u);
  int cutCount = 0;
  for (const std::string& words : texts) {
    auto* text = AddText("", {260, 100});  // two lines
    const std::string shown = TextUtility::AdapterTextWithEllipsis(text, words);
    // Whether cut or not, the text that is set must fit the box completely.
    EXPECT_EQ(text->VisibleCharacterCount(), text->CharacterCount()) << words;
    if (shown == words) continue;
    ++cutCount;
    EXPECT_TRUE(shown.ends_with("…"));
    // The ellipsis takes three bytes in UTF-8. What stands before it must be an unchanged
    // beginning of the words.
    EXPECT_TRUE(words.starts_with(shown.substr(0, shown.size() - 3))) << shown;
  }
  // Makes sure that the box is small enough for many texts to be really cut.
  EXPECT_GT(cutCount, 100);
}

TEST_F(HelpersTest, BoxesFollowTheirWords) {
  const std::string words = "A long text that needs more than one line of its box";
  auto* text = AddText(words, {300, 50});
  // The words need more than 120, so the height stops at the upper limit while the width of 300
  // stays.
  TextUtility::BestFitHeight(text, 0, 120);
  EXPECT_EQ(text->Box(), Vec2(300, 120));
  TextUtility::BestFitHeight(text, 0, 1000);
  EXPECT_EQ(text->VisibleCharacterCount(), text->CharacterCount());
  TextUtility::BestFitWidth(text, 0, 5000);
  EXPECT_EQ(text->LineCount(), 1);

  auto* wide = AddText(words, {100, 50});
  TextUtility::BestFitSize(wide, 400, 500, false);
  // The width ends at its upper limit of 500, and still no character may be lost.
  EXPECT_EQ(wide->Box().X, 500);
  EXPECT_EQ(wide->VisibleCharacterCount(), wide->CharacterCount());
}

TEST_F(HelpersTest, LocalisedTextsKeepTheirIdUntilOtherWordsTakeItsPlace) {
  auto* text = AddText("Play on", {100, 50});
  auto* words = text->Owner()->AddComponent<LocalizationText>();
  words->SetLocalizationID("7");  // not in any table
  // An id that no table knows leaves the words that are there.
  EXPECT_EQ(words->Text(), "Play on");
  // Empty words clear what is shown but do not count as a replacement, so the id survives; "Stop"
  // does replace it.
  words->SetText("");
  EXPECT_EQ(text->Text(), "");
  EXPECT_EQ(words->LocalizationID(), "7");
  words->SetText("Stop");
  EXPECT_EQ(words->LocalizationID(), "");
}

}  // namespace
}  // namespace UiKit
