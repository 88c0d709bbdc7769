namespace Mobbi.FireRescue;

/// <summary>Models of the fire station, in world units. It is open toward the camera, like a doll's house.</summary>
static class StationModels
{
    public const float UpperFloor = WakeUpFig.UpperLevelGroundY;
    public const float SlabFront = 3.2f;
    public const float Wall = 7.8f;
    public const float LeftWall = -5.1f;
    public const float RightWall = 5.3f;
    public const float Top = 7.7f;

    public const float DoorWidth = 3.3f;
    public const float DoorHeight = 3.5f;

    /// <summary>Angle by which the side walls are turned outward, in degrees, so that the objects on them are visible.</summary>
    public const float Splay = 11;

    /// <summary>Distance from the back of a side wall to the middle of its door, in units.</summary>
    const float DoorX = 3.65f;

    /// <summary>Length of a side wall, in units.</summary>
    const float SideLength = 6;

    static readonly Colour red = new(0xE23A2E);
    static readonly Colour brick = new(0x4C589E);
    static readonly Colour plaster = new(0xFFD98C);
    static readonly Colour wood = new(0xC98A4E);

    public static readonly Model Frame = Model.Create(mesh =>
    {
        float middle = (LeftWall + RightWall) / 2;
        float width = RightWall - LeftWall;
        mesh.SetPaint(wood).AddBox(middle, UpperFloor - .13f, (SlabFront + Wall) / 2, new(width + 1.1f, .25f, Wall - SlabFront), .04f);
        mesh.SetPaint(Palette.Milk.WithGloss(.6f)).AddBox(middle, UpperFloor - .17f, SlabFront - .03f, new(width + 1.9f, .42f, .24f), .1f);
        // Front of the roof, with the emblem of the fire brigade.
        using (mesh.PushTransform(middle, Top, Wall))
        {
            float half = width / 2 + .75f;
            mesh.SetPaint(red).AddExtruded(mesh.RoundedOutline(.25f, new(-half, -.12f), new(half, -.12f), new(half, .22f), new(0, 1.45f),
                new(-half, .22f)),
                .5f,
                .12f);
            using (mesh.PushTransform(0, .55f, -.3f))
                mesh.AddDisc(.52f, Palette.Milk, Palette.Carrot,
                    static (mesh, radius) => Symbols.CreateDrop(mesh, radius * .75f).At(0, -.12f));
        }
    });

    /// <summary>
    /// Creates the model of a side wall of the station. Its origin is at the back corner, and its x axis points toward the camera.
    /// </summary>
    /// <param name="hasDoor">Whether the wall has a door, like the left wall.</param>
    public static Model CreateSideWall(bool hasDoor) => Model.Create(mesh =>
    {
        float side = hasDoor ? 1 : -1;
        float upper = Wall - SlabFront;
        mesh.SetPaint(brick);
        if (hasDoor)
        {
            const float Height = UpperFloor - .3f;
            const float From = DoorX - DoorWidth / 2;
            const float To = DoorX + DoorWidth / 2;
            mesh.AddExtruded(mesh.RoundedOutline(.04f, new(0, 0), new(From, 0), new(From, DoorHeight), new(To, DoorHeight), new(To, 0),
                new(SideLength, 0),
                new(SideLength, Height), new(0, Height)), .24f, .05f);
        }
        else mesh.AddExtruded(mesh.RoundedOutline(.05f, new(0, 0), new(-upper, 0), new(-upper, UpperFloor - .3f), new(0, UpperFloor - .3f)),
            .24f,
            .05f);
        mesh.SetPaint(plaster)
            .AddExtruded(mesh.RoundedOutline(.05f, new(0, UpperFloor), new(side * upper, UpperFloor), new(side * upper, Top), new(0, Top)),
                .24f, .05f, Outline.Circle(new(side * upper * .52f, 6.1f), .85f, mesh.GetStepCount(28, min: 12)));
        mesh.SetPaint(Palette.Milk);
        mesh.AddBox(side * upper, (UpperFloor + Top) / 2, 0, new(.2f, Top - UpperFloor, .32f), .08f);
        using (mesh.PushTransform(new Vector3(side * upper * .52f, 6.1f, 0), pitch: 90)) mesh.AddFlatRing(.88f, .1f, segments: 28);
        if (!hasDoor) return;
        mesh.AddBox(SideLength, (UpperFloor - .3f) / 2, 0, new(.2f, UpperFloor - .3f, .34f), .08f);
        mesh.SetPaint(Palette.Honey).ForBothSides(DoorWidth / 2 + .06f,
            x => mesh.AddBox(DoorX + x, DoorHeight / 2, 0, new(.2f, DoorHeight + .1f, .36f), .07f));
        mesh.AddBox(DoorX, DoorHeight + .09f, 0, new(DoorWidth + .4f, .2f, .36f), .07f);
    });

