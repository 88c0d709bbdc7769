namespace Mobbi.Treehouse;

/// <summary>
/// Sorting game in the skate park, where the player moves each skater to the deck of the matching colour. Spawns skaters one after another,
/// and ends the round when both decks are full.
/// </summary>
sealed class SortingGame(SceneController_TRSK park)
{
    const float CheerTime = 2;
    const float FlightDelay = 1.5f;
    const float FlightTime = 2;
    const float PauseBetweenRounds = .5f;

    int nextRound;
    bool hasCelebratedSorting;
    bool shouldRespawnLeftSkater;

    /// <summary>Current round, or null between rounds while the skaters fly away.</summary>
    public Round_TRSK? CurrentRound { get; private set; }

    /// <summary>Starts the next round, unless one is already in progress.</summary>
    public void ManageRound()
    {
        if (CurrentRound is null) StartNextRound();
    }

    /// <summary>Checks whether all skaters are sorted. If so, celebrates, then spawns another skater or ends the round.</summary>
    public void CheckForRoundComplete()
    {
        bool canCelebrate = CurrentRound is not null && !hasCelebratedSorting;
        if (canCelebrate && AreAllSkatersSorted()) HandleAllSorted();
    }

    void StartNextRound()
    {
        var round = park.rounds[nextRound % park.rounds.Count];
        nextRound++;
        CurrentRound = round;
        hasCelebratedSorting = false;
        park.leftSortingRegion.SetRegion(round.LeftSortingRegionMaxSkaters, round.LeftRegionColor);
        park.rightSortingRegion.SetRegion(round.RightSortingRegionMaxSkaters, round.RightRegionColor);
        RespawnRightSkater();
        RespawnLeftSkater();
    }

    // Spawns a skater on the right deck whom the player has to move to the left deck.
    void RespawnRightSkater()
    {
        park.skaters.Add(park.rightSkaterRespawn.RespawnTottle(CurrentRound!.LeftRegionColor));
        shouldRespawnLeftSkater = true;
    }

    // Spawns a skater on the left deck whom the player has to move to the right deck.
    void RespawnLeftSkater()
    {
        park.skaters.Add(park.leftSkaterRespawn.RespawnTottle(CurrentRound!.RightRegionColor));
        shouldRespawnLeftSkater = false;
    }

    bool AreAllSkatersSorted()
    {
        int sortedCount = park.leftSortingRegion.CorrectTottlesInRegionCount + park.rightSortingRegion.CorrectTottlesInRegionCount;
        if (sortedCount < park.skaters.Count || park.skaters.Exists(static skater => skater.IsKidSkating)) return false;
        return park.leftSortingRegion.HasOnlyCorrectTottles() && park.rightSortingRegion.HasOnlyCorrectTottles();
    }

    void HandleAllSorted()
    {
        hasCelebratedSorting = true;
        CelebrateMatch();
        bool isRoundComplete = park.leftSortingRegion.HasReachedMaxKids && park.rightSortingRegion.HasReachedMaxKids;
        if (isRoundComplete) park.RunCoroutine(EndRound());
        else ContinueRound();
    }

    void CelebrateMatch()
    {
        park.confetti.RevealConfetti();
        foreach (var skater in park.skaters) skater.WhenIdle(() => skater.Celebrate());
        if (!park.IsActiveScene) return;
        Sound.PlayIfIdle(SFX.mf_kids_cheer);
        Sound.PlayIfIdle(SFX.mf_fireworks_mixed);
    }

    IEnumerator<Wait> EndRound()
    {
        foreach (var skater in park.skaters) skater.SetFigInteractable(false);
        yield return Wait.Seconds(FlightDelay);
        SuckUpSkaters();
        yield return Wait.Seconds(FlightTime);
        RemoveSkaters();
        CurrentRound = null;
        yield return Wait.Seconds(PauseBetweenRounds);
        ManageRound();
    }

    void SuckUpSkaters()
    {
        foreach (var skater in park.skaters)
            park.RunCoroutine(new SuckUpEffect { MaxHeight = 20, ShakeTime = (.8f, 1.3f) }.Play(skater.Transform));
        Sound.PlayIfIdle(SFX.th_hoover_oneshot);
    }

    void RemoveSkaters()
    {
        foreach (var skater in park.skaters)
            if (skater.IsAlive()) skater.Object.Destroy();
        park.skaters.Clear();
    }

    /// <summary>Spawns another skater. After the celebration, checks again whether all skaters are sorted.</summary>
    void ContinueRound()
    {
        park.After(CheerTime, () =>
        {
            hasCelebratedSorting = false;
            CheckForRoundComplete();
        });
        if (IsNextSkaterOnLeft()) RespawnLeftSkater();
        else RespawnRightSkater();
    }

    /// <summary>
    /// Whether the next skater appears on the left deck, to be moved to the right one. The decks alternate until one is full.
    /// </summary>
    bool IsNextSkaterOnLeft() =>
        park.leftSortingRegion.HasReachedMaxKids || (!park.rightSortingRegion.HasReachedMaxKids && shouldRespawnLeftSkater);
}
