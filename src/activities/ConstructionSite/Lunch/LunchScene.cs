namespace Mobbi.ConstructionSite;

/// <summary>
/// Sub-scene of the lunch break under a scaffold, with a snack stall, a cable drum as a table, and the toilet of the construction site.
/// </summary>
sealed class LunchScene : ConstructionSubScene
{
    // Height and depth of the scaffold's planks, on which objects stand, in units.
    const float PlankTop = 3.49f;
    const float PlankZ = 3.9f;

    static readonly Colour mint = new(0xA4E0C8);
    static readonly Colour cream = new(0xF6E8C8);

    protected override void Build()
    {
        SetSoundsAndCamera("ambience_rooftop", camera: new(0, 4.9f, -10.6f), pivot: new(0, 1.65f, 1));
        LightingZone.Lighting = LightingPresets.RoomByDay with
        {
            SunLight = new(1.05f, .9f, .66f), SideLight = new(.6f, .57f, .54f), Vignette = .25f,
        };
        AddCorner();
        AddWalkArea(new(-12, -3), new(13, 2.5f));

        var lunch = AddController<TimeForBreakActivityController>();
        lunch.foodStall = AddStall(new(1.6f, 0, 1.5f));
        lunch.table = AddTable(new(-1.35f, 0, -.6f));
        lunch.toilet = AddToilet(new(-4.3f, 0, 2.3f));
        lunch.workersPrefabs = [.. SiteModels.Crew.Select(AddWorker)];
    }

    void AddCorner()
    {
        Add(new RoomBackdrop(Pattern.Slabs(cream), Pattern.Bricks(mint, mint.Mix(Palette.Milk, .5f))) { WallZ = 10, HasSkirting = false });
        Add("Scaffolding").AddPart("Poles", LunchModels.Scaffolding, new(-.3f, 0, 3.7f));
        Add("Planks overhead").AddPart("Planks", LunchModels.OverheadPlanks, new(0, 6.4f, 0));
        Add(Toy.Animal("cat"), new(-3.2f, PlankTop, PlankZ), yaw: 150).AddTapResponse(sound: "cat_meow");
        Add(Toy.PaintPot(Palette.Lagoon), new(-2.2f, PlankTop, PlankZ), scale: 1.2f).AddTapResponse(sound: "bucket");
        Add(Toy.Bunting(width: 9, Palette.Poppy, Palette.Milk, Palette.Honey, Palette.Milk), new(-3.4f, 3.3f, 3.5f))
            .AddTapResponse(sound: "cloth_movement", movement: "Shake");
        Add(Toy.PottedPlant(Palette.Carrot), new(4.3f, PlankTop, PlankZ)).AddTapResponse(sound: "leaves_rustle");
        Add(Toy.Wheelbarrow(Palette.Lagoon, Palette.Honey), new(-2, 0, 3.1f), yaw: 250).AddTapResponse(sound: "wheelbarrow");
        Add(Toy.TrafficCone(Palette.Carrot), new(-6.3f, 0, 3)).AddTapResponse(sound: "cone");
    }

    FoodStall AddStall(Vector3 position)
    {
        const float Top = LunchModels.CounterHeight;
        var stall = Add<FoodStall>(position);
        AddHut(stall);
        stall.servingPoint = AddMarker("Serving point", position + new Vector3(1.2f, 0, -1), yaw: 140);
        stall.socialDistance = .85f;
        stall.foodServeParent = AddSlot(stall.Object, new(.2f, Top + .03f, .25f));
        stall.chef = AddChef(position + new Vector3(-.52f, .5f, 1));
        stall.sauce = AddSauce(position + new Vector3(-1.22f, Top + .38f, .2f));
        stall.foodPrefabs =
        [
            AddFood(Toy.Burger, skin: Palette.Carrot, pulp: Palette.Cocoa),
            AddFood(Toy.HotDog, skin: Palette.Straw, pulp: Palette.Poppy),
            AddFood(Toy.Sandwich, skin: Palette.Straw, pulp: Palette.Lime),
            AddFood(static bites => Toy.WatermelonSlice(bites), skin: Palette.Leaf, pulp: Palette.Poppy),
        ];
        return stall;
    }

    void AddHut(FoodStall stall)
    {
        const float ShelfHeight = 1.81f;
        var hut = stall.Object.AddPart("Hut", LunchModels.Stall).WithBoxCollider(new(3.6f, .5f, 1.8f), new(0, 3, .85f));
        hut.AddTapResponse(sound: "cloth_movement", movement: "Shake");
        var obstacle = stall.Add<Obstacle>();
        obstacle.Size = new(3.4f, 1.8f);
        obstacle.Centre = new(0, 0, .85f);
        Add(Toy.HotDog(), new(0, 3.2f, .7f), scale: 3.2f, parent: stall.Transform).AddTapResponse(sound: "boing");
        Add(Toy.Mug(Palette.Honey), new(.75f, ShelfHeight, 1.5f), parent: stall.Transform);
        Add(Toy.Jar(Palette.Lime), new(1.2f, ShelfHeight, 1.5f), parent: stall.Transform);
    }

