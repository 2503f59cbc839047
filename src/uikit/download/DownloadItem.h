#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <utility>

#include "uikit/download/FileDownloader.h"

namespace UiKit {

enum class DownloadStatus { Idle = 0, Loading = 1, Success = 2, Failed = 3 };

// One file of a GroupFileDownloader.
struct DownloadItem {
  DownloadItem(std::string name, std::shared_ptr<UiKit::FileDownloader> fileDownloader, int64_t maySizeKb,
               bool required)
      : Name(std::move(name)), FileDownloader(std::move(fileDownloader)), MaySizeKb(maySizeKb), Required(required) {}

  std::string Url() const { return FileDownloader ? FileDownloader->Url() : ""; }

  std::string Name;
  std::shared_ptr<UiKit::FileDownloader> FileDownloader;
  int64_t MaySizeKb;  // as expected; its weight in the group's progress
  bool Required;      // its failure fails the group
  DownloadStatus Status = DownloadStatus::Idle;
  int Progress = 0;           // percent
  float ProgressPercent = 0;  // its share of the group, 0 to 1
};

}  // namespace UiKit
