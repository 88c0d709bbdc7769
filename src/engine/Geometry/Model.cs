namespace Toybox;

/// <summary>3D model of an object, with a mesh for each level of detail. Objects with different colours can share a model.</summary>
public sealed class Model : ISharedOnCopy
{
    readonly Lazy<Mesh>[] meshes;
    readonly Func<Bounds>? bounds;
    Model? front;
    Model? mirrorImage;
    bool isQueued;

    Model(IEnumerable<Lazy<Mesh>> meshes, Func<Bounds>? bounds = null)
    {
        this.meshes = [.. meshes];
        this.bounds = bounds;
    }

    public Mesh this[DetailLevel level] => meshes[(int)level].Value;

    /// <summary>Approximate bounding box, or null if it is not known without building a mesh.</summary>
    public Bounds? Bounds => bounds?.Invoke();

    bool IsBuiltOrQueued => isQueued || meshes[^1].IsValueCreated && meshes[0].IsValueCreated;

    /// <summary>
    /// Creates a model from a drawing method, which is called on first use of each level of detail, on any thread. For lower levels, the
    /// builder reduces the number of steps.
    /// </summary>
    public static Model Create(Action<MeshBuilder> draw) => Create(level =>
    {
        var mesh = new MeshBuilder(level);
        draw(mesh);
        return mesh.Build();
    });

    /// <summary>
    /// Creates a model from a function that builds the mesh for a level of detail. It is called on first use of each mesh, on any thread,
    /// so it must not depend on mutable state.
    /// </summary>
    /// <param name="getBounds">Returns the bounding box without building a mesh. Null if this is not possible.</param>
    public static Model Create(Func<DetailLevel, Mesh> buildMesh, Func<Bounds>? getBounds = null) =>
        new(Enum.GetValues<DetailLevel>().Select(level => new Lazy<Mesh>(() => buildMesh(level))), getBounds);

    /// <summary>Front surface of the model, onto which decals are drawn. They cover the largest square that fits into the front.</summary>
    public Model FrontSurface =>
        front ??= ConvertMeshes(static mesh => mesh.TextureCoordinates is null ? DecalMeshes.ExtractFront(mesh) : mesh);

    /// <summary>Mirrored copy of the model, for objects with a negative scale.</summary>
    internal Model MirrorImage => mirrorImage ??= this.Mirrored();

    /// <summary>Returns a copy of the model, with a conversion applied to the mesh of each level of detail.</summary>
    /// <param name="convertBounds">Applies the same conversion to the bounding box.</param>
    public Model ConvertMeshes(Func<Mesh, Mesh> convert, Func<Bounds, Bounds>? convertBounds = null) =>
        Create(level => convert(this[level]), convertBounds is null || bounds is null ? null : () => convertBounds(bounds()));

    /// <summary>Builds the meshes on a background thread, so that no frame has to wait for them.</summary>
    internal void BuildInBackground()
    {
        if (!IsBuiltOrQueued) BuildInBackground([this]);
    }

    /// <summary>Builds the meshes of several models on a background thread, one after the other, so that only one core is busy.</summary>
    internal static void BuildInBackground(IEnumerable<Model> models)
    {
        if (!World.IsRealTime) return;
        Model[] unbuilt = [.. models.Where(static model => !model.IsBuiltOrQueued)];
        if (unbuilt.Length == 0) return;
        foreach (var model in unbuilt) model.isQueued = true;
        ThreadPool.UnsafeQueueUserWorkItem(static models =>
        {
            BackgroundWork.LowerPriority();
            foreach (var mesh in models.SelectMany(static model => model.meshes)) BuildQuietly(mesh);
        }, unbuilt, preferLocal: false);
    }

    // Builds a mesh, and only logs an exception. It is thrown again when the mesh is used, and can be handled there.
    static void BuildQuietly(Lazy<Mesh> mesh)
    {
        try { _ = mesh.Value; }
        catch (Exception error) { Log.Exception(error); }
    }
}
