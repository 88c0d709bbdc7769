using Toybox.Toys.Household;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Adds the station at noon, with a café on the left, a toilet on the right and tables in between. Both queues curve towards the camera, so
/// that they hide neither each other nor the tables.
/// </summary>
static class StationStopSetup
{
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
            station.foodCounter = ground.AddCafe(station, foodQueue);
            station.toilet = ground.AddToilet(new(9.8f, 0, .6f), toiletQueue);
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

    static void AddDog(StationGround ground, SceneController_PSTP station)
    {
        ground.Add(Toy.Bush(kind: 1), new(8.9f, 0, -5.6f), scale: .7f).AddTapResponse(sound: "sfx_leaves_rustle");
        station.Bush = ground.AddPoint("Dog position", new(8.2f, 0, -6.4f));
        station.Dog = ground.AddPet<DogTottle_TSG>("dog", new(7.4f, 0, -5.9f), yaw: 215, scale: .85f);
        station.Dog.OnTap += _ => station.Dog.Require<FigureSounds>().PlayUtterance("wave");
        station.Dog.SteeredAiAgent!.Bounds = ground.AddPoint("Lawn", new(7.2f, 0, -5.3f)).Add<AgentBounds>(lawn =>
        {
            lawn.width = 2.4f;
            lawn.depth = 2;
        });
    }
}
