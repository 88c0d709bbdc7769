namespace Mobbi.Treehouse;

/// <summary>Hollow tree stump with leaves on top, big enough for a kid to stand in. Dimensions are in toy units.</summary>
static class HollowTree
{
    public static readonly DoorOpening Opening = new(Left: 7.1f, Bottom: .1f, Width: 1.9f, Height: 3.2f);

    /// <summary>Z coordinate of the front of the hollow stump, in toy units.</summary>
    const float FrontZ = OakTree.HutFrontZ;

    public static readonly Model Model = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(Opening.Left + Opening.Width / 2, 0, FrontZ);
        DrawWalls(mesh);
        mesh.SetPaint(CampsiteModels.Bark.Mix(CampsiteModels.Wood, .2f));
        mesh.ForBothSides(1, side => DrawRoundedSide(mesh, side));
        mesh.ForBothSides(1, side => DrawRoot(mesh, side));
        mesh.AddClumps(new(0xB5502F), new(0xF0883E),
            new(0, Opening.Height + 2.5f, 1.2f, Radius: 2.5f),
            new(1.9f, Opening.Height + 1.8f, .8f, Radius: 1.5f),
            new(-1.9f, Opening.Height + 1.9f, .8f, Radius: 1.5f));
    });

    static void DrawWalls(MeshBuilder mesh)
    {
        const float HalfWidth = .95f;
        float top = Opening.Height + .9f;
        var front = Outline.RoundedClosed(radius: .5f, steps: 4,
            new(-HalfWidth - .85f, 0), new(HalfWidth + .85f, 0), new(HalfWidth + .5f, top), new(-HalfWidth - .5f, top));
        var doorway = (Opening with { Left = -HalfWidth }).CreateOutline();
        mesh.AddWall(front, CampsiteModels.Bark.Mix(CampsiteModels.Wood, .3f), doorway);
        mesh.SetPaint(CampsiteModels.Bark.Mix(Palette.Night, .25f));
        mesh.AddBox(0, Opening.Height / 2, 2, new(Opening.Width + 1, Opening.Height + .6f, .2f), edgeRadius: .05f);
    }

    static void DrawRoundedSide(MeshBuilder mesh, float side) => mesh.AddTube(12, t => .75f - .15f * t,
        new(side * (Opening.Width / 2 + .7f), 0, .8f), new(side * (Opening.Width / 2 + .45f), Opening.Height + .8f, .9f));

    static void DrawRoot(MeshBuilder mesh, float side) =>
        mesh.AddTube(8, t => .36f - .26f * t, new(side * 1.6f, .7f, .2f), new(side * 2.3f, .1f, -.4f));
}
