/*
 * Replaces the links of a text by coloured words and lays an underline with a touch area below
 * them. Show first builds the text and notes which characters belong to which link, then settles
 * alignment and box, and last has Underline read the letters' final places. A link that wraps gets
 * one line node for each line of text.
 */
#include "app/dialogs/LinkedText.h"

#include <regex>

#include "app/dialogs/PageLink.h"
#include "engine/draw/SpriteView.h"
#include "engine/input/BoxArea.h"
#include "engine/scene/Node.h"
#include "engine/text/TextMarks.h"
#include "engine/text/TextView.h"
#include "framework/component/UiButton.h"
#include "framework/tips/TipsManager.h"

using namespace Engine;

namespace App {

namespace {
// In em.
constexpr float LineBelowLetters = 0.12f;
constexpr float LetterMiddle = 0.35f;
constexpr float TouchHeight = 1.2f;
}  // namespace

void LinkedText::Show(const std::string& text, float largestHeight) {
  // The lazy (.*?) ends a link at the nearest </a>, so two links in a text do not melt into one. A
  // dot matches no line break, so a link whose words hold one stays plain text.
  static const std::regex form(R"re(<a href="([^"]*)">(.*?)</a>)re");
  const std::string color = "<color=" + _line->Get<SpriteView>()->GetColor().ToHex() + ">";
  std::string shown;
  std::vector<Link> links;
  auto rest = text.begin();
  for (std::sregex_iterator link(text.begin(), text.end(), form); link != std::sregex_iterator(); ++link) {
    shown.append(rest, (*link)[0].first);
    // Counts characters with the marks taken out, since Underline indexes the letters of the view.
    // "See " before a link on "terms" gives 4 to 9.
    const size_t from = ReadMarks(shown).size();
    shown += color + link->str(2) + "</color>";
    links.push_back({link->str(1), from, ReadMarks(shown).size()});
    rest = (*link)[0].second;
  }
  shown.append(rest, text.end());

  auto* view = Owner()->Get<TextView>();
  view->SetText(shown);
  TextForm aligned = view->Form();
  // Known only after SetText: a single line is centred, several start at the left.
  aligned.Align = view->LineCount() > 1 ? TextAlign::Left : TextAlign::Centre;
  view->SetForm(aligned);
  const float width = view->Box().X;
  view->SetBox({width, std::min(view->PreferredSize(width).Y, largestHeight)});
  if (!links.empty()) Framework::TipsManager::Instance()->Init();  // the first dialogs come before the game has done it
  // Has to follow SetForm and SetBox, as both can move the letters that the underlines are
  // measured from.
  for (size_t i = 0; i < links.size(); ++i) Underline(links[i], "Link" + std::to_string(i + 1));
}

void LinkedText::Underline(const Link& link, const std::string& name) {
  auto* text = Owner()->Get<TextView>();
  const auto& letters = text->Characters();
  // Height of one line without its spacing: 120 high with 2 lines and a LineHeight of 1.2 gives
  // 50.
  const float em = text->LocalBounds().Height / static_cast<float>(text->LineCount()) / text->Form().LineHeight;
  // Each round handles one line of text. The inner loop moves i on by at least one letter, and an
  // empty link gets no underline.
  for (size_t i = link.From; i < link.To;) {
    const TextCharacter first = letters[i];
    float right = first.Ink.Right();
    for (; i < link.To && letters[i].Line == first.Line; ++i) {
      // Invisible letters, such as a space where the line wraps, do not lengthen the underline.
      if (letters[i].IsVisible) right = letters[i].Ink.Right();
    }
    Node* line = _line->Copy(Owner());
    line->SetName(name);
    const float width = right - first.Ink.X;
    line->SetLocalPosition({first.Ink.X + width / 2, first.BaseLine - LineBelowLetters * em});
    auto* picture = line->Get<SpriteView>();
    picture->SetSize({width, picture->Size().Y});
    auto* area = line->Get<BoxArea>();
    area->SetSize({width, TouchHeight * em});
    // Seen from the underline, this lifts the touch area to the middle of the letters; it then
    // reaches from 0.25 em below the base line to 0.95 em above it.
    area->SetOffset({0, (LineBelowLetters + LetterMiddle) * em});
    // The address is copied, because the links are gone once Show returns.
    line->Get<Framework::UiButton>()->OnClick = Action([address = link.Address] { PageLink::Open(address); });
    line->SetActive(true);
  }
}

void LinkedText::Describe(TypeBuilder<LinkedText>& type) { type.Members<&LinkedText::_line>(); }

}  // namespace App
