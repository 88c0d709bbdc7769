namespace Mobbi;

/// <summary>Bounds of a figure and of the items it holds, calculated from one collider after the other.</summary>
struct FigureBounds(IRepositionable figure)
{
    /// <summary>
    /// Maximum distance between a figure and an item it holds, in units. Items farther away are ignored, because they may be dragged away.
    /// </summary>
    const float MaxHeldDistance = 1;

    readonly Dictionary<SceneObject, Bounds> heldItems = [];

    /// <summary>Bounds of the figure together with the items in its arms. Null if no collider has been included.</summary>
    public Bounds? Total { get; private set; }

    /// <summary>Bounds of each item that the figure holds.</summary>
    public readonly IReadOnlyCollection<Bounds> HeldItems => heldItems.Values;

    /// <summary>Extends the bounds by a collider, unless it belongs to an item above the figure's head or far away.</summary>
    public void Include(Collider collider)
    {
        var bounds = collider.Bounds;
        bool isFarFromBody = Total?.DistanceTo(bounds.Centre) > MaxHeldDistance;
        if (isFarFromBody) return;
        if (FindHeldItem(collider) is { } item)
        {
            float headHeight = Total?.Max.Y ?? 0;
            bool isAboveHead = bounds.Centre.Y >= headHeight;
            if (isAboveHead) return;
            heldItems[item] = Union(heldItems.GetValueOrDefault(item, bounds), bounds);
        }
        Total = Union(Total ?? bounds, bounds);
    }

    // Returns the draggable object that the figure holds and to which a collider belongs, or null if it belongs to the figure itself.
    readonly SceneObject? FindHeldItem(Collider collider) =>
        Pointers.FindListener<IDragListener>(collider.Object) is { } item && item.Transform.IsDescendantOf(figure.Transform) ? item : null;

    static Bounds Union(Bounds bounds, Bounds other) => new(Vector3.Min(bounds.Min, other.Min), Vector3.Max(bounds.Max, other.Max));
}
