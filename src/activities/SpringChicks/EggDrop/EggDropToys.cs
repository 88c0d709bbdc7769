namespace Mobbi.SpringToLife;

/// <summary>Models and particle effects for the egg game in the giant tree.</summary>
static class EggDropToys
{
    /// <summary>Height of the point at which a small tree forks, in toy units.</summary>
    public const float ForkHeight = 1.8f;

    /// <summary>
    /// Outline of the branch on which an egg rolls, from the fork outward. The surface rises slightly at first, so that the egg comes to
    /// rest in the fork.
    /// </summary>
    public static readonly Vector2[] BoughOutline = [new(0, 0), new(1.9f, .16f), new(3.4f, -.3f)];

    public static readonly Colour Blossom = new(0xFFB3C7);
    public static readonly Colour Bark = new(0x8A5238);

    // Thickness of the branches on which the egg rolls, and radius of the tree house's window, in toy units.
    const float Thickness = .3f;
    const float WindowRadius = 1.2f;

    static readonly Colour paleBark = new(0xCF9C86);
    static readonly Colour brightBlossom = new(0xFFD3DC);

    /// <summary>Style of the curtain that closes between two levels of the egg game. It consists of trees in blossom.</summary>
    public static readonly CurtainStyle TreeCurtain = new("Trees in bloom", Blossom.Mix(Palette.Plum, .3f), .65f, static (mesh, i) =>
    {
        using (mesh.PushTransform(Vector3.Zero, scale: .66f))
            mesh.AddEggTree(Blossom.Mix(i % 2 == 0 ? Palette.Poppy : Palette.Milk, i % 4 * .14f), height: 3.4f);
    });

    /// <summary>Model of a small tree that forks into two branches, with blossom at their ends.</summary>
    public static readonly Model Tree = Model.Create(DrawTree);

    /// <summary>Model of a cluster of blossom that hides the foot of a tree.</summary>
    public static readonly Model BlossomCluster = Model.Create(DrawBlossomCushion);

    /// <summary>Model of a clump of blossom through which the egg falls.</summary>
    public static readonly Model BlossomClump = Model.Create(DrawBlossomClump);

    /// <summary>Model of the giant tree's trunk.</summary>
    public static readonly Model GiantTrunk = Model.Create(DrawGiantTrunk);

    /// <summary>Model of an empty nest. Its origin is at the centre of an egg in it.</summary>
    public static readonly Model Nest = Model.Create(DrawNest);

    /// <summary>Model of a tree house with a round window, whose shutter is a separate model (<see cref="Shutter"/>).</summary>
    public static readonly Model House = Model.Create(DrawTreeHouse);

    /// <summary>Model of the shutter of the tree house, with its hinge at the left edge.</summary>
    public static readonly Model Shutter = Model.Create(DrawShutter);

    /// <summary>Petals that drift through the whole picture all the time.</summary>
    public static readonly ParticleEffect DriftingPetals = new("Petals", static system =>
    {
        MakePetals(system, minSize: .12f, maxSize: .24f);
        system.Prewarms = true;
        system.Rate = 5;
        system.Shape = EmissionShape.Box(new(2, 2, 20));
        system.Lifetime = (7, 10);
        system.Speed = (1.1f, 2);
        system.Wander = 1.2f;
        system.RotationSpeed = (-120, 120);
        system.SizeOverLife = KeyframeCurve.Linear((0, 0), (.1f, 1), (.85f, 1), (1, 0));
    });

    /// <summary>Petals that fly up when the egg falls through a clump of blossom.</summary>
    public static readonly ParticleEffect PetalBurst = new("Flying leaves", static system =>
    {
        ParticleEffect.Stars.Configure(system);
        MakePetals(system, minSize: .14f, maxSize: .3f);
    });

    static void MakePetals(ParticleSystem system, float minSize, float maxSize)
    {
        system.Model = ParticleArt.Puff;
        system.StartColourChoices = [Blossom, brightBlossom, Palette.Milk];
        system.Size = (minSize, maxSize);
    }

