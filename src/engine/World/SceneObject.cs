namespace Toybox;

/// <summary>
/// Anything in a scene: a name, a place, and components that say what it can do. Made without a parent, it belongs to the scene that is
/// being built, else to the active one.
/// </summary>
public sealed class SceneObject : IDestroyable
{
    readonly List<Component> components = [];
    bool isActive = true;

    /// <param name="isActive">An inactive object sleeps: its components are created when it is first switched on.</param>
    public SceneObject(string name = "Thing", Transform? parent = null, bool isActive = true)
        : this(name, parent?.Object.Scene ?? Scenes.Target, parent, isActive) { }

    internal SceneObject(string name, Scene scene, Transform? parent, bool isActive)
    {
        (Name, Scene, this.isActive) = (name, scene, isActive);
        Transform = new();
        Transform.Join(this);
        Transform.HangNew(parent);
        components.Add(Transform);
        Refresh();
    }

    public string Name { get; set; }

    public Scene Scene { get; private set; }

    public Transform Transform { get; }

    /// <summary>For cameras and rays that see only some objects: 0 to 31.</summary>
    public int Layer { get; set; }

    public string? Tag { get; set; }

    public bool IsAlive { get; private set; } = true;

    public IReadOnlyList<Component> Components => components;

    /// <summary>Its own switch. Switched off, it is neither seen nor touched, and nothing below it either.</summary>
    public bool IsActive
    {
        get => isActive;
        set
        {
            if (isActive == value) return;
            isActive = value;
            Refresh();
        }
    }

    /// <summary>Switched on, and so is everything above it.</summary>
    public bool IsActiveInHierarchy { get; private set; }

    /// <summary>Switched off, by itself or with what it hangs on. While a scene is being built, only its own switch can tell.</summary>
    public bool IsAsleep => !isActive || Scene.IsAwake && !IsActiveInHierarchy;

    /// <summary>Adds a component. On an active object it is created in this call, after its values have been set.</summary>
    public T Add<T>(Action<T>? set = null) where T : Component, new()
    {
        var component = new T();
        Join(component, set is null ? null : () => set(component));
        return component;
    }

