namespace Toybox;

/// <summary>Loads, unloads and finds scenes. Several can be loaded at once; new objects are added to the active one.</summary>
public static class Scenes
{
    sealed class Empty : Scene
    {
        protected override void Build() { }
    }

    [ThreadStatic]
    static Scene? building;

    static readonly Dictionary<string, Func<Scene>> factories = [];
    static readonly Dictionary<string, Action> registrations = [];
    static readonly List<Scene> loaded = [];
    static readonly List<SceneLoad> loading = [];

    /// <summary>Whether any requested scene is not loaded yet.</summary>
    public static bool IsLoading => loading.Count > 0;

    /// <summary>A permanent scene for objects that stay when other scenes are replaced.</summary>
    public static Scene Persistent { get; private set; } = new Empty { Name = "Kept" };

    /// <summary>The scene that new objects without a parent are added to.</summary>
    public static Scene Active { get; private set; } = Persistent;

    public static IReadOnlyList<Scene> Loaded => loaded;

    /// <summary>The names of the scenes registered so far. <see cref="ResolveAllLazy"/> adds all others.</summary>
    public static IEnumerable<string> Names => factories.Keys;

    /// <summary>Raised when all objects of a scene have been created, before any of them is started.</summary>
    public static event Action<Scene>? SceneLoaded;

    public static event Action<Scene>? SceneUnloaded;

    /// <summary>Raised with the old and the new scene when another scene has become active.</summary>
    public static event Action<Scene, Scene>? ActiveChanged;

    /// <summary>The isolated scene that the player is in, or null. See <see cref="Scene.IsIsolated"/>.</summary>
    public static Scene? Shown { get; set; }

    /// <summary>
    /// The isolated scene whose hook, coroutine, tween or timer is running, or else <see cref="Shown"/>. Ray casts, sounds, new objects and
    /// <see cref="Camera.Main"/> are limited to it, so that a scene off the screen never affects another one.
    /// </summary>
    public static Scene? Current => Running is { IsIsolated: true } ? Running : Shown;

    /// <summary>
    /// Whether scenes are built in the background even without a window, for measurements. Runs are then not reproducible.
    /// </summary>
    public static bool LoadsInBackground { get; set; }

    internal static bool LoadsImmediately => World.IsHeadless && !LoadsInBackground;

    /// <summary>The scene whose code is running, or null between frames.</summary>
    internal static Scene? Running { get; set; }

    /// <summary>
    /// The scene that new objects without a parent are added to: the one that is being built, the current one or the active one.
    /// </summary>
    internal static Scene Target
    {
        get
        {
            if (building is not null) return building;
            bool usesActive = Running is { IsIsolated: false } || Current is not { IsAwake: true };
            return usesActive ? Active : Current!;
        }
    }

    /// <summary>
    /// Makes code run as part of another scene until the result is disposed: <c>using (Scenes.Within(place)) listener();</c>
    /// </summary>
    public static SceneScope Within(Scene? scene) => new(scene);

    /// <summary>
    /// Makes code run as part of the scene of a listener, until the result is disposed. No effect if it is not a component.
    /// </summary>
    public static SceneScope WithinSceneOf(object? listener) =>
        new(listener is Component { IsAlive: true } piece ? piece.Object.Scene : Running);

    internal static bool IsInCurrentWorld(SceneObject sceneObject) => Current?.SharesWorldWith(sceneObject.Scene) ?? true;

    public static void Register(string name, Func<Scene> make) => factories[name] = make;

    /// <summary>
    /// Registers scenes lazily: <paramref name="register"/> is called, and their code loaded, when a scene named NAME or "NAME/…" is
    /// first needed.
    /// </summary>
    /// <param name="name">The first part of the names, up to the slash.</param>
    public static void RegisterLazy(string name, Action register) => registrations[name] = register;

    /// <summary>Registers the scenes of a <see cref="RegisterLazy"/> call now, if there is one for this name.</summary>
    public static void ResolveLazy(string name)
    {
        if (!registrations.TryGetValue(name.Split('/')[0], out var register)) return;
        foreach (var (other, _) in registrations.Where(promise => promise.Value == register).ToList()) registrations.Remove(other);
        register();
    }

    /// <summary>Registers all scenes that were registered with <see cref="RegisterLazy"/> now.</summary>
    public static void ResolveAllLazy()
    {
        foreach (string name in registrations.Keys.ToList()) ResolveLazy(name);
    }

