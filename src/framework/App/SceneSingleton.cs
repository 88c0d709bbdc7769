namespace Mobbi;

/// <summary>
/// Base class for components that exist exactly once in a scene. While the scene is loaded, the component is accessible through
/// <see cref="Instance"/>.
/// </summary>
/// <example section="Any scene" seen="Farm/Barnyard">Derive from it, then use `Instance`</example>
public abstract class SceneSingleton<T> : Component where T : SceneSingleton<T>
{
    public static T Instance { get; private set; } = null!;

    protected override void OnCreated() => Instance = (T)this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Instance, this)) Instance = null!;
    }
}
