/*
 * Supplies a recycling list with numbered cards: a view is created from the template its type
 * selects, then bound to a position, again and again as it is reused.
 */
#include "uikit/gallery/GalleryCards.h"

#include "engine/asset/Catalogue.h"
#include "uikit/input/MgrInput.h"

namespace UiKit {

using Engine::Node;

float GalleryCard::GetSize(const Engine::Value&) {
  // The size comes from the card's own rectangle along the scroll axis, so the metadata is not
  // needed.
  const Engine::Vec2 size = Rect()->Size();
  return _isHorizontal ? size.X : size.Y;
}

void GalleryCard::Show(const std::string& text) { _label->SetText(text); }

void GalleryCard::Describe(Engine::TypeBuilder<GalleryCard>& type) {
  type.Members<&GalleryCard::_label, &GalleryCard::_isHorizontal>();
}

ViewHolder* GalleryCards::OnCreateView(Node* parent, int viewType) {
  Node* node = Engine::Catalogue::Create(_templates[static_cast<size_t>(viewType)], parent);
  auto* card = node->Get<GalleryCard>();
  // Position is read at the tap, so a reused card names its present place.
  MgrInput::Get(node)->onClick =
      Engine::Bind(this, [this, card] { card->Show(NameOf(card->Position) + " was tapped"); });
  return card;
}

void GalleryCards::OnBindView(ViewHolder* view, int position) {
  // Binding also wipes an earlier "was tapped" text.
  static_cast<GalleryCard*>(view)->Show("Card " + NameOf(position));
}

void GalleryCards::Describe(Engine::TypeBuilder<GalleryCards>& type) {
  using T = GalleryCards;
  type.Members<&T::_templates, &T::Count, &T::Round>();
}

}  // namespace UiKit