    /// <summary>Whether a scene with this name can be loaded.</summary>
    public static bool IsRegistered(string name)
    {
        if (registrations.ContainsKey(name)) return true;
        ResolveLazy(name);
        return factories.ContainsKey(name);
    }

    /// <summary>Loads a scene by name. It is added in one of the next frames. An unknown name fails the load and changes nothing.</summary>
    /// <param name="onTop">Whether the loaded scenes stay. By default they are unloaded.</param>
    public static SceneLoad Load(string name, bool onTop = false)
    {
        ResolveLazy(name);
        var load = new SceneLoad(name, onTop, factories.GetValueOrDefault(name));
        if (load.Error is null) loading.Add(load);
        else Log.Error($"[Scenes] {load.Error.Message}");
        return load;
    }

    /// <summary>Loads a scene object immediately. It needs no registration.</summary>
    public static T Open<T>(T scene, bool onTop = false) where T : Scene
    {
        if (scene.Name == "") scene.Name = scene.GetType().Name;
        Build(scene);
        Enter(scene, onTop);
        return scene;
    }

    public static void Unload(Scene scene)
    {
        if (!loaded.Remove(scene)) return;
        Close(scene);
        if (scene == Shown) Shown = null;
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
    /// Returns the first component of a type in all loaded scenes, or null. Code of an isolated scene does not search other isolated
    /// scenes.
    /// </summary>
    public static T? FindFirst<T>(bool inactive = false) where T : class
    {
        foreach (var scene in All)
            foreach (var root in scene.RootList)
                if (root.Object.GetBelow<T>(inactive) is { } found) return found;
        return null;
    }

    public static List<T> FindAll<T>(bool inactive = false) where T : class => [.. All.SelectMany(scene => scene.FindAll<T>(inactive))];

    public static SceneObject? FindObject(string name) => All.Select(scene => scene.Find(name)).FirstOrDefault(found => found is not null);

    static IEnumerable<Scene> All => [.. loaded.Where(static scene => Running?.SharesWorldWith(scene) ?? true), Persistent];

    /// <summary>Runs frames until the requested scene is loaded, and any scene that it loads in turn.</summary>
    internal static void RunUntilLoaded()
    {
        while (loading is [{ IsAdditive: false }, ..])
        {
            loading[0].Wait();
            World.Step();
        }
    }

    /// <summary>Adds the scenes that have been built, in the order of the requests. Called at the start of a frame.</summary>
    internal static void Advance()
    {
        while (loading.Count > 0 && loading[0].IsBuilt)
        {
            var load = loading[0];
            loading.RemoveAt(0);
            if (load.Finish() is { } scene) Enter(scene, load.IsAdditive);
            load.Complete();
        }
    }

    internal static void Build(Scene scene)
    {
        var before = building;
        building = scene;
        try { scene.BuildNow(); }
        finally { building = before; }
    }

    internal static void Reset()
    {
        UnloadAll();
        Close(Persistent);
        loading.Clear();
        LoadsInBackground = false;
        Persistent = new Empty { Name = "Kept", IsAwake = true, IsLoaded = true };
        Active = Persistent;
        SceneLoaded = null;
        SceneUnloaded = null;
        ActiveChanged = null;
    }

    internal static void ClearRegistrations()
    {
        factories.Clear();
        registrations.Clear();
    }

    static void UnloadAll()
    {
        foreach (var scene in loaded.ToArray()) Unload(scene);
    }

    static void Enter(Scene scene, bool onTop)
    {
        if (!onTop && loaded.Count > 0)
        {
            UnloadAll();
            Scratch.Clear();
            if (WorldRenderer.Current is not null) MemoryCleanup.CleanUp();
        }
        loaded.Add(scene);
        if (!onTop || loaded.Count == 1) Activate(scene);
        scene.IsAwake = true;
        var all = World.RentList();
        foreach (var root in scene.RootList)
            if (root.Object.IsActive) root.Object.PropagateActive(true, all);
        SceneObject.Wake(all);
        World.ReturnList(all);
        scene.IsLoaded = true;
        SceneLoaded?.Invoke(scene);
    }

    // All components are disabled before any is destroyed, so that their hooks can still find all others.
    static void Close(Scene scene)
    {
        var all = World.RentList();
        foreach (var root in scene.RootList) root.Object.GetAllBelow(all, inactive: true);
        foreach (var component in all) component.ApplyEnabled(false);
        foreach (var component in all) component.End();
        World.ReturnList(all);
        foreach (var root in scene.RootList.ToArray()) root.Object.DestroyNow();
        scene.IsLoaded = false;
        scene.IsAwake = false;
    }
}
