/*
 * Writes the star count into its text when either of two StarDataControl events fires, from
 * creation until destruction. Both share one handler, so the later of the two decides what is
 * shown.
 */
#include "story/scene/top/StarView.h"

#include "story/core/StarDataControl.h"

namespace Story {

void StarView::OnCreated() {
  _instance = this;
  StarDataControl::OnStarCountChanged.Add(Engine::Bind(this, &StarView::OnStarCountChanged));
  StarDataControl::OnStarViewCountChanged.Add(Engine::Bind(this, &StarView::OnStarCountChanged));
}

void StarView::OnDestroyed() {
  // Each Bind must name the same object and method as in OnCreated, so that Remove matches what
  // was added.
  StarDataControl::OnStarCountChanged.Remove(Engine::Bind(this, &StarView::OnStarCountChanged));
  StarDataControl::OnStarViewCountChanged.Remove(Engine::Bind(this, &StarView::OnStarCountChanged));
}

void StarView::SetStarCount(int count) { _text->SetText(std::to_string(count)); }

void StarView::PlayChangeAnimation() {
  _animator->ResetTrigger("PlayChange");
  _animator->SetTrigger("PlayChange");
}

void StarView::Describe(Engine::TypeBuilder<StarView>& type) { type.Members<&StarView::_text, &StarView::_animator>(); }

}  // namespace Story
