/*
 * Keeps one hidden toast node and shows it with the text of each message. Init requests the
 * template, and its callback makes the copy that the other methods switch on and off.
 */
#include "framework/tips/TipsManager.h"

#include "engine/asset/Catalogue.h"
#include "engine/text/TextView.h"
#include "foundation/threading/CoroutineUtil.h"

namespace Framework {

using Foundation::CoroutineUtil;

void TipsManager::Init() {
  if (_tips) return;
  Engine::Catalogue::TemplateLater(TipsPath, Engine::Bind(this, [this](Engine::Node* source) {
                                     // Init may be called twice before the template arrives; only
                                     // the first answer makes a copy.
                                     if (_tips || !source) return;
                                     _tips = source->Copy();
                                     _tips->Keep();
                                     _tips->SetActive(false);
                                   }));
}

void TipsManager::ShowTips(const std::string& msg, float duration) {
  if (!_tips) return;
  Engine::Node* label = _tips->Find("tips_text");
  if (auto* text = label ? label->Get<Engine::TextView>() : nullptr) text->SetText(msg);
  _tips->SetActive(true);
  CoroutineUtil::DispatchAfter(duration, Engine::Bind(this, &TipsManager::HideTips));
}

void TipsManager::HideTips() {
  // A hide by hand also cancels the planned one, which could cut the next message short.
  CoroutineUtil::CancelDispatch(Engine::Bind(this, &TipsManager::HideTips));
  if (_tips) _tips->SetActive(false);
}

}  // namespace Framework
