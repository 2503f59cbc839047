#pragma once

#include <list>
#include <map>
#include <string>
#include <vector>

#include "engine/base/Tracked.h"
#include "engine/base/Value.h"
#include "engine/draw/Texture.h"
#include "foundation/download/QVDownloadQueue.h"
#include "foundation/pattern/Singleton.h"
#include "uikit/image/RequestKey.h"

namespace UiKit {

// Loads pictures from servers, the package and files, one at a time and the newest request first, and keeps the last
// ones in memory. What something still shows is never dropped for others.
class QVIconManager : public Foundation::Singleton<QVIconManager>, public Engine::Tracked {
 public:
  // The texture is null when the picture cannot be had.
  using IconCallback = Engine::Delegate<void(const RequestKey& key, const Engine::Texture::Ptr& texture)>;

  // Nothing is loaded before.
  void Init();

  // Answers inside the call when the picture is in memory. A picture of the package that has not been copied to its
  // file yet is answered twice, without a texture at first. memoryCache: keep it for others.
  void GetTextureWithCallback(const std::string& url, const std::string& des, IconCallback callback, bool memoryCache);

  // The pictures in memory.
  Engine::Texture::Ptr GetCachedTexture(const std::string& url, const std::string& des);
  void AddCachedImage(const std::string& url, const std::string& des, Engine::Texture::Ptr texture);
  void RemoveCachedImage(const std::string& url, const std::string& des);
  void ClearCache() { ReArrangeCache(MinItemCountInCache); }

  bool Pause(const std::string& url, const std::string& des);
  void Pause() { _remote.Downloads.Pause(); }  // pictures of the package come all the same
  void Resume() { _remote.Downloads.Resume(); }

  // How the pictures from servers fare, for reports.
  std::map<std::string, Engine::Value> GetDownloadIconInfo(int period) const;

 private:
  static constexpr size_t MaxItemCountInCache = 100;
  static constexpr size_t MinItemCountInCache = 10;

  struct Request {
    RequestKey Key;
    IconCallback Callback;
    bool MemoryCache;
  };
  struct Queue {
    Foundation::QVDownloadQueue Downloads;
    std::vector<Request> Requests;
  };
  struct CachedTexture {
    std::string Key;
    Engine::Texture::Ptr Texture;
  };

  // A failing requester is logged and disturbs nobody else.
  static void Answer(const IconCallback& callback, const RequestKey& key, const Engine::Texture::Ptr& texture);
  void Open(Queue& queue);
  void Enqueue(Queue& queue, const RequestKey& key);
  void OnEnd(Queue& queue, const std::string& url, const Engine::Texture::Ptr& texture);
  void AppFocusChange(bool hasFocus);
  void AddTextureToCache(const std::string& key, Engine::Texture::Ptr texture);
  void ReArrangeCache(size_t remainCount);
  std::list<CachedTexture>::iterator Find(const std::string& key);

  bool _isOpen = false;
  Queue _remote;
  Queue _local;                        // pictures of the package
  std::list<CachedTexture> _lruQueue;  // the last used one first
};

}  // namespace UiKit
