using Mobbi.AttachPoints;

namespace Mobbi;

/// <summary>
/// Helper methods that find the nearest object in world space or screen space. If several are equally near, they return the first one.
/// </summary>
public static class DistanceUtils
{
    /// <summary>Returns the object nearest to a position in world space, or null if there are no objects.</summary>
    public static T? GetNearestObject<T>(Vector3 position, IEnumerable<T> targetObjects) where T : Component =>
        GetNearest(targetObjects, position, static (item, position) => Vector3.DistanceSquared(item.Transform.Position, position));

    /// <summary>Returns the object nearest to a world position in screen space, or null if none is within range.</summary>
    /// <param name="maxDistanceSquared">Squared maximum distance, in square pixels.</param>
    public static T? GetNearestObjectByScreenDistance<T>(Vector3 position, IEnumerable<T> targetObjects, Camera camera,
        float maxDistanceSquared)
        where T : Component
    {
        var search = (Target: new ScreenPoint(camera, position), MaxDistanceSquared: maxDistanceSquared);
        return GetNearest(targetObjects, search, static (item, search) =>
        {
            float distanceSquared = search.Target.DistanceSquaredTo(item);
            return distanceSquared < search.MaxDistanceSquared ? distanceSquared : null;
        });
    }

    /// <summary>Returns the attach point nearest to a world position in screen space, or null if there is none.</summary>
    /// <param name="checkSnapDistance">Whether to ignore attach points that are farther away than their <see
    /// cref="AttachPoint.SnapDistance"/>.</param>
    /// <param name="accepts">Returns whether an attach point accepts the object. Null if all do.</param>
    public static T? GetNearestAttachPointByScreenDistance<T>(Vector3 position, IEnumerable<T> attachPoints, Camera camera,
        bool checkSnapDistance, Func<T, bool>? accepts = null) where T : AttachPoint
    {
        var search = (Target: new ScreenPoint(camera, position), ChecksSnapDistance: checkSnapDistance, Accepts: accepts);
        return GetNearest(attachPoints, search, static (point, search) =>
        {
            if (!point.IsAlive()) return null;
            float distanceSquared = search.Target.DistanceSquaredTo(point);
            bool isTooFar = search.ChecksSnapDistance && distanceSquared >= point.SnapDistance * point.SnapDistance;
            return isTooFar || search.Accepts?.Invoke(point) == false ? null : distanceSquared;
        });
    }

    /// <summary>
    /// Returns the peg nearest to an object's snap hole in screen space, or null if none is within range. Ignores pegs that do not accept
    /// the object.
    /// </summary>
    /// <param name="maxDistanceSquared">Squared maximum distance, in square pixels. By default, derived from <see
    /// cref="BaseSnapPeg.SnapDistance"/>.</param>
    internal static BaseSnapPeg? GetNearestPegByScreenDistance(Vector3 holePosition, List<BaseSnapPeg> pegs, ISnappable item, Camera camera,
        float? maxDistanceSquared = null)
    {
        float limit = maxDistanceSquared ?? MathF.Pow(BaseSnapPeg.SnapDistance * Screen.Height, 2);
        var search = (Target: new ScreenPoint(camera, holePosition), Item: item, MaxDistanceSquared: limit);
        return GetNearest(pegs, search, static (peg, search) =>
        {
            if (!peg.IsAlive()) return null;
            float distanceSquared = search.Target.DistanceSquaredTo(peg);
            return distanceSquared < search.MaxDistanceSquared && peg.CanAttach(search.Item) ? distanceSquared : null;
        });
    }

    /// <summary>Returns the item with the smallest distance, or null if there is none.</summary>
    /// <param name="state">Value passed to <paramref name="getDistance"/>, which avoids allocating a closure.</param>
    /// <param name="getDistance">Returns the distance of an item, or null to ignore it.</param>
    public static T? GetNearest<T, TState>(IEnumerable<T> items, TState state, Func<T, TState, float?> getDistance) where T : class
    {
        T? nearest = null;
        float shortestDistance = float.PositiveInfinity;
        // Lists are accessed by index, which avoids the allocation of an enumerator.
        if (items is IReadOnlyList<T> list)
            for (int i = 0; i < list.Count; i++) Consider(list[i]);
        else
            foreach (var item in items) Consider(item);
        return nearest;

        void Consider(T item)
        {
            if (getDistance(item, state) is { } distance && distance < shortestDistance)
            {
                nearest = item;
                shortestDistance = distance;
            }
        }
    }

    /// <summary>Point in screen space from which the distances of objects are measured.</summary>
    readonly struct ScreenPoint
    {
        readonly ScreenProjection projection;
        readonly Vector2 screenPosition;

        public ScreenPoint(Camera camera, Vector3 position)
        {
            projection = new(camera);
            screenPosition = projection.ToScreen(position);
        }

        /// <summary>Returns the squared distance to an object in screen space, in square pixels.</summary>
        public float DistanceSquaredTo(Component item) =>
            Vector2.DistanceSquared(projection.ToScreen(item.Transform.Position), screenPosition);
    }
}
