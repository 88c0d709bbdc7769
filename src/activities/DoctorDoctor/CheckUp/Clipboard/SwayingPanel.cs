using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Base class for panels that slide in from the right edge of the screen, and out again, along an arc.</summary>
abstract class SwayingPanel : Component
{
    public UiRect group = null!;

    /// <summary>Position of the visible panel on the narrowest screen, in canvas units. Wider screens add an offset.</summary>
    public Vector2 baseRevealPosition;

    /// <summary>
    /// Position of the hidden panel beyond the right edge of the narrowest screen, in canvas units. Wider screens add an offset.
    /// </summary>
    public Vector2 baseHiddenPosition = new(1250, 0);

    Vector2 revealPosition;
    Vector2 hiddenPosition;
    Coroutine? transition;

    /// <summary>Whether the panel is visible or sliding in.</summary>
    public bool IsActive { get; protected set; }

    /// <summary>Whether the panel has finished sliding in.</summary>
    public bool IsInPlace => IsActive && Vector2.Distance(group.AnchoredPosition, revealPosition) < .01f;

    /// <summary>Adapts the panel's position to the current screen size.</summary>
    /// <param name="offset">Offset from the position on the narrowest screen, in canvas units.</param>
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
