namespace Toybox;

/// <summary>
/// Object in a scene, with a name, a transform, and components that define its behaviour. An object without a parent belongs to the scene
/// that is being built or, if there is none, to the active scene.
/// </summary>
public sealed class SceneObject : IDestroyable
{
    readonly List<Component> components = [];
    enum SearchScope { Self, Ancestors, Descendants }

    bool isActive = true;

    /// <summary>
    /// Creates an object below a parent. Without a parent, the object belongs to the scene that is being built or to the active scene.
    /// </summary>
    /// <param name="isActive">Whether the object is initially active. If false, its components are created when it is first
    /// activated.</param>
    public SceneObject(string name = "Thing", Transform? parent = null, bool isActive = true)
        : this(name, parent?.Object.Scene ?? Scenes.SceneForNewObjects, parent, isActive) { }

    internal SceneObject(string name, Scene scene, Transform? parent, bool isActive)
    {
        Name = name;
        Scene = scene;
        this.isActive = isActive;
        Transform = new();
        Transform.SetOwner(this);
        Transform.AttachNew(parent);
        components.Add(Transform);
        UpdateActiveState();
    }

    public string Name { get; set; }

    public Scene Scene { get; private set; }

    public Transform Transform { get; }

    /// <summary>Layer from 0 to 31, which cameras and ray casts can include or exclude.</summary>
    public int Layer { get; set; }

    public string? Tag { get; set; }

    public bool IsAlive { get; private set; } = true;

    public IReadOnlyList<Component> Components => components;

    /// <summary>
    /// Whether the object itself is active. If false, the object and its descendants are not updated or drawn and receive no touches.
    /// </summary>
    public bool IsActive
    {
        get => isActive;
        set
        {
            if (isActive == value) return;
            isActive = value;
            UpdateActiveState();
        }
    }

    /// <summary>Whether the object and all its ancestors are active.</summary>
    public bool IsActiveInHierarchy { get; private set; }

    /// <summary>
    /// Whether the object or one of its ancestors is inactive. While the scene is being built, only checks the object itself.
    /// </summary>
    public bool IsAsleep
    {
        get
        {
            if (!isActive) return true;
            return Scene.IsAwake && !IsActiveInHierarchy;
        }
    }

    /// <summary>
    /// Adds a component. If the object is active, the component is created immediately after <paramref name="configure"/> has set its
    /// values.
    /// </summary>
    public T Add<T>(Action<T>? configure = null) where T : Component, new()
    {
        var component = new T();
        AttachComponent(component, configure is null ? null : () => configure(component));
        return component;
    }

