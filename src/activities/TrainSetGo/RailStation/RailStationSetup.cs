using Mobbi.AttachPoints;
using Mobbi.Effects;
using Toybox.Toys.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Builds the railway station in the late afternoon. The luggage stands on the left, and figures wait on the right, in front of the train
/// and the station building with its clock.
/// </summary>
static class RailStationSetup
{
    // Z coordinate at which luggage stands and falls.
    const float LuggageZ = -1.5f;

    // Maximum z coordinate of the figures. It is far enough in front of the train not to hide its seats.
    const float BackZ = .9f;

    // Minimum z coordinate of the figures.
    const float FrontZ = .1f;

    // Physics layer of the luggage, which only collides with other luggage and its own floor, and not with figures.
    const int LuggageLayer = 20;

    static readonly Appearance porter = Characters.Bexter with
    {
        Name = "Porter",
        Girth = 1.1f,
        Face = Face.Happy,
        Hat = Caps.Peaked,
        HatColour = Palette.Ocean,
        Garment = Garment.Suit,
        ClothColour = Palette.Ocean,
        TrimColour = Palette.Honey,
        TrouserColour = Palette.Night,
        Badge = Badge.Buttons,
    };

    // The traveller has no brimmed hat, which would touch the luggage.
    static readonly Appearance traveller =
        Characters.Rulla with { Name = "Traveller", BackAccessory = BackAccessory.Rucksack, BackAccessoryColour = Palette.Poppy };

    static readonly Toy paving =
        Paving.CreatePaving(CreateTerracotta(.34f), CreateTerracotta(.42f), rowsBehindTrack: 2, rowsInFront: 8, halfLength: 12);

    public static void Build(StationGround ground)
    {
        ground.Focus.LocalPosition = new(-.6f, 3.9f, 5);
        ground.SetLens(new(28, 7));
        AddSurroundings(ground);
        ground.AddController<SceneController_RAIL>(station =>
        {
            station.music = "switchto_scene02_music";
            station.stationClock = AddStationHouse(ground, new(8.6f, 0, 13.5f));
            station.stationClock.OnClockSpin += station.HandleClockSpin;
            AddBench(ground, station, new(8.2f, 0, 2.2f));
            station.propTower = AddTower(ground, station);
            station.propTower.OnActivityComplete += station.HandleActivityComplete;
            station.confetti = ground.AddConfetti();
            var hen = ground.AddPet<ChickenTottle_TSG>("hen", new(3.8f, 0, -.9f), yaw: 200, scale: .9f);
            // The first figure of the list gets tired and goes to the bench.
            station.trainStopTottles =
            [
                ground.AddFigure(Characters.Grandmother with { Name = "Dozer" }, new(5.1f, 0, BackZ), yaw: 170),
                ground.AddFigure(Characters.Ismera, new(2.1f, 0, .75f), yaw: 188),
                ground.AddFigure<TSG_Tottle>(Characters.Ekwa, new(.5f, 0, .6f), yaw: 172, girl => girl.pets = [hen]),
                station.propTower.passenger,
                station.propTower.worker,
            ];
            station.backDragBoundary = ground.AddPoint("Back", new(0, 0, BackZ));
            station.frontDragBoundary = ground.AddPoint("Front", new(0, 0, FrontZ));
            // The platform ends before the bench.
            station.platformEnds = (-9.4f, 5.7f);
            // The walkable area is wide enough for figures to leave the screen.
            station.agentBounds.width = 36;
        });
    }

    static Colour CreateTerracotta(float milk) => Palette.Carrot.Mix(Palette.Cocoa, .3f).Mix(Palette.Milk, milk);

