namespace Mobbi;

/// <summary>Nested scroll view that scrolls along one axis, and forwards drags along the other axis to its parent scroll view.</summary>
public class ScrollRectNested : UiScrollView
{
    public UiScrollView? parentScrollRect;

    bool shouldRouteEventToParent;

    UiScrollView? Parent => parentScrollRect.AliveOrNull();

    public override void OnPointerDown(PointerEvent pointer)
    {
        Parent?.OnPointerDown(pointer);
        base.OnPointerDown(pointer);
    }

    public override void OnDragBegin(PointerEvent pointer)
    {
        var distance = Vector2.Abs(pointer.Position - pointer.PressPosition);
        shouldRouteEventToParent = !IsHorizontal && distance.X > distance.Y || !IsVertical && distance.X < distance.Y;
        if (shouldRouteEventToParent) Parent?.OnDragBegin(pointer);
        else base.OnDragBegin(pointer);
    }

    public override void OnDragEnd(PointerEvent pointer)
    {
        if (shouldRouteEventToParent) Parent?.OnDragEnd(pointer);
        else base.OnDragEnd(pointer);
        shouldRouteEventToParent = false;
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (shouldRouteEventToParent) Parent?.OnDrag(pointer);
        else base.OnDrag(pointer);
    }
}