    /// <summary>Model of a garage door. Its origin is at its upper edge.</summary>
    public static readonly Model Door = Model.Create(mesh =>
    {
        using var _ = mesh.PushTransform(0, -DoorHeight, 0);
        mesh.SetPaint(red).AddExtruded(Symbols.CreateBox(mesh, DoorWidth - .1f, DoorHeight - .06f), .16f, .06f,
            [.. from x in (float[])[-1, 0, 1] select Symbols.CreateBox(mesh, .78f, .85f, round: .12f).At(x * .98f, 1.95f)]);
        mesh.SetPaint(new Colour(0xFFE08A).WithGlow(1)).AddBox(0, 2.37f, .02f, new(DoorWidth - .3f, .95f, .04f), .01f);
        mesh.SetPaint(Palette.Milk);
        foreach (float y in stackalloc[] { .4f, .95f, 1.5f }) mesh.AddBox(0, y, .08f, new(DoorWidth - .4f, .14f, .07f), .03f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(-1.1f, 1.22f, .14f), .15f, detail: 4);
    });

    /// <summary>Creates the model of a spiral slide with the pole around which it winds. Its origin is at the foot of the pole.</summary>
    /// <param name="line">Points on the path of the slide, from top to bottom.</param>
    public static Model Slide(Vector3[] line) => Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Honey);
        AddChute(mesh, line);
        mesh.SetPaint(red).AddRevolved(18, .06f, new(0, 0), new(.42f, 0), new(.42f, .14f), new(.17f, .2f), new(.17f, UpperFloor + .9f),
            new(0, UpperFloor + .9f));
        mesh.SetPaint(Palette.Milk).AddSphere(new(0, UpperFloor + 1, 0), .26f);
    });

    /// <summary>Model of an alarm bell, which faces the camera.</summary>
    public static readonly Model Bell = Model.Create(mesh =>
    {
        using var _ = mesh.PushTransform(Vector3.Zero, pitch: -90);
        mesh.SetPaint(Palette.Honey).AddRevolved(36,
            mesh.CreateSmoothProfile(new(.66f, .1f), new(.7f, .16f), new(.62f, .3f), new(.42f, .46f), new(.16f, .53f), new(0, .54f)));
        mesh.SetPaint(Palette.Milk).AddFlatRing(.7f, .06f, segments: 32);
        mesh.SetPaint(red).AddRevolved(new(0, .52f, 0), 16, .05f, new(0, 0), new(.17f, 0), new(.17f, .12f), new(0, .12f));
    });

    /// <summary>Model of a round plate behind the bell, with a clapper. It is attached to the ceiling.</summary>
    public static readonly Model BellShield = Model.Create(mesh =>
    {
        const float Width = .92f;
        mesh.SetPaint(Palette.Milk).ForBothSides(.45f, x => mesh.AddTube(.055f, 8, new(x, .6f, .05f), new(x, 1.2f, .05f)));
        using (mesh.PushTransform(Vector3.Zero, pitch: -90))
        {
            mesh.SetPaint(red).AddRevolved(40, .05f, new(0, 0), new(Width, 0), new(Width, .12f), new(0, .12f));
            mesh.SetPaint(Palette.Milk).AddFlatRing(Width, .07f, segments: 40);
        }
        mesh.SetPaint(Palette.Milk).AddTube(.05f, 6, new(0, .95f, -.05f), new(0, .84f, -.3f));
        mesh.AddSphere(new(0, .8f, -.32f), .16f, detail: 5);
    });

    static void AddChute(MeshBuilder mesh, Vector3[] line)
    {
        const float Half = .44f, Rail = .13f;
        var section = mesh.RoundedOutline(.1f,
            new(-Half - Rail, -.14f), new(Half + Rail, -.14f), new(Half + Rail, .42f), new(Half - Rail / 2, .42f),
            new(Half - .16f, .02f), new(-Half + .16f, .02f), new(-Half + Rail / 2, .42f), new(-Half - Rail, .42f)).Points;
        uint[]? previousRing = null;
        for (int i = 0; i < line.Length; i++)
        {
            var forward = (line[Math.Min(i + 1, line.Length - 1)] - line[Math.Max(i - 1, 0)]).With(y: 0).Normalized();
            var side = Vector3.Cross(Vector3.UnitY, forward);
            uint[] ring = [.. section.Select(point => mesh.AddVertex(
                line[i] + side * point.Position.X + Vector3.UnitY * point.Position.Y,
                side * point.Normal.X + Vector3.UnitY * point.Normal.Y))];
            for (int k = 0; previousRing is not null && k < ring.Length; k++)
            {
                int next = (k + 1) % ring.Length;
                mesh.AddQuad(previousRing[k], previousRing[next], ring[next], ring[k]);
            }
            previousRing = ring;
        }
        // Rounded lower end.
        using var _ = mesh.PushTransform(line[^1]);
        mesh.AddBox(0, -.06f, 0, new(.16f, .17f, 2 * (Half + Rail)), .07f);
        mesh.ForBothSides(Half + .03f, z => mesh.AddBox(0, .14f, z, new(.16f, .57f, .2f), .07f));
    }
}
