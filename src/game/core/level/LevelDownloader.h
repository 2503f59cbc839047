#pragma once

#include <functional>
#include <string>

#include "engine/base/Routine.h"

namespace GameCore {

// For the level tools: fetches a level file from the store of unreleased ones and puts it among the shipped ones.
class LevelDownloader {
 public:
  static constexpr int Timeout = 30;     // seconds
  static inline std::string RemotePath;  // address of that store's folder

  explicit LevelDownloader(std::string templateId) : _templateId(std::move(templateId)) {}

  void DownLoad(std::function<void(bool isSuccess)> finished) const;

 private:
  static Engine::Routine Fetch(std::string templateId, std::function<void(bool)> finished);

  std::string _templateId;
};

}  // namespace GameCore
