namespace Toybox.Engine.Tests;

/// <summary>
/// Test scene with boxes in front of an orthographic camera. One unit is 100 pixels, and the origin is in the centre of the screen.
/// </summary>
sealed class TouchScene
{
    const int ScreenWidth = 1280;
    const int ScreenHeight = 720;
    const float PixelsPerUnit = 100;

    readonly LogRecorder log = new();
    readonly PointerEventLog events;

    public TouchScene()
    {
        World.Start();
        Screen.Resize(ScreenWidth, ScreenHeight);
        Screen.Dpi = 160;
        events = new SceneObject(name: "Event log").Add<PointerEventLog>();
        AddCamera(depth: 0);
    }

    /// <summary>Errors that were logged since the scene was created.</summary>
    public List<string> Errors => log.Errors;

    /// <summary>Converts a position in the scene to a screen position in pixels.</summary>
    public static Vector2 PixelAt(float x, float y = 0) =>
        new(ScreenWidth / 2 + PixelsPerUnit * x, ScreenHeight / 2 + PixelsPerUnit * y);

    /// <summary>Converts a screen position in pixels to an x coordinate in the scene.</summary>
    public static float GetX(Vector2 pixel) => (pixel.X - ScreenWidth / 2) / PixelsPerUnit;

    public void AddCamera(int depth, uint layerMask = uint.MaxValue)
    {
        var camera = new SceneObject(name: "Camera").Add<Camera>(camera =>
        {
            camera.OrthographicSize = ScreenHeight / 2 / PixelsPerUnit;
            camera.LayerMask = layerMask;
            camera.Depth = depth;
        });
        camera.Transform.SetPose(new(0, 0, -10), Quaternion.Identity);
    }

    /// <summary>Adds a box that does not react to touches.</summary>
    public SceneObject AddBox(string name, float x = 0, float z = 0, Transform? parent = null)
    {
        var box = new SceneObject(name, parent);
        box.Transform.Position = new(x, 0, z);
        box.Add<BoxCollider>();
        return box;
    }

    /// <summary>Adds a box that can be dragged and records its pointer events.</summary>
    public PointerEventRecorder AddToy(string name, float x = 0, float z = 0, Transform? parent = null) =>
        AddBox(name, x, z, parent).Add<PointerEventRecorder>();

    /// <summary>Adds a screen-filling background box with a listener of the given type, behind all other objects.</summary>
    public void AddGround<T>() where T : Component, new()
    {
        var ground = AddBox("ground", z: 5);
        ground.Get<BoxCollider>()!.Size = new(30, 20, 1);
        ground.Add<T>();
    }

    /// <summary>Returns all recorded events, and clears the list.</summary>
    public string[] TakeEvents() => events.TakeEvents();

    /// <summary>Returns the recorded presses, and clears the list of all recorded events.</summary>
    public IEnumerable<string> TakePresses() => TakeEvents().Where(static line => line.EndsWith("down"));
}
