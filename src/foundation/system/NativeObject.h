#pragma once

#include <any>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace Foundation {

// A class or object of the phone's own side. Here it is a local stand-in: its members by name.
class NativeObject {
 public:
  using Arguments = std::vector<std::any>;
  using Member = std::function<std::any(const Arguments&)>;

  NativeObject& Add(const std::string& name, Member member);
  NativeObject& SetField(const std::string& name, std::any value);

  // Throw when there is no such member.
  std::any Call(const std::string& name, const Arguments& arguments = {}) const;
  std::any Get(const std::string& name) const;

  template <class Result>
  Result Call(const std::string& name, const Arguments& arguments = {}) const {
    return std::any_cast<Result>(Call(name, arguments));
  }

 private:
  std::map<std::string, Member> _members;
  std::map<std::string, std::any> _fields;
};

// The classes that the phone's side has, by full name.
class NativeClasses {
 public:
  static std::shared_ptr<NativeObject> Find(const std::string& name);  // throws when there is none
};

}  // namespace Foundation
