namespace Mobbi.Treehouse;

/// <summary>
/// Models of the oak and of the objects around the campfire, in toy units. Coordinates are relative to the centre of the sub-scene.
/// </summary>
static class CampsiteToys
{
    /// <summary>Height of the oak's deck, in toy units.</summary>
    public const float DeckHeight = 5.2f;

    /// <summary>Z coordinate of the middle of the oak's deck, in toy units.</summary>
    public const float DeckZ = 4.9f;

    /// <summary>Z coordinate of the fronts of the huts on the deck, in toy units.</summary>
    public const float HutFrontZ = 3.5f;

    /// <summary>Z coordinate of the lower end of the slide, in toy units.</summary>
    public const float LandingZ = 1.1f;

    /// <summary>Position and size of the doorway of the larder, where food is kept.</summary>
    public static readonly DoorOpening LarderOpening = new(Left: -9.5f, Bottom: DeckHeight + .35f, Width: 2, Height: 2.2f);

    /// <summary>Position and size of the doorway at the top of the slide.</summary>
    public static readonly DoorOpening SlideDoorOpening = new(Left: -2.75f, Bottom: DeckHeight + .12f, Width: 2, Height: 3.3f);

    /// <summary>Position and size of the doorway of the hollow tree.</summary>
    public static readonly DoorOpening HollowTreeOpening = new(Left: 7.1f, Bottom: .1f, Width: 1.9f, Height: 3.2f);

    static readonly Colour bark = new(0x8A5A3C);
    static readonly Colour wood = new(0xD79A5B);
    static readonly Colour wall = new(0xF0BE7C);
    static readonly Colour roof = new(0xC9533B);
    static readonly Colour amber = new(0xF2A23A);
    static readonly Colour red = new(0xE2633A);

    /// <summary>
    /// Points along the slide, from its door to the ground. The slide curves towards the camera and ends along the x axis, so that figures
    /// have enough space to land in front of the hollow tree.
    /// </summary>
    public static readonly Vector3[] SlidePoints =
    [
        new(-1.2f, DeckHeight + .35f, DeckZ),
        new(-.2f, DeckHeight + .35f, DeckZ),
        new(.3f, DeckHeight + .25f, DeckZ - .1f),
        new(1, DeckHeight - .8f, DeckZ - .9f),
        new(2, 1.7f, LandingZ + .8f),
        new(2.5f, .75f, LandingZ),
        new(3.9f, .7f, LandingZ),
    ];

    public static readonly Model Oak = Model.Create(static mesh =>
    {
        mesh.AddTrunk(foot: new(-5.6f, 0, 6.8f), top: new(-5.3f, 16, 7.4f), radius: 1.9f, bark);
        AddOakBranches(mesh);
        mesh.AddLeaves(red, amber, new(-10.6f, 13.6f, 6.6f, Radius: 3.2f), new(-5.8f, 15, 7.2f, Radius: 3.6f),
            new(-1, 14.6f, 7, Radius: 2.8f), new(2.9f, 13.8f, 7, Radius: 2.3f));
        AddDeck(mesh);
        AddHut(mesh, left: -10.3f, right: -6.9f, height: 3, LarderOpening);
        AddHut(mesh, left: -3.4f, right: -.1f, height: 3.9f, SlideDoorOpening);
    });

    /// <summary>Model of a slide with a smooth surface between two rims.</summary>
    public static readonly Model Slide = Model.Create(static mesh =>
    {
        const int SectionCount = 24;
        Vector3[] line = [.. Enumerable.Range(0, SectionCount + 1).Select(static i => ChutePoint(i / (float)SectionCount))];
        mesh.SetPaint(new Colour(0xF7C948).WithGloss(.6f));
        foreach (float side in stackalloc[] { -.85f, .85f })
            mesh.AddTube(radius: .3f, segments: 10, [.. line.Select((point, i) => point.Add(y: .1f) + side * GetSideDirection(line, i))]);
        for (int i = 1; i < line.Length; i++) AddSlideSection(mesh, line[i - 1], line[i]);
        var postTop = line[2 * SectionCount / 3];
        mesh.SetPaint(bark).AddTube(radius: .16f, segments: 8, postTop with { Y = 0 }, postTop.Add(y: -.2f));
    });

    /// <summary>Model of a hollow stump with leaves on top, as tall as a child.</summary>
    public static readonly Model SmallTree = Model.Create(static mesh =>
    {
        var (left, _, width, height) = HollowTreeOpening;
        float middle = left + width / 2;
        AddStumpWalls(mesh, left, width, height);
        AddStumpRoots(mesh, middle);
        mesh.AddLeaves(new(0xB5502F), new(0xF0883E),
            new(middle, height + 2.5f, HutFrontZ + 1.2f, Radius: 2.5f),
            new(middle + 1.9f, height + 1.8f, HutFrontZ + .8f, Radius: 1.5f),
            new(middle - 1.9f, height + 1.9f, HutFrontZ + .8f, Radius: 1.5f));
    });

