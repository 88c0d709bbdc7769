namespace Mobbi.FamilyCamping.Tests;

/// <summary>Automated playthrough of the canoe trip: boards the family, passes three obstacles, and plays on the bank.</summary>
sealed class CanoesPlaythrough() : Playthrough("FamilyCamping/Canoes")
{
    readonly HashSet<RiverObstacle> triedObstacles = [];
    CanoeAdventureController river = null!;

    bool IsFamilyAboard => river.IsBothCanoesFullyLoaded;

    protected override void Play()
    {
        river = Require<CanoeAdventureController>();
        BoardFamily();
        TakeScreenshot("All aboard");
        Wait(2.2f);
        RepeatUntil("three obstacles have been passed", () => triedObstacles.Count >= 3, PaddleOn);
        RepeatUntil("the river flows", () => river.IsParalaxingEnabled, () => Tap(GetHull(river.foregroundCanoe)));
        DragCanoe();
        BoardFamily();
        WaitForReward("the family paddles on", () => IsFamilyAboard && river.IsIntroSequecneComplete);
    }

    void BoardFamily() => RepeatUntil("all four are aboard", () => IsFamilyAboard, BoardNextFigure);

    void BoardNextFigure()
    {
        var figure = river.canoeAdventureCharacters.FirstOrDefault(figure => !figure.IsInCanoe() && CanTouch(figure));
        if (figure is null) return;
        var freeSeats = river.canoeSnapPegs.Where(static seat => seat.AttachedItem is null).ToList();
        // The second figure is dragged aboard. The others jump in when they are tapped.
        if (freeSeats.Count == 3) Drag(figure, onto: freeSeats[0].Transform.Position.Add(y: .9f));
        else Tap(figure);
        Wait(.7f);
    }

    void PaddleOn()
    {
        var canoe = PickRandom(river.foregroundCanoe, river.backgroundCanoe);
        if (!river.IsParalaxingEnabled) Tap(GetHull(canoe));
        foreach (var obstacle in FindAll<RiverObstacle>()) DodgeWhenNear(obstacle);
        TapDeer();
    }

    // Taps an obstacle, so that the canoe in its lane dodges it. Each obstacle gets only one attempt.
    void DodgeWhenNear(RiverObstacle obstacle)
    {
        const float NearX = 2.5f;
        if (obstacle.Transform.Position.X > NearX) return;
        bool isNew = triedObstacles.Add(obstacle);
        if (!isNew || !CanTouch(obstacle)) return;
        Tap(obstacle);
        Wait(.4f);
        TakeScreenshot($"Mind the {obstacle.Name.ToLowerInvariant()}");
        if (obstacle is RapidsObstacle) SwimIn(obstacle);
    }

    // Drags a figure into the rapids. Only rapids in the nearest lane reach the position at which the figure falls into the water.
    void SwimIn(RiverObstacle rapids)
    {
        int nearestLane = river.riverLanePositions.Length - 1;
        if (rapids.ActiveLane != nearestLane || !CanSee(rapids)) return;
        var swimmer = PickRandom(river.canoeAdventureCharacters);
        if (!CanTouch(swimmer)) return;
        Drag(swimmer, onto: rapids);
        Wait(1.5f);
        TakeScreenshot("Whirled along");
        BoardFamily();
    }

    void TapDeer()
    {
        var deer = FindAll<ParallaxingDeer>().Find(deer => CanTouch(deer));
        if (deer is null) return;
        Tap(deer);
        TakeScreenshot("A kiss on the bank");
    }

    // Drags the canoe in the foreground. The finger may catch a figure instead, and pull it out of the canoe.
    void DragCanoe()
    {
        var canoe = river.foregroundCanoe;
        Drag(GetHull(canoe), onto: new Vector3(1, 0, canoe.Transform.Position.Z), holdSeconds: 1);
    }

    // Returns a touch position on a canoe: the end that is farther from the arrow buttons.
    static Target GetHull(CanoeController canoe) => Target.Beside(canoe, canoe.Transform.Position.X > 0 ? -1.3f : 1.3f, .3f, -.2f);
}
