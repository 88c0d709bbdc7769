namespace Toybox;

/// <summary>Model: the meshes of a shape, one for each level of detail. Objects of different colours can share a model.</summary>
public sealed class Model : IShared
{
    readonly Lazy<Mesh>[] meshes;
    readonly Func<Bounds>? bounds;
    Model? front;
    Model? mirrorImage;
    bool isPreparing;

    Model(IEnumerable<Lazy<Mesh>> meshes, Func<Bounds>? bounds = null)
    {
        this.meshes = [.. meshes];
        this.bounds = bounds;
    }

    public Mesh this[DetailLevel level] => meshes[(int)level].Value;

    /// <summary>Approximate bounding box, if it is known without building a mesh; otherwise null.</summary>
    public Bounds? Bounds => bounds?.Invoke();

    bool IsPrepared => isPreparing || meshes[^1].IsValueCreated && meshes[0].IsValueCreated;

    /// <summary>
    /// Creates a model from a drawing method, which is called once for each level of detail when that is first needed, on any thread. The
    /// builder reduces the number of steps for distant levels.
    /// </summary>
    public static Model Create(Action<MeshBuilder> draw) => Create(level =>
    {
        var mesh = new MeshBuilder(level);
        draw(mesh);
        return mesh.Build();
    });

    /// <summary>
    /// Creates a model from a function that returns the mesh for a level of detail. It is called when the mesh is first needed, on any
    /// thread, and so must not depend on anything that changes.
    /// </summary>
    /// <param name="room">Returns the bounding box at a lower cost than building a mesh. Null if there is no such way.</param>
    public static Model Create(Func<DetailLevel, Mesh> make, Func<Bounds>? room = null) =>
        new(Enum.GetValues<DetailLevel>().Select(level => new Lazy<Mesh>(() => make(level))), room);

    /// <summary>Front of the model as a surface for a decal. It is square, and as large as the front allows.</summary>
    public Model FrontSurface => front ??= With(static mesh => mesh.TextureCoordinates is null ? DecalMeshes.ExtractFront(mesh) : mesh);

    /// <summary>Mirror image of the model, cached for objects that are drawn with a negative scale.</summary>
    internal Model MirrorImage => mirrorImage ??= this.Mirrored();

    /// <summary>Returns a model in which the mesh of every level of detail is changed.</summary>
    /// <param name="room">Changes the bounding box in the same way.</param>
    public Model With(Func<Mesh, Mesh> change, Func<Bounds, Bounds>? room = null) =>
        Create(level => change(this[level]), room is null || bounds is null ? null : () => room(bounds()));

    /// <summary>Builds the meshes in the background, so that no frame has to wait for them.</summary>
    internal void Prepare()
    {
        if (!IsPrepared) Prepare([this]);
    }

    /// <summary>
    /// Builds the meshes of several models in the background. They are built one after the other, so that they occupy only one core.
    /// </summary>
    internal static void Prepare(IEnumerable<Model> models)
    {
        if (!World.IsRealTime) return;
        Model[] unprepared = [.. models.Where(static model => !model.IsPrepared)];
        if (unprepared.Length == 0) return;
        foreach (var model in unprepared) model.isPreparing = true;
        ThreadPool.UnsafeQueueUserWorkItem(static models =>
        {
            BackgroundWork.LowerPriority();
            // The exception is thrown again where the mesh is needed, and can be handled there.
            try
            {
                foreach (var mesh in models.SelectMany(static model => model.meshes)) _ = mesh.Value;
            }
            catch (Exception error) { Log.Exception(error); }
        }, unprepared, preferLocal: false);
    }
}
