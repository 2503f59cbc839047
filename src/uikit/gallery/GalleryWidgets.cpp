/*
 * Shows small widget helpers at work: OnStart prepares the cut text and the picture, and each
 * click handler then drives one demonstration. The turn and the side of the flying star are kept
 * between clicks, so each click goes on from the last.
 */
#include "uikit/gallery/GalleryWidgets.h"

#include "uikit/helpers/TextUtility.h"
#include "uikit/helpers/TextureUtility.h"
#include "uikit/input/MgrInput.h"
#include "uikit/widgets/CustomAnimationPathMethod.h"

namespace UiKit {

void GalleryWidgets::OnStart() {
  // A copy, since AdapterTextWithEllipsis still reads the words after it has changed the view's
  // text.
  const std::string words = _cut->Text();
  TextUtility::AdapterTextWithEllipsis(_cut.Get(), words);
  // Only a texture of its own can be turned in its box.
  _picture->SetTexture(TextureUtility::GetCropTex(*_picture, 256, 256, 0, 0));
}

void GalleryWidgets::OnLoadClicked() {
  _loading->OnUpdateProgress(0, true);
  _loading->OnUpdateProgress(100, true);
}

void GalleryWidgets::OnLiftClicked() { StartRoutine(Lift()); }

Engine::Routine GalleryWidgets::Lift() {
  auto* hub = MgrInput::Get(_lifted.Get());
  _cover->SetActive(true);
  hub->OverrideUIOrderIndex(true, true);
  // The routine waits here while the cover is up; the steps after it undo the ones before in
  // reverse order.
  co_await Engine::Seconds(2);
  hub->OverrideUIOrderIndex(false, true);
  _cover->SetActive(false);
}

void GalleryWidgets::OnTurnClicked() {
  // The sum is kept here because SetRotateRawImage takes a whole angle, not a step: three clicks
  // ask for 270.
  _turn += 90;
  TextureUtility::SetRotateRawImage(*_picture, _turn);
}

void GalleryWidgets::OnFlyClicked() {
  // Flipped first, so the first click flies to 340 with a rotation of -360, and the next to -340
  // with 360.
  _isAway = !_isAway;
  const auto clips = std::make_shared<Engine::ClipSet>();
  CustomAnimationPathMethod::SetCustomCurve(*clips, "Fly", _way, "Star", {_isAway ? 340.0f : -340.0f, 0}, -1);
  // Goes into the same set under the same clip name, so that the move and the turn belong to one
  // "Fly".
  CustomAnimationPathMethod::SetAnimationCurveInfo(*clips, "Fly", _way, "Star", "rotation", _isAway ? -360 : 360, -1);
  _flight->SetClips(clips);
}

void GalleryWidgets::Describe(Engine::TypeBuilder<GalleryWidgets>& type) {
  using T = GalleryWidgets;
  type.Members<&T::_loading, &T::_picture, &T::_lifted, &T::_cover, &T::_flight, &T::_cut, &T::_way, &T::OnLoadClicked,
               &T::OnLiftClicked, &T::OnTurnClicked, &T::OnFlyClicked>();
}

}  // namespace UiKit
