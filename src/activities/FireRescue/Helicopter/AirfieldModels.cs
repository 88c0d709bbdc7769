namespace Mobbi.FireRescue;

/// <summary>Models of the fire brigade's airfield, and of the arrow that points to a mission.</summary>
static class AirfieldModels
{
    static readonly Colour red = new(0xD63A30);
    static readonly Colour wall = new(0xFBEFD8);

    /// <summary>Model of the open hangar at the airfield, with helmets on its back wall.</summary>
    public static readonly Toy Hangar = new() { Name = "Hangar", Model = Model.Create(DrawHangar) };

    /// <summary>Model of the airfield's tower, with an alarm bell under its roof.</summary>
    public static readonly Toy Tower = new() { Name = "Tower", Model = Model.Create(DrawTower) };

    /// <summary>Model of the helicopter's landing pad with a rotor symbol, in world units.</summary>
    public static readonly Model Pad = BackdropParts.CreateModel(static mesh =>
    {
        void Disc(float radius, float top, Paint paint)
        {
            mesh.Paint = paint;
            mesh.AddRevolved(segments: 72, edgeRadius: .01f, new(0, 0), new(radius, 0), new(radius, top), new(0, top));
        }

        Disc(radius: 2.75f, .03f, new Colour(0x8A93A6).WithGloss(.2f));
        Disc(radius: 2.45f, .04f, Palette.Honey.WithGloss(.3f));
        Disc(radius: 2.2f, .05f, new Colour(0x8A93A6).WithGloss(.2f));
        // Draw the rotor symbol with four blades.
        mesh.Paint = Palette.Milk.WithGloss(.3f);
        for (int i = 0; i < 2; i++)
            using (mesh.PushTransform(new Vector3(0, .055f, 0), yaw: 45 + i * 90))
                mesh.AddBox(new(3.1f, .02f, .42f), edgeRadius: .005f, steps: 1);
        Disc(radius: .45f, .07f, Palette.Poppy.WithGloss(.3f));
    });

