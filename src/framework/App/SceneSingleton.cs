namespace Mobbi;

/// <summary>
/// Base class for a component that exists once in its scene and is accessible through <see cref="Instance"/> while the scene is loaded.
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
