namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Makes a spline of the nodes below it, and tells which place on it a point or a finger means.</summary>
public class RailRoad : Component
{
    // A hit on the joint of two pieces must not slip through between them.
    const float Overlap = .01f;

    public BezierNode[] splineNodes = [];

    /// <summary>Samples from one node to the next.</summary>
    public int quality = 20;

    public BezierSpline mainSpline = new();

    public Vector3[] positions = [];

    public void UpdateRoad()
    {
        splineNodes = [.. this.GetAllBelow<BezierNode>()];
        mainSpline = new(splineNodes, quality);
        positions = mainSpline.Points;
    }

    public Ray GetRay(float distance) => mainSpline.GetRay(distance);

    public Vector3 GetClosestPointOnRailroad(Vector3 from) => FindClosestPointOnPath(positions, from);

    /// <summary>How far it is to where the rails first come level, along x, with their nearest point.</summary>
    public float GetClosestDistanceOnTrack(Vector3 from)
    {
        var closest = GetClosestPointOnRailroad(from);
        // No piece crosses the very start, and a miss counts as the whole length.
        if (positions is [var start, ..] && closest == start) return 0;
        Raycast(new(closest - Vector3.UnitZ, Vector3.UnitZ), out _, out _, out float distance);
        return distance;
    }

    /// <summary>Finds where the rails cross the upright plane that a ray lies in.</summary>
    /// <param name="projectedOrientation">The piece that crosses it, from end to end; zero if none does.</param>
    public void Raycast(Ray ray, out Vector3 projectedPosition, out Vector3 projectedOrientation, out float projectedDistance)
    {
        projectedPosition = positions.FirstOrDefault();
        projectedOrientation = default;
        projectedDistance = 0;
        if (positions is not [.., var beforeLast, var last]) return;
        var cut = PlaneThrough(ray.Origin, Vector3.Cross(-Vector3.UnitY, ray.Direction).Normalized());
        if (Intersect(new(last, (last - beforeLast).Normalized()), cut) is not null)
        {
            projectedPosition = last;
            projectedOrientation = last - beforeLast;
            projectedDistance = mainSpline.Length;
            return;
        }
        for (int i = 1; i < positions.Length; i++)
        {
            var piece = positions[i] - positions[i - 1];
            var along = new Ray(positions[i - 1], piece.Normalized());
            if (Intersect(along, cut) is { } far && (far < piece.Length() + Overlap || i == positions.Length - 1))
            {
                (projectedPosition, projectedDistance) =
                    far < piece.Length() + Overlap ? (along.PointAt(far), projectedDistance + far) : (last, mainSpline.Length);
                projectedOrientation = piece;
                return;
            }
            projectedDistance += piece.Length();
        }
        projectedPosition = FindClosestPointOnPath(positions, ray.Origin);
    }

    public static Vector3 FindClosestPointOnPath(Transform[] pathPoints, Vector3 from) =>
        FindClosestPointOnPath(Array.ConvertAll(pathPoints, static point => point.Position), from);

    public static Vector3 FindClosestPointOnPath(Vector3[] pathPoints, Vector3 from)
    {
        if (pathPoints.Length == 0) return default;
        var path = new Line(pathPoints);
        return path.GetPoint(path.GetDistanceFromStart(from));
    }

    /// <returns>Zero if they do not meet.</returns>
    public static Vector3 GetPlaneAndRayIntersectionPoint(Ray ray, bool includeReversedRayDirection, Plane plane)
    {
        if (Intersect(ray, plane) is { } ahead) return ray.PointAt(ahead);
        return includeReversedRayDirection && Intersect(new(ray.Origin, -ray.Direction.Normalized()), plane) is { } behind
            ? ray.PointAt(-behind) : default;
    }

    protected override void OnCreated() => UpdateRoad();

    protected override void OnUpdate() => mainSpline.Debug();

    static Plane PlaneThrough(Vector3 point, Vector3 normal) => new(normal, -Vector3.Dot(normal, point));

    static float? Intersect(Ray ray, Plane plane)
    {
        float toward = Vector3.Dot(plane.Normal, ray.Direction);
        return !toward.NearlyEquals(0) && -Plane.DotCoordinate(plane, ray.Origin) / toward is > 0 and var far ? far : null;
    }
}
