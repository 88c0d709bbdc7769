namespace Mobbi.Farm;

/// <summary>3D models and particle effects for the strawberry patch.</summary>
static class StrawberryToys
{
    /// <summary>Height of a flower or strawberry in local units. On the plant, both are scaled down to about a tenth.</summary>
    public const float BerryHeight = 7;

    public static readonly Colour Soil = new(0x5C3A28);

    public static readonly Model Flower = Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.3f))
            .AddExtruded(Garden.CreatePetals(mesh, 5, inner: 1.5f, outer: 3.2f), thickness: .7f, edgeRadius: .3f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.5f), new Vector3(1.2f, 1.2f, .7f));
    });

    /// <summary>3D models of the strawberry after 0, 1 and 2 bites. The pivot is at the centre.</summary>
    public static readonly Model[] StrawberryStages = [.. Enumerable.Range(0, 3).Select(bites => Model.Create(mesh =>
    {
        float height = Toy.Strawberry().Model![DetailLevel.Far].Bounds.Max.Y;
        using (mesh.PushTransform(new Vector3(0, -BerryHeight / 2, 0), scale: BerryHeight * 1.1f / height))
            mesh.AddModel(Toy.Strawberry(bites).Model!);
    }))];

    public static readonly Toy Mound = new()
    {
        Name = "Mound",
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
            mesh.SetPaint(Soil.Mix(Palette.Carrot, .12f).WithGloss(0)).AddSphere(default, new Vector3(1.5f, .8f, 1.25f))),
    };

    public static readonly Toy Can = new()
    {
        Name = "Watering can",
        RiggedModel = FarmToys.CreateTiltingRig(Toy.WateringCan(Palette.Ocean.Mix(Palette.Sky, .35f)), pivotHeight: .5f),
        Controller = StrawberryAnimators.WateringCan,
        CollisionShapes = [CollisionShape.Box(new(2, 1.4f, 1), new(-.1f, .6f, 0))],
        Sockets = [new(SocketKind.Hold, new(-1.15f, .6f, 0), new(0, 0, 34), Joint.Body, CustomName: "Rose")],
    };

    public static readonly ParticleEffect WateringEffect = new("Water", system =>
    {
        ParticleEffect.Fountain.Configure(system);
        system.Prewarms = false;
        system.PlaysOnStart = false;
        system.Rate = 70;
        system.Shape = EmissionShape.Cone(angle: 16, radius: .15f);
        system.Speed = (.5f, .9f);
        system.Size = (.07f, .12f);
        system.Lifetime = .75f;
        system.Gravity = 16;
    });

    /// <summary>
    /// 3D model of the player's plate, facing the camera. Scaled to <see cref="PlatesController.Plate2DMaxSize"/> in the scene.
    /// </summary>
    public static readonly Model PlayerPlate = Model.Create(mesh =>
    {
        using var upright = mesh.PushTransform(new Vector3(0, 0, .9f), pitch: -90, scale: 3);
        mesh.AddModel(Toy.Plate(Palette.Milk, Palette.Sky).Model!);
    });
}
