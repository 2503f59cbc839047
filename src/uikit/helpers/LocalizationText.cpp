/*
 * Writes the words for an id into the TextView on the same node and then fits the box to them.
 * Setting an id and being enabled both run LookUp before Fit, since the fit measures the words
 * that are there. Words set by hand drop the id, or the next lookup would write over them.
 */
#include "uikit/helpers/LocalizationText.h"

#include "engine/base/Invariant.h"
#include "engine/scene/Node.h"
#include "engine/text/TextView.h"
#include "remote/config/LanguageManager.h"
#include "uikit/helpers/TextUtility.h"

namespace UiKit {

using Engine::Value;

Engine::TextView* LocalizationText::View() const { return Owner()->Get<Engine::TextView>(); }

void LocalizationText::SetLocalizationID(std::string id) {
  _localizationID = std::move(id);
  LookUp();
  Fit();
}

void LocalizationText::LookUp() {
  auto* view = View();
  const auto id = Engine::Invariant::ToInt(_localizationID);
  // The view's present words go along as the ones to fall back on.
  if (view && id) view->SetText(Remote::LanguageManager::Instance().GetTextWithId(*id, view->Text()));
}

std::string LocalizationText::Text() {
  LookUp();
  const auto* view = View();
  return view ? view->Text() : std::string();
}

void LocalizationText::SetText(std::string text) {
  auto* view = View();
  // The same words change nothing, and the id stays too.
  if (!view || view->Text() == text) return;
  // Empty words clear the view but keep the id, so the next lookup can fill it again.
  if (!text.empty()) _localizationID.clear();
  view->SetText(std::move(text));
  Fit();
}

void LocalizationText::OnEnabled() {
  LookUp();
  Fit();
}

void LocalizationText::Fit() {
  constexpr float NoLimit = 100000;
  auto* view = View();
  // An empty text keeps its box, which would otherwise shrink to nothing.
  if (!view || view->Text().empty()) return;
  // Width goes before height, because BestFitHeight measures the lines at the width the box has by
  // then.
  if (_isBestWidth) TextUtility::BestFitWidth(view, 0, NoLimit);
  if (_isBestHeight) TextUtility::BestFitHeight(view, 0, NoLimit);
  if (_isBestSize) TextUtility::BestFitSize(view, _maxHeight, _maxWidth, _isChangeHeightFirst);
}

void LocalizationText::Describe(Engine::TypeBuilder<LocalizationText>& type) {
  // Loading sets the field alone, without a lookup; OnEnabled does that later. SetLocalizationID
  // would do it at once.
  type.Property(
      "localizationID", [](const LocalizationText& text) { return Value(text._localizationID); },
      [](LocalizationText& text, const Value& id) { text._localizationID = id.ToText(); });
  type.Member("isBestWidth", &LocalizationText::_isBestWidth);
  type.Member("isBestHeight", &LocalizationText::_isBestHeight);
  type.Member("isBestSize", &LocalizationText::_isBestSize);
  type.Member("isChangeHeightFirst", &LocalizationText::_isChangeHeightFirst);
  type.Member("maxWidth", &LocalizationText::_maxWidth);
  type.Member("maxHeight", &LocalizationText::_maxHeight);
}

}  // namespace UiKit
