namespace Toybox;

/// <summary>Items one after the other, each in the size that it prefers.</summary>
public abstract class UiStack : UiLayout
{
    public float Spacing { get; set; }

    /// <summary>All are as broad as the line itself: as high as a row, as wide as a column.</summary>
    public bool FillsCrossAxis { get; set; }

    protected override void AddToHash(ref HashCode state)
    {
        state.Add(Spacing);
        state.Add(FillsCrossAxis);
    }

    /// <summary>Shares what is left over among those that stretch, and tells where the first one begins.</summary>
    /// <param name="progress">Of the free room that lies before them if nobody stretches.</param>
    protected float DistributeSpace(List<UiRect> items, Span<float> lengths, float room, float progress)
    {
        float free = room - Spacing * MathF.Max(items.Count - 1, 0);
        float stretch = 0;
        for (int i = 0; i < items.Count; i++)
        {
            free -= lengths[i];
            stretch += items[i].StretchWeight;
        }
        if (stretch <= 0 || free <= 0) return free * progress;
        for (int i = 0; i < items.Count; i++) lengths[i] += free * items[i].StretchWeight / stretch;
        return 0;
    }
}
