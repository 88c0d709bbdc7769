namespace Toybox;

/// <summary>Quality limits for the simplification of a <see cref="SurfaceNet"/>.</summary>
/// <param name="MaxDeviation">Maximum distance between a triangle and the surface, in units.</param>
/// <param name="MinAreaRatio">Minimum ratio between twice the area of a triangle and the square of its longest side, to prevent
/// slivers.</param>
/// <param name="MinFacing">Minimum sum of the cosines between the normal of a triangle and the surface normals at its three corners. A
/// value of 3 allows no difference.</param>
/// <param name="MinBendCosine">Minimum cosine of the angle between the surface normals at the corners of a long triangle. Larger angles
/// would make the shading look smeared.</param>
readonly record struct SimplificationLimits(float MaxDeviation, float MinAreaRatio, float MinFacing, float MinBendCosine)
{
    static readonly SimplificationLimits[] levels = [new(.01f, .2f, 2.2f, .8f), new(.05f, .06f, 1.3f, .1f), new(.17f, .035f, .45f, -1)];

    public static SimplificationLimits ForLevel(DetailLevel level) => levels[(int)level];
}
