namespace Mobbi.SpringToLife;

/// <summary>
/// 3D model of a small blossom tree with two branches for an egg to roll along. Positions are relative to the foot of the tree, in toy
/// units.
/// </summary>
static class BlossomTree
{
    /// <summary>Height of the fork between the two branches, in toy units.</summary>
    public const float ForkHeight = 1.8f;

    /// <summary>
    /// Outline of the branch that an egg rolls along, from the fork outwards. It rises slightly at first, so that the egg comes to rest in
    /// the fork.
    /// </summary>
    public static readonly Vector2[] BranchOutline = [new(0, 0), new(1.9f, .16f), new(3.4f, -.3f)];

    public static readonly Colour Pink = new(0xFFB3C7);
    public static readonly Colour PalePink = new(0xFFD3DC);
    public static readonly Colour Bark = new(0x8A5238);

    /// <summary>Radius of the two branches, in toy units.</summary>
    const float BranchRadius = .3f;

    public static readonly Model Model = Model.Create(Draw);

    /// <summary>3D model of a blossom cluster that hides the foot of a tree.</summary>
    public static readonly Model Cluster = Model.Create(DrawCluster);

    /// <summary>3D model of a blossom clump for the egg to fall through.</summary>
    public static readonly Model Clump = Model.Create(DrawClump);

    static void Draw(MeshBuilder mesh)
    {
        DrawCrown(mesh);
        DrawTrunkAndBranches(mesh);
        mesh.ForBothSides(1, side => DrawBranchBlossom(mesh, side));
    }

    // Adds the treetop to the mesh. It is behind the branches, so that it does not hide the egg.
    static void DrawCrown(MeshBuilder mesh)
    {
        Vector4[] balls =
        [
            new(0, ForkHeight + .9f, 1.9f, 1.15f),
            new(-1.5f, ForkHeight + .75f, 1.9f, 1),
            new(1.5f, ForkHeight + .75f, 1.9f, 1),
            new(-2.75f, ForkHeight + .15f, 1.8f, .8f),
            new(2.75f, ForkHeight + .15f, 1.8f, .8f),
            new(-.75f, ForkHeight + 1.75f, 1.9f, .9f),
            new(.8f, ForkHeight + 1.75f, 1.9f, .9f),
        ];
        mesh.SetPaint(Pink.Mix(Palette.Milk, .18f).WithGloss(.2f)).AddMetaballs(balls, blendDistance: .2f, detail: 12);
    }

    static void DrawTrunkAndBranches(MeshBuilder mesh)
    {
        mesh.Paint = Bark.WithGloss(.25f);
        mesh.AddTaperedTube(startRadius: .62f, endRadius: .4f, segments: 12,
            new(0, -.5f, .1f), new(.05f, .7f, .1f), new(0, ForkHeight - .25f, 0));
        mesh.ForBothSides(1, side =>
        {
            var upperSide = BranchOutline.Select(point => new Vector3(side * point.X, ForkHeight + point.Y - BranchRadius, 0));
            Vector3 tip = new(side * 4, ForkHeight - .85f, 0);
            mesh.AddTaperedTube(startRadius: 1.25f * BranchRadius, endRadius: .75f * BranchRadius, segments: 10,
                [.. upperSide, tip]);
        });
    }

    static void DrawBranchBlossom(MeshBuilder mesh, float side)
    {
        Vector4[] tipBalls =
        [
            new(side * 3.9f, ForkHeight - 1.05f, 0, .62f),
            new(side * 3.3f, ForkHeight - 1.2f, .25f, .52f),
            new(side * 4.35f, ForkHeight - .95f, .2f, .42f),
        ];
        Vector4[] middleBalls =
        [
            new(side * 1.5f, ForkHeight - .75f, .35f, .4f),
            new(side * 1.95f, ForkHeight - .8f, .4f, .34f),
        ];
        mesh.SetPaint(Pink.WithGloss(.3f)).AddMetaballs(tipBalls, blendDistance: .18f, detail: 8);
        mesh.SetPaint(PalePink.WithGloss(.3f)).AddMetaballs(middleBalls, blendDistance: .15f, detail: 6);
    }

    static void DrawCluster(MeshBuilder mesh)
    {
        Vector4[] balls =
        [
            new(0, 0, 0, .95f),
            new(-1.05f, -.2f, .1f, .75f),
            new(1.1f, -.15f, .05f, .78f),
            new(-.5f, .1f, -.45f, .6f),
            new(.55f, .05f, -.5f, .62f),
            new(0, -.6f, 0, .9f),
        ];
        mesh.SetPaint(Pink.Mix(Palette.Poppy, .1f).WithGloss(.3f)).AddMetaballs(balls, blendDistance: .16f, detail: 10);
    }

    static void DrawClump(MeshBuilder mesh)
    {
        Vector4[] balls =
        [
            new(0, 0, 0, .8f),
            new(-.75f, -.15f, .1f, .58f),
            new(.78f, -.1f, .05f, .6f),
            new(.1f, .5f, .1f, .55f),
        ];
        mesh.SetPaint(PalePink.WithGloss(.3f)).AddMetaballs(balls, blendDistance: .16f, detail: 8);
    }
}
