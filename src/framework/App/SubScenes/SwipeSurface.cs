namespace Mobbi;

/// <summary>
/// A finger that is drawn across its object moves the view, as one on the background does; a tap may mean something else. On the ground,
/// in the lower half of the picture, where people and things stand, and beside whatever can be taken, such a finger has missed it: there
/// only the left and right edges move the view.
/// </summary>
public class SwipeSurface : Component, IPointerDown, IDragBegin, IDrag, IPointerUp, IBackdrop
{
    // Shares of the picture's width and height.
    const float Edge = .1f, Low = .5f;

    static TransitionSystem? Transitions => TransitionSystem.Instance.OrNull();

    bool IDragListener.CanBeDragged => false;

    /// <summary>Whether a finger that comes down there belongs to the play.</summary>
    protected virtual bool IsPlayedOn(Vector2 position) => position.Y < Low * Screen.Height || Floor.At(position) is not null
        || Pointers.HasMissed(position);

    void IPointerDown.OnPointerDown(PointerEvent finger)
    {
        if (finger.Position.X / Screen.Width is < Edge or > 1 - Edge || !IsPlayedOn(finger.Position)) Transitions?.OnPointerDown(finger);
    }

    void IDragBegin.OnDragBegin(PointerEvent finger) => Transitions?.OnBeginDrag(finger);

    void IDrag.OnDrag(PointerEvent finger)
    {
        if (Transitions is { } pages && (pages.transitionInProgress || pages.IsSwipe(finger))) pages.OnDrag(finger);
        else if (Floor.At(finger.Position) is var (floor, spot)) floor.Brush(spot);
    }

    void IPointerUp.OnPointerUp(PointerEvent finger) => Transitions?.OnPointerUp(finger);
}
