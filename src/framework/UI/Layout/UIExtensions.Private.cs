namespace Mobbi.Private.Extensions;

public static class UIExtensions
{
    /// <summary>Scrolls vertically to bring an element to the top of the scroll view, without an animation.</summary>
    public static void SnapToVertical(this UiScrollView scrollView, UiRect target)
    {
        Ui.UpdateLayouts();
        if (scrollView.Content is not { } content) return;
        var view = scrollView.Viewport;
        float targetTop = view.Transform.PointFromWorld(target.Transform.PointToWorld(new(0, target.Area.Max.Y, 0))).Y;
        float padding = content.Object.Get<UiLayout>()?.Padding.Top ?? 0;
        content.AnchoredPosition += new Vector2(0, view.Area.Max.Y - padding - targetTop);
    }
}
