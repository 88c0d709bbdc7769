using Mobbi.AttachPoints;
using Toybox.Toys.Household;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Builds the station with a café on the left, a toilet on the right and tables between them, in noon light. Both queues curve towards the
/// camera, so that they hide neither each other nor the tables.
/// </summary>
static class StationStopSetup
{
    const string LeavesSound = "sfx_leaves_rustle";
    const string WoodSound = "sfx_wood_knock";

    const float StoolZ = 2.2f;
    const float FurnitureScale = .85f;

    static readonly Colour stoolColour = Palette.Lagoon.Mix(Palette.Milk, .3f);

    static readonly Vector3 cafePosition = new(-6.7f, 0, .2f);
    static readonly Vector3 shelfPosition = cafePosition + new Vector3(-.3f, StationStopShapes.ShelfHeight, StationStopShapes.Depth - .5f);

    // Positions in the queue of the café, starting with the first.
    static readonly Vector3[] foodQueue =
    [
        new(-3.9f, 0, -1.9f), new(-2, 0, -4.1f), new(-.3f, 0, -5.2f), new(1.5f, 0, -5.6f),
        new(3.2f, 0, -5.5f), new(4.9f, 0, -5.2f), new(6.4f, 0, -5.8f),
    ];
    static readonly Vector3[] toiletQueue = [new(7.7f, 0, -1.6f), new(6.1f, 0, -2.4f), new(4.6f, 0, -2.6f), new(3.1f, 0, -2.6f)];

    static readonly Appearance[] foodQueueCharacters =
        [Characters.Grandfather, Characters.Amara, Characters.Noor, Characters.Mei, Characters.Tom];
    static readonly Appearance[] toiletQueueCharacters = [Characters.Zuri, Characters.DinosaurChild];

    // Half the number of paving slabs in each row in front of the track. The paving becomes narrower towards the camera, so that the
    // corners of the screen stay green.
    static readonly int[] halfRowLengths = [11, 11, 11, 10, 8, 7, 5, 5, 5, 5, 5];
    static readonly Toy paving = Paving.CreatePaving(Palette.Straw.Mix(Palette.Milk, .75f), Palette.Straw.Mix(Palette.Milk, .62f),
        rowsBehindTrack: 0, halfRowLengths);

    public static void Build(StationGround ground)
    {
        ground.Focus.LocalPosition = new(.4f, 3.7f, 2.7f);
        ground.SetLens(new(30, 9));
        ground.Add(paving);
        ground.Add(new PotOfFlowers<TappableFlower_PSTP>(Palette.Poppy, Palette.Blossom), new(-8.3f, 0, -5.4f), scale: .8f);
        ground.AddController<SceneController_PSTP>(station =>
        {
            station.music = "switchto_scene04_music";
            AddDog(ground, station);
            SetWalkingArea(station);
            station.foodCounter = AddCafe(ground, station);
            station.toilet = AddToilet(ground);
            station.agentObstacles = [station.toilet.toiletObstacle];
            station.trainStopTottles = [.. AddFoodQueue(ground, station.Dog), .. AddToiletQueue(ground)];
        });
    }

    static void SetWalkingArea(SceneController_PSTP station)
    {
        // Figures keep their places in the queues when the train arrives.
        station.backDragBoundary = null;
        station.frontDragBoundary = null;
        station.agentBounds.Transform.LocalPosition = new(2, 0, -2.45f);
        station.agentBounds.width = 22;
        station.agentBounds.depth = 7.8f;
        station.platformEnds = (-9, 10);
    }

    static IEnumerable<TSG_Tottle> AddFoodQueue(StationGround ground, TSG_Tottle dog)
    {
        foreach (var (i, appearance) in foodQueueCharacters.Index())
        {
            bool ownsDog = appearance == Characters.Tom;
            yield return ground.AddFigure<TSG_Tottle>(appearance, foodQueue[i], yaw: 215, guest => guest.pets = ownsDog ? [dog] : []);
        }
    }

    // Adds the figures that wait for the toilet. The first position in the queue stays free.
    static IEnumerable<TSG_Tottle> AddToiletQueue(StationGround ground) =>
        toiletQueueCharacters.Select((appearance, i) => ground.AddFigure(appearance, toiletQueue[i + 1], yaw: 135));

