namespace Mobbi;

/// <summary>A component of which a scene makes one, so that all its pieces can reach it. It is there for as long as the scene is.</summary>
/// <example when="For every scene" seen="Farm/Barnyard">Derive from `SceneSingleton&lt;T&gt;`; `DayNightCycle.Instance`</example>
public abstract class SceneSingleton<T> : Component where T : SceneSingleton<T>
{
    public static T Instance { get; private set; } = null!;

    protected override void OnCreated() => Instance = (T)this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Instance, this)) Instance = null!;
    }
}