    /// <summary>Creates the model of a thick branch of the giant tree, which sags between its ends.</summary>
    public static Model CreateLimb(Vector3 from, Vector3 to, float thickness) => Model.Create(mesh =>
    {
        const float Sag = .35f;
        var middle = Vector3.Lerp(from, to, .5f).Add(y: -Sag);
        mesh.SetPaint(paleBark.WithGloss(.2f))
            .AddTaperedTube(startRadius: 1.15f * thickness, endRadius: .65f * thickness, segments: 12, from, middle, to);
    });

    /// <summary>Creates the model of a long branch with blossom below it, along which an egg rolls into the nest.</summary>
    /// <param name="inner">End of the rolling surface at the nest.</param>
    /// <param name="outer">Outer end of the rolling surface.</param>
    public static Model CreateLongBough(Vector2 inner, Vector2 outer) => Model.Create(mesh =>
    {
        mesh.SetPaint(Bark.WithGloss(.25f)).AddTaperedTube(startRadius: .2f, endRadius: .42f, segments: 10,
            PointBelowSurface(0, depth: .25f), PointBelowSurface(.5f, depth: .34f), PointBelowSurface(1, depth: .45f));

        const int BlossomCount = 5;
        mesh.Paint = Blossom.WithGloss(.3f);
        for (int i = 1; i <= BlossomCount; i++)
        {
            using var _ = mesh.PushTransform(PointBelowSurface(i / (BlossomCount + 1f), depth: .95f));
            mesh.AddMetaballs([new(0, 0, .2f, .5f), new(.5f, .1f, .3f, .38f)], blendDistance: .15f, detail: 6);
        }

        Vector3 PointBelowSurface(float t, float depth) => new(Vector2.Lerp(inner, outer, t) - new Vector2(0, depth), 0);
    });

    static void DrawTree(MeshBuilder mesh)
    {
        DrawCrown(mesh);
        DrawTrunkAndBranches(mesh);
        mesh.ForBothSides(1, side => DrawBranchBlossom(mesh, side));
    }

