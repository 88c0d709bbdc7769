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

    static Vector3 GetHandsPosition(ICanHoldItem holder) => holder.Animal.AliveOrNull() is { } animal
        ? ItemHolderExtensions.GetReachPoint(holder.SnapRefTransform, animal.Transform)
        : ItemHolderExtensions.GetChestPoint(holder.SnapRefTransform);
}
