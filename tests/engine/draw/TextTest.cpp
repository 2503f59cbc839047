/*
 * Lays texts out on the small screen of Stage and checks the counts, line breaks, sizes and
 * colours that come of it. A test makes its views with AddText and reads the layout back at once,
 * mostly without a frame in between. The tests on colours call Draw before ColorAt, since ColorAt
 * reads the picture drawn last. The views hang below Root and go with it when the test ends.
 */
#include "Stage.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/ThreadPool.h"
#include "engine/text/Fonts.h"
#include "engine/text/LettersAhead.h"
#include "engine/text/TextView.h"

using namespace Engine;

namespace {

class Texts : public Stage {
 protected:
  // At font size 1 a line is 1.2 units high, which the boxes below build on. A box side of zero
  // sets no limit: {6, 0} wraps at six units and still shows two lines.
  TextView* AddText(const std::string& text, Vec2 box = {}) {
    auto* view = Add<TextView>({0, 0});
    view->SetText(text);
    view->SetFontSize(1);
    view->SetBox(box);
    return view;
  }
};

TEST_F(Texts, CountCharactersAndLinesInEveryScript) {
  // Characters are code points, so Thai vowel and tone signs count one by one and a flag counts
  // two. Marks do not count: a, &, b, the space, < and 3 make 6. A stray byte counts one, and an
  // empty text still has one line.
  const struct {
    const char* Text;
    int Characters;
    int Lines;
  } cases[] = {{"Winning Streak", 14, 2},
               {"one\ntwo", 7, 2},
               {"关卡关卡关卡关卡", 8, 2},
               {"กำลังเล่นเกมใหม่", 16, 2},
               {"Уровень Привет", 14, 2},
               {"Incomprehensibly", 16, 2},  // a word longer than the line is cut
               {"<size=5><color=#9e1c1a>a&b</color></size> <3", 6, 1},
               {"\xC3(\xFF", 3, 1},  // bytes that are no text
               {"ab 🇩🇪🇫🇷 \xEF\xBF\xBF", 9, 1},
               {"", 0, 1}};
  for (const auto& each : cases) {
    const auto* view = AddText(each.Text, {6, 0});
    EXPECT_EQ(view->CharacterCount(), each.Characters) << each.Text;
    EXPECT_EQ(view->LineCount(), each.Lines) << each.Text;
    EXPECT_LE(view->LocalBounds().Width, 6.01f) << each.Text;
  }
}

TEST_F(Texts, HaveTheirLettersAhead) {
  constexpr char32_t codes[] = {U'Q', U'Ж', U'語'};  // each of another font
  LettersAhead::Draw({"Q Ж", "語"});
  // The order matters: the pool has to finish and a frame has to pass before the faces are asked
  // for their letters.
  ThreadPool::Finish();
  FrameLoop::Instance().Step(0);
  for (const char32_t code : codes) {
    FontFace* face = Fonts::FaceOf(code, nullptr);
    const unsigned glyph = face->GlyphOf(code);
    const Letter* letter = face->Find(glyph);
    ASSERT_TRUE(letter) << static_cast<int>(code);
    // The stored letter is wider by Grow on both sides, so that is taken off before comparing it
    // with one drawn afresh.
    EXPECT_FLOAT_EQ(letter->Ink.Width - 2 * letter->Grow, face->Draw(glyph).Ink.Width);
  }
}

TEST_F(Texts, KeepNoLonelyWordOnTheirLastLine) {
  auto* view = AddText("one two three four five", {9.5f, 0});
  ASSERT_EQ(view->LineCount(), 2);
  const auto& characters = view->Characters();
  // Character 14 is the f of "four". It would fit on the first line, but then "five" would stand
  // alone.
  EXPECT_EQ(characters[14].Line, 1) << "only the last word stands there";
}

TEST_F(Texts, BeginNoLineWithASignThatBelongsToTheKanaBefore) {
  constexpr std::u32string_view signs = U"ーょっ";
  for (const char* text : {"ああああああプレーヤー", "あああああちょっと"}) {
    // Half a unit more each time moves the break through the text, so that it would fall before
    // each kind of sign at some width.
    for (float width = 4; width < 8; width += 0.5f) {
      int line = 0;
      for (const TextCharacter& each : AddText(text, {width, 0})->Characters()) {
        // The exchange gives the line of the character before and remembers this one. As it starts
        // at 0, the first character of the text is not taken for a break.
        const bool isFirst = std::exchange(line, each.Line) != each.Line;
        EXPECT_FALSE(isFirst && signs.find(each.Code) != signs.npos) << text << " in " << width;
      }
    }
  }
}

TEST_F(Texts, BreakKoreanOnlyBetweenWords) {
  for (float width = 5; width < 9; width += 0.5f) {
    const auto& characters = AddText("타일 3개를 빼고 꽃을(를) 계속해요!", {width, 0})->Characters();
    for (size_t i = 1; i < characters.size(); ++i) {
      const bool isFirst = characters[i].Line != characters[i - 1].Line;
      EXPECT_FALSE(isFirst && characters[i - 1].Code != ' ') << "character " << i << " in " << width;
    }
  }
}

TEST_F(Texts, MeasureWithoutBeingShown) {
  auto* view = AddText("Takes tiles out of the bar");
  view->Owner()->SetActive(false);
  const Vec2 free = view->PreferredSize();
  // A little more than half the free width leaves room for two lines, hence twice the height of
  // 1.2.
  const Vec2 narrow = view->PreferredSize(free.X / 2 + 1);
  EXPECT_FLOAT_EQ(free.Y, 1.2f);
  EXPECT_FLOAT_EQ(narrow.Y, 2.4f);
  EXPECT_LT(narrow.X, free.X / 2 + 1);
  view->SetFontSize(2);
  EXPECT_NEAR(view->PreferredSize().X, free.X * 2, 0.01f);
}

TEST_F(Texts, ShrinkToTheirBoxAndCountWhatItHolds) {
  auto* view = AddText("Takes tiles out of the bar", {8, 1.2f});
  EXPECT_EQ(view->VisibleCharacterCount(), 16);  // "Takes tiles out "
  TextForm form = view->Form();
  form.SmallestSize = 0.1f;
  view->SetForm(form);
  EXPECT_EQ(view->VisibleCharacterCount(), view->CharacterCount());
  // More than 7 of the 8 units are filled, so the size goes down no further than it must.
  EXPECT_GT(view->LocalBounds().Width, 7);
}

TEST_F(Texts, WouldRatherBeSmallerStillThanCutAWord) {
  // Two lines of size 1 would fit in the height, so cutting the word would allow larger letters.
  // One line shows that shrinking comes first.
  auto* view = AddText("Incomprehensibly", {4, 2.4f});
  TextForm form = view->Form();
  form.SmallestSize = 0.5f;
  view->SetForm(form);
  EXPECT_EQ(view->LineCount(), 1);
}

TEST_F(Texts, MovedCharactersAreDrawnWhereTheirCornersAre) {
  auto* view = AddText("ll");
  view->SetFontSize(6);
  view->SetColor({1, 0, 0, 1});
  TextCharacter& first = view->Characters()[0];
  ASSERT_TRUE(first.IsVisible);
  const Vec2 middle = first.Ink.Centre();
  Draw();
  EXPECT_EQ(ColorAt(middle), "#ff0000");
  // The corners are changed in place and the next Draw uses them as they are, without a new
  // layout.
  for (Vec2& corner : first.Corners) corner.X -= 3;
  Draw();
  EXPECT_EQ(ColorAt(middle), "#0000ff");
  EXPECT_EQ(ColorAt(middle - Vec2{3, 0}), "#ff0000");
  // A new layout puts the corners back, which undoes the move.
  view->Regenerate();
  Draw();
  EXPECT_EQ(ColorAt(middle), "#ff0000");
}

TEST_F(Texts, MarksColourLettersAndBringPictures) {
  // Each sprite mark becomes one character. Picture 0 keeps its own white although the text is
  // red; there is no picture 9, so that character stays in the list but is not visible.
  auto* view = AddText("l<color=#00ff00>l</color><sprite=0><sprite=9>");
  TextForm form = view->Form();
  form.FontSize = 4;
  form.Sprites = {Sprite::Of(Texture::White())};
  view->SetForm(form);
  view->SetColor({1, 0, 0, 1});
  Draw();
  const auto& characters = view->Characters();
  ASSERT_EQ(characters.size(), 4u);
  EXPECT_EQ(ColorAt(characters[0].Ink.Centre()), "#ff0000");
  EXPECT_EQ(ColorAt(characters[1].Ink.Centre()), "#00ff00");
  EXPECT_EQ(ColorAt(characters[2].Ink.Centre()), "#ffffff");
  EXPECT_FALSE(characters[3].IsVisible);
}

}  // namespace
