namespace Mobbi;

/// <summary>Detects taps on an arrow button: short presses that begin and end on the same button.</summary>
sealed class ArrowPress
{
    // Maximum duration of a tap on an arrow button, in seconds.
    const float MaxTapDuration = 1;

    double arrowPointerDownTime;
    SceneObject? buttonTapped;

    public void Begin(PointerEvent? pointer)
    {
        arrowPointerDownTime = Time.Now;
        buttonTapped = pointer?.ObjectUnderPointer;
    }

    public bool IsTap(PointerEvent? pointer) =>
        Time.Now - arrowPointerDownTime < MaxTapDuration && pointer?.ObjectUnderPointer == buttonTapped;
}
