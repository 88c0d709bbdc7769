namespace Toybox;

/// <summary>
/// Scene manager that loads, unloads and finds scenes. Several scenes can be loaded at the same time. By default, new objects are added to
/// the active scene.
/// </summary>
public static class Scenes
{
    sealed class Empty : Scene
    {
        protected override void Build() { }
    }

    static readonly List<Scene> loaded = [];

    /// <summary>Whether any requested scene is still loading.</summary>
    public static bool IsLoading => !SceneLoadQueue.IsEmpty;

    /// <summary>Permanent scene for objects that survive scene changes.</summary>
    public static Scene Persistent { get; private set; } = new Empty { Name = "Kept" };

    /// <summary>The active scene, to which new objects without a parent are added by default.</summary>
    public static Scene Active { get; private set; } = Persistent;

    public static IReadOnlyList<Scene> Loaded => loaded;

    /// <summary>
    /// Names of all registered scenes, except lazily registered ones. To include these, call <see cref="ResolveAllLazy"/> first.
    /// </summary>
    public static IEnumerable<string> Names => SceneRegistry.Names;

    /// <summary>Raised when a scene has been loaded, before <c>OnStarted</c> is called on its components.</summary>
    public static event Action<Scene>? SceneLoaded;

    public static event Action<Scene>? SceneUnloaded;

    /// <summary>Raised when the active scene has changed, with the previous and the new scene.</summary>
    public static event Action<Scene, Scene>? ActiveChanged;

    /// <summary>The isolated scene that is currently shown to the player, or null. See <see cref="Scene.IsIsolated"/>.</summary>
    public static Scene? ShownIsolatedScene { get; set; }

    /// <summary>
    /// The isolated scene whose code is running, such as a hook, coroutine, tween or timer. If there is none, the
    /// <see cref="ShownIsolatedScene"/>. Ray casts, sounds, new objects and <see cref="Camera.Main"/> are limited to this scene, so that
    /// off-screen scenes do not affect each other.
    /// </summary>
    public static Scene? CurrentIsolatedScene => SceneScope.Current is { IsIsolated: true } scene ? scene : ShownIsolatedScene;

    /// <summary>
    /// Whether scenes are built in the background even without a window. Only meant for benchmarks, because it makes runs
    /// non-deterministic.
    /// </summary>
    public static bool LoadsInBackground { get; set; }

    internal static bool LoadsImmediately => World.IsHeadless && !LoadsInBackground;

    /// <summary>
    /// The scene to which new objects without a parent are added: the scene being built, the current isolated scene or the active scene, in
    /// this order of precedence.
    /// </summary>
    internal static Scene SceneForNewObjects
    {
        get
        {
            if (SceneLifecycle.SceneBeingBuilt is { } sceneBeingBuilt) return sceneBeingBuilt;
            if (SceneScope.Current is { IsIsolated: false }) return Active;
            return CurrentIsolatedScene is { IsAwake: true } isolatedScene ? isolatedScene : Active;
        }
    }

    static IEnumerable<Scene> All => [.. loaded.Where(static scene => SceneScope.Current?.SharesWorldWith(scene) ?? true), Persistent];

    /// <summary>
    /// Makes a scene the current one until the returned scope is disposed: <c>using (Scenes.Within(scene)) listener();</c>
    /// </summary>
    public static SceneScope Within(Scene? scene) => new(scene);

    internal static bool IsInCurrentWorld(SceneObject sceneObject) => CurrentIsolatedScene?.SharesWorldWith(sceneObject.Scene) ?? true;

    public static void Register(string name, Func<Scene> create) => SceneRegistry.Register(name, create);

    /// <summary>
    /// Registers a group of scenes lazily, such as "Farm" and "Farm/Barnyard": <paramref name="register"/> is called when one of them is
    /// first needed. Their code is loaded only then.
    /// </summary>
    /// <param name="name">The first part of the scene names, up to the slash.</param>
    public static void RegisterLazy(string name, Action register) => SceneRegistry.RegisterLazy(name, register);

    /// <summary>Runs the registration that <see cref="RegisterLazy"/> has deferred for this name. Has no effect if there is none.</summary>
    public static void ResolveLazy(string name) => SceneRegistry.ResolveLazy(name);

