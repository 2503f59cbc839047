#pragma once

#include "events/entrance/ActivityCollectAnimView.h"
#include "events/entrance/BaseActivityIconView.h"

namespace Events {

// An icon of an event whose won levels give something to collect. What the player brings home flies out of it first;
// only then does it show where the player stands now.
class CollectingIconView : public BaseActivityIconView {
 public:
  // Prepares the flight of what is new. Null when there is nothing to see: then the icon is up to date at once.
  App::AnimationScriptBase* GetPlayAsg();
  int GetPlayOrder() const;  // among the icons
  // false: another icon lies in its way, so that it swells on its own.
  void SetFlying(bool isFlying) { _isFlying = isFlying; }

  static void Describe(Engine::TypeBuilder<CollectingIconView>& type);

 protected:
  virtual int CountItems() const = 0;  // that the player has collected in this window
  virtual void RefreshCollected() {}   // what follows from them: a place, a ring

  void OnInit() override { _itemCount = CountItems(); }
  void Refresh() override;

 private:
  int GetCollectNum() const { return CountItems() - _itemCount; }
  void OnEndCollectAnim();

  Engine::Ref<ActivityCollectAnimView> _collectView;  // the template of the flight
  bool _isFlying = true;
  int _itemCount = 0;  // that the icon has shown
};

}  // namespace Events
