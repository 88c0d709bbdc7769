namespace Mobbi.FamilyCamping.Tests;

/// <summary>Automated playthrough of the canoe trip: boards the family, passes three obstacles, and plays on the bank.</summary>
sealed class CanoesPlaythrough() : Playthrough("FamilyCamping/Canoes")
{
    readonly HashSet<RiverObstacle> passedObstacles = [];
    CanoeAdventureController controller = null!;

    protected override void Play()
    {
        passedObstacles.Clear();
        controller = Require<CanoeAdventureController>();
        BoardCanoes();
        PassObstacles();
        ReloadCanoes();
        WaitForReward("the family paddles on", () => controller.IsBothCanoesFullyLoaded && controller.IsIntroSequecneComplete);
    }

    void BoardCanoes()
    {
        RepeatUntil("all four are aboard", () => controller.IsBothCanoesFullyLoaded, Board);
        TakeScreenshot("All aboard");
        Wait(2.2f);
    }

    void PassObstacles()
    {
        RepeatUntil("three obstacles have been passed", () => passedObstacles.Count >= 3, () =>
        {
            var canoe = PickRandom(controller.foregroundCanoe, controller.backgroundCanoe);
            if (!controller.IsParalaxingEnabled) Tap(GetHull(canoe));
            foreach (var obstacle in FindAll<RiverObstacle>()) PassObstacle(obstacle);
            TapDeer();
        });
        RepeatUntil("the river flows", () => controller.IsParalaxingEnabled, () => Tap(GetHull(controller.foregroundCanoe)));
    }

    // Drags a canoe, which may pull a figure out of it instead, and makes everybody board again.
    void ReloadCanoes()
    {
        var canoe = controller.foregroundCanoe;
        Drag(GetHull(canoe), new Vector3(1, 0, canoe.Transform.Position.Z), holdSeconds: 1);
        RepeatUntil("all four are aboard again", () => controller.IsBothCanoesFullyLoaded, Board);
    }

    // Taps an obstacle in the river, so that the canoe in its lane dodges it. Each obstacle gets only one attempt, when it is near enough.
    void PassObstacle(RiverObstacle obstacle)
    {
        const float NearX = 2.5f;
        if (obstacle.Transform.Position.X > NearX) return;
        bool isNew = passedObstacles.Add(obstacle);
        if (!isNew || !CanTouch(obstacle)) return;
        Tap(obstacle);
        Wait(.4f);
        TakeScreenshot($"Mind the {obstacle.Name.ToLowerInvariant()}");
        if (obstacle is RapidsObstacle) SwimIn(obstacle);
    }

    void TapDeer()
    {
        var deer = FindAll<ParallaxingDeer>().Find(deer => CanTouch(deer));
        if (deer is null) return;
        Tap(deer);
        TakeScreenshot("A kiss on the bank");
    }

    // Drags a figure into the rapids. Only rapids in the nearest lane reach the position at which the figure falls into the water.
    void SwimIn(RiverObstacle rapids)
    {
        if (rapids.ActiveLane != controller.riverLanePositions.Length - 1 || !CanSee(rapids)) return;
        var swimmer = PickRandom(controller.canoeAdventureCharacters);
        if (!CanTouch(swimmer)) return;
        Drag(swimmer, rapids);
        Wait(1.5f);
        TakeScreenshot("Whirled along");
        RepeatUntil("all four are aboard again", () => controller.IsBothCanoesFullyLoaded, Board);
    }

    void Board()
    {
        if (controller.canoeAdventureCharacters.FirstOrDefault(figure => !figure.IsInCanoe() && CanTouch(figure)) is not { } figure) return;
        if (controller.canoeSnapPegs.Count(static seat => seat.AttachedItem is null) == 3)
            Drag(figure, controller.canoeSnapPegs.First(static seat => seat.AttachedItem is null).Transform.Position.Add(y: .9f));
        else Tap(figure);
        Wait(.7f);
    }

    // Returns a touch position on a canoe: the end that is farther from the arrow buttons.
    static Target GetHull(CanoeController canoe) => Target.Beside(canoe, canoe.Transform.Position.X > 0 ? -1.3f : 1.3f, .3f, -.2f);
}
