namespace Mobbi;

/// <summary>A finger on one of the two arrows. It taps the arrow if it comes up soon, and still over the same one.</summary>
sealed class ArrowPress
{
    // Seconds within which an arrow has to be let go.
    const float MaxTapDuration = 1;

    double arrowPointerDownTime;
    SceneObject? buttonTapped;

    public void Begin(PointerEvent? pointer)
    {
        arrowPointerDownTime = Time.Now;
        buttonTapped = pointer?.Target;
    }

    public bool IsTap(PointerEvent? pointer) => Time.Now - arrowPointerDownTime < MaxTapDuration && pointer?.Target == buttonTapped;
}
