namespace Mobbi;

/// <summary>Horizontal path across the screen, from beyond one edge to beyond the other.</summary>
readonly record struct CrossingPath(Vector3 Start, Vector3 End)
{
    /// <summary>Returns the path at the height and depth of a position.</summary>
    /// <param name="overshoot">Distance of both ends from the edges of the screen, in units.</param>
    public static CrossingPath Find(Camera camera, Vector3 position, float overshoot, bool isRightward)
    {
        Vector3 left = camera.GetLeftEdge(position, distance: overshoot);
        Vector3 right = camera.GetRightEdge(position, distance: overshoot);
        return isRightward ? new(left, right) : new(right, left);
    }
}