    static void AddSurroundings(StationGround ground)
    {
        ground.Add(paving);
        // Sunny houses form a background against which the luggage stands out.
        AddHouse(ground, x: -15, walls: Palette.Carrot, roof: Palette.Poppy);
        AddHouse(ground, x: -9.4f, walls: Palette.Honey, roof: Palette.Carrot);
        AddHouse(ground, x: -3.8f, walls: Palette.Straw, roof: Palette.Poppy);
        ground.Add(Toy.LampPost(), new(-1.85f, 0, 9.6f), scale: 1.05f).AddTapResponse(sound: "sfx_tsg_lamp_ding");
        ground.Add(Toy.FlowerTub(Palette.Lagoon), new(-8.6f, 0, -3), scale: .8f).AddTapResponse(sound: "sfx_leaves_rustle");
        var bale = ground.Add(Toy.HayRoll(radius: .8f), new(-10.7f, 0, 3.4f), yaw: 15, name: "Hay bale");
        bale.AddTapResponse(sound: "").Tapped += bale.Add<HayBale>().PlaySound;
    }

    static void AddHouse(StationGround ground, float x, Colour walls, Colour roof)
    {
        var house = Toy.TownHouse(walls.Mix(Palette.Milk, .58f), roof.Mix(Palette.Milk, .45f), Palette.Straw);
        ground.Add(house, new(x, 0, 27), scale: 1.35f).AddTapResponse(sound: "sfx_tsg_door_knock", movement: "Pulse");
    }

    static TrainStationClock_RAIL AddStationHouse(StationGround ground, Vector3 position)
    {
        const float Size = 1.6f;
        const float WallZ = -4.2f;
        ground.Add(Toy.StationHouse(), position, scale: Size).AddTapResponse(sound: "sfx_tsg_door_knock");
        ground.Add(Toy.Animal("cat"), position + new Vector3(-7.1f, 6.6f, -.8f), yaw: 215, scale: .9f).AddTapResponse(sound: "vo_cat_meow");
        ground.Add(Toy.Animal("robin"), position + new Vector3(-5.6f, 6.6f, -.8f), yaw: 140, scale: .8f)
            .AddTapResponse(sound: "vo_bird_tweet");
        var board = ground.Add(RailStationShapes.Timetable, position + new Vector3(-3.9f, 4.7f, WallZ));
        board.AddTapResponse(sound: "").Tapped += board.Add<Timetable>().PlaySound;
        var face = ground.Add(RailStationShapes.Clock, position + new Vector3(0, 6.5f, WallZ - .7f), yaw: 180);
        var hands = face.AddChild("Hands");
        return face.Add<TrainStationClock_RAIL>(clock =>
        {
            clock.handsParent = hands.Transform;
            clock.hourHand = hands.AddPart("Hour hand", RailStationShapes.HourHand, new(0, 0, .15f)).Transform;
            clock.minuteHand = hands.AddPart("Minute hand", RailStationShapes.MinuteHand, new(0, 0, .25f)).Transform;
        });
    }

    // Adds the bench with its seat for a sleeping figure, and the newspaper on the bench.
    static void AddBench(StationGround ground, SceneController_RAIL station, Vector3 position)
    {
        const float SeatHeight = .8f;
        var bench = ground.Add(Toy.Bench(), position).AddTapResponse(sound: "sfx_wood_knock", movement: "Pulse");
        // The seat is not a child of the bench, so that tapping the bench does not shake the figure.
        station.benchSitPoint = ground.AddSeat("Bench seat", position + new Vector3(.8f, SeatHeight, -.06f));
        station.snores = ground.Add(Snoring.SleepLetters, position + new Vector3(.6f, 2.9f, -.7f)).Require<ParticleSystem>();
        station.newspaper = AddNewspaper(ground, position + new Vector3(-.75f, SeatHeight + .05f, -.2f));
        bench.Tapped += station.newspaper.Reset;
    }

    static Newspaper_RAIL AddNewspaper(StationGround ground, Vector3 position)
    {
        var paper = ground.AddPoint("Newspaper", position, yaw: 180).Object;
        paper.WithBoxCollider(new(2, 1.4f, .6f), new(0, .65f, 0));
        return paper.Add<Newspaper_RAIL>(prop =>
        {
            prop.visual = RailStationShapes.Newspaper.Instantiate(paper.Transform);
            prop.armOffset = new(0, -.6f, .15f);
            prop.draggingPlane = new(0, 0, FrontZ - .7f);
            prop.dragRotation = new(0, 180, 0);
        });
    }

