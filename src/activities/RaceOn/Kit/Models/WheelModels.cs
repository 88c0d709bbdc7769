using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>Models of the ten kinds of wheels, for the right side of a car, and of their chassis.</summary>
static class WheelModels
{
    const float Radius = .86f;
    const float Thickness = .7f;
    const float HalfThickness = Thickness / 2;

    /// <summary>Models of all wheels, in the order of <see cref="CarSelector.WheelType"/>.</summary>
    public static IReadOnlyList<(Model Wheel, float Radius, Model Chassis)> All { get; } =
    [
        (Model.Create(static mesh => mesh.AddWheel(Radius, .78f, Palette.Honey)), Radius,
            Chassis(Palette.Night.Mix(Palette.Milk, .5f), Palette.Honey)),
        (Model.Create(static mesh => mesh.AddWheel(1, .8f, Palette.Carrot, treads: 11)), 1, Chassis(Palette.Lagoon, Palette.Carrot)),
        (Doughnut, Radius, Chassis(Palette.Milk, Palette.Blossom)),
        (Biscuit, Radius, Chassis(Palette.Cocoa, Palette.Straw)),
        (Orange, Radius, Chassis(Palette.Lime, Palette.Leaf)),
        (Cartwheel, .95f, Chassis(new(0xC98B4E), Palette.Poppy)),
        (Flower, Radius, Chassis(Palette.Leaf, Palette.Lime)),
        (BeachBall, Radius, Chassis(Palette.Sky, Palette.Milk)),
        (Gear, Radius, Chassis(Palette.Plum, Palette.Honey)),
        (Lollipop, Radius, Chassis(Palette.Poppy, Palette.Milk)),
    ];

    static Model Doughnut => CreateDisc(static mesh =>
    {
        mesh.SetPaint(new Colour(0xE0A45A)).AddFlatRing(.56f, .32f, segments: 30);
        using (mesh.PushTransform(0, .1f, 0))
            mesh.SetPaint(Palette.Blossom.Mix(Palette.Berry, .15f).WithGloss(1)).AddFlatRing(.56f, .3f, segments: 30);
        int i = 0;
        foreach (var direction in Angle.Directions(14, from: 8))
        {
            float distance = i % 2 == 0 ? .45f : .68f;
            using (mesh.PushTransform(new Vector3(direction.X * distance, .385f, direction.Y * distance), yaw: i * 57))
                mesh.SetPaint(Palette.Distinct[(i + 1) % 4 + 1]).AddBox(new(.18f, .07f, .07f), .03f, steps: 1);
            i++;
        }
        mesh.SetPaint(Palette.Milk).AddFlatDisc(.26f, .14f, edge: .06f, segments: 18);
    });

    static Model Biscuit => CreateDisc(static mesh =>
    {
        using (mesh.PushTransform(0, -HalfThickness, 0))
            mesh.SetPaint(new Colour(0xE2AE68)).AddFlatDisc(Radius, Thickness, edge: .22f, segments: 26);
        AddChocolateChips(Angle.Directions(5, from: 20), .32f);
        AddChocolateChips(Angle.Directions(8), .66f);

        void AddChocolateChips(IEnumerable<Vector2> directions, float distance)
        {
            foreach (var direction in directions)
                mesh.SetPaint(Palette.Cocoa).AddSphere(new(direction.X * distance, HalfThickness - .01f, direction.Y * distance),
                    new Vector3(.11f, .07f, .11f), detail: 4);
        }
    });

    static Model Orange => CreateDisc(static mesh =>
    {
        using (mesh.PushTransform(0, -HalfThickness, 0))
            mesh.SetPaint(Palette.Carrot.Mix(Palette.Honey, .2f)).AddFlatDisc(Radius, Thickness, edge: .18f, segments: 28);
        using (mesh.PushTransform(0, HalfThickness - .06f, 0))
            mesh.SetPaint(new Colour(0xFFF1D0)).AddFlatDisc(.72f, .1f, edge: .04f, segments: 26);
        mesh.SetPaint(new Colour(0xFFA828).WithGloss(1));
        for (int i = 0; i < 8; i++)
            using (mesh.PushTransform(new Vector3(0, HalfThickness + .03f, 0), yaw: i * 45))
            using (mesh.PushTransform(Vector3.Zero, pitch: -90))
                mesh.AddExtruded(mesh.RoundedOutline(.06f, new(0, .1f), new(.2f, .58f), new(0, .65f), new(-.2f, .58f)), .07f, .03f);
    });

