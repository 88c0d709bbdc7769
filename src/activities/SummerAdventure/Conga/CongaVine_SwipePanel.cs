namespace Mobbi.SummerAdventure;

/// <summary>A quick swipe over it sends the panel up, or brings it down.</summary>
sealed class CongaVine_SwipePanel : Component, IDrag, IDragEnd
{
    /// <summary>A slower one is none, and neither is one of fewer pixels.⧉2</summary>
    const float MaxSwipeTime = .3f;
    const float MinSwipePixels = 20;

    public CongaVineUIPanelController uiPanelController = null!;

    // It is there so that drags come here.
    void IDrag.OnDrag(PointerEvent pointer) { }

    void IDragEnd.OnDragEnd(PointerEvent pointer)
    {
        var offset = pointer.Position - pointer.PressPosition;
        if (Time.UnscaledNow - pointer.ClickTime >= MaxSwipeTime || MathF.Abs(offset.Y) < MinSwipePixels
            || MathF.Abs(offset.Y) <= MathF.Abs(offset.X)) return;
        if (offset.Y > 0) uiPanelController.HideUI(.3f);
        else uiPanelController.RevealUI(.3f);
    }
}
