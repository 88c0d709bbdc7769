namespace Mobbi;

/// <summary>Horizontal path across the screen. Starts and ends off-screen.</summary>
readonly record struct CrossingPath(Vector3 Start, Vector3 End)
{
    /// <summary>Returns a path across the screen at the height and depth of the given position.</summary>
    /// <param name="overshoot">Distance of both ends from the edges of the screen, in units.</param>
    public static CrossingPath Find(Camera camera, Vector3 position, float overshoot, bool isRightward)
    {
        Vector3 left = camera.GetLeftEdge(position, distance: overshoot);
        Vector3 right = camera.GetRightEdge(position, distance: overshoot);
        return isRightward ? new(left, right) : new(right, left);
    }
}