    // Adds the café, where a tap on any part places an order.
    static FoodCounter_PSTP AddCafe(StationGround ground, SceneController_PSTP station)
    {
        const float CounterHeight = StationStopShapes.CounterHeight;
        var bell = ground.Add(Toy.Bell(), cafePosition + new Vector3(-.1f, CounterHeight, 0), scale: 1.2f);
        var till = ground.Add(StationStopShapes.Till, cafePosition + new Vector3(-1.5f, CounterHeight, .1f), yaw: -10);
        var juicer =
            ground.Add(Toy.Juice(Palette.Carrot), cafePosition + new Vector3(-1.9f, 0, -1.6f), yaw: -20, scale: 2.2f, name: "Juicer");
        till.AddTapResponse(sound: "").Tapped += station.PlayCashSound;
        juicer.AddTapResponse(sound: "", movement: "Shake").Tapped += station.PlayOrangeSound;

        var server = ground.AddFigure(Characters.Cook, cafePosition + new Vector3(.6f, 0, 1.4f));
        server.IsDraggable = false;
        var counter = AddCounter(ground, station, server);
        SceneObject[] orderTargets = [ground.Add(StationStopShapes.Cafe, cafePosition), bell, till, juicer, .. AddDecoration(ground)];
        foreach (var target in orderTargets)
        {
            var response = target.Get<TapResponse>() ?? target.AddTapResponse(sound: "", movement: "Pulse");
            response.Tapped += PlaceOrder;
        }
        server.OnTap += _ => PlaceOrder();
        return counter;

        void PlaceOrder()
        {
            Sound.Restart("sfx_tsg_counter_bell", bell.Transform);
            bell.TriggerAnimation("Wobble");
            counter.SpawnRandomFood();
        }
    }

    static FoodCounter_PSTP AddCounter(StationGround ground, SceneController_PSTP station, TSG_Tottle server)
    {
        var servedPosition = cafePosition + new Vector3(1.4f, StationStopShapes.CounterHeight + .08f, 0);
        var bin = AddBin(ground);
        return ground.Object.AddChild("Counter", cafePosition + new Vector3(1, .6f, 0)).Add<FoodCounter_PSTP>(counter =>
        {
            counter.sceneController = station;
            counter.server = server;
            counter.foodHoldPoint = server.FoodHoldPoint!;
            counter.spawnPoint = ground.AddPoint("Shelf", shelfPosition).Add<AttachPoint>();
            counter.foodPoint = ground.AddPoint("Served", servedPosition).Add<AttachPoint>();
            counter.target = bin.AddChild("Mouth", new(0, 1.1f, 0)).Add<AttachPoint>(mouth => mouth.snapDistance = .1f);
            counter.queuePositions.AddRange(foodQueue.Select(position => ground.AddPoint("Place in the food queue", position)));
            AddTables(ground, counter);
        });
    }

    static SceneObject AddBin(StationGround ground)
    {
        var bin = ground.Add(Toy.Bin(Palette.Lagoon), new(-6.1f, 0, -5.9f), scale: .7f);
        bin.Require<Animator>().SetBool("IsOpen", true);
        bin.AddTapResponse(sound: "sfx_bin_lid_knock");
        return bin;
    }

    // Adds the sign on the roof of the café, and the tableware.
    static SceneObject[] AddDecoration(StationGround ground) =>
    [
        ground.Add(Toy.Burger(), cafePosition + new Vector3(0, StationStopShapes.RoofHeight, 1.4f), scale: 4.1f, name: "Burger sign"),
        ground.Add(Toy.Jar(Palette.Lime), shelfPosition.Add(x: -1.3f)),
        ground.Add(Toy.Jar(Palette.Plum), shelfPosition.Add(x: -.65f)),
        ground.Add(Toy.Plate(Palette.Sky), cafePosition + new Vector3(1.4f, StationStopShapes.CounterHeight, 0)),
    ];

    // Adds two tables with two stools each. Chairs would hide the train with their backs.
    static void AddTables(StationGround ground, FoodCounter_PSTP counter)
    {
        AddTable(ground, x: -.6f);
        AddTable(ground, x: 3.9f);
        // The first stools are between the two queues, where no figure stands in front of them.
        AddStool(ground, counter, x: .42f, yaw: 10);
        AddStool(ground, counter, x: 2.88f, yaw: -10);
        AddStool(ground, counter, x: -1.62f, yaw: -10);
        AddStool(ground, counter, x: 4.92f, yaw: 10);
    }

    static void AddTable(StationGround ground, float x)
    {
        var table = ground.Add(Toy.RoundTable(Palette.Milk, stoolColour, radius: 1), new(x, 0, StoolZ + 1.1f), scale: FurnitureScale);
        table.AddTapResponse(WoodSound);
    }

    static void AddStool(StationGround ground, FoodCounter_PSTP counter, float x, float yaw)
    {
        var stool = ground.Add(Toy.Stool(stoolColour, Palette.Milk), new(x, 0, StoolZ), yaw, FurnitureScale);
        stool.AddTapResponse(WoodSound);
        counter.stoolObstacles = [.. counter.stoolObstacles, stool.Add<AgentObstacle>(obstacle => obstacle.radius = .5f)];
        // The seat is not a child of the stool, which is scaled down and wobbles when it is tapped.
        counter.chair = [.. counter.chair, ground.AddSeat("Chair", new(x, .84f * FurnitureScale, StoolZ - .1f), 180 + yaw)];
    }

