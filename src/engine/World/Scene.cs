namespace Toybox;

/// <summary>
/// A set of scene objects that are loaded and unloaded together. The scene sets up the objects and their values; components define their
/// behaviour.
/// </summary>
public abstract class Scene
{
    static int count;

    internal List<Transform> RootList { get; } = [];

    /// <summary>Serial number in the order of creation.</summary>
    internal int Number { get; } = Interlocked.Increment(ref count);

    /// <summary>The name under which the scene was loaded.</summary>
    public string Name { get; internal set; } = "";

    public IEnumerable<SceneObject> Roots => RootList.Select(root => root.Object);

    /// <summary>Whether all objects have been created and the scene has not been unloaded.</summary>
    public bool IsLoaded { get; internal set; }

    /// <summary>
    /// Whether the scene is isolated: its objects are never seen, hit, lit or heard together with those of other isolated scenes, although
    /// all are built around the same origin. Objects of scenes that are not isolated appear in all of them.
    /// </summary>
    public bool IsIsolated { get; protected set; }

    /// <summary>The scale of all toys and lights. At 0.5, a prefab with scale 1 is half as large as in other scenes.</summary>
    public virtual float ToySize => 1;

    /// <summary>The main camera of an isolated scene.</summary>
    public Camera? MainCamera { get; protected set; }

    /// <summary>Horizontal offset of the scene on the screen, in screen widths to the right. From 1 on, nothing is visible.</summary>
    public float SlideOffset { get; set; }

    /// <summary>Whether any part of the scene is on the screen. If not, it is still updated, but not drawn, touched or heard.</summary>
    public bool IsOnScreen => MathF.Abs(SlideOffset) < 1;

    /// <summary>The default parent of new objects; see <see cref="At"/>.</summary>
    Transform? DefaultParent { get; set; }

    /// <summary>Uploads the resources of the scene to the graphics device before it is shown. Null if it was built within a call.</summary>
    internal UploadQueue? UploadQueue { get; set; }

    /// <summary>
    /// Whether the components run. False while the scene is being built, so that no hook is called before all objects are there.
    /// </summary>
    internal bool IsAwake { get; set; }

    /// <summary>
    /// Adds the objects of the scene. Called once, possibly on a background thread, so it must not touch anything outside the scene.
    /// </summary>
    protected abstract void Build();

    /// <summary>Calls <see cref="Build"/>. Base classes can override it to add objects before or after those of a derived scene.</summary>
    protected virtual void BuildAll() => Build();

    internal void BuildNow() => BuildAll();

    /// <summary>Whether objects of the two scenes can see, hit and hear each other. False only for two different isolated scenes.</summary>
    public bool SharesWorldWith(Scene other) => this == other || !IsIsolated || !other.IsIsolated;

    /// <summary>Adds an object.</summary>
    /// <param name="angles">Rotation in degrees.</param>
    /// <param name="parent">Null means the default parent; see <see cref="At"/>.</param>
    public SceneObject Add(string name, Vector3 position = default, Vector3 angles = default, float scale = 1, Transform? parent = null)
    {
        var sceneObject = new SceneObject(name, this, parent ?? DefaultParent, isActive: true);
        sceneObject.Transform.SetLocal(position, Angle.Euler(angles), new(scale));
        return sceneObject;
    }

    /// <summary>Adds an object with one component. By default it is named after the component.</summary>
    public T Add<T>(Vector3 at = default, string? name = null) where T : Component, new() => Add(name ?? typeof(T).Name, at).Add<T>();

    /// <summary>Adds an object from a prefab.</summary>
    /// <param name="yaw">Rotation about the vertical axis, in degrees.</param>
    /// <param name="name">Null means the name of the prefab.</param>
    public SceneObject Add(IPrefab prefab, Vector3 at = default, float yaw = 0, float scale = 1, Transform? parent = null,
        string? name = null)
    {
        var sceneObject = Add(name ?? prefab.Name, at, new(0, yaw, 0), scale, parent);
        sceneObject.Transform.Sizing = prefab.Sizing;
        prefab.Build(sceneObject);
        return sceneObject;
    }

    /// <summary>
    /// Adds an empty object as the default parent of new objects, until the result is disposed: <c>using var stall = At(new(4, 0, 2));</c>
    /// </summary>
    protected OriginScope At(Vector3 position, float yaw = 0) => WithParent(Add("Ground", position, new(0, yaw, 0)).Transform);

    /// <summary>Makes a transform the default parent of new objects, until the result is disposed.</summary>
    protected OriginScope WithParent(Transform ground)
    {
        var last = DefaultParent;
        DefaultParent = ground;
        return new(this, last);
    }

    /// <summary>Returns the first object with the given name, depth first, or null. Includes inactive objects.</summary>
    public SceneObject? Find(string name)
    {
        foreach (var root in RootList)
        {
            if (root.Name == name) return root.Object;
            if (root.Object.Find(name) is { } found) return found;
        }
        return null;
    }

    public List<T> FindAll<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var root in RootList) root.Object.GetAllBelow(found, inactive);
        return found;
    }

    public override string ToString() => Name;

    /// <summary>Restores the previous default parent when it is disposed. See <see cref="At"/>.</summary>
    protected readonly struct OriginScope : IDisposable
    {
        readonly Scene scene;
        readonly Transform? last;

        internal OriginScope(Scene scene, Transform? last)
        {
            this.scene = scene;
            this.last = last;
        }

        public void Dispose() => scene.DefaultParent = last;
    }
}