    static Model Cartwheel => CreateDisc(static mesh =>
    {
        var wood = new Colour(0xC98B4E);
        mesh.SetPaint(wood).AddFlatRing(.74f, .2f, segments: 28);
        for (int i = 0; i < 4; i++)
            using (mesh.PushTransform(new Vector3(0, 0, 0), yaw: i * 45)) mesh.AddBox(new(1.4f, .2f, .16f), .05f, steps: 1);
        using (mesh.PushTransform(0, -.25f, 0)) mesh.SetPaint(Palette.Poppy).AddFlatDisc(.26f, .6f, edge: .1f, segments: 18);
        using (mesh.PushTransform(0, .3f, 0)) mesh.SetPaint(Palette.Honey).AddFlatDisc(.12f, .1f, edge: .04f, segments: 12);
    });

    static Model Flower => CreateDisc(static mesh =>
    {
        using (mesh.PushTransform(0, -HalfThickness, 0))
            mesh.SetPaint(Palette.Leaf).AddFlatDisc(.62f, Thickness * .9f, edge: .12f, segments: 24);
        foreach (var (direction, i) in Angle.Directions(8).Select(static (direction, i) => (direction, i)))
            mesh.SetPaint(i % 2 == 0 ? Palette.Blossom : Palette.Milk).AddSphere(new(direction.X * .58f, 0, direction.Y * .58f),
                new Vector3(.28f, .32f, .28f), detail: 6);
        using (mesh.PushTransform(0, .2f, 0)) mesh.SetPaint(Palette.Honey).AddFlatDisc(.34f, .22f, edge: .1f, segments: 20);
    });

    static Model BeachBall => CreateDisc(static mesh =>
    {
        using (mesh.PushScale(y: .5f))
            mesh.AddRevolvedPanels(mesh.GetStepCount(36, min: 12), Outline.Arc(new(Radius, Radius), mesh.GetStepCount(14, min: 6)),
                Palette.Poppy, Palette.Milk, Palette.Ocean, Palette.Milk, Palette.Honey, Palette.Milk);
        using (mesh.PushTransform(0, HalfThickness + .03f, 0)) mesh.SetPaint(Palette.Milk).AddFlatDisc(.2f, .1f, edge: .04f, segments: 16);
    });

    static Model Gear => CreateDisc(static mesh =>
    {
        using (mesh.PushTransform(0, -HalfThickness, 0))
            mesh.SetPaint(Palette.Lagoon.WithGloss(1)).AddFlatDisc(.72f, Thickness, edge: .08f, segments: 26);
        for (int i = 0; i < 10; i++)
            using (mesh.PushTransform(Vector3.Zero, yaw: i * 36)) mesh.AddBox(.76f, 0, 0, new(.22f, Thickness * .9f, .26f), .06f, steps: 1);
        using (mesh.PushTransform(0, HalfThickness - .04f, 0))
            mesh.SetPaint(Palette.Honey).AddFlatDisc(.45f, .1f, edge: .04f, segments: 22);
        using (mesh.PushTransform(0, HalfThickness + .04f, 0)) mesh.SetPaint(Dark).AddFlatDisc(.17f, .08f, edge: .04f, segments: 6);
    });

    static Model Lollipop => CreateDisc(static mesh =>
    {
        using (mesh.PushTransform(0, -HalfThickness, 0))
            mesh.SetPaint(Palette.Milk).AddFlatDisc(Radius, Thickness, edge: .24f, segments: 28);
        var swirl = Enumerable.Range(0, mesh.GetStepCount(40, min: 18) + 1).Select(i =>
        {
            float progress = i / (float)mesh.GetStepCount(40, min: 18);
            var direction = Angle.Direction(progress * 900);
            return new Vector3(direction.X, 0, direction.Y) * (.06f + .66f * progress) + new Vector3(0, HalfThickness, 0);
        });
        mesh.SetPaint(Palette.Poppy.WithGloss(1)).AddTube(.085f, 7, [.. swirl]);
    });

    // Creates a wheel from a disc that lies on the ground. Its upper side becomes the outer side of the wheel.
    static Model CreateDisc(Action<MeshBuilder> draw) => Model.Create(mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, roll: -90)) draw(mesh);
    });

    static Model Chassis(Colour colour, Colour trim) => Model.Create(mesh =>
    {
        mesh.SetPaint(colour).AddStandingBox(0, .48f, 0, new(1.8f, DeckHeight - .48f, 4.9f), .2f, steps: 2);
        mesh.SetPaint(trim).AddBox(0, .62f, 2.5f, new(2.3f, .32f, .34f), .15f);
        mesh.AddBox(0, .62f, -2.5f, new(2.3f, .32f, .34f), .15f);
        mesh.SetPaint(Dark);
        foreach (float z in stackalloc[] { FrontAxle, BackAxle })
            mesh.AddTube(.13f, 8, new(-WheelOffset, .86f, z), new(WheelOffset, .86f, z));
        mesh.SetPaint(colour);
        foreach (float z in stackalloc[] { -1.2f, 1.2f })
            mesh.ForBothSides(.45f,
                x => mesh.AddRevolved(new(x, DeckHeight - .02f, z), 16, .05f, new(0, 0), new(.28f, 0), new(.28f, .18f), new(0, .18f)));
    });
}
