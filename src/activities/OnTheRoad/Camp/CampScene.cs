using static Mobbi.OnTheRoad.StopForTheNightProp;

namespace Mobbi.OnTheRoad;

/// <summary>Sub-scene of the camp at night, with a caravan and a campfire between dark trees.</summary>
sealed class CampScene : SubScene
{
    static readonly Vector3 firePosition = new(2.2f, 0, .4f);

    StopForTheNightSceneController game = null!;

    public override float ToyScale => .58f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Night with { SunLight = new(.5f, .52f, .8f), Vignette = .35f, Stars = 0 };
        LookFrom(new(-.1f, 3.6f, -8.5f), new(-.1f, 1.6f, 1));
        Data.ambientLoop = Sound.GetClip(SFX.or_night_forest_loop);
        game = AddController<StopForTheNightSceneController>();
        AddLandscape();
        AddFire();
        var caravan = AddCar();
        AddLandingPoints();
        AddProps(caravan);
        AddAnimals();
        AddStars();
    }

    // Adds three backgrounds. Only one of them is visible on each visit.
    void AddLandscape()
    {
        (string Name, Colour Ground, Skyline Skyline, Toy Tree)[] lands =
        [
            ("Firs", new(0x3E5A6E), Skyline.Firs(new(0x24385C), new(0x34507C)), Toy.Fir()),
            ("Lake", new(0x4A5A78), Skyline.Mountains(new(0x3A4A7C), new(0x53649A)), Toy.BareTree()),
            ("Mesas", new(0x6A5070), Skyline.Mesas(new(0x54406C), new(0x6C5488)), Toy.Cactus()),
        ];
        (float X, float Z, float Size)[] treePositions = [(-6.4f, 5.4f, 1.1f), (5.3f, 5, 1), (6.9f, 6.6f, 1.25f), (-7.6f, 7.4f, 1.3f)];
        foreach (var land in lands)
        {
            var root = Add(land.Name);
            game.backgrounds.Add(root);
            Add(new LandBackdrop(Pattern.Plain(land.Ground), land.Skyline with { Height = .6f }) { BackZ = 24 }, parent: root.Transform);
            foreach (var (x, z, size) in treePositions)
                Add(land.Tree, new(x, 0, z), x * 20, size, root.Transform).AddTapResponse("sfx_leaves_rustle");
        }
    }

    void AddFire()
    {
        var hearth = Add(CampToys.Hearth, firePosition);
        game.campfireObstacle = AddObstacle(hearth, 1);
        game.campfire = hearth.Add<StopForTheNightFire>(campfire =>
        {
            // At its maximum size, the fire is as high as a sitting figure.
            var bed = hearth.AddChild("Bed of coals", new(0, .15f, 0), scale: 1.45f);
            campfire.flame = Add(new Flame { Range = 18 }, parent: bed.Transform).Require<Flicker>();
            var smoke = Add(ParticleEffect.Smoke, new(0, 2.4f, .3f), parent: hearth.Transform).Require<ParticleSystem>();
            campfire.smokeParticleSystem = smoke;
            smoke.Speed = (1, 1.8f);
            smoke.Size = (.5f, 1);
            smoke.Model = null;
            smoke.Texture = ParticleArt.Glow;
            smoke.StartColours = [new(.75f, .75f, .95f, Alpha: .3f)];
            campfire.potCookPoint = AddAttachPoint(hearth, "Hook", new(0, 1.25f, -.1f));
        });
        // The embers show where the fire is before it is lit.
        Add("Embers", new(0, .5f, -.4f), parent: hearth.Transform).Add<Glow>(static glow =>
        {
            glow.Colour = Palette.Carrot;
            glow.Intensity = .5f;
            glow.Radius = 1.2f;
            glow.Range = 9;
        });
    }

    // Adds the car with its caravan, the campers and their guitar. Returns the caravan.
    SceneObject AddCar()
    {
        var root = Add("Car", new(2, 0, 3.5f));
        var toy = Add(RoadCars.Red, yaw: 90, parent: root.Transform);
        toy.AddSpinningWheels(root);
        var car = root.Add<StopForTheNightCar>();
        game.car = car;
        var hitch = root.AddChild("Hitch", new(-3.5f * ToyScale, 0, 0));
        var caravan = Add(CampToys.Caravan, new(-(CampToys.FrontX + .75f) * ToyScale, 0, 0), yaw: 0, parent: hitch.Transform);
        car.trailerRotation = hitch.Add<StopForTheNIghtTrailerRotation>(trailer => trailer.carReference = root.Transform);
        caravan.AddChild("Lamp", new(-.3f, 3.6f, -.6f)).Add<Glow>(static lamp =>
        {
            lamp.Colour = Palette.Honey.Mix(Palette.Milk, .4f);
            lamp.Radius = 0;
            lamp.Range = 5;
        });
        Add(CampToys.Window, new(1.5f, 3.3f, 1.35f), yaw: 0, parent: caravan.Transform);
        caravan.AddChild("Cat", new(1.5f, 3.27f, 1.28f))
            .AddRenderer(new Portrait(Toy.Animal("cat")) { CloseUpJoint = Joint.Head }.CreateTexture(), new(.95f));
        var shutter = Add(CampToys.Shutter, new(.88f, 3.3f, 1), yaw: 0, parent: caravan.Transform);
        shutter.Add<TappableWindowOrDoor>(window =>
        {
            window.swingingTransform = shutter.Transform;
            window.openRotation = new(0, 150, 0);
        });
        shutter.Add<StopForTheNightWindow>();
        var seats = toy.AddAttachPoints();
        foreach (var seat in seats) seat.Transform.Rotate(y: 40);
        game.dulva = AddCamper(Characters.Dulva, StopForTheNightTottle.StopForTheNightTottleId.Dulva, SFX.or_twinkle_twinkle, seats[0]);
        game.lorvo = AddCamper(Characters.Lorvo, StopForTheNightTottle.StopForTheNightTottleId.Lorvo,
            RoadSounds.Book["mus_strum_loop"], seats[1]);
        game.guitarCarAttachPoint = AddAttachPoint(toy, "Luggage rack", new(0, 2.3f, -2.4f), yaw: 90);
        Vector3[] path = [new(-8.5f, 0, 3), new(-5, 0, 2.7f), new(-2, 0, 3.1f), new(2, 0, 3.5f)];
        game.pathPoints = [.. path.Select(position => AddMarker("Way in", position))];
        return caravan;
    }

    StopForTheNightTottle AddCamper(Appearance appearance, StopForTheNightTottle.StopForTheNightTottleId id, string song, AttachPoint seat)
    {
        var body = Add(Toy.Person(appearance));
        body.Require<Animator>().Controller = FigureControllers.InBed;
        var agent = body.Add<SteeredAiAgent>(static steering =>
        {
            steering.AvoidDistance = 1.6f;
            steering.AvoidBuffer = .35f;
            steering.ArrivalThreshold = .4f;
        });
        var guitarHoldPoint = body.AddGuitarGrip();
        return body.AddFigure<StopForTheNightTottle>(camper =>
        {
            camper.guitarHoldPoint = guitarHoldPoint;
            camper.tottleId = id;
            camper.song = song;
            camper.agent = agent;
            camper.carAttachPoint = seat;
            // Allows the figure to snap onto the bed from any height, because the bed is low.
            camper.dragHengHeight = 0;
        });
    }

    void AddLandingPoints()
    {
        game.dulvaReachPoint = AddMarker("Dulva lands", new(-.3f, 0, 1.5f));
        game.lorvoReachPoint = AddMarker("Lorvo lands", new(.8f, 0, 2.1f));
    }

    void AddProps(SceneObject caravan)
    {
        const float FloorHeight = CampToys.FloorHeight + .1f;
        game.bed = AddProp<StopForTheNightProp>(CampToys.Bed, SFTNPropName.Bed, default,
            AddAttachPoint(caravan, "On the roof", new(-.3f, CampToys.Height, .1f)), new(-2.45f, 0, .1f), 1.1f);
        game.dulva.bedAttachPoint = AddSleepingPlace(-.97f);
        game.lorvo.bedAttachPoint = AddSleepingPlace(.97f);
        var pot = AddProp<StopForTheNightProp>(Toy.Pot(Palette.Poppy), SFTNPropName.Pot, HoldPosition.BothHands,
            AddAttachPoint(caravan, "Corner for the pot", new(1.9f, FloorHeight, -.5f)), new(3.25f, 0, -.65f), .45f);
        game.campfire.pot = pot;
        const float StoolHeight = 1.15f;
        var upperStool = AddStool(Palette.Leaf, StoolHeight, new(.35f, 0, .95f));
        var blueMug = AddMug(Palette.Sky, -2.2f, new(-.2f, 0, -.3f));
        var yellowMug = AddMug(Palette.Honey, -1, new(.65f, 0, -.8f));
        game.bottomStool = AddStool(Palette.Plum, 0, new(3.85f, 0, .75f));
        game.items = [pot, blueMug, yellowMug, upperStool, game.bottomStool, game.bed];

        // A touch on the lower stool takes the upper one while both are packed.
        var below = upperStool.Object.AddChild("Below", new(0, -StoolHeight, 0));
        below.Add<BoxCollider>(static box =>
        {
            box.Centre = new(0, .5f, 0);
            box.Size = new(1.6f, 1.1f, 1.6f);
        });
        upperStool.MobileHomeAttachPoint.OnItemAttached += (_, _) => below.IsActive = true;
        upperStool.MobileHomeAttachPoint.OnItemDetached += (_, _) => below.IsActive = false;

        game.guitar = AddProp<StopForTheNightGuitar>(Toy.Guitar(), SFTNPropName.Guitar, HoldPosition.BothHands, game.guitarCarAttachPoint,
            new(4.6f, 0, 1.4f), .4f, size: 1.1f);
        // The collider protrudes, so that the player can grab the guitar while a figure plays it.
        var guitarCollider = game.guitar.Require<BoxCollider>();
        guitarCollider.Size = guitarCollider.Size with { Z = 1.1f };

        StopForTheNightProp AddMug(Colour colour, float shelfX, Vector3 groundPosition)
        {
            var mug = AddProp<StopForTheNightProp>(Toy.Mug(colour), SFTNPropName.Mug, HoldPosition.RightHand,
                AddAttachPoint(caravan, "Mug", new(shelfX, FloorHeight + 1.58f, .6f)), groundPosition, .25f, size: 1.7f);
            mug.Add<Drink>(static drink =>
            {
                drink.numDrinksRequiredToConsume = 2;
                drink.color1 = Palette.Cocoa;
                drink.color2 = Palette.Straw;
            });
            return mug;
        }

        StopForTheNightProp AddStool(Colour colour, float packedHeight, Vector3 groundPosition)
        {
            var stool = AddProp<StopForTheNightProp>(Toy.Stool(colour), SFTNPropName.Stool, default,
                AddAttachPoint(caravan, "Stool", new(.2f, FloorHeight + packedHeight, -.3f)), groundPosition, .4f);
            stool.SittingPoint = stool.Object.AddAttachPoints()[0];
            // The seats are turned towards the fire.
            stool.SittingPoint.Transform.Rotation = Angle.Euler(0, groundPosition.X < firePosition.X ? 150 : 215, 0);
            return stool;
        }

        AttachPoint AddSleepingPlace(float z)
        {
            var place = AddAttachPoint(game.bed.Object, "Place in bed", new(-.75f, .22f, z - .1f), yaw: 90);
            place.shouldTriggerSit = true;
            return place;
        }
    }

    /// <summary>Adds a prop, which is initially packed in the caravan.</summary>
    /// <param name="holdPosition">Hand or hands in which figures hold the prop.</param>
    /// <param name="packedPoint">Place of the packed prop.</param>
    /// <param name="groundPosition">Position of the unpacked prop.</param>
    /// <param name="radius">Radius around the unpacked prop that the campers avoid, in units.</param>
    T AddProp<T>(Toy design, SFTNPropName name, HoldPosition holdPosition, AttachPoint packedPoint, Vector3 groundPosition, float radius,
        float size = 1) where T : StopForTheNightProp, new()
    {
        var sceneObject = Add(design, scale: size);
        sceneObject.IsActive = false;
        var component = sceneObject.Add<T>(prop =>
        {
            prop.PropName = name;
            prop.holdPosition = holdPosition;
            prop.MobileHomeAttachPoint = packedPoint;
            prop.GroundAttachPoint = AddMarker($"Place of {design.Name}", groundPosition, yaw: 0).Add<AttachPoint>();
            prop.Obstacle = AddObstacle(sceneObject, radius);
            prop.draggingPlane = new(0, 0, -.4f);
        });
        sceneObject.IsActive = true;
        return component;
    }

    static AgentObstacle AddObstacle(SceneObject sceneObject, float radius) =>
        sceneObject.Add<AgentObstacle>(obstacle => obstacle.radius = radius);

    static AttachPoint AddAttachPoint(SceneObject parent, string name, Vector3 position, float yaw = 0) =>
        parent.AddChild(name, position, new(0, yaw, 0)).Add<AttachPoint>();

    void AddAnimals() => game.animals = Add("Wild animals", new(0, 0, 1.9f)).Add<StopForTheNightAnimalController>(controller =>
    {
        (string Name, float Size)[] kinds = [("bear", 1.15f), ("deer", 1.1f), ("fox", 1.25f), ("raccoon", 1.2f)];
        controller.figs = [game.dulva, game.lorvo];
        controller.animals =
            [.. kinds.Select(kind => Add(Toy.AnimalFigure(kind.Name), scale: kind.Size).AddFigure<StopForTheNightAnimal>())];
        foreach (var animal in controller.animals) animal.Object.IsActive = false;
    });

    void AddStars()
    {
        // The moon is behind the hills, so that its light does not reach the camp.
        Add("Full moon", new(10, 3.7f, 24)).AddRenderer(CampToys.FullMoon, new(6));
        var sky = Add("Starry sky", new(-1.8f, 4.4f, 15));
        var star = AddTemplate(sky.AddChild("Star"));
        var renderer = star.Add<SpriteRenderer>();
        renderer.Texture = FireworkEffects.Star;
        renderer.Size = new(1.1f);
        renderer.FacesCamera = false;
        renderer.Colour = Palette.Milk.Mix(Palette.Sky, .35f);
        star.AddTouchArea(.8f);
        star.Add<StopForTheNightStar>(nightLight => nightLight.visual = renderer);
        sky.Add<StopForTheNightStarrySky>(stars =>
        {
            stars.starTemplate = star.Require<StopForTheNightStar>();
            stars.box = new(15, 1.5f, 2);
            stars.numStars = 10;
            stars.aSource = sky.Add<SoundSource>();
            stars.starClip = Sound.GetClip(SFX.default_star_ping);
        });
    }
}
