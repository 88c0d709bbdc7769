using static Mobbi.OnTheRoad.StopForTheNightProp;

namespace Mobbi.OnTheRoad;

/// <summary>Sub-scene of the camp at night, with a caravan and a campfire between dark trees.</summary>
sealed class CampScene : SubScene
{
    /// <summary>Height at which props stand on the caravan's floor, in toy units.</summary>
    const float CaravanFloorHeight = CampToys.FloorHeight + .1f;

    static readonly Vector3 firePosition = new(2.2f, 0, .4f);

    StopForTheNightSceneController game = null!;

    public override float ToyScale => .58f;

    /// <summary>Positions of a camp prop while it is packed in the caravan and after it has been unpacked.</summary>
    /// <param name="PackedPoint">Place of the packed prop.</param>
    /// <param name="GroundPosition">Position of the unpacked prop.</param>
    /// <param name="Radius">Radius around the unpacked prop that the campers avoid, in units.</param>
    readonly record struct Placement(AttachPoint PackedPoint, Vector3 GroundPosition, float Radius);

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Night with { SunLight = new(.5f, .52f, .8f), Vignette = .35f, Stars = 0 };
        LookFrom(new(-.1f, 3.6f, -8.5f), new(-.1f, 1.6f, 1));
        ViewSettings.ambientLoop = Sound.GetClip(SFX.or_night_forest_loop);
        game = AddController<StopForTheNightSceneController>();
        AddLandscapes();
        AddFire();
        var caravan = AddCarWithCaravan();
        AddLandingPoints();
        AddProps(caravan);
        AddAnimals();
        AddMoon();
        AddStars();
    }

    /// <summary>Adds three backgrounds for the camp. Only one of them is visible on each visit.</summary>
    void AddLandscapes()
    {
        AddLandscape("Firs", new(0x3E5A6E), Skyline.Firs(new(0x24385C), new(0x34507C)), Toy.Fir());
        AddLandscape("Lake", new(0x4A5A78), Skyline.Mountains(new(0x3A4A7C), new(0x53649A)), Toy.BareTree());
        AddLandscape("Mesas", new(0x6A5070), Skyline.Mesas(new(0x54406C), new(0x6C5488)), Toy.Cactus());
    }

    void AddLandscape(string name, Colour groundColour, Skyline skyline, Toy tree)
    {
        var root = Add(name);
        game.backgrounds.Add(root);
        Add(new LandBackdrop(Pattern.Plain(groundColour), skyline with { Height = .6f }) { BackZ = 24 }, parent: root.Transform);
        AddTree(-6.4f, 5.4f, scale: 1.1f);
        AddTree(5.3f, 5, scale: 1);
        AddTree(6.9f, 6.6f, scale: 1.25f);
        AddTree(-7.6f, 7.4f, scale: 1.3f);

        void AddTree(float x, float z, float scale) =>
            Add(tree, new(x, 0, z), yaw: x * 20, scale, root.Transform).AddTapResponse(sound: "sfx_leaves_rustle");
    }

    void AddFire()
    {
        var hearth = Add(CampToys.Fireplace, firePosition);
        game.campfireObstacle = AddObstacle(hearth, radius: 1);
        game.campfire = hearth.Add<StopForTheNightFire>(campfire =>
        {
            // At its maximum size, the fire is as high as a sitting figure.
            var bed = hearth.AddChild("Bed of coals", new(0, .15f, 0), scale: 1.45f);
            campfire.flame = Add(new Flame { Range = 18 }, parent: bed.Transform).Require<Flicker>();
            campfire.smokeParticleSystem = AddSmoke(hearth);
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

    ParticleSystem AddSmoke(SceneObject hearth)
    {
        var smoke = Add(ParticleEffect.Smoke, new(0, 2.4f, .3f), parent: hearth.Transform).Require<ParticleSystem>();
        smoke.Speed = (1, 1.8f);
        smoke.Size = (.5f, 1);
        smoke.Model = null;
        smoke.Texture = ParticleArt.Glow;
        smoke.StartColourChoices = [new(.75f, .75f, .95f, Alpha: .3f)];
        return smoke;
    }

    /// <summary>Adds the car with its caravan, the campers and their guitar. Returns the caravan.</summary>
    SceneObject AddCarWithCaravan()
    {
        var car = Add("Car", new(2, 0, 3.5f));
        var carBody = Add(RoadCars.Red, yaw: 90, parent: car.Transform);
        carBody.AddSpinningWheels(car);
        game.car = car.Add<StopForTheNightCar>();
        var caravan = AddCaravan(car);
        AddCampers(carBody);
        game.guitarCarAttachPoint = AddAttachPoint(carBody, "Luggage rack", new(0, 2.3f, -2.4f), yaw: 90);
        Vector3[] path = [new(-8.5f, 0, 3), new(-5, 0, 2.7f), new(-2, 0, 3.1f), new(2, 0, 3.5f)];
        game.pathPoints = [.. path.Select(position => AddMarker("Way in", position))];
        return caravan;
    }

    SceneObject AddCaravan(SceneObject car)
    {
        var hitch = car.AddChild("Hitch", new(-3.5f * ToyScale, 0, 0));
        var caravan = Add(CampToys.Caravan, new(-(CampToys.FrontX + .75f) * ToyScale, 0, 0), yaw: 0, parent: hitch.Transform);
        game.car.trailerRotation = hitch.Add<StopForTheNIghtTrailerRotation>(trailer => trailer.carReference = car.Transform);
        caravan.AddChild("Lamp", new(-.3f, 3.6f, -.6f)).Add<Glow>(static lamp =>
        {
            lamp.Colour = Palette.Honey.Mix(Palette.Milk, .4f);
            lamp.Radius = 0;
            lamp.Range = 5;
        });
        AddWindow(caravan);
        return caravan;
    }

    /// <summary>Adds a window to the caravan, with a shutter behind which a cat hides.</summary>
    void AddWindow(SceneObject caravan)
    {
        Add(CampToys.Window, new(1.5f, 3.3f, 1.35f), yaw: 0, parent: caravan.Transform);
        var catPortrait = new Portrait(Toy.Animal("cat")) { CloseUpJoint = Joint.Head };
        caravan.AddChild("Cat", new(1.5f, 3.27f, 1.28f)).AddRenderer(catPortrait.CreateTexture(), new(.95f));
        var shutter = Add(CampToys.Shutter, new(.88f, 3.3f, 1), yaw: 0, parent: caravan.Transform);
        shutter.Add<TappableWindowOrDoor>(window =>
        {
            window.swingingTransform = shutter.Transform;
            window.openRotation = new(0, 150, 0);
        });
        shutter.Add<StopForTheNightWindow>();
    }

    void AddCampers(SceneObject carBody)
    {
        var seats = carBody.AddAttachPoints();
        // The campers are turned halfway towards the camera.
        foreach (var seat in seats) seat.Transform.Rotate(y: 40);
        game.dulva = AddCamper(Characters.Dulva, StopForTheNightTottle.StopForTheNightTottleId.Dulva, SFX.or_twinkle_twinkle, seats[0]);
        game.lorvo = AddCamper(Characters.Lorvo, StopForTheNightTottle.StopForTheNightTottleId.Lorvo,
            RoadSounds.Book["mus_strum_loop"], seats[1]);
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
        const float StoolHeight = 1.15f;
        AddBed(caravan);
        var pot = AddPot(caravan);
        game.campfire.pot = pot;
        var upperStool = AddStool(caravan, Palette.Leaf, StoolHeight, new(.35f, 0, .95f));
        var blueMug = AddMug(caravan, Palette.Sky, -2.2f, new(-.2f, 0, -.3f));
        var yellowMug = AddMug(caravan, Palette.Honey, -1, new(.65f, 0, -.8f));
        game.bottomStool = AddStool(caravan, Palette.Plum, 0, new(3.85f, 0, .75f));
        game.items = [pot, blueMug, yellowMug, upperStool, game.bottomStool, game.bed];
        ExtendTouchAreaDown(upperStool, StoolHeight);
        AddGuitar();
    }

    /// <summary>Adds the campers' bed, which is packed on the roof of the caravan, with a sleeping place for each camper.</summary>
    void AddBed(SceneObject caravan)
    {
        var packedPoint = AddAttachPoint(caravan, "On the roof", new(-.3f, CampToys.Height, .1f));
        game.bed = AddProp<StopForTheNightProp>(CampToys.Bed, SFTNPropName.Bed, default,
            new(packedPoint, new(-2.45f, 0, .1f), Radius: 1.1f));
        game.dulva.bedAttachPoint = AddSleepingPlace(-.97f);
        game.lorvo.bedAttachPoint = AddSleepingPlace(.97f);

        AttachPoint AddSleepingPlace(float z)
        {
            var place = AddAttachPoint(game.bed.Object, "Place in bed", new(-.75f, .22f, z - .1f), yaw: 90);
            place.shouldTriggerSit = true;
            return place;
        }
    }

    StopForTheNightProp AddPot(SceneObject caravan)
    {
        var packedPoint = AddAttachPoint(caravan, "Corner for the pot", new(1.9f, CaravanFloorHeight, -.5f));
        Placement placement = new(packedPoint, new(3.25f, 0, -.65f), Radius: .45f);
        return AddProp<StopForTheNightProp>(Toy.Pot(Palette.Poppy), SFTNPropName.Pot, HoldPosition.BothHands, placement);
    }

    StopForTheNightProp AddMug(SceneObject caravan, Colour colour, float shelfX, Vector3 groundPosition)
    {
        var packedPoint = AddAttachPoint(caravan, "Mug", new(shelfX, CaravanFloorHeight + 1.58f, .6f));
        Placement placement = new(packedPoint, groundPosition, Radius: .25f);
        var mug = AddProp<StopForTheNightProp>(Toy.Mug(colour), SFTNPropName.Mug, HoldPosition.RightHand, placement, scale: 1.7f);
        mug.Add<Drink>(static drink =>
        {
            drink.numDrinksRequiredToConsume = 2;
            drink.color1 = Palette.Cocoa;
            drink.color2 = Palette.Straw;
        });
        return mug;
    }

    StopForTheNightProp AddStool(SceneObject caravan, Colour colour, float packedHeight, Vector3 groundPosition)
    {
        var packedPoint = AddAttachPoint(caravan, "Stool", new(.2f, CaravanFloorHeight + packedHeight, -.3f));
        Placement placement = new(packedPoint, groundPosition, Radius: .4f);
        var stool = AddProp<StopForTheNightProp>(Toy.Stool(colour), SFTNPropName.Stool, default, placement);
        stool.SittingPoint = stool.Object.AddAttachPoints()[0];
        // The seats are turned towards the fire.
        stool.SittingPoint.Transform.Rotation = Angle.Euler(0, groundPosition.X < firePosition.X ? 150 : 215, 0);
        return stool;
    }

    /// <summary>
    /// Extends the touch area of the upper stool to the lower one while it is packed, because the upper stool must be unpacked first.
    /// </summary>
    static void ExtendTouchAreaDown(StopForTheNightProp upperStool, float stoolHeight)
    {
        var below = upperStool.Object.AddChild("Below", new(0, -stoolHeight, 0));
        below.Add<BoxCollider>(static box =>
        {
            box.Centre = new(0, .5f, 0);
            box.Size = new(1.6f, 1.1f, 1.6f);
        });
        upperStool.MobileHomeAttachPoint.OnItemAttached += (_, _) => below.IsActive = true;
        upperStool.MobileHomeAttachPoint.OnItemDetached += (_, _) => below.IsActive = false;
    }

    void AddGuitar()
    {
        Placement placement = new(game.guitarCarAttachPoint, new(4.6f, 0, 1.4f), Radius: .4f);
        game.guitar = AddProp<StopForTheNightGuitar>(Toy.Guitar(), SFTNPropName.Guitar, HoldPosition.BothHands, placement, scale: 1.1f);
        // The collider protrudes, so that the player can grab the guitar while a figure plays it.
        var collider = game.guitar.Require<BoxCollider>();
        collider.Size = collider.Size with { Z = 1.1f };
    }

    /// <summary>Adds a prop, which is initially packed in the caravan.</summary>
    /// <param name="holdPosition">Hand or hands in which figures hold the prop.</param>
    T AddProp<T>(Toy design, SFTNPropName name, HoldPosition holdPosition, Placement placement, float scale = 1)
        where T : StopForTheNightProp, new()
    {
        var sceneObject = Add(design, scale: scale);
        sceneObject.IsActive = false;
        var component = sceneObject.Add<T>(prop =>
        {
            prop.PropName = name;
            prop.holdPosition = holdPosition;
            prop.MobileHomeAttachPoint = placement.PackedPoint;
            prop.GroundAttachPoint = AddMarker($"Place of {design.Name}", placement.GroundPosition, yaw: 0).Add<AttachPoint>();
            prop.Obstacle = AddObstacle(sceneObject, placement.Radius);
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
        controller.figs = [game.dulva, game.lorvo];
        controller.animals = [AddAnimal("bear", scale: 1.15f), AddAnimal("deer", scale: 1.1f), AddAnimal("fox", scale: 1.25f),
            AddAnimal("raccoon", scale: 1.2f)];
        foreach (var animal in controller.animals) animal.Object.IsActive = false;
    });

    StopForTheNightAnimal AddAnimal(string kind, float scale) =>
        Add(Toy.AnimalFigure(kind), scale: scale).AddFigure<StopForTheNightAnimal>();

    // The moon is behind the hills, so that its light does not reach the camp.
    void AddMoon() => Add("Full moon", new(10, 3.7f, 24)).AddRenderer(CampToys.FullMoon, new(6));

    void AddStars()
    {
        var sky = Add("Starry sky", new(-1.8f, 4.4f, 15));
        var template = CreateStarTemplate(sky);
        sky.Add<StopForTheNightStarrySky>(stars =>
        {
            stars.starTemplate = template;
            stars.box = new(15, 1.5f, 2);
            stars.numStars = 10;
            stars.aSource = sky.Add<SoundSource>();
            stars.starClip = Sound.GetClip(SFX.default_star_ping);
        });
    }

    StopForTheNightStar CreateStarTemplate(SceneObject sky)
    {
        var star = MakeTemplate(sky.AddChild("Star"));
        var renderer = star.Add<SpriteRenderer>();
        renderer.Texture = FireworkEffects.Star;
        renderer.Size = new(1.1f);
        renderer.FacesCamera = false;
        renderer.Colour = Palette.Milk.Mix(Palette.Sky, .35f);
        star.AddTouchArea(.8f);
        return star.Add<StopForTheNightStar>(nightLight => nightLight.visual = renderer);
    }
}
