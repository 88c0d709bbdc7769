namespace Toybox;

/// <summary>Scope that runs code in the context of a scene until it is disposed. See <see cref="Scenes.CurrentIsolatedScene"/>.</summary>
public readonly ref struct SceneScope
{
    readonly Scene? previous;

    internal SceneScope(Scene? scene)
    {
        previous = Current;
        Current = scene;
    }

    /// <summary>The scene whose code is running, or null between frames.</summary>
    internal static Scene? Current { get; private set; }

    public void Dispose() => Current = previous;

    /// <summary>Makes the scene of an event listener the current one. Has no effect if the listener is not a component.</summary>
    internal static SceneScope Of(object? listener) =>
        new(listener is Component { IsAlive: true } component ? component.Object.Scene : Current);
}