    Chef AddChef(Vector3 position)
    {
        var chef = AddRoundPerson<Chef>(Characters.Cook, position, yaw: 180, moves: LunchAnimators.Chef);
        chef.floorLevel = .5f;
        chef.itemHoldParent = chef.Object.Require(HoldSockets.BothHands).Transform;
        return chef;
    }

    /// <summary>Returns the horizontal direction at an angle in degrees, as a unit vector.</summary>
    static Vector3 GetDirection(float degrees) => new(Angle.Direction(degrees).X, 0, Angle.Direction(degrees).Y);

    static FoodSlot AddSlot(SceneObject parent, Vector3 position)
    {
        parent.AddPart("Plate", LunchModels.Plate, position);
        return parent.AddChild("Food slot", position).Add<FoodSlot>();
    }

    /// <summary>Adds a prefab of food that can be eaten.</summary>
    /// <param name="meal">Returns the model of the food after the given number of bites.</param>
    /// <param name="skin">Colour of crumbs from the outside.</param>
    /// <param name="pulp">Colour of crumbs from the inside.</param>
    SceneObject AddFood(Func<int, Toy> meal, Colour skin, Colour pulp)
    {
        var sceneObject = MakeTemplate(Add(meal(0).Name));
        sceneObject.Transform.Sizing = Sizing.Toy;
        var food = sceneObject.WithBoxCollider(new(1.9f, 1.7f, 1.5f), new(0, .6f, 0), isTrigger: true).Add<FoodItem>();
        food.modelRenderer = Add(meal(0), scale: 1.75f, parent: sceneObject.AddChild("Holder").Transform).Require<ModelRenderer>();
        food.biteModels = [meal(1).Model!, meal(2).Model!];
        food.skinColor = skin;
        food.pulpColor = pulp;
        food.holdInHandsRef = sceneObject.AddChild("In hands", new(0, .25f, -.2f)).Transform;
        food.dragGrip = sceneObject.AddChild("Under the finger", new(0, .4f, 0)).Transform;
        food.sauceSplashParticles =
            Add(SiteModels.CreateDrops(Palette.Poppy), new(0, .7f, 0), parent: sceneObject.Transform).Require<ParticleSystem>();
        return sceneObject;
    }

    Sauce AddSauce(Vector3 position)
    {
        var sauce = Add<Sauce>(position);
        sauce.Transform.LocalScale = new(1.25f);
        var bottle = sauce.Object.WithBoxCollider(new(.6f, .9f, .6f), isTrigger: true).AddPart("Bottle", LunchModels.Bottle);
        sauce.animator = bottle.Add<Animator>();
        sauce.animator.Controller = LunchAnimators.Bottle;
        sauce.selfSplatParticles =
            Add(SiteModels.CreateDrops(Palette.Poppy), new(0, .3f, 0), parent: bottle.Transform).Require<ParticleSystem>();
        var stream = Add(SiteModels.CreateDrops(Palette.Poppy), new(0, .42f, 0), parent: bottle.Transform).Require<ParticleSystem>();
        sauce.pourParticles = stream;
        stream.PlaysOnStart = true;
        stream.Loops = true;
        stream.Shape = EmissionShape.Cone(6);
        stream.Speed = (2.2f, 2.8f);
        stream.Lifetime = .5f;
        return sauce;
    }

    Table AddTable(Vector3 position)
    {
        var table = Add<Table>(position);
        table.Object.AddPart("Cable drum", LunchModels.Table).WithBoxCollider(new(1.4f, .6f, 1.4f), new(0, .3f, 0))
            .AddTapResponse(sound: "wood_knock", movement: "Shake");
        var obstacle = table.Add<Obstacle>();
        obstacle.Size = new(2 * LunchModels.TableRadius);
        obstacle.IsRound = true;
        table.waitSpot = AddMarker("Waiting spot", position + new Vector3(2.3f, 0, -1.1f));
        table.sitPegs = [AddStool(table, -8), AddStool(table, 188), AddStool(table, 52), AddStool(table, 128)];
        table.foodRefParents = [AddPlate(table, -25), AddPlate(table, 205), AddPlate(table, 48), AddPlate(table, 132)];
        Add("Parasol", position).AddPart("Parasol", LunchModels.Parasol).WithBoxCollider(new(2.4f, .6f, 2.4f), new(0, 3, 0))
            .Add<SpinningParasol>();
        return table;
    }

