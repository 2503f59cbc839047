#include "uikit/image/CacheImage.h"

#include <filesystem>

#include "engine/asset/Catalogue.h"
#include "engine/base/Files.h"
#include "engine/scene/Node.h"
#include "uikit/image/CacheImageBGLoading.h"
#include "uikit/image/CacheImageDefaultDisplay.h"
#include "uikit/network/CaptivePortalWatchDog.h"

namespace UiKit {

using Engine::Bind;
using Engine::Node;
using Engine::Texture;

namespace {

// A picture file with its proper beginning and end.
bool CheckDesImage(const std::string& path) {
  const auto bytes = Engine::Files::ReadText(path);
  if (!bytes || bytes->size() < 4) return false;
  const bool isJpeg = bytes->starts_with("\xFF\xD8") && bytes->ends_with("\xFF\xD9");
  const bool isPng = bytes->starts_with("\x89\x50") && bytes->ends_with("\x60\x82");
  return isJpeg || isPng;
}

}  // namespace

void CacheImage::SetNewInfo(const std::string& url, const std::string& des, Engine::Action succ, Engine::Action fail) {
  SetNewInfo({.Url = url, .Des = des, .SetTextureSucc = std::move(succ), .SetTextureFail = std::move(fail)});
}

void CacheImage::SetNewInfo(CacheImageBuilder builder) {
  const bool isOther = builder.Url != _info.Url || builder.Des != _info.Des || _needReloadTexture;
  _isInit = true;
  _info = std::move(builder);
  if (_info.LoadingUI) _loadingUI = _info.LoadingUI;
  if (_needShowLoadingUi && !_loadingUI) _loadingUI = DefaultLoading();
  _display = _info.Display;
  if (!_display) {
    Node* child = Owner()->Find("display");
    _display = (child ? child : Owner()->AddChild("display"))->GetOrAdd<CacheImageDefaultDisplay>();
  }
  _display->SetNewInfo(_info.DisplayArgs);

  if (isOther) {
    _status = LoadingStatus::NotStart;
    ShowLoading();
    _display->ClearTexture();
    _display->OnLoadingTexture();
    LoadImage();
  } else if (_status == LoadingStatus::FinishWithSuccess) {
    _info.SetTextureSucc();
  } else if (_status == LoadingStatus::FinishWithFail) {
    _info.SetTextureFail();
  }
}

CacheImageLoading* CacheImage::DefaultLoading() {
  if (const Node* own = Owner()->Find("Loading")) return own->Get<CacheImageLoading>();
  Node* made = Engine::Catalogue::Create("BellwortBase/Prefab/uGUI/_Common/Loading", Owner());
  if (!made) return nullptr;
  made->SetSiblingIndex(1);
  made->SetName("Loading");
  const Node* plate = Owner()->Find("bg");
  auto* loading = made->Get<CacheImageBGLoading>();
  if (loading && plate) loading->SetBG(plate->Get<Engine::SpriteView>());
  return loading;
}

void CacheImage::LoadImage() {
  _status = LoadingStatus::Loading;
  _needReloadTexture = false;
  _source = _info.Url.empty() ? _info.Des : _info.Url;
  QVIconManager::Instance().GetTextureWithCallback(_source, _info.Des, Bind(this, &CacheImage::IconCallback),
                                                   !_keepTexture);
}

void CacheImage::IconCallback(const RequestKey& key, const Texture::Ptr& texture) {
  if (key.RawDes != _info.Des || key.RawUrl != _source) return;  // it has been pointed elsewhere
  constexpr int SuspiciousSide = 10;
  bool isSound = texture != nullptr;
  if (isSound && std::min(texture->Width(), texture->Height()) <= SuspiciousSide && !CheckDesImage(key.RawDes)) {
    std::error_code ignored;
    std::filesystem::remove(key.RawDes, ignored);
    isSound = false;
  }
  if (isSound) {
    _status = LoadingStatus::FinishWithSuccess;
    if (_display) _display->OnTexture2DLoaded(texture);
    HideLoading();
    _info.SetTextureSucc();
  } else {
    _status = LoadingStatus::FinishWithFail;
    _needReloadTexture = true;
    _info.SetTextureFail();
  }
}

void CacheImage::ShowLoading() {
  if (_needShowLoadingUi && _loadingUI) LoadingIconStatusChangeAction(_loadingUI->ShowLoading(_info.LoadingArgs));
}

void CacheImage::HideLoading() {
  if (_loadingUI) _loadingUI->HiddenLoading();
  LoadingIconStatusChangeAction(false);
}

void CacheImage::PauseLoading() {
  if (_status == LoadingStatus::Loading && QVIconManager::Instance().Pause(_source, _info.Des)) {
    _status = LoadingStatus::Pause;
  }
}

void CacheImage::ResumeLoading() {
  if (_status == LoadingStatus::FinishWithFail || _status == LoadingStatus::Pause) LoadImage();
}

void CacheImage::OnScreenVisibleChange(bool inScreen) { inScreen ? ResumeLoading() : PauseLoading(); }

void CacheImage::ClearCachedTexture() {
  QVIconManager::Instance().RemoveCachedImage(_info.Url, _info.Des);
  _needReloadTexture = true;
}

void CacheImage::ClearTexture() {
  if (_keepTexture) return;
  if (_display) _display->ClearTexture();
  _needReloadTexture = true;
}

Texture::Ptr CacheImage::GetDisplayTexture() const { return _display ? _display->GetUsingTexture() : nullptr; }

void CacheImage::OnEnabled() {
  ScreenRectBehaviour::OnEnabled();
  CaptivePortalWatchDog::Instance().NetworkReachableEvent.Add(Bind(this, &CacheImage::ResumeLoading));
  if (_isInit && !_info.Des.empty()) SetNewInfo(_info);
}

void CacheImage::OnDisabled() {
  if (_isInit) ClearTexture();
  CaptivePortalWatchDog::Instance().NetworkReachableEvent.Remove(Bind(this, &CacheImage::ResumeLoading));
}

}  // namespace UiKit
