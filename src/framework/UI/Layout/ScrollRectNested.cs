namespace Mobbi;

/// <summary>A scroll view inside another scroll view. Drags along an axis that it does not scroll are forwarded to the parent.</summary>
public class ScrollRectNested : UiScrollView
{
    public UiScrollView? parentScrollRect;

    bool shouldRouteEventToParent;

    public override void OnPointerDown(PointerEvent finger)
    {
        parentScrollRect.OrNull()?.OnPointerDown(finger);
        base.OnPointerDown(finger);
    }

    public override void OnDragBegin(PointerEvent finger)
    {
        var distance = Vector2.Abs(finger.Position - finger.PressPosition);
        shouldRouteEventToParent = !IsHorizontal && distance.X > distance.Y || !IsVertical && distance.X < distance.Y;
        if (shouldRouteEventToParent) parentScrollRect.OrNull()?.OnDragBegin(finger);
        else base.OnDragBegin(finger);
    }

    public override void OnDragEnd(PointerEvent finger)
    {
        if (shouldRouteEventToParent) parentScrollRect.OrNull()?.OnDragEnd(finger);
        else base.OnDragEnd(finger);
        shouldRouteEventToParent = false;
    }

    public override void OnDrag(PointerEvent finger)
    {
        if (shouldRouteEventToParent) parentScrollRect.OrNull()?.OnDrag(finger);
        else base.OnDrag(finger);
    }
}
