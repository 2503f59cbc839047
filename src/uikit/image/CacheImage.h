#pragma once

#include <string>

#include "uikit/image/CacheImageBuilder.h"
#include "uikit/image/QVIconManager.h"
#include "uikit/screen/ScreenRectBehaviour.h"

namespace UiKit {

enum class LoadingStatus { NotStart = 0, Loading = 1, FinishWithSuccess = 2, FinishWithFail = 3, Pause = 4 };

// Shows a picture that lies at an address and is kept in a file. Until it is there the view shows that it is coming;
// after a failure it tries again when it comes back on the screen or the internet can be reached again.
// Its node has a child "display" with a CacheImageDisplay and a child "bg", the plate behind.
class CacheImage : public ScreenRectBehaviour {
 public:
  Engine::Delegate<void(bool isShown)> LoadingIconStatusChangeAction;

  // Without an address the file alone is shown. The same picture again only repeats the call of the last end.
  void SetNewInfo(const std::string& url, const std::string& des, Engine::Action succ = nullptr,
                  Engine::Action fail = nullptr);
  void SetNewInfo(CacheImageBuilder builder);

  // The next SetNewInfo fetches it anew.
  void ClearCachedTexture();
  void ClearTexture();
  // The picture is this view's own: not kept for others, and not dropped while the view is switched off.
  void KeepTexture() { _keepTexture = true; }
  void NeedLoadingUi(bool isNeeded) { _needShowLoadingUi = isNeeded; }

  LoadingStatus GetLoadingStatus() const { return _status; }
  const std::string& URL() const { return _info.Url; }
  const std::string& Des() const { return _info.Des; }
  bool NeedReloadTexture() const { return _needReloadTexture; }
  Engine::Texture::Ptr GetDisplayTexture() const;
  CacheImageDisplay* GetDisplayModule() const { return _display.Get(); }

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnScreenVisibleChange(bool inScreen) override;
  Engine::Vec2 GetScreenExtendOffset() override { return Rect()->Size() / 2; }

  void LoadImage();
  void PauseLoading();
  void ResumeLoading();
  void IconCallback(const RequestKey& key, const Engine::Texture::Ptr& texture);
  CacheImageLoading* DefaultLoading();
  void ShowLoading();
  void HideLoading();

  CacheImageBuilder _info;
  Engine::Ref<CacheImageDisplay> _display;
  Engine::Ref<CacheImageLoading> _loadingUI;
  std::string _source;  // where the picture is fetched from: the address, or the file where there is none
  LoadingStatus _status = LoadingStatus::NotStart;
  bool _needReloadTexture = true;
  bool _needShowLoadingUi = true;
  bool _keepTexture = false;
  bool _isInit = false;
};

}  // namespace UiKit
