namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Makes a spline of the nodes below it, and tells which place on it a point or a finger means.</summary>
public class RailRoad : Component
{
    public BezierNode[] splineNodes = [];

    /// <summary>Samples from one node to the next.</summary>
    public int quality = 20;

    public BezierSpline mainSpline = new();

    public Vector3[] positions => mainSpline.Points;

    public void UpdateRoad()
    {
        splineNodes = [.. this.GetAllBelow<BezierNode>()];
        mainSpline = new(splineNodes, quality);
    }

    public Ray GetRay(float distance) => mainSpline.GetRay(distance);

    public Vector3 GetClosestPointOnRailroad(Vector3 from) => FindClosestPointOnPath(positions, from);

    public float GetClosestDistanceOnTrack(Vector3 from) => new Line(positions).GetDistanceFromStart(from);

    /// <summary>Finds where the rails cross the upright plane that a ray lies in.</summary>
    /// <param name="projectedOrientation">The piece that crosses it, from end to end; zero if none does.</param>
    public void Raycast(Ray ray, out Vector3 projectedPosition, out Vector3 projectedOrientation, out float projectedDistance)
    {
        var (path, side) = (positions, Vector3.Cross(Vector3.UnitY, ray.Way));
        projectedDistance = 0;
        for (int i = 1; i < path.Length; i++)
        {
            projectedOrientation = path[i] - path[i - 1];
            // From both ends of a piece, so that no cut slips through between two of them.
            float before = Vector3.Dot(side, ray.From - path[i - 1]), after = Vector3.Dot(side, ray.From - path[i]),
                share = before / (before - after);
            // What lies ahead of the last piece means its end.
            if (i == path.Length - 1 && float.IsFinite(share)) share = MathF.Min(share, 1);
            if (share is >= 0 and <= 1)
            {
                projectedPosition = path[i - 1] + projectedOrientation * share;
                projectedDistance += projectedOrientation.Length() * share;
                return;
            }
            projectedDistance += projectedOrientation.Length();
        }
        projectedOrientation = default;
        projectedPosition = FindClosestPointOnPath(path, ray.From);
    }

    public static Vector3 FindClosestPointOnPath(Vector3[] pathPoints, Vector3 from)
    {
        if (pathPoints.Length == 0) return default;
        var path = new Line(pathPoints);
        return path.GetPoint(path.GetDistanceFromStart(from));
    }

    /// <returns>Zero if they do not meet.</returns>
    public static Vector3 GetPlaneAndRayIntersectionPoint(Ray ray, bool includeReversedRayDirection, Plane plane) =>
        GeometryClasses.FindPlaneAndRayIntersectionPoint(plane, ray)
        ?? (includeReversedRayDirection ? GeometryClasses.GetPlaneAndRayIntersectionPoint(plane, new(ray.From, -ray.Way)) : default);

    protected override void OnCreated() => UpdateRoad();

    protected override void OnUpdate() => mainSpline.Debug();
}
