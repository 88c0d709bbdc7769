namespace Toybox;

/// <summary>Activates and deactivates scene objects with their descendants, and calls the lifecycle hooks of their components.</summary>
static class Activation
{
    /// <summary>Activates or deactivates an object with its descendants, except for descendants that are inactive themselves.</summary>
    public static void Apply(SceneObject root, bool isActive)
    {
        var components = ComponentLists.Rent();
        Propagate(root, isActive, components);
        if (isActive) Enable(components);
        else Disable(components);
        ComponentLists.Return(components);
    }

    /// <summary>Activates all objects of a newly built scene.</summary>
    public static void ActivateAll(Scene scene)
    {
        var components = ComponentLists.Rent();
        foreach (var root in scene.RootList)
            if (root.Object.IsActive) Propagate(root.Object, isActive: true, components);
        Enable(components);
        ComponentLists.Return(components);
    }

    // Marks an object and its descendants before any hook is called, so that components can find each other in the hooks. Adds the
    // components of these objects to a list.
    static void Propagate(SceneObject sceneObject, bool isActive, List<Component> changed)
    {
        if (sceneObject.IsActiveInHierarchy == isActive) return;
        sceneObject.IsActiveInHierarchy = isActive;
        changed.AddRange(sceneObject.Components);
        foreach (var child in sceneObject.Transform.ChildList)
            if (child.Object.IsActive) Propagate(child.Object, isActive, changed);
    }

    // Creates all components and then enables them, in execution order. A hook may deactivate some objects again.
    static void Enable(List<Component> components)
    {
        ComponentLists.SortByOrder(components);
        EnableCameras(components);
        foreach (var component in components)
            if (component.Object.IsActiveInHierarchy) component.Create();
        foreach (var component in components)
            if (component.IsEnabled && component.Object.IsActiveInHierarchy) component.ApplyEnabled(true);
    }

    // Enables all cameras first, so that other components can find them.
    static void EnableCameras(List<Component> components)
    {
        foreach (var component in components)
        {
            if (component is not Camera { IsEnabled: true }) continue;
            component.Create();
            component.ApplyEnabled(true);
        }
    }

    static void Disable(List<Component> components)
    {
        foreach (var component in components)
        {
            component.ApplyEnabled(false);
            if (!component.Object.IsActiveInHierarchy) component.StopCoroutines();
        }
    }
}
