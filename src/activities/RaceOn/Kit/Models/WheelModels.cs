using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>Models of the ten kinds of wheels, for the right side of a car, and of their chassis.</summary>
static class WheelModels
{
    const float Radius = .86f;
    const float Thickness = .7f;
    const float HalfThickness = Thickness / 2;

    static readonly Colour wood = new(0xC98B4E);

    /// <summary>Models of all wheels, in the order of <see cref="CarSelector.WheelType"/>.</summary>
    public static IReadOnlyList<(Model Wheel, float Radius, Model Chassis)> All { get; } =
    [
        (CreatePlain(), Radius, CreateChassis(Palette.Night.Mix(Palette.Milk, .5f), Palette.Honey)),
        (CreateOffRoad(), 1, CreateChassis(Palette.Lagoon, Palette.Carrot)),
        (CreateDoughnut(), Radius, CreateChassis(Palette.Milk, Palette.Blossom)),
        (CreateBiscuit(), Radius, CreateChassis(Palette.Cocoa, Palette.Straw)),
        (CreateOrange(), Radius, CreateChassis(Palette.Lime, Palette.Leaf)),
        (CreateCartwheel(), .95f, CreateChassis(wood, Palette.Poppy)),
        (CreateFlower(), Radius, CreateChassis(Palette.Leaf, Palette.Lime)),
        (CreateBeachBall(), Radius, CreateChassis(Palette.Sky, Palette.Milk)),
        (CreateGear(), Radius, CreateChassis(Palette.Plum, Palette.Honey)),
        (CreateLollipop(), Radius, CreateChassis(Palette.Poppy, Palette.Milk)),
    ];

    static Model CreatePlain() => Model.Create(static mesh => mesh.AddWheel(Radius, thickness: .78f, Palette.Honey));

    static Model CreateOffRoad() => Model.Create(static mesh => mesh.AddWheel(radius: 1, thickness: .8f, Palette.Carrot, treadCount: 11));

    static Model CreateDoughnut() => CreateDisc(static mesh =>
    {
        mesh.SetPaint(new Colour(0xE0A45A)).AddFlatRing(radius: .56f, thickness: .32f, segments: 30);
        // Icing.
        mesh.SetPaint(Palette.Blossom.Mix(Palette.Berry, .15f).WithGloss(1));
        using (mesh.PushTransform(0, .1f, 0)) mesh.AddFlatRing(radius: .56f, thickness: .3f, segments: 30);
        AddSprinkles(mesh);
        // Hub.
        mesh.SetPaint(Palette.Milk).AddCylinder(radius: .26f, height: .14f, edgeRadius: .06f, segments: 18);
    });

    static Model CreateBiscuit() => CreateDisc(static mesh =>
    {
        mesh.SetPaint(new Colour(0xE2AE68));
        AddTyre(mesh, Radius, Thickness, edge: .22f, segments: 26);
        mesh.SetPaint(Palette.Cocoa);
        AddChocolateChips(mesh, Angle.Directions(5, startAngle: 20), distance: .32f);
        AddChocolateChips(mesh, Angle.Directions(8), distance: .66f);
    });

