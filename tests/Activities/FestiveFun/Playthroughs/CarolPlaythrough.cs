namespace Mobbi.FestiveFun.Tests;

/// <summary>
/// Automated playthrough of the carol singing: starts a single singer and then the whole choir, stops them, opens a window, spins a star,
/// and lets Santa conduct the whole carol.
/// </summary>
sealed class CarolPlaythrough() : Playthrough("FestiveFun/Carol")
{
    SceneController_SING scene = null!;

    List<Tottle_SING> Singers => scene.figs;

    protected override void Play()
    {
        scene = Require<SceneController_SING>();
        WaitUntil("Santa's baton is up or down", () => !scene.IsOneShotQueued);
        RepeatUntil("Santa has stopped conducting", () => !scene.IsOneShotActive, () => Tap(scene.santa));
        TakeScreenshot("A choir waits in the snow");
        StartAndStopSingers();
        OpenWindow();
        Tap(PickRandom(FindAll<TappableSpinner_SING>()));
        LetSantaConduct();
    }

    void StartAndStopSingers()
    {
        SetSinging(PickRandom(Singers), isSinging: true);
        Wait(1);
        TakeScreenshot("One sings");
        foreach (var singer in Singers) SetSinging(singer, isSinging: true);
        Wait(1);
        TakeScreenshot("All sing");
        foreach (var singer in Singers) SetSinging(singer, isSinging: false);
    }

    void SetSinging(Tottle_SING singer, bool isSinging) =>
        RepeatUntil(isSinging ? "it sings" : "it is silent", () => singer.IsPlaying == isSinging, () => Tap(singer));

    void OpenWindow()
    {
        var window = PickRandom(FindAll<TappableWindowOrDoor>());
        bool wasOpen = window.isOpen;
        RepeatUntil("the window answers", () => window.isOpen != wasOpen, () => Tap(window));
        TakeScreenshot("What is behind the window?");
    }

    void LetSantaConduct()
    {
        RepeatUntil("Santa raises his baton", () => scene.IsOneShotQueued, () => Tap(scene.santa));
        WaitUntil("everybody sings", () => Singers.TrueForAll(static singer => singer.IsPlaying), timeout: 8);
        Wait(2);
        TakeScreenshot("Santa conducts");
        WaitUntil("the last verse", () => scene.IsOneShotActive, timeout: 5);
        WaitForReward("the whole carol was sung", () => !scene.IsOneShotActive, timeout: 60);
    }
}
