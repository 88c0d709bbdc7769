namespace Mobbi.FamilyCamping;

/// <summary>3D model of the two sandy riverbanks in one scenery tile of the gorge.</summary>
static class GorgeShores
{
    /// <summary>Height of the far riverbank, in units.</summary>
    public const float Height = .3f;

    /// <summary>Z coordinate of the far bank's waterline, in units.</summary>
    public const float FarEdgeZ = 3.5f;

    static readonly Colour sand = new(0xF0B878);

    /// <summary>Adds both riverbanks to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.AddFlatLayer(GetShoreOutline(FarEdgeZ, 9), margin: 0, Height, sand, thickness: 1.5f);
        mesh.AddFlatLayer(GetShoreOutline(-3.3f, -8).Reversed(), margin: 0, Height / 2, sand, thickness: 1.3f);
    }

    /// <summary>
    /// Returns the outline of a riverbank with a wavy waterline. Both ends overlap the next scenery tile and recede from the water to hide
    /// the seam.
    /// </summary>
    /// <param name="edge">Z coordinate of the waterline.</param>
    /// <param name="inland">Z coordinate of the side away from the water.</param>
    static Outline GetShoreOutline(float edge, float inland)
    {
        const int Steps = 48;
        const int Overlap = 3;
        const float HalfWidth = GorgeScenery.TileWidth / 2 + 1.5f;
        var wavyEdge = Enumerable.Range(-Overlap, Steps + 1 + 2 * Overlap).Select(GetEdgePoint);
        return Outline.SmoothClosed([.. wavyEdge, new(HalfWidth, inland), new(-HalfWidth, inland)]);

        Vector2 GetEdgePoint(int step)
        {
            float stepsBeyondTile = MathF.Max(MathF.Max(-step, step - Steps), 0);
            float wave = .14f * MathF.Sin(step * MathF.Tau / 8);
            float recession = .1f * stepsBeyondTile * stepsBeyondTile * MathF.Sign(inland - edge);
            return new((step / (float)Steps - .5f) * GorgeScenery.TileWidth, edge + wave + recession);
        }
    }
}
