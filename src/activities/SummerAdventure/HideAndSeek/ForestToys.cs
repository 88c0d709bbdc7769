namespace Mobbi.SummerAdventure;

/// <summary>Models of the forest in the hide-and-seek sub-scene, with its signposts and hiding places.</summary>
static class ForestToys
{
    static readonly Colour bark = new(0x4E7C80);
    static readonly Colour moss = new(0x7CC08C);
    static readonly Colour wood = new(0xB9835A);

    /// <summary>Position of the door's hinge, relative to <see cref="StumpHouse"/>.</summary>
    public static readonly Vector3 Hinge = new(.62f, 1, -1.25f);

    /// <summary>Vertical scale of the stump house's oval door and its frame.</summary>
    const float DoorStretch = 1.28f;

    /// <summary>Model of a tree trunk that reaches beyond the upper edge of the screen.</summary>
    public static readonly Model Trunk = Model.Create(static mesh =>
    {
        mesh.SetPaint(bark.WithGloss(.2f));
        mesh.AddTube(14, static t => 1.25f - .62f * MathF.Pow(t, .35f),
            new(0, -.2f, 0), new(.12f, 2, 0), new(-.1f, 7, 0), new(.15f, 16, 0));
        foreach (var direction in Angle.Directions(6, startAngle: 15)) DrawRoot(mesh, direction);
        mesh.SetPaint(moss.WithGloss(.2f));
        DrawMossOnTrunk(mesh, -.45f, .8f, radius: .5f);
        DrawMossOnTrunk(mesh, .4f, 2.4f, radius: .36f);
        DrawMossOnTrunk(mesh, -.3f, 4.6f, radius: .32f);
    });

    /// <summary>Model of a signpost with an arrow-shaped board and a paw print.</summary>
    public static readonly Model SignPost = Model.Create(static mesh =>
    {
        DrawPost(mesh);
        using (mesh.PushTransform(new Vector3(.15f, 2.85f, -.3f), roll: 5))
        {
            DrawArrowBoard(mesh);
            DrawPawPrint(mesh);
        }
        mesh.SetPaint(moss.WithGloss(.2f)).AddSphere(new(0, .05f, -.1f), new Vector3(.6f, .25f, .45f), detail: 5);
        DrawToadstool(mesh);
    });

    /// <summary>
    /// Model of a hollow stump with a roof of moss, from which a pair of eyes looks out. <see cref="Door"/> is attached at
    /// <see cref="Hinge"/>.
    /// </summary>
    public static readonly Model StumpHouse = Model.Create(static mesh =>
    {
        mesh.SetPaint(wood.Mix(bark, .25f).WithGloss(.25f));
        mesh.AddRevolved(segments: 26, edgeRadius: .12f, new(0, 0), new(1.5f, 0), new(1.25f, .7f), new(1.12f, 2.2f), new(0, 2.2f));
        DrawMossRoof(mesh);
        DrawDarkOpening(mesh);
        mesh.ForBothSides(.19f, x => DrawEye(mesh, x));
        DrawDoorFrame(mesh);
        mesh.SetPaint(new Colour(0xFFD873)).AddSphere(new(.75f, 1.75f, -.78f), new Vector3(.17f, .2f, .08f), detail: 4);
    });

    /// <summary>Model of the door of <see cref="StumpHouse"/>. Its origin is at the right edge.</summary>
    public static readonly Model Door = Model.Create(static mesh =>
    {
        using (mesh.PushTransform(-Hinge.X, 0, 0))
        using (mesh.PushScale(y: DoorStretch))
            mesh.SetPaint(new Colour(0x3FA7B8).WithGloss(.5f)).AddUprightDisc(radius: .6f, thickness: .14f);
        mesh.SetPaint(Palette.Honey.WithGloss(.7f)).AddSphere(new Vector3(-1, -.05f, -.17f), radius: .09f);
    });

