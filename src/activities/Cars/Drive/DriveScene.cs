using Toybox.Toys.Effects;
using Toybox.Toys.Thoughts;
using static Mobbi.Cars.CarSelector.DriverType;

namespace Mobbi.Cars;

/// <summary>Sub-scene of a desert road in the evening, where the player's own car is served at four roadside stations.</summary>
sealed class DriveScene : SubScene
{
    /// <summary>X coordinate of the car.</summary>
    const float CarX = -1.9f;

    /// <summary>X coordinate of the car's front end.</summary>
    const float NoseX = CarX + 1.45f;

    /// <summary>Layer of the gull's colliders, with which its droppings do not collide.</summary>
    const int GullLayer = 20;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Golden;
        ViewSettings.musicLoop = CarsSounds.GetMusic("road");
        ViewSettings.ambientLoop = DriveSounds.Book.GetClip("dusk");
        ViewSettings.cameraRef.Position = new(0, 2.7f, -9.2f);
        ViewSettings.gyroPivotRef.Position = new(0, 1.75f, 2);
        ViewSettings.fourToThreeScreenCamOffset = 2.6f;
        var desert = new DesertRoad(this, ViewSettings, AddLens());
        var controller = AddController<DB_SceneController>();
        controller.parallaxScenery = desert.Scenery;
        controller.stationPosition = desert.StationGround;
        controller.car = AddCar();
        controller.carDrivers =
            [AddDriver(RedRacer), AddDriver(BlueRacer), AddDriver(GroovyGranny), AddDriver(HipsterDad), AddDriver(BlueJacketMan)];
        controller.fuelGauge = Add<BatteryGauge>(name: "Fuel gauge");
        controller.stations = [AddMechanic(), AddCharger(), AddHotDogs(), AddCrossing()];
        foreach (var station in controller.stations)
        {
            station.car = controller.car;
            station.Transform.Parent = desert.StationGround;
        }
        AddOstrich();
        AddGull();
    }

    C_PanVan AddCar()
    {
        var van = Add<C_PanVan>(new(CarX, .04f, 0), name: "Car");
        var body = van.Object.AddChild("Body");
        van.anim = van.Add<C_PanVanAnim>();
        var animator = body.Add<Animator>();
        animator.Controller = DriveAnimators.Car;
        van.anim.animator = animator;
        AddEffects(van, body);
        van.thoughtBubble = Add("Thought").AddThoughtBubble<PictureBubble>(width: 1.7f, cloudOffset: new(1.3f, .85f));
        var (_, carBase, carTop) = CarSelector.GetPlayerDefinedCar();
        van.SetParts(new(carBase, carTop));
        van.Add<PhysicsBody>().IsDynamic = false;
        AddDirt(van, body);
        return van;
    }

    void AddEffects(C_PanVan van, SceneObject body)
    {
        van.rainbowBoost = body.AddChild("Rainbow").Add<RainbowTrail>();
        van.rainbowBoost.length = 12;
        van.rainbowBoost.width = 2.2f;
        van.fartParticle = AddCloud(body, new(-1.5f, .45f, 0), [Palette.Lime, Palette.Lime.Mix(Palette.Honey, .5f)]);
        van.wheelDustParticles = [AddWheelDust(body)];
    }

    void AddDirt(C_PanVan van, SceneObject body)
    {
        var dirt = van.Add<DB_DirtyCar>();
        dirt.fliesParticleSystem = AddFlies(body);
        Entering += () => dirt.SetDirtLevel(0);
    }

    ParticleSystem AddWheelDust(SceneObject body)
    {
        var dust = AddCloud(body, new(-1.2f, .1f, -.5f), [new Colour(0xF8D8A4), new Colour(0xE8B878)]);
        dust.Loops = true;
        dust.Rate = 7;
        dust.Size = (.25f, .6f);
        dust.Speed = (1.5f, 3);
        return dust;
    }

    /// <summary>Adds a particle system for a short burst of smoke that blows backwards.</summary>
    ParticleSystem AddCloud(SceneObject parent, Vector3 position, RgbaColour[] colours)
    {
        var cloud = Add(ParticleEffect.Smoke, position, parent: parent.Transform).Require<ParticleSystem>();
        cloud.Transform.LocalEulerAngles = new(-20, -90, 0);
        cloud.StartColourChoices = colours;
        cloud.PlaysOnStart = false;
        cloud.Loops = false;
        cloud.Duration = .8f;
        cloud.Rate = 24;
        cloud.Shape = EmissionShape.Cone(angle: 24, radius: .1f);
        cloud.Speed = (3, 7);
        cloud.Drag = 1.6f;
        cloud.Size = (.8f, 1.7f);
        cloud.Lifetime = (.8f, 1.2f);
        return cloud;
    }

    ParticleSystem AddFlies(SceneObject parent)
    {
        var flies = Add(ParticleEffect.Sparkles, new(0, 1.7f, 0), parent: parent.Transform).Require<ParticleSystem>();
        flies.PlaysOnStart = false;
        flies.Model = ParticleArt.Crumb;
        flies.StartColourChoices = [Palette.Night];
        flies.Rate = 7;
        flies.Size = (.12f, .17f);
        flies.Speed = .4f;
        flies.Wander = 3;
        flies.Lifetime = (1.2f, 2);
        return flies;
    }

    DB_CarDriver AddDriver(CarSelector.DriverType type)
    {
        var driver = AddPerson<DB_CarDriver>(CarDrivers.All[type], position: default, yaw: 0);
        driver.type = type;
        // While idle, the driver does not look past the side of the camera, so that the face stays visible.
        driver.head.lookRangeMin = driver.head.lookRangeMin with { X = 1 };
        foreach (var collider in driver.Object.GetAllInChildren<Collider>()) collider.IsTrigger = true;
        return driver;
    }

    T AddPerson<T>(Appearance appearance, Vector3 position, float yaw) where T : C_Human, new()
    {
        var toy = Add(Toy.RoundPerson(appearance), position, yaw);
        toy.Require<Animator>().Controller = DriveAnimators.Person;
        toy.Add<PersonSounds>();
        var person = toy.Add<T>();
        person.head = toy.AddHeadController<MobbiCharacterHead>();
        person.head.eatingParticles = toy.AddCrumbs();
        person.face = toy.AddFaceController<MobbiHumanFace>();
        person.holdProp = toy.Require(HoldSockets.BothHands).Transform;
        return person;
    }

    /// <summary>
    /// Adds a roadside station with its attendant. All positions are relative to the sub-scene while the car is at the station.
    /// </summary>
    /// <param name="wish">Picture in the driver's thought bubble when the station is needed.</param>
    T AddStation<T>(Appearance appearance, Vector3 position, Texture wish) where T : DB_Station, new()
    {
        var station = Add<T>(name: typeof(T).Name);
        station.attendant = AddPerson<C_Human>(appearance, position, yaw: 200);
        station.attendant.Transform.Parent = station.Transform;
        station.origin = AddMark(station, "Origin", position, yaw: 200);
        station.wishPicture = wish;
        return station;
    }

    static Transform AddMark(DB_Station station, string name, Vector3 position, float yaw = 0) =>
        station.Object.AddChild(name, position, new(0, yaw, 0)).Transform;

    static Transform GetRightHand(DB_Station station) => station.attendant.Object.Require(HoldSockets.RightHand).Transform;

    TapResponse AddProp(DB_Station station, Toy toy, Vector3 position, string sound, float yaw = 0, float scale = 1) =>
        Add(toy, position, yaw, scale, station.Transform).AddTapResponse(sound);

    DB_Station AddMechanic()
    {
        var picture = new Portrait(DriveModels.FlatTyre) { Yaw = 0, Pitch = 0 }.CreateTexture();
        var station = AddStation<DB_StationMechanic>(Characters.Mechanic, new(.9f, 0, 1.9f), picture);
        station.fixMark = AddMark(station, "At the wheel", new(NoseX + .3f, 0, -1.35f));
        station.turnMark = AddMark(station, "Front wheel", new(NoseX - .75f, 0, -2.7f));
        Add(Toy.Spanner(), new(0, -.5f, 0), scale: .8f, parent: GetRightHand(station));
        AddProp(station, DriveModels.ToolWall, new(2.5f, 0, 3), sound: "knock", scale: 1.15f);
        var largeSpanner = AddProp(station, Toy.Spanner(Palette.Poppy), new(2.9f, 2.36f, 2.85f), sound: "spanner", scale: 1.3f);
        largeSpanner.Transform.LocalEulerAngles = new(0, 0, 90);
        AddProp(station, Toy.Hammer(), new(2, .9f, 2.85f), sound: "hammer");
        AddProp(station, Toy.Spanner(Palette.Honey), new(2.55f, .85f, 2.85f), sound: "spanner");
        AddProp(station, Toy.Saw(), new(3.1f, .95f, 2.85f), sound: "saw");
        AddProp(station, DriveModels.Tyres, new(3.75f, 0, 2.1f), sound: "bounce", scale: 1.1f);
        AddProp(station, Toy.ToolBox(Palette.Poppy), new(2.1f, 0, 2.1f), sound: "toolbox", yaw: 12);
        return station;
    }

    DB_Station AddCharger()
    {
        var picture = new Portrait(Toy.Battery()) { Yaw = 0 }.CreateTexture();
        var station = AddStation<DB_StationFuel>(Characters.RecyclingWorker, new(.95f, 0, 1.9f), picture);
        station.stepsToComplete = 1;
        station.turnMark = AddMark(station, "Past the nose", new(NoseX - .9f, 0, -.7f));
        var post = Add(DriveModels.ChargingPost, new(2.5f, 0, 2.4f), yaw: 8, scale: 1.15f, station.Transform);
        post.AddTapResponse(sound: "electric");
        var hoseEnd = Add(DriveModels.Nozzle, parent: station.attendant.holdProp).AddChild("Hose end", new(0, -.1f, -.3f));
        var socket = post.AddChild("Socket", new(-.8f, 1.5f, 0), new(0, -90, 0)).Transform;
        station.hose = hoseEnd.AddHose<BezierHose>(socket, new(0x3A4166), static cable => cable.bend = .3f);
        return station;
    }

    DB_Station AddHotDogs()
    {
        var picture = new Portrait(Toy.HotDog()) { Yaw = 20 }.CreateTexture();
        var station = AddStation<DB_StationFood>(Characters.Cook, new(1.9f, .3f, 2.6f), picture);
        station.stepsToComplete = 1;
        var cart = Add(DriveModels.HotDogCart, new(1.9f, 0, 1.85f), scale: 1.1f, parent: station.Transform);
        cart.AddTapResponse(sound: "knock");
        Vector3 hotDogPosition = new(-.5f, DriveModels.CounterHeight + .12f, -.35f);
        station.hotdog = Add(Toy.HotDog(), hotDogPosition, scale: 1.5f, parent: cart.Transform).Add<C_Food>();
        station.hotdog.skinColor = Palette.Straw;
        station.hotdog.pulpColor = Palette.Poppy;
        station.attendant.floorLevel = .3f;
        var parasol = Add(DriveModels.Parasol, new(2.5f, 2, 2.9f), scale: 1.1f, parent: station.Transform);
        parasol.Add<SpinningParasol>().spinClips = "ParasolSpin";
        Add(Toy.HotDog(), new(0, 1.15f, 0), scale: 4, parent: parasol.Transform);
        return station;
    }

    DB_Station AddCrossing()
    {
        // At the crossing, the car stops about two units before the usual position.
        const float StopOffset = -1.95f;
        const float CrossingX = 2.3f + StopOffset;
        var picture = new Portrait(DriveModels.StopSignBoard) { Yaw = 0, Pitch = 0 }.CreateTexture();
        var station = AddStation<DB_StationStopSign>(Characters.Guard, new(1 + StopOffset, 0, 1.9f), picture);
        station.stopSign = AddStopSign(station);
        station.Object.AddModel("Stripes", DriveModels.CrossingStripes, new(CrossingX, .045f, 0));
        station.readyToCross = AddMark(station, "Kerb", new(CrossingX, 0, 2), yaw: 180);
        station.crossed = AddMark(station, "Across", new(CrossingX, 0, -2.1f), yaw: 180);
        station.leave = AddMark(station, "Away", new(CrossingX + 8, 0, -2.4f));
        station.crossers = [AddDog("pug", station), AddDog("dalmatian", station), AddDog("puppy", station)];
        AddProp(station, DriveModels.PawSign, new(3.6f + StopOffset, 0, 2.3f), sound: "spring_wobble");
        return station;
    }

    /// <summary>Adds a stop sign to the right hand of the guard at a crossing.</summary>
    C_StopSign AddStopSign(DB_Station station)
    {
        const float BoardHeight = 3.9f;
        var pole = Add(DriveModels.StopSignPole, new(0, -1.1f, .1f), yaw: 180, parent: GetRightHand(station));
        var sign = pole.Add<C_StopSign>();
        sign.signMesh = pole.AddChild("Upright", new(0, BoardHeight, 0), new(-90, 0, 0)).AddChild("Board").Transform;
        Add(DriveModels.StopSignBoard, parent: sign.signMesh).Transform.LocalEulerAngles = new(90, 0, 0);
        var wind = AddCloud(pole, new(0, BoardHeight, -.3f), [Palette.Milk]);
        wind.Loops = true;
        wind.Size = (.15f, .35f);
        wind.Speed = (1, 2.5f);
        sign.windParticles = [wind];
        return sign;
    }

    DB_Pug AddDog(string species, DB_Station station)
    {
        var toy = Add(Toy.Animal(species), scale: 1.15f, parent: station.Transform);
        var dog = toy.Add<DB_Pug>();
        dog.anim = toy.Require<Animator>();
        return dog;
    }

    DB_MudSplatterUI AddLens()
    {
        Vector2[] positions =
            [new(-620, 330), new(-140, 400), new(330, 300), new(720, 90), new(480, -290), new(-60, -400), new(-680, -330)];
        var canvas = AddCanvas("Lens", new(2048, 1152), distance: 2);
        var lens = canvas.Add<DB_MudSplatterUI>();
        lens.mudSplatterSprites = [.. positions.Select(AddSplat)];
        Leaving += lens.HideMudSplatterUI;
        return lens;

        UiImage AddSplat(Vector2 position, int index)
        {
            var splat = canvas.Rect.AddImage("Mud", SplatPictures.All[index % SplatPictures.All.Count], new(400), position);
            // The colour is brighter than mud, because the splat textures darken it.
            splat.Colour = new Colour(0xC89C60);
            splat.ReceivesTouches = false;
            return splat;
        }
    }

    /// <summary>Adds an ostrich that repeatedly overtakes the car.</summary>
    void AddOstrich()
    {
        var ostrich = Add(Toy.Animal("ostrich"), new(0, 0, 4.3f), yaw: 90, scale: 1.7f);
        ostrich.AddTapResponse(sound: "vo_ostrich");
        ostrich.Require<Animator>().SetFloat("walkSpeed", 5);
        var race = ostrich.Add<ScreenCrosser>();
        race.transitionData = ViewSettings;
        race.direction = ScreenCrosser.Direction.RIGHT;
        race.timeBetweenAppearances = 7;
        race.timeToMoveAcrossScreen = 9;
        race.overshootAmount = 2;
    }

    void AddGull()
    {
        var gull = Add(FlyingPrefabs.Seagull, new(0, 3.5f, 0));
        foreach (var collider in gull.GetAllInChildren<Collider>(includeInactive: true)) collider.Object.Layer = GullLayer;
        var flight = gull.Require<ScreenCrossingSeagull>();
        flight.transitionData = ViewSettings;
        flight.timeBetweenAppearances = 15;
        var dropping = flight.poopParticles!;
        dropping.Bursts.Clear();
        dropping.Bursts.Add(new(0, 1));
        dropping.Size = .35f;
        dropping.Lifetime = 3;
        dropping.CollisionLayers = 1;
        var splat = AddSplatPrefab();
        dropping.Add<DB_DirtyCarPoopParticle>().poopSplatParticle = splat;
    }

    /// <summary>Adds the inactive prefab of the splat that a bird dropping leaves.</summary>
    SceneObject AddSplatPrefab()
    {
        var splat = Add("Splat");
        splat.IsActive = false;
        splat.Add<ParticleSystem>(static system =>
        {
            system.Texture = SplatPictures.White;
            system.LiesFlat = true;
            system.DestroysObject = true;
            system.Loops = false;
            system.SimulatesInWorld = false;
            system.Rate = 0;
            system.Bursts.Add(new(0, 1));
            system.Speed = 0;
            system.Size = 1.1f;
            system.Lifetime = 8;
        });
        return splat;
    }
}
