namespace Mobbi.AmusementPark;

/// <summary>Scene with visitors at a fair, between a food stand, a carousel and a table.</summary>
sealed class FairScene : ParkPlace
{
    static readonly Vector3 carouselPosition = new(.2f, 0, -1.4f);
    static readonly Vector3 standPosition = new(-4.7f, 0, -1.7f);
    static readonly Vector3 tablePosition = new(4.3f, 0, -2.9f);

    static readonly Appearance[] cast =
    [
        Characters.Zuri, Characters.Leo, Characters.Noor, Characters.Amara, Characters.BunnyChild, Characters.Grandfather,
        Characters.Sailor, Characters.Singer,
    ];

    FunAtTheFair game = null!;

    protected override void Build()
    {
        LookFrom(new(0, 6.9f, -17.6f), new(0, 1.45f, -4.6f));
        SetSoundscape("fairground", ambience: "fair");
        LightingZone.Lighting = LightingPresets.Golden;
        Add(new FloorPanel(Pattern.Sand(new(0xF4DDB4))) { FrontZ = -32, BackZ = 26 });
        Add(Skyline.Trees(new(0xE8AE6C), new(0xD99A62)) with { Width = 120 }, new(0, 0, 12));
        game = AddController<FunAtTheFair>();
        AddCarousel();
        AddTable();
        AddVisitors();
        AddFoodStand();
        ConnectStations();
        AddCameos();
        this.AddRollerCoaster(new(0, 0, 8.5f));
        game.train = AddTrain(new(0, 0, 5), Palette.Lagoon, size: 1.1f);
    }

    void ConnectStations()
    {
        foreach (var station in (Station[])[game.stationFoodStand, game.stationTable, game.stationCarousel])
        {
            foreach (var spot in station.spots) spot.snapDistance = .12f;
            foreach (var figure in game.figs) figure.AddAttachPoints(station.spots);
        }
    }

    void AddCarousel()
    {
        var toy = AddCarouselModel();
        var rotor = toy.GetOrAddJointHandle(Joint.Rotor).Object;
        AddCarouselTouchAreas(rotor);
        var ride = AddGear(rotor, teeth: 36);
        AddCrank(ride);
        var seats = toy.AddAttachPoints();
        Transform[] horses = [.. seats.Select(static seat => seat.Transform.Parent!)];
        foreach (var horse in horses) horse.Object.AddTouchArea(.55f, new(0, .1f, 0));
        game.stationCarousel = toy.Add<HorseCarousel>(carousel =>
        {
            carousel.ride = ride;
            // Visitors take the last free seat. The first seat is at the front, where the rider's face is visible.
            carousel.spots = [seats[^1], .. seats.SkipLast(1)];
            carousel.horses = horses;
            carousel.exits =
            [
                AddPoint("Off the carousel", carouselPosition + new Vector3(-1.2f, 0, -4.2f)),
                AddPoint("Off the carousel", carouselPosition + new Vector3(1, 0, -4.6f)),
            ];
        });
    }

    // Adds the carousel without its animation and its colliders, because the player turns and touches its parts.
    SceneObject AddCarouselModel()
    {
        var carousel = Add(Toy.Carousel(new(0xE2574C), new(0xF7C873)), carouselPosition, scale: 1.45f);
        carousel.Get<Animator>()?.Remove();
        foreach (var collider in carousel.GetAllInChildren<Collider>(includeInactive: true)) collider.Remove();
        return carousel;
    }

    // Adds separate touch areas for the carousel's floor, roof and axle, so that the player can touch the riders between them.
    static void AddCarouselTouchAreas(SceneObject rotor)
    {
        rotor.AddTouchArea(new Vector3(8.4f, .5f, 8.4f), new(0, 0, 0));
        rotor.AddTouchArea(new Vector3(8.6f, 2, 8.6f), new(0, 5.6f, 0));
        rotor.AddTouchArea(new Vector3(1.6f, 5, 1.6f), new(0, 2.5f, 0));
    }

    // Adds a small gear next to the carousel, with which the player can turn the ride.
    void AddCrank(Gear ride)
    {
        var crank = Add(TeacupToys.SmallGear, carouselPosition + new Vector3(-2.7f, 0, -3.1f), name: "Crank");
        crank.AddTouchArea(new Vector3(4, 1.6f, 4), new(0, .6f, 0));
        var crankGear = AddGear(crank, teeth: 12);
        ride.connected = [crankGear];
        crankGear.connected = [ride];
    }

    static Gear AddGear(SceneObject sceneObject, int teeth) => sceneObject.Add<Gear>(gear =>
    {
        gear.teeth = teeth;
        gear.soundGroupId = "carousel_loop";
    });

    // Adds an attach point at which a visitor can stand or a dish can be placed.
    AttachPoint AddPoint(string name, Vector3 position) => AddSeat<AttachPoint>(name, position, triggersSit: false);

    void AddTable()
    {
        var toy = Add(FairToys.Table, tablePosition, scale: 1.3f);
        game.stationTable = toy.Add<DiningTable>(table => table.spots = [.. FairToys.StoolPositions.Select(AddStool)]);
        Add(Toy.Parasol(new(0xE2574C), new(0xFFF1D6)), tablePosition + new Vector3(0, 0, .9f), scale: 1.2f)
            .AddTapResponse(sound: "parasol_open");

        AttachPoint AddStool(Vector3 position)
        {
            var seatPosition = position + new Vector3(0, .95f, 0);
            return AddSeat<AttachPoint>("Stool", seatPosition, yaw: FacingCamera - position.X * 10, parent: toy.Transform);
        }
    }

