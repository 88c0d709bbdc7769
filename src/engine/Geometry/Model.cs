namespace Toybox;

/// <summary>One shape in its three levels. Copies share it, whatever their colours.</summary>
public sealed class Model : IShared
{
    readonly Lazy<Mesh>[] meshes;
    readonly Func<Bounds>? bounds;
    Model? front;
    Model? mirrorImage;
    bool isPreparing;

    Model(IEnumerable<Lazy<Mesh>> meshes, Func<Bounds>? room = null) => (this.meshes, this.bounds) = ([.. meshes], room);

    public Mesh this[DetailLevel level] => meshes[(int)level].Value;

    /// <summary>The space that it fills, near enough for touching, if that is known before any mesh is made.</summary>
    public Bounds? Bounds => bounds?.Invoke();

    bool IsPrepared => isPreparing || meshes[^1].IsValueCreated && meshes[0].IsValueCreated;

    /// <summary>
    /// Draws a shape once for each level, when somebody first needs that, on any thread: the builder knows how many steps each deserves.
    /// </summary>
    public static Model Create(Action<MeshBuilder> draw) => Create(level =>
    {
        var mesh = new MeshBuilder(level);
        draw(mesh);
        return mesh.Build();
    });

    /// <summary>
    /// Levels that are made when somebody first needs them, on any thread: the call must not count on anything that changes.
    /// </summary>
    /// <param name="room">The space that it will fill, if that can be told at less cost.</param>
    public static Model Create(Func<DetailLevel, Mesh> make, Func<Bounds>? room = null) =>
        new(Enum.GetValues<DetailLevel>().Select(level => new Lazy<Mesh>(() => make(level))), room);

    /// <summary>The skin that looks at the viewer, for a picture printed on it: square, and as large as the side allows.</summary>
    public Model FrontSurface => front ??= With(static mesh => mesh.TextureCoordinates is null ? DecalMeshes.ExtractFront(mesh) : mesh);

    /// <summary>The same as in a mirror, kept for all who are drawn with a negative scale.</summary>
    internal Model MirrorImage => mirrorImage ??= this.Mirrored();

    /// <summary>The same change to every level.</summary>
    public Model With(Func<Mesh, Mesh> change, Func<Bounds, Bounds>? room = null) =>
        Create(level => change(this[level]), room is null || this.bounds is null ? null : () => room(this.bounds()));

    /// <summary>Has the levels made while others go on, where frames must not wait for them: soon they will be needed.</summary>
    internal void Prepare()
    {
        if (!IsPrepared) Prepare([this]);
    }

    /// <summary>The same for the parts of one toy, one after the other: they wait for each other, and would hold up a core each.</summary>
    internal static void Prepare(IEnumerable<Model> parts)
    {
        if (!World.IsRealTime) return;
        Model[] wanted = [.. parts.Where(static part => !part.IsPrepared)];
        if (wanted.Length == 0) return;
        foreach (var part in wanted) part.isPreparing = true;
        ThreadPool.UnsafeQueueUserWorkItem(static models =>
        {
            BackgroundWork.LowerPriority();
            // Whoever needs the mesh will meet the fault where it can be reported.
            try { foreach (var mesh in models.SelectMany(static model => model.meshes)) _ = mesh.Value; }
            catch (Exception error) { Log.Exception(error); }
        }, wanted, preferLocal: false);
    }
}
