using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>One check: its entry on the clipboard, and the panel that it is played on. It tells its game what happens to it.</summary>
sealed class CheckupOption : SwayingPanel
{
    public UiRect clipboardOption = null!;
    public UiRect clipboardLeftIcon = null!;
    public UiRect clipboardRightIcon = null!;
    public UiRect iconArrow = null!;
    public UiRect tickBox = null!;
    public CloseButton closeButton = null!;
    public BackgroundFade? backgroundFade;
    public float optionRevealDealy = .4f;

    Coroutine? delayedReveal;
    Coroutine? tick;
    Coroutine? appearSound;

    public event Action? OnReveal, OnHide, OnReset, OnTimeout;

    public bool IsComplete { get; set; }

    /// <summary>Its entry is on the clipboard. It reads false while the whole clipboard is hidden.</summary>
    public bool IsClipboardActive
    {
        get => clipboardOption.Object.IsActiveInHierarchy;
        set => clipboardOption.SetShown(value);
    }

    public void ResetOption()
    {
        OnReset?.Invoke();
        HideAtOnce();
        DisableTick();
        CoroutineExtensions.Stop(tick, delayedReveal);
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
            After(ref appearSound, .1f, static () => Room.PlayAudio(AudioID.UIAppear));
            SwayIn();
        });
    }

    public void HideOption(float duration, float transitionMultiplier)
    {
        if (!IsActive) return;
        IsActive = false;
        OnHide?.Invoke();
        closeButton.HideButton();
        backgroundFade?.HideBackground();
        CoroutineExtensions.Stop(appearSound, delayedReveal);
        Room.PlayAudio(AudioID.UIDisappear);
        SwayOut(duration, transitionMultiplier);
    }

    /// <summary>The game is won. It has some seconds to show that, and gets its tick also if the child leaves meanwhile.</summary>
    public void Succeed(float seconds)
    {
        Room.PlayAudio(AudioID.KidCheerSmall);
        IsComplete = true;
        After(seconds, Completed);
    }

    public void EnableTick() => ShowTick(true);
    public void DisableTick() => ShowTick(false);
    public void HandleTimeout() => OnTimeout?.Invoke();

    public void WobbleOptionIcons()
    {
        clipboardOption.Transform.PunchScale(new(.12f), 1, vibrato: 5);
        clipboardLeftIcon.ShakeForAttention(15 * CanvasPictures.RandomSign());
        clipboardRightIcon.ShakeForAttention(15 * CanvasPictures.RandomSign());
    }

    void Completed()
    {
        iconArrow.SetShown(false);
        After(ref tick, 1.6f, () =>
        {
            if (!IsComplete) return;
            EnableTick();
            Room.PlayAudio(AudioID.ClipboardTick);
            Run(tickBox.Grow(.3f, 1, .4f, .5f));
        });
        Room.IncrementCompletedOptions();
        Room.OptionCompleted(this);
    }

    void ShowTick(bool isDone)
    {
        iconArrow.SetShown(!isDone);
        tickBox.SetShown(isDone);
    }
}