    void AddVisitors()
    {
        game.exits = [AddPoint("Exit", new(-11, 0, -7)), AddPoint("Exit", new(11, 0, -7))];
        game.figs = [.. cast.Select(AddVisitor)];
    }

    FU_Tottle AddVisitor(Appearance appearance)
    {
        var person = Add(Toy.Person(appearance), new(11, 0, -7), yaw: FacingCamera);
        person.Add<BalloonHoldingBehavior>();
        person.Add<IdleTimerExempt>();
        var visitor = person.AddFigure<FU_Tottle>();
        visitor.origin = AddMarker("Origin");
        return visitor;
    }

    IEnumerable<PropHoldPoint> VisitorHands => game.figs.SelectMany(GetHands);

    void AddFoodStand()
    {
        const float Scale = 1.25f;
        const float CounterHeight = FairToys.CounterHeight * Scale / 2;
        var toy = Add(FairToys.FoodStand, standPosition, scale: Scale);
        toy.AddTouchArea(new Vector3(6.6f, 2, 1), new(0, 1, -1.1f));
        var server = AddServer();
        Add(FairToys.Shelf, standPosition + new Vector3(-1.25f, 0, .55f), scale: Scale);
        game.stationFoodStand = toy.Add<FoodStand>(stand =>
        {
            stand.attendant = server;
            stand.spots = [AddSeat<AttachPoint>("Customer", standPosition + new Vector3(.8f, 0, -2.1f), yaw: 0, triggersSit: false)];
            stand.exits = [AddPoint("Away from the stand", new(-11, 0, -4.4f))];
            stand.spawnOrderPoint = AddPoint("Kitchen", standPosition + new Vector3(-1.25f, CounterHeight, .35f));
            stand.orderUpPoint = AddPoint("Counter", standPosition + new Vector3(.9f, CounterHeight, -.75f));
        });
        AddDishes([.. GetHands(server), .. VisitorHands]);
    }

    FoodServer AddServer()
    {
        const float FloorHeight = .35f;
        var server = AddFigure<FoodServer>(Characters.Cook, standPosition + new Vector3(0, FloorHeight, .1f));
        server.groundLevel = FloorHeight;
        server.Add<MobbiTouchInput>().isDraggable = false;
        return server;
    }

    /// <summary>Adds the prefabs of the dishes on the food stand's menu.</summary>
    /// <param name="hands">Hands that can hold a dish.</param>
    void AddDishes(List<PropHoldPoint> hands)
    {
        game.stationFoodStand.orders =
        [
            AddDish(Toy.IceCream(), Palette.Blossom, Palette.Milk),
            AddDish(Toy.HotDog(), Palette.Poppy, Palette.Honey),
            AddDish(Toy.Popcorn(), Palette.Honey, Palette.Milk),
            AddDish(Toy.CandyFloss(), Palette.Blossom, Palette.Milk),
            AddDish(Toy.Doughnut(), Palette.Cocoa, Palette.Blossom),
        ];

        BaseProp AddDish(Toy toy, Colour crumbColour, Colour otherCrumbColour)
        {
            var dish = Add(toy, scale: 1.7f);
            var prop = dish.AddProp<Food>(HoldPosition.LeftHand | HoldPosition.RightHand, food =>
            {
                food.color1 = crumbColour;
                food.color2 = otherCrumbColour;
                food.numBitesRequiredToConsume = 3;
            });
            prop.attachPoints = [.. hands];
            prop.draggingPlane = new(0, 0, -4.6f);
            MakeTemplate(dish);
            return prop;
        }
    }

    void AddCameos()
    {
        game.cameoEntryPoint = AddMarker("Where guests stand");
        game.cameoExitPoint = AddMarker("Where guests wait", new(-12, 0, -7.7f));
        var crowdCamera = this.AddPhotoCamera(new(0, 3, -15), new(0, 1.2f, -6));
        var carouselCamera = this.AddPhotoCamera(new(3, 2, -13), new(.4f, 1.6f, 0));
        Vector3 waitingPlace = new(-3.9f, 0, -7.7f);
        var photographer = AddPhotographer(waitingPlace, crowdCamera, carouselCamera);
        var seller = AddSeller(waitingPlace, [.. VisitorHands], depth: -6);
        game.seller = seller;
        game.snapHappyPhotos = photographer.photoEffect;
        game.cameos = [seller, photographer];
        AddPugWithTeddy();
    }

    // Adds a teddy bear, and a dog that follows the bear while the player drags it.
    void AddPugWithTeddy()
    {
        const float DragDepth = -6.5f;
        var teddy = Add(Toy.TeddyBear(), new(2.3f, 0, -5.8f), yaw: 20, name: "Teddy")
            .Add<FU_Teddy>(static prop => prop.draggingPlane = new(0, 0, DragDepth));
        var pug = Add(Toy.AnimalFigure("pug"), new(3.2f, 0, -6.4f), yaw: 200).AddFigure<Pug>();
        pug.DraggingPlane = DragPlane.CreateThrough(new(0, 0, DragDepth));
        teddy.OnDragBegin += (_, _) => pug.FollowProp(teddy);
        game.standingObstacles = [teddy.Transform, pug.Transform];
    }
}