    /// <summary>Adds a stool with its seat at the lunch table.</summary>
    /// <param name="degrees">Angle around the centre of the table, in degrees.</param>
    static SnapPegDinnerTable AddStool(Table table, float degrees)
    {
        var offset = GetDirection(degrees);
        var stool = table.Object.AddPart("Stool", LunchModels.Stool, offset * 1.6f);
        var seat = stool.AddChild("Seat", new(0, LunchModels.StoolHeight, 0)).Add<SnapPegDinnerTable>();
        // The seats are turned slightly towards the camera, so that all faces are visible.
        seat.Transform.Rotation = Angle.LookRotation(-offset - .35f * Vector3.UnitZ);
        return seat;
    }

    /// <summary>Adds a plate with its food slot on the lunch table.</summary>
    /// <param name="degrees">Angle around the centre of the table, in degrees.</param>
    static FoodSlot AddPlate(Table table, float degrees)
    {
        var position = (GetDirection(degrees) * .74f).Add(y: LunchModels.TableHeight + .03f);
        return AddSlot(table.Object, position);
    }

    Toilet AddToilet(Vector3 position)
    {
        var sceneObject = Add("Toilet", position, new(0, 168, 0));
        var toilet = sceneObject.Add<Toilet>();
        sceneObject.WithBoxCollider(new(2.6f, 2, 3), new(0, 1, 1.2f), isTrigger: true).Add<Obstacle>().Size = new(1.6f, 1.4f);
        AddCabinAndDoor(toilet);
        toilet.snapPeg = sceneObject.AddChild("Seat", new(0, LunchModels.ToiletSeatHeight, 0)).Add<SnapPegToilet>();
        toilet.snapPeg.toilet = toilet;
        toilet.floorMark = sceneObject.AddChild("Floor mark", new(0, 0, 1.3f)).Transform;
        toilet.doorstep = sceneObject.AddChild("Doorstep", new(0, 0, 1.5f)).Transform;
        // Waiting positions in the order of the queue: beside the door, then behind the table, and then in front of the table.
        Vector3[] queueOffsets = [new(-.7f, 0, -1.8f), new(1.1f, 0, -1), new(2.95f, 0, -.3f), new(.9f, 0, -4.1f), new(2.3f, 0, -4.5f)];
        toilet.waitSpots = [.. queueOffsets.Select(offset => AddMarker("Place in the queue", position + offset))];
        toilet.peeLoopSource = sceneObject.AddSoundLoop("pee_loop");
        // The drops are behind the upper edge of the door, and visible above it.
        var splash = Add(SiteModels.CreateDrops(Palette.Sky), new(0, 1.3f, .4f), parent: sceneObject.Transform);
        toilet.splashParticles = splash.Require<ParticleSystem>();
        toilet.splashParticles.Size = (.22f, .36f);
        return toilet;
    }

    static void AddCabinAndDoor(Toilet toilet)
    {
        // The roof has its own collider. It is visible even when figures cover the open door, so a tap on it also moves the door.
        var cabin = toilet.Object.AddPart("Cabin", LunchModels.Cabin).WithBoxCollider(new(1.7f, .5f, 1.6f), new(0, 2.5f, 0));
        cabin.AddTapResponse(sound: "wood_knock", movement: "Shake").Tapped += toilet.DoorTapped;
        var hinge = toilet.Object.AddChild("Hinge", new(-.63f, 0, .66f));
        toilet.doorTransform = hinge.Transform;
        var door = hinge.AddPart("Toilet door", LunchModels.Door).WithBoxCollider(new(1.26f, 1.15f, .2f), new(.63f, .7f, 0));
        door.AddTapResponse(sound: "", movement: "Shake").Tapped += toilet.DoorTapped;
    }

    SceneObject AddWorker(Appearance appearance)
    {
        var worker = AddRoundPerson<WorkerAtLunch>(appearance, default, yaw: 270);
        worker.Transform.LocalScale = new(1.2f);
        worker.zPos = -2.1f;
        worker.walkMaxSpeed = 1.6f;
        worker.autoTurnToCamera = false;
        worker.ItemHoldParent = worker.Object.Require(HoldSockets.BothHands).Transform;
        worker.Add<Walker>().Radius = .34f;
        worker.Add<PhysicsBody>().IsDynamic = false;
        worker.eatingParticles = worker.Object.AddCrumbs();
        worker.eatingParticles.poolSize = 6;
        return MakeTemplate(worker.Object);
    }
}
