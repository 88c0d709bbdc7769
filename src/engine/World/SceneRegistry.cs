namespace Toybox;

/// <summary>Registry of scene factories by scene name. The code of a play set is loaded only when it is needed.</summary>
static class SceneRegistry
{
    static readonly Dictionary<string, Func<Scene>> factories = [];
    static readonly Dictionary<string, Action> lazyRegistrations = [];

    /// <inheritdoc cref="Scenes.Names"/>
    public static IEnumerable<string> Names => factories.Keys;

    public static void Register(string name, Func<Scene> create) => factories[name] = create;

    /// <inheritdoc cref="Scenes.RegisterLazy"/>
    public static void RegisterLazy(string name, Action register) => lazyRegistrations[name] = register;

    /// <inheritdoc cref="Scenes.ResolveLazy"/>
    public static void ResolveLazy(string name)
    {
        if (!lazyRegistrations.TryGetValue(GetPlaySetName(name), out var register)) return;
        RemoveLazy(register);
        register();
    }

    /// <inheritdoc cref="Scenes.ResolveAllLazy"/>
    public static void ResolveAllLazy()
    {
        foreach (string name in lazyRegistrations.Keys.ToList()) ResolveLazy(name);
    }

    public static bool Contains(string name)
    {
        if (lazyRegistrations.ContainsKey(name)) return true;
        ResolveLazy(name);
        return factories.ContainsKey(name);
    }

    /// <summary>Returns the factory function for a scene, or null if the name is unknown.</summary>
    public static Func<Scene>? Find(string name)
    {
        ResolveLazy(name);
        return factories.GetValueOrDefault(name);
    }

    public static void Clear()
    {
        factories.Clear();
        lazyRegistrations.Clear();
    }

    static string GetPlaySetName(string sceneName) => sceneName.Split('/')[0];

    // The same function may be registered under several names, but must only be called once.
    static void RemoveLazy(Action register)
    {
        foreach (var (name, registeredFunction) in lazyRegistrations)
            if (registeredFunction == register) lazyRegistrations.Remove(name);
    }
}
