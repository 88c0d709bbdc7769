namespace Mobbi.BeeKeeping;

/// <summary>
/// Farmyard sub-scene at sunset, in front of lavender fields. A beehive produces honey jars, a shelf holds them, and a truck picks them up.
/// </summary>
sealed class HoneyTruckScene : SubScene
{
    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Golden;
        LookFrom(new(0, 3.8f, -12.4f), new(0, 2.75f, 0));
        SetSoundscape("lavender", ambience: "evening");
        var controller = AddController<HNEY_SceneController>();
        AddScenery();
        AddPeople(controller);
        controller.truck = HoneyTruck.AddTo(this);
        controller.truck.confetti = AddConfettiCannons();
        OrderBubble.AddTo(this, controller.truck);
        controller.hive = HoneyShelf.AddTo(this);
        controller.bee1 = YardBees.AddBusyBee(this);
        controller.bee = YardBees.AddVisitor(this);
    }

    void AddScenery()
    {
        var hills = Skyline.Hills(new(0xB8A6D0), new(0xD8B0B8)) with { Height = .8f };
        Add(new LandBackdrop(Pattern.Strewn(new(0xE9C48C), new(0xDDB070)), hills));
        AddLavenderRow(index: 0, z: 3.4f);
        AddLavenderRow(index: 1, z: 4.5f);
        AddLavenderRow(index: 2, z: 5.7f);
        AddLavenderRow(index: 3, z: 7.1f);
        Add(Toy.Barn(), new(-1.2f, 0, 8.6f), yaw: 12, scale: .55f).AddTapResponse(sound: "rooster_crow");
        Add(Toy.Cloud(kind: 2), new(-3, 6.2f, 9)).AddTapResponse(SFX.default_cloud_puff);
    }

    /// <summary>Adds a row of lavender plants. Rows further back are paler.</summary>
    void AddLavenderRow(int index, float z)
    {
        var petals = new Colour(0x8A62C8).Mix(new(0xD8A8C8), index * .2f);
        Add(YardToys.Lavender(petals, seed: index), new(index % 2 * .3f, 0, z));
    }

    void AddPeople(HNEY_SceneController controller)
    {
        var keeper = Add(Toy.Person(Characters.Beekeeper), new(.5f, 0, -.9f), yaw: 190, scale: 1.25f);
        controller.Bellun = keeper.AddFigure<Bellun_HNEY>(bellun =>
        {
            bellun.jarHoldPoint = keeper.Require(HoldSockets.BothHands).Require<PropHoldPoint>();
            bellun.truck = AddMarker("Truck-side position", new(2.5f, 0, -.9f));
        });
        Vector3 home = new(-2.15f, 0, 1.75f);
        controller.Ismera = AddFigure<Ismera_HNEY>(Characters.Mei, home, yaw: 170, scale: 1.3f, configure: ismera =>
        {
            // The figure is dragged in front of the hive and the truck, so that they do not hide her.
            ismera.zDraggingPlane = -1.3f;
            ismera.shelfRangeX = (-2.9f, 0);
            ismera.home = AddMarker("Shelf keeper position", home, yaw: 170);
        });
    }

    /// <summary>Adds an attach point for a honey jar.</summary>
    /// <param name="scale">Scale of a jar at this attach point.</param>
    public AttachPoint AddPlace(string name, Vector3 position, float yaw, Transform? parent = null, float scale = 1)
    {
        var place = AddMarker(name, position, yaw, parent);
        return place.Add<AttachPoint>(attachPoint => attachPoint.Transform.LocalScale = new(scale));
    }
}
