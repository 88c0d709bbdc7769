namespace Mobbi.Treehouse;

/// <summary>3D models for the dream trees, in toy units.</summary>
static class DreamModels
{
    /// <summary>Height of one floor of a dream tree, in toy units.</summary>
    public const float StoreyHeight = 6;

    /// <summary>Width of a portal's opening (<see cref="PortalBox"/>), in toy units.</summary>
    public const float PortalWidth = 2.3f;

    /// <summary>Height of a portal's opening (<see cref="PortalBox"/>), in toy units.</summary>
    public const float PortalHeight = 3.5f;

    /// <summary>Width and height of a nesting box's opening, in toy units.</summary>
    public const float NestOpeningSize = 2.5f;

    static readonly Colour cream = new(0xFFEFD2);

    /// <summary>Creates a 3D model of floorboards between two x coordinates, with soft edges.</summary>
    public static Model CreatePlanks(float left, float right, DreamPalette palette) => Model.Create(mesh =>
    {
        Vector3 edgeStart = new(left, -.22f, -1.15f);
        Vector3 edgeEnd = new(right, -.22f, -1.15f);
        mesh.AddPlanks(new((left + right) / 2, -.2f, 1.3f), right - left, depth: 4.9f, palette.Floor, thickness: .4f);
        mesh.SetPaint(palette.Edge.WithGloss(.4f)).AddTube(radius: .24f, segments: 9, edgeStart, edgeEnd);
        mesh.AddSphere(edgeStart, radius: .3f, detail: 5);
        mesh.AddSphere(edgeEnd, radius: .3f, detail: 5);
    });

    /// <summary>Creates a 3D model of a dream tree's trunk, with a crown at the top and branches on both sides.</summary>
    /// <param name="floors">Number of floors in front of the trunk.</param>
    public static Model CreateTrunk(int floors, DreamPalette palette) => Model.Create(mesh =>
    {
        float top = floors * StoreyHeight;
        mesh.AddTrunk(foot: new(0, -1, 5.4f), top: new(.3f, top, 5.6f), radius: 1.7f, palette.Bark);
        for (int floor = 0; floor < floors; floor++)
        {
            float side = floor % 2 == 0 ? -1 : 1;
            AddBranch(mesh, side, floor * StoreyHeight, palette);
        }
        mesh.AddClumps(palette.Leaf, palette.PaleLeaf, new(-4.2f, top + 1.4f, 5.6f, Radius: 3), new(0, top + 2.6f, 6, Radius: 3.6f),
            new(4.4f, top + 1.2f, 5.6f, Radius: 3));
    });

    /// <summary>3D model of the clouds that a dream tree stands on.</summary>
    public static readonly Model Clouds = Model.Create(static mesh => mesh.AddClumps(new(0xF3E4F7), new(0xFFFFFF),
        new(-9.6f, -2.3f, 2.4f, Radius: 2.9f),
        new(-4.8f, -2.7f, 1.6f, Radius: 2.9f),
        new(.2f, -2.9f, 1.2f, Radius: 3),
        new(5.2f, -2.6f, 1.7f, Radius: 2.9f),
        new(9.8f, -2.2f, 2.4f, Radius: 2.9f),
        new(-13, -1.2f, 6, Radius: 3.4f),
        new(13, -1.1f, 6, Radius: 3.4f)));

    /// <summary>Creates a 3D model of a portal (<see cref="PortalBox"/>): a small house without a front wall.</summary>
    public static Model CreatePortal(Colour colour) => Model.Create(mesh =>
    {
        float halfWidth = PortalWidth / 2 + .4f;
        float wallHeight = PortalHeight + .5f;
        AddPortalWalls(mesh, halfWidth, wallHeight, colour);
        AddPortalRoof(mesh, halfWidth, wallHeight, colour);
    });

