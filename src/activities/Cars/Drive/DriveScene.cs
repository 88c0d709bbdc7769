using Toybox.Toys.Effects;
using static Mobbi.Cars.CarSelector.DriverType;

namespace Mobbi.Cars;

/// <summary>A desert road in the golden evening: the child's car stays in the picture while mesas and cactuses scroll by.</summary>
sealed class DriveScene : SubScene
{
    /// <summary>The width of a tile of scenery: patterns and mesas repeat after it.</summary>
    const float Stretch = Skyline.Repeat / 2;

    /// <summary>Where the car stands at a station, and its nose there.</summary>
    const float Parked = -1.9f, Nose = Parked + 1.6f;

    static readonly Colour sand = new(0xEFB56A), paleSand = new(0xF8D08C), tarmac = new(0x8A7486);

    public override float ToySize => .5f;

    protected override void Build()
    {
        Stage.Mood = Moods.Golden;
        Data.cameraRef!.Position = new(0, 3, -11.2f);
        Data.gyroPivotRef!.Position = new(0, 1.95f, 2);
        var road = AddController<DB_SceneController>();
        road.parallaxScenery = Scenery();
        road.stationPosition = road.parallaxScenery.elements.StageMidgroundElements[1].Transform;
        road.car = Car();
        road.carDrivers = [Driver(RedRacer), Driver(BlueRacer), Driver(GroovyGranny), Driver(HipsterDad), Driver(BlueJacketMan)];
        road.fuelGauge = Add<Gauge>(name: "Fuel gauge");
        road.stations = [Mechanic(), Charger(), HotDogs(), Crossing()];
        foreach (var station in road.stations)
        {
            station.car = road.car;
            station.Transform.Parent = road.stationPosition;
        }
    }

    C_PanVan Car()
    {
        var van = Add<C_PanVan>(new(Parked, .04f, 0), name: "Car");
        var body = van.Object.Child("Body");
        van.anim = van.Object.With<C_PanVanAnim>();
        van.anim.animator = body.With<Animator>();
        van.anim.animator.Controller = DriveMoves.Car;
        van.rainbowBoost = body.Child("Rainbow").With<RainbowTrail>();
        van.rainbowBoost.length = 14;
        van.rainbowBoost.width = 2.4f;
        van.fartParticle = Add(Spray.Smoke, new(-1.6f, .4f, 0), parent: body.Transform).Get<ParticleSystem>()!;
        var (carBase, carTop) = (CarSelector.GetPlayerDefinedCar().Base, CarSelector.GetPlayerDefinedCar().Top);
        van.SetParts(new(carBase, carTop));
        return van;
    }

    DB_CarDriver Driver(CarSelector.DriverType type)
    {
        var driver = Person<DB_CarDriver>(CarDrivers.All[type], default, 0);
        driver.type = type;
        return driver;
    }

    T Person<T>(Look look, Vector3 at, float yaw) where T : C_Human, new()
    {
        var toy = Add(Toy.RoundPerson(look), at, yaw);
        toy.Get<Animator>()!.Controller = DriveMoves.Person;
        toy.With<PersonVoice>();
        var person = toy.With<T>();
        person.head = toy.WithHead<MobbiCharacterHead>();
        person.head.eatingParticles = toy.WithCrumbs();
        person.face = toy.WithFace<MobbiHumanFace>();
        person.holdProp = toy.Find(Hold.BothHands)!.Transform;
        return person;
    }

    T Station<T>(Look look, Vector3 at, float yaw) where T : DB_Station, new()
    {
        var station = Add<T>(name: typeof(T).Name);
        station.attendant = Person<C_Human>(look, at, yaw);
        station.attendant.Transform.Parent = station.Transform;
        station.origin = Mark(station, "Origin", at, yaw);
        return station;
    }

    static Transform Mark(DB_Station station, string name, Vector3 at, float yaw = 0) => station.Object.Child(name, at, new(0, yaw, 0)).Transform;

    DB_Station Mechanic()
    {
        var station = Station<DB_StationMechanic>(Folk.Mechanic, new(1.3f, 0, 2), 200);
        station.fixMark = Mark(station, "At the wheel", new(Nose + .35f, 0, -1.35f));
        station.turnMark = Mark(station, "Front wheel", new(Nose - .75f, 0, -.7f));
        var on = station.Transform;
        Add(DriveModels.ToolWall, new(2.6f, 0, 3.4f), parent: on).Answers("hammer");
        Add(DriveModels.Tyres, new(3.9f, 0, 2.4f), parent: on).Answers("bounce");
        Add(Toy.ToolBox(Palette.Poppy), new(2.3f, 0, 2.3f), parent: on).Answers("toolbox");
        return station;
    }

