#pragma once

#include <complex>

#include "engine/base/Vec2.h"

namespace App {

// Bends a straight segment onto the arc of a circle. The segment is laid onto the arc's chord, and an inversion in a
// circle around a point opposite to the arc carries the chord onto it, so that its ends stay where they are.
class LineToArcHelper {
 public:
  using Complex = std::complex<double>;
  using Vec2 = Engine::Vec2;

  // Onto the circle around `center` through arcMidPoint, which is the middle of an arc as long as the segment.
  LineToArcHelper(Vec2 pointA, Vec2 pointB, Vec2 center, Vec2 arcMidPoint);
  // Onto an arc between two points. isMajorArc: it spans more than half the circle.
  LineToArcHelper(Vec2 linePointA, Vec2 linePointB, Vec2 arcPointA, Vec2 arcPointB, double radius, bool isMajorArc);

  Vec2 MapLinePoint(Vec2 point) const;

  Complex LinePointA, LinePointB, LineMidPoint;
  Complex ArcPointA, ArcPointB;
  Complex ArcMidPoint;  // of the chord
  Complex CircleCenter;
  double Radius = 0;
  Complex N;  // the centre of the inversion
  double InversionCircleRadius = 0;
  Complex FactorForP;  // turns and scales the segment to the chord

 private:
  void CalculateArcEndPoints(float lineLength, Vec2 center, Vec2 arcMidPoint);
  Complex CalculateEndPoint(bool isClockwise, float lineHalfLength, Vec2 center, Vec2 arcMidPoint) const;
  static Vec2 CalculateCircleCenter(Vec2 a, Vec2 b, double radius);
  void Initialize(Vec2 pointA, Vec2 pointB, Vec2 center, bool isMajorArc);
  static Complex VectorToComplex(Vec2 vector) { return {vector.X, vector.Y}; }
};

}  // namespace App
