using System.Runtime.CompilerServices;

namespace Toybox.Toys;

/// <summary>
/// Prefab of a toy for use in any scene, with its model, colliders, animations and sockets. To get a toy, call its static method in this
/// class, such as <c>Toy.Tree()</c>. Each toy is built once and cached.
/// </summary>
public sealed partial record Toy : IPrefab
{
    static readonly Cache<object, Toy> cache = new(capacity: 2000);

    /// <summary>Name of the toy's scene object.</summary>
    public required string Name { get; init; }

    /// <summary>3D model of a static toy. Null if the toy is rigged (has joints).</summary>
    public Model? Model { get; init; }

    /// <summary>3D model of a rigged toy (with joints). Null if the toy is static.</summary>
    public RiggedModel? RiggedModel { get; init; }

    /// <summary>Tint for all parts of the toy's model that are painted with <see cref="Paint.Tinted"/>.</summary>
    public Colour Colour { get; init; } = Palette.Milk;

    public float Opacity { get; init; } = 1;

    public RenderRole Role { get; init; }

    /// <summary>Animation clip that the toy loops, or null for none. Ignored if the toy has a <see cref="Controller"/>.</summary>
    public Clip? IdleClip { get; init; }

    /// <summary>Animator controller for a toy with several animations. Null for none.</summary>
    public AnimatorController? Controller { get; init; }

    /// <summary>Whether the toy has procedural animation: it blinks and looks around, and its hair, ears and tail swing.</summary>
    public bool HasProceduralAnimation { get; init; }

    /// <summary>Voice of a person or animal. Null for all other toys.</summary>
    public Voice? Voice { get; init; }

    /// <summary>Colliders of the toy. Null for the default: a box around the model, or no collider for a backdrop.</summary>
    public IReadOnlyList<CollisionShape>? CollisionShapes { get; init; }

    /// <summary>Sockets of the toy, such as pegs and seats, to which other objects can be attached.</summary>
    public IReadOnlyList<Socket> Sockets { get; init; } = [];

    /// <summary>Positions of the toy's lamps, and the radius of each lamp's glow after dark.</summary>
    public IReadOnlyList<(Vector3 Position, float Radius)> Lamps { get; init; } = [];

    /// <summary>Parts of the toy that are toys themselves, such as the water of a pond.</summary>
    public IReadOnlyList<ToyPiece> Pieces { get; init; } = [];

    /// <summary>Bounding box of the toy's model in its rest pose.</summary>
    public Bounds Bounds => Model is null ? RiggedModel!.RestBounds : Model.Bounds ?? Model[DetailLevel.Middle].Bounds;

    public void Build(SceneObject sceneObject) => new ToyBuilder(this, sceneObject).Build();

    /// <summary>Compares toys by reference. A copy never equals the original.</summary>
    public bool Equals(Toy? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    public override string ToString() => Name;

    /// <summary>Returns the cached toy for the calling method. Builds and caches it on the first call. Thread-safe.</summary>
    /// <param name="name">Name of the calling method. The compiler provides it.</param>
    static Toy GetOrBuild(Func<Toy> build, [CallerMemberName] string name = "") => GetOrBuild(arguments: null, build, name);

    /// <summary>
    /// Returns the cached toy for the calling method and its arguments. Builds and caches it on the first call. Thread-safe.
    /// </summary>
    /// <param name="arguments">All arguments of the calling method that affect the toy: a single value or a tuple.</param>
    /// <param name="name">Name of the calling method. The compiler provides it.</param>
    static Toy GetOrBuild(object? arguments, Func<Toy> build, [CallerMemberName] string name = "") =>
        cache.GetOrCreate((name, arguments), _ => BuildSimplified(build));

    /// <summary>
    /// Returns the cached static toy (without joints) for the calling method and its arguments. Builds and caches it on the first call.
    /// Thread-safe.
    /// </summary>
    /// <param name="arguments">All arguments of the calling method that affect the toy: a single value or a tuple.</param>
    /// <param name="name">Name of the toy's scene object.</param>
    /// <param name="size">Uniform scale of the model.</param>
    /// <param name="factory">Name of the calling method. The compiler provides it.</param>
    static Toy GetOrBuildStatic(object? arguments, string name, Action<MeshBuilder> draw, float size = 1,
        [CallerMemberName] string factory = "") => GetOrBuild(arguments, () => FromModel(name, Model.Create(draw), size), factory);

    /// <summary>
    /// Returns the cached static toy (without joints) for the calling method. Builds and caches it on the first call. Thread-safe.
    /// </summary>
    /// <param name="name">Name of the toy's scene object.</param>
    /// <param name="size">Uniform scale of the model.</param>
    /// <param name="factory">Name of the calling method. The compiler provides it.</param>
    static Toy GetOrBuildStatic(string name, Action<MeshBuilder> draw, float size = 1, [CallerMemberName] string factory = "") =>
        GetOrBuildStatic(arguments: null, name, draw, size, factory);

    static Toy BuildSimplified(Func<Toy> build)
    {
        var toy = build();
        if (toy.RiggedModel is not null) ToySimplifier.SimplifyRig(toy.RiggedModel);
        return toy.Model is null ? toy : toy with { Model = ToySimplifier.Simplify(toy.Model) };
    }

    /// <summary>Creates a static toy (without joints).</summary>
    static Toy CreateStaticToy(string name, Action<MeshBuilder> draw, params CollisionShape[] colliders) =>
        new() { Name = name, Model = Model.Create(draw), CollisionShapes = colliders.Length > 0 ? colliders : null };

    Toy WithName(string name) => this with { Name = name };

    /// <summary>Returns a copy of the toy with a different tint. Both toys share the same model.</summary>
    Toy WithColour(Colour colour) => this with { Colour = colour };

    /// <summary>Returns a copy of the toy with additional sockets.</summary>
    Toy WithSockets(params Socket[] sockets) => this with { Sockets = [.. Sockets, .. sockets] };

    /// <summary>Returns a copy of the toy with an additional lamp.</summary>
    /// <param name="radius">Radius of the lamp's glow after dark.</param>
    Toy WithLamp(Vector3 position, float radius) => WithLamps([(position, radius)]);

    Toy WithLamps(IEnumerable<(Vector3 Position, float Radius)> lamps) => this with { Lamps = [.. Lamps, .. lamps] };

    /// <summary>Returns a copy of the toy with additional parts that are toys themselves.</summary>
    Toy WithPieces(IEnumerable<ToyPiece> pieces) => this with { Pieces = [.. Pieces, .. pieces] };
}
