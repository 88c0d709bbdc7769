using Toybox.Toys.Thoughts;

namespace Mobbi.BeeKeeping;

/// <summary>
/// Sub-scene of a farmyard at sunset in front of lavender fields, with a beehive that produces honey, a shelf for the honey jars, and a
/// truck.
/// </summary>
sealed class HoneyTruckScene : SubScene
{
    // Scale of the honey jars on the shelf.
    const float JarSize = 2.3f;

    // Scale of a honey jar on the truck, relative to a jar on the shelf. Small enough for four jars side by side.
    const float JarSizeOnTruck = .78f;

    const float TruckSize = 1.25f;

    // Distance between the centres of two jars on the shelf, in units.
    const float JarGap = .93f;

    // Vertical distance between stacked jars on the truck, in units.
    const float JarHeight = 1.06f;

    HNEY_SceneController controller = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Golden;
        LookFrom(new(0, 3.8f, -12.4f), new(0, 2.75f, 0));
        SetSoundscape("lavender", ambience: "evening");
        controller = AddController<HNEY_SceneController>();
        AddScenery();
        AddPeople();
        AddTruck();
        AddHoneyProduction();
        AddBees();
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

    /// <summary>Adds a row of lavender plants. Rows in the background have paler colours.</summary>
    void AddLavenderRow(int index, float z)
    {
        var petals = new Colour(0x8A62C8).Mix(new(0xD8A8C8), index * .2f);
        Add(YardToys.Lavender(petals, seed: index), new(index % 2 * .3f, 0, z));
    }

    void AddPeople()
    {
        var keeper = Add(Toy.Person(Characters.Beekeeper), new(.15f, 0, -.9f), yaw: 190, scale: 1.25f);
        controller.Bellun = keeper.AddFigure<Bellun_HNEY>(bellun =>
        {
            bellun.jarHoldPoint = keeper.Require(HoldSockets.BothHands).Require<PropHoldPoint>();
            bellun.truck = AddMarker("Beside the truck", new(2.5f, 0, -.9f));
        });
        Vector3 home = new(-2.15f, 0, 1.75f);
        controller.Ismera = AddFigure<Ismera_HNEY>(Characters.Mei, home, yaw: 170, scale: 1.3f, configure: ismera =>
        {
            // The figure is dragged in front of the hive and the truck, so that they do not hide her.
            ismera.zDraggingPlane = -1.3f;
            ismera.shelfRangeX = (-2.9f, 0);
            ismera.home = AddMarker("Behind the shelf", home, yaw: 170);
        });
    }

    void AddTruck()
    {
        var road = Add("Road").Transform;
        var body = Add(Toy.Lorry(Palette.Poppy, Palette.Straw), yaw: 90, scale: TruckSize, parent: road);
        body.Require<Animator>().Controller = YardToys.Truck;
        AddDriver(body);
        // The loading bed and the cab have separate colliders, because a tap above the loading bed must not send the truck off.
        body.DisableColliders();
        body.WithBoxCollider(new(2.6f, 1.9f, 7.3f), new(0, .95f, 0));
        body.WithBoxCollider(new(2.6f, 4, 2.5f), new(0, 2, 2.4f));
        var places = AddLoadingPlaces(body);
        var movement = body.Add<TruckMovement>(truck =>
        {
            truck.tractor = road;
            truck.attachPointManager = places;
            truck.animator = body.Require<Animator>();
            truck.startPoint = AddMarker("Out of sight", new(13, 0, .4f));
            truck.reachPoint = AddMarker("Loading place", new(2.55f, 0, .4f));
            truck.smoke = AddExhaust(body);
            // The dust appears at the wheel that faces the player.
            truck.dust = Add(ParticleEffect.RoadDust, new(1.5f, .3f, -2.2f), parent: body.Transform).Require<ParticleSystem>();
            truck.confetti = AddConfettiCannons();
            AddOrderBubble(truck);
        });
        places.truck = movement;
        controller.truck = movement;
        road.Object.IsActive = false;
    }

    void AddDriver(SceneObject truck)
    {
        // The driver is turned halfway towards the player.
        var driver = Add(Toy.Person(Characters.Driver), yaw: 40, scale: .9f, parent: truck.Require("Seat").Transform);
        driver.DisableColliders();
        driver.Require<Animator>().SetBool("IsSitting", true);
    }

    TruckAttachPointManager AddLoadingPlaces(SceneObject truck) => truck.Add<TruckAttachPointManager>(places =>
    {
        // Length of one scene unit in the local space of the truck.
        const float Unit = 1 / TruckSize;
        const int Layers = 3;
        const int Columns = 4;
        for (int layer = 0; layer < Layers; layer++)
            for (int column = 0; column < Columns; column++)
            {
                Vector3 position = new(0, YardToys.BedHeight + layer * JarHeight * Unit, .42f - column * 1.5f * Unit);
                places.TruckAttachPoints.Add(AddPlace("Load", position, yaw: -90, truck.Transform, JarSizeOnTruck * Unit));
            }
    });

