namespace Toybox;

/// <summary>Tolerance for comparing two poses. Smaller differences are ignored as rounding errors.</summary>
/// <param name="SquaredDistance">Tolerance for the position, as a squared distance.</param>
/// <param name="SquaredRotation">Tolerance for the rotation, as the squared length of the quaternions' difference.</param>
readonly record struct PoseTolerance(float SquaredDistance, float SquaredRotation);
