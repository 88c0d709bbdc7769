namespace Quillmark.Core;

/// <summary>Base class for singleton components. The instance is created on first use and persists across scenes.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    protected static T? instance;

    public static T Instance
    {
        get
        {
            if (instance.IsAlive()) return instance;
            var sceneObject = new SceneObject($"(Singleton) {typeof(T).Name}");
            // Add also initialises the component. Code that runs during this call must not use Instance, which is still null.
            instance = sceneObject.Add<T>();
            sceneObject.KeepAcrossScenes();
            return instance;
        }
    }

    protected bool IsInitialized { get; private set; }

    /// <summary>Raised once, after the singleton has been initialised.</summary>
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
