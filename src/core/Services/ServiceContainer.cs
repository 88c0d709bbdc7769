namespace Quillmark.Core;

/// <summary>Service locator: services are registered and found by their type.</summary>
public static class ServiceContainer
{
    static readonly Dictionary<Type, object> collection = [];
    static SceneTracker? sceneTracker;

    static ServiceContainer() => World.Ended += () =>
    {
        collection.Clear();
        sceneTracker = null;
    };

    /// <summary>Registers a service. Replaces any service that is already registered for the type.</summary>
    public static void AddService<T>(T provider) where T : class => collection[typeof(T)] = provider;

    /// <summary>Registers a service until the next scene is unloaded.</summary>
    public static void AddServiceForActiveSceneDuration<T>(T provider) where T : class
    {
        sceneTracker ??= new();
        AddService(provider);
        sceneTracker.Add(typeof(T));
    }

    /// <summary>Returns the service of a type, or null if none is registered or it has been destroyed.</summary>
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

    /// <summary>Removes services that are only registered until the next scene is unloaded.</summary>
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
