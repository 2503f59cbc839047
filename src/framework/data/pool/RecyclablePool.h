/*
 * Hands out heap objects as owning pointers, taking a parked one before it default-constructs a
 * new one.
 */
#pragma once

#include <memory>
#include <stdexcept>

#include "framework/data/pool/BaseRecyclablePool.h"

namespace Framework {

// A pool of plain objects that are made by default construction.
class RecyclablePool : public BaseRecyclablePool<std::unique_ptr<IRecyclable>> {
 public:
  using BaseRecyclablePool::BaseRecyclablePool;

  template <class T>
  std::unique_ptr<T> GetObject() {
    std::unique_ptr<IRecyclable> item = TakeParked();
    if (!item) item = std::make_unique<T>();
    T* object = dynamic_cast<T*>(item.get());
    if (!object) throw std::logic_error("the pool " + ToText(item->GetPoolId()) + " holds objects of another class");
    Fetch(item);
    // Ownership passes to the typed pointer only after the cast and the fetch call, so a throw in
    // either still frees the object.
    item.release();
    return std::unique_ptr<T>(object);
  }

 protected:
  IRecyclable* ElementOf(const std::unique_ptr<IRecyclable>& item) override { return item.get(); }
};

}  // namespace Framework