    /// <summary>Creates a 3D model of a portal's door (<see cref="PortalBox"/>).</summary>
    /// <param name="hingeSide">Side of the hinge: 1 for right, -1 for left.</param>
    public static Model CreatePortalDoor(Colour colour, float hingeSide) => Model.Create(mesh =>
    {
        float centreX = -hingeSide * PortalWidth / 2;
        using (mesh.PushTransform(centreX, 0, 0))
            mesh.SetPaint(colour.WithGloss(.5f)).AddExtruded(CreateDoorOutline(), thickness: .2f, edgeRadius: .06f);
        using (mesh.PushTransform(centreX, PortalHeight * .55f, -.14f))
            mesh.SetPaint(cream).AddUprightDisc(radius: .5f, thickness: .1f);
        Vector3 knob = new(-hingeSide * (PortalWidth - .32f), PortalHeight * .42f, -.2f);
        mesh.SetPaint(Palette.Honey.WithGloss(.7f)).AddSphere(knob, radius: .16f);
    });

    /// <summary>3D model of a nesting box on the trunk, home to an animal.</summary>
    public static readonly Model NestBox = Model.Create(static mesh =>
    {
        AddNestWalls(mesh, new(0x9C6BD6));
        mesh.SetPaint(new Colour(0x7448B8).WithGloss(.4f));
        AddNestRoof(mesh);
        AddNestFloor(mesh);
    });

    /// <summary>3D model of a nesting box's door, hinged on the left.</summary>
    public static readonly Model NestDoor = Model.Create(static mesh =>
    {
        const float Middle = NestOpeningSize / 2;
        mesh.SetPaint(new Colour(0xC08CF2).WithGloss(.5f))
            .AddBox(Middle, Middle, 0, new(NestOpeningSize, NestOpeningSize - .1f, .18f), edgeRadius: .1f);
        using (mesh.PushTransform(Middle, Middle, -.13f)) mesh.SetPaint(new Colour(0xF7E6FF)).AddUprightDisc(radius: .55f, thickness: .08f);
    });

    public static Model CreateLadder(Colour colour) => Model.Create(mesh =>
    {
        const float HalfWidth = .72f;
        mesh.SetPaint(colour.WithGloss(.4f));
        mesh.ForBothSides(HalfWidth, x => mesh.AddTube(radius: .14f, segments: 8, new(x, 0, 0), new(x, StoreyHeight + .9f, .3f)));
        mesh.SetPaint(colour.Mix(Palette.Milk, .45f));
        for (float y = .7f; y < StoreyHeight + .6f; y += .85f)
            mesh.AddTube(radius: .13f, segments: 8, new(-HalfWidth, y, .04f * y), new(HalfWidth, y, .04f * y));
    });

    /// <summary>Creates a 3D model of a background tree block, in pale colours.</summary>
    public static Model CreateFarTree(FarTreeKind kind) => Model.Create(mesh =>
    {
        Colour bark = new Colour(0xF0B9DC).Mix(Palette.Milk, .35f);
        Colour leaf = new Colour(0xBFE3DC).Mix(Palette.Milk, .2f);
        mesh.SetPaint(bark).AddTube(10, _ => .38f, new(0, -.2f, .6f), new(0, 3.4f, .6f));
        mesh.AddPlanks(new(0, 0, 0), width: 2.9f, depth: 1.6f, bark, thickness: .2f);
        if (kind == FarTreeKind.Leaves) mesh.AddClumps(leaf, leaf.Mix(Palette.Milk, .4f), new Clump(0, 1.5f, .2f, Radius: 1.5f));
        else AddFarHut(mesh, wall: bark.Mix(Palette.Milk, .4f), roof: kind == FarTreeKind.GreenHut ? leaf : bark);
    });

    static void AddBranch(MeshBuilder mesh, float side, float y, DreamPalette palette)
    {
        Vector3 fork = new(0, y + 1.6f, 5.2f);
        Vector3 elbow = new(side * 3.2f, y + 3.4f, 5.4f);
        Vector3 tip = new(side * 6.4f, y + 4.1f, 5.2f);
        mesh.SetPaint(palette.Bark.WithGloss(.3f)).AddTube(10, t => .7f - .35f * t, fork, elbow, tip);
        mesh.AddClumps(palette.Leaf, palette.PaleLeaf, new(side * 6.9f, y + 4.9f, 5.6f, Radius: 1.9f),
            new(side * 9, y + 4.2f, 5.8f, Radius: 1.4f), new(-side * 4.4f, y + 5.2f, 6.4f, Radius: 1.5f));
    }

