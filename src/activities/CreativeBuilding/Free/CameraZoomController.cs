namespace Mobbi.CreativeBuilding;

/// <summary>
/// Steps back with the camera when a building outgrows the picture, and forward again when all of it has room there. Whoever places a brick
/// calls <see cref="CheckCameraZoomOut"/>.
/// </summary>
public class CameraZoomController : SceneSingleton<CameraZoomController>
{
    /// <summary>How many times it can step back.</summary>
    public static readonly int maxZoomCount = 3;

    /// <summary>Up and back, for each step and all at once for the last one.⧉4</summary>
    const float yOffset = .8f;
    const float zOffset = -4.2f;
    const float yMaxOffset = 3;
    const float zMaxOffset = -14;

    /// <summary>
    /// How far within the picture a brick has to stand, and how much room each step adds: at the left, at the right and above.
    /// ⧉3</summary>
    const float LeftMargin = 1.7f;
    const float RightMargin = 4.3f;
    const float TopMargin = 2.3f;

    const float screenBoundsAllowance = .5f;
    const float ZoomTime = 3;

    static readonly Wait zoomInCheckDelay = Wait.Seconds(6.5f);

    /// <summary>Where the camera begins, seen from what it hangs on.</summary>
    public Vector3 cameraStartPosition = new(0, .6f, -.8f);

    readonly float[] screenLeftZoomBounds = new float[maxZoomCount];
    readonly float[] screenRightZoomBounds = new float[maxZoomCount];
    readonly float[] screenTopZoomBounds = new float[maxZoomCount];

    Coroutine? zoom;
    Coroutine? zoomInLater;
    Vector3 targetPosition;
    int zoomCount;

    /// <summary>The edges of the picture where the building stands.</summary>
    public Vector3 ScreenLeftBounds { get; private set; }

    /// <inheritdoc cref="ScreenLeftBounds"/>
    public Vector3 ScreenRightBounds { get; private set; }

    static BrickBuilding? Building => BrickBuilding.Instance.OrNull();

    /// <summary>The place on the upper edge of the picture above another one.</summary>
    public static Vector3 ScreenTopPosition(Vector3 basePosition)
    {
        if (Camera.Main is not { } camera) return basePosition;
        var from = camera.Transform.Position;
        Vector3 left = camera.FromScreen(new(0, Screen.Height, 10));
        Vector3 right = camera.FromScreen(new(Screen.Width, Screen.Height, 100));
        var normal = Vector3.Cross(right - left, from - left).Normalized();
        return GeometryClasses.GetPlaneAndRayIntersectionPoint(new(normal, -Vector3.Dot(normal, left)),
            new(basePosition with { X = from.X }, Vector3.UnitY));
    }

    /// <param name="kiroBrick">Where a brick has been placed.</param>
    public void CheckCameraZoomOut(Vector3 kiroBrick)
    {
        if (zoomCount < maxZoomCount && IsBeyond(kiroBrick, zoomCount))
        {
            bool isLast = zoomCount == maxZoomCount - 1;
            var (up, back) = isLast ? (yMaxOffset, zMaxOffset) : (targetPosition.Y + yOffset, targetPosition.Z + zOffset);
            targetPosition = new(0, up, back);
            zoomCount++;
            CameraZoom();
        }
        Restart(ref zoomInLater, CheckCameraZoomInDelay());
    }

    /// <summary>Waits until no brick has been placed for a while, and then looks whether there is room.</summary>
    public IEnumerator<Wait> CheckCameraZoomInDelay()
    {
        yield return zoomInCheckDelay;
        CheckAllBlocksPosition();
    }

    /// <summary>Steps forward if all bricks have room in the nearer picture.</summary>
    public void CheckAllBlocksPosition()
    {
        if (zoomCount == 0) return;
        if (Building?.AnchoredKiroBricks.Skip(1).Any(brick => IsBeyond(brick.Transform.Position, zoomCount - 1)) == true) return;
        zoomCount--;
        targetPosition = new(0, targetPosition.Y - yOffset, targetPosition.Z - zOffset);
        CameraZoom();
    }

    public Coroutine CameraZoom()
    {
        var from = Transform.LocalPosition;
        var to = targetPosition;
        return Over(ref zoom, ZoomTime, t =>
        {
            Transform.LocalPosition = Vector3.Lerp(from, to, t);
            GetEdgeBounds();
        }, onComplete: () => Building?.UpdateHumanPegsAvailability());
    }

    public void GetEdgeBounds()
    {
        if (Building is not { } building) return;
        ScreenLeftBounds = Animal.ScreenLeftPosition(building.Transform.Position).Add(x: screenBoundsAllowance);
        ScreenRightBounds = Animal.ScreenRightPosition(building.Transform.Position).Add(x: -screenBoundsAllowance);
    }

    /// <summary>Finds out beyond which places a brick asks for each step back.</summary>
    public void GetScreenZoomBounds()
    {
        if (Building?.Transform.Position is not { } position) return;
        float left = Animal.ScreenLeftPosition(position).X;
        float right = Animal.ScreenRightPosition(position).X;
        float top = ScreenTopPosition(position).Y;
        for (int i = 0; i < maxZoomCount; i++)
        {
            // The first picture is narrowed, and each step widens it again.
            screenLeftZoomBounds[i] = left + LeftMargin * (1 - i);
            screenRightZoomBounds[i] = right - RightMargin * (1 - i);
            screenTopZoomBounds[i] = top - TopMargin * (1 - i);
        }
    }

    protected override void OnStarted()
    {
        targetPosition = cameraStartPosition;
        Transform.LocalPosition = targetPosition;
        GetEdgeBounds();
        GetScreenZoomBounds();
        Screen.Resized += MeasureNextFrame;
    }

    protected override void OnDestroyed() => Screen.Resized -= MeasureNextFrame;

    // From where it began, once the picture has its new shape. A narrower one may not show the whole building any more.
    void MeasureNextFrame() => After(Time.Step, () =>
    {
        var position = Transform.LocalPosition;
        Transform.LocalPosition = cameraStartPosition;
        GetScreenZoomBounds();
        Transform.LocalPosition = position;
        GetEdgeBounds();
        foreach (var brick in Building?.AnchoredKiroBricks.Skip(1) ?? []) CheckCameraZoomOut(brick.Transform.Position);
    });

    bool IsBeyond(Vector3 position, int step) =>
        position.X < screenLeftZoomBounds[step] || position.X > screenRightZoomBounds[step] || position.Y > screenTopZoomBounds[step];
}
