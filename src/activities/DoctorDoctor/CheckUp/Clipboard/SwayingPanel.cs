using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Base class for panels that slide in from the right edge of the screen along an arc, and out again.</summary>
abstract class SwayingPanel : Component
{
    public UiRect group = null!;

    /// <summary>Position of the panel on the narrowest screen while it is shown, in canvas units. Wider screens add an offset.</summary>
    public Vector2 baseRevealPosition;

    /// <summary>Position of the panel on the narrowest screen while it is hidden beyond the right edge, in canvas units.</summary>
    public Vector2 baseHiddenPosition = new(1250, 0);

    Vector2 revealPosition;
    Vector2 hiddenPosition;
    Coroutine? transition;

    /// <summary>Whether the panel is on the screen or sliding onto it.</summary>
    public bool IsActive { get; protected set; }

    /// <summary>Whether the panel has reached its final position on the screen.</summary>
    public bool IsInPlace => IsActive && Vector2.Distance(group.AnchoredPosition, revealPosition) < .01f;

    /// <summary>Sets the panel's offset for the current screen size, and moves the panel accordingly.</summary>
    public void UpdateTransitionPositions(Vector2 offset)
    {
        revealPosition = baseRevealPosition - offset;
        hiddenPosition = baseHiddenPosition + offset;
        if (IsActive) SwayIn();
        else HideInstantly();
    }

    protected void SwayIn()
    {
        group.SetShown(true);
        Restart(ref transition, group.Sway(revealPosition, new(SwayArc, 0), SwaySeconds));
    }

    // Slides the panel off the screen along an arc. The panel stays active, because the player may reopen it before it is off the screen.
    protected void SwayOut(float duration, float transitionMultiplier) =>
        Restart(ref transition, group.Sway(hiddenPosition, new(transitionMultiplier, 0), duration, () => group.SetShown(IsActive)));

    protected void HideInstantly()
    {
        transition?.Stop();
        group.AnchoredPosition = hiddenPosition;
        group.SetShown(false);
    }
}
