namespace Mobbi.CreativeBuilding;

/// <summary>
/// Zooms the camera out when a building outgrows the view, and back in when it has become smaller. Call <see cref="CheckCameraZoomOut"/>
/// whenever a brick has been placed.
/// </summary>
public class CameraZoomController : SceneSingleton<CameraZoomController>
{
    /// <summary>Maximum number of steps by which the camera can zoom out.</summary>
    public static readonly int maxZoomCount = 3;

    /// <summary>Vertical camera movement for each zoom-out step except the last, in units.</summary>
    const float yOffset = .8f;

    /// <summary>Camera movement along the z axis for each zoom-out step except the last, in units.</summary>
    const float zOffset = -4.2f;

    /// <summary>Local y coordinate of the camera when fully zoomed out, in units.</summary>
    const float yMaxOffset = 3;

    /// <summary>Local z coordinate of the camera when fully zoomed out, in units.</summary>
    const float zMaxOffset = -14;

    const float screenBoundsAllowance = .5f;
    const float ZoomTime = 3;

    static readonly Wait zoomInCheckDelay = Wait.Seconds(6.5f);

    /// <summary>Initial position of the camera, relative to its parent.</summary>
    public Vector3 cameraStartPosition = new(0, .6f, -.8f);

    readonly ZoomLimits limits = new();

    Coroutine? zoom;
    Coroutine? zoomInLater;
    Vector3 targetPosition;
    int zoomCount;

    /// <summary>Point slightly inside the left edge of the view, at the depth of the building.</summary>
    public Vector3 ScreenLeftBounds { get; private set; }

    /// <summary>Point slightly inside the right edge of the view, at the depth of the building.</summary>
    public Vector3 ScreenRightBounds { get; private set; }

    static BrickBuilding? Building => BrickBuilding.Instance.AliveOrNull();

    /// <summary>Bricks of the building, excluding the base plate.</summary>
    static IEnumerable<KiroBrick> BricksAboveBase => Building?.AnchoredKiroBricks.Skip(1) ?? [];

    protected override void OnStarted()
    {
        targetPosition = cameraStartPosition;
        Transform.LocalPosition = targetPosition;
        UpdateEdgeBounds();
        UpdateZoomBounds();
        Screen.Resized += UpdateLimitsNextFrame;
    }

    // Computes the zoom limits again as soon as the view has its new aspect ratio. In a narrower view, the camera may have to move back to
    // show the whole building.
    void UpdateLimitsNextFrame() => After(Time.FrameSeconds, () =>
    {
        var position = Transform.LocalPosition;
        Transform.LocalPosition = cameraStartPosition;
        UpdateZoomBounds();
        Transform.LocalPosition = position;
        UpdateEdgeBounds();
        foreach (var brick in BricksAboveBase) CheckCameraZoomOut(brick.Transform.Position);
    });

    /// <summary>Returns the point at the top centre of the view, at the depth of the given position.</summary>
    public static Vector3 ScreenTopPosition(Vector3 basePosition)
    {
        if (Camera.Main is not { } camera) return basePosition;
        Ray upward = new(basePosition with { X = camera.Transform.Position.X }, Vector3.UnitY);
        return GeometryClasses.GetPlaneAndRayIntersectionPoint(GetTopEdgePlane(camera), upward);
    }

    /// <summary>
    /// Returns the y coordinate of the top of the view at a building after the camera has zoomed out. Only valid while it is at its start.
    /// </summary>
    /// <param name="step">Number of times that the camera will have zoomed out, except for the last time.</param>
    internal static float GetViewTop(int step, Vector3 buildingPosition) =>
        ScreenTopPosition(buildingPosition.Add(z: -step * zOffset)).Y + step * yOffset;

    /// <summary>Returns the top plane of the camera's view frustum.</summary>
    static Plane GetTopEdgePlane(Camera camera)
    {
        // Two points on the edge, at any distances from the camera, define the plane.
        const float LeftCornerDepth = 10, RightCornerDepth = 100;
        Vector3 leftCorner = camera.FromScreen(new(0, Screen.Height, LeftCornerDepth));
        Vector3 rightCorner = camera.FromScreen(new(Screen.Width, Screen.Height, RightCornerDepth));
        var normal = Vector3.Cross(rightCorner - leftCorner, camera.Transform.Position - leftCorner).Normalized();
        return new(normal, -Vector3.Dot(normal, leftCorner));
    }

    /// <summary>Zooms the camera out by one step if a newly placed brick is too close to the edge of the view.</summary>
    /// <param name="brickPosition">Position of the newly placed brick.</param>
    public void CheckCameraZoomOut(Vector3 brickPosition)
    {
        if (zoomCount < maxZoomCount && limits.AreExceeded(zoomCount, brickPosition)) ZoomOut();
        Restart(ref zoomInLater, CheckCameraZoomInDelay());
    }

    void ZoomOut()
    {
        bool isLastStep = zoomCount == maxZoomCount - 1;
        float height = isLastStep ? yMaxOffset : targetPosition.Y + yOffset;
        float depth = isLastStep ? zMaxOffset : targetPosition.Z + zOffset;
        targetPosition = new(0, height, depth);
        zoomCount++;
        CameraZoom();
    }

    /// <summary>Coroutine that checks whether the camera can zoom in, some seconds after the last brick was placed.</summary>
    public IEnumerator<Wait> CheckCameraZoomInDelay()
    {
        yield return zoomInCheckDelay;
        ZoomInIfAllBricksFit();
    }

    /// <summary>Zooms the camera in by one step if all bricks would stay in view.</summary>
    public void CheckAllBlocksPosition() => ZoomInIfAllBricksFit();

    void ZoomInIfAllBricksFit()
    {
        if (zoomCount == 0) return;
        bool isTooLarge = BricksAboveBase.Any(brick => limits.AreExceeded(zoomCount - 1, brick.Transform.Position));
        if (!isTooLarge) ZoomIn();
    }

    void ZoomIn()
    {
        zoomCount--;
        targetPosition = new(0, targetPosition.Y - yOffset, targetPosition.Z - zOffset);
        CameraZoom();
    }

    /// <summary>Smoothly moves the camera to its position for the current zoom step.</summary>
    public Coroutine CameraZoom()
    {
        var start = Transform.LocalPosition;
        var end = targetPosition;
        return Over(ref zoom, ZoomTime, progress =>
        {
            Transform.LocalPosition = Vector3.Lerp(start, end, progress);
            UpdateEdgeBounds();
        }, onComplete: () => Building?.UpdateHumanPegsAvailability());
    }

    /// <summary>Recalculates <see cref="ScreenLeftBounds"/> and <see cref="ScreenRightBounds"/> for the current view.</summary>
    public void GetEdgeBounds() => UpdateEdgeBounds();

    void UpdateEdgeBounds()
    {
        if (Building is not { } building) return;
        ScreenLeftBounds = Animal.ScreenLeftPosition(building.Transform.Position).Add(x: screenBoundsAllowance);
        ScreenRightBounds = Animal.ScreenRightPosition(building.Transform.Position).Add(x: -screenBoundsAllowance);
    }

    /// <summary>Recalculates the limits of each zoom step. A brick beyond them makes the camera zoom out.</summary>
    public void GetScreenZoomBounds() => UpdateZoomBounds();

    void UpdateZoomBounds()
    {
        if (Building is { } building) limits.Measure(building.Transform.Position);
    }

    protected override void OnDestroyed() => Screen.Resized -= UpdateLimitsNextFrame;
}
