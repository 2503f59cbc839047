#include "foundation/system/QVNativeBridge.h"

#include <stdexcept>

#include "foundation/system/QVFAppInfo.h"

namespace Foundation {

namespace {

void CheckThread(const char* operation, const std::string& name) {
  if (QVFAppInfo::IsMainThread()) return;
  throw std::runtime_error(std::string("[线程错误] ") + operation +
                           " must be called on the main thread. Name = " + name);
}

using Object = std::shared_ptr<NativeObject>;

}  // namespace

Object QVNativeBridge::BuildAndroidJavaClass(const std::string& name) {
  CheckThread("BuildAndroidJavaClass", name);
  return NativeClasses::Find(name);
}

Object QVNativeBridge::BuildAndroidJavaObject(const std::string& className, const std::string& fieldName) {
  CheckThread("BuildAndroidJavaObject", className + "::" + fieldName);
  return std::any_cast<Object>(NativeClasses::Find(className)->Get(fieldName));
}

std::any QVNativeBridge::CallAndroidJavaStaticFunc(const std::string& className, const std::string& funcName,
                                                   const Arguments& arguments) {
  CheckThread("CallAndroidJavaStaticFunc", className + "::" + funcName);
  return NativeClasses::Find(className)->Call(funcName, arguments);
}

std::any QVNativeBridge::CallAndroidJavaFunc(const std::string& className, const std::string& fieldName,
                                             const std::string& funcName, const Arguments& arguments) {
  CheckThread("CallAndroidJavaFunc", className + "::" + fieldName + "::" + funcName);
  return std::any_cast<Object>(NativeClasses::Find(className)->Get(fieldName))->Call(funcName, arguments);
}

}  // namespace Foundation
