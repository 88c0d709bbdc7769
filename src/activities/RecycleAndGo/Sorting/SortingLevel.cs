using AudioId = Mobbi.RecycleAndGo.SO_SceneController.AudioId;

namespace Mobbi.RecycleAndGo;

/// <summary>
/// Course of a level in the sorting hall: the bins land, bags appear on the conveyor belts, and the next level begins when all bins are
/// full.
/// </summary>
sealed class SortingLevel(SO_SceneController game, SortingCrew crew)
{
    const int MaxBins = 3;
    const float FirstLandingDelay = .5f;
    const float LandingInterval = .335f;
    const float OpenDelay = 1.2f;
    const float WinDelay = 3;
    const float NextLevelDelay = 6;

    /// <summary>Bags that the player sorts in the current level.</summary>
    readonly List<SO_Bag> activeBags = [];

    Coroutine? spawning;

    // Number of levels since the player has entered the sub-scene.
    int levelsPlayed;

    bool hasWon;

    /// <summary>
    /// Number of the current level, starting with 1. The first level has one bin, the second two, and all later levels three.
    /// </summary>
    public int Number { get; private set; } = 1;

    /// <summary>Colours of the bins in the current level, in the order in which they were added.</summary>
    public Colour[] CorrectColours => [.. new[] { game.level1Colour, game.level2Colour, game.level3Colour }.Take(Number)];

    /// <summary>Empties the bins, and chooses the bags for the current level.</summary>
    public void SetupLevel()
    {
        hasWon = false;
        foreach (var bin in game.bins)
        {
            bin.Empty();
            bin.SetCapacity(CorrectColours.Contains(bin.colour) ? game.binCapacity : 0);
        }
        foreach (var bag in game.bags)
        {
            bag.Park();
            bag.AddAttachPoints(game.bins.Where(static bin => bin.IsUsedInLevel).Select(static bin => bin.putInBinPoint));
        }
        ChooseActiveBags();
    }

    /// <summary>Starts the current level. Bags appear slowly again, because the player has just arrived.</summary>
    public void Begin()
    {
        levelsPlayed = 0;
        StartLevel();
    }

    /// <summary>Called when a bin is full: raises its flag. The level ends with the last bin.</summary>
    public void CompleteBin(SO_Bin fullBin)
    {
        foreach (var bag in game.bags) bag.RemoveAttachPoint(fullBin.putInBinPoint);
        fullBin.Full();
        if (hasWon || !game.bins.TrueForAll(static bin => bin.IsFull())) return;
        hasWon = true;
        spawning?.Stop();
        game.After(WinDelay, CompleteLevel);
    }

    /// <summary>Chooses random bags for the current level, and colours enough of them to fill the bins.</summary>
    void ChooseActiveBags()
    {
        List<Colour> colours = [.. CorrectColours.SelectMany(colour => Enumerable.Repeat(colour, game.binCapacity))];
        for (int i = 0; i < game.distractorCount; i++) colours.Add(GameRandom.Pick(game.distractorColours));
        GameRandom.Shuffle(game.bags);
        activeBags.Clear();
        activeBags.AddRange(game.bags.Take(colours.Count));
        foreach (var (bag, colour) in activeBags.Zip(colours)) bag.InitColour(colour);
    }

    void StartLevel()
    {
        levelsPlayed++;
        int binCount = Math.Min(Number, MaxBins);
        for (int i = 0; i < binCount; i++) game.After(FirstLandingDelay + i * LandingInterval, () => game.PlayAudio(AudioId.BinLand));
        foreach (var bin in game.bins) bin.Enter();
        game.After(OpenDelay, OpenBins);
        game.Restart(ref spawning, SpawnBags());
    }

    void OpenBins()
    {
        foreach (var bin in game.bins) bin.Open();
        crew.ClimbOutOfBins();
    }

    IEnumerator<Wait> SpawnBags()
    {
        while (true)
        {
            SO_Bag[] waiting = [.. activeBags.Where(static bag => !bag.InPlay)];
            if (waiting.Length > 0) GameRandom.Pick(game.conveyers).AddBag(GameRandom.Pick(waiting));
            yield return Wait.Seconds(game.spawnRate / levelsPlayed);
        }
    }

    void CompleteLevel()
    {
        foreach (var bin in game.bins) bin.FlyOff();
        foreach (var belt in game.conveyers) belt.Empty();
        Number++;
        game.confetti.RevealConfetti();
        game.PlayAudio(AudioId.KidsCheer);
        game.PlayAudio(AudioId.Fireworks);
        crew.CorrectAnswer(true);
        game.After(NextLevelDelay, StartNextLevel);
    }

    void StartNextLevel()
    {
        foreach (var bin in game.bins) bin.Hide();
        SetupLevel();
        StartLevel();
    }
}
