namespace Mobbi.SummerAdventure.Tests;

/// <summary>
/// Automated playthrough of hide-and-seek: finds all hidden animals in two clearings, and walks from one clearing to the next.
/// </summary>
sealed class HideAndSeekPlaythrough() : Playthrough("SummerAdventure/HideAndSeek")
{
    WO_SceneController game = null!;

    protected override void Play()
    {
        game = Require<WO_SceneController>();
        Wait(1);
        TakeScreenshot("Who is hiding?");
        for (int clearing = 0; clearing < 2; clearing++)
        {
            WaitUntil("we are there", () => !game.IsTransitioning);
            var cheers = ListenFor("fireworks");
            RepeatUntil("everybody is found", () => game.Station.IsAllRevealed, Seek);
            Wait(.6f);
            TakeScreenshot("All found!");
            if (clearing == 0) WaitForReward("they cheer", () => cheers() || game.Station.IsAllRevealed);
            // Sometimes waits for the idle prompt that shows the way.
            Wait(PickRandom(0, 9));
            var station = game.Station;
            RepeatUntil("on to the next clearing", () => game.Station != station, () =>
            {
                Tap(station.signPost);
                Wait(.4f);
                TakeScreenshot("Through the trees");
                Wait(1);
            });
        }
        WaitForReward("somebody hides there too", () => !game.Station.IsAllRevealed);
    }

    void Seek()
    {
        var hidden = game.Station.hiders.FindAll(static hider => hider.IsHidden);
        if (hidden.Find(hider => CanTouch(hider)) is { } next)
        {
            Tap(next);
            TakeScreenshot("There you are!");
        }
        else
        {
            // An animal that was found earlier may cover a hidden animal, and is dragged to a free place.
            var found = hidden.Select(static hider => ObjectInFrontOf(hider)?.GetInParents<WO_Hider>())
                .FirstOrDefault(static hider => hider is not null);
            if (found is not null && CanTouch(found)) Drag(found, Target.OnScreen(FindFreeX(hidden), .45f));
        }
        Wait(.7f);
    }

    static float FindFreeX(List<WO_Hider> hidden) =>
        new[] { .16f, .34f, .5f, .66f, .84f }.MaxBy(x => hidden.Min(hider => MathF.Abs(x - ((Target)hider).Pixel!.Value.X / Screen.Width)));
}
