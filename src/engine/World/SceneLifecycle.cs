namespace Toybox;

/// <summary>Builds the objects of a scene, and destroys them when the scene is unloaded.</summary>
static class SceneLifecycle
{
    [ThreadStatic]
    static Scene? sceneBeingBuilt;

    /// <summary>The scene being built on the current thread, or null.</summary>
    public static Scene? SceneBeingBuilt => sceneBeingBuilt;

    public static void Build(Scene scene)
    {
        var previous = sceneBeingBuilt;
        sceneBeingBuilt = scene;
        try { scene.BuildNow(); }
        finally { sceneBeingBuilt = previous; }
    }

    /// <summary>Destroys all objects of a scene. All components are disabled first, while they can still find each other.</summary>
    public static void Destroy(Scene scene)
    {
        var components = ComponentLists.Rent();
        foreach (var root in scene.RootList) root.Object.GetAllInChildren(components, includeInactive: true);
        foreach (var component in components) component.ApplyEnabled(false);
        foreach (var component in components) component.End();
        ComponentLists.Return(components);
        foreach (var root in scene.RootList.ToArray()) root.Object.DestroyNow();
        scene.IsLoaded = false;
        scene.IsAwake = false;
    }
}
