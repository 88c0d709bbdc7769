using Mobbi.UI;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Fades the on-screen buttons of the train play set in and out: the navigation buttons, the back button and the Stop button.
/// </summary>
sealed class RideButtons(SceneController_TSG scene)
{
    const float FadeSeconds = .5f;

    // Tween that fades out the Stop button, or null before the first fade-out.
    Tweener? stopButtonFadeSequence;

    public void SetNavigationShown(bool isShown)
    {
        foreach (var button in scene.navigationButtons) Fade(button, isShown);
    }

    public void ShowBack()
    {
        scene.backButton.Object.IsActive = true;
        Fade(scene.backButton, isShown: true);
    }

    public void HideBack() => FadeOut(scene.backButton);

    /// <summary>
    /// Shows or hides the Stop button. Has no effect while the button is fading out, so call it again afterwards to show the button.
    /// </summary>
    public void SetStopShown(bool isShown)
    {
        var stopButton = scene.stopButton;
        if (isShown == stopButton.Object.IsActive) return;
        if (isShown)
        {
            stopButton.Object.IsActive = true;
            Fade(stopButton, isShown: true).WhenDone(stopButton.Require<StopButton_TSG>().Highlight);
            return;
        }
        bool isFadingOut = stopButtonFadeSequence is { IsAlive: true };
        if (!isFadingOut) stopButtonFadeSequence = FadeOut(stopButton);
    }

    // Fades a button out and then deactivates it.
    static Tweener FadeOut(UiButton button) => Fade(button, isShown: false).WhenDone(() => button.Object.IsActive = false);

    // Fades a button in or out, with its icon. The button receives no more touches as soon as it begins to fade out.
    static Tweener Fade(UiButton button, bool isShown)
    {
        var group = button.Object.GetOrAdd<UiGroup>();
        Tweening.Kill(group);
        group.BlocksTouches = isShown;
        button.IsInteractable = isShown;
        return group.FadeTo(isShown ? 1 : 0, FadeSeconds);
    }
}
