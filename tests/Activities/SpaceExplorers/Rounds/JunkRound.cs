namespace Mobbi.SpaceExplorers.Tests;

/// <summary>
/// Automated playthrough of the space junk scene: brings all lost items back on board, by drags or by tapping the astronaut.
/// </summary>
sealed class JunkRound() : Round("SpaceExplorers/Junk")
{
    protected override void Play()
    {
        var game = Require<SJ_Controller>();
        WaitUntil("all is lost", () => !IsInScene || game.IsHunting);
        if (IsInScene) Wait(2.5f);
        if (IsInScene) Show("Bump! Everything is out there");
        int brought = 0;
        Until("all is back on board", () => !IsInScene || !game.IsHunting, () =>
        {
            var astronaut = Require<SJ_Astronaut>();
            if (astronaut.Held is not null)
            {
                Show("Caught it");
                Tap(astronaut);
                Wait(.9f);
                if (IsInScene) Show("and thrown home");
                Wait(1.5f);
            }
            else if (All<Cargo>().Find(junk => junk.IsCatchable && CanTouch(junk)) is { } next)
            {
                brought++;
                if (brought % 2 == 1)
                {
                    Tap(next);
                    Wait(1.2f);
                    if (IsInScene) Show("Off he goes");
                    Wait(2.2f);
                }
                else Drag(next, onto: game.shuttle.pegCargoDock);
            }
            // The astronaut may cover the last piece, and fetches it after a tap.
            else if (CanTouch(astronaut))
            {
                Tap(astronaut);
                Wait(3.4f);
            }
        });
        if (IsInScene) Wait(1.2f);
        if (IsInScene) Show("Space is tidy again!");
        Reward("the journey goes on", () => !IsInScene);
    }
}
