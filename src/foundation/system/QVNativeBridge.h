#pragma once

#include <any>
#include <memory>
#include <string>

#include "foundation/system/NativeObject.h"

namespace Foundation {

// Calls into the phone's own side by class and member name. Main thread only, from QVFAppInfo::Init on; anywhere
// else they throw.
class QVNativeBridge {
 public:
  using Arguments = NativeObject::Arguments;

  static std::shared_ptr<NativeObject> BuildAndroidJavaClass(const std::string& name);
  // The object in a static field of the class.
  static std::shared_ptr<NativeObject> BuildAndroidJavaObject(const std::string& className,
                                                              const std::string& fieldName);

  static std::any CallAndroidJavaStaticFunc(const std::string& className, const std::string& funcName,
                                            const Arguments& arguments = {});
  // On the object in a static field of the class.
  static std::any CallAndroidJavaFunc(const std::string& className, const std::string& fieldName,
                                      const std::string& funcName, const Arguments& arguments = {});

  template <class Result>
  static Result CallAndroidJavaStaticFunc(const std::string& className, const std::string& funcName,
                                          const Arguments& arguments = {}) {
    return std::any_cast<Result>(CallAndroidJavaStaticFunc(className, funcName, arguments));
  }
  template <class Result>
  static Result CallAndroidJavaFunc(const std::string& className, const std::string& fieldName,
                                    const std::string& funcName, const Arguments& arguments = {}) {
    return std::any_cast<Result>(CallAndroidJavaFunc(className, fieldName, funcName, arguments));
  }
};

}  // namespace Foundation
