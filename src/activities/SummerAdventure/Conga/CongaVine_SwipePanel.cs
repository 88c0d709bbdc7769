namespace Mobbi.SummerAdventure;

/// <summary>A quick swipe over it sends the panel up, or brings it down.</summary>
sealed class CongaVine_SwipePanel : Component, IDrag, IDragEnd
{
    /// <summary>A slower one is none, and neither is one of fewer pixels.</summary>
    const float Longest = .3f, Shortest = 20;

    public CongaVineUIPanelController uiPanelController = null!;

    // It is there so that drags come here.
    void IDrag.OnDrag(PointerEvent finger) { }

    void IDragEnd.OnDragEnd(PointerEvent finger)
    {
        var way = finger.Position - finger.PressPosition;
        if (Time.UnscaledNow - finger.ClickTime >= Longest || MathF.Abs(way.Y) < Shortest || MathF.Abs(way.Y) <= MathF.Abs(way.X)) return;
        if (way.Y > 0) uiPanelController.HideUI(.3f);
        else uiPanelController.RevealUI(.3f);
    }
}
