namespace Mobbi;

/// <summary>
/// A finger that is drawn across its object moves the view, as one on the background does; a tap may mean something else. On the ground,
/// in the lower half of the picture, where people and things stand, and beside whatever can be taken, such a finger has missed it: there
/// only the left and right edges move the view.
/// </summary>
public class SwipeSurface : Component, IPointerDown, IDragBegin, IDrag, IPointerUp, IBackdrop
{
    // Shares of the picture's width and height.
    const float EdgeWidth = .1f;
    const float Low = .5f;

    static TransitionSystem? Transitions => TransitionSystem.Instance.OrNull();

    bool IDragListener.CanBeDragged => false;

    /// <summary>Whether a finger that comes down there belongs to the play.</summary>
    protected virtual bool IsPlayArea(Vector2 position) => position.Y < Low * Screen.Height || Floor.FindAt(position) is not null
        || Pointers.HasMissed(position);

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (pointer.Position.X / Screen.Width is < EdgeWidth or > 1 - EdgeWidth
            || !IsPlayArea(pointer.Position)) Transitions?.OnPointerDown(pointer);
    }

    void IDragBegin.OnDragBegin(PointerEvent pointer) => Transitions?.OnBeginDrag(pointer);

    void IDrag.OnDrag(PointerEvent pointer)
    {
        if (Transitions is { } pages && (pages.transitionInProgress || pages.IsSwipe(pointer))) pages.OnDrag(pointer);
        else if (Floor.FindAt(pointer.Position) is var (floor, position)) floor.Brush(position);
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer) => Transitions?.OnPointerUp(pointer);
}
