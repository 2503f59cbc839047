#pragma once

#include <memory>
#include <mutex>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/base/Value.h"
#include "foundation/pattern/Singleton.h"
#include "foundation/threading/LoopThread.h"
#include "remote/records/DMRecordKitBase.h"
#include "remote/records/IDrummetConfigProvider.h"

namespace Remote {

class DMRecordUploader;

// The thread that stores event records and sends them off. Whoever has an event only posts it here, from any thread.
class DMLoopThread : public Foundation::LoopThread, public Foundation::Singleton<DMLoopThread> {
 public:
  DMLoopThread();
  ~DMLoopThread() override;

  // Records that are posted before this are lost.
  void Init(std::shared_ptr<const IDrummetConfigProvider> configProvider);

  // Stores the events that have come, ends the thread and waits for the batch that is being sent. Events that come
  // later are lost.
  void Close();

  // After Init. A kit whose id is taken is an error.
  void AddKit(std::shared_ptr<DMRecordKitBase> kit);

  void AddRecordMsg(const std::string& kit, Engine::Value::Object event);
  void UploadImmediately(const std::string& kit);  // all that the kit holds

 private:
  void PostUploadAttempt();
  // Runs the step with the kit on this thread; an error is logged and costs only the step.
  template <class Step>
  void PostKitStep(const std::string& kit, const char* name, Step step);
  std::shared_ptr<DMRecordKitBase> FindKit(const std::string& id);

  std::vector<std::string> _homes;  // names of the player's home folder
  std::unique_ptr<DMRecordUploader> _uploader;
  std::mutex _kitsLock;  // kits join while the thread looks others up
  std::unordered_map<std::string, std::shared_ptr<DMRecordKitBase>> _kits;
};

}  // namespace Remote
