namespace Mobbi.RescueAdventure.Tests;

/// <summary>
/// Automated playthrough of the cat rescue: builds stairs for the cat from the pillars in the cloud, after trying a wrong pillar. Repeats
/// this until one staircase is complete.
/// </summary>
sealed class CatRescuePlaythrough() : Playthrough("RescueAdventure/CatRescue")
{
    /// <summary>Minimum number of steps for a staircase to count as complete.</summary>
    const int StaircaseSteps = 3;

    protected override void Play()
    {
        var game = Require<CatRescueGameController>();
        int steps;
        do
        {
            WaitUntil("the cat sits in the tree, and steps are wanted",
                () => game.cat is { IsTrapped: true, IsMoving: false } && !game.IsRoundComplete, timeout: 60);
            steps = game.AllBases.Count;
            TakeScreenshot(steps == 1 ? "Who helps the cat?" : "Up again, and higher");
            var isRescued = Watch(() => !game.cat.IsTrapped);
            BuildStaircase(game);
            TakeScreenshot(steps == 1 ? "Down it comes" : "A staircase!");
            WaitForReward("the kid has its cat back", isRescued, timeout: 60);
            WaitUntil("the cat is in its arms", () => !game.cat.IsMoving);
            Wait(1);
            if (steps == 1) TakeScreenshot("Together again");
        }
        while (steps < StaircaseSteps);
    }

    void BuildStaircase(CatRescueGameController game)
    {
        bool hasTriedWrongPillar = false;
        RepeatUntil("all steps are there", () => game.IsRoundComplete, () =>
        {
            var next = game.ActiveBases[0];
            var menu = FindAll<RescuePillarDragOutElement>().FindAll(element => element.IsAvailable && CanTouch(element));
            var matching = menu.Find(element => element.StackedBricksPillar.IsCorrectFor(next));
            var wrong = menu.Find(element => !element.StackedBricksPillar.IsCorrectFor(next));
            if (matching is null) return;
            bool usesTap = game.ActiveBases.Count % 3 == 2;
            if (!hasTriedWrongPillar && wrong is not null)
            {
                hasTriedWrongPillar = true;
                Drag(wrong, next.Top);
            }
            else if (usesTap) Tap(matching);
            else Drag(matching, next.Top);
            Wait(1);
        });
    }
}
