using static Toybox.Toys.Parts.Bricks;

namespace Toybox.Toys.Parts;

/// <summary>3D models of pillar, stair, fence and ladder bricks. Like all bricks, they fill whole grid cells.</summary>
static class SpecialBricks
{
    public static void DrawPillar(MeshBuilder mesh, int bricks)
    {
        const float EndPlateHeight = .3f;
        float top = bricks * Grid.BrickHeight - Grid.Gap;
        float[] plateBottoms = [0, top - EndPlateHeight];
        foreach (float y in plateBottoms)
            mesh.AddStandingBox(0, y, 0, size: new(SinglePegWidth, EndPlateHeight, SinglePegWidth), edgeRadius: .09f);
        mesh.AddRevolved(segments: 20, edgeRadius: .05f,
            new(.3f, .25f), new(.27f, .4f), new(.25f, top / 2), new(.27f, top - .4f), new(.3f, top - .25f));
        mesh.AddPegs(width: 1, depth: 1, bricks * Grid.BrickHeight);
    }

    public static void DrawStairs(MeshBuilder mesh, int width)
    {
        const float StepDepth = Grid.PegSpacing;
        float stepHeight = Grid.LayerHeight * 4 / 3;
        float top = 4 * Grid.LayerHeight - Grid.Gap;
        float front = GetLength(3) / 2;
        float back = -front;
        float secondStep = front - StepDepth;
        float thirdStep = front - 2 * StepDepth;
        var side = mesh.RoundedOutline(radius: .08f, new(back, 0),
            new(front, 0), new(front, stepHeight),
            new(secondStep, stepHeight), new(secondStep, 2 * stepHeight),
            new(thirdStep, 2 * stepHeight), new(thirdStep, top),
            new(back, top));
        using (mesh.PushTransform(Vector3.Zero, yaw: 90)) mesh.AddExtruded(side, GetLength(width), edgeRadius: .09f);
    }

    public static void DrawFence(MeshBuilder mesh, int width)
    {
        mesh.DrawInRow(width, Grid.PegSpacing, _ => mesh.AddStandingBox(new(.34f, BodyHeight, .34f), edgeRadius: .1f));
        float[] boardBottoms = [0, .5f];
        foreach (float y in boardBottoms) mesh.AddStandingBox(0, y, 0, size: new(GetLength(width), .2f, .24f), edgeRadius: .08f);
        mesh.AddPegs(width, depth: 1, Grid.BrickHeight);
    }

    public static void DrawLadder(MeshBuilder mesh)
    {
        const int RungCount = 5;
        const float FirstRungHeight = .36f, RungSpacing = .54f;
        float top = 6 * Grid.LayerHeight - Grid.Gap;
        mesh.ForBothSides(GetLength(2) / 2 - .13f, x => mesh.AddStandingBox(x, 0, 0, size: new(.26f, top, .3f), edgeRadius: .1f));
        for (int rung = 0; rung < RungCount; rung++)
            mesh.AddCrossbar(radius: .1f, left: -.6f, right: .6f, segments: 9, y: FirstRungHeight + rung * RungSpacing);
    }
}