    static Model CreateOrange() => CreateDisc(static mesh =>
    {
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Honey, .2f));
        AddTyre(mesh, Radius, Thickness, edge: .18f, segments: 28);
        mesh.SetPaint(new Colour(0xFFF1D0));
        AddOuterDisc(mesh, -.06f, radius: .72f, height: .1f, segments: 26);
        mesh.SetPaint(new Colour(0xFFA828).WithGloss(1));
        for (int i = 0; i < 8; i++) AddOrangeSegment(mesh, angle: i * 45);
    });

    static Model CreateCartwheel() => CreateDisc(static mesh =>
    {
        mesh.SetPaint(wood).AddFlatRing(radius: .74f, thickness: .2f, segments: 28);
        // Each box forms two opposite spokes.
        for (int i = 0; i < 4; i++)
        {
            using (mesh.PushTransform(Vector3.Zero, yaw: i * 45)) mesh.AddBox(new(1.4f, .2f, .16f), edgeRadius: .05f, steps: 1);
        }
        // Hub.
        mesh.SetPaint(Palette.Poppy);
        using (mesh.PushTransform(0, -.25f, 0)) mesh.AddCylinder(radius: .26f, height: .6f, edgeRadius: .1f, segments: 18);
        mesh.SetPaint(Palette.Honey);
        using (mesh.PushTransform(0, .3f, 0)) mesh.AddCylinder(radius: .12f, height: .1f, edgeRadius: .04f, segments: 12);
    });

    static Model CreateFlower() => CreateDisc(static mesh =>
    {
        mesh.SetPaint(Palette.Leaf);
        AddTyre(mesh, radius: .62f, Thickness * .9f, edge: .12f, segments: 24);
        AddPetals(mesh);
        mesh.SetPaint(Palette.Honey);
        using (mesh.PushTransform(0, .2f, 0)) mesh.AddCylinder(radius: .34f, height: .22f, edgeRadius: .1f, segments: 20);
    });

    static Model CreateBeachBall() => CreateDisc(static mesh =>
    {
        var quarterCircle = Outline.Arc(new(Radius, Radius), mesh.GetStepCount(14, min: 6));
        using (mesh.PushScale(y: .5f))
        {
            mesh.AddRevolvedPanels(mesh.GetStepCount(36, min: 12), quarterCircle,
                Palette.Poppy, Palette.Milk, Palette.Ocean, Palette.Milk, Palette.Honey, Palette.Milk);
        }
        mesh.SetPaint(Palette.Milk);
        AddOuterDisc(mesh, .03f, radius: .2f, height: .1f, segments: 16);
    });

    static Model CreateGear() => CreateDisc(static mesh =>
    {
        mesh.SetPaint(Palette.Lagoon.WithGloss(1));
        AddTyre(mesh, radius: .72f, Thickness, edge: .08f, segments: 26);
        // Teeth.
        for (int i = 0; i < 10; i++)
        {
            using (mesh.PushTransform(Vector3.Zero, yaw: i * 36))
                mesh.AddBox(.76f, 0, 0, new(.22f, Thickness * .9f, .26f), edgeRadius: .06f, steps: 1);
        }
        mesh.SetPaint(Palette.Honey);
        AddOuterDisc(mesh, -.04f, radius: .45f, height: .1f, segments: 22);
        // Hexagonal nut.
        mesh.SetPaint(Dark);
        AddOuterDisc(mesh, .04f, radius: .17f, height: .08f, segments: 6);
    });

    static Model CreateLollipop() => CreateDisc(static mesh =>
    {
        mesh.SetPaint(Palette.Milk);
        AddTyre(mesh, Radius, Thickness, edge: .24f, segments: 28);
        mesh.SetPaint(Palette.Poppy.WithGloss(1)).AddTube(radius: .085f, segments: 7, CreateSpiral(mesh.GetStepCount(40, min: 18)));
    });

    /// <summary>
    /// Creates a wheel from a disc that lies on the ground. The upper side of the disc becomes the outer side of the wheel.
    /// </summary>
    static Model CreateDisc(Action<MeshBuilder> draw) => Model.Create(mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, roll: -90)) draw(mesh);
    });

    static Model CreateChassis(Colour colour, Colour bumperColour) => Model.Create(mesh =>
    {
        const float Bottom = .48f;
        mesh.SetPaint(colour).AddStandingBox(0, Bottom, 0, new(1.8f, DeckHeight - Bottom, 4.9f), edgeRadius: .2f, steps: 2);
        mesh.SetPaint(bumperColour);
        foreach (float z in stackalloc[] { 2.5f, -2.5f }) mesh.AddBox(0, .62f, z, new(2.3f, .32f, .34f), edgeRadius: .15f);
        // Axles.
        mesh.SetPaint(Dark);
        foreach (float z in stackalloc[] { FrontAxle, BackAxle })
            mesh.AddTube(radius: .13f, segments: 8, new(-WheelOffset, .86f, z), new(WheelOffset, .86f, z));
        mesh.SetPaint(colour);
        foreach (float z in stackalloc[] { -1.2f, 1.2f }) mesh.ForBothSides(.45f, x => AddPeg(mesh, x, z));
    });

    static void AddPeg(MeshBuilder mesh, float x, float z) => mesh.AddRevolved(new(x, DeckHeight - .02f, z), segments: 16, edgeRadius: .05f,
        new(0, 0), new(.28f, 0), new(.28f, .18f), new(0, .18f));

    static void AddTyre(MeshBuilder mesh, float radius, float thickness, float edge, int segments)
    {
        using (mesh.PushTransform(0, -HalfThickness, 0)) mesh.AddCylinder(radius, thickness, edge, segments);
    }

    /// <summary>Adds a disc on the outer side of a wheel.</summary>
    /// <param name="offset">Distance of the disc from the outer side. Negative inside the wheel.</param>
    static void AddOuterDisc(MeshBuilder mesh, float offset, float radius, float height, int segments)
    {
        using (mesh.PushTransform(0, HalfThickness + offset, 0)) mesh.AddCylinder(radius, height, edgeRadius: .04f, segments);
    }

    static void AddSprinkles(MeshBuilder mesh)
    {
        Colour[] sprinkleColours = [Palette.Sky, Palette.Carrot, Palette.Leaf, Palette.Honey];
        foreach (var (i, direction) in Angle.Directions(14, startAngle: 8).Index())
        {
            float distance = i % 2 == 0 ? .45f : .68f;
            mesh.SetPaint(sprinkleColours[i % sprinkleColours.Length]);
            using (mesh.PushTransform(new Vector3(direction.X * distance, HalfThickness + .035f, direction.Y * distance), yaw: i * 57))
                mesh.AddBox(new(.18f, .07f, .07f), edgeRadius: .03f, steps: 1);
        }
    }

    static void AddChocolateChips(MeshBuilder mesh, IEnumerable<Vector2> directions, float distance)
    {
        foreach (var direction in directions)
        {
            Vector3 position = new(direction.X * distance, HalfThickness - .01f, direction.Y * distance);
            mesh.AddSphere(position, new Vector3(.11f, .07f, .11f), detail: 4);
        }
    }

    static void AddOrangeSegment(MeshBuilder mesh, float angle)
    {
        using (mesh.PushTransform(new Vector3(0, HalfThickness + .03f, 0), yaw: angle))
        using (mesh.PushTransform(Vector3.Zero, pitch: -90))
        {
            var segment = mesh.RoundedOutline(.06f, new(0, .1f), new(.2f, .58f), new(0, .65f), new(-.2f, .58f));
            mesh.AddExtruded(segment, thickness: .07f, edgeRadius: .03f);
        }
    }

    static void AddPetals(MeshBuilder mesh)
    {
        const float Distance = .58f;
        foreach (var (i, direction) in Angle.Directions(8).Index())
        {
            mesh.SetPaint(i % 2 == 0 ? Palette.Blossom : Palette.Milk);
            mesh.AddSphere(new(direction.X * Distance, 0, direction.Y * Distance), new Vector3(.28f, .32f, .28f), detail: 6);
        }
    }

    /// <summary>Returns a spiral with two and a half turns on the outer side of a wheel.</summary>
    static Vector3[] CreateSpiral(int stepCount)
    {
        const float Turns = 2.5f;
        var points = new Vector3[stepCount + 1];
        for (int i = 0; i < points.Length; i++)
        {
            float progress = i / (float)stepCount;
            var direction = Angle.Direction(progress * (Turns * 360));
            points[i] = new Vector3(direction.X, 0, direction.Y) * (.06f + .66f * progress) + new Vector3(0, HalfThickness, 0);
        }
        return points;
    }
}
