namespace Toybox;

/// <summary>Horizontal layout: arranges its children in a row, from left to right.</summary>
public sealed class UiRow : UiStack
{
    public override float PreferredWidth
    {
        get
        {
            var items = CollectItems();
            float sum = Padding.Sum.X + Spacing * Math.Max(items.Count - 1, 0);
            foreach (var item in items) sum += item.PreferredWidth;
            return sum;
        }
    }

    public override float PreferredHeightAt(float width)
    {
        float max = 0;
        foreach (var item in CollectItems()) max = MathF.Max(max, item.PreferredHeightAt(item.PreferredWidth));
        return max + Padding.Sum.Y;
    }

    protected override void PlaceItems(List<UiRect> items, UiArea area)
    {
        var fraction = Align.ToFraction();
        Span<float> widths = stackalloc float[items.Count];
        for (int i = 0; i < items.Count; i++) widths[i] = items[i].PreferredWidth;
        float freeWidth = StretchItems(items, widths, area.Width);
        float x = area.Min.X + freeWidth * fraction.X;
        for (int i = 0; i < items.Count; i++)
        {
            float height = HeightOf(items[i], widths[i], area.Height);
            float y = area.Min.Y + (area.Height - height) * fraction.Y;
            items[i].PlaceInSlot(new(new(x, y), new(x + widths[i], y + height)));
            x += widths[i] + Spacing;
        }
    }

    float HeightOf(UiRect item, float width, float availableHeight) =>
        FillsCrossAxis ? availableHeight : MathF.Min(item.PreferredHeightAt(width), MathF.Max(availableHeight, 0));
}
