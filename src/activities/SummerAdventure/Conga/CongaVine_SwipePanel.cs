namespace Mobbi.SummerAdventure;

/// <summary>Swipe area of the pattern panel. A quick swipe down shows the panel, and a quick swipe up hides it.</summary>
sealed class CongaVine_SwipePanel : Component, IDrag, IDragEnd
{
    const float MaxSwipeTime = .3f;
    const float MinSwipePixels = 20;

    public CongaVineUIPanelController uiPanelController = null!;

    // Does nothing, but the interface is required for receiving drags.
    void IDrag.OnDrag(PointerEvent pointer) { }

    void IDragEnd.OnDragEnd(PointerEvent pointer)
    {
        var offset = pointer.Position - pointer.PressPosition;
        bool isQuick = Time.UnscaledNow - pointer.ClickTime < MaxSwipeTime;
        bool isVertical = MathF.Abs(offset.Y) >= MinSwipePixels && MathF.Abs(offset.Y) > MathF.Abs(offset.X);
        if (isQuick && isVertical)
        {
            if (offset.Y > 0) uiPanelController.HideUI(.3f);
            else uiPanelController.RevealUI(.3f);
        }
        // A shorter drag counts as a tap on the button under the pointer.
        else if (pointer.MayBeTap) pointer.ObjectUnderPointer?.GetInParents<UiButton>()?.Click();
    }
}
