namespace Mobbi.FestiveFun.Tests;

/// <summary>
/// Automated playthrough of the carol singing: starts a single singer, then the whole choir, stops them, opens a window, spins a star, and
/// lets Santa conduct the whole carol.
/// </summary>
sealed class CarolRound() : Round("FestiveFun/Carol")
{
    SceneController_SING scene = null!;

    protected override void Play()
    {
        scene = Require<SceneController_SING>();
        WaitUntil("Santa's baton is up or down", () => !scene.IsOneShotQueued);
        Until("Santa has stopped conducting", () => !scene.IsOneShotActive, () => Tap(scene.santa));
        Show("A choir waits in the snow");
        StartAndStopSingers();
        OpenWindow();
        Tap(AnyOf(All<TappableSpinner_SING>()));
        LetSantaConduct();
    }

    void StartAndStopSingers()
    {
        SetSinging(isSinging: true, AnyOf(scene.figs));
        Wait(1);
        Show("One sings");
        foreach (var singer in scene.figs) SetSinging(isSinging: true, singer);
        Wait(1);
        Show("All sing");
        foreach (var singer in scene.figs) SetSinging(isSinging: false, singer);
    }

    void SetSinging(bool isSinging, Tottle_SING singer) =>
        Until(isSinging ? "it sings" : "it is silent", () => singer.IsPlaying == isSinging, () => Tap(singer));

    void OpenWindow()
    {
        var window = AnyOf(All<TappableWindowOrDoor>());
        bool wasOpen = window.isOpen;
        Until("the window answers", () => window.isOpen != wasOpen, () => Tap(window));
        Show("What is behind the window?");
    }

    void LetSantaConduct()
    {
        Until("Santa raises his baton", () => scene.IsOneShotQueued, () => Tap(scene.santa));
        WaitUntil("everybody sings", () => scene.figs.TrueForAll(static singer => singer.IsPlaying), atMost: 8);
        Wait(2);
        Show("Santa conducts");
        WaitUntil("the last verse", () => scene.IsOneShotActive, atMost: 5);
        Reward("the whole carol was sung", () => !scene.IsOneShotActive, atMost: 60);
    }
}
