namespace Mobbi.RescueAdventure.Tests;

/// <summary>
/// Automated playthrough of the cat rescue: builds stairs for the cat from the pillars in the cloud, after trying a wrong pillar. Repeats
/// this until one staircase was complete.
/// </summary>
sealed class CatRescueRound() : Round("RescueAdventure/CatRescue")
{
    const int Staircase = 3;

    protected override void Play()
    {
        var game = Require<CatRescueGameController>();
        int steps;
        do
        {
            WaitUntil("the cat sits in the tree, and steps are wanted",
                () => game.cat is { IsTrapped: true, IsMoving: false } && !game.IsRoundComplete, atMost: 60);
            steps = game.AllBases.Count;
            Show(steps == 1 ? "Who helps the cat?" : "Up again, and higher");
            var isHugged = Watch(() => !game.cat.IsTrapped);
            Build(game);
            Show(steps == 1 ? "Down it comes" : "A staircase!");
            Reward("the kid has its cat back", isHugged, atMost: 60);
            WaitUntil("the cat is in its arms", () => !game.cat.IsMoving);
            Wait(1);
            if (steps == 1) Show("Together again");
        }
        while (steps < Staircase);
    }

    void Build(CatRescueGameController game)
    {
        bool triedWrong = false;
        Until("all steps are there", () => game.IsRoundComplete, () =>
        {
            var menu = All<RescuePillarDragOutElement>().FindAll(element => element.IsAvailable && CanTouch(element));
            var next = game.ActiveBases[0];
            if (menu.Find(element => element.StackedBricksPillar.Tier + next.Tier == next.TargetTier) is not { } matching) return;
            if (!triedWrong && menu.Find(element => element.StackedBricksPillar.Tier + next.Tier != next.TargetTier) is { } wrong)
            {
                triedWrong = true;
                Drag(wrong, next.Top);
            }
            else if (game.ActiveBases.Count % 3 == 2) Tap(matching);
            else Drag(matching, next.Top);
            Wait(1);
        });
    }
}
