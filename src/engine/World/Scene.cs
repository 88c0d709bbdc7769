namespace Toybox;

/// <summary>
/// Base class for scenes. A scene is a set of objects that are loaded and unloaded together. It creates the objects and sets their values,
/// while components define their behaviour.
/// </summary>
public abstract class Scene
{
    static int count;

    // Default parent for new objects; see WithOrigin.
    Transform? defaultParent;

    internal List<Transform> RootList { get; } = [];

    /// <summary>Serial number in order of creation.</summary>
    internal int Number { get; } = Interlocked.Increment(ref count);

    /// <summary>Name under which the scene was loaded.</summary>
    public string Name { get; internal set; } = "";

    public IEnumerable<SceneObject> Roots => RootList.Select(root => root.Object);

    /// <summary>Whether the scene is fully loaded and has not been unloaded.</summary>
    public bool IsLoaded { get; internal set; }

    /// <summary>
    /// Whether the scene is isolated: its objects cannot see, hit, light or hear those of other isolated scenes, even though all isolated
    /// scenes are built around the same origin. Objects of non-isolated scenes appear in all scenes.
    /// </summary>
    public bool IsIsolated { get; protected set; }

    /// <summary>
    /// Scale factor for all toys and lights in the scene, 1 by default. At 0.5, toys are half as large as in other scenes.
    /// </summary>
    public virtual float ToyScale => 1;

    /// <summary>
    /// Main camera of an isolated scene, or null if the scene uses the main camera of the world. See <see cref="IsIsolated"/>.
    /// </summary>
    public Camera? MainCamera { get; protected set; }

    /// <summary>
    /// Horizontal offset of the scene on the screen, in screen widths to the right. From 1 or -1 on, the scene is off-screen.
    /// </summary>
    public float SlideOffset { get; set; }

    /// <summary>
    /// Whether any part of the scene is on-screen. Off-screen scenes are still updated, but are not drawn and receive no touches.
    /// </summary>
    public bool IsOnScreen => MathF.Abs(SlideOffset) < 1;

    /// <summary>Uploads the scene's resources to the GPU before the scene is shown. Null if the scene was loaded synchronously.</summary>
    internal UploadQueue? UploadQueue { get; set; }

    /// <summary>
    /// Whether the scene's components are active. False while the scene is being built, so that no hooks are called before all objects
    /// exist.
    /// </summary>
    internal bool IsAwake { get; set; }

    /// <summary>
    /// Creates the objects of the scene. Called once, possibly on a background thread, so it must not access anything outside the scene.
    /// </summary>
    protected abstract void Build();

    /// <summary>
    /// Calls <see cref="Build"/>. Base classes can override this method to add objects before or after the objects of a derived class.
    /// </summary>
    protected virtual void BuildAll() => Build();

    internal void BuildNow() => BuildAll();

    /// <summary>
    /// Whether the objects of both scenes can see, hit and hear each other. False only for two different isolated scenes.
    /// </summary>
    public bool SharesWorldWith(Scene other) => this == other || !IsIsolated || !other.IsIsolated;

    /// <summary>Adds an empty object to the scene.</summary>
    /// <param name="angles">Euler angles in degrees.</param>
    /// <param name="parent">Parent of the object. Null uses the default parent; see <see cref="WithOrigin"/>.</param>
    public SceneObject Add(string name, Vector3 position = default, Vector3 angles = default, float scale = 1, Transform? parent = null)
    {
        var sceneObject = new SceneObject(name, this, parent ?? defaultParent, isActive: true);
        sceneObject.Transform.SetLocalTransform(position, Angle.Euler(angles), new(scale));
        return sceneObject;
    }

    /// <summary>Adds an object with a single component. By default, the object is named after the component type.</summary>
    public T Add<T>(Vector3 position = default, string? name = null) where T : Component, new() =>
        Add(name ?? typeof(T).Name, position).Add<T>();

    /// <summary>Adds an instance of a prefab to the scene.</summary>
    /// <param name="yaw">Rotation about the vertical axis, in degrees.</param>
    /// <param name="name">Name of the object. Null uses the name of the prefab.</param>
    public SceneObject Add(IPrefab prefab, Vector3 position = default, float yaw = 0, float scale = 1, Transform? parent = null,
        string? name = null)
    {
        var sceneObject = Add(name ?? prefab.Name, position, new(0, yaw, 0), scale, parent);
        sceneObject.Transform.Sizing = prefab.Sizing;
        prefab.Build(sceneObject);
        return sceneObject;
    }

    /// <summary>
    /// Adds an empty object and makes it the default parent of new objects until the returned scope is disposed: <c>using var stall =
    /// WithOrigin(new(4, 0, 2));</c>
    /// </summary>
    public OriginScope WithOrigin(Vector3 position, float yaw = 0) => WithParent(Add("Ground", position, new(0, yaw, 0)).Transform);

    /// <summary>Makes a transform the default parent of new objects until the returned scope is disposed.</summary>
    public OriginScope WithParent(Transform parent)
    {
        var previousParent = defaultParent;
        defaultParent = parent;
        return new(this, previousParent);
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

    public List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var root in RootList) root.Object.GetAllInChildren(found, includeInactive);
        return found;
    }

    public override string ToString() => Name;

    /// <summary>
    /// Scope with its own default parent for new objects. Restores the previous one when disposed. See <see cref="WithOrigin"/>.
    /// </summary>
    public readonly struct OriginScope : IDisposable
    {
        readonly Scene scene;
        readonly Transform? previousParent;

        internal OriginScope(Scene scene, Transform? previousParent)
        {
            this.scene = scene;
            this.previousParent = previousParent;
        }

        public void Dispose() => scene.defaultParent = previousParent;
    }
}
