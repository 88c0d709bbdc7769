namespace Mobbi;

/// <summary>Finds characters with free hands for a dragged item.</summary>
static class ItemHolderSearch
{
    /// <summary>Returns the character whose free hands are nearest to a screen position, or null if none is near enough.</summary>
    /// <param name="maxSquaredDistance">Square of the maximum screen distance, in square pixels.</param>
    public static ICanHoldItem? FindNearest(List<ICanHoldItem> holders, Vector2 screenPosition, Camera camera, float maxSquaredDistance)
    {
        var search = (Position: screenPosition, Camera: camera, MaxSquaredDistance: maxSquaredDistance);
        return DistanceUtils.GetNearest(holders, search, static (holder, search) =>
        {
            if (!holder.HasEmptyHands()) return null;
            var hands = search.Camera.ToScreen(GetHandsPosition(holder));
            float squaredDistance = Vector2.DistanceSquared(new(hands.X, hands.Y), search.Position);
            return squaredDistance < search.MaxSquaredDistance ? squaredDistance : null;
        });
    }

    /// <summary>Returns the character whose free hands are nearest to the centre of a dropped item that covers them, or null.</summary>
    public static ICanHoldItem? FindCovered(List<ICanHoldItem> holders, DropArea item) =>
        holders.Where(holder => holder.HasEmptyHands() && item.Covers(GetHandsPosition(holder)))
            .MinBy(holder => item.DistanceTo(GetHandsPosition(holder)));

    /// <summary>Returns the character with free hands that an item was dropped on, or null if there is none.</summary>
    public static ICanHoldItem? FindUnder(DropArea item, List<ICanHoldItem> holders, ICanHoldItem? except) =>
        holders.Where(holder => holder != except && holder.HasEmptyHands() && item.IsOn(holder.GetBody().Object))
            .MinBy(holder => item.DistanceTo(GetHandsPosition(holder)));

    static Vector3 GetHandsPosition(ICanHoldItem holder) => holder.Animal.AliveOrNull() is { } animal
        ? ItemHolderExtensions.GetReachPoint(holder.SnapRefTransform, animal.Transform)
        : ItemHolderExtensions.GetChestPoint(holder.SnapRefTransform);
}
