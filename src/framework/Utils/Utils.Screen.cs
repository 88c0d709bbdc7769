namespace Mobbi;

/// <summary>
/// Where the edges of the screen are. Each answers with the place that it is given, moved to that edge at its own depth; the camera must
/// look along z.
/// </summary>
public static partial class Utils
{
    public static Vector3 ScreenLeftPosition(Camera cam, Transform trans) => ScreenLeftPosition(cam, trans.Position);

    public static Vector3 ScreenLeftPosition(Camera cam, Vector3 position) => position with { X = Corner(cam, 0, 0, position).X };

    public static Vector3 ScreenRightPosition(Camera cam, Transform trans) => ScreenRightPosition(cam, trans.Position);

    public static Vector3 ScreenRightPosition(Camera cam, Vector3 position) => position with { X = Corner(cam, 1, 0, position).X };

    public static Vector3 ScreenTopPosition(Camera cam, Transform trans) => ScreenTopPosition(cam, trans.Position);

    public static Vector3 ScreenTopPosition(Camera cam, Vector3 position) => position with { Y = Corner(cam, 0, 1, position).Y };

    public static Vector3 ScreenBottomPosition(Camera cam, Transform trans) => ScreenBottomPosition(cam, trans.Position);

    public static Vector3 ScreenBottomPosition(Camera cam, Vector3 position) => position with { Y = Corner(cam, 0, 0, position).Y };

    /// <summary>Width by height.</summary>
    public static bool IsDeviceAspectLargerThan(float value) => Screen.Width / (float)Screen.Height > value;

    public static bool IsWideScreenDevice() => IsDeviceAspectLargerThan(1.5f);

    static Vector3 Corner(Camera cam, float x, float y, Vector3 position) =>
        cam.FromViewport(new(x, y, position.Z - cam.Transform.Position.Z));
}
