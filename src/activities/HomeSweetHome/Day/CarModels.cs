namespace Mobbi.HomeSweetHome;

/// <summary>3D models of the electric car and its charging station, in toy units.</summary>
static class CarModels
{
    /// <summary>Radius of the car's wheels, in toy units.</summary>
    public const float WheelRadius = .72f;

    /// <summary>X coordinates of the seats from back to front, relative to the car's centre, in toy units.</summary>
    public static readonly float[] SeatPositions = [-3.25f, -1.45f, .35f, 2.15f];

    static readonly Colour cream = new(0xFFF8EC);
    static readonly Colour mint = new(0x5CC9B4);

    /// <summary>3D model of an open-top car with four seats in a row.</summary>
    public static readonly Model Car = Model.Create(static mesh =>
    {
        DrawBody(mesh);
        DrawDecoration(mesh);
        DrawHeadlights(mesh);
        DrawWindscreen(mesh);
        foreach (float x in SeatPositions) DrawSeat(mesh, x);
    });

    public static readonly Model Wheel = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Night.WithGloss(.2f));
        using (mesh.PushTransform(Vector3.Zero, pitch: 90)) mesh.AddFlatRing(WheelRadius - .2f, thickness: .21f, segments: 26);
        mesh.SetPaint(cream.WithGloss(.5f));
        mesh.AddUprightDisc(WheelRadius - .3f, thickness: .24f, edgeRadius: .06f, segments: 22);
        // Wheel nuts.
        mesh.SetPaint(mint);
        foreach (var direction in Angle.Directions(5))
            mesh.AddSphere(new(direction.X * .26f, direction.Y * .26f, -.16f), radius: .08f, detail: 3);
    });

    /// <summary>3D model of a charging station with a cable.</summary>
    public static readonly Model Charger = Model.Create(static mesh =>
    {
        mesh.SetPaint(cream.WithGloss(.4f));
        mesh.AddStandingBox(0, 0, 0, new(1, 3.1f, .8f), edgeRadius: .25f, steps: 4);
        // Indicator light.
        mesh.SetPaint(mint.Unlit());
        mesh.AddSphere(new(0, 2.4f, -.4f), new Vector3(.28f, .28f, .08f), detail: 5);
        mesh.SetPaint(Palette.Night);
        // The cable hangs from the station in a loop, so that it does not end in mid-air while the car is away.
        mesh.AddTube(radius: .09f, segments: 8,
            new(-.45f, 2.2f, 0), new(-.95f, 1.3f, -.1f), new(-1, .75f, -.1f), new(-.8f, .5f, -.1f), new(-.45f, .8f, 0));
    });

    static void DrawBody(MeshBuilder mesh)
    {
        mesh.SetPaint(mint.WithGloss(.75f));
        mesh.AddStandingBox(-.1f, .5f, 0, new(9.4f, .9f, 2.9f), edgeRadius: .35f, steps: 4);
        // Sides of the car body.
        mesh.AddStandingBox(0, 1.1f, -1.25f, new(9, .75f, .36f), edgeRadius: .17f, steps: 4);
        mesh.AddStandingBox(0, 1.1f, 1.25f, new(9, .75f, .36f), edgeRadius: .17f, steps: 4);
        // Tail and bonnet of the car.
        mesh.AddStandingBox(-4.35f, 1.1f, 0, new(.5f, .95f, 2.8f), edgeRadius: .2f, steps: 4);
        mesh.AddStandingBox(3.95f, 1, 0, new(1.7f, .95f, 2.8f), edgeRadius: .4f, steps: 5);
    }

    static void DrawDecoration(MeshBuilder mesh)
    {
        mesh.SetPaint(cream.WithGloss(.5f));
        mesh.AddStandingBox(-.1f, .72f, -1.48f, new(9.1f, .16f, .12f), edgeRadius: .05f);
        mesh.SetPaint(Palette.Honey);
        mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .42f).At(-.2f, 1.4f), thickness: .1f, edgeRadius: .03f);
    }

    static void DrawHeadlights(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xF4F0FF).WithGlow(.7f));
        mesh.ForBothSides(.85f, z => mesh.AddSphere(new(4.75f, 1.3f, z), new Vector3(.16f, .28f, .28f), detail: 5));
    }

    static void DrawWindscreen(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xCBEFFF).WithGloss(.9f));
        using var _ = mesh.PushTransform(new Vector3(4.15f, 2.2f, 0), roll: 18);
        mesh.AddBox(0, .1f, 0, new(.12f, 1.3f, 2.5f), edgeRadius: .05f);
    }

    static void DrawSeat(MeshBuilder mesh, float x)
    {
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Carrot, .35f).WithGloss(.2f));
        mesh.AddStandingBox(x - .1f, 1, 0, new(1.35f, .32f, 2), edgeRadius: .12f);
        mesh.AddStandingBox(x - .78f, 1.1f, 0, new(.26f, 1.15f, 1.9f), edgeRadius: .12f);
    }
}
