namespace Toybox;

/// <summary>
/// A world of scene objects that comes and goes as one. A scene says what there is, with all its values; what happens is the components'
/// affair.
/// </summary>
public abstract class Scene
{
    static int count;

    internal List<Transform> RootList { get; } = [];

    /// <summary>Later ones have higher numbers.</summary>
    internal int Number { get; } = Interlocked.Increment(ref count);

    /// <summary>The name that it was asked for by.</summary>
    public string Name { get; internal set; } = "";

    public IEnumerable<SceneObject> Roots => RootList.Select(root => root.Object);

    /// <summary>True from the moment its objects were created until it is unloaded.</summary>
    public bool IsLoaded { get; internal set; }

    /// <summary>
    /// A world of its own. What it holds is never seen, hit, lit or heard together with what another such scene holds, though both stand
    /// around the same origin. What other scenes hold is in all worlds.
    /// </summary>
    public bool IsIsolated { get; protected set; }

    /// <summary>How large its toys are. At a half, a design whose scale is 1 is half as large as elsewhere, and so is its light.</summary>
    public virtual float ToySize => 1;

    /// <summary>The main camera of a world of its own.</summary>
    public Camera? MainCamera { get; protected set; }

    /// <summary>
    /// How many picture widths all that its cameras show is pushed to the right. From one whole width on, nothing is left.
    /// </summary>
    public float SlideOffset { get; set; }

    /// <summary>Some of it is on the screen. Else it plays on, but is not drawn, touched or heard.</summary>
    public bool IsSeen => MathF.Abs(SlideOffset) < 1;

    /// <summary>What new objects are hung on that are given no parent; see <see cref="At"/>.</summary>
    Transform? Ground { get; set; }

    /// <summary>None, if it was built within a call.</summary>
    internal UploadQueue? Supplies { get; set; }

    /// <summary>While it is built, its objects sleep: no hook runs before the whole scene stands.</summary>
    internal bool IsAwake { get; set; }

    /// <summary>Called once, perhaps away from the main thread: add objects, touch nothing outside.</summary>
    protected abstract void Build();

    /// <summary>For bases that give all scenes of their kind something before or after what each one builds.</summary>
    protected virtual void BuildAll() => Build();

    internal void BuildNow() => BuildAll();

    /// <summary>Whether what both hold is in one world.</summary>
    public bool SharesWorldWith(Scene other) => this == other || !IsIsolated || !other.IsIsolated;

    public SceneObject Add(string name, Vector3 at = default, Vector3 angles = default, float scale = 1, Transform? parent = null)
    {
        var thing = new SceneObject(name, this, parent ?? Ground, isActive: true);
        thing.Transform.SetLocal(at, Angle.Euler(angles), new(scale));
        return thing;
    }

    /// <summary>A new object with one component, named after it.</summary>
    public T Add<T>(Vector3 at = default, string? name = null) where T : Component, new() => Add(name ?? typeof(T).Name, at).Add<T>();

    /// <summary>A new object that is made to a design.</summary>
    public SceneObject Add(IPrefab design, Vector3 at = default, float yaw = 0, float scale = 1, Transform? parent = null,
        string? name = null)
    {
        var thing = Add(name ?? design.Name, at, new(0, yaw, 0), scale, parent);
        thing.Transform.Sizing = design.Sizing;
        design.Build(thing);
        return thing;
    }

    /// <summary>
    /// Ground to furnish: until the end of the block, all that is added without a parent counts from there. <c>using var stall = At(new(4,
    /// 0, 2));</c>
    /// </summary>
    protected OriginScope At(Vector3 at, float yaw = 0) => Upon(Add("Ground", at, new(0, yaw, 0)).Transform);

    /// <summary>The same on something that stands already.</summary>
    protected OriginScope Upon(Transform ground)
    {
        var last = Ground;
        Ground = ground;
        return new(this, last);
    }

    /// <summary>The first object of that name, also below others and switched off.</summary>
    public SceneObject? Find(string name)
    {
        foreach (var root in RootList)
            if (root.Name == name) return root.Object;
            else if (root.Object.Find(name) is { } found) return found;
        return null;
    }

    public List<T> FindAll<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var root in RootList) root.Object.GetAllBelow(found, inactive);
        return found;
    }

    public override string ToString() => Name;

    /// <summary>Where a scene is being furnished. At its end, the ground before it serves again.</summary>
    protected readonly struct OriginScope : IDisposable
    {
        readonly Scene scene;
        readonly Transform? last;

        internal OriginScope(Scene scene, Transform? last) => (this.scene, this.last) = (scene, last);

        public void Dispose() => scene.Ground = last;
    }
}