    /// <summary>Creates the model of a door that fits an opening, hinged at its left edge.</summary>
    public static Model CreateDoor(DoorOpening door, Colour colour) => Model.Create(mesh =>
    {
        const int BoardCount = 3;
        for (int i = 0; i < BoardCount; i++)
        {
            mesh.SetPaint(colour.Mix(Palette.Milk, .1f * (i % 2)).WithGloss(.4f));
            mesh.AddBox((i + .5f) * door.Width / BoardCount, door.Height / 2, 0,
                new(door.Width / BoardCount - .04f, door.Height - .06f, .18f), edgeRadius: .06f);
        }
        mesh.SetPaint(colour.Mix(Palette.Night, .25f));
        foreach (float y in stackalloc[] { .2f, .8f })
            mesh.AddBox(door.Width / 2, door.Height * y, -.12f, new(door.Width - .2f, .22f, .1f), edgeRadius: .04f);
        Vector3 knob = new(door.Width - .3f, door.Height * .48f, -.22f);
        mesh.SetPaint(Palette.Honey.WithGloss(.7f)).AddSphere(knob, radius: .15f);
    });

    /// <summary>
    /// Model of the basket in which food comes down from the oak's deck. At its top position, its rim is level with the deck.
    /// </summary>
    public static readonly Model Basket = Model.Create(static mesh =>
    {
        Colour wicker = new(0xE0A75E);
        const float RimHeight = 1.05f;
        mesh.SetPaint(wicker.WithGloss(.2f)).AddRevolved(default, segments: 22, edgeRadius: .06f,
            new(0, 0), new(.85f, 0), new(1.12f, RimHeight), new(.98f, RimHeight), new(.76f, .14f), new(0, .14f));
        mesh.SetPaint(wicker.Mix(bark, .35f));
        foreach (float height in stackalloc[] { .35f, .7f, RimHeight }) AddWickerRing(mesh, height);
        mesh.AddTube(radius: .07f, segments: 7,
            new(-1.05f, RimHeight, 0), new(-.75f, 2.3f, 0), new(0, 2.9f, 0), new(.75f, 2.3f, 0), new(1.05f, RimHeight, 0));
    });

