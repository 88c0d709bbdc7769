namespace Mobbi.SummerAdventure;

/// <summary>A quick swipe over it sends the panel up, or brings it down.</summary>
sealed class CongaVine_SwipePanel : Component, IPointerDown, IDrag, IDragEnd, IPointerUp
{
    /// <summary>A slower one is none, and neither is one of fewer pixels.</summary>
    const float Longest = .3f, Shortest = 20;

    public CongaVineUIPanelController uiPanelController = null!;

    PointerEvent? tracked;
    Vector2 pointerDownPosition;
    double pointerDownTime;

    void IPointerDown.OnPointerDown(PointerEvent finger)
    {
        if (tracked is { IsDown: true }) return;
        (tracked, pointerDownPosition, pointerDownTime) = (finger, finger.Position, Time.Now);
    }

    void IPointerUp.OnPointerUp(PointerEvent finger)
    {
        if (finger == tracked && !finger.IsDragging) tracked = null;
    }

    // It is there so that drags come here.
    void IDrag.OnDrag(PointerEvent finger) { }

    void IDragEnd.OnDragEnd(PointerEvent finger)
    {
        if (finger != tracked) return;
        tracked = null;
        var way = finger.Position - pointerDownPosition;
        if (Time.Now - pointerDownTime >= Longest || MathF.Abs(way.Y) < Shortest || MathF.Abs(way.Y) <= MathF.Abs(way.X)) return;
        if (way.Y > 0) uiPanelController.HideUI(.3f);
        else uiPanelController.RevealUI(.3f);
    }
}
