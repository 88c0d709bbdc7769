namespace Quillmark.Inputs.Services;

/// <summary>Default thresholds for gesture recognition, scaled to the screen size.</summary>
public class InputGestureSettings : IInputGestureSettings
{
    public virtual float TapTimeThreshold => .25f;

    public virtual float HoldTimeThreshold => 1;

    public virtual float LongHoldTimeThreshold => 2;

    public virtual float DragBeginThreshold => .05f * MathF.Min(ScreenWidth, ScreenHeight);

    public virtual float ScreenHeight => Screen.Height;

    public virtual float ScreenWidth => Screen.Width;

    public virtual float CurrentTime => (float)Time.UnscaledNow;
}
