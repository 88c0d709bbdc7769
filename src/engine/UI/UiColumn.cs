namespace Toybox;

/// <summary>Vertical layout: arranges its children in a column, from top to bottom.</summary>
public sealed class UiColumn : UiStack
{
    public override float PreferredWidth
    {
        get
        {
            float max = 0;
            foreach (var item in CollectItems()) max = MathF.Max(max, item.PreferredWidth);
            return max + Padding.Sum.X;
        }
    }

    public override float PreferredHeightAt(float width)
    {
        var items = CollectItems();
        float height = Padding.Sum.Y + Spacing * Math.Max(items.Count - 1, 0);
        float availableWidth = width - Padding.Sum.X;
        foreach (var item in items) height += item.PreferredHeightAt(WidthOf(item, availableWidth));
        return height;
    }

    protected override void PlaceItems(List<UiRect> items, UiArea area)
    {
        var fraction = Align.ToFraction();
        Span<float> heights = stackalloc float[items.Count];
        for (int i = 0; i < items.Count; i++) heights[i] = items[i].PreferredHeightAt(WidthOf(items[i], area.Width));
        float freeHeight = StretchItems(items, heights, area.Height);
        float y = area.Max.Y - freeHeight * (1 - fraction.Y);
        for (int i = 0; i < items.Count; i++)
        {
            float width = WidthOf(items[i], area.Width);
            float x = area.Min.X + (area.Width - width) * fraction.X;
            items[i].PlaceInSlot(new(new(x, y - heights[i]), new(x + width, y)));
            y -= heights[i] + Spacing;
        }
    }

    float WidthOf(UiRect item, float availableWidth) =>
        FillsCrossAxis ? availableWidth : MathF.Min(item.PreferredWidth, MathF.Max(availableWidth, 0));
}
