namespace Mobbi;

/// <summary>
/// A finger that is drawn across its object moves the view, as one on the background does; a tap may mean something else. In the lower half
/// of the picture, where people and things stand, such a finger has missed one of them: there only the left and right edges move the view.
/// </summary>
public class SwipeSurface : Component, IPointerDown, IDragBegin, IDrag, IPointerUp, IBackdrop
{
    // A share of the picture's width.
    const float Edge = .1f;

    static TransitionSystem? Transitions => TransitionSystem.Instance.OrNone();

    /// <summary>The share of the picture's height, from below, that is played on.</summary>
    protected virtual float Ground => .5f;

    bool IDragListener.CanBeTaken => false;

    void IPointerDown.OnPointerDown(PointerEvent finger)
    {
        var spot = finger.Position / Screen.Size;
        if (spot.Y >= Ground || spot.X is < Edge or > 1 - Edge) Transitions?.OnPointerDown(finger);
    }

    void IDragBegin.OnDragBegin(PointerEvent finger) => Transitions?.OnBeginDrag(finger);

    void IDrag.OnDrag(PointerEvent finger) => Transitions?.OnDrag(finger);

    void IPointerUp.OnPointerUp(PointerEvent finger) => Transitions?.OnPointerUp(finger);
}
