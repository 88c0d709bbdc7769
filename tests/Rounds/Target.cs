namespace Toybox.Rounds;

/// <summary>
/// What a finger goes for: a component, an object, an object's name, a point of the world or a pixel. It is looked for anew in every
/// frame, so a finger follows what moves.
/// </summary>
public sealed class Target
{
    readonly Func<SceneObject?>? thing;
    readonly Func<Vector2?>? pixel;
    readonly string name;

    Target(string name, Func<SceneObject?>? thing = null, Func<Vector2?>? pixel = null)
    {
        this.name = name;
        this.thing = thing;
        this.pixel = pixel;
    }

    /// <summary>False for a bare point.</summary>
    internal bool IsThing => thing is not null;

    /// <summary>False where its name helps to find a failure, but tells a stranger nothing.</summary>
    internal bool IsNamed { get; private init; } = true;

    internal SceneObject? Thing => thing?.Invoke().OrNull();

    /// <summary>Where it is seen now, also beside the picture; none if it is gone or behind the camera.</summary>
    public Vector2? Pixel => pixel is not null ? pixel() : Thing is { } found ? Visibility.AreaOf(found)?.Centre : null;

    public static implicit operator Target(SceneObject sceneObject) => new(sceneObject.Name, () => sceneObject);

    public static implicit operator Target(Component component) => component.Object;

    public static implicit operator Target(string name)
    {
        SceneObject? found = null;
        return new(name, () => found is { IsAlive: true, IsActiveInHierarchy: true } ? found : found = Visibility.Find(name));
    }

    public static implicit operator Target(Vector3 point) =>
        new($"the point {point:F1}", pixel: () => Visibility.PixelOf(point)) { IsNamed = false };

    public static implicit operator Target(Vector2 pixel) => new($"the pixel {pixel:F0}", pixel: () => pixel) { IsNamed = false };

    /// <summary>A point of the world that may move.</summary>
    public static Target Point(Func<Vector3> point, string name) => new(name, pixel: () => Visibility.PixelOf(point()));

    /// <summary>A point so many units of the world from a thing's origin.</summary>
    public static Target Beside(Component component, float x, float y = 0, float z = 0) =>
        Point(() => component.Transform.Position + new Vector3(x, y, z), component.Name);

    /// <summary>A place in the picture: (0, 0) is its lower left corner, (1, 1) its upper right one.</summary>
    public static Target InPicture(float x, float y) =>
        new("the picture", pixel: () => new Vector2(x, y) * Screen.Size) { IsNamed = false };

    /// <summary>The same, under the name that failures and storyboards shall use.</summary>
    public Target Named(string words) => new(words, thing, pixel);

    public override string ToString() => name;
}
