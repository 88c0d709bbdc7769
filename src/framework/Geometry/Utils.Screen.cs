namespace Mobbi;

/// <summary>
/// Where the edges of the screen are. Each answers with the place that it is given, moved to that edge at its own depth.
/// </summary>
public static partial class Utils
{
    public static Vector3 ScreenLeftPosition(Camera camera, Transform trans) => ScreenLeftPosition(camera, trans.Position);

    public static Vector3 ScreenLeftPosition(Camera camera, Vector3 position) => camera.LeftEdge(position);

    public static Vector3 ScreenRightPosition(Camera camera, Transform trans) => ScreenRightPosition(camera, trans.Position);

    public static Vector3 ScreenRightPosition(Camera camera, Vector3 position) => camera.RightEdge(position);

    public static Vector3 ScreenTopPosition(Camera camera, Transform trans) => ScreenTopPosition(camera, trans.Position);

    public static Vector3 ScreenTopPosition(Camera camera, Vector3 position) => camera.TopEdge(position);

    public static Vector3 ScreenBottomPosition(Camera camera, Transform trans) => ScreenBottomPosition(camera, trans.Position);

    public static Vector3 ScreenBottomPosition(Camera camera, Vector3 position) => camera.BottomEdge(position);

    /// <summary>Width by height.</summary>
    public static bool IsDeviceAspectLargerThan(float value) => Screen.Width / (float)Screen.Height > value;

    public static bool IsWideScreenDevice() => IsDeviceAspectLargerThan(1.5f);
}
