using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Medical check, such as the eye test, with its entry on the clipboard and its panel. Each check's own controller handles the events.
/// </summary>
sealed class CheckupOption : SwayingPanel
{
    public UiRect clipboardOption = null!;
    public UiRect clipboardLeftIcon = null!;
    public UiRect clipboardRightIcon = null!;
    public UiRect iconArrow = null!;
    public UiRect tickBox = null!;
    public CloseButton closeButton = null!;
    public BackgroundFade? backgroundFade;

    /// <summary>Delay before the panel slides in when the medical check starts, in seconds.</summary>
    public float optionRevealDealy = .4f;

    Coroutine? delayedReveal;
    Coroutine? appearSound;
    Coroutine? delayedTick;

    /// <summary>Raised when the player starts the medical check from the clipboard.</summary>
    public event Action? OnReveal;

    /// <summary>Raised when the medical check closes, whether or not it is complete.</summary>
    public event Action? OnHide;

    /// <summary>Raised when the medical check is reset to its initial state.</summary>
    public event Action? OnReset;

    /// <summary>Raised to prompt an idle player during the medical check.</summary>
    public event Action? OnTimeout;

    public bool IsComplete { get; set; }

    /// <summary>Whether the clipboard is on the screen and shows the medical check.</summary>
    public bool IsClipboardActive
    {
        get => clipboardOption.Object.IsActiveInHierarchy;
        set => clipboardOption.SetShown(value);
    }

    /// <summary>
    /// Returns a layer of the panel by name: "Behind" (behind the panel), "Play" (inside its frame) or "Above" (in front of the frame).
    /// </summary>
    public UiRect GetLayer(string name) => group.Object.Require(name).Require<UiRect>();

    public void ResetOption()
    {
        OnReset?.Invoke();
        HideInstantly();
        DisableTick();
        delayedTick?.Stop();
        StopRevealing();
    }

    public void RevealOption()
    {
        if (IsActive || !Room.IsActiveScene || Room.IsCelebrating) return;
        IsActive = true;
        OnReveal?.Invoke();
        closeButton.RevealButton();
        backgroundFade?.RevealBackground();
        After(ref delayedReveal, optionRevealDealy, () =>
        {
            Room.ResetTimeout();
            After(ref appearSound, seconds: .1f, static () => Room.PlayAudio(AudioID.UIAppear));
            SwayIn();
        });
    }

    /// <summary>Closes the medical check, and slides its panel off-screen along an arc.</summary>
    /// <param name="transitionMultiplier">Horizontal offset of the arc from a straight path, at its midpoint, in canvas units.</param>
    public void HideOption(float duration, float transitionMultiplier)
    {
        if (!IsActive) return;
        IsActive = false;
        OnHide?.Invoke();
        closeButton.HideButton();
        backgroundFade?.HideBackground();
        StopRevealing();
        Room.PlayAudio(AudioID.UIDisappear);
        SwayOut(duration, transitionMultiplier);
    }

    /// <summary>
    /// Completes the medical check. Its entry on the clipboard is ticked even if the player leaves the scene in the meantime.
    /// </summary>
    /// <param name="delay">Delay before the patient cheers, in seconds. Leaves time for the check's own celebration.</param>
    public void Complete(float delay)
    {
        Room.PlayAudio(AudioID.KidCheerSmall);
        IsComplete = true;
        After(delay, ShowCompletion);
    }

    public void EnableTick() => ShowTick(true);

    public void DisableTick() => ShowTick(false);

    public void HandleTimeout() => OnTimeout?.Invoke();

    public void WobbleOptionIcons()
    {
        clipboardOption.Transform.PunchScale(new(.12f), seconds: 1, vibrato: 5);
        clipboardLeftIcon.ShakeForAttention(15 * CanvasPictures.RandomSign());
        clipboardRightIcon.ShakeForAttention(15 * CanvasPictures.RandomSign());
    }

    /// <summary>Cancels the delayed appearance of the panel and its sound.</summary>
    void StopRevealing() => CoroutineExtensions.Stop(appearSound, delayedReveal);

    void ShowCompletion()
    {
        iconArrow.SetShown(false);
        After(ref delayedTick, seconds: 1.6f, () =>
        {
            if (!IsComplete) return;
            EnableTick();
            Room.PlayAudio(AudioID.ClipboardTick);
            RunCoroutine(tickBox.Grow(from: .3f, to: 1, arc: .4f, seconds: .5f));
        });
        Room.CelebrateIfComplete();
        Room.OptionCompleted(this);
    }

    void ShowTick(bool isComplete)
    {
        iconArrow.SetShown(!isComplete);
        tickBox.SetShown(isComplete);
    }
}
