namespace Mobbi.RescueAdventure;

/// <summary>
/// Progress bar of the fire engine's trip, with a small fire engine as its handle and a chequered flag at the end. It rocks while the fire
/// engine drives.
/// </summary>
public sealed class FireTrucKSliderUI : Component
{
    /// <summary>
    /// Minimum speed of the fire engine for the progress bar to rock, in the unit of <see cref="FireTruck.CurrentSpeed"/>.
    /// </summary>
    const float RockingSpeed = 1.25f;

    /// <summary>Trip progress at which the flag disappears, from 0 to 1.</summary>
    const float FlagRemovalProgress = .96f;

    /// <summary>Duration of the slide-in animation, in seconds.</summary>
    const float ShowTime = 1;

    /// <summary>Duration of the slide-out animation, in seconds.</summary>
    const float HideTime = .5f;

    /// <summary>How long the progress bar stays hidden between two trips, in seconds.</summary>
    const float HiddenTime = 1.5f;

    public FireTruck fireTruck = null!;

    public UiRect bar = null!;

    /// <summary>Handle of the progress bar, drawn as a small fire engine.</summary>
    public UiRect handle = null!;

    public UiImage filling = null!;

    public SceneObject checkerdFlag = null!;

    /// <summary>Y coordinate of the visible progress bar, in canvas units.</summary>
    public float shownY;

    /// <summary>Y coordinate of the hidden progress bar, in canvas units.</summary>
    public float hiddenY;

    /// <summary>Length of the progress bar, in canvas units.</summary>
    public float trackLength;

    readonly BarRocking rocking = new();
    Coroutine? sliding;

    /// <summary>Slides the progress bar onto the screen.</summary>
    public void Show()
    {
        bar.Object.IsActive = true;
        checkerdFlag.IsActive = true;
        Slide(shownY, ShowTime, onComplete: null);
    }

    /// <summary>Slides the progress bar off-screen.</summary>
    /// <param name="comesBack">Whether the bar reappears shortly, reset for the next trip.</param>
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
