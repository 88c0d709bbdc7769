namespace Mobbi.RescueAdventure.Tests;

/// <summary>
/// Automated playthrough of the cat rescue: builds stairs for the cat from the pillars in the cloud, after trying a wrong pillar. Repeats
/// this until one staircase is complete.
/// </summary>
sealed class CatRescuePlaythrough() : Playthrough("RescueAdventure/CatRescue")
{
    /// <summary>Minimum number of steps for a staircase to count as complete.</summary>
    const int StaircaseSteps = 3;

    CatRescueGameController game = null!;
    bool hasTriedWrongPillar;

    protected override void Play()
    {
        game = Require<CatRescueGameController>();
        int steps;
        do steps = RescueCat();
        while (steps < StaircaseSteps);
    }

    /// <summary>Builds stairs to the cat, and waits until it is back with its owner. Returns the number of steps.</summary>
    int RescueCat()
    {
        WaitUntil("the cat sits in the tree, and steps are wanted",
            () => game.cat is { IsTrapped: true, IsMoving: false } && !game.IsRoundComplete, timeout: 60);
        int steps = game.AllBases.Count;
        bool isFirstRound = steps == 1;
        TakeScreenshot(isFirstRound ? "Who helps the cat?" : "Up again, and higher");
        var isRescued = Watch(() => !game.cat.IsTrapped);
        BuildStaircase();
        TakeScreenshot(isFirstRound ? "Down it comes" : "A staircase!");
        WaitForReward("the kid has its cat back", isRescued, timeout: 60);
        WaitUntil("the cat is in its arms", () => !game.cat.IsMoving);
        Wait(1);
        if (isFirstRound) TakeScreenshot("Together again");
        return steps;
    }

    void BuildStaircase()
    {
        hasTriedWrongPillar = false;
        RepeatUntil("all steps are there", () => game.IsRoundComplete, AddStep);
    }

    void AddStep()
    {
        var nextBase = game.ActiveBases[0];
        var pillars = FindAll<RescuePillarDragOutElement>().FindAll(element => element.IsAvailable && CanTouch(element));
        var matching = pillars.Find(IsCorrect);
        if (matching is null) return;
        var wrong = pillars.Find(element => !IsCorrect(element));
        bool isEveryThirdStep = game.ActiveBases.Count % 3 == 2;
        if (!hasTriedWrongPillar && wrong is not null)
        {
            hasTriedWrongPillar = true;
            Drag(wrong, nextBase.Top);
        }
        else if (isEveryThirdStep) Tap(matching);
        else Drag(matching, nextBase.Top);
        Wait(1);

        bool IsCorrect(RescuePillarDragOutElement element) => element.StackedBricksPillar.IsCorrectFor(nextBase);
    }
}
