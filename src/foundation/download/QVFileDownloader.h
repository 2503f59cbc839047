#pragma once

#include "foundation/download/QVDownloaderInterface.h"

namespace Foundation {

// Fetches a file whole; the destination is replaced when the transfer has succeeded.
class QVFileDownloader : public QVTimedDownloader {
 public:
  void Start() override;
};

}  // namespace Foundation
