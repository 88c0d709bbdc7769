namespace Toybox;

/// <summary>How freely a net is thinned out.</summary>
/// <param name="MaxDeviation">How far the triangles may leave the true skin.</param>
/// <param name="Sliver">The least share of its square that a triangle's area may have: keeps triangles plump.</param>
/// <param name="MinFacing">How well a triangle must face the way that its corners do; 3 is perfectly.</param>
/// <param name="MinBendCosine">How much the skin may turn under a long triangle, as a cosine: beyond it light would smear.</param>
readonly record struct SimplificationLimits(float MaxDeviation, float Sliver, float MinFacing, float MinBendCosine)
{
    static readonly SimplificationLimits[] levels = [new(.01f, .2f, 2.2f, .8f), new(.05f, .06f, 1.3f, .1f), new(.17f, .035f, .45f, -1)];

    public static SimplificationLimits Of(DetailLevel level) => levels[(int)level];
}
