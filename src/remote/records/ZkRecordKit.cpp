#include "remote/records/ZkRecordKit.h"

#include "remote/records/DMLoopThread.h"

namespace Remote {

void ZkRecordKit::Log(const std::string& action, const Engine::Value::Object& param) {
  Post(ModuleName, action, param);
}

void ZkRecordKit::UploadImmediately() { DMLoopThread::Instance().UploadImmediately(ModuleName); }

}  // namespace Remote