    /// <summary>
    /// Runs all registrations that <see cref="RegisterLazy"/> has deferred, so that <see cref="Names"/> contains every scene.
    /// </summary>
    public static void ResolveAllLazy() => SceneRegistry.ResolveAllLazy();

    /// <summary>Whether a scene with this name can be loaded.</summary>
    public static bool IsRegistered(string name) => SceneRegistry.Contains(name);

    /// <summary>
    /// Starts loading a scene by name. The scene is added in one of the next frames. If the name is unknown, loading fails and the current
    /// scenes remain.
    /// </summary>
    /// <param name="isAdditive">Whether to keep the other loaded scenes. By default, they are unloaded.</param>
    public static SceneLoad Load(string name, bool isAdditive = false)
    {
        if (SceneRegistry.Find(name) is not { } createScene)
        {
            var failedLoad = SceneLoad.Fail(name, isAdditive);
            Log.Error($"[Scenes] {failedLoad.Error!.Message}");
            return failedLoad;
        }
        var load = SceneLoad.Start(name, isAdditive, createScene);
        SceneLoadQueue.Add(load);
        return load;
    }

    /// <summary>Loads a scene instance synchronously. The scene need not be registered.</summary>
    public static T Open<T>(T scene, bool isAdditive = false) where T : Scene
    {
        if (scene.Name == "") scene.Name = scene.GetType().Name;
        SceneLifecycle.Build(scene);
        Enter(scene, isAdditive);
        return scene;
    }

    public static void Unload(Scene scene)
    {
        if (!loaded.Remove(scene)) return;
        SceneLifecycle.Destroy(scene);
        if (scene == ShownIsolatedScene) ShownIsolatedScene = null;
        if (scene == Active) Activate(loaded.Count > 0 ? loaded[^1] : Persistent);
        SceneUnloaded?.Invoke(scene);
    }

    public static void Activate(Scene scene)
    {
        if (scene == Active) return;
        var old = Active;
        Active = scene;
        ActiveChanged?.Invoke(old, scene);
    }

    public static Scene? Find(string name) => loaded.Find(scene => scene.Name == name);

    /// <summary>
    /// Returns the first component of the given type in all loaded scenes, or null. Code of an isolated scene does not find components in
    /// other isolated scenes.
    /// </summary>
    public static T? FindFirst<T>(bool includeInactive = false) where T : class
    {
        foreach (var scene in All)
            foreach (var root in scene.RootList)
                if (root.Object.GetInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    public static List<T> FindAll<T>(bool includeInactive = false) where T : class =>
        [.. All.SelectMany(scene => scene.FindAll<T>(includeInactive))];

    public static SceneObject? FindObject(string name) => All.Select(scene => scene.Find(name)).FirstOrDefault(found => found is not null);

    /// <summary>Adds a built scene to the world and activates its objects.</summary>
    /// <param name="isAdditive">Whether to keep the other loaded scenes.</param>
    internal static void Enter(Scene scene, bool isAdditive)
    {
        if (!isAdditive && loaded.Count > 0) UnloadForReplacement();
        loaded.Add(scene);
        if (!isAdditive || loaded.Count == 1) Activate(scene);
        scene.IsAwake = true;
        Activation.ActivateAll(scene);
        scene.IsLoaded = true;
        SceneLoaded?.Invoke(scene);
    }

    internal static void Reset()
    {
        UnloadAll();
        SceneLifecycle.Destroy(Persistent);
        SceneLoadQueue.Clear();
        LoadsInBackground = false;
        Persistent = new Empty { Name = "Kept", IsAwake = true, IsLoaded = true };
        Active = Persistent;
        SceneLoaded = null;
        SceneUnloaded = null;
        ActiveChanged = null;
    }

    static void UnloadAll()
    {
        foreach (var scene in loaded.ToArray()) Unload(scene);
    }

    static void UnloadForReplacement()
    {
        UnloadAll();
        SceneCollections.Clear();
        if (WorldRenderer.Current is not null) MemoryCleanup.CleanUp();
    }
}
