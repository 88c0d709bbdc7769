namespace Mobbi;

// Helper methods for the screen edges. Methods that return a position move the given position to an edge, at the same depth.
public static partial class Utils
{
    public static Vector3 ScreenLeftPosition(Camera camera, Transform transform) => ScreenLeftPosition(camera, transform.Position);

    public static Vector3 ScreenLeftPosition(Camera camera, Vector3 position) => camera.GetLeftEdge(position);

    public static Vector3 ScreenRightPosition(Camera camera, Transform transform) => ScreenRightPosition(camera, transform.Position);

    public static Vector3 ScreenRightPosition(Camera camera, Vector3 position) => camera.GetRightEdge(position);

    public static Vector3 ScreenTopPosition(Camera camera, Transform transform) => ScreenTopPosition(camera, transform.Position);

    public static Vector3 ScreenTopPosition(Camera camera, Vector3 position) => camera.GetTopEdge(position);

    public static Vector3 ScreenBottomPosition(Camera camera, Transform transform) => ScreenBottomPosition(camera, transform.Position);

    public static Vector3 ScreenBottomPosition(Camera camera, Vector3 position) => camera.GetBottomEdge(position);

    /// <summary>Whether the screen's aspect ratio (width divided by height) exceeds a value.</summary>
    public static bool IsDeviceAspectLargerThan(float value) => Screen.Width / (float)Screen.Height > value;

    public static bool IsWideScreenDevice() => IsDeviceAspectLargerThan(1.5f);
}
