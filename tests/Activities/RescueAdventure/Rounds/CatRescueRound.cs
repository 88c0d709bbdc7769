namespace Mobbi.RescueAdventure.Tests;

/// <summary>Pulls the right pillar out of the cloud for each base, tries a wrong one if there is any, and waits until the cat is hugged.</summary>
sealed class CatRescueRound() : Round("RescueAdventure/CatRescue")
{
    protected override void Play()
    {
        var game = The<CatRescueGameController>();
        WaitUntil("the cat sits in the tree, and steps are wanted", () => game.cat is { IsTrapped: true, IsMoving: false } && !game.IsRoundComplete, atMost: 60);
        Show("Who helps the cat?");
        var isHugged = Watch(() => !game.cat.IsTrapped);
        bool triedWrong = false;
        Until("all steps are there", () => game.IsRoundComplete, () =>
        {
            var menu = All<RescuePillarDragOutElement>().FindAll(one => one.IsThere && CanTouch(one));
            var next = game.ActiveBases[0];
            if (menu.Find(one => one.StackedBricksPillar.Tier + next.Tier == next.TargetTier) is not { } right) return;
            if (!triedWrong && menu.Find(one => one.StackedBricksPillar.Tier + next.Tier != next.TargetTier) is { } wrong)
            {
                triedWrong = true;
                Drag(wrong, next.Top);
            }
            else if (game.ActiveBases.Count % 3 == 2) Tap(right);
            else Drag(right, next.Top);
            Wait(1);
        });
        Show("Down it comes");
        Reward("the kid has its cat back", isHugged, atMost: 60);
        WaitUntil("the cat is in its arms", () => !game.cat.IsMoving);
        Wait(1);
        Show("Together again");
    }
}
