namespace Toybox;

/// <summary>Finds, loads and unloads scenes. Several may be there at once; new objects go to the active one.</summary>
public static class Scenes
{
    sealed class Empty : Scene
    {
        protected override void Build() { }
    }

    [ThreadStatic]
    static Scene? building;

    static readonly Dictionary<string, Func<Scene>> known = [];
    static readonly Dictionary<string, Action> promised = [];
    static readonly List<Scene> loaded = [];
    static readonly List<SceneLoad> waiting = [];

    /// <summary>Some have been asked for, and are not there yet.</summary>
    public static bool IsLoading => waiting.Count > 0;

    /// <summary>Holds what outlives all others.</summary>
    public static Scene Persistent { get; private set; } = new Empty { Name = "Kept" };

    /// <summary>Where objects without a parent go.</summary>
    public static Scene Active { get; private set; } = Persistent;

    public static IReadOnlyList<Scene> Loaded => loaded;

    /// <summary>Those that have been registered so far: see <see cref="ResolveAllLazy"/>.</summary>
    public static IEnumerable<string> Names => known.Keys;

    /// <summary>Its objects have been created, but none has been started.</summary>
    public static event Action<Scene>? SceneLoaded;

    public static event Action<Scene>? SceneUnloaded;

    /// <summary>The old one and the new one.</summary>
    public static event Action<Scene, Scene>? ActiveChanged;

    /// <summary>The world of its own that the player is in, if there is one.</summary>
    public static Scene? Shown { get; set; }

    /// <summary>
    /// The world of its own whose hook, routine, glide or timer runs now, else the one that is shown. Rays, sounds, new objects and
    /// <see cref="Camera.Main"/> stay within it, so a place that plays on unseen never reaches into another.
    /// </summary>
    public static Scene? Current => Running is { IsIsolated: true } ? Running : Shown;

    /// <summary>For those who measure without a window: scenes are built beside the play, so no two runs are the same.</summary>
    public static bool LoadsAsInWindow { get; set; }

    internal static bool LoadsAtOnce => World.IsHeadless && !LoadsAsInWindow;

    /// <summary>Whose code runs now; none between frames.</summary>
    internal static Scene? Running { get; set; }

    internal static Scene Target => building ?? (Running is { IsIsolated: false } || Current is not { IsAwake: true } ? Active : Current);

    /// <summary>For those who call the code of another scene: <c>using (Scenes.Within(place)) listener();</c></summary>
    public static SceneScope Within(Scene? scene) => new(scene);

    /// <summary>The same for a listener: if it is a component, its code is that of its own scene.</summary>
    public static SceneScope WithinThatOf(object? listener) =>
        new(listener is Component { IsAlive: true } piece ? piece.Object.Scene : Running);

    internal static bool IsHere(SceneObject thing) => Current?.SharesWorldWith(thing.Scene) ?? true;

    public static void Register(string name, Func<Scene> make) => known[name] = make;

    /// <summary>
    /// Says who registers a scene and all that are named "NAME/…". It is not called, and so its code is not loaded, until one of them is
    /// wanted.
    /// </summary>
    public static void RegisterLazy(string name, Action register) => promised[name] = register;

    /// <summary>Has the promised scenes of that name registered now.</summary>
    public static void ResolveLazy(string name)
    {
        if (!promised.TryGetValue(name.Split('/')[0], out var register)) return;
        foreach (var (other, _) in promised.Where(promise => promise.Value == register).ToList()) promised.Remove(other);
        register();
    }

    public static void ResolveAllLazy()
    {
        foreach (string name in promised.Keys.ToList()) ResolveLazy(name);
    }

    public static bool IsRegistered(string name)
    {
        if (promised.ContainsKey(name)) return true;
        ResolveLazy(name);
        return known.ContainsKey(name);
    }

    /// <summary>
    /// Loads a scene by name: alone, or on top of those that are there. It is complete within the next frames; a name that nobody
    /// registered fails the load and changes nothing.
    /// </summary>
    public static SceneLoad Load(string name, bool onTop = false)
    {
        ResolveLazy(name);
        var load = new SceneLoad(name, onTop, known.GetValueOrDefault(name));
        if (load.Error is null) waiting.Add(load);
        else Log.Error($"[Scenes] {load.Error.Message}");
        return load;
    }

    /// <summary>Loads a scene that needs no name, before the call returns.</summary>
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
    /// The first component of a class or with an interface, in all that is loaded; asked from a world of its own, in that.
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

    /// <summary>Plays until the scene is there that was asked for; or the next one, if it only leads on.</summary>
    internal static void RunUntilLoaded()
    {
        while (waiting is [{ IsAdditive: false }, ..])
        {
            waiting[0].Wait();
            World.Step();
        }
    }

    /// <summary>Scenes that have been built enter at the start of a frame, in the order in which they were asked for.</summary>
    internal static void Advance()
    {
        while (waiting.Count > 0 && waiting[0].IsBuilt)
        {
            var load = waiting[0];
            waiting.RemoveAt(0);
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
        waiting.Clear();
        LoadsAsInWindow = false;
        Persistent = new Empty { Name = "Kept", IsAwake = true, IsLoaded = true };
        (Active, SceneLoaded, SceneUnloaded, ActiveChanged) = (Persistent, null, null, null);
    }

    internal static void Forget()
    {
        known.Clear();
        promised.Clear();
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
        var all = World.Borrow();
        foreach (var root in scene.RootList)
            if (root.Object.IsActive) root.Object.Spread(true, all);
        SceneObject.Wake(all);
        World.Return(all);
        scene.IsLoaded = true;
        SceneLoaded?.Invoke(scene);
    }

    // Whoever is switched off or destroyed still finds the others.
    static void Close(Scene scene)
    {
        var all = World.Borrow();
        foreach (var root in scene.RootList) root.Object.GetAllBelow(all, inactive: true);
        foreach (var component in all) component.Switch(false);
        foreach (var component in all) component.End();
        World.Return(all);
        foreach (var root in scene.RootList.ToArray()) root.Object.DestroyNow();
        scene.IsAwake = scene.IsLoaded = false;
    }
}
