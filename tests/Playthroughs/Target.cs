namespace Toybox.Playthroughs;

/// <summary>
/// Target of a simulated touch: a component, an object, the name of an object, a world position or a pixel. The screen position is
/// evaluated every frame, so that fingers follow moving targets.
/// </summary>
public sealed class Target
{
    readonly Func<SceneObject?>? findObject;
    readonly Func<Vector2?>? findPixel;
    readonly string name;

    Target(string name, Func<SceneObject?>? findObject = null, Func<Vector2?>? findPixel = null)
    {
        this.name = name;
        this.findObject = findObject;
        this.findPixel = findPixel;
    }

    /// <summary>Whether the target is an object, not just a position.</summary>
    internal bool HasObject => findObject is not null;

    /// <summary>Whether the target has a name to show in storyboard captions. False for targets that are given by coordinates.</summary>
    internal bool IsNamed { get; private init; } = true;

    /// <summary>Object that is the target. Null if the object does not currently exist, or if the target is a position.</summary>
    internal SceneObject? Object => findObject?.Invoke().AliveOrNull();

    /// <summary>
    /// Current screen position of the target in pixels, which may be off-screen. Null if the object does not exist or is behind the camera.
    /// </summary>
    public Vector2? Pixel
    {
        get
        {
            if (findPixel is not null) return findPixel();
            return Object is { } sceneObject ? ScreenAreas.GetArea(sceneObject)?.Centre : null;
        }
    }

    public static implicit operator Target(SceneObject sceneObject) => new(sceneObject.Name, () => sceneObject);

    public static implicit operator Target(Component component) => component.Object;

    /// <summary>
    /// Creates a target from the name of an object. If the object disappears, another object with the same name takes its place.
    /// </summary>
    public static implicit operator Target(string name)
    {
        SceneObject? found = null;
        return new(name, () =>
        {
            if (found is not { IsAlive: true, IsActiveInHierarchy: true }) found = Visibility.Find(name);
            return found;
        });
    }

    /// <summary>Creates a target from a fixed world position.</summary>
    public static implicit operator Target(Vector3 point) =>
        new($"the point {point:F1}", findPixel: () => ScreenAreas.ToPixel(point)) { IsNamed = false };

    /// <summary>Creates a target from a fixed screen position, in pixels.</summary>
    public static implicit operator Target(Vector2 pixel) => new($"the pixel {pixel:F0}", findPixel: () => pixel) { IsNamed = false };

    /// <summary>Creates a target from a world position that is evaluated every frame.</summary>
    public static Target Point(Func<Vector3> point, string name) => new(name, findPixel: () => ScreenAreas.ToPixel(point()));

    /// <summary>Creates a target at a fixed offset from the position of a component, in world units.</summary>
    public static Target Beside(Component component, float x, float y = 0, float z = 0) =>
        Point(() => component.Transform.Position + new Vector3(x, y, z), component.Name);

    /// <summary>Creates a target from a relative screen position, from (0, 0) at the lower left to (1, 1) at the upper right.</summary>
    public static Target OnScreen(float x, float y) =>
        new("the picture", findPixel: () => new Vector2(x, y) * Screen.Size) { IsNamed = false };

    /// <summary>Returns a copy of the target with another name for failure messages and storyboards.</summary>
    public Target Named(string words) => new(words, findObject, findPixel);

    public override string ToString() => name;
}
