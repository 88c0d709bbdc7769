namespace Mobbi;

/// <summary>
/// Where the edges of the screen are. Each answers with the place that it is given, moved to that edge at its own depth.
/// </summary>
public static partial class Utils
{
    public static Vector3 ScreenLeftPosition(Camera cam, Transform trans) => ScreenLeftPosition(cam, trans.Position);

    public static Vector3 ScreenLeftPosition(Camera cam, Vector3 position) => cam.LeftEdge(position);

    public static Vector3 ScreenRightPosition(Camera cam, Transform trans) => ScreenRightPosition(cam, trans.Position);

    public static Vector3 ScreenRightPosition(Camera cam, Vector3 position) => cam.RightEdge(position);

    public static Vector3 ScreenTopPosition(Camera cam, Transform trans) => ScreenTopPosition(cam, trans.Position);

    public static Vector3 ScreenTopPosition(Camera cam, Vector3 position) => cam.TopEdge(position);

    public static Vector3 ScreenBottomPosition(Camera cam, Transform trans) => ScreenBottomPosition(cam, trans.Position);

    public static Vector3 ScreenBottomPosition(Camera cam, Vector3 position) => cam.BottomEdge(position);

    /// <summary>Width by height.</summary>
    public static bool IsDeviceAspectLargerThan(float value) => Screen.Width / (float)Screen.Height > value;

    public static bool IsWideScreenDevice() => IsDeviceAspectLargerThan(1.5f);
}