    /// <summary>Returns the first component of the given type, which may be an interface, or null.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found && component.LifeStage != Component.LifecycleStage.Destroyed) return found;
        return null;
    }

    public List<T> GetAll<T>() where T : class => Collect(new List<T>(), SearchScope.Self, includeInactive: true);

    /// <summary>Returns the component of the given type on the object or its nearest ancestor, or null.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var target = Transform; target is not null; target = target.Parent)
            if (target.Object.Get<T>() is { } found) return found;
        return null;
    }

    public List<T> GetAllInParents<T>() where T : class => Collect(new List<T>(), SearchScope.Ancestors, includeInactive: true);

    /// <summary>Returns the first component of the given type on the object or its descendants, depth first, or null.</summary>
    /// <param name="includeInactive">Whether to include inactive objects.</param>
    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && IsAsleep) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in Transform.ChildList)
            if (child.Object.GetInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    /// <summary>Returns all components of the given type on the object and its descendants, depth first.</summary>
    /// <param name="includeInactive">Whether to include inactive objects.</param>
    public List<T> GetAllInChildren<T>(bool includeInactive = false) where T : class =>
        Collect(new List<T>(), SearchScope.Descendants, includeInactive);

    /// <summary>
    /// Finds all components of the given type on the object and its descendants, and adds them to an existing list, which avoids an
    /// allocation.
    /// </summary>
    public void GetAllInChildren<T>(List<T> results, bool includeInactive = false) where T : class =>
        Collect(results, SearchScope.Descendants, includeInactive);

    /// <summary>Returns the first descendant with the given name, depth first, or null.</summary>
    public SceneObject? Find(string name)
    {
        foreach (var child in Transform.ChildList)
        {
            if (child.Name == name) return child.Object;
            if (child.Object.Find(name) is { } found) return found;
        }
        return null;
    }

    public SceneObject AddChild(string name, Vector3 at = default, Vector3 angles = default, float scale = 1)
    {
        var child = new SceneObject(name, Transform);
        child.Transform.SetLocalTransform(at, Angle.Euler(angles), new(scale));
        return child;
    }

    /// <summary>
    /// Copies the object and all its descendants. References between them then refer to the copies. To use an inactive object as a
    /// template, set the values of its copy and then activate the copy.
    /// </summary>
    /// <param name="position">World position. Null keeps the local position.</param>
    /// <param name="rotation">World rotation. Null keeps the local rotation.</param>
    /// <param name="isActive">Whether the copy is active. Null uses the value of the original.</param>
    public SceneObject Copy(Transform? parent = null, Vector3? position = null, Quaternion? rotation = null, bool? isActive = null) =>
        Copier.Copy(this, parent, position, rotation, isActive);

    /// <summary>Destroys the object and all its descendants at the end of this frame.</summary>
    public void Destroy() => World.DestroyLater(this);

    /// <summary>Destroys the object and all its descendants immediately.</summary>
    public void DestroyNow()
    {
        if (!IsAlive) return;
        var all = World.RentList();
        Collect(all, SearchScope.Descendants, includeInactive: true);
        foreach (var component in all) component.ApplyEnabled(false);
        foreach (var component in all) component.End();
        World.ReturnList(all);
        Transform.Detach();
        MarkDestroyed();
    }

    /// <summary>Keeps the object when other scenes are loaded, by moving it to <see cref="Scenes.Persistent"/>.</summary>
    public void KeepAcrossScenes()
    {
        if (Transform.Parent is not null) Transform.Parent = null;
        MoveToScene(Scenes.Persistent);
    }

    /// <summary>Moves an object without a parent to another scene. Throws an exception if the object has a parent.</summary>
    public void MoveToScene(Scene scene)
    {
        if (Transform.Parent is not null) throw new InvalidOperationException($"{Name} belongs to the scene of {Transform.Parent.Name}.");
        if (scene == Scene) return;
        Scene.RootList.Remove(Transform);
        SetScene(scene);
        Transform.UpdateUnit();
        scene.RootList.Add(Transform);
        UpdateActiveState();
    }

    public override string ToString() => Name;

    internal void AttachComponent(Component component, Action? configure = null)
    {
        component.SetOwner(this);
        components.Add(component);
        configure?.Invoke();
        if (!IsActiveInHierarchy) return;
        component.Create();
        if (component.IsEnabled) component.ApplyEnabled(true);
    }

    /// <summary>Adds a cloned component. Its hooks are called after the whole object has been copied.</summary>
    internal void AddCloned(Component component)
    {
        component.OnCloned(this);
        components.Add(component);
    }

    internal void RemoveComponent(Component component)
    {
        component.End();
        components.Remove(component);
    }

    internal void SetScene(Scene scene)
    {
        if (Scene == scene) return;
        Scene = scene;
        foreach (var child in Transform.ChildList) child.Object.SetScene(scene);
    }

    /// <summary>
    /// Updates <see cref="IsActiveInHierarchy"/> of the object and its descendants, and enables or disables their components.
    /// </summary>
    internal void UpdateActiveState()
    {
        bool shouldBeActive = isActive && (Transform.Parent?.Object.IsActiveInHierarchy ?? Scene.IsAwake);
        if (shouldBeActive == IsActiveInHierarchy) return;
        var changed = World.RentList();
        PropagateActive(shouldBeActive, changed);
        if (shouldBeActive)
        {
            // All objects are marked as active first, so that components can find each other. A hook may deactivate some objects again.
            ActivateComponents(changed);
        }
        else
        {
            foreach (var component in changed)
            {
                component.ApplyEnabled(false);
                if (!component.Object.IsActiveInHierarchy) component.StopCoroutines();
            }
        }
        World.ReturnList(changed);
    }

    /// <summary>
    /// Creates all components and then enables them, in execution order. Cameras come first, so that all other components can find them.
    /// </summary>
    internal static void ActivateComponents(List<Component> components)
    {
        Updates.SortByOrder(components);
        foreach (var component in components)
            if (component is Camera { IsEnabled: true })
            {
                component.Create();
                component.ApplyEnabled(true);
            }
        foreach (var component in components)
            if (component.Object.IsActiveInHierarchy) component.Create();
        foreach (var component in components)
            if (component.IsEnabled && component.Object.IsActiveInHierarchy) component.ApplyEnabled(true);
    }

    internal void PropagateActive(bool active, List<Component> changed)
    {
        if (IsActiveInHierarchy == active) return;
        IsActiveInHierarchy = active;
        changed.AddRange(components);
        foreach (var child in Transform.ChildList)
            if (child.Object.isActive) child.Object.PropagateActive(active, changed);
    }

    // Adds the components of the object itself and, depending on the scope, of its ancestors or descendants.
    List<T> Collect<T>(List<T> results, SearchScope scope, bool includeInactive) where T : class
    {
        if (!includeInactive && IsAsleep) return results;
        foreach (var component in components)
            if (component is T found && component.LifeStage != Component.LifecycleStage.Destroyed) results.Add(found);
        if (scope == SearchScope.Ancestors) Transform.Parent?.Object.Collect(results, scope, includeInactive);
        if (scope == SearchScope.Descendants)
            foreach (var child in Transform.ChildList) child.Object.Collect(results, scope, includeInactive);
        return results;
    }

    void MarkDestroyed()
    {
        IsActiveInHierarchy = false;
        IsAlive = false;
        foreach (var child in Transform.ChildList) child.Object.MarkDestroyed();
    }
}
