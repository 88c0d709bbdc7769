namespace Toybox;

/// <summary>Maximum difference between two poses that is ignored as a rounding error.</summary>
/// <param name="SquaredDistance">Tolerance for the position, as a squared distance.</param>
/// <param name="SquaredRotation">Tolerance for the rotation, as the squared length of the quaternions' difference.</param>
readonly record struct PoseTolerance(float SquaredDistance, float SquaredRotation);
