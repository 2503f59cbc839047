#include "uikit/image/QVIconManager.h"

#include <algorithm>
#include <filesystem>

#include "foundation/download/QVTextureDownloader.h"
#include "foundation/log/LogManager.h"
#include "foundation/system/QVFAppInfo.h"
#include "foundation/system/QVFSessionMgr.h"
#include "uikit/helpers/LogModules.h"

namespace UiKit {

using Engine::Texture;
using Foundation::FatalLevel;
using Foundation::LogManager;
using Foundation::QVDownloaderInterface;
using Foundation::QVTextureDownloader;

void QVIconManager::Init() {
  if (_isOpen) return;
  _isOpen = true;
  Open(_remote);
  Open(_local);
  Foundation::QVFSessionMgr::Instance()->AddApplicationFocusChangeListener(
      Engine::Bind(this, &QVIconManager::AppFocusChange));
}

void QVIconManager::Open(Queue& queue) {
  using Downloads = Foundation::QVDownloadQueue;
  queue.Downloads.OneItemSuccess.Add([this, &queue](Downloads&, QVDownloaderInterface& job) {
    const Texture::Ptr texture = static_cast<QVTextureDownloader&>(job).ImageTexture();
    // Somebody else was fetching it as a plain file, which can be read now.
    if (!texture) return Enqueue(queue, {job.Url(), job.Des()});
    OnEnd(queue, job.Url(), texture);
  });
  queue.Downloads.OneItemFail.Add(
      [this, &queue](Downloads&, QVDownloaderInterface& job, const std::string&) { OnEnd(queue, job.Url(), nullptr); });
  queue.Downloads.SetMaxConcurrent(1);
  queue.Downloads.Resume();
}

void QVIconManager::GetTextureWithCallback(const std::string& url, const std::string& des, IconCallback callback,
                                           bool memoryCache) {
  const RequestKey key(url, des);
  if (const Texture::Ptr texture = GetCachedTexture(url, des)) return Answer(callback, key, texture);

  Queue& queue = key.IsUrlLocal() ? _local : _remote;
  std::error_code ignored;
  if (key.IsUrlLocal() && !std::filesystem::exists(des, ignored)) Answer(callback, key, nullptr);

  const auto isSameSource = [&](const auto& other) { return other.Key.RawUrl == url; };
  const auto isSame = [&](const Request& other) { return other.Key == key && other.Callback == callback; };
  const auto waiting = queue.Downloads.GetWorkingQueue();
  const bool isRunning = std::ranges::any_of(queue.Requests, isSameSource) &&
                         std::ranges::none_of(waiting, [&](const auto& job) { return job->Url() == url; });
  if (std::ranges::none_of(queue.Requests, isSame)) queue.Requests.push_back({key, std::move(callback), memoryCache});
  if (!isRunning) Enqueue(queue, key);
}

void QVIconManager::Answer(const IconCallback& callback, const RequestKey& key, const Texture::Ptr& texture) {
  LogManager::Guard("Answer of " + key.RawUrl, LogModules::IconManager, FatalLevel::P2,
                    [&] { callback(key, texture); });
}

void QVIconManager::Enqueue(Queue& queue, const RequestKey& key) {
  const auto job = std::make_shared<QVTextureDownloader>();
  job->SetUrl(key.RawUrl, key.RawDes);
  queue.Downloads.AddToFirst(job);
}

void QVIconManager::OnEnd(Queue& queue, const std::string& url, const Texture::Ptr& texture) {
  const auto others = std::stable_partition(queue.Requests.begin(), queue.Requests.end(),
                                            [&](const Request& request) { return request.Key.RawUrl != url; });
  const std::vector<Request> answered(std::make_move_iterator(others), std::make_move_iterator(queue.Requests.end()));
  queue.Requests.erase(others, queue.Requests.end());
  for (const Request& request : answered) {
    Answer(request.Callback, request.Key, texture);
    if (request.MemoryCache) AddTextureToCache(request.Key.AbsoluteUri(), texture);
  }
}

Texture::Ptr QVIconManager::GetCachedTexture(const std::string& url, const std::string& des) {
  const auto found = Find(RequestKey(url, des).AbsoluteUri());
  if (found == _lruQueue.end()) return nullptr;
  _lruQueue.splice(_lruQueue.begin(), _lruQueue, found);
  return found->Texture;
}

void QVIconManager::AddCachedImage(const std::string& url, const std::string& des, Texture::Ptr texture) {
  AddTextureToCache(RequestKey(url, des).AbsoluteUri(), std::move(texture));
}

void QVIconManager::RemoveCachedImage(const std::string& url, const std::string& des) {
  const auto found = Find(RequestKey(url, des).AbsoluteUri());
  if (found != _lruQueue.end()) _lruQueue.erase(found);
}

std::list<QVIconManager::CachedTexture>::iterator QVIconManager::Find(const std::string& key) {
  return std::ranges::find(_lruQueue, key, &CachedTexture::Key);
}

void QVIconManager::AddTextureToCache(const std::string& key, Texture::Ptr texture) {
  if (!texture) return;
  const auto known = Find(key);
  const bool isNew = known == _lruQueue.end() || known->Texture != texture;
  if (known != _lruQueue.end()) _lruQueue.erase(known);
  _lruQueue.push_front({key, std::move(texture)});
  if (isNew && _lruQueue.size() > MaxItemCountInCache) ReArrangeCache(MaxItemCountInCache / 2);
}

void QVIconManager::ReArrangeCache(size_t remainCount) {
  for (size_t i = _lruQueue.size(); i > MinItemCountInCache && _lruQueue.size() > remainCount; --i) {
    const auto last = std::prev(_lruQueue.end());
    const bool isShown = last->Texture.use_count() > 1;
    if (isShown) {
      _lruQueue.splice(_lruQueue.begin(), _lruQueue, last);
    } else {
      _lruQueue.erase(last);
    }
  }
}

void QVIconManager::AppFocusChange(bool hasFocus) {
  if (!hasFocus) ClearCache();
}

bool QVIconManager::Pause(const std::string& url, const std::string& des) {
  _remote.Downloads.PauseSpecificItem(url, des);
  return true;
}

std::map<std::string, Engine::Value> QVIconManager::GetDownloadIconInfo(int period) const {
  constexpr int MostReasons = 5;
  // "101" of ".../101_before.png"
  const auto pictureId = [](const std::string& url) {
    const size_t name = url.rfind('/') + 1;
    return name == 0 ? "" : url.substr(name, url.find('_', name) - name);
  };
  const auto isRemote = [](const auto& job) { return job->Url().starts_with("http"); };
  int successes = 0;
  int failures = 0;
  std::string reasons;
  for (const auto& job : _remote.Downloads.GetFinishQueue()) {
    if (!isRemote(job)) continue;
    successes += job->State() == Foundation::DownloaderState::Success;
    if (job->State() != Foundation::DownloaderState::Fail) continue;
    if (++failures <= MostReasons) reasons += pictureId(job->Url()) + ":" + job->ErrorMsg() + ";";
  }
  return {{"is_first_launch", Foundation::QVFAppInfo::IsFirstLaunch()},
          {"n_seconds", period},
          {"current_queue_count",
           static_cast<int64_t>(std::ranges::count_if(_remote.Downloads.GetWorkingQueue(), isRemote))},
          {"success_count", successes},
          {"failed_count", failures},
          {"failed_reason", failures == 0 ? "none" : reasons}};
}

}  // namespace UiKit
