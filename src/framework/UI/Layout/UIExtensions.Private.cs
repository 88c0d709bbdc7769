namespace Mobbi.Private.Extensions;

public static class UIExtensions
{
    /// <summary>Scrolls so that an item of the content stands at the top, below the content's border.</summary>
    public static void SnapToVertical(this UiScrollView scrollView, UiRect target)
    {
        Ui.Rebuild();
        if (scrollView.Content is not { } content) return;
        var view = scrollView.View;
        float top = view.Transform.PointFromWorld(target.Transform.PointToWorld(new(0, target.Area.Max.Y, 0))).Y;
        float border = content.Object.Get<UiLayout>()?.Padding.Upper ?? 0;
        content.AnchoredPosition += new Vector2(0, view.Area.Max.Y - border - top);
    }
}
