#pragma once

#include <functional>
#include <memory>
#include <stdexcept>
#include <typeindex>
#include <typeinfo>
#include <vector>

#include "framework/data/proto/StoredForm.h"

namespace Framework {

// Stored records of several classes under one base class. What a derived class adds is an embedded message in a field
// of its parent's message, so that each class numbers its own fields from 1:
//   StoredFamily<Animal>::Add<Dog, Animal>(101);
// Every class has a StoredForm for its own fields. Add all of them before the first record is read.
template <class Base>
class StoredFamily {
 public:
  // number: of the field in the message of Parent.
  template <std::derived_from<Base> Derived, std::derived_from<Base> Parent>
  static void Add(int number) {
    if (Find(typeid(Derived))) return;
    const Kind* parent = Find(typeid(Parent));
    if (FindChild(parent, number)) {
      throw std::logic_error("two stored classes have the number " + std::to_string(number));
    }
    Kinds().push_back(std::make_unique<Kind>(Of<Derived>(number, parent)));
  }

  // The record's message.
  static void Put(ProtoWriter& out, const Base& record) {
    const Kind* kind = Find(typeid(record));
    if (!kind) throw std::logic_error(std::string("not known how to store a ") + typeid(record).name());
    std::vector<const Kind*> line;
    for (; kind; kind = kind->Parent) line.push_back(kind);
    PutFrom(out, record, line);
  }

  // A record of the class that the message is of.
  static std::shared_ptr<Base> Take(std::string_view message) {
    const Kind* kind = Find(typeid(Base));
    std::vector<std::pair<const Kind*, std::string_view>> line{{kind, message}};
    for (bool goesOn = true; goesOn;) {
      goesOn = false;
      for (ProtoReader field(line.back().second); field.Next();) {
        const Kind* child = FindChild(line.back().first, field.Number());
        if (!child) continue;
        line.emplace_back(child, field.Text());
        goesOn = true;
        break;
      }
    }
    std::shared_ptr<Base> record = line.back().first->Make();
    for (const auto& [part, own] : line) part->TakeOwn(own, *record);
    return record;
  }

 private:
  struct Kind {
    std::type_index Type;
    int Number;
    const Kind* Parent;
    std::function<std::shared_ptr<Base>()> Make;
    std::function<void(ProtoWriter&, const Base&)> PutOwn;
    std::function<void(std::string_view, Base&)> TakeOwn;
  };

  template <class T>
  static Kind Of(int number, const Kind* parent) {
    return {typeid(T),
            number,
            parent,
            [] { return std::make_shared<T>(); },
            [](ProtoWriter& out, const Base& record) {
              FieldWriter writer(out);
              const_cast<T&>(static_cast<const T&>(record)).T::StoredForm(writer);  // the writer only reads
            },
            [](std::string_view message, Base& record) {
              for (ProtoReader field(message); field.Next();) {
                FieldReader reader(field);
                static_cast<T&>(record).T::StoredForm(reader);
              }
            }};
  }

  static std::vector<std::unique_ptr<Kind>>& Kinds() {
    static std::vector<std::unique_ptr<Kind>> kinds = [] {
      std::vector<std::unique_ptr<Kind>> first;
      first.push_back(std::make_unique<Kind>(Of<Base>(0, nullptr)));
      return first;
    }();
    return kinds;
  }

  static const Kind* Find(std::type_index type) {
    for (const auto& kind : Kinds()) {
      if (kind->Type == type) return kind.get();
    }
    return nullptr;
  }
  static const Kind* FindChild(const Kind* parent, int number) {
    for (const auto& kind : Kinds()) {
      if (kind->Parent == parent && kind->Number == number) return kind.get();
    }
    return nullptr;
  }

  // line: the record's classes that are not written yet, the next one last.
  static void PutFrom(ProtoWriter& out, const Base& record, std::vector<const Kind*> line) {
    const Kind* kind = line.back();
    line.pop_back();
    if (!line.empty()) out.Message(line.back()->Number, [&](ProtoWriter& inner) { PutFrom(inner, record, line); });
    kind->PutOwn(out, record);
  }
};

}  // namespace Framework
