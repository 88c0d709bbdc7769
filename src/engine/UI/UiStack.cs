namespace Toybox;

/// <summary>Base class for horizontal and vertical layouts.</summary>
public abstract class UiStack : UiLayout
{
    public float Spacing { get; set; }

    /// <summary>Whether the children stretch across the layout, to the full height of a row or the full width of a column.</summary>
    public bool FillsCrossAxis { get; set; }

    protected override void AddToHash(ref HashCode state)
    {
        state.Add(Spacing);
        state.Add(FillsCrossAxis);
    }

    /// <summary>Distributes the free space among the stretchable children. Returns the space that remains free.</summary>
    /// <param name="lengths">Length of each child along the layout. Increased for stretchable children.</param>
    /// <param name="availableLength">Length available for all children and the spacing between them.</param>
    protected float StretchItems(List<UiRect> items, Span<float> lengths, float availableLength)
    {
        float freeSpace = availableLength - Spacing * MathF.Max(items.Count - 1, 0);
        float totalWeight = 0;
        for (int i = 0; i < items.Count; i++)
        {
            freeSpace -= lengths[i];
            totalWeight += items[i].StretchWeight;
        }
        if (totalWeight <= 0 || freeSpace <= 0) return freeSpace;
        for (int i = 0; i < items.Count; i++) lengths[i] += freeSpace * items[i].StretchWeight / totalWeight;
        return 0;
    }
}
