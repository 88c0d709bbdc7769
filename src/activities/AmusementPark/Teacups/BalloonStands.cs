namespace Mobbi.AmusementPark;

/// <summary>
/// Stands for the balloons of a round, one in the colour of each teacup. Later rounds have an extra balloon as a distractor, whose colour
/// matches no teacup.
/// </summary>
sealed class BalloonStands(SpinningTeacupsSceneController game)
{
    int distractorIndex;
    DelayedCall? randomReleases;

    List<TeacupBalloonSpawner> All => game.balloonSpawners;

    /// <summary>Shows or hides the last stand, which is only needed in rounds with a distractor.</summary>
    public void SetDistractorActive(bool isActive) => All[^1].Object.IsActive = isActive;

    /// <summary>Assigns the colours of the teacups to the stands. With a distractor, the order of the stands is shuffled.</summary>
    public void SetColours(ReadOnlySpan<Colour> cupColours, bool hasDistractor)
    {
        if (hasDistractor) GameRandom.Shuffle(All);
        for (int i = 0; i < cupColours.Length; i++) All[i].SetColor(cupColours[i]);
        if (hasDistractor) All[^1].SetColor(TakeDistractorColour());
    }

    // Returns a colour that no teacup has. The colours take turns.
    Colour TakeDistractorColour()
    {
        var colour = game.distractorColors[distractorIndex];
        distractorIndex = (distractorIndex + 1) % game.distractorColors.Length;
        return colour;
    }

    /// <summary>Allows the given hands to receive balloons from the stands.</summary>
    public void AddHoldPoints(IReadOnlyList<PropHoldPoint> hands)
    {
        foreach (var stand in All) stand.AddHoldPoints(hands);
    }

    public void ClearHoldPoints()
    {
        foreach (var stand in All) stand.ClearHoldPoints();
    }

    /// <summary>Creates a balloon that is not attached to a stand.</summary>
    public BaseProp CreateBalloon(Colour colour)
    {
        var balloon = All[0].GetNewBalloon();
        balloon.Require<Balloon>().SetColor(colour);
        return balloon;
    }

    public void SpawnBalloons()
    {
        foreach (var stand in All) SpawnBalloonAt(stand);
    }

    static void SpawnBalloonAt(TeacupBalloonSpawner stand)
    {
        if (stand.Object.IsActiveInHierarchy) stand.SpawnBalloon();
    }

    public void SpawnBalloonsInTurn() => game.ForEachInTurn(All, interval: .5f, SpawnBalloonAt, startsImmediately: false);

    public void ReleaseBalloonsInTurn() => game.ForEachInTurn(All, interval: .2f, ReleaseBalloonAt, startsImmediately: false);

    static void ReleaseBalloonAt(TeacupBalloonSpawner stand)
    {
        if (stand.Object.IsActiveInHierarchy) stand.ReleaseBalloon();
    }

    /// <summary>Makes the stands hop one after another as an idle prompt. Returns the coroutines of the hops.</summary>
    public List<Coroutine> Prompt()
    {
        const float Interval = .5f;
        List<Coroutine> hops = [];
        foreach (var (i, stand) in All.Index())
            if (stand.Object.IsActiveInHierarchy) hops.Add(game.After(i * Interval, () => Hop(stand)));
        return hops;
    }

    static void Hop(TeacupBalloonSpawner stand) => stand.Transform.PunchPosition(new(0, .3f, 0), seconds: .5f, vibrato: 0);

    /// <summary>Starts releasing a balloon from a random stand every now and then.</summary>
    public void StartRandomReleases()
    {
        const float Period = 15;
        randomReleases = game.CallEvery(Period, ReleaseBalloonAtRandom);
    }

    void ReleaseBalloonAtRandom()
    {
        const float Probability = .1f;
        if (game.IsCelebrating || !GameRandom.Happens(Probability)) return;
        All.Where(static stand => stand.Object.IsActiveInHierarchy).RandomElement()?.ReleaseBalloon();
    }

    public void StopRandomReleases() => randomReleases?.Cancel();
}
