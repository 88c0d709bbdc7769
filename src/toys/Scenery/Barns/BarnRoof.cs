using static Toybox.Toys.Scenery.Barns;

namespace Toybox.Toys.Scenery;

/// <summary>3D model of a barn's gambrel roof.</summary>
static class BarnRoof
{
    static readonly Vector2[] roofLine = [new(-4.75f, 3.55f), new(-3.45f, 5.95f), new(0, 7.6f), new(3.45f, 5.95f), new(4.75f, 3.55f)];

    public static void Draw(MeshBuilder mesh, Colour roof, Colour trim)
    {
        const int Rows = 7;
        const float FrontOverhang = .35f;
        float rowDepth = (TotalDepth + .7f) / Rows;
        for (int row = 0; row < Rows; row++)
        {
            mesh.Paint = roof.Mix(Palette.Milk, row % 2 * .06f);
            float z = FrontZ - FrontOverhang + (row + .5f) * rowDepth;
            mesh.AddExtruded(new(0, 0, z), CreateBand(mesh, below: 0, above: .42f), rowDepth - .02f, edgeRadius: .09f);
        }
        mesh.Paint = trim;
        mesh.AddExtruded(new(0, 0, FrontZ - .4f), CreateBand(mesh, below: -.5f, above: .1f), thickness: .3f, edgeRadius: .08f);
    }

    // Returns the outline of a strip along the barn's roof line.
    static Outline CreateBand(MeshBuilder mesh, float below, float above)
    {
        var upper = Enumerable.Range(0, roofLine.Length).Select(i => OffsetCorner(i, above));
        var lower = Enumerable.Range(0, roofLine.Length).Reverse().Select(i => OffsetCorner(i, below));
        return mesh.RoundedOutline(radius: .12f, [.. upper, .. lower]);
    }

    // Moves a corner of the roof line outwards, so that both adjacent edges move by the given distance.
    static Vector2 OffsetCorner(int i, float distance)
    {
        // The first and the last corner have only one edge.
        int lastEdge = roofLine.Length - 2;
        Vector2 previousNormal = GetNormal(edge: Math.Max(i - 1, 0));
        Vector2 nextNormal = GetNormal(edge: Math.Min(i, lastEdge));
        return roofLine[i] + (previousNormal + nextNormal) / (1 + Vector2.Dot(previousNormal, nextNormal)) * distance;

        static Vector2 GetNormal(int edge)
        {
            var direction = Vector2.Normalize(roofLine[edge + 1] - roofLine[edge]);
            return new(-direction.Y, direction.X);
        }
    }
}
