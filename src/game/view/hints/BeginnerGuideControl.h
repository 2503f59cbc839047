#pragma once

#include <vector>

#include "engine/base/Tracked.h"
#include "game/view/api/IGuideItem.h"
#include "game/view/api/IHints.h"
#include "game/view/hints/BeginnerGuideUiInput.h"
#include "player/AssetEnum.h"

namespace GameView {

enum class GuideType { Tile = 0, Prop = 1 };

// Helps a beginner whose bar has one free slot left: points at a tile that completes a match or, without one, at a
// prop. A strong hint keeps everything else from being touched; a weak one pulses again and again. One per level.
class BeginnerGuideControl : public Engine::Tracked, public IHints {
 public:
  static constexpr int GuideCountLimit = 1;  // strong hints in a level
  static constexpr float WeakGuideDuration = 4;

  explicit BeginnerGuideControl(std::vector<IGuideItem*> guides);

  void OnTileAnimationFinished() override;
  // Before a tile or a prop is used. A weak hint on the screen ends: the tiles that it holds may fly away now.
  void OnClickTile();
  void OnClickProp();
  void CancelCoroutine();  // no weak hint comes any more

  // Set from the tap that fills the bar up to one slot until its tile has landed: then the strong hint opens, and no
  // tap must come in between.
  bool ShouldShowStrongGuide() const { return _shouldShowStrongGuide; }
  void SetShouldShowStrongGuide(bool should) { _shouldShowStrongGuide = should; }
  void TrySetShouldShowStrongGuide(GuideType type);

  // For the targets: shows the hint on the given views. prop: what the target offers, none for a tile.
  static void Show(const BeginnerGuideUiInput& input, GuideItemType type, bool isStrong, Player::AssetEnum prop);

  static bool IsGuiding();  // a hint is on the screen
  static void SetGuiding(bool isGuiding);
  static GuideItemType GetGuideItemType();
  static void IncreaseGuideCount();  // a strong hint was followed
  // The automatic player needs none.
  static void SetAllowed(bool isAllowed) { _isAllowed = isAllowed; }

 private:
  struct BeginnerGuideMeta {
    GuideItemType Type = GuideItemType::None;
    bool IsStrong = false;
  };

  BeginnerGuideMeta GetBeginnerGuideMeta() const;
  BeginnerGuideMeta GetTileBeginnerGuideMeta() const;
  BeginnerGuideMeta GetPropBeginnerGuideMeta() const;
  GuideItemType HasMatchingProps() const;  // the first that can be used, or none
  void WeakTileGuide();
  void WeakPropGuide();
  void StartTileGuide(bool isStrong);
  void StartPropGuide(bool isStrong);

  std::vector<IGuideItem*> _guides;  // by item type: the board first
  bool _shouldShowStrongGuide = false;
  static inline bool _isAllowed = true;
};

}  // namespace GameView
