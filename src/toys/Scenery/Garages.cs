namespace Toybox.Toys.Scenery;

/// <summary>Models of buildings for vehicles: a fire station, a police station and a car repair shop.</summary>
static class Garages
{
    const float SignRadius = .62f;

    static readonly Paint white = Palette.Milk.WithGloss(.6f);

    public static GarageBuilding FireStation { get; } =
        new("Fire station", Palette.Poppy, DoorColour: Palette.Milk.Mix(Palette.Sky, .3f), GateHeight: 5.4f)
        {
            DrawExtras = static mesh => mesh.DrawAt(new(4.1f, 0, .6f), DrawHoseTower),
            DrawSign = static mesh => mesh.AddSymbolPlate(SignRadius, Palette.Honey, Palette.Poppy,
                static (mesh, radius) => Symbols.CreateDrop(mesh, radius * .8f)),
        };

    public static GarageBuilding PoliceStation { get; } = new("Police station", Palette.Sky, DoorColour: Palette.Ocean, GateHeight: 4.6f)
    {
        DrawExtras = static mesh => mesh.DrawAt(new(-4.6f, 0, .3f), DrawPoliceOffice),
        DrawSign = static mesh => mesh.AddSymbolPlate(SignRadius, Palette.Ocean, Palette.Honey,
            static (mesh, radius) => Symbols.CreateStar(mesh, radius * 1.15f)),
    };

    public static GarageBuilding CreateRepairShop(Colour walls, Colour door) =>
        new("Garage", walls, door, GateHeight: 4.5f) { DrawExtras = DrawTyreStacks, DrawSign = DrawSpanner };

    /// <summary>Draws the tower in which the hoses of a fire station dry.</summary>
    static void DrawHoseTower(MeshBuilder mesh)
    {
        const float Height = 8.6f, Depth = 2.4f;
        mesh.Paint = Palette.Poppy.WithGloss(.45f);
        mesh.AddStandingBox(new(2.2f, Height, Depth), edgeRadius: .14f);
        mesh.DrawAt(new(0, Height - .1f, 0), DrawBellRoof);
        foreach (float y in stackalloc[] { 1.6f, 4, 6.3f })
            mesh.DrawAt(new(0, y, -Depth / 2), static mesh => mesh.AddHouseWindow(width: .95f, height: 1.2f));
    }

    /// <summary>Draws the top of a fire station's hose tower: a pointed roof on four posts, with a bell below it.</summary>
    static void DrawBellRoof(MeshBuilder mesh)
    {
        mesh.Paint = white;
        mesh.AddStandingBox(new(2.6f, .3f, 2.8f), edgeRadius: .12f);
        foreach (var post in stackalloc Vector3[] { new(-.9f, .2f, -1), new(-.9f, .2f, 1), new(.9f, .2f, -1), new(.9f, .2f, 1) })
            mesh.AddStandingBox(post.X, post.Y, post.Z, new(.24f, 1.3f, .24f), edgeRadius: .07f, steps: 1);
        mesh.DrawAt(new(0, .55f, 0), DrawBell);
        mesh.Paint = Palette.Night.Mix(Palette.Ocean, .3f);
        mesh.DrawAt(new(0, 1.45f, 0), static mesh => mesh.AddCrystal(radius: 1.95f, height: 1.25f, sides: 4, top: .06f, edgeRadius: .08f));
    }

    static void DrawBell(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey;
        mesh.AddRevolved(segments: 20, edgeRadius: .05f, new(.55f, 0), new(.4f, .35f), new(.3f, .75f), new(0, .85f));
    }

    /// <summary>Draws the office part of a police station, with a flashing light on its roof.</summary>
    static void DrawPoliceOffice(MeshBuilder mesh)
    {
        const float Height = 5, Depth = 4.2f;
        mesh.Paint = Palette.Milk.Mix(Palette.Sky, .3f).WithGloss(.45f);
        mesh.AddStandingBox(new(3.4f, Height, Depth), edgeRadius: .14f);
        mesh.Paint = Palette.Ocean;
        mesh.AddStandingBox(0, Height - .1f, 0, new(3.8f, .34f, Depth + .4f), edgeRadius: .14f);
        mesh.DrawAt(new(0, 0, -Depth / 2), static mesh => mesh.AddFrontDoor(Palette.Ocean));
        mesh.DrawAt(new(0, 3.1f, -Depth / 2), static mesh => mesh.AddHouseWindow(width: 1.8f, height: 1.2f));
        mesh.AddBeacon(0, Height + .22f, -1.1f, Palette.Ocean, size: .45f);
    }

    static void DrawTyreStacks(MeshBuilder mesh)
    {
        mesh.DrawAt(new(-2.45f, 0, -2.95f), DrawTyreStack);
        mesh.DrawAt(new(2.45f, 0, -2.95f), DrawTyreStack);
    }

    static void DrawTyreStack(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Night.WithGloss(.4f);
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(new Vector3(0, .2f + i * .3f, 0), yaw: i * 40)) DrawTyre(mesh);
    }

    static void DrawTyre(MeshBuilder mesh)
    {
        const float HoleRadius = .2f, Radius = .42f, Side = .14f;
        mesh.AddRevolved(segments: 20, edgeRadius: .1f,
            new(HoleRadius, -Side), new(Radius, -Side), new(Radius, Side), new(HoleRadius, Side), new(HoleRadius, -Side));
    }

    static void DrawSpanner(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(Vector3.Zero, roll: 62);
        var spanner = mesh.RoundedOutline(.06f, new(-.11f, -.8f), new(.11f, -.8f), new(.11f, .5f), new(.32f, .68f), new(.3f, 1),
            new(.12f, .88f), new(.12f, .72f), new(-.12f, .72f), new(-.12f, .88f), new(-.3f, 1), new(-.32f, .68f), new(-.11f, .5f));
        mesh.Paint = Palette.Honey;
        mesh.AddExtruded(spanner, thickness: .16f, edgeRadius: .06f);
    }
}