    // Adds the toilet, which is small enough to stay below the arrow button.
    static Toilet_PSTP AddToilet(StationGround ground)
    {
        const float Scale = .85f;
        var position = new Vector3(9.8f, 0, .6f);
        var cabin = ground.Add(StationStopShapes.Cabin, position);
        var bowl = ground.Add(Toy.Toilet(Palette.Honey), position, scale: Scale);
        bowl.Require<Animator>().SetBool("IsOpen", true);
        var chain = ground.Add(StationStopShapes.Chain, position + new Vector3(-2, 3.5f, .8f));
        var toilet = cabin.Add<Toilet_PSTP>(toilet =>
        {
            toilet.door = AddDoor(ground, toilet, position.Add(z: -StationStopShapes.DoorDistance));
            AddToiletPoints(ground, toilet, position + new Vector3(0, .98f * Scale, -.15f), position);
            toilet.toiletObstacle = cabin.Add<AgentObstacle>(obstacle => obstacle.radius = 1.6f);
            toilet.waterSplash = AddWaterSplash(ground, position + new Vector3(0, .8f, -.2f));
            toilet.queuePositions.AddRange(toiletQueue.Select(point => ground.AddPoint("Place in the toilet queue", point)));
        });
        AddFlushing(toilet, bowl, chain);
        return toilet;
    }

    static void AddToiletPoints(StationGround ground, Toilet_PSTP toilet, Vector3 seatPosition, Vector3 position)
    {
        toilet.toiletPoint = ground.AddPoint("Toilet seat", seatPosition, yaw: 180).Add<ToiletAttachPoint>(seat => seat.toilet = toilet);
        toilet.doorstep = ground.AddPoint("Doorstep", position + new Vector3(-1.2f, 0, -3));
        toilet.exitPoint = ground.AddPoint("Way out", position + new Vector3(.6f, 0, -2.6f));
    }

    static void AddFlushing(Toilet_PSTP toilet, SceneObject bowl, SceneObject chain)
    {
        bowl.AddTapResponse(sound: "").Tapped += toilet.PlayWaterSplash;
        var chainResponse = chain.AddTapResponse(sound: "sfx_chain_click");
        chainResponse.Tapped += toilet.PlayWaterSplash;
        chainResponse.Tapped += () => toilet.RunCoroutine(toilet.toiletPoint.OpenAndCloseQuickly());
    }

    static ParticleSystem AddWaterSplash(StationGround ground, Vector3 position)
    {
        var splash = ground.Add(ParticleEffect.Splash, position).Require<ParticleSystem>();
        splash.Speed = (4.5f, 7);
        splash.Lifetime = (.9f, 1.3f);
        return splash;
    }

    static ToiletDoor AddDoor(StationGround ground, Toilet_PSTP toilet, Vector3 position)
    {
        var door = ground.Object.AddChild("Toilet door", position);
        // The collider leaves a gap above the door, through which the toilet can be touched.
        door.WithBoxCollider(new(3.2f, 2, .3f), new(0, 1, 0));
        return door.Add<ToiletDoor>(swing =>
        {
            swing.toilet = toilet;
            swing.swingingTransform = AddHinge(side: -1);
            swing.otherLeaf = AddHinge(side: 1);
            swing.openRotation = new(0, 135, 0);
            swing.autoCloseTime = 1;
        });

        Transform AddHinge(float side)
        {
            var hinge = door.AddChild("Hinge", new(side * StationStopShapes.DoorwayHalfWidth, 0, -.2f)).Transform;
            StationStopShapes.DoorLeaf.Instantiate(hinge, yaw: side > 0 ? 180 : 0);
            return hinge;
        }
    }

    static void AddDog(StationGround ground, SceneController_PSTP station)
    {
        ground.Add(Toy.Bush(kind: 1), new(8.9f, 0, -5.6f), scale: .7f).AddTapResponse(LeavesSound);
        station.Bush = ground.AddPoint("The dog's place", new(8.2f, 0, -6.4f));
        station.Dog = ground.AddPet<DogTottle_TSG>("dog", new(7.4f, 0, -5.9f), yaw: 215, scale: .85f);
        station.Dog.OnTap += _ => station.Dog.Require<FigureSounds>().PlayUtterance("wave");
        station.Dog.SteeredAiAgent!.Bounds = ground.AddPoint("Lawn", new(7.2f, 0, -5.3f)).Add<AgentBounds>(lawn =>
        {
            lawn.width = 2.4f;
            lawn.depth = 2;
        });
    }
}