    /// <summary>Model of the crank that moves the basket. It rotates about its z axis.</summary>
    public static readonly Model Crank = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xB9442F).WithGloss(.5f));
        using (mesh.PushTransform(default, pitch: 90))
            mesh.AddRevolved(default, segments: 18, edgeRadius: .05f, new(0, -.25f), new(.62f, -.25f), new(.62f, .25f), new(0, .25f));
        mesh.SetPaint(Palette.Honey.WithGloss(.6f))
            .AddTube(radius: .1f, segments: 7, new(0, 0, -.3f), new(.75f, 0, -.34f), new(.75f, 0, -.8f));
        mesh.AddSphere(new(.75f, 0, -.85f), radius: .17f);
    });

    /// <summary>Model of a campfire with a ring of stones, a heap of logs, and an iron stand for the kettle.</summary>
    public static readonly Model Campfire = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Night.Mix(bark, .6f)).AddSphere(default, new Vector3(1.2f, .1f, 1.2f), detail: 5);
        AddHearthStones(mesh);
        AddFirewood(mesh);
        AddKettleStand(mesh);
    });

    /// <summary>Model of the spinning bridge. Its origin is at its centre.</summary>
    public static readonly Model Bridge = Model.Create(static mesh =>
    {
        const float HalfLength = 2.6f;
        for (int i = 0; i < 9; i++)
        {
            mesh.SetPaint(wood.Mix(Palette.Honey, .25f * (i % 2)).WithGloss(.3f));
            mesh.AddBox((i - 4) * .56f, 0, 0, new(.5f, .26f, 2), edgeRadius: .08f);
        }
        mesh.SetPaint(red.WithGloss(.4f));
        foreach (float z in stackalloc[] { -.9f, .9f })
            mesh.AddTube(radius: .11f, segments: 8, new(-HalfLength, -.05f, z), new(HalfLength, -.05f, z));
        mesh.SetPaint(bark).ForBothSides(2.55f, x => mesh.AddSphere(new(x, 0, 0), radius: .3f));
    });

    /// <summary>Model of the posts at both ends of the spinning bridge.</summary>
    public static readonly Model BridgePosts = Model.Create(static mesh =>
    {
        mesh.SetPaint(bark.WithGloss(.3f)).ForBothSides(2.9f, x =>
        {
            mesh.AddTube(radius: .2f, segments: 8, new(x, -1.1f, 0), new(x, .45f, 0));
            mesh.AddSphere(new(x, .5f, 0), radius: .26f);
        });
    });

    public static readonly Model Brook = Model.Create(static mesh =>
        mesh.SetPaint(new Colour(0x5DA9C9).WithGloss(.8f)).AddSphere(default, new Vector3(2.5f, .06f, 1.9f), detail: 8));

    public static readonly Model Pumpkin = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xF5822A).WithGloss(.45f));
        foreach (var direction in Angle.Directions(9))
            mesh.AddSphere(new(direction.X * .5f, .72f, direction.Y * .5f), new Vector3(.55f, .74f, .55f), detail: 6);
        mesh.SetPaint(new Colour(0x6E8F3A)).AddTube(9, t => .16f - .05f * t, new(0, 1.2f, 0), new(.03f, 1.6f, 0), new(.25f, 1.8f, 0));
    });

    /// <summary>
    /// Model of an edible mushroom. It does not look like a fly agaric, so that children do not learn to eat poisonous mushrooms.
    /// </summary>
    public static readonly Model Mushroom = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xFFE9BC)).AddRevolved(default, segments: 18, edgeRadius: .12f,
            new(0, 0), new(.4f, 0), new(.28f, .5f), new(.3f, .9f), new(0, .95f));
        var cap = Outline.SmoothOpen(
            new(.2f, .04f), new(.86f, -.02f), new(.95f, .1f), new(.88f, .35f), new(.66f, .58f), new(.36f, .72f), new(0, .78f));
        mesh.SetPaint(new Colour(0xF5AE38).WithGloss(.4f)).AddRevolved(new(0, .8f, 0), segments: 26, cap);
    });

    static void AddOakBranches(MeshBuilder mesh)
    {
        mesh.SetPaint(bark.WithGloss(.3f));
        mesh.AddTube(12, t => .75f - .4f * t, new(-5.4f, 9.2f, 7), new(-5.9f, 10.4f, 4.4f), new(-6.1f, 10.5f, 1.5f));
        mesh.AddTube(12, t => .8f - .45f * t, new(-5.2f, 10.5f, 7.2f), new(-1.5f, 12.6f, 7), new(2.6f, 13.2f, 7));
    }

    static void AddDeck(MeshBuilder mesh)
    {
        mesh.AddPlanks(new(-5.45f, DeckHeight - .16f, DeckZ), width: 11, depth: 4, wood);
        mesh.SetPaint(bark);
        foreach (float x in stackalloc[] { -10.4f, -.5f })
            mesh.AddTube(radius: .2f, segments: 8, new(x, 0, HutFrontZ), new(x, DeckHeight - .2f, HutFrontZ));
    }

    // Adds a hut that stands on the deck, with a doorway in its front.
    static void AddHut(MeshBuilder mesh, float left, float right, float height, DoorOpening door)
    {
        float middle = (left + right) / 2;
        float top = DeckHeight + height;
        float width = right - left;
        var front = Outline.RoundedClosed(radius: .1f, steps: 2,
            new(left, DeckHeight), new(right, DeckHeight), new(right, top), new(middle, top + 1.2f), new(left, top));
        using (mesh.PushTransform(0, 0, HutFrontZ)) mesh.AddWall(front, wall, DoorOutline(door));
        mesh.SetPaint(wall.Mix(bark, .5f)).AddBox(middle, DeckHeight + height / 2, DeckZ + 1.5f, new(width, height, .2f), edgeRadius: .05f);
        mesh.SetPaint(wall.Mix(bark, .25f)).AddStandingBox(left + .12f, DeckHeight, DeckZ, new(.24f, height, 2.8f), edgeRadius: .05f);
        mesh.AddWoodFrame(door.Left, door.Bottom, door.Right, door.Top, HutFrontZ - .05f, Palette.Milk.Mix(amber, .2f));
        AddHutRoof(mesh, middle, top, width);
    }

    static void AddHutRoof(MeshBuilder mesh, float middle, float wallTop, float hutWidth)
    {
        mesh.SetPaint(roof.WithGloss(.35f));
        mesh.ForBothSides(1, side =>
        {
            using (mesh.PushTransform(new(middle + side * hutWidth * .27f, wallTop + .68f, DeckZ - .1f), roll: -side * 35))
                mesh.AddBox(new(hutWidth * .74f, .26f, 3.6f), edgeRadius: .1f);
        });
    }

    // Adds a straight part of the slide's surface.
    static void AddSlideSection(MeshBuilder mesh, Vector3 start, Vector3 end)
    {
        var offset = end - start;
        float yaw = MathF.Atan2(-offset.Z, offset.X);
        float roll = MathF.Atan2(offset.Y, offset.With(y: 0).Length());
        var centre = (end + start) / 2 - new Vector3(0, .1f, 0);
        using (mesh.PushTransform(centre, float.RadiansToDegrees(yaw), roll: float.RadiansToDegrees(roll)))
            mesh.AddBox(new(offset.Length() + .12f, .14f, 1.7f), edgeRadius: .04f, steps: 1);
    }

    /// <summary>Returns the horizontal direction from the centre line of the slide to its left rim.</summary>
    /// <param name="i">Index of the point on the centre line.</param>
    static Vector3 GetSideDirection(Vector3[] line, int i)
    {
        var offset = line[Math.Min(i + 1, line.Length - 1)] - line[Math.Max(i - 1, 0)];
        return Vector3.Normalize(new(-offset.Z, 0, offset.X));
    }

    static void AddStumpWalls(MeshBuilder mesh, float left, float width, float height)
    {
        float right = left + width;
        float top = height + .9f;
        var front = Outline.RoundedClosed(radius: .5f, steps: 4, new(left - .85f, 0), new(right + .85f, 0), new(right + .5f, top),
            new(left - .5f, top));
        using (mesh.PushTransform(0, 0, HutFrontZ)) mesh.AddWall(front, bark.Mix(wood, .3f), DoorOutline(HollowTreeOpening));
        mesh.SetPaint(bark.Mix(Palette.Night, .25f));
        mesh.AddBox(left + width / 2, height / 2, HutFrontZ + 2, new(width + 1, height + .6f, .2f), edgeRadius: .05f);
    }

    // Adds the rounded sides of the stump, and a root on each side.
    static void AddStumpRoots(MeshBuilder mesh, float middle)
    {
        var (_, _, width, height) = HollowTreeOpening;
        mesh.SetPaint(bark.Mix(wood, .2f)).ForBothSides(1, side => mesh.AddTube(12, t => .75f - .15f * t,
            new(middle + side * (width / 2 + .7f), 0, HutFrontZ + .8f),
            new(middle + side * (width / 2 + .45f), height + .8f, HutFrontZ + .9f)));
        mesh.ForBothSides(1, side => mesh.AddTube(8, t => .36f - .26f * t,
            new(middle + side * 1.6f, .7f, HutFrontZ + .2f),
            new(middle + side * 2.3f, .1f, HutFrontZ - .4f)));
    }

    static void AddWickerRing(MeshBuilder mesh, float height)
    {
        float radius = .88f + .25f * height;
        var ring = Angle.DirectionsBetween(0, 360, steps: 20).Select(direction => new Vector3(direction.X, 0, direction.Y) * radius);
        using (mesh.PushTransform(0, height, 0)) mesh.AddTube(radius: .08f, segments: 6, [.. ring]);
    }

    static void AddHearthStones(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xC4B2B4).WithGloss(.2f));
        foreach (var direction in Angle.Directions(10))
            mesh.AddSphere(new(direction.X * 1.3f, .12f, direction.Y * 1.3f), new Vector3(.38f, .28f, .36f), detail: 4);
    }

    static void AddFirewood(MeshBuilder mesh)
    {
        mesh.SetPaint(bark.Mix(wood, .4f).WithGloss(.2f));
        foreach (var direction in Angle.Directions(5, startAngle: 20))
            mesh.AddTube(radius: .18f, segments: 8, new(direction.X * .9f, .15f, direction.Y * .9f),
                new(direction.X * .14f, .9f, direction.Y * .14f));
    }

    static void AddKettleStand(MeshBuilder mesh)
    {
        const float RingHeight = 1.3f;
        mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .2f).WithGloss(.5f));
        using (mesh.PushTransform(0, RingHeight, -.1f)) mesh.AddFlatRing(radius: .5f, thickness: .07f, segments: 24);
        foreach (var direction in Angle.Directions(3, startAngle: 90))
            mesh.AddTube(radius: .07f, segments: 7, new(direction.X, 0, direction.Y - .1f),
                new(direction.X * .5f, RingHeight, direction.Y * .5f - .1f));
    }

    /// <summary>Returns a point on the centre line of the slide.</summary>
    /// <param name="progress">From 0 at the top to 1 at the bottom.</param>
    static Vector3 ChutePoint(float progress)
    {
        int first = progress < .5f ? 0 : 3;
        float t = progress < .5f ? 2 * progress : 2 * progress - 1;
        return Mobbi.Paths.WayPath.Bezier.GetPoint(SlidePoints[first], SlidePoints[first + 1], SlidePoints[first + 2],
            SlidePoints[first + 3], t);
    }

    static Outline DoorOutline(DoorOpening door) =>
        TreeToys.Rectangle(door.Left, door.Bottom, door.Left + door.Width, door.Bottom + door.Height);
}
