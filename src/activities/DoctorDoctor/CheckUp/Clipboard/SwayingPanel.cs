using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>A panel that swings in from the right edge of the picture, and out again.</summary>
abstract class SwayingPanel : Component
{
    public UiRect group = null!;
    public Vector2 baseRevealPosition;
    public Vector2 baseHiddenPosition = new(1250, 0);

    Vector2 revealPosition;
    Vector2 hiddenPosition;
    Coroutine? transition;

    /// <summary>It is shown, or on its way in.</summary>
    public bool IsActive { get; protected set; }

    public bool IsInPlace => IsActive && Vector2.Distance(group.AnchoredPosition, revealPosition) < .01f;

    public void UpdateTransitionPositions(Vector2 offset)
    {
        revealPosition = baseRevealPosition - offset;
        hiddenPosition = baseHiddenPosition + offset;
        if (IsActive) SwayIn();
        else HideAtOnce();
    }

    protected void SwayIn()
    {
        group.SetShown(true);
        Restart(ref transition, group.Sway(revealPosition, new(SwayArc, 0), SwaySeconds));
    }

    // Whoever chooses it again meanwhile finds its game begun, which needs it shown.
    protected void SwayOut(float duration, float transitionMultiplier) =>
        Restart(ref transition, group.Sway(hiddenPosition, new(transitionMultiplier, 0), duration, () => group.SetShown(IsActive)));

    protected void HideAtOnce()
    {
        transition?.Stop();
        group.AnchoredPosition = hiddenPosition;
        group.SetShown(false);
    }
}
