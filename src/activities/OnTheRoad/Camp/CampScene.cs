using static Mobbi.OnTheRoad.StopForTheNightProp;

namespace Mobbi.OnTheRoad;

/// <summary>An indigo night between dark firs, and a cream caravan in the light of the fire.</summary>
sealed class CampScene : SubScene
{
    static readonly Vector3 fire = new(2.2f, 0, .4f);

    StopForTheNightSceneController game = null!;

    public override float ToySize => .58f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Night with { SunLight = new(.5f, .52f, .8f), Vignette = .35f, Stars = 0 };
        LookFrom(new(-.1f, 3.6f, -8.5f), new(-.1f, 1.6f, 1));
        Data.ambientLoop = Sound.Clip(SFX.or_night_forest_loop);
        game = AddController<StopForTheNightSceneController>();
        AddLandscape();
        AddFire();
        var caravan = AddCar();
        AddCampers();
        AddProps(caravan);
        AddAnimals();
        AddStars();
    }

    void AddLandscape()
    {
        (string Name, Colour Ground, Skyline Skyline, Toy Near)[] lands =
        [
            ("Firs", new(0x3E5A6E), Skyline.Firs(new(0x24385C), new(0x34507C)), Toy.Fir()),
            ("Lake", new(0x4A5A78), Skyline.Mountains(new(0x3A4A7C), new(0x53649A)), Toy.BareTree()),
            ("Mesas", new(0x6A5070), Skyline.Mesas(new(0x54406C), new(0x6C5488)), Toy.Cactus()),
        ];
        foreach (var land in lands)
        {
            var root = Add(land.Name);
            game.backgrounds.Add(root);
            Add(new LandBackdrop(Pattern.Plain(land.Ground), land.Skyline with { Height = .6f }) { Back = 24 }, parent: root.Transform);
            foreach (var (x, z, size) in ((float, float, float)[])[(-6.4f, 5.4f, 1.1f), (5.3f, 5, 1), (6.9f, 6.6f, 1.25f),
                (-7.6f, 7.4f, 1.3f)])
                Add(land.Near, new(x, 0, z), x * 20, size, root.Transform).WithTapResponse("sfx_leaves_rustle");
        }
    }

    void AddFire()
    {
        var hearth = Add(CampToys.Hearth, fire);
        game.campfireObstacle = Obstacle(hearth, 1);
        var campfire = game.campfire = hearth.Add<StopForTheNightFire>(it =>
        {
            // It is as high as somebody who sits beside it.
            var bed = hearth.AddChild("Bed of coals", new(0, .15f, 0), scale: 1.45f);
            it.flame = Add(new Flame { Range = 18 }, parent: bed.Transform).Require<Flicker>();
            it.smokeParticleSystem = Add(ParticleEffect.Smoke, new(0, 2.4f, .3f), parent: hearth.Transform).Require<ParticleSystem>();
            it.smokeParticleSystem.Speed = (1, 1.8f);
            it.smokeParticleSystem.Size = (.5f, 1);
            it.smokeParticleSystem.Model = null;
            it.smokeParticleSystem.Texture = ParticleArt.Glow;
            it.smokeParticleSystem.StartColours = [new(.75f, .75f, .95f, .3f)];
            it.potCookPoint = AddAttachPoint(hearth, "Hook", new(0, 1.25f, -.1f));
        });
        // Before it is lit, the coals say where it will be.
        Add("Embers", new(0, .5f, -.4f), parent: hearth.Transform).Add<Glow>(static glow =>
        {
            glow.Colour = Palette.Carrot;
            glow.Intensity = .5f;
            glow.Radius = 1.2f;
            glow.Range = 9;
        });
    }

    SceneObject AddCar()
    {
        var root = Add("Car", new(2, 0, 3.5f));
        var toy = Add(RoadCars.Red, yaw: 90, parent: root.Transform);
        toy.Spin(root);
        var car = game.car = root.Add<StopForTheNightCar>();
        var hitch = root.AddChild("Hitch", new(-3.5f * ToySize, 0, 0));
        var caravan = Add(CampToys.Caravan, new(-(CampToys.Front + .75f) * ToySize, 0, 0), 0, parent: hitch.Transform);
        car.trailerRotation = hitch.Add<StopForTheNIghtTrailerRotation>(it => it.carReference = root.Transform);
        caravan.AddChild("Lamp", new(-.3f, 3.6f, -.6f)).Add<Glow>(static lamp =>
        {
            lamp.Colour = Palette.Honey.Mix(Palette.Milk, .4f);
            lamp.Radius = 0;
            lamp.Range = 5;
        });
        Add(CampToys.Window, new(1.5f, 3.3f, 1.35f), 0, parent: caravan.Transform);
        caravan.AddChild("Cat", new(1.5f, 3.27f, 1.28f))
            .AddRenderer(new Portrait(Toy.Animal("cat")) { CloseUp = Joint.Head }.Take(), new(.95f));
        var shutter = Add(CampToys.Shutter, new(.88f, 3.3f, 1), 0, parent: caravan.Transform);
        shutter.Add<TappableWindowOrDoor>(it =>
        {
            it.swingingTransform = shutter.Transform;
            it.openRotation = new(0, 150, 0);
        });
        shutter.Add<StopForTheNightWindow>();
        var seats = toy.Points();
        foreach (var seat in seats) seat.Transform.Rotate(y: 40);
        game.dulva = AddCamper(Characters.Dulva, StopForTheNightTottle.StopForTheNightTottleId.Dulva, SFX.or_twinkle_twinkle, seats[0]);
        game.lorvo = AddCamper(Characters.Lorvo, StopForTheNightTottle.StopForTheNightTottleId.Lorvo,
            RoadSounds.Book["mus_strum_loop"], seats[1]);
        game.guitarCarAttachPoint = AddAttachPoint(toy, "Luggage rack", new(0, 2.3f, -2.4f), yaw: 90);
        game.pathPoints = [.. new[] { new Vector3(-8.5f, 0, 3), new(-5, 0, 2.7f), new(-2, 0, 3.1f),
            new(2, 0, 3.5f) }.Select(position => Mark("Way in", position))];
        return caravan;
    }

    StopForTheNightTottle AddCamper(Appearance appearance, StopForTheNightTottle.StopForTheNightTottleId id, string song, AttachPoint seat)
    {
        var body = Add(Toy.Person(appearance));
        body.Require<Animator>().Controller = FigureMoves.InBed;
        var agent = body.Add<SteeredAiAgent>(static it =>
        {
            it.AvoidDistance = 1.6f;
            it.AvoidBuffer = .35f;
            it.ArrivalThreshold = .4f;
        });
        var grip = body.WithGuitarGrip();
        return body.WithFigure<StopForTheNightTottle>(it =>
        {
            it.guitarHoldPoint = grip;
            it.tottleId = id;
            it.song = song;
            it.agent = agent;
            it.carAttachPoint = seat;
            // The bed is low: whoever is let go before it belongs there.
            it.dragHengHeight = 0;
        });
    }

    void AddCampers()
    {
        game.dulvaReachPoint = Mark("Dulva lands", new(-.3f, 0, 1.5f));
        game.lorvoReachPoint = Mark("Lorvo lands", new(.8f, 0, 2.1f));
    }

    void AddProps(SceneObject caravan)
    {
        const float Floor = CampToys.FloorHeight + .1f;
        game.bed = AddProp<StopForTheNightProp>(CampToys.Bed, SFTNPropName.Bed, default,
            AddAttachPoint(caravan, "On the roof", new(-.3f, CampToys.Height, .1f)), new(-2.45f, 0, .1f), 1.1f);
        game.dulva.bedAttachPoint = Pillow(-.97f);
        game.lorvo.bedAttachPoint = Pillow(.97f);
        var pot = game.campfire.pot = AddProp<StopForTheNightProp>(Toy.Pot(Palette.Poppy), SFTNPropName.Pot, HoldPosition.BothHands,
            AddAttachPoint(caravan, "Corner for the pot", new(1.9f, Floor, -.5f)), new(3.25f, 0, -.65f), .45f);
        const float Pile = 1.15f;
        var upperStool = Stool(Palette.Leaf, Pile, new(.35f, 0, .95f));
        game.items = [pot, Mug(Palette.Sky, -2.2f, new(-.2f, 0, -.3f)), Mug(Palette.Honey, -1, new(.65f, 0, -.8f)),
            upperStool, game.bottomStool = Stool(Palette.Plum, 0, new(3.85f, 0, .75f)), game.bed];

        // As long as they are packed, a finger on the lower stool takes the upper one.
        var below = upperStool.Object.AddChild("Below", new(0, -Pile, 0));
        below.Add<BoxCollider>(static box => (box.Centre, box.Size) = (new(0, .5f, 0), new(1.6f, 1.1f, 1.6f)));
        upperStool.MobileHomeAttachPoint.OnItemAttached += (_, _) => below.IsActive = true;
        upperStool.MobileHomeAttachPoint.OnItemDetached += (_, _) => below.IsActive = false;

        game.guitar = AddProp<StopForTheNightGuitar>(Toy.Guitar(), SFTNPropName.Guitar, HoldPosition.BothHands, game.guitarCarAttachPoint,
            new(4.6f, 0, 1.4f), .4f, 1.1f);
        // For fingers it stands out before whoever plays it.
        var shape = game.guitar.Require<BoxCollider>();
        shape.Size = shape.Size with { Z = 1.1f };

        StopForTheNightProp Mug(Colour colour, float shelf, Vector3 ground)
        {
            var mug = AddProp<StopForTheNightProp>(Toy.Mug(colour), SFTNPropName.Mug, HoldPosition.RightHand,
                AddAttachPoint(caravan, "Mug", new(shelf, Floor + 1.58f, .6f)), ground, .25f, 1.7f);
            mug.Add<Drink>(static drink =>
            {
                drink.numDrinksRequiredToConsume = 2;
                drink.color1 = Palette.Cocoa;
                drink.color2 = Palette.Straw;
            });
            return mug;
        }

        StopForTheNightProp Stool(Colour colour, float y, Vector3 ground)
        {
            var stool = AddProp<StopForTheNightProp>(Toy.Stool(colour), SFTNPropName.Stool, default,
                AddAttachPoint(caravan, "Stool", new(.2f, Floor + y, -.3f)), ground, .4f);
            stool.SittingPoint = stool.Object.Points()[0];
            stool.SittingPoint.Transform.Rotation = Angle.Euler(0, ground.X < fire.X ? 150 : 215, 0);
            return stool;
        }

        AttachPoint Pillow(float z)
        {
            var pillow = AddAttachPoint(game.bed.Object, "Place in bed", new(-.75f, .22f, z - .1f), yaw: 90);
            pillow.shouldTriggerSit = true;
            return pillow;
        }
    }

    T AddProp<T>(Toy design, SFTNPropName name, HoldPosition fits, AttachPoint packed, Vector3 ground, float radius,
        float size = 1) where T : StopForTheNightProp, new()
    {
        var sceneObject = Add(design, scale: size);
        sceneObject.IsActive = false;
        var prop = sceneObject.Add<T>(it =>
        {
            it.PropName = name;
            it.holdPosition = fits;
            it.MobileHomeAttachPoint = packed;
            it.GroundAttachPoint = Mark($"Place of {design.Name}", ground, yaw: 0).Add<AttachPoint>();
            it.Obstacle = Obstacle(sceneObject, radius);
            it.draggingPlane = new(0, 0, -.4f);
        });
        sceneObject.IsActive = true;
        return prop;
    }

    static AgentObstacle Obstacle(SceneObject sceneObject, float radius) => sceneObject.Add<AgentObstacle>(it => it.radius = radius);

    static AttachPoint AddAttachPoint(SceneObject parent, string name, Vector3 position, float yaw = 0) =>
        parent.AddChild(name, position, new(0, yaw, 0)).Add<AttachPoint>();

    void AddAnimals() => game.animals = Add("Wild animals", new(0, 0, 1.9f)).Add<StopForTheNightAnimalController>(it =>
    {
        it.figs = [game.dulva, game.lorvo];
        it.animals = [.. new[] { ("bear", 1.15f), ("deer", 1.1f), ("fox", 1.25f), ("raccoon", 1.2f) }.Select(kind =>
            Add(Toy.AnimalFigure(kind.Item1), scale: kind.Item2).WithFigure<StopForTheNightAnimal>())];
        foreach (var animal in it.animals) animal.Object.IsActive = false;
    });

    void AddStars()
    {
        // It rises behind the hills, where the camp itself is dark.
        Add("Full moon", new(10, 3.7f, 24)).AddRenderer(CampToys.FullMoon, new(6));
        var sky = Add("Starry sky", new(-1.8f, 4.4f, 15));
        var star = AddTemplate(sky.AddChild("Star"));
        var look = star.Add<SpriteRenderer>();
        look.Texture = FireworkEffects.Star;
        look.Size = new(1.1f);
        look.FacesCamera = false;
        look.Colour = Palette.Milk.Mix(Palette.Sky, .35f);
        star.Touchable(.8f);
        star.Add<StopForTheNightStar>(it => it.look = look);
        sky.Add<StopForTheNightStarrySky>(it =>
        {
            it.starTemplate = star.Require<StopForTheNightStar>();
            it.box = new(15, 1.5f, 2);
            it.numStars = 10;
            it.aSource = sky.Add<SoundSource>();
            it.starClip = Sound.Clip(SFX.default_star_ping);
        });
    }
}
