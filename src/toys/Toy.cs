using System.Runtime.CompilerServices;

namespace Toybox.Toys;

/// <summary>
/// Prefab of a toy that can be used in any scene: its model, colliders, animations and sockets. The other partial files of this class
/// contain a static method for each toy, such as <c>Toy.Tree()</c>. All toys are built once and cached.
/// </summary>
public sealed partial record Toy : IPrefab
{
    static readonly Cache<object, Toy> cache = new(capacity: 2000);

    /// <summary>Name of the toy's scene object.</summary>
    public required string Name { get; init; }

    /// <summary>Model of a toy without joints. Null if the toy has joints.</summary>
    public Model? Model { get; init; }

    /// <summary>Model of a toy with joints. Null if the toy has none.</summary>
    public RiggedModel? RiggedModel { get; init; }

    /// <summary>Colour of all parts of the toy's model that are painted with <see cref="Paint.Tinted"/>.</summary>
    public Colour Colour { get; init; } = Palette.Milk;

    public float Opacity { get; init; } = 1;

    public RenderRole Role { get; init; }

    /// <summary>Animation clip that the toy plays continuously, or null. Ignored if the toy has a <see cref="Controller"/>.</summary>
    public Clip? IdleClip { get; init; }

    /// <summary>Animator controller of a toy with several animations, or null.</summary>
    public AnimatorController? Controller { get; init; }

    /// <summary>Whether the toy blinks and looks around automatically, and its hair, ears and tail swing.</summary>
    public bool HasProceduralAnimation { get; init; }

    /// <summary>Voice of a toy that is a person or an animal, or null.</summary>
    public Voice? Voice { get; init; }

    /// <summary>Colliders of the toy. If null, a backdrop has no collider, and any other toy has a box around its model.</summary>
    public IReadOnlyList<CollisionShape>? CollisionShapes { get; init; }

    /// <summary>Sockets of the toy: pegs, seats and other positions at which objects can be attached.</summary>
    public IReadOnlyList<Socket> Sockets { get; init; } = [];

    /// <summary>Positions of the toy's lamps, and the radii of their glow after dark.</summary>
    public IReadOnlyList<(Vector3 Position, float Radius)> Lamps { get; init; } = [];

    /// <summary>Detachable parts of the toy, each of which is itself a toy.</summary>
    public IReadOnlyList<ToyPiece> Pieces { get; init; } = [];

    /// <summary>Bounding box of the toy's model in its rest pose.</summary>
    public Bounds Bounds => Model is null ? RiggedModel!.RestBounds : Model.Bounds ?? Model[DetailLevel.Middle].Bounds;

    public void Build(SceneObject sceneObject) => new ToyBuilder(this, sceneObject).Build();

    /// <summary>Compares toys by reference, so that a toy is not equal to its copies.</summary>
    public bool Equals(Toy? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    public override string ToString() => Name;

    /// <summary>Returns the cached toy of the calling method, or builds and caches it on the first call. Thread-safe.</summary>
    /// <param name="name">Name of the calling method. The compiler provides it.</param>
    static Toy GetOrBuild(Func<Toy> build, [CallerMemberName] string name = "") => GetOrBuild(arguments: null, build, name);

    /// <summary>Returns the toy that is cached for the calling method and its arguments, or builds and caches it. Thread-safe.</summary>
    /// <param name="arguments">All arguments of the calling method that change the toy: a single value or a tuple.</param>
    /// <param name="name">Name of the calling method. The compiler provides it.</param>
    static Toy GetOrBuild(object? arguments, Func<Toy> build, [CallerMemberName] string name = "") =>
        cache.GetOrCreate((name, arguments), _ => BuildSimplified(build));

    /// <summary>
    /// Returns the static toy (a toy without joints) that is cached for the calling method and its arguments. Builds the toy on the first
    /// call. Thread-safe.
    /// </summary>
    /// <param name="arguments">All arguments of the calling method that change the toy: a single value or a tuple.</param>
    /// <param name="name">Name of the toy's scene object.</param>
    /// <param name="size">Scale of the model.</param>
    /// <param name="factory">Name of the calling method. The compiler provides it.</param>
    static Toy GetOrBuildStatic(object? arguments, string name, Action<MeshBuilder> draw, float size = 1,
        [CallerMemberName] string factory = "") => GetOrBuild(arguments, () => FromModel(name, Model.Create(draw), size), factory);

    /// <summary>
    /// Returns the static toy (a toy without joints) that is cached for the calling method. Builds the toy on the first call. Thread-safe.
    /// </summary>
    /// <param name="name">Name of the toy's scene object.</param>
    /// <param name="size">Scale of the model.</param>
    /// <param name="factory">Name of the calling method. The compiler provides it.</param>
    static Toy GetOrBuildStatic(string name, Action<MeshBuilder> draw, float size = 1, [CallerMemberName] string factory = "") =>
        GetOrBuildStatic(arguments: null, name, draw, size, factory);

    static Toy BuildSimplified(Func<Toy> build)
    {
        var toy = build();
        if (toy.RiggedModel is not null) ToySimplifier.SimplifyRig(toy.RiggedModel);
        return toy.Model is null ? toy : toy with { Model = ToySimplifier.Simplify(toy.Model) };
    }

    /// <summary>Creates a toy without joints.</summary>
    static Toy CreateStaticToy(string name, Action<MeshBuilder> draw, params CollisionShape[] colliders) =>
        new() { Name = name, Model = Model.Create(draw), CollisionShapes = colliders.Length > 0 ? colliders : null };

    Toy WithName(string name) => this with { Name = name };

    /// <summary>Returns a copy of the toy in another colour. Both toys share the model.</summary>
    Toy WithColour(Colour colour) => this with { Colour = colour };

    /// <summary>Returns a copy of the toy with further sockets.</summary>
    Toy WithSockets(params Socket[] sockets) => this with { Sockets = [.. Sockets, .. sockets] };

    /// <summary>Returns a copy of the toy with a further lamp.</summary>
    /// <param name="radius">Radius of the lamp's glow after dark.</param>
    Toy WithLamp(Vector3 position, float radius) => WithLamps([(position, radius)]);

    Toy WithLamps(IEnumerable<(Vector3 Position, float Radius)> lamps) => this with { Lamps = [.. Lamps, .. lamps] };

    /// <summary>Returns a copy of the toy with further detachable parts.</summary>
    Toy WithPieces(IEnumerable<ToyPiece> pieces) => this with { Pieces = [.. Pieces, .. pieces] };
}
