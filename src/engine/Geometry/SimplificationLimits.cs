namespace Toybox;

/// <summary>Limits for the simplification of a <see cref="SurfaceNet"/>.</summary>
/// <param name="MaxDeviation">Greatest distance between a triangle and the surface, in units.</param>
/// <param name="Sliver">Smallest ratio of a triangle's double area to the square of its longest side. It prevents long, thin
/// triangles.</param>
/// <param name="MinFacing">How closely a triangle must face the same way as the surface normals at its three corners. 3 allows no
/// difference.</param>
/// <param name="MinBendCosine">Smallest cosine of the angle between the normals of a long triangle. If they differ more, the shading looks
/// smeared.</param>
readonly record struct SimplificationLimits(float MaxDeviation, float Sliver, float MinFacing, float MinBendCosine)
{
    static readonly SimplificationLimits[] levels = [new(.01f, .2f, 2.2f, .8f), new(.05f, .06f, 1.3f, .1f), new(.17f, .035f, .45f, -1)];

    public static SimplificationLimits Of(DetailLevel level) => levels[(int)level];
}
