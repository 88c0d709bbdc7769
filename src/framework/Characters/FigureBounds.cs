namespace Mobbi;

/// <summary>Bounds of a character and the items it holds.</summary>
/// <param name="Total">Combined bounds of the character and its held items.</param>
/// <param name="HeldItems">Bounds of each held item.</param>
readonly record struct FigureBounds(Bounds Total, IReadOnlyCollection<Bounds> HeldItems)
{
    /// <summary>
    /// Maximum distance between a character and a held item, in units. Items farther away are ignored, because the player may be dragging
    /// them away.
    /// </summary>
    const float MaxHeldDistance = 1;

    /// <summary>
    /// Measures the bounds of a character and its held items. Ignores items above its head, such as balloons. Returns null if no collider
    /// is active.
    /// </summary>
    /// <param name="colliders">Colliders of the character, followed by those of its held items.</param>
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
