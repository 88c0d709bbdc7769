namespace Mobbi.FoodFun;

/// <summary>Sub-scene of the café: a cobbled square at dusk with an open kitchen, a table under fairy lights, and passers-by.</summary>
sealed class CafeScene : FoodFunSubScene
{
    /// <summary>Z coordinate at which the player drags characters and food.</summary>
    const float FrontZ = -1.3f;

    /// <summary>Scale of the staff and the customers.</summary>
    const float PersonScale = 1.27f;

    CornerCafeActivityController cafe = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(-.1f, 4.2f, -10.1f), new(-.1f, 1.5f, 2));
        cafe = AddController<CornerCafeActivityController>();
        cafe.audioAsset = AddSoundscape("ambience_evening").Map("mixer_off", sound: "switch_off").Map("mixer_on", sound: "switch_on")
            .Map("oven_open", sound: "door_open").Map("oven_close", sound: "door_close").WithIds<CornerCafeActivityController.AudioId>();
        cafe.itemDragPlaneRef = AddMarker("Food plane", new(0, 0, FrontZ));

        AddSquare();
        AddWalkArea();
        AddPedestrianPaths();
        AddHouse(new(-1.75f, 0, 2.7f));
        AddMixer(new(-3.9f, 0, 1.6f));
        AddOven(new(-1.7f, 0, 1.9f));
        AddCounter(new(.6f, 0, .2f));
        AddTable(new(3.3f, 0, -.55f));
        AddStaff();
        AddCustomers();
        AddCar();
        AddFood();
    }

    void AddSquare()
    {
        var lamplight = LightingPresets.RoomByLamp.WithSky(LightingPresets.BlueHour);
        LightingZone.Lighting = LightingPresets.BlueHour.Mix(lamplight, .4f);
        Add(new StreetBackdrop { SquarePaving = Pattern.Cobbles(new(0xA89CB0)), KerbZ = 19, HousesZ = 22 });
        Add(Toy.FairyLights(width: 14), new(5.05f, 3.5f, 2.7f));
        Add(Toy.LampPost(), new(8.55f, 0, 2.7f), scale: 1.3f).AddTapResponse(sound: "sfx_bell");
        Add(Toy.Moon(), new(5.2f, 4.5f, 13), scale: .8f).AddTapResponse(sound: "sfx_twinkle");
        Add(Toy.FlowerTub(), new(-5.7f, 0, .9f)).AddTapResponse(sound: "sfx_leaves_rustle");
        Add(Toy.Animal("cat"), new(.4f, 3.4f, 2.4f), yaw: 200, scale: .8f).AddTapResponse(sound: "vo_cat");
    }

    void AddWalkArea()
    {
        var ground = Add<WalkArea>();
        ground.Outline = [new(-13, -2.6f), new(13, -2.6f), new(13, 5.4f), new(-13, 5.4f)];
        ground.Margin = .25f;
        ground.CellSize = .15f;
    }

    void AddPedestrianPaths()
    {
        cafe.EncourageCustomersFloorMarks = [AddMarker("Inviting", new(-4.1f, 0, -1.1f)), AddMarker("Inviting", new(2.2f, 0, -1.2f))];
        Vector3[] front = [new(10.5f, 0, -1.5f), new(4, 0, -2.2f), new(-4, 0, -1.8f), new(-10.5f, 0, -1.5f)];
        Vector3[] back = [new(12.5f, 0, 3.6f), new(3, 0, 4.5f), new(-6, 0, 4.6f), new(-12.5f, 0, 4.4f)];
        // The paths avoid the space between the counter and the table, where the waiter stands.
        cafe.PedestrianPaths = [front, [.. front.Reverse()], back, [.. back.Reverse()]];
    }

    void AddHouse(Vector3 position)
    {
        var house = Add(CafeHouse.Toy, position);
        AddObstacle(position.Add(z: .2f), new(7, 1));
        var tiles = Pattern.Checks(Palette.Milk, new(0xF0B898)) with { Size = .6f };
        Add(new FloorPanel(tiles) { Width = 13.6f, FrontZ = -5.6f, BackZ = 0, IsSolid = false }, position.Add(y: .02f));
        AddToShelf(Toy.Jar(Palette.Blossom), x: 2.1f);
        AddToShelf(Toy.Teapot(), x: 3.4f);
        AddToShelf(Toy.Jar(Palette.Honey, Palette.Poppy), x: 4.9f);
        Add(Toy.WallClock(Palette.Lagoon), new(-2.4f, 3.9f, -.05f), scale: .8f, parent: house.Transform)
            .AddTapResponse(sound: "clock_tick");
        AddLamp(new(-2.4f, 2.9f, .2f), reach: 10);
        AddLamp(new(3.3f, 2.7f, -.9f), reach: 8);
        cafe.behindTheCafe = Add<BehindTheCafeTrigger>(position.Add(z: 2));
        cafe.behindTheCafe.size = new(7.4f, 3.6f);

        void AddToShelf(Toy toy, float x) => Add(toy, new(x, 3.64f, -.35f), parent: house.Transform).AddTapResponse(sound: "sfx_cup_knock");
    }

    void AddMixer(Vector3 position)
    {
        var mixer = Add(CafeModels.Mixer, position).Add<Mixer>();
        cafe.MixerStation = mixer;
        AddMixerHead(mixer);
        mixer.ItemRef = mixer.Object.AddChild("Bowl's place", new(.1f, 1.2f, 0)).Transform;
        mixer.FloorMark = AddMarker("At the mixer", position + new Vector3(1.05f, 0, -.35f), yaw: 245);
        mixer.loopAudioSource = mixer.Object.Add<SoundSource>();
        mixer.loopAudioSource.Clip = Sound.GetClip("mixer_loop");
        mixer.loopAudioSource.Loops = true;
        mixer.splatsParticles = AddMixerSplashes(mixer);
        AddObstacle(position.Add(x: -.1f, z: .2f), new(1.35f, 1.3f));
    }

    void AddMixerHead(Mixer mixer)
    {
        var head = mixer.Object.AddChild("Head", CafeModels.MixerHinge);
        head.AddRenderer(CafeModels.MixerHead);
        head.WithBoxCollider(new(2.2f, .9f, 1), new(.7f, .1f, 0));
        mixer.whisk = head.AddChild("Whisk", new(1.15f, -.25f, 0), scale: .42f).AddRenderer(FoodModels.Whisk).Transform;
        // The collider covers only the cupboard and the column, so that the pot between them can be touched.
        mixer.Require<BoxCollider>().Centre = new(-.2f, 1.7f, .6f);
        mixer.Require<BoxCollider>().Size = new(2.7f, 3.4f, .5f);
        SetUpMachine(mixer, head, openAngles: new(0, 0, 70), openSound: "mixer_off", closeSound: "mixer_on");
    }

    /// <summary>Adds the particle system for the splashes of batter, which the mixer emits while it runs.</summary>
    ParticleSystem AddMixerSplashes(Mixer mixer)
    {
        var splashes = Add(ParticleEffect.Splash, new(.1f, 2, 0), parent: mixer.Transform).Require<ParticleSystem>();
        splashes.Bursts.Clear();
        splashes.StartColourChoices = [];
        splashes.PlaysOnStart = true;
        splashes.Loops = true;
        return splashes;
    }

    void AddOven(Vector3 position)
    {
        var oven = Add(OvenModels.Oven, position).Add<Oven>();
        cafe.OvenStation = oven;
        var door = oven.Object.AddChild("Oven door", OvenModels.Hinge);
        door.AddRenderer(OvenModels.Door);
        door.WithBoxCollider(new(2.2f, 1.8f, .3f), new(-1.05f, 0, -.1f));
        door.Add<PointerRelay>().Down = _ => oven.DoorTapped();
        SetUpMachine(oven, door, openAngles: new(0, -150, 0), openSound: "oven_open", closeSound: "oven_close");
        oven.ItemRef = oven.Object.AddChild("Tray", new(0, 1.06f, -.2f)).Transform;
        oven.FloorMark = AddMarker("At the oven", position + new Vector3(-1, 0, -.95f), yaw: 115);
        oven.aSource = oven.Object.Add<SoundSource>();
        oven.aSource.Clip = FoodSounds.Book.GetClip("oven_loop");
        oven.timerFinishClip = Sound.GetClip("timer_ding");
        oven.fire = oven.Object.AddChild("Heat", new(0, 1.9f, -1.2f));
        oven.fire.Add<Glow>(static heat => heat.Colour = Palette.Carrot).Radius = 2.4f;
        oven.fire.IsActive = false;
        AddObstacle(position.Add(z: .1f), new(1.35f, 1.2f));
    }

    /// <summary>Sets up the lid or door of a kitchen machine, and the sounds of opening and closing it.</summary>
    /// <param name="lid">Lid or door of the machine.</param>
    /// <param name="openAngles">Rotation of the open lid, in degrees.</param>
    void SetUpMachine(KitchenMachine machine, SceneObject lid, Vector3 openAngles, string openSound, string closeSound)
    {
        machine.doorTransform = lid.Transform;
        machine.fullyOpenAngles = openAngles;
        machine.audioSourceAsset = cafe.audioAsset;
        machine.openSxfID = openSound;
        machine.closeSfxID = closeSound;
    }

    void AddCounter(Vector3 position)
    {
        Add(CafeModels.Counter, position).AddTapResponse(sound: "counter_bell_ding", movement: "Pulse");
        AddObstacle(position, new(1.4f, .6f));
        var kitchenSide = Add<ServingPoint>(position, name: "Counter, baker's side");
        cafe.TakeAwayServingPoint = kitchenSide;
        var tableSide = Add<ServingPoint>(position, name: "Counter, waiter's side");
        cafe.StaffTakeAwayServingPoint = tableSide;
        tableSide.ItemRef = kitchenSide.Object.AddChild("Top", new(-.15f, CafeModels.CounterHeight * ToyScale, -.05f)).Transform;
        kitchenSide.ItemRef = tableSide.ItemRef;
        // The customer stands on the left in front of the counter, and the baker on the right behind it, so that they hide neither the oven
        // window nor the food.
        kitchenSide.FloorMark = AddMarker("Behind the counter", position + new Vector3(.35f, 0, .75f), yaw: 195);
        tableSide.FloorMark = AddMarker("Beside the counter", position + new Vector3(1, 0, -.1f), yaw: 245);
        cafe.TakeAwayFloorMark = AddMarker("Before the counter", position + new Vector3(-1.05f, 0, -1.1f), yaw: 95);
    }

    void AddTable(Vector3 position)
    {
        Add(Toy.RoundTable(Palette.Milk, Palette.Berry, radius: 1.6f), position).AddTapResponse(sound: "sfx_wood_knock");
        AddObstacle(position, new(1.2f)).IsRound = true;
        var table = Add<ServingTable>(position, name: "Table");
        cafe.ServingTable = table;
        table.ItemRef = table.Object.AddChild("Middle", new(0, .7f, 0)).Transform;
        table.ItemRefs =
        [
            table.Object.AddChild("Plate", new(-.45f, .7f, -.1f)).Transform,
            table.Object.AddChild("Plate", new(.45f, .7f, -.1f)).Transform,
        ];
        // The customers sit behind the table. The waiter never hides the first seat.
        table.FloorMark = AddMarker("At the table", position + new Vector3(-1.5f, 0, -.55f), yaw: 110);
        cafe.SnapPegsAtTable =
        [
            AddSeat(position, angleAroundTable: 62, yaw: 190),
            AddSeat(position, angleAroundTable: 120, yaw: 170),
        ];
    }

    /// <summary>Adds a stool at the table.</summary>
    /// <param name="yaw">Rotation of a customer who sits on the stool, in degrees.</param>
    /// <param name="angleAroundTable">Direction from the centre of the table to the stool, in degrees.</param>
    SnapPegTable AddSeat(Vector3 tablePosition, float angleAroundTable, float yaw)
    {
        const float SeatDistance = 1.2f;
        var direction = Angle.Direction(angleAroundTable);
        var position = tablePosition + new Vector3(direction.X, 0, direction.Y) * SeatDistance;
        Add(Toy.Stool(Palette.Berry), position, scale: 1.15f).AddTapResponse(sound: "sfx_wood_knock");
        return AddMarker("Seat", position.Add(y: .48f), yaw).Object.Add<SnapPegTable>();
    }

    void AddStaff()
    {
        var granny = Characters.Grandmother.DressedAs(Characters.Baker);
        var baker = AddWalkingPerson<BakingStaff>(granny, new(-2.8f, 0, .6f), yaw: 190);
        cafe.Grandma = baker;
        baker.Object.Name = "Baker";
        baker.whistleClips = [Sound.GetClip("vo_whistle_idle")];
        baker.effortBeginClip = GetSpokenWord(granny, "effort_start");
        baker.effortEndClip = GetSpokenWord(granny, "relief");

        var boy = Characters.Ravi.DressedAs(Characters.Waiter);
        var waiter = AddWalkingPerson<WaitingStaff>(boy, new(1.95f, 0, -.2f), yaw: 200);
        cafe.Grandchild = waiter;
        waiter.Object.Name = "Waiter";
        waiter.holdsDrinksHigh = true;
        waiter.greetClips = [GetSpokenWord(boy, "hello"), GetSpokenWord(boy, "hey")];
        waiter.impatientClip = GetSpokenWord(boy, "sigh");
        waiter.encourageClip = GetSpokenWord(boy, "calling");
        waiter.encourageToConsumeClip = GetSpokenWord(boy, "yum");
    }

    void AddCustomers()
    {
        Appearance[] appearances =
        [
            Characters.Amara, Characters.Leo, Characters.Layla, Characters.Mei, Characters.Singh, Characters.Noor,
            Characters.Grandfather, Characters.Postie,
        ];
        cafe.pedestrianPrefabs = [.. appearances.Select(AddCustomerTemplate)];
        cafe.driverPrefabs = [.. cafe.pedestrianPrefabs.Where((_, i) => !appearances[i].Age.IsChild)];
    }

    SceneObject AddCustomerTemplate(Appearance appearance)
    {
        var customer = AddWalkingPerson<CafeCustomer>(appearance, default, yaw: 0);
        customer.Object.IsActive = false;
        customer.holdsDrinksHigh = appearance.Age.IsChild;
        customer.eatingParticles = customer.Object.AddCrumbs();
        customer.munchClip = Sound.GetClip("munch_long");
        customer.sipClip = GetSpokenWord(appearance, "drink");
        customer.burpClip = GetSpokenWord(appearance, "burp");
        customer.drinkAhhClip = GetSpokenWord(appearance, "relief");
        customer.tastyClips = [GetSpokenWord(appearance, "yum"), GetSpokenWord(appearance, "tasty")];
        return customer.Object;
    }

    T AddWalkingPerson<T>(Appearance appearance, Vector3 position, float yaw) where T : CafeHuman, new()
    {
        var person = AddPerson<T>(appearance, position, yaw);
        person.Transform.LocalScale = new(PersonScale);
        person.dragZPos = FrontZ;
        person.happyClips = [GetSpokenWord(appearance, "yay"), GetSpokenWord(appearance, "giggle")];
        var walker = person.Object.Add<Walker>();
        walker.Radius = .1f;
        walker.Speed = person.walkMaxSpeed;
        walker.StoppingDistance = .05f;
        return person;
    }

    void AddCar()
    {
        cafe.squareRadius = 30;
        cafe.squareCenter = AddMarker("Middle of the car's circle", new(2, 0, 36.6f));
        var car = Add<SportsCar>(name: "Sports car");
        cafe.SportsCar = car;
        car.Transform.Sizing = Sizing.Toy;
        car.Speed = 3;
        car.aSource = car.Object.Add<SoundSource>();
        car.beepClips = [Sound.GetClip("car_horn_01"), Sound.GetClip("car_horn_02")];
        car.bodies = [AddCarBody(Palette.Poppy), AddCarBody(Palette.Honey), AddCarBody(Palette.Lime)];
        foreach (var body in car.bodies) body.IsActive = false;
        car.SnapPeg = car.Object.AddChild("Driver's seat", new(0, .85f, -.35f)).Add<BaseSnapPeg>();
        car.SnapPeg.IsSitPegForHuman = true;
        car.SnapPeg.IsMountPegForHuman = true;

        SceneObject AddCarBody(Colour colour) => Add(Toy.RacingCar(colour, Palette.Milk), parent: car.Transform);
    }

    void AddFood()
    {
        var cake = Toy.Cake(Palette.Blossom, Palette.Milk, layers: 2, candles: 0);
        cafe.OvenFoodItemPrefabs =
        [
            AddFoodTemplate(cake, bitten: null, scale: .72f, crumbs: Palette.Blossom),
            AddFoodTemplate(Toy.Muffin(), bitten: Toy.Muffin(bites: 2), scale: 2.3f, crumbs: Palette.Ocean),
            AddFoodTemplate(Toy.Pancakes(), bitten: Toy.Pancakes(count: 2), scale: 1.35f, crumbs: Palette.Carrot),
            AddFoodTemplate(Toy.Croissant(), bitten: Toy.Croissant(bites: 2), scale: 2, crumbs: Palette.Carrot),
        ];
        cafe.readyFoodItemPrefabs =
        [
            AddFoodTemplate(Toy.Cupcake(), bitten: Toy.Cupcake(bites: 2), scale: 2, crumbs: Palette.Blossom),
            AddFoodTemplate(Toy.Doughnut(Palette.Cocoa), bitten: Toy.Doughnut(Palette.Cocoa, bites: 2), scale: 2, crumbs: Palette.Cocoa),
            AddFoodTemplate(Toy.CakeSlice(), bitten: Toy.CakeSlice(bites: 2), scale: 1.7f, crumbs: Palette.Blossom),
        ];
        foreach (var template in cafe.readyFoodItemPrefabs) template.Require<FoodItem>().IsReadyToServe = true;
        cafe.drinkItemPrefabs = [AddDrinkTemplate(Palette.Blossom), AddDrinkTemplate(Palette.Lime), AddDrinkTemplate(Palette.Cocoa)];

        var pot = AddItemTemplate<Pot>(CafeModels.Pot, scale: 1, crumbs: Palette.Straw);
        pot.lumps = pot.animator.Object.AddChild("Lumps").AddRenderer(CafeModels.Lumps).Object;
        pot.batter = pot.animator.Object.AddChild("Batter").AddRenderer(CafeModels.Batter).Object;
        pot.IsMixed = false;
        cafe.MixerStation.potPrefab = pot.Object;
    }

    /// <summary>Adds the prefab of a food item for the café.</summary>
    /// <param name="bitten">Toy that the food looks like after the first bite, or null to shrink the food instead.</param>
    /// <param name="crumbs">Colour of the crumbs.</param>
    SceneObject AddFoodTemplate(Toy toy, Toy? bitten, float scale, Colour crumbs)
    {
        var food = AddItemTemplate<FoodItem>(toy, scale, crumbs);
        food.bittenModel = bitten?.Model;
        food.steam = AddSteam(food.Object, height: .9f);
        return food.Object;
    }

    SceneObject AddDrinkTemplate(Colour colour)
    {
        var drink = AddItemTemplate<DrinkItem>(CafeModels.CreateDrink(colour), scale: 1, crumbs: colour);
        drink.IsReadyToServe = true;
        // The character holds the drink near its upper end, so that the straw reaches the mouth and the face stays visible.
        drink.holdInHandsRef!.LocalPosition = new(0, .85f, .35f);
        drink.creamTop = drink.animator.Object.AddChild("Cream").AddRenderer(CafeModels.Cream).Object;
        drink.IsMixed = false;
        return drink.Object;
    }

    T AddItemTemplate<T>(Toy toy, float scale, Colour crumbs) where T : CafeItem, new()
    {
        var item = AddToyTemplate(toy.Name).Add<T>();
        item.animator = AddVisual(item.Object, toy, scale: scale)
            .Add<Animator>(static animator => animator.Controller = FoodAnimators.Item);
        item.skinColor = crumbs;
        item.pulpColor = Palette.Straw;
        item.holdInHandsRef = item.Object.AddChild("Grip", new(0, .3f, .35f), new(0, 180, 0)).Transform;
        item.dragGrip = item.Object.AddChild("Middle", new(0, .5f, 0)).Transform;
        item.Object.WithBoxCollider(new(1.6f, 1.4f, 1.4f), new(0, .65f, 0));
        return item;
    }

    Obstacle AddObstacle(Vector3 position, Vector2 size) => Add("Obstacle", position).Add<Obstacle>(obstacle => obstacle.Size = size);

    void AddLamp(Vector3 position, float reach) => Add("Lamplight", position).Add<Glow>(lamp =>
    {
        lamp.Radius = 0;
        lamp.Range = reach;
        lamp.Intensity = .7f;
    });
}
