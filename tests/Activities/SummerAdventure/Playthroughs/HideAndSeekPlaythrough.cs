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
        WaitUntil("we are there", () => !game.IsTransitioning);
        // All animals in this clearing may already have been found in an earlier game.
        bool isAnybodyHidden = !game.Station.IsAllRevealed;
        var cheers = ListenFor("fireworks");
        FindEverybody();
        if (isAnybodyHidden) WaitForReward("they cheer", cheers);
        WalkToNextClearing();
        FindEverybody();
        WalkToNextClearing();
        WaitForReward("somebody hides there too", () => !game.Station.IsAllRevealed);
    }

    void FindEverybody()
    {
        RepeatUntil("everybody is found", () => game.Station.IsAllRevealed, Seek);
        Wait(.6f);
        TakeScreenshot("All found!");
    }

    void WalkToNextClearing()
    {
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
        WaitUntil("we are there", () => !game.IsTransitioning);
    }

    void Seek()
    {
        var hidden = game.Station.hiders.FindAll(static hider => hider.IsHidden);
        if (hidden.Find(hider => CanTouch(hider)) is { } next)
        {
            Tap(next);
            TakeScreenshot("There you are!");
        }
        else Uncover(hidden);
        Wait(.7f);
    }

    // Drags an animal that was found earlier to a free place if it covers a hidden animal.
    void Uncover(List<WO_Hider> hidden)
    {
        var cover = hidden.Select(static hider => ObjectInFrontOf(hider)?.GetInParents<WO_Hider>())
            .FirstOrDefault(static hider => hider is not null);
        if (cover is not null && CanTouch(cover)) Drag(cover, Target.OnScreen(FindFreeX(hidden), .45f));
    }

    // Returns the x coordinate that is farthest from all hidden animals, as a fraction of the screen width.
    static float FindFreeX(List<WO_Hider> hidden)
    {
        float[] candidates = [.16f, .34f, .5f, .66f, .84f];
        return candidates.MaxBy(x => hidden.Min(hider => MathF.Abs(x - GetScreenX(hider))));
    }

    static float GetScreenX(Target target) => target.Pixel!.Value.X / Screen.Width;
}