    static PropTowerController AddTower(StationGround ground, SceneController_RAIL station)
    {
        AddLuggageFloor(ground);
        return ground.Object.AddChild("Luggage tower").Add<PropTowerController>(tower =>
        {
            tower.propPrefabs = [.. Luggage.All.Select(piece => AddLuggage(ground, piece.Toy, piece.Size))];
            tower.wobbleCurve = new((0, 0), (.1f, 1.3f), (.27f, -1.1f), (.43f, .8f), (.58f, -1.4f), (.75f, 1.2f), (.9f, -.9f), (1, 0));
            tower.station = station;
            tower.spawnPoint = ground.AddPoint("Luggage comes from", new(-15.8f, 0, -.6f));
            tower.dropPoint = ground.AddPoint("Tower", new(-5.6f, 0, LuggageZ));
            tower.tottleStartPoint = ground.AddPoint("Passenger comes from", new(-16, 0, FrontZ), yaw: 90);
            tower.tottleTargetPoint = ground.AddPoint("Passenger stops", new(-7.7f, 0, -.6f));
            tower.workerStartPoint = ground.AddPoint("Worker comes from", new(-16, 0, 1.8f), yaw: 90);
            tower.workerTargetPoint = ground.AddPoint("Worker waits", new(-1.5f, 0, BackZ));
            tower.passenger = ground.AddFigure(traveller, tower.tottleStartPoint.LocalPosition, yaw: 90);
            tower.worker = ground.AddFigure(porter, new(-1.3f, 0, .25f));
            tower.particleSystemGroup = AddSparkles(ground);
        });
    }

    // Adds the invisible floor collider on which luggage falls. Luggage collides only with objects on its own layer.
    static void AddLuggageFloor(StationGround ground)
    {
        const int LayerCount = 32;
        var floor = ground.Object.AddChild("Floor for luggage", new(0, -2, LuggageZ));
        floor.Layer = LuggageLayer;
        floor.Add<BoxCollider>(box => box.Size = new(40, 4, 20));
        for (int layer = 0; layer < LayerCount; layer++) Physics.IgnoreLayers(LuggageLayer, layer, layer != LuggageLayer);
    }

    static WobblingTowerProp AddLuggage(StationGround ground, Toy toy, Vector3 size)
    {
        var piece = ground.Object.AddChild(toy.Name);
        piece.IsActive = false;
        piece.Layer = LuggageLayer;
        piece.WithBoxCollider(size, new(0, size.Y / 2, 0)).Require<BoxCollider>().Bounciness = .2f;
        piece.Add<PhysicsBody>(body => body.IsDynamic = false).AngularDrag = 1;
        var luggage = piece.Add<WobblingTowerProp>(prop =>
        {
            prop.visual = toy.Instantiate(piece.Transform);
            prop.towerAttachPoint = piece.AddChild("Lid", new(0, size.Y, 0)).Add<AttachPoint>();
            prop.draggingPlane = new(0, 0, LuggageZ);
            prop.dragRotation = new(0, 195, 0);
            prop.returnToOrigin = false;
            prop.armOffset = new(0, -.55f, size.Z / 2 + .1f);
            // The luggage stays right of the flowers, which would hide it and receive its touches.
            prop.allowedBounds = new(ground.Centre.PointToWorld(new(-6.8f, -.3f, LuggageZ - .6f)),
                ground.Centre.PointToWorld(new(5.5f, 9, LuggageZ + .6f)));
        });
        piece.Add<Props.Physics>();
        return luggage;
    }

    static ParticleSystemGroup AddSparkles(StationGround ground)
    {
        var place = ground.AddPoint("Sparkles", new(0, 2.8f, Railway.RailsZ)).Object;
        // The fireworks are in front of the train, so that no brick hides them.
        var firework = FireworkEffects.Firework.Instantiate(place.Transform, new(0, 0, -1.4f), isActive: false);
        return place.Add<ParticleSystemGroup>(group =>
        {
            group.particleSystems = [.. firework.GetAllInChildren<ParticleSystem>(includeInactive: true)];
            foreach (var system in group.particleSystems)
            {
                system.DestroysObject = false;
                system.PlaysOnStart = false;
            }
            firework.IsActive = true;
        });
    }
}
