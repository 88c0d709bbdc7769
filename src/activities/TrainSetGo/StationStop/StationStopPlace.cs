using Mobbi.AttachPoints;
using Toybox.Toys.Household;

namespace Mobbi.TrainSetGo;

/// <summary>
/// The stop: the café on the left, the toilet on the right, and the tables between them before the train. The two queues run from the
/// sides towards the viewer and then along the front, where they hide neither each other nor those at the tables.
/// </summary>
static partial class StationStopPlace
{
    static readonly Vector3[]
        foodQueue =
        [
            new(-4.5f, 0, -.9f), new(-3.1f, 0, -3.4f), new(-1.9f, 0, -5.4f), new(-.3f, 0, -5.8f), new(1.2f, 0, -5.8f), new(2.7f, 0, -5.8f),
            new(4.3f, 0, -5.8f),
        ],
        toiletQueue = [new(6.9f, 0, -.9f), new(5.4f, 0, -2.4f), new(3.8f, 0, -2.8f), new(2.2f, 0, -2.8f)];

    static readonly Look[] hungry = [Folk.Grandfather, Folk.Amara, Folk.Noor, Folk.Mei, Folk.Tom],
        hurried = [Folk.Zuri, Folk.DinosaurChild];

    public static void Furnish(StationGround ground)
    {
        ground.Focus.LocalPosition += new Vector3(0, 0, -4.3f);
        ground.Run<SceneController_PSTP>(station =>
        {
            // People keep their places in the queues when the train comes, and before all that is built.
            (station.backDragBoundary, station.frontDragBoundary) = (null, null);
            station.agentBounds.Transform.LocalPosition = new(2, 0, -2.45f);
            (station.agentBounds.width, station.agentBounds.depth) = (22, 7.8f);
            station.platformEnds = (-9, 10.4f);
            station.foodCounter = AddCafe(ground, station);
            station.toilet = AddToilet(ground);
            station.agentObstacles = [station.toilet.toiletObstacle!];
            station.trainStopTottles = [.. Waiting(hungry, foodQueue, yaw: 235), .. Waiting(hurried, toiletQueue[1..], yaw: 125)];
            AddDog(ground, station);
        });
        AddFlowers(ground);
        AddGarden(ground);

        IEnumerable<TSG_Tottle> Waiting(Look[] people, Vector3[] places, float yaw) =>
            people.Select((look, i) => ground.Person(look, places[i], yaw));
    }

    static FoodCounter_PSTP AddCafe(StationGround ground, SceneController_PSTP station)
    {
        const float X = -7.2f, Z = .6f, Top = CafeToys.Counter, Shelf = CafeToys.Shelf;
        var cafe = ground.Add(CafeToys.Kiosk, new(X, 0, Z)).With<OrderBell>();
        cafe.bell = ground.Add(CafeToys.Bell, new(X - .2f, Top, Z), scale: 2.1f);
        cafe.bell.Transform.Parent = cafe.Transform;
        Orders(ground.Add(CafeToys.Till, new(X - 1.8f, Top, Z + .2f), yaw: -10).Answers("")).Touched += station.PlayCashSound;
        Orders(ground.Add(CafeToys.Juicer, new(X - 3.1f, 0, Z - .9f), yaw: -20, scale: 1.2f).Answers("", "Shake"))
            .Touched += station.PlayOrangeSound;
        Orders(ground.Add(Toy.Burger(), new(X, CafeToys.Roof, Z + 1.2f), scale: 3.8f, name: "Burger sign").Answers());
        foreach (var (index, jam) in new[] { Palette.Lime, Palette.Plum }.Index())
            ground.Add(Toy.Jar(jam), new(X - 2 + .65f * index, Shelf, Z + 2.75f)).Transform.Parent = cafe.Transform;
        ground.Add(Toy.Plate(Palette.Sky), new(X + 1.45f, Top, Z + .25f)).Transform.Parent = cafe.Transform;

        var server = ground.Person<TSG_Tottle>(Folk.Cook, new(X + .8f, 0, Z + 1.5f));
        server.IsDraggable = false;
        server.OnTap += _ => cafe.Ring();
        var bin = ground.Add(Toy.Bin(Palette.Lagoon), new(-5.8f, 0, -6.6f), scale: .7f);
        bin.The<Animator>().SetBool("IsOpen", true);
        bin.Answers("sfx_bin_lid_knock");
        var counter = ground.Object.Child("Counter", new(X + 1, .6f, Z)).With<FoodCounter_PSTP>(counter =>
        {
            (counter.sceneController, counter.server, counter.foodHoldPoint) = (station, server, server.FoodHoldPoint!);
            counter.foodPrefabs = ground.Templates();
            counter.spawnPoint = ground.Spot("Shelf", new(X - .5f, Shelf, Z + 2.6f)).With<AttachPoint>();
            counter.foodPoint = ground.Spot("Served", new(X + 1.45f, Top + .08f, Z + .25f)).With<AttachPoint>();
            counter.target = bin.Child("Mouth", new(0, 1.1f, 0)).With<AttachPoint>(mouth => mouth.snapDistance = .1f);
            counter.queuePositions.AddRange(foodQueue.Select(at => ground.Spot("Place in the food queue", at)));
            AddTables(ground, counter);
        });
        cafe.Rung += counter.SpawnRandomFood;
        return counter;

        // There is no wrong place to touch.
        Lively Orders(Lively thing)
        {
            thing.Touched += cafe.Ring;
            return thing;
        }
    }

