#pragma once

#include "foundation/download/QVDownloaderInterface.h"

namespace Foundation {

// Fetches a file and keeps what has come when the connection breaks; the next start goes on from there.
class QVResumableDownloader : public QVTimedDownloader {
 public:
  void Start() override;
};

}  // namespace Foundation
