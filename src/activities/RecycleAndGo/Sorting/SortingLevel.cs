using AudioId = Mobbi.RecycleAndGo.SO_SceneController.AudioId;

namespace Mobbi.RecycleAndGo;

/// <summary>
/// Runs the levels of the sorting hall. The bins drop in, bags appear on the conveyor belts, and the next level begins when all bins are
/// full.
/// </summary>
sealed class SortingLevel(SO_SceneController controller, SortingFigures figures)
{
    const int MaxBins = 3;
    const float FirstLandingDelay = .5f;
    const float LandingInterval = .335f;
    const float OpenDelay = 1.2f;
    const float WinDelay = 3;
    const float NextLevelDelay = 6;

    /// <summary>Bags used in the current level, including distractors.</summary>
    readonly List<SO_Bag> activeBags = [];

    Coroutine? spawning;

    // Number of levels since the player has entered the sub-scene. Bags appear faster with each level.
    int levelsPlayed;

    bool hasWon;

    /// <summary>
    /// Number of the current level, starting at 1. The first level has one bin, the second two, and all later levels three.
    /// </summary>
    public int Number { get; private set; } = 1;

    /// <summary>Colours of the bins in the current level, in the order in which the levels introduced them.</summary>
    public Colour[] CorrectColours => [.. new[] { controller.level1Colour, controller.level2Colour, controller.level3Colour }.Take(Number)];

    /// <summary>Empties the bins and chooses the bags for the current level.</summary>
    public void SetupLevel()
    {
        hasWon = false;
        foreach (var bin in controller.bins)
        {
            bin.Empty();
            bin.SetCapacity(CorrectColours.Contains(bin.colour) ? controller.binCapacity : 0);
        }
        foreach (var bag in controller.bags)
        {
            bag.Park();
            bag.AddAttachPoints(controller.bins.Where(static bin => bin.IsUsedInLevel).Select(static bin => bin.putInBinPoint));
        }
        ChooseActiveBags();
    }

    /// <summary>Starts the current level when the player enters the sub-scene. Resets the rate at which new bags appear.</summary>
    public void Begin()
    {
        levelsPlayed = 0;
        StartLevel();
    }

    /// <summary>Closes a full bin and raises its flag. Completes the level if all other bins are full as well.</summary>
    public void CompleteBin(SO_Bin fullBin)
    {
        foreach (var bag in controller.bags) bag.RemoveAttachPoint(fullBin.putInBinPoint);
        fullBin.Full();
        if (hasWon || !controller.bins.TrueForAll(static bin => bin.IsFull())) return;
        hasWon = true;
        spawning?.Stop();
        controller.After(WinDelay, CompleteLevel);
    }

    /// <summary>Picks random bags for the current level. Colours enough of them to fill the bins, and the rest as distractors.</summary>
    void ChooseActiveBags()
    {
        List<Colour> colours = [.. CorrectColours.SelectMany(colour => Enumerable.Repeat(colour, controller.binCapacity))];
        for (int i = 0; i < controller.distractorCount; i++) colours.Add(GameRandom.Pick(controller.distractorColours));
        GameRandom.Shuffle(controller.bags);
        activeBags.Clear();
        activeBags.AddRange(controller.bags.Take(colours.Count));
        foreach (var (bag, colour) in activeBags.Zip(colours)) bag.InitColour(colour);
    }

    void StartLevel()
    {
        levelsPlayed++;
        int binCount = Math.Min(Number, MaxBins);
        for (int i = 0; i < binCount; i++)
            controller.After(FirstLandingDelay + i * LandingInterval, () => controller.PlayAudio(AudioId.BinLand));
        foreach (var bin in controller.bins) bin.Enter();
        controller.After(OpenDelay, OpenBins);
        controller.Restart(ref spawning, SpawnBags());
    }

    void OpenBins()
    {
        foreach (var bin in controller.bins) bin.Open();
        figures.ClimbOutOfBins();
    }

    IEnumerator<Wait> SpawnBags()
    {
        while (true)
        {
            SO_Bag[] waiting = [.. activeBags.Where(static bag => !bag.InPlay)];
            if (waiting.Length > 0) GameRandom.Pick(controller.conveyers).AddBag(GameRandom.Pick(waiting));
            yield return Wait.Seconds(controller.spawnRate / levelsPlayed);
        }
    }

    void CompleteLevel()
    {
        foreach (var bin in controller.bins) bin.FlyOff();
        foreach (var belt in controller.conveyers) belt.Empty();
        foreach (var figure in controller.figs) figure.Bag?.ShrinkAway();
        Number++;
        controller.confetti.RevealConfetti();
        controller.PlayAudio(AudioId.KidsCheer);
        controller.PlayAudio(AudioId.Fireworks);
        figures.CorrectAnswer(true);
        controller.After(NextLevelDelay, StartNextLevel);
    }

    void StartNextLevel()
    {
        foreach (var bin in controller.bins) bin.Hide();
        SetupLevel();
        StartLevel();
    }
}
