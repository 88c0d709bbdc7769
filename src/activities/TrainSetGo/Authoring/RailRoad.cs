namespace Mobbi.TrainSetGo.Authoring;

/// <summary>
/// Railway track along a spline through its child nodes. Finds the track position nearest to a point or under the pointer.
/// </summary>
public class RailRoad : Component
{
    // Tolerance at the ends of a track segment, in units, so that a hit exactly between two segments is not missed.
    const float Overlap = .01f;

    public BezierNode[] splineNodes = [];

    /// <summary>Number of samples per track segment between two nodes.</summary>
    public int quality = 20;

    public BezierSpline mainSpline = new();

    /// <summary>Sampled positions along the track, from start to end.</summary>
    public Vector3[] positions = [];

    protected override void OnCreated() => UpdateRoad();

    /// <summary>Rebuilds the track from its child nodes (<see cref="BezierNode"/>), for example after one has been added.</summary>
    public void UpdateRoad()
    {
        splineNodes = [.. this.GetAllInChildren<BezierNode>()];
        mainSpline = new(splineNodes, quality);
        positions = mainSpline.Points;
    }

    public Ray GetRay(float distance) => mainSpline.GetRay(distance);

    public Vector3 GetClosestPointOnRailroad(Vector3 from) => FindClosestPointOnPath(positions, from);

    /// <summary>Returns the track position nearest to the given point, as a distance from the start of the track.</summary>
    public float GetClosestDistanceOnTrack(Vector3 from)
    {
        var closest = GetClosestPointOnRailroad(from);
        // Raycast misses the start point itself, and would return the full length.
        if (positions is [var start, ..] && closest == start) return 0;
        return Project(new(closest - Vector3.UnitZ, Vector3.UnitZ)).Distance;
    }

    TrackPoint Project(Ray ray)
    {
        if (positions is not [.., var beforeLast, var last]) return new(positions.FirstOrDefault(), Orientation: default, Distance: 0);
        var plane = CreatePlaneThrough(ray.Origin, Vector3.Cross(-Vector3.UnitY, ray.Direction).Normalized());
        var lastSegment = last - beforeLast;
        bool isBeyondEnd = Intersect(new(last, lastSegment.Normalized()), plane) is not null;
        if (isBeyondEnd) return new(last, lastSegment, mainSpline.Length);
        return FindCrossing(plane) ?? new(FindClosestPointOnPath(positions, ray.Origin), Orientation: default, GetSampledLength());
    }

    // Returns the first intersection of the track with a plane, or null.
    TrackPoint? FindCrossing(Plane plane)
    {
        float distance = 0;
        for (int i = 1; i < positions.Length; i++)
        {
            var segment = positions[i] - positions[i - 1];
            var segmentRay = new Ray(positions[i - 1], segment.Normalized());
            float length = segment.Length();
            if (Intersect(segmentRay, plane) is { } hitDistance && hitDistance < length + Overlap)
                return new(segmentRay.PointAt(hitDistance), segment, distance + hitDistance);
            distance += length;
        }
        return null;
    }

    // Returns the length of the track, measured as the sum of its straight segments.
    float GetSampledLength()
    {
        float length = 0;
        for (int i = 1; i < positions.Length; i++) length += (positions[i] - positions[i - 1]).Length();
        return length;
    }

    static Plane CreatePlaneThrough(Vector3 point, Vector3 normal) => new(normal, -Vector3.Dot(normal, point));

    // Returns the distance from the ray's origin to the plane, or null if the plane is parallel to the ray or behind it.
    static float? Intersect(Ray ray, Plane plane)
    {
        float approach = Vector3.Dot(plane.Normal, ray.Direction);
        if (approach.NearlyEquals(0)) return null;
        float distance = -Plane.DotCoordinate(plane, ray.Origin) / approach;
        return distance > 0 ? distance : null;
    }

    /// <summary>
    /// Projects a pointer ray onto the track: finds where the ray crosses the track when seen from above. If it does not cross the track,
    /// falls back to the end of the track or the position nearest to the ray's origin.
    /// </summary>
    /// <param name="projectedOrientation">Vector from the start to the end of the sampled track segment at that position. Zero for the
    /// fallback to the nearest position.</param>
    /// <param name="projectedDistance">Distance of the position from the start of the track.</param>
    public void Raycast(Ray ray, out Vector3 projectedPosition, out Vector3 projectedOrientation, out float projectedDistance)
    {
        var point = Project(ray);
        projectedPosition = point.Position;
        projectedOrientation = point.Orientation;
        projectedDistance = point.Distance;
    }

    public static Vector3 FindClosestPointOnPath(Transform[] pathPoints, Vector3 from) =>
        FindClosestPointOnPath(Array.ConvertAll(pathPoints, static point => point.Position), from);

    public static Vector3 FindClosestPointOnPath(Vector3[] pathPoints, Vector3 from)
    {
        if (pathPoints.Length == 0) return default;
        var path = new Line(pathPoints);
        return path.GetPoint(path.GetDistanceFromStart(from));
    }

    /// <summary>Returns the intersection of a ray and a plane, or the zero vector if there is none.</summary>
    /// <param name="includeReversedRayDirection">Whether to include intersections behind the ray's origin.</param>
    public static Vector3 GetPlaneAndRayIntersectionPoint(Ray ray, bool includeReversedRayDirection, Plane plane)
    {
        if (Intersect(ray, plane) is { } distance) return ray.PointAt(distance);
        if (!includeReversedRayDirection) return default;
        var reversedRay = new Ray(ray.Origin, -ray.Direction.Normalized());
        return Intersect(reversedRay, plane) is { } distanceBehind ? ray.PointAt(-distanceBehind) : default;
    }

    protected override void OnUpdate() => mainSpline.Debug();

    // Position on the track. The orientation is the vector from the start to the end of its segment, and the distance is measured from the
    // start of the track.
    readonly record struct TrackPoint(Vector3 Position, Vector3 Orientation, float Distance);
}
