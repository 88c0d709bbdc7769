namespace Toybox;

/// <summary>
/// Object in a scene, with a name, a transform, and components that define its behaviour. Without a parent, a new object is added to the
/// scene being built or, if there is none, to the current isolated scene or the active scene. To find components and descendants, see
/// <see cref="HierarchySearch"/>.
/// </summary>
public sealed class SceneObject : IDestroyable
{
    readonly List<Component> components = [];
    bool isActive;

    /// <summary>
    /// Creates an object under the given parent. Without a parent, it is added to the scene being built or, if there is none, to the
    /// current isolated scene or the active scene.
    /// </summary>
    /// <param name="isActive">Whether the object is initially active. If false, <c>OnCreated</c> is not called on its components until it
    /// is first activated.</param>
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

    /// <summary>Layer from 0 to 31. Cameras and ray casts can include or exclude individual layers.</summary>
    public int Layer { get; set; }

    public string? Tag { get; set; }

    public bool IsAlive { get; private set; } = true;

    public IReadOnlyList<Component> Components => components;

    /// <summary>
    /// Whether the object itself is active. An inactive object and its descendants are not updated or drawn, and receive no touches.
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
    public bool IsActiveInHierarchy { get; internal set; }

    /// <summary>
    /// Whether the object or one of its ancestors is inactive. While the scene is being built, only checks the object itself.
    /// </summary>
    public bool IsAsleep => !isActive || Scene.IsAwake && !IsActiveInHierarchy;

    /// <summary>
    /// Adds a component. If the object is active, <c>OnCreated</c> is called immediately, after <paramref name="configure"/> has set the
    /// component's values.
    /// </summary>
    public T Add<T>(Action<T>? configure = null) where T : Component, new()
    {
        var component = new T();
        component.SetOwner(this);
        components.Add(component);
        configure?.Invoke(component);
        if (!IsActiveInHierarchy) return component;
        component.Create();
        if (component.IsEnabled) component.ApplyEnabled(true);
        return component;
    }

    /// <summary>Returns the first component of the given type, or null. The type can be an interface.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found && component.LifeStage != Component.LifecycleStage.Destroyed) return found;
        return null;
    }

    public SceneObject AddChild(string name, Vector3 position = default, Vector3 angles = default, float scale = 1)
    {
        var child = new SceneObject(name, Transform);
        child.Transform.SetLocalTransform(position, Angle.Euler(angles), new(scale));
        return child;
    }

    /// <summary>
    /// Copies the object and all its descendants. References between them are redirected to the copies. To use an inactive object as a
    /// template, copy it, set the values of the copy and then activate the copy.
    /// </summary>
    /// <param name="position">World position. Null keeps the local position.</param>
    /// <param name="rotation">World rotation. Null keeps the local rotation.</param>
    /// <param name="isActive">Whether the copy is active. Null uses the value of the original.</param>
    public SceneObject Copy(Transform? parent = null, Vector3? position = null, Quaternion? rotation = null, bool? isActive = null) =>
        Copier.Copy(this, parent, position, rotation, isActive);

    /// <summary>Destroys the object and all its descendants at the end of this frame.</summary>
    public void Destroy() => DestroyQueue.Add(this);

    /// <summary>Destroys the object and all its descendants immediately.</summary>
    public void DestroyNow()
    {
        if (!IsAlive) return;
        var all = ComponentLists.Rent();
        this.GetAllInChildren(all, includeInactive: true);
        foreach (var component in all) component.ApplyEnabled(false);
        foreach (var component in all) component.End();
        ComponentLists.Return(all);
        Transform.Detach();
        MarkDestroyed();
    }

    /// <summary>
    /// Removes the object from its parent and moves it to <see cref="Scenes.Persistent"/>, so that it survives scene changes.
    /// </summary>
    public void KeepAcrossScenes()
    {
        if (Transform.Parent is not null) Transform.Parent = null;
        MoveToScene(Scenes.Persistent);
    }

    /// <summary>Moves a root object to another scene. Throws an exception if the object has a parent.</summary>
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

    /// <summary>Adds all components of the given type on this object to a list.</summary>
    internal void AddComponentsTo<T>(List<T> results) where T : class
    {
        foreach (var component in components)
            if (component is T found && component.LifeStage != Component.LifecycleStage.Destroyed) results.Add(found);
    }

    /// <summary>Adds a cloned component. Its hooks are not called until the whole object has been copied.</summary>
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
    /// Activates or deactivates the object as necessary after its parent, its scene or <see cref="IsActive"/> has changed.
    /// </summary>
    internal void UpdateActiveState()
    {
        bool shouldBeActive = isActive && (Transform.Parent?.Object.IsActiveInHierarchy ?? Scene.IsAwake);
        if (shouldBeActive != IsActiveInHierarchy) Activation.Apply(this, shouldBeActive);
    }

    void MarkDestroyed()
    {
        IsActiveInHierarchy = false;
        IsAlive = false;
        foreach (var child in Transform.ChildList) child.Object.MarkDestroyed();
    }
}
