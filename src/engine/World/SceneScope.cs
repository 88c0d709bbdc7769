namespace Toybox;

/// <summary>Until it is disposed, the code that runs is that of one scene: see <see cref="Scenes.Current"/>.</summary>
public readonly ref struct SceneScope
{
    readonly Scene? before;

    internal SceneScope(Scene? scene)
    {
        before = Scenes.Running;
        Scenes.Running = scene;
    }

    public void Dispose() => Scenes.Running = before;
}
