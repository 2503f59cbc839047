#pragma once

#include <cstdint>

#include "player/AssetEnum.h"

namespace Home {

// A booster that can be taken into a level. It also has a form that is unlimited for a time.
class PreGamePropMeta {
 public:
  PreGamePropMeta(Player::AssetEnum type, Player::AssetEnum unLimitType) : _type(type), _unLimitType(unLimitType) {}

  int64_t EndTime() const;    // of the unlimited form, in seconds since 1970; 0 when there never was one
  int CountDownTime() const;  // seconds until then, negative once they have passed
  bool IsUnLimit() const { return CountDownTime() > 0; }
  Player::AssetEnum GetAssetEnum() const { return IsUnLimit() ? _unLimitType : _type; }
  int UnlockLevel() const;
  bool IsUnlock() const;
  int GetPropNumber() const;  // of the counted form
  bool CanBeUsed() const { return IsUnLimit() || GetPropNumber() > 0; }

  bool IsSelected() const { return _isSelected; }
  void SetIsSelected(bool isSelected) {
    _isSelected = isSelected;
    _wasUnLimit = IsUnLimit();
  }
  // What the level uses up: it may begin when the time of an unlimited choice has run out.
  Player::AssetEnum Chosen() const { return _wasUnLimit ? _unLimitType : GetAssetEnum(); }

 private:
  Player::AssetEnum _type;
  Player::AssetEnum _unLimitType;
  bool _isSelected = false;  // for the coming level
  bool _wasUnLimit = false;  // when it was chosen
};

}  // namespace Home
