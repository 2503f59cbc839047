#pragma once

#include <any>
#include <vector>

namespace Foundation {

// What an event carries. Listeners cast it to the type that the triggering side uses for that name:
//   if (auto* change = dynamic_cast<const GenericEventParam<std::string, bool>*>(param)) Show(change->P1, change->P2);
struct EventParam {
  virtual ~EventParam() = default;
};

struct CommonArrayEventParam : EventParam {
  explicit CommonArrayEventParam(std::vector<std::any> p) : P(std::move(p)) {}
  const std::vector<std::any> P;
};

// One to five values, P1 to P5.
template <class... Values>
struct GenericEventParam;

template <class T1>
struct GenericEventParam<T1> : EventParam {
  explicit GenericEventParam(T1 p1) : P1(std::move(p1)) {}
  const T1 P1;
};

template <class T1, class T2>
struct GenericEventParam<T1, T2> : EventParam {
  GenericEventParam(T1 p1, T2 p2) : P1(std::move(p1)), P2(std::move(p2)) {}
  const T1 P1;
  const T2 P2;
};

template <class T1, class T2, class T3>
struct GenericEventParam<T1, T2, T3> : EventParam {
  GenericEventParam(T1 p1, T2 p2, T3 p3) : P1(std::move(p1)), P2(std::move(p2)), P3(std::move(p3)) {}
  const T1 P1;
  const T2 P2;
  const T3 P3;
};

template <class T1, class T2, class T3, class T4>
struct GenericEventParam<T1, T2, T3, T4> : EventParam {
  GenericEventParam(T1 p1, T2 p2, T3 p3, T4 p4)
      : P1(std::move(p1)), P2(std::move(p2)), P3(std::move(p3)), P4(std::move(p4)) {}
  const T1 P1;
  const T2 P2;
  const T3 P3;
  const T4 P4;
};

template <class T1, class T2, class T3, class T4, class T5>
struct GenericEventParam<T1, T2, T3, T4, T5> : EventParam {
  GenericEventParam(T1 p1, T2 p2, T3 p3, T4 p4, T5 p5)
      : P1(std::move(p1)), P2(std::move(p2)), P3(std::move(p3)), P4(std::move(p4)), P5(std::move(p5)) {}
  const T1 P1;
  const T2 P2;
  const T3 P3;
  const T4 P4;
  const T5 P5;
};

}  // namespace Foundation
