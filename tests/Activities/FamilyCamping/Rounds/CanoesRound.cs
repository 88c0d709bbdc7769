namespace Mobbi.FamilyCamping.Tests;

/// <summary>Automated playthrough of the canoe trip: boards the family, passes three obstacles, and plays on the bank.</summary>
sealed class CanoesRound() : Round("FamilyCamping/Canoes")
{
    protected override void Play()
    {
        var trip = Require<CanoeAdventureController>();
        Until("all four are aboard", () => trip.IsBothCanoesFullyLoaded, () => Board(trip));
        Show("All aboard");
        Wait(2.2f);

        HashSet<RiverObstacle> passed = [];
        Until("three obstacles have been passed", () => passed.Count >= 3, () =>
        {
            var canoe = AnyOf(trip.foregroundCanoe, trip.backgroundCanoe);
            if (!trip.IsParalaxingEnabled) Tap(Hull(canoe));
            foreach (var obstacle in All<RiverObstacle>())
            {
                if (obstacle.Transform.Position.X > 2.5f || !passed.Add(obstacle) || !CanTouch(obstacle)) continue;
                Tap(obstacle);
                Wait(.4f);
                Show($"Mind the {obstacle.Name.ToLowerInvariant()}");
                if (obstacle is RapidsObstacle) SwimIn(obstacle, trip);
            }
            if (All<ParallaxingDeer>().Find(deer => CanTouch(deer)) is not { } family) return;
            Tap(family);
            Show("A kiss on the bank");
        });
        Until("the river flows", () => trip.IsParalaxingEnabled, () => Tap(Hull(trip.foregroundCanoe)));
        Drag(Hull(trip.foregroundCanoe), new Vector3(1, 0, trip.foregroundCanoe.Transform.Position.Z), holdFor: 1);
        // The drag may have pulled a figure out of the canoe instead.
        Until("all four are aboard again", () => trip.IsBothCanoesFullyLoaded, () => Board(trip));
        Reward("the family paddles on", () => trip.IsBothCanoesFullyLoaded && trip.IsIntroSequecneComplete);
    }

    // Drags a figure into the rapids. Only rapids in the nearest lane reach the position at which the figure falls into the water.
    void SwimIn(RiverObstacle rapids, CanoeAdventureController trip)
    {
        if (rapids.ActiveLane != trip.riverLanePositions.Length - 1 || !CanSee(rapids)) return;
        var swimmer = AnyOf(trip.canoeAdventureCharacters);
        if (!CanTouch(swimmer)) return;
        Drag(swimmer, rapids);
        Wait(1.5f);
        Show("Whirled along");
        Until("all four are aboard again", () => trip.IsBothCanoesFullyLoaded, () => Board(trip));
    }

    void Board(CanoeAdventureController trip)
    {
        if (trip.canoeAdventureCharacters.FirstOrDefault(figure => !figure.IsInCanoe() && CanTouch(figure)) is not { } figure) return;
        if (trip.canoeSnapPegs.Count(static seat => seat.AttachedItem is null) == 3)
            Drag(figure, trip.canoeSnapPegs.First(static seat => seat.AttachedItem is null).Transform.Position.Add(y: .9f));
        else Tap(figure);
        Wait(.7f);
    }

    // Returns the end of the canoe that is farther from the arrow buttons.
    static Target Hull(CanoeController canoe) => Target.Beside(canoe, canoe.Transform.Position.X > 0 ? -1.3f : 1.3f, .3f, -.2f);
}
