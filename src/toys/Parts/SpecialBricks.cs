using static Toybox.Toys.Parts.Bricks;

namespace Toybox.Toys.Parts;

/// <summary>Models of pillars, stairs, fences and ladders. Like all bricks, they fill whole cells of the brick grid.</summary>
static class SpecialBricks
{
    internal const float SinglePegWidth = Grid.PegSpacing - Grid.Gap;
    internal const float Height = Grid.BrickHeight - Grid.Gap;

    public static void DrawPillar(MeshBuilder mesh, int bricks)
    {
        const float PlateHeight = .3f;
        float top = bricks * Grid.BrickHeight - Grid.Gap;
        float[] plateBottoms = [0, top - PlateHeight];
        foreach (float y in plateBottoms)
            mesh.AddStandingBox(0, y, 0, size: new(SinglePegWidth, PlateHeight, SinglePegWidth), edgeRadius: .09f);
        mesh.AddRevolved(segments: 20, edgeRadius: .05f,
            new(.3f, .25f), new(.27f, .4f), new(.25f, top / 2), new(.27f, top - .4f), new(.3f, top - .25f));
        mesh.AddPegs(width: 1, depth: 1, bricks * Grid.BrickHeight);
    }

    public static void DrawStairs(MeshBuilder mesh, int width)
    {
        const float StepDepth = Grid.PegSpacing;
        float stepHeight = Grid.LayerHeight * 4 / 3;
        float halfDepth = GetLength(3) / 2;
        float top = 4 * Grid.LayerHeight - Grid.Gap;
        var side = mesh.RoundedOutline(radius: .08f, new(-halfDepth, 0), new(halfDepth, 0),
            new(halfDepth, stepHeight), new(halfDepth - StepDepth, stepHeight),
            new(halfDepth - StepDepth, 2 * stepHeight), new(halfDepth - 2 * StepDepth, 2 * stepHeight),
            new(halfDepth - 2 * StepDepth, top), new(-halfDepth, top));
        using (mesh.PushTransform(Vector3.Zero, yaw: 90)) mesh.AddExtruded(side, GetLength(width), edgeRadius: .09f);
    }

    public static void DrawFence(MeshBuilder mesh, int width)
    {
        mesh.DrawInRow(width, Grid.PegSpacing, _ => mesh.AddStandingBox(new(.34f, Height, .34f), edgeRadius: .1f));
        float[] boardBottoms = [0, .5f];
        foreach (float y in boardBottoms) mesh.AddStandingBox(0, y, 0, size: new(GetLength(width), .2f, .24f), edgeRadius: .08f);
        mesh.AddPegs(width, depth: 1, Grid.BrickHeight);
    }

    public static void DrawLadder(MeshBuilder mesh)
    {
        float top = 6 * Grid.LayerHeight - Grid.Gap;
        mesh.ForBothSides(GetLength(2) / 2 - .13f, x => mesh.AddStandingBox(x, 0, 0, size: new(.26f, top, .3f), edgeRadius: .1f));
        for (int rung = 0; rung < 5; rung++)
        {
            float y = .36f + rung * .54f;
            mesh.AddCrossbar(radius: .1f, left: -.6f, right: .6f, segments: 9, y);
        }
    }
}
