namespace Mobbi.AirplaneAdventures;

/// <summary>Extension methods that add the conveyor belt for luggage to the baggage hall, and the flag above it.</summary>
static class BeltSetup
{
    const float BeltY = 1.76f;
    const float BeltZ = 4;
    const float SlideTopY = 3.3f;
    const int BeltPegCount = 6;

    public static ConveyorBelt AddBelt(this Scene scene, LoadsOfLuggageController game)
    {
        var model = scene.Add(LuggageBeltModels.Belt, new(0, BeltY, BeltZ));
        // Invisible area that catches touches that narrowly miss the moving luggage.
        scene.Add("Air above the belt", new(1, BeltY + .6f, BeltZ + .8f)).AddTouchArea(new Vector3(9, 1.8f, .1f)).Add<PlayingField>();
        var belt = model.Add<ConveyorBelt>();
        belt.loadsOfLuggageController = game;
        belt.beltLineMesh = model.AddChild("Slats").WithModel(LuggageBeltModels.Slats).Add<BeltSlats>();
        belt.beltLineMesh.slatSpacing = LuggageBeltModels.SlatSpacing;
        scene.AddPath(belt);
        var prefabs = new LuggagePrefabs(scene, game);
        belt.colouredLuggage = LoadsOfLuggageController.ColorChoices.ToDictionary(static colour => colour, prefabs.AddLuggage);
        belt.animalLuggage = prefabs.AddAnimals();
        return belt;
    }

    /// <summary>Adds the flag above the conveyor belt's exit, which spins when pressed.</summary>
    public static SpinningObject AddFlag(this Scene scene) =>
        scene.Add(LuggageHallModels.Flag, new(5.5f, BeltY + 1.58f, BeltZ - .3f)).Add<SpinningObject>();

    // Adds the points through which luggage moves, and the snap pegs onto which the player can drop it.
    static void AddPath(this Scene scene, ConveyorBelt belt)
    {
        belt.conveyorBeltRevealStart = AddPoint("Reveal start", -6.5f, SlideTopY);
        belt.conveyorBeltSlidePoints =
        [
            AddPoint("Slide top", -4.85f, SlideTopY),
            AddPoint("Slide", -3.85f, 2.55f, tilt: 42),
            AddPoint("Slide foot", -2.7f, BeltY),
        ];
        belt.conveyorBeltScalePoint = AddPoint("Scale point", 5.4f, BeltY);
        belt.conveyorBeltEnd = AddPoint("Belt end", 5.8f, BeltY);
        belt.conveyorBeltSnapPegs =
            [AddPeg(belt.conveyorBeltSlidePoints[0]), .. Enumerable.Range(0, BeltPegCount).Select(AddBeltPeg)];

        // Each point faces in the direction of the conveyor belt.
        Transform AddPoint(string name, float x, float y, float tilt = 0) => scene.Add(name, new(x, y, BeltZ), new(tilt, 90, 0)).Transform;

        static BaseSnapPeg AddPeg(Transform point) => point.Object.Add<BaseSnapPeg>();

        BaseSnapPeg AddBeltPeg(int index) => AddPeg(AddPoint("Belt peg", -2.5f + 1.3f * index, BeltY));
    }
}