    DB_Station Charger()
    {
        var station = Station<DB_StationFuel>(Folk.Scientist, new(1, 0, 2), 200);
        station.stepsToComplete = 1;
        station.startMark = Mark(station, "At the nose", new(Nose + .95f, 0, 0));
        var post = Add(DriveModels.ChargingPost, new(2.4f, 0, 2.8f), parent: station.Transform);
        post.Answers("electric");
        var nozzle = Add(DriveModels.Nozzle, parent: station.attendant.holdProp);
        station.hose = nozzle.Child("Hose end", new(0, -.1f, -.3f)).With<LineRenderer>(line =>
        {
            line.IsRound = true;
            line.Colour = new Colour(0x3A4166);
        }).Object.With<BezierHose>(hose => hose.hoseAnchor = post.Child("Socket", new(.9f, 1.5f, -.2f), new(0, 180, 0)).Transform);
        return station;
    }

    DB_Station HotDogs()
    {
        var station = Station<DB_StationFood>(Folk.Cook, new(2, 0, 3), 195);
        station.stepsToComplete = 1;
        var on = station.Transform;
        var cart = Add(DriveModels.HotDogCart, new(2, 0, 2.1f), parent: on);
        cart.Answers("knock");
        station.hotdog = Add(Toy.HotDog(), new(.9f, DriveModels.CounterHigh + .2f, -.1f), parent: cart.Transform, scale: 1.5f).With<C_Food>();
        station.hotdog.skinColor = Palette.Straw;
        station.hotdog.pulpColor = Palette.Poppy;
        Add(DriveModels.Parasol, new(3.1f, 1.5f, 2.9f), parent: on).With<SpinningParasol>().spinClips = "ParasolSpin";
        return station;
    }

    DB_Station Crossing()
    {
        var station = Station<DB_StationStopSign>(Folk.Guard, new(1.2f, 0, 2), 195);
        var on = station.Transform;
        var pole = Add(DriveModels.Pole, new(0, -1, 0), parent: station.attendant.Object.Find(Hold.RightHand)!.Transform);
        station.stopSign = pole.With<C_StopSign>();
        station.stopSign.signMesh = pole.Child("Upright", new(0, 3.9f, 0), new(-90, 0, 0)).Child("Board").Transform;
        Add(DriveModels.Lollipop, parent: station.stopSign.signMesh).Transform.LocalAngles = new(90, 0, 0);
        station.readyToCross = Mark(station, "Far kerb", new(2.4f, 0, 1.9f), 180);
        station.crossed = Mark(station, "Near kerb", new(2.4f, 0, -2), 180);
        station.leave = Mark(station, "Away", new(9, 0, -2.4f));
        station.crossers = [Dog("pug", on)];
        Add(DriveModels.PawSign, new(3.6f, 0, 2.8f), parent: on).Answers("spring_wobble");
        return station;
    }

    DB_Pug Dog(string species, Transform on)
    {
        var toy = Add(Toy.Animal(species), parent: on);
        var dog = toy.With<DB_Pug>();
        dog.anim = toy.Get<Animator>()!;
        return dog;
    }

    ParallaxingController Scenery()
    {
        var scenery = Add<ParallaxingController>(name: "Scenery");
        scenery.activeSceneCheckObject = Data;
        scenery.SetSpeed(0);
        var layers = scenery.elements;
        layers.GeneralParallaxMultiplier = .12f;
        layers.ElementSpriteWidth = Stretch;
        layers.MaxZDepth = 11;
        layers.StageMidgroundLayer = Add("Road").Transform;
        layers.StageMidgroundElements = layers.StageMidgroundLayer.Object.AddTiles(Stretch, Road);
        layers.BackgroundLayer = Add("Mesas", new(0, 0, 8.5f)).Transform;
        layers.BackgroundElements = layers.BackgroundLayer.Object.AddTiles(Stretch, (tile, _) =>
            Add(Skyline.Mesas(new(0xE08A5C), new(0xD88C90)) with { Wide = Skyline.Repeat, Height = .85f }, parent: tile.Transform));
        return scenery;
    }

    void Road(ParallaxingElement tile, int number)
    {
        var on = tile.Transform;
        Add(new Flooring(Pattern.Strewn(sand, paleSand)) { Wide = Skyline.Repeat, Front = -12, Back = 17, IsSolid = false }, parent: on);
        on.Object.Show("Tarmac", Flats.Draw(static builder =>
        {
            builder.Paint = tarmac.Shine(.15f);
            builder.Box(new(Stretch + .2f, .08f, 3.4f), .03f);
            builder.Paint = Palette.Milk.Shine(.15f);
            for (float x = 1 - Stretch / 2; x < Stretch / 2; x += 2)
                using (builder.At(x, .04f, -1.3f)) builder.Box(new(1, .02f, .12f), .01f, 1);
        }));
    }
}
