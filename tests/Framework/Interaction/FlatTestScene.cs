namespace Toybox.Framework.Tests;

/// <summary>
/// Test scene with an orthographic camera and no objects. One unit is 100 pixels, and the origin is in the middle of the screen.
/// </summary>
sealed class FlatTestScene : Scene
{
    public const float PixelsPerUnit = 100;

    /// <summary>Converts a world position to a screen position, in pixels.</summary>
    public static Vector2 PixelAt(float x, float y = 0) => new(640 + PixelsPerUnit * x, 360 + PixelsPerUnit * y);

    /// <summary>Adds an object with a touchable collider, one unit wide and high.</summary>
    public static SceneObject AddBox(string name, float x = 0, float y = 0, Transform? parent = null)
    {
        var box = new SceneObject(name, parent);
        box.Transform.Position = new(x, y, 0);
        box.Add<BoxCollider>();
        return box;
    }

    protected override void Build() => Add<Camera>(new(0, 0, -10), name: "Camera").OrthographicSize = 3.6f;
}