    /// <summary>The first component of a class or with an interface.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found && component.Reached != Component.Age.Destroyed) return found;
        return null;
    }

    public List<T> GetAll<T>() where T : class => Collect(new List<T>(), self: true, above: false, below: false, inactive: true);

    /// <summary>On this object or the nearest one above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var at = Transform; at is not null; at = at.Parent)
            if (at.Object.Get<T>() is { } found) return found;
        return null;
    }

    public List<T> GetAllAbove<T>() where T : class => Collect(new List<T>(), self: true, above: true, below: false, inactive: true);

    /// <summary>On this object or the first one below it, in the order of the hierarchy.</summary>
    public T? GetBelow<T>(bool inactive = false) where T : class
    {
        if (!inactive && IsAsleep) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in Transform.ChildList)
            if (child.Object.GetBelow<T>(inactive) is { } found) return found;
        return null;
    }

    /// <summary>On this object and all below it, in the order of the hierarchy.</summary>
    public List<T> GetAllBelow<T>(bool inactive = false) where T : class =>
        Collect(new List<T>(), self: true, above: false, below: true, inactive);

    /// <summary>Adds to a list that the caller keeps, so that nothing is allocated.</summary>
    public void GetAllBelow<T>(List<T> into, bool inactive = false) where T : class =>
        Collect(into, self: true, above: false, below: true, inactive);

    /// <summary>The first object of that name below this one.</summary>
    public SceneObject? Find(string name)
    {
        foreach (var child in Transform.ChildList)
            if (child.Name == name) return child.Object;
            else if (child.Object.Find(name) is { } found) return found;
        return null;
    }

    public SceneObject AddChild(string name, Vector3 at = default, Vector3 angles = default, float scale = 1)
    {
        var child = new SceneObject(name, Transform);
        child.Transform.SetLocal(at, Angle.Euler(angles), new(scale));
        return child;
    }

    /// <summary>
    /// A copy of the whole tree below, with the same values; references that point inside the tree point inside the copy. Templates are
    /// inactive objects: set values on the copy, then switch it on.
    /// </summary>
    public SceneObject Copy(Transform? parent = null, Vector3? at = null, Quaternion? turned = null, bool? isActive = null) =>
        Copier.Copy(this, parent, at, turned, isActive);

    /// <summary>Ends the object and all below it at the end of this frame; until then it is still there.</summary>
    public void Destroy() => World.DestroyLater(this);

    /// <summary>Ends the object within the call.</summary>
    public void DestroyNow()
    {
        if (!IsAlive) return;
        var all = World.Borrow();
        Collect(all, self: true, above: false, below: true, inactive: true);
        foreach (var component in all) component.Switch(false);
        foreach (var component in all) component.End();
        World.Return(all);
        Transform.Unhook();
        MarkGone();
    }

    /// <summary>Lives on when its scene is replaced by another.</summary>
    public void KeepAcrossScenes()
    {
        if (Transform.Parent is not null) Transform.Parent = null;
        MoveTo(Scenes.Persistent);
    }

    /// <summary>Moves an object that hangs on nothing to another scene.</summary>
    public void MoveTo(Scene scene)
    {
        if (Transform.Parent is not null) throw new InvalidOperationException($"{Name} belongs to the scene of {Transform.Parent.Name}.");
        if (scene == Scene) return;
        Scene.RootList.Remove(Transform);
        Move(scene);
        Transform.Refit();
        scene.RootList.Add(Transform);
        Refresh();
    }

    public override string ToString() => Name;

    internal void Join(Component component, Action? set = null)
    {
        component.Join(this);
        components.Add(component);
        set?.Invoke();
        if (!IsActiveInHierarchy) return;
        component.Create();
        if (component.IsEnabled) component.Switch(true);
    }

    /// <summary>For copies, whose components begin their life when the whole tree stands.</summary>
    internal void JoinAsleep(Component component)
    {
        component.Reborn(this);
        components.Add(component);
    }

    internal void Drop(Component component)
    {
        component.End();
        components.Remove(component);
    }

    internal void Move(Scene scene)
    {
        if (Scene == scene) return;
        Scene = scene;
        foreach (var child in Transform.ChildList) child.Object.Move(scene);
    }

    /// <summary>Wakes or puts to sleep whatever a change above or here has switched.</summary>
    internal void Refresh()
    {
        bool should = isActive && (Transform.Parent?.Object.IsActiveInHierarchy ?? Scene.IsAwake);
        if (should == IsActiveInHierarchy) return;
        var changed = World.Borrow();
        Spread(should, changed);
        if (should)
        {
            // Whoever is created finds all others in place, and may switch some off again.
            Wake(changed);
        }
        else
            foreach (var component in changed)
            {
                component.Switch(false);
                if (!component.Object.IsActiveInHierarchy) component.StopCoroutines();
            }
        World.Return(changed);
    }

    /// <summary>Creates and then enables, lower orders first. Cameras are there before all, for whoever looks for one.</summary>
    internal static void Wake(List<Component> components)
    {
        World.SortByOrder(components);
        foreach (var component in components)
            if (component is Camera { IsEnabled: true })
            {
                component.Create();
                component.Switch(true);
            }
        foreach (var component in components)
            if (component.Object.IsActiveInHierarchy) component.Create();
        foreach (var component in components)
            if (component.IsEnabled && component.Object.IsActiveInHierarchy) component.Switch(true);
    }

    internal void Spread(bool active, List<Component> changed)
    {
        if (IsActiveInHierarchy == active) return;
        IsActiveInHierarchy = active;
        changed.AddRange(components);
        foreach (var child in Transform.ChildList)
            if (child.Object.isActive) child.Object.Spread(active, changed);
    }

    List<T> Collect<T>(List<T> into, bool self, bool above, bool below, bool inactive) where T : class
    {
        if (!inactive && IsAsleep) return into;
        if (self)
            foreach (var component in components)
                if (component is T found && component.Reached != Component.Age.Destroyed) into.Add(found);
        if (above) Transform.Parent?.Object.Collect(into, self, above, below, inactive);
        if (below)
            foreach (var child in Transform.ChildList) child.Object.Collect(into, self, above, below, inactive);
        return into;
    }

    void MarkGone()
    {
        IsAlive = IsActiveInHierarchy = false;
        foreach (var child in Transform.ChildList) child.Object.MarkGone();
    }
}
