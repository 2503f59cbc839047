#pragma once

#include <map>
#include <set>

#include "story/core/SceneData.h"
#include "story/core/files/BundleLoader.h"

namespace Story {

// Loads the scenes' small pictures for the home page, each one once.
class IconDecoder : public Engine::Tracked {
 public:
  // answered: when it is there or cannot be had. Not called when it is there, missing or being loaded already.
  void DecodeAndLoadIcon(const SceneData& scene, const Engine::Action& answered);
  bool IsDecoding(int sceneId) const { return _decodingIcons.contains(sceneId); }
  Bundle::Ptr GetTemplate(int sceneId) const;  // null when it is not there
  void ReleaseTemplate(int sceneId) { _templateDic.erase(sceneId); }

 private:
  std::map<int, Bundle::Ptr> _templateDic;
  std::map<int, BundleLoader> _decodingIcons;
  std::set<int> _fetchedAnew;  // scenes whose picture was damaged
};

}  // namespace Story
