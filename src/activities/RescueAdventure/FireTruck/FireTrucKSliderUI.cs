namespace Mobbi.RescueAdventure;

/// <summary>How far the trip is: a little engine on its way to a chequered flag. It rocks while the engine drives.</summary>
public sealed class FireTrucKSliderUI : Component
{
    /// <summary>Degrees to each side, and the seconds from one side to the other.⧉2</summary>
    const float MaxRotation = 5;
    const float Duration = 2;

    /// <summary>Speed from which it rocks, and how far the trip is when the flag is taken down.⧉2</summary>
    const float RockingSpeed = 1.25f;
    const float FlagRemovalProgress = .96f;

    /// <summary>Seconds to come, to go, and to be away.⧉3</summary>
    const float ShowTime = 1;
    const float HideTime = .5f;
    const float AwayTime = 1.5f;

    public FireTruck fireTruck = null!;

    public UiRect bar = null!;
    public UiRect handle = null!;

    public UiImage filling = null!;

    public SceneObject checkerdFlag = null!;

    /// <summary>Heights on the canvas, and the length of the bar.⧉3</summary>
    public float shownY;
    public float hiddenY;
    public float length;

    float rocking;
    float tilt;
    Coroutine? sliding;

    public void Show()
    {
        bar.Object.IsActive = true;
        checkerdFlag.IsActive = true;
        Slide(shownY, ShowTime, null);
    }

    /// <param name="comesBack">Soon, empty, for the next trip.</param>
    public void Hide(bool comesBack) => Slide(hiddenY, HideTime, () =>
    {
        bar.Object.IsActive = false;
        if (comesBack) After(ref sliding, AwayTime, () =>
        {
            fireTruck.ResetProgress();
            Show();
        });
    });

    protected override void OnStarted()
    {
        bar.AnchoredPosition = bar.AnchoredPosition with { Y = hiddenY };
        bar.Object.IsActive = false;
    }

    protected override void OnUpdate()
    {
        float progress = fireTruck.Progress;
        filling.FillAmount = progress;
        handle.AnchoredPosition = handle.AnchoredPosition with { X = length * (progress - .5f) };
        if (fireTruck.CurrentSpeed >= RockingSpeed)
        {
            if (progress > FlagRemovalProgress) checkerdFlag.IsActive = false;
            rocking += Time.Delta;
            tilt = MaxRotation * MathF.Sin(rocking / Duration * MathF.PI);
        }
        else
        {
            rocking = 0;
            tilt -= Math.Clamp(tilt, -MaxRotation * Time.Delta, MaxRotation * Time.Delta);
        }
        bar.Transform.LocalAngles = new(0, 0, tilt);
    }

    void Slide(float to, float seconds, Action? onComplete)
    {
        float from = bar.AnchoredPosition.Y;
        Over(ref sliding, seconds,
            progress => bar.AnchoredPosition = bar.AnchoredPosition with { Y = float.Lerp(from, to, progress) }, onComplete);
    }
}
