namespace Quillmark.Core;

/// <summary>A component of which there is one, made on first use and kept across scenes.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    protected static T? instance;

    public static T Instance
    {
        get
        {
            if (instance.IsAlive()) return instance;
            var home = new SceneObject($"(Singleton) {typeof(T).Name}");
            // Adding the component initialises it, so nobody may ask for the instance from there.
            instance = home.Add<T>();
            home.KeepAcrossScenes();
            return instance;
        }
    }

    protected bool IsInitialized { get; private set; }

    /// <summary>Raised once, after the first initialisation.</summary>
    public event Action? Initialized;

    public void Initialize()
    {
        if (IsInitialized) return;
        OnInitialize();
        IsInitialized = true;
        Initialized?.Invoke();
    }

    protected override void OnCreated() => Initialize();

    protected virtual void OnInitialize() { }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }
}
