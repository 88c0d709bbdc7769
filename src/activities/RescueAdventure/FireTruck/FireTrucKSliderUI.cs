namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for the progress bar of the fire engine's trip. Its handle is drawn as a small fire engine, and a chequered flag marks the
/// end. The bar rocks while the fire engine is driving.
/// </summary>
public sealed class FireTrucKSliderUI : Component
{
    /// <summary>
    /// Minimum speed of the fire engine at which the progress bar rocks, in the unit of <see cref="FireTruck.CurrentSpeed"/>.
    /// </summary>
    const float RockingSpeed = 1.25f;

    /// <summary>Progress of the trip at which the flag disappears, from 0 to 1.</summary>
    const float FlagRemovalProgress = .96f;

    /// <summary>Time that the progress bar takes to slide onto the screen, in seconds.</summary>
    const float ShowTime = 1;

    /// <summary>Time that the progress bar takes to move off the screen, in seconds.</summary>
    const float HideTime = .5f;

    /// <summary>Time that the progress bar stays hidden between two trips, in seconds.</summary>
    const float HiddenTime = 1.5f;

    public FireTruck fireTruck = null!;

    public UiRect bar = null!;

    /// <summary>Handle of the progress bar, drawn as a small fire engine.</summary>
    public UiRect handle = null!;

    public UiImage filling = null!;

    public SceneObject checkerdFlag = null!;

    /// <summary>Y coordinate of the progress bar while it is shown, in canvas units.</summary>
    public float shownY;

    /// <summary>Y coordinate of the progress bar while it is hidden, in canvas units.</summary>
    public float hiddenY;

    /// <summary>Length of the progress bar, in canvas units.</summary>
    public float trackLength;

    readonly BarRocking rocking = new();
    Coroutine? sliding;

    /// <summary>Moves the progress bar onto the screen.</summary>
    public void Show()
    {
        bar.Object.IsActive = true;
        checkerdFlag.IsActive = true;
        Slide(shownY, ShowTime, onComplete: null);
    }

    /// <summary>Moves the progress bar off the screen.</summary>
    /// <param name="comesBack">Whether the bar returns soon, with its progress reset for the next trip.</param>
    public void Hide(bool comesBack) => Slide(hiddenY, HideTime, () =>
    {
        bar.Object.IsActive = false;
        if (comesBack) After(ref sliding, HiddenTime, ResetAndShow);
    });

    void ResetAndShow()
    {
        fireTruck.ResetProgress();
        Show();
    }

    protected override void OnStarted()
    {
        bar.AnchoredPosition = bar.AnchoredPosition with { Y = hiddenY };
        bar.Object.IsActive = false;
    }

    protected override void OnUpdate()
    {
        bool isRocking = fireTruck.CurrentSpeed >= RockingSpeed;
        ShowProgress(fireTruck.Progress);
        if (isRocking && fireTruck.Progress > FlagRemovalProgress) checkerdFlag.IsActive = false;
        if (isRocking) rocking.Continue();
        else rocking.Settle();
        bar.Transform.LocalEulerAngles = new(0, 0, rocking.Tilt);
    }

    void ShowProgress(float progress)
    {
        filling.FillAmount = progress;
        handle.AnchoredPosition = handle.AnchoredPosition with { X = trackLength * (progress - .5f) };
    }

    void Slide(float targetY, float seconds, Action? onComplete)
    {
        float startY = bar.AnchoredPosition.Y;
        Over(ref sliding, seconds,
            progress => bar.AnchoredPosition = bar.AnchoredPosition with { Y = float.Lerp(startY, targetY, progress) }, onComplete);
    }
}