    public static readonly Toy Windsock = new()
    {
        Name = "Windsock",
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = Palette.Milk.WithGloss(.6f);
            mesh.AddTube(radius: .11f, segments: 8, new(0, 0, 0), new(0, 5.2f, 0));
            for (int i = 0; i < 5; i++)
            {
                mesh.Paint = (i % 2 == 0 ? red : Palette.Milk).WithGloss(.2f);
                float thickness = .5f - .06f * i;
                mesh.AddTube(12, t => thickness - .06f * t, WindsockPoint(i), WindsockPoint(i + 1));
            }
        }),
        CollisionShapes = [CollisionShape.Box(new(3, 5.4f, 1), new(1, 2.7f, 0))],
    };

    /// <summary>Model of the arrow that points to a mission. It points along the z axis, with a face on the front and the back.</summary>
    public static readonly Toy Arrow = new()
    {
        Name = "Arrow",
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            using var _ = mesh.PushTransform(Vector3.Zero, roll: 90);
            using var flat = mesh.PushTransform(Vector3.Zero, pitch: 90);
            mesh.Paint = red.WithGloss(.8f);
            mesh.AddExtruded(CreateArrowOutline(mesh, growth: .16f), thickness: .42f, edgeRadius: .16f);
            mesh.Paint = Palette.Honey.WithGlow(.35f, coloured: true) with { AlwaysLit = 120 };
            mesh.AddExtruded(CreateArrowOutline(mesh, growth: 0), thickness: .62f, edgeRadius: .2f);
        }),
    };

    static void DrawHangar(MeshBuilder mesh)
    {
        DrawHangarShell(mesh);
        DrawGateFrame(mesh);
        DrawBackWall(mesh);
        DrawHelmet(mesh, -2, red);
        DrawHelmet(mesh, 0, Palette.Honey);
        DrawHelmet(mesh, 2, red);
    }

    static void DrawHangarShell(MeshBuilder mesh)
    {
        const float Length = 4;
        var outside = Outline.RoundedClosed(radius: .3f, steps: 4, new(-4, 0), new(4, 0), new(4, 4.2f), new(2.6f, 5.6f),
            new(-2.6f, 5.6f), new(-4, 4.2f));
        var inside = Outline.RoundedClosed(radius: .4f, steps: 4,
            new(-3.1f, -1), new(3.1f, -1), new(3.1f, 3.7f), new(2, 4.6f), new(-2, 4.6f), new(-3.1f, 3.7f));
        mesh.Paint = red.WithGloss(.4f);
        using (mesh.PushTransform(0, 0, 1.6f)) mesh.AddExtruded(outside, Length, edgeRadius: .15f, inside);
    }

    static void DrawGateFrame(MeshBuilder mesh)
    {
        const float Z = -.45f;
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        mesh.AddTube(radius: .2f, segments: 8, new(-3.1f, 0, Z), new(-3.1f, 3.7f, Z), new(-2, 4.6f, Z), new(2, 4.6f, Z), new(3.1f, 3.7f, Z),
            new(3.1f, 0, Z));
    }

    static void DrawBackWall(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0x7C4A44).WithGloss(.1f);
        using (mesh.PushTransform(0, 0, 3.5f)) mesh.AddStandingBox(new(7.4f, 5, .2f), edgeRadius: .05f, steps: 1);
    }

    static void DrawHelmet(MeshBuilder mesh, float x, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.8f);
        mesh.AddSphere(new(x, 3, 3.1f), new Vector3(.55f, .4f, .3f), detail: 6);
        mesh.AddSphere(new(x, 2.85f, 3.1f), new Vector3(.72f, .1f, .4f), detail: 5);
    }

    static void DrawTower(MeshBuilder mesh)
    {
        DrawTowerWalls(mesh);
        DrawRoofPosts(mesh);
        DrawAlarmBell(mesh);
        DrawTowerRoof(mesh);
        DrawTowerWindow(mesh);
    }

    static void DrawTowerWalls(MeshBuilder mesh)
    {
        mesh.Paint = wall.WithGloss(.3f);
        mesh.AddStandingBox(new(2.5f, 7.6f, 2.5f), edgeRadius: .14f);
        mesh.Paint = red.WithGloss(.4f);
        foreach (float ledgeY in stackalloc[] { 2.4f, 7.3f })
            using (mesh.PushTransform(0, ledgeY, 0)) mesh.AddStandingBox(new(2.8f, .4f, 2.8f), edgeRadius: .12f);
    }

    static void DrawRoofPosts(MeshBuilder mesh)
    {
        const float CornerDistance = 1.4f;
        mesh.Paint = Palette.Milk.WithGloss(.5f);
        foreach (var direction in Angle.Directions(4, startAngle: 45))
        {
            float x = direction.X * CornerDistance;
            float z = direction.Y * CornerDistance;
            mesh.AddTube(radius: .11f, segments: 6, new(x, 7.5f, z), new(x, 9.4f, z));
        }
    }

    static void DrawAlarmBell(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey.WithGloss(1);
        using (mesh.PushTransform(0, 8, 0))
            mesh.AddRevolved(segments: 14, edgeRadius: .06f, new(0, 0), new(.62f, 0), new(.42f, .5f), new(.34f, .95f), new(0, 1.05f));
    }

    static void DrawTowerRoof(MeshBuilder mesh)
    {
        mesh.Paint = red.WithGloss(.4f);
        using (mesh.PushTransform(0, 9.3f, 0)) mesh.AddRevolved(segments: 4, edgeRadius: .08f, new(0, 0), new(2.1f, 0), new(0, 1.5f));
    }

    static void DrawTowerWindow(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Sky.Mix(Palette.Milk, .3f).WithGloss(1);
        using (mesh.PushTransform(0, 4.9f, -1.25f)) mesh.AddSphere(default, new Vector3(.62f, .62f, .08f), detail: 7);
    }

    // Returns a point on the centre line of the windsock, which hangs lower towards its end. The index counts the points from the pole,
    // starting at 0.
    static Vector3 WindsockPoint(int index) => new(.15f + index * .48f, 4.9f - index * index * .035f, 0);

    // Returns the outline of an arrow that points up. The outline is enlarged by the given distance.
    static Outline CreateArrowOutline(MeshBuilder mesh, float growth)
    {
        float shaftX = .42f + growth;
        float shaftEnd = -1.1f - growth;
        float headX = 1.1f + 2 * growth;
        float headY = .1f - growth;
        float tipY = 1.25f + 1.7f * growth;
        return mesh.RoundedOutline(.16f + growth, new(-shaftX, shaftEnd), new(shaftX, shaftEnd), new(shaftX, headY), new(headX, headY),
            new(0, tipY), new(-headX, headY), new(-shaftX, headY));
    }
}
