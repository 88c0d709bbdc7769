namespace Mobbi;

/// <summary>Recognises a tap on an arrow button: a short press that ends on the button where it began.</summary>
sealed class ArrowPress
{
    // Maximum duration of a tap, in seconds.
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
