namespace Mobbi;

/// <summary>A finger on one of the two arrows. It taps the arrow if it comes up soon, and still over the same one.</summary>
sealed class ArrowPress
{
    // Seconds within which an arrow has to be let go.
    const float LongestTap = 1;

    double arrowPointerDownTime;
    SceneObject? buttonTapped;

    public void Begin(PointerEvent? finger)
    {
        arrowPointerDownTime = Time.Now;
        buttonTapped = finger?.Target;
    }

    public bool IsTap(PointerEvent? finger) => Time.Now - arrowPointerDownTime < LongestTap && finger?.Target == buttonTapped;
}
