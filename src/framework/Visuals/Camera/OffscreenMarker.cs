namespace Mobbi;

/// <summary>
/// Off-screen marker where characters enter or leave the scene. When the window is resized, the marker stays beyond the edge, and the
/// characters waiting there move with it.
/// </summary>
public sealed class OffscreenMarker : Component
{
    /// <summary>Maximum distance from the marker at which a character counts as waiting there, in units.</summary>
    const float SamePlaceDistance = .1f;

    Vector3 referencePosition;
    float distanceBeyond;
    Edge edge;
    bool isStale;

    enum Edge { Left, Right }

    /// <summary>Places a marker off-screen, beyond the left edge.</summary>
    /// <param name="distanceBeyond">Distance from the edge, in units.</param>
    /// <param name="position">Position that provides the height and depth. Null for the marker's current position.</param>
    public static void PlaceLeft(Transform target, float distanceBeyond, Vector3? position = null) =>
        Place(target, distanceBeyond, position, Edge.Left);

    /// <summary>Places a marker off-screen, beyond the right edge.</summary>
    /// <param name="distanceBeyond">Distance from the edge, in units.</param>
    /// <param name="position">Position that provides the height and depth. Null for the marker's current position.</param>
    public static void PlaceRight(Transform target, float distanceBeyond, Vector3? position = null) =>
        Place(target, distanceBeyond, position, Edge.Right);

    static void Place(Transform target, float distanceBeyond, Vector3? position, Edge edge)
    {
        var marker = target.Object.GetOrAdd<OffscreenMarker>();
        marker.referencePosition = position ?? target.Position;
        marker.distanceBeyond = distanceBeyond;
        marker.edge = edge;
        target.Position = marker.FindPosition();
    }

    Vector3 FindPosition()
    {
        var camera = Camera.GetCameraOf(this);
        return edge == Edge.Right
            ? camera.GetRightEdge(referencePosition, distanceBeyond)
            : camera.GetLeftEdge(referencePosition, distanceBeyond);
    }

    protected override void OnEnabled() => Screen.Resized += MarkStale;

    void MarkStale() => isStale = true;

    // The late update runs after the camera has adapted to the new window size.
    protected override void OnLateUpdate()
    {
        if (!isStale) return;
        isStale = false;
        var offset = FindPosition() - Transform.Position;
        MoveWaitingCharacters(offset);
        Transform.Position += offset;
    }

    void MoveWaitingCharacters(Vector3 offset)
    {
        foreach (var character in Object.Scene.FindAll<IRepositionable>())
        {
            bool isWaitingHere = Vector3.Distance(character.Transform.Position, Transform.Position) < SamePlaceDistance;
            if (isWaitingHere) character.Transform.Position += offset;
        }
    }

    protected override void OnDisabled() => Screen.Resized -= MarkStale;
}
