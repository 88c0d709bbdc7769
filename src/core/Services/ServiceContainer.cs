namespace Quillmark.Core;

/// <summary>Service locator that registers and looks up services by type.</summary>
public static class ServiceContainer
{
    static readonly Dictionary<Type, object> collection = [];
    static SceneTracker? sceneTracker;

    static ServiceContainer() => World.Ended += () =>
    {
        collection.Clear();
        sceneTracker = null;
    };

    /// <summary>Registers a service, replacing any existing one of the same type.</summary>
    public static void AddService<T>(T provider) where T : class => collection[typeof(T)] = provider;

    /// <summary>Registers a scene-scoped service, which is removed when the next scene is unloaded.</summary>
    public static void AddServiceForActiveSceneDuration<T>(T provider) where T : class
    {
        sceneTracker ??= new();
        AddService(provider);
        sceneTracker.Add(typeof(T));
    }

    /// <summary>Returns the service registered for a type, or null if there is none or it has been destroyed.</summary>
    public static T? GetService<T>() where T : class
    {
        if (collection.TryGetValue(typeof(T), out object? service)) return ((T)service).AliveOrNull();
        Log.Warning($"No service exists for type {typeof(T).FullName}");
        return null;
    }

    public static void RemoveService<T>() where T : class => RemoveService(typeof(T));

    public static void RemoveService(Type type)
    {
        if (!collection.Remove(type)) Log.Warning($"No service of type {type.FullName} to remove");
    }

    /// <summary>Removes scene-scoped services when a scene is unloaded.</summary>
    sealed class SceneTracker
    {
        readonly List<Type> activeSceneCollection = [];

        public SceneTracker() => Scenes.SceneUnloaded += _ => Clear();

        public void Add(Type type) => activeSceneCollection.Add(type);

        void Clear()
        {
            foreach (var type in activeSceneCollection) RemoveService(type);
            activeSceneCollection.Clear();
        }
    }
}
