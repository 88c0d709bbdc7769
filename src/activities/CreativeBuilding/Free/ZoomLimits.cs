namespace Mobbi.CreativeBuilding;

/// <summary>
/// Limits for placed bricks in the free building scene, one set for each zoom step. A brick beyond them makes the camera zoom out.
/// </summary>
sealed class ZoomLimits
{
    /// <summary>
    /// Left margin of the initial view, in units. A brick in this margin makes the camera zoom out. Each zoom step moves the limit further
    /// left by the same amount.
    /// </summary>
    const float LeftMargin = 1.7f;

    /// <summary>
    /// Right margin of the initial view, including the menu, in units. A brick in this margin makes the camera zoom out. Each zoom step
    /// moves the limit further right by the same amount.
    /// </summary>
    const float RightMargin = 4.3f;

    /// <summary>
    /// Top margin of the view at each zoom step, in units. A brick in this margin makes the camera zoom out. Leaves enough space for
    /// another brick on top, at least half of which must be visible.
    /// </summary>
    const float TopMargin = 3;

    readonly Bounds[] steps = new Bounds[CameraZoomController.maxZoomCount];

    readonly record struct Bounds(float Left, float Right, float Top);

    /// <summary>Returns whether a brick is beyond the limits of a zoom step.</summary>
    /// <param name="step">Number of times that the camera has zoomed out.</param>
    public bool AreExceeded(int step, Vector3 brickPosition)
    {
        var (left, right, top) = steps[step];
        return brickPosition.X < left || brickPosition.X > right || brickPosition.Y > top;
    }

    /// <summary>Calculates the limits of all zoom steps from the initial camera view. Call this before the camera zooms out.</summary>
    public void Measure(Vector3 buildingPosition)
    {
        float left = Animal.ScreenLeftPosition(buildingPosition).X;
        float right = Animal.ScreenRightPosition(buildingPosition).X;
        for (int i = 0; i < steps.Length; i++)
        {
            // The limits on both sides are inside the initial view, and each step extends them.
            steps[i] = new(
                Left: left + LeftMargin * (1 - i),
                Right: right - RightMargin * (1 - i),
                Top: CameraZoomController.GetViewTop(step: i, buildingPosition) - TopMargin);
        }
    }
}
