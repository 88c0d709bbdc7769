using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>Adds the café at the train station, with its server and the tables in front of it.</summary>
static class CafeSetup
{
    const string WoodSound = "sfx_wood_knock";
    const float StoolZ = 2.2f;
    const float FurnitureScale = .85f;

    static readonly Colour stoolColour = Palette.Lagoon.Mix(Palette.Milk, .3f);
    static readonly Vector3 position = new(-6.7f, 0, .2f);
    static readonly Vector3 shelfPosition = position + new Vector3(-.3f, StationStopShapes.ShelfHeight, StationStopShapes.Depth - .5f);

    /// <summary>Adds the café to the station. It serves a random dish when any part of it is tapped.</summary>
    /// <param name="queue">Positions of the queue in front of the counter.</param>
    public static FoodCounter_PSTP AddCafe(this StationGround ground, SceneController_PSTP station, IEnumerable<Vector3> queue)
    {
        const float CounterHeight = StationStopShapes.CounterHeight;
        var bell = ground.Add(Toy.Bell(), position + new Vector3(-.1f, CounterHeight, 0), scale: 1.2f);
        var till = ground.Add(StationStopShapes.Till, position + new Vector3(-1.5f, CounterHeight, .1f), yaw: -10);
        var juicer =
            ground.Add(Toy.Juice(Palette.Carrot), position + new Vector3(-1.9f, 0, -1.6f), yaw: -20, scale: 2.2f, name: "Juicer");
        till.AddTapResponse(sound: "").Tapped += station.PlayCashSound;
        juicer.AddTapResponse(sound: "", movement: "Shake").Tapped += station.PlayOrangeSound;

        var server = ground.AddFigure(Characters.Cook, position + new Vector3(.6f, 0, 1.4f));
        server.IsDraggable = false;
        var counter = AddCounter(ground, station, server, queue);
        SceneObject[] orderTargets = [ground.Add(StationStopShapes.Cafe, position), bell, till, juicer, .. AddDecoration(ground)];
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

    static FoodCounter_PSTP AddCounter(StationGround ground, SceneController_PSTP station, TSG_Tottle server,
        IEnumerable<Vector3> queue)
    {
        var servedPosition = position + new Vector3(1.4f, StationStopShapes.CounterHeight + .08f, 0);
        var bin = AddBin(ground);
        return ground.Object.AddChild("Counter", position + new Vector3(1, .6f, 0)).Add<FoodCounter_PSTP>(counter =>
        {
            counter.sceneController = station;
            counter.server = server;
            counter.foodHoldPoint = server.FoodHoldPoint!;
            counter.spawnPoint = ground.AddPoint("Shelf", shelfPosition).Add<AttachPoint>();
            counter.foodPoint = ground.AddPoint("Served", servedPosition).Add<AttachPoint>();
            counter.target = bin.AddChild("Mouth", new(0, 1.1f, 0)).Add<AttachPoint>();
            counter.queuePositions.AddRange(queue.Select(position => ground.AddPoint("Food queue position", position)));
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
        ground.Add(Toy.Burger(), position + new Vector3(0, StationStopShapes.RoofHeight, 1.4f), scale: 4.1f, name: "Burger sign"),
        ground.Add(Toy.Jar(Palette.Lime), shelfPosition.Add(x: -1.3f)),
        ground.Add(Toy.Jar(Palette.Plum), shelfPosition.Add(x: -.65f)),
        ground.Add(Toy.Plate(Palette.Sky), position + new Vector3(1.4f, StationStopShapes.CounterHeight, 0)),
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
}
