namespace Mobbi;

/// <summary>Bounds of a figure and of the items it holds.</summary>
/// <param name="Total">Bounds of the figure together with the items in its arms.</param>
/// <param name="HeldItems">Bounds of each item that the figure holds.</param>
readonly record struct FigureBounds(Bounds Total, IReadOnlyCollection<Bounds> HeldItems)
{
    /// <summary>
    /// Maximum distance between a figure and an item it holds, in units. Items farther away are ignored, because they may be dragged away.
    /// </summary>
    const float MaxHeldDistance = 1;

    /// <summary>
    /// Measures the bounds of a figure. Ignores items above the figure's head, such as balloons. Returns null if no collider is active.
    /// </summary>
    /// <param name="colliders">Colliders of the figure, followed by those of the items it holds.</param>
    public static FigureBounds? Measure(IRepositionable figure, List<Collider> colliders)
    {
        Bounds? total = null;
        Dictionary<SceneObject, Bounds> heldItems = [];
        foreach (var collider in colliders)
        {
            if (!collider.IsActiveAndEnabled) continue;
            var bounds = collider.Bounds;
            bool isFarAway = total?.DistanceTo(bounds.Centre) > MaxHeldDistance;
            if (isFarAway) continue;
            if (FindHeldItem(collider, figure) is { } item)
            {
                float headHeight = total?.Max.Y ?? 0;
                bool isAboveHead = bounds.Centre.Y >= headHeight;
                if (isAboveHead) continue;
                heldItems[item] = Union(heldItems.GetValueOrDefault(item, bounds), bounds);
            }
            total = Union(total ?? bounds, bounds);
        }
        return total is { } figureBounds ? new(figureBounds, heldItems.Values) : null;
    }

    // Returns the held item to which a collider belongs, or null if the collider belongs to the figure itself.
    static SceneObject? FindHeldItem(Collider collider, IRepositionable figure) =>
        Pointers.FindListener<IDragListener>(collider.Object) is { } item && item.Transform.IsDescendantOf(figure.Transform) ? item : null;

    static Bounds Union(Bounds bounds, Bounds other) => new(Vector3.Min(bounds.Min, other.Min), Vector3.Max(bounds.Max, other.Max));
}