    static void AddPortalWalls(MeshBuilder mesh, float halfWidth, float height, Colour colour)
    {
        var front = Outline.RoundedClosed(radius: .3f, steps: 4, new(-halfWidth, 0), new(halfWidth, 0), new(halfWidth, height),
            new(-halfWidth, height));
        mesh.AddWall(front, colour, CreateDoorOutline());
        mesh.SetPaint(colour.Mix(Palette.Night, .55f)).AddBox(0, height / 2, 2.3f, new(2 * halfWidth, height, .2f), edgeRadius: .05f);
        mesh.SetPaint(colour.Mix(Palette.Night, .2f));
        mesh.ForBothSides(halfWidth - .12f, x => mesh.AddStandingBox(x, 0, 1.2f, new(.24f, height, 2.2f), edgeRadius: .05f));
    }

    static void AddPortalRoof(MeshBuilder mesh, float halfWidth, float wallHeight, Colour colour)
    {
        mesh.SetPaint(colour.Mix(Palette.Milk, .5f).WithGloss(.4f)).AddRevolved(new(0, wallHeight - .1f, 1.1f), segments: 26,
            edgeRadius: .1f, new(0, 0), new(halfWidth + .55f, 0), new(halfWidth * .7f, .9f), new(.1f, 1.5f), new(0, 1.5f));
        mesh.SetPaint(Palette.Honey.WithGloss(.6f)).AddSphere(new(0, wallHeight + 1.5f, 1.1f), radius: .26f);
    }

    static void AddNestWalls(MeshBuilder mesh, Colour colour)
    {
        const float HalfOpening = NestOpeningSize / 2;
        const float WallHeight = NestOpeningSize + .5f;
        var wall = TreeParts.Rectangle(-HalfOpening - .35f, 0, HalfOpening + .35f, WallHeight, cornerRadius: .3f);
        var opening = TreeParts.Rectangle(-HalfOpening, .15f, HalfOpening, NestOpeningSize + .1f, cornerRadius: .2f);
        mesh.AddWall(wall, colour, opening);
        Vector3 backSize = new(NestOpeningSize + .6f, NestOpeningSize + .3f, .2f);
        mesh.SetPaint(colour.Mix(Palette.Night, .5f)).AddBox(0, HalfOpening + .2f, 3, backSize, edgeRadius: .05f);
    }

    static void AddNestRoof(MeshBuilder mesh)
    {
        mesh.ForBothSides(1, side =>
        {
            using (mesh.PushTransform(new(side * .95f, NestOpeningSize + .95f, 1), roll: -side * 32))
                mesh.AddBox(new(2.5f, .24f, 2.6f), edgeRadius: .08f);
        });
    }

    static void AddNestFloor(MeshBuilder mesh)
    {
        Vector3 floorSize = new(NestOpeningSize + .9f, .24f, 2.2f);
        mesh.AddBox(0, -.05f, .8f, floorSize, edgeRadius: .08f);
    }

    static void AddFarHut(MeshBuilder mesh, Colour wall, Colour roof)
    {
        mesh.SetPaint(wall).AddStandingBox(0, .1f, 0, new(1.7f, 1.4f, 1.2f), edgeRadius: .1f);
        mesh.SetPaint(roof).AddRevolved(new(0, 1.45f, 0), segments: 16, edgeRadius: .06f, new(0, 0), new(1.25f, 0), new(0, 1.2f));
    }

    // Returns the outline of the door of a portal (<see cref="PortalBox"/>), with a round arch at the top.
    static Outline CreateDoorOutline()
    {
        const float Radius = PortalWidth / 2;
        var arch = Angle.DirectionsBetween(0, 180, steps: 9)
            .Select(static direction => direction * Radius + new Vector2(0, PortalHeight - Radius));
        return Outline.RoundedClosed(radius: .05f, steps: 2, [new(-Radius, .1f), new(Radius, .1f), .. arch]);
    }
}