    /// <summary>Model of a single bee of the swarm around the beehive.</summary>
    public static readonly Model Bee = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.6f)).AddSphere(default, new Vector3(.5f, .4f, .4f), detail: 5);
        mesh.SetPaint(Palette.Night)
            .AddRevolved(default, segments: 14, edgeRadius: .02f, new(.3f, -.07f), new(.42f, -.07f), new(.42f, .07f), new(.3f, .07f));
        mesh.SetPaint(Palette.Milk).AddSphere(new(-.05f, .45f, -.1f), new Vector3(.22f, .32f, .06f), detail: 4);
    });

    /// <summary>Creates the model of a bush with berries. The leaves are paler on top.</summary>
    public static Model CreateBush(Colour leaves, Colour berries) => Model.Create(mesh =>
    {
        mesh.SetPaint(leaves.WithGloss(.3f)).AddMetaballs(
        [
            new(0, .72f, 0, .86f), new(-.85f, .55f, .05f, .66f), new(.85f, .52f, 0, .68f),
            new(-.42f, .98f, 0, .56f), new(.5f, 1, .05f, .52f),
        ], blendDistance: .16f, detail: 12, floor: 0);

        (float X, float Y)[] paleLeaves = [(-.95f, .95f), (-.35f, 1.3f), (.6f, 1.28f), (1.1f, .85f)];
        mesh.SetPaint(leaves.Mix(Palette.Milk, .22f).WithGloss(.3f));
        foreach (var (x, y) in paleLeaves) mesh.AddSphere(new(x, y, -.36f), new Vector3(.24f, .16f, .14f), detail: 4);

        Vector3[] berryPositions =
            [new(-1, .5f, -.55f), new(-.45f, .85f, -.72f), new(.1f, .45f, -.84f), new(.55f, .9f, -.68f), new(1.05f, .5f, -.58f)];
        mesh.SetPaint(berries.WithGloss(.7f));
        foreach (var position in berryPositions) mesh.AddSphere(position, radius: .12f);
    });

    /// <summary>Creates the model of a rock with moss on top.</summary>
    public static Model CreateRock(Colour stone) => Model.Create(mesh =>
    {
        mesh.SetPaint(stone.WithGloss(.25f)).AddMetaballs(
        [
            new(0, .6f, 0, .85f), new(-.75f, .4f, 0, .62f), new(.72f, .45f, .05f, .66f), new(.2f, 1, .1f, .5f),
        ], blendDistance: .3f, detail: 12, floor: 0);
        mesh.SetPaint(moss.WithGloss(.2f));
        DrawMossOnRock(mesh, -.7f, .92f, radius: .36f);
        DrawMossOnRock(mesh, .3f, 1.42f, radius: .34f);
        DrawMossOnRock(mesh, .95f, .92f, radius: .24f);
    });

    /// <summary>Adds a tree root that leaves the trunk horizontally and disappears into the ground.</summary>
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

    static void DrawPost(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0x8A5A3C).WithGloss(.3f));
        mesh.AddTube(radius: .22f, segments: 12, new(0, -.1f, 0), new(.05f, 1.8f, 0), new(-.02f, 3.9f, 0));
        mesh.AddSphere(new(-.02f, 3.95f, 0), new Vector3(.27f, .2f, .27f), detail: 4);
    }

    static void DrawArrowBoard(MeshBuilder mesh)
    {
        const float HalfHeight = .72f;
        const float TailX = -1.55f;
        const float HeadX = 1.1f;
        var arrow = mesh.RoundedOutline(.14f, new(TailX, -HalfHeight), new(HeadX, -HalfHeight), new(2.1f, 0), new(HeadX, HalfHeight),
            new(TailX, HalfHeight), new(-1.3f, 0));
        mesh.SetPaint(new Colour(0xFFC640).WithGloss(.4f)).AddExtruded(arrow, thickness: .3f, edgeRadius: .1f);
    }

    static void DrawPawPrint(MeshBuilder mesh)
    {
        (float X, float Y)[] toes = [(-.36f, .17f), (-.13f, .37f), (.19f, .38f), (.44f, .19f)];
        mesh.SetPaint(new Colour(0x9A5526));
        mesh.AddSphere(new(.05f, -.14f, -.17f), new Vector3(.34f, .27f, .05f), detail: 5);
        foreach (var (x, y) in toes) mesh.AddSphere(new(x, y, -.17f), new Vector3(.12f, .15f, .05f), detail: 4);
    }

    static void DrawToadstool(MeshBuilder mesh)
    {
        const float X = .55f;
        const float Z = -.25f;
        mesh.SetPaint(Palette.Milk).AddRevolved(new(X, 0, Z), segments: 14, edgeRadius: .04f, new(.09f, 0), new(.07f, .34f), new(0, .36f));
        mesh.SetPaint(Palette.Poppy.WithGloss(.6f)).AddSphere(new(X, .38f, Z), new Vector3(.24f, .17f, .24f), detail: 5);
    }

    static void DrawMossRoof(MeshBuilder mesh)
    {
        var rim = Angle.Directions(7).Select(static direction => new Vector4(direction.X * .9f, 2.18f, direction.Y * .9f, .5f));
        mesh.SetPaint(moss.WithGloss(.25f)).AddMetaballs([new(0, 2.3f, 0, .8f), .. rim], blendDistance: .2f, detail: 10, floor: 1.6f);
    }

    static void DrawDarkOpening(MeshBuilder mesh) =>
        mesh.SetPaint(new Colour(0x3A2A2E)).AddSphere(new(0, 1, -.98f), new Vector3(.62f, .8f, .3f), detail: 7);

    static void DrawEye(MeshBuilder mesh, float x)
    {
        mesh.SetPaint(Palette.Milk).AddSphere(new(x, 1.1f, -1.2f), new Vector3(.16f, .19f, .07f), detail: 5);
        mesh.SetPaint(Palette.Night.WithGloss(.8f)).AddSphere(new(x * .85f, 1.07f, -1.24f), new Vector3(.08f, .1f, .05f), detail: 4);
    }

    static void DrawDoorFrame(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, 1, -1.14f);
        using var stretched = mesh.PushScale(y: DoorStretch);
        mesh.SetPaint(new Colour(0xE9C08C)).AddUprightRing(radius: .66f, thickness: .1f);
    }
}
