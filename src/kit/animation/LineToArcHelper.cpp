/*
 * Maps points of a straight segment onto a circular arc with complex numbers. The constructors
 * find the arc's ends and the circle's centre, then Initialize derives the values that
 * MapLinePoint reads for a point. The ends and Radius must be set before Initialize runs.
 */
#include "kit/animation/LineToArcHelper.h"

#include <numbers>

namespace App {

using Engine::Vec2;

LineToArcHelper::LineToArcHelper(Vec2 pointA, Vec2 pointB, Vec2 center, Vec2 arcMidPoint)
    : Radius(Vec2::Distance(center, arcMidPoint)) {
  const float length = Vec2::Distance(pointA, pointB);
  CalculateArcEndPoints(length, center, arcMidPoint);
  // An arc longer than half the circumference is a major one: with radius 1, a length of 4 exceeds
  // 3.14.
  Initialize(pointA, pointB, center, Radius * std::numbers::pi_v<float> < length);
}

LineToArcHelper::LineToArcHelper(Vec2 linePointA, Vec2 linePointB, Vec2 arcPointA, Vec2 arcPointB, double radius,
                                 bool isMajorArc)
    : ArcPointA(VectorToComplex(arcPointA)), ArcPointB(VectorToComplex(arcPointB)), Radius(radius) {
  Initialize(linePointA, linePointB, CalculateCircleCenter(arcPointA, arcPointB, radius), isMajorArc);
}

void LineToArcHelper::CalculateArcEndPoints(float lineLength, Vec2 center, Vec2 arcMidPoint) {
  ArcPointA = CalculateEndPoint(true, lineLength / 2, center, arcMidPoint);
  ArcPointB = CalculateEndPoint(false, lineLength / 2, center, arcMidPoint);
}

LineToArcHelper::Complex LineToArcHelper::CalculateEndPoint(bool isClockwise, float lineHalfLength, Vec2 center,
                                                            Vec2 arcMidPoint) const {
  const auto radius = static_cast<float>(Radius);
  const float turn = lineHalfLength / radius;
  const Vec2 toMiddle = arcMidPoint - center;
  const float angle = std::atan2(toMiddle.Y, toMiddle.X) + (isClockwise ? -turn : turn);
  return VectorToComplex(center + Vec2{std::cos(angle), std::sin(angle)} * radius);
}

Vec2 LineToArcHelper::CalculateCircleCenter(Vec2 a, Vec2 b, double radius) {
  const Vec2 half = (b - a) / 2;
  const float length = half.Length();
  // The radius must be at least half the distance of two distinct points. From (0,0) to (6,0) with
  // radius 5, half is 3 and height 4, which puts the centre at (3,-4).
  const float height = std::sqrt(static_cast<float>(radius * radius) - length * length);
  return (a + b) / 2 + Vec2{half.Y, -half.X} * (height / length);
}

void LineToArcHelper::Initialize(Vec2 pointA, Vec2 pointB, Vec2 center, bool isMajorArc) {
  LinePointB = VectorToComplex(pointA);  // the left end of a text lies on the left end of the arc
  LinePointA = VectorToComplex(pointB);
  CircleCenter = VectorToComplex(center);
  LineMidPoint = (LinePointA + LinePointB) / 2.0;
  ArcMidPoint = (ArcPointA + ArcPointB) / 2.0;
  // The root is twice the distance from centre to chord, so the chord may not run through the
  // centre. With radius 5 and chord 6, a minor arc gets -10/8 = -1.25; times the distance 4 this
  // sets N on the circle, 5 away from the centre on the far side.
  const double way = Radius * (isMajorArc ? 2 : -2) / std::sqrt(4 * Radius * Radius - std::norm(ArcPointA - ArcPointB));
  N = CircleCenter + way * (ArcMidPoint - CircleCenter);
  InversionCircleRadius = std::abs(ArcPointA - N);
  FactorForP = (ArcPointB - ArcPointA) / (LinePointB - LinePointA);
}

Vec2 LineToArcHelper::MapLinePoint(Vec2 point) const {
  const Complex onChord = ArcMidPoint + FactorForP * (VectorToComplex(point) - LineMidPoint);
  // Points at InversionCircleRadius from N stay put, as the chord's ends do. In the example N is
  // (3,-9) and the squared radius 90: the chord's middle (3,0), 9 away, goes to distance 10, the
  // arc's top (3,1).
  const Complex mapped = N + InversionCircleRadius * InversionCircleRadius / (std::conj(onChord) - std::conj(N));
  return {static_cast<float>(mapped.real()), static_cast<float>(mapped.imag())};
}

}  // namespace App