    static void AddTables(StationGround ground, FoodCounter_PSTP counter)
    {
        const float Z = 2.2f, Small = .85f, Clear = 1;
        var chairs = new List<SceneObject>();
        var colour = Palette.Lagoon.Mix(Palette.Milk, .3f);
        foreach (float x in stackalloc[] { -.8f, 3.5f })
        {
            ground.Add(Toy.RoundTable(Palette.Milk, colour, radius: 1), new(x, 0, Z + 1.1f), scale: Small).Answers("sfx_wood_knock");
            // Stools, for the backs of chairs would hide the train.
            foreach (float side in stackalloc[] { -1f, 1 })
                chairs.Add(ground.Add(Toy.Stool(colour, Palette.Milk), new(x + side * 1.02f, 0, Z), side * 10, Small));
        }
        // First those between the two queues, where nobody stands before them.
        counter.chair = [.. chairs.Select(Seat).OrderBy(static seat => MathF.Abs(seat.Transform.LocalPosition.X - Clear))];
        counter.stoolObstacles = [.. chairs.Select(static chair => chair.With<AgentObstacle>(obstacle => obstacle.radius = .5f))];

        // Beside the stool, not on it: that is smaller than life, and wobbles.
        AttachPoint Seat(SceneObject chair, int index)
        {
            chair.Answers("sfx_wood_knock");
            var at = chair.Transform.LocalPosition + new Vector3(0, .84f * Small, -.1f);
            return ground.Spot($"Chair {index + 1}", at, 180 + chair.Transform.Angles.Y)
                .With<TottleAttachPoint_TSG>(seat => seat.shouldTriggerSit = true);
        }
    }

    static Toilet_PSTP AddToilet(StationGround ground)
    {
        const float Small = .85f;
        var at = new Vector3(8.95f, 0, 3.1f);
        var cabin = ground.Add(CabinToys.Cabin, at);
        var bowl = ground.Add(Toy.Toilet(Palette.Honey), at, scale: Small);
        bowl.The<Animator>().SetBool("IsOpen", true);
        var chain = ground.Add(CabinToys.Chain, at + new Vector3(-1.98f, 3.6f, -1.65f));
        var toilet = cabin.With<Toilet_PSTP>(toilet =>
        {
            toilet.door = AddDoor(ground, toilet, at.Add(z: -CabinToys.Front));
            toilet.toiletPoint = ground.Spot("Toilet seat", at + new Vector3(0, .98f * Small, -.15f), yaw: 180)
                .With<ToiletAttachPoint>(seat => (seat.toilet, seat.shouldTriggerSit) = (toilet, true));
            toilet.doorstep = ground.Spot("Doorstep", at + new Vector3(-.2f, 0, -3));
            toilet.toiletObstacle = cabin.With<AgentObstacle>(obstacle => obstacle.radius = 1.6f);
            toilet.waterSplash = ground.Add(Spray.Splash, at + new Vector3(0, .8f, -.2f)).The<ParticleSystem>();
            (toilet.waterSplash.Shape, toilet.waterSplash.Speed) = (ParticleShape.Cone(13, .2f), (4.5f, 7));
            (toilet.waterSplash.Size, toilet.waterSplash.Lifetime) = ((.2f, .42f), (.9f, 1.3f));
            toilet.waterSplash.Bursts.AddRange([new(.15f, 18), new(.3f, 14)]);
            toilet.queuePositions.AddRange(toiletQueue.Select(place => ground.Spot("Place in the toilet queue", place)));
        });
        chain.Answers("sfx_chain_click").Touched += toilet.PlayWaterSplash;
        bowl.Answers("").Touched += toilet.PlayWaterSplash;
        return toilet;
    }

    static ToiletDoor AddDoor(StationGround ground, Toilet_PSTP toilet, Vector3 at)
    {
        var door = ground.Object.Child("Toilet door", at);
        // Doors, and the gable above them; the gap between the two is for touching the toilet.
        door.With<BoxCollider>(box => (box.Centre, box.Size) = (new(0, 1, 0), new(3.2f, 2, .3f)));
        door.With<BoxCollider>(box => (box.Centre, box.Size) = (new(0, 5.3f, 0), new(3.2f, 1.7f, .3f)));
        return door.With<ToiletDoor>(swing =>
        {
            (swing.swingingTransform, swing.otherLeaf) = (Hinge(-1), Hinge(1));
            (swing.toilet, swing.openRotation, swing.autoCloseTime) = (toilet, new(0, 135, 0), 1);
        });

        Transform Hinge(float side)
        {
            var hinge = door.Child("Hinge", new(side * CabinToys.Doorway, 0, -.2f)).Transform;
            ground.Add(CabinToys.Leaf, yaw: side > 0 ? 180 : 0).Transform.Hang(hinge, keepWorld: false);
            return hinge;
        }
    }

    static void AddDog(StationGround ground, SceneController_PSTP station)
    {
        ground.Add(TerraceToys.Bush, new(9.7f, 0, -5), scale: .8f).Answers("sfx_leaves_rustle");
        station.Bush = ground.Spot("The dog's place", new(8.9f, 0, -6.2f));
        station.Dog = ground.Add(Toy.AnimalFigure("dog"), new(7.2f, 0, -5.6f), yaw: 215, scale: .85f, name: "Dog")
            .WithPassenger<TSG_Tottle>(isAdult: false);
        station.Dog.IsDraggable = false;
        station.Dog.OnTap += _ => station.Dog.The<FigureSounds>().Say("wave");
        station.Dog.SteeredAiAgent!.Bounds = ground.Spot("Lawn", new(7.2f, 0, -5.3f))
            .With<AgentBounds>(lawn => (lawn.width, lawn.depth) = (2.4f, 2));
    }

    static void AddFlowers(StationGround ground) =>
        ground.Add(new PotOfFlowers<TappableFlower_PSTP>(Palette.Poppy, Palette.Blossom), new(-8.2f, 0, -6.2f), scale: .75f);
}
