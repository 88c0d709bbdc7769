namespace Mobbi;

/// <summary>
/// A finger that is drawn across its object moves the view, as one on the background does; a tap may mean something else.
/// </summary>
public class SwipeSurface : Component, IPointerDown, IDragBegin, IDrag, IPointerUp, IBackdrop
{
    static TransitionSystem? Transitions => TransitionSystem.Instance.OrNone();

    bool IDragListener.CanBeTaken => false;

    void IPointerDown.OnPointerDown(PointerEvent finger) => Transitions?.OnPointerDown(finger);

    void IDragBegin.OnDragBegin(PointerEvent finger) => Transitions?.OnBeginDrag(finger);

    void IDrag.OnDrag(PointerEvent finger) => Transitions?.OnDrag(finger);

    void IPointerUp.OnPointerUp(PointerEvent finger) => Transitions?.OnPointerUp(finger);
}
