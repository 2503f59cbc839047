#pragma once

#include "engine/text/TextView.h"
#include "home/store/banner/IAPBannerMeta.h"

namespace Home {

// One page of a strip of offers. After a tap it takes no other until the player has bought or declined.
class BaseIAPBannerCell : public Framework::UiPageViewCell {
 public:
  void UpdateUi(const Framework::UiPageViewMeta::Ptr& meta) override;

  static void Describe(Engine::TypeBuilder<BaseIAPBannerCell>& type);

 protected:
  // Exactly one of the two is to be told. Both outlive the page, which may be made anew meanwhile.
  virtual void HandleCellClick(Engine::Action cellFail, Engine::Action cellSucceed) = 0;

  // Where the offer's row names no text.
  virtual const char* PlainTitle() const { return "Special Bundle"; }
  virtual const char* PlainDescription() const { return "Free life refill!"; }

  const IAPBannerMeta& Meta() const { return *_meta; }
  void UseLabels() const;  // for the reports of what is bought from here

 private:
  void OnClickBtn();
  void TakeClicks() { _canClick = true; }

  Engine::Ref<Engine::TextView> _titleText;
  Engine::Ref<Engine::TextView> _descriptionText;

  IAPBannerMeta::Ptr _meta;
  bool _canClick = true;
};

}  // namespace Home
