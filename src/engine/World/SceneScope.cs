namespace Toybox;

/// <summary>
/// Scope in which code runs in the context of a scene, until it is disposed. See <see cref="Scenes.CurrentIsolatedScene"/>.
/// </summary>
public readonly ref struct SceneScope
{
    readonly Scene? before;

    internal SceneScope(Scene? scene)
    {
        before = Scenes.ExecutingScene;
        Scenes.ExecutingScene = scene;
    }

    public void Dispose() => Scenes.ExecutingScene = before;
}