    // Adds the crown of a small tree to the mesh, behind the branches, so that it does not hide the egg.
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
        mesh.SetPaint(Blossom.Mix(Palette.Milk, .18f).WithGloss(.2f)).AddMetaballs(balls, blendDistance: .2f, detail: 12);
    }

    static void DrawTrunkAndBranches(MeshBuilder mesh)
    {
        mesh.Paint = Bark.WithGloss(.25f);
        mesh.AddTaperedTube(startRadius: .62f, endRadius: .4f, segments: 12,
            new(0, -.5f, .1f), new(.05f, .7f, .1f), new(0, ForkHeight - .25f, 0));
        mesh.ForBothSides(1, side =>
        {
            var upperSide = BoughOutline.Select(point => new Vector3(side * point.X, ForkHeight + point.Y - Thickness, 0));
            Vector3 tip = new(side * 4, ForkHeight - .85f, 0);
            mesh.AddTaperedTube(startRadius: 1.25f * Thickness, endRadius: .75f * Thickness, segments: 10,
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
        mesh.SetPaint(Blossom.WithGloss(.3f)).AddMetaballs(tipBalls, blendDistance: .18f, detail: 8);
        mesh.SetPaint(brightBlossom.WithGloss(.3f)).AddMetaballs(middleBalls, blendDistance: .15f, detail: 6);
    }

    static void DrawBlossomCushion(MeshBuilder mesh)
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
        mesh.SetPaint(Blossom.Mix(Palette.Poppy, .1f).WithGloss(.3f)).AddMetaballs(balls, blendDistance: .16f, detail: 10);
    }

    static void DrawBlossomClump(MeshBuilder mesh)
    {
        Vector4[] balls =
        [
            new(0, 0, 0, .8f),
            new(-.75f, -.15f, .1f, .58f),
            new(.78f, -.1f, .05f, .6f),
            new(.1f, .5f, .1f, .55f),
        ];
        mesh.SetPaint(brightBlossom.WithGloss(.3f)).AddMetaballs(balls, blendDistance: .16f, detail: 8);
    }

    static void DrawGiantTrunk(MeshBuilder mesh)
    {
        mesh.Paint = paleBark.WithGloss(.15f);
        mesh.AddTaperedTube(startRadius: 2.9f, endRadius: 2, segments: 24,
            new(.4f, -12, 0), new(-.4f, 4, 0), new(.3f, 18, 0), new(-.2f, 36, 0));

        // Draw the grooves in the bark.
        mesh.Paint = paleBark.Mix(Bark, .22f).WithGloss(.1f);
        for (int i = 0; i < 13; i++)
        {
            float x = 1.5f * MathF.Sin(i * 2.1f);
            float y = -6 + i * 2.9f;
            mesh.AddTube(radius: .09f, segments: 6, new(x - .15f, y, -2.35f), new(x + .1f, y + .8f, -2.42f), new(x, y + 1.7f, -2.3f));
        }
    }

    static void DrawNest(MeshBuilder mesh)
    {
        const int TwigCount = 16;
        const float TwigRadius = 1.42f;
        Vector2[] bowl =
        [
            new(0, -1.05f), new(1, -1.05f), new(1.45f, -.75f), new(1.62f, -.35f), new(1.3f, -.3f), new(1, -.7f), new(0, -.85f),
        ];
        mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, .45f).WithGloss(.1f);
        mesh.AddRevolved(segments: 26, edgeRadius: .1f, bowl);
        foreach (var (i, direction) in Angle.Directions(TwigCount).Index())
        {
            Vector3 position = new(direction.X * TwigRadius, -.55f + .16f * (i % 3), direction.Y * TwigRadius);
            mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, i % 3 * .3f).WithGloss(.1f);
            using var twig = mesh.PushTransform(position, yaw: -i * 22.5f, roll: i % 2 * 24 - 12);
            mesh.AddTube(radius: .085f, segments: 5, new(0, 0, -.6f), new(.1f, .05f, 0), new(0, 0, .6f));
        }
    }

    static void DrawTreeHouse(MeshBuilder mesh)
    {
        mesh.Paint = Bark.Mix(Palette.Straw, .35f).WithGloss(.25f);
        mesh.AddSphere(new(0, -.05f, 1.3f), new Vector3(1.75f, 1.65f, 1.3f), detail: 9);

        Vector2[] roof = [new(0, 0), new(2.05f, 0), new(1.95f, .25f), new(.2f, 1.6f), new(0, 1.65f)];
        mesh.Paint = Palette.Lagoon.WithGloss(.3f);
        mesh.AddRevolved(new(0, 1.05f, 1.1f), segments: 28, edgeRadius: .15f, roof);

        // Draw the frame, the pane and the sill of the window.
        mesh.Paint = Bark.WithGloss(.3f);
        mesh.AddUprightRing(radius: 1.25f, thickness: .2f, segments: 30);
        mesh.Paint = new Colour(0xFFE08A).WithGlow(1);
        mesh.AddUprightDisc(WindowRadius, thickness: .1f);
        mesh.Paint = Bark.WithGloss(.3f);
        mesh.AddBox(0, -1.38f, -.25f, new(2.5f, .2f, .7f), edgeRadius: .08f);
    }

    static void DrawShutter(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Lagoon.Mix(Palette.Milk, .2f).WithGloss(.4f);
        using (mesh.PushTransform(WindowRadius, 0, 0)) mesh.AddUprightDisc(WindowRadius, thickness: .14f);
        mesh.Paint = Palette.Milk.WithGloss(.3f);
        using (mesh.PushTransform(WindowRadius, .05f, -.16f))
            mesh.AddExtruded(Garden.CreatePetals(mesh, 5, inner: .2f, outer: .55f), thickness: .1f, edgeRadius: .04f);
    }
}
