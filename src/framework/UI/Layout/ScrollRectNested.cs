namespace Mobbi;

/// <summary>
/// Scroll view inside another scroll view. Forwards drags to the parent if they are along an axis that this scroll view does not scroll.
/// </summary>
public class ScrollRectNested : UiScrollView
{
    public UiScrollView? parentScrollRect;

    bool shouldRouteEventToParent;

    public override void OnPointerDown(PointerEvent pointer)
    {
        parentScrollRect.AliveOrNull()?.OnPointerDown(pointer);
        base.OnPointerDown(pointer);
    }

    public override void OnDragBegin(PointerEvent pointer)
    {
        var distance = Vector2.Abs(pointer.Position - pointer.PressPosition);
        shouldRouteEventToParent = !IsHorizontal && distance.X > distance.Y || !IsVertical && distance.X < distance.Y;
        if (shouldRouteEventToParent) parentScrollRect.AliveOrNull()?.OnDragBegin(pointer);
        else base.OnDragBegin(pointer);
    }

    public override void OnDragEnd(PointerEvent pointer)
    {
        if (shouldRouteEventToParent) parentScrollRect.AliveOrNull()?.OnDragEnd(pointer);
        else base.OnDragEnd(pointer);
        shouldRouteEventToParent = false;
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (shouldRouteEventToParent) parentScrollRect.AliveOrNull()?.OnDrag(pointer);
        else base.OnDrag(pointer);
    }
}
