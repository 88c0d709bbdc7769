namespace Toybox.Framework.Tests;

/// <summary>An empty scene with an orthographic camera. A unit is 100 pixels long, and the origin is in the middle of the screen.</summary>
sealed class FlatTestScene : Scene
{
    public static Vector2 PixelAt(float x, float y = 0) => new(640 + 100 * x, 360 + 100 * y);

    /// <summary>Adds an object with a collider one unit wide and high, which fingers can touch.</summary>
    public static SceneObject AddBox(string name, float x = 0, float y = 0, Transform? parent = null)
    {
        var box = new SceneObject(name, parent);
        box.Transform.Position = new(x, y, 0);
        box.Add<BoxCollider>();
        return box;
    }

    protected override void Build() => Add<Camera>(new(0, 0, -10), "Camera").OrthographicSize = 3.6f;
}
