using Mobbi.AttachPoints;

namespace Mobbi;

/// <summary>Finds what is nearest, in the world or on the screen. Of those equally near, the first counts.</summary>
public static class DistanceUtils
{
    public static T? GetNearestObject<T>(Vector3 targetPos, IEnumerable<T> targetObjects) where T : Component =>
        GetNearest(targetObjects, targetPos, static (item, targetPos) => Vector3.DistanceSquared(item.Transform.Position, targetPos));

    /// <param name="maxDistance">The square of the pixels that it may be away.</param>
    public static T? GetNearestObjectByScreenDistance<T>(Vector3 targetPos, IEnumerable<T> targetObjects, Camera camera, float maxDistance)
        where T : Component =>
        GetNearest(targetObjects,
            (Screen: new ScreenProjection(camera), Spot: new ScreenProjection(camera).ToScreen(targetPos), Max: maxDistance),
            static (item, near) =>
            Vector2.DistanceSquared(near.Screen.ToScreen(item.Transform.Position), near.Spot) is var away && away < near.Max
                ? away : float.PositiveInfinity);

    /// <param name="checkSnapDistance">Only those count that are within their own snap distance.</param>
    public static T? GetNearestAttachPointByScreenDistance<T>(Vector3 targetPos, IEnumerable<T> attachPoints, Camera camera,
        bool checkSnapDistance) where T : AttachPoint =>
        GetNearest(attachPoints,
            (Screen: new ScreenProjection(camera), Spot: new ScreenProjection(camera).ToScreen(targetPos), Checks: checkSnapDistance),
            static (point, near) =>
            point.IsAlive() && Vector2.DistanceSquared(near.Screen.ToScreen(point.Transform.Position), near.Spot) is var away
            && (!near.Checks || away < point.SnapDistance * point.SnapDistance) ? away : float.PositiveInfinity);

    /// <summary>Of the pegs that would take a thing, the one nearest to its hole.</summary>
    /// <param name="maxDistance">The square of the pixels that it may be away.</param>
    internal static BaseSnapPeg? GetNearestPegByScreenDistance(Vector3 hole, List<BaseSnapPeg> pegs, ISnappable item, Camera camera,
        float maxDistance) =>
        GetNearest(pegs,
            (Item: item, Screen: new ScreenProjection(camera), Spot: new ScreenProjection(camera).ToScreen(hole), Max: maxDistance),
            static (peg, near) =>
            peg.IsAlive() && Vector2.DistanceSquared(near.Screen.ToScreen(peg.Transform.Position), near.Spot) is var away
            && away < near.Max && peg.CanAttach(near.Item) ? away : float.PositiveInfinity);

    /// <summary>The item with the least distance; none if there is no item, or none that counts.</summary>
    /// <param name="state">What the measure needs to know, so that asking in each frame allocates nothing.</param>
    /// <param name="measure">Infinity for items that do not count.</param>
    public static T? GetNearest<T, TState>(IEnumerable<T> items, TState state, Func<T, TState, float> measure) where T : class
    {
        T? nearest = null;
        float min = float.PositiveInfinity;
        // A list is walked by index, as an enumerator would be allocated.
        if (items is IReadOnlyList<T> list)
            for (int i = 0; i < list.Count; i++) Try(list[i]);
        else
            foreach (var item in items) Try(item);
        return nearest;

        void Try(T item)
        {
            float distance = measure(item, state);
            if (distance < min)
            {
                nearest = item;
                min = distance;
            }
        }
    }
}