    ParticleSystem AddExhaust(SceneObject truck)
    {
        var smoke = Add(ParticleEffect.Smoke, new(1, 4, 1.2f), scale: .8f, parent: truck.Transform).Require<ParticleSystem>();
        smoke.PlaysOnStart = false;
        smoke.Rate = 5;
        return smoke;
    }

    // Adds the speech bubble in which the truck shows its order, with an icon for each jar of the largest order.
    void AddOrderBubble(TruckMovement truck)
    {
        var bubble = Add("Order", new(2.2f, 2.95f, .2f)).AddSpeechBubble<PictureBubble>(width: 3.3f);
        truck.speechBubble = bubble;
        bubble.Content.LocalScale = new(.74f);
        bubble.Tapped += () => Sound.Play("bubble_pop", bubble.Transform);
        var picture = new Portrait(Toy.Jar(Palette.Honey, Palette.Poppy)) { Yaw = 0 }.CreateTexture();
        // Size of a jar icon in the speech bubble, in units. Small enough for three rows.
        Vector2 iconSize = new(1.85f);
        for (int i = 0; i < TruckMovement.MaxOrder; i++)
        {
            var icon = bubble.Content.Object.AddChild("Wanted jar").AddRenderer(picture, iconSize, PictureBubble.SortingOrder + 3);
            icon.Object.IsActive = false;
            truck.honeyJarSprite.Add(icon);
        }
    }

    void AddHoneyProduction()
    {
        var hive = Add(YardToys.Hive, new(-4.15f, 0, .9f), yaw: -8, scale: 1.1f);
        Add(YardToys.Shelf, new(-1.6f, 0, .5f));
        var jar = MakeTemplate(Add(Toy.Jar(Palette.Honey, Palette.Poppy), new(0, -20, 0), yaw: 0, JarSize));
        jar.Add<Jar_HNEY>(static prop =>
        {
            prop.holdPosition = HoldPosition.BothHands;
            prop.draggingPlane = new(0, 0, -.6f);
        });
        controller.hive = hive.Add<SpawnHoneyJar>(spawner =>
        {
            spawner.honeyJarPrefab = jar.Require<Jar_HNEY>();
            spawner.spawnPosition = AddMarker("Where honey comes from", new(-4.1f, 1.6f, -.2f));
            spawner.hiveBurst = AddBurst(ParticleEffect.Stars, new(0, 2, -2), hive.Transform, scale: 1.2f);
            for (int i = -1; i <= 1; i++)
            {
                Vector3 position = new(-1.6f + i * JarGap, YardToys.ShelfHeight * ToyScale, .5f);
                spawner.targetPoints.Add(AddPlace("Room for a jar", position, yaw: 0));
            }
        });
    }

    void AddBees()
    {
        controller.bee1 = AddBee<Bee_HNEY>("Busy bee", (bee, body) =>
        {
            // These positions are away from the buttons, because a tap that misses the bee could otherwise leave the scene.
            bee.startPosition = AddMarker("Out of sight, up", new(.5f, 8.2f, 1));
            bee.stopPosition = AddMarker("On the lid", new(-4.15f, 2.55f, .4f), yaw: 150);
            bee.endPosition = AddMarker("Out of sight, above the hive", new(-3, 8.8f, 0));
            bee.depositPollenParticles = AddBurst(ParticleEffect.Sparkles, new(0, .5f, 0), body.Transform, scale: .8f, seconds: .4f);
            bee.depositPollenParticles.Rate = 40;
            bee.animator = body.Require<Animator>();
        });
        controller.bee = AddBee<BeeStart_HNEY>("Visiting bee", (bee, body) =>
        {
            bee.startPoint = AddMarker("Out of sight, far left", new(-10, 4, 2));
            bee.endPoint = AddMarker("Out of sight, right", new(11, 4, 2));
            bee.animator = body.Require<Animator>();
        });
    }

    // Adds an inactive bee with a component of the given type.
    T AddBee<T>(string name, Action<T, SceneObject> configure) where T : Component, new()
    {
        var body = Add(Toy.Animal("bee"), new(-12, 5, 1), yaw: 90, scale: 1.3f, name: name).MakeCollidersTriggers();
        body.Require<Animator>().Controller = BeeAnimators.Bee;
        var bee = body.Add<T>(component => configure(component, body));
        body.IsActive = false;
        return bee;
    }

    /// <summary>Adds an attach point for a honey jar.</summary>
    /// <param name="scale">Scale of a jar at this attach point.</param>
    AttachPoint AddPlace(string name, Vector3 position, float yaw, Transform? parent = null, float scale = 1)
    {
        var place = AddMarker(name, position, yaw, parent);
        return place.Add<AttachPoint>(attachPoint =>
        {
            attachPoint.snapDistance = .12f;
            attachPoint.Transform.LocalScale = new(scale);
        });
    }
}
