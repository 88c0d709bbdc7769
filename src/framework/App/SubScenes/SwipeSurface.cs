namespace Mobbi;

/// <summary>
/// Surface that can be swiped to change the sub-scene, such as the background. In the lower half of the screen, on the floor and beside
/// draggable objects, the player has probably just missed an object. There, a swipe only counts if it starts at the left or right edge of
/// the screen.
/// </summary>
public class SwipeSurface : Component, IPointerDown, IDragBegin, IDrag, IPointerUp, IBackdrop
{
    // Width of the areas at the left and right edges in which every swipe is accepted, as a fraction of the screen width.
    const float EdgeWidth = .1f;

    // Height of the play area at the lower edge of the screen, as a fraction of the screen height.
    const float PlayAreaHeight = .5f;

    static TransitionSystem? Transitions => TransitionSystem.Instance.AliveOrNull();

    bool IDragListener.CanBeDragged => false;

    // The view follows the finger at once.
    bool IDragListener.RequiresDeliberateDrag => false;

    /// <summary>Whether a press at a screen position was probably meant for an object rather than a swipe.</summary>
    protected virtual bool IsPlayArea(Vector2 position) =>
        position.Y < PlayAreaHeight * Screen.Height || Floor.FindAt(position) is not null || Pointers.IsNearMiss(position);

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        bool isAtEdge = pointer.Position.X / Screen.Width is < EdgeWidth or > 1 - EdgeWidth;
        if (isAtEdge || !IsPlayArea(pointer.Position)) Transitions?.OnPointerDown(pointer);
    }

    void IDragBegin.OnDragBegin(PointerEvent pointer) => Transitions?.OnBeginDrag(pointer);

    void IDrag.OnDrag(PointerEvent pointer)
    {
        bool movesView = Transitions is { } transitions && (transitions.transitionInProgress || transitions.IsSwipe(pointer));
        if (movesView) Transitions?.OnDrag(pointer);
        else if (Floor.FindAt(pointer.Position) is var (floor, position)) floor.Brush(position);
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer) => Transitions?.OnPointerUp(pointer);
}
