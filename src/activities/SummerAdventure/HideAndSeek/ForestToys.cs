namespace Mobbi.SummerAdventure;

/// <summary>3D models for the hide-and-seek forest, such as the bushes and rocks that animals hide behind.</summary>
static class ForestToys
{
    public static readonly Colour Bark = new(0x4E7C80);
    public static readonly Colour Moss = new(0x7CC08C);

    /// <summary>Metaballs that form the foliage of a bush. W is the radius.</summary>
    static readonly Vector4[] bushLeaves =
    [
        new(0, .72f, 0, .86f), new(-.85f, .55f, .05f, .66f), new(.85f, .52f, 0, .68f), new(-.42f, .98f, 0, .56f), new(.5f, 1, .05f, .52f),
    ];

    static readonly Vector2[] paleLeaves = [new(-.95f, .95f), new(-.35f, 1.3f), new(.6f, 1.28f), new(1.1f, .85f)];

    static readonly Vector3[] berryPositions =
        [new(-1, .5f, -.55f), new(-.45f, .85f, -.72f), new(.1f, .45f, -.84f), new(.55f, .9f, -.68f), new(1.05f, .5f, -.58f)];

    /// <summary>Metaballs that form a rock. W is the radius.</summary>
    static readonly Vector4[] boulders =
        [new(0, .6f, 0, .85f), new(-.75f, .4f, 0, .62f), new(.72f, .45f, .05f, .66f), new(.2f, 1, .1f, .5f)];

    /// <summary>3D model of a tree trunk that extends above the top of the screen.</summary>
    public static readonly Model Trunk = Model.Create(static mesh =>
    {
        mesh.SetPaint(Bark.WithGloss(.2f));
        mesh.AddTube(14, static t => 1.25f - .62f * MathF.Pow(t, .35f),
            new(0, -.2f, 0), new(.12f, 2, 0), new(-.1f, 7, 0), new(.15f, 16, 0));
        foreach (var direction in Angle.Directions(6, startAngle: 15)) DrawRoot(mesh, direction);
        mesh.SetPaint(Moss.WithGloss(.2f));
        DrawMossOnTrunk(mesh, -.45f, .8f, radius: .5f);
        DrawMossOnTrunk(mesh, .4f, 2.4f, radius: .36f);
        DrawMossOnTrunk(mesh, -.3f, 4.6f, radius: .32f);
    });

    /// <summary>3D model of a bee from the swarm around the beehive.</summary>
    public static readonly Model Bee = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.6f)).AddSphere(default, new Vector3(.5f, .4f, .4f), detail: 5);
        DrawStripe(mesh);
        // Wings.
        mesh.SetPaint(Palette.Milk).AddSphere(new(-.05f, .45f, -.1f), new Vector3(.22f, .32f, .06f), detail: 4);
    });

    /// <summary>Creates the model of a bush with berries. Its leaves are lighter at the top.</summary>
    public static Model CreateBush(Colour leaves, Colour berries) => Model.Create(mesh =>
    {
        mesh.SetPaint(leaves.WithGloss(.3f)).AddMetaballs(bushLeaves, blendDistance: .16f, detail: 12, floor: 0);
        mesh.SetPaint(leaves.Mix(Palette.Milk, .22f).WithGloss(.3f));
        foreach (var leaf in paleLeaves) mesh.AddSphere(new(leaf, -.36f), new Vector3(.24f, .16f, .14f), detail: 4);
        mesh.SetPaint(berries.WithGloss(.7f));
        foreach (var position in berryPositions) mesh.AddSphere(position, radius: .12f);
    });

    /// <summary>Creates the model of a rock with moss on top.</summary>
    public static Model CreateRock(Colour stone) => Model.Create(mesh =>
    {
        mesh.SetPaint(stone.WithGloss(.25f)).AddMetaballs(boulders, blendDistance: .3f, detail: 12, floor: 0);
        mesh.SetPaint(Moss.WithGloss(.2f));
        DrawMossOnRock(mesh, -.7f, .92f, radius: .36f);
        DrawMossOnRock(mesh, .3f, 1.42f, radius: .34f);
        DrawMossOnRock(mesh, .95f, .92f, radius: .24f);
    });

    // Draws the dark stripe around the bee's body.
    static void DrawStripe(MeshBuilder mesh)
    {
        const float HalfWidth = .07f, InnerRadius = .3f, OuterRadius = .42f;
        mesh.SetPaint(Palette.Night).AddRevolved(default, segments: 14, edgeRadius: .02f, new(InnerRadius, -HalfWidth),
            new(OuterRadius, -HalfWidth), new(OuterRadius, HalfWidth), new(InnerRadius, HalfWidth));
    }

    /// <summary>Adds a root that leaves the trunk horizontally and disappears into the ground.</summary>
    static void DrawRoot(MeshBuilder mesh, Vector2 direction)
    {
        mesh.AddTube(8, static t => .42f - .3f * t, PointAt(distance: .5f, height: 1.1f), PointAt(distance: 1.3f, height: .3f),
            PointAt(distance: 2.1f, height: -.05f));

        Vector3 PointAt(float distance, float height) => new(direction.X * distance, height, direction.Y * distance);
    }

    static void DrawMossOnTrunk(MeshBuilder mesh, float x, float y, float radius) =>
        mesh.AddSphere(new(x, y, -.55f), new Vector3(radius, radius * .6f, .28f), detail: 4);

    static void DrawMossOnRock(MeshBuilder mesh, float x, float y, float radius) =>
        mesh.AddSphere(new(x, y, -.1f), new Vector3(radius, radius * .4f, radius * .8f), detail: 4);
}
