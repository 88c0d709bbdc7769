using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Toybox.Toys;

/// <summary>
/// Prefab of a toy that can be used in any scene: its model, colliders, animations and sockets. The other partial files of this class
/// contain a static method for each toy, such as <c>Toy.Tree()</c>. All toys are built once and cached.
/// </summary>
public sealed partial class Toy : IPrefab
{
    static readonly Cache<object, Toy> cache = new(capacity: 2000);

    public Toy()
    {
    }

    /// <summary>Creates a copy that shares its model with the original.</summary>
    [SetsRequiredMembers]
    Toy(Toy original)
    {
        Name = original.Name;
        Model = original.Model;
        RiggedModel = original.RiggedModel;
        Colour = original.Colour;
        Opacity = original.Opacity;
        Role = original.Role;
        IdleClip = original.IdleClip;
        Controller = original.Controller;
        HasProceduralAnimation = original.HasProceduralAnimation;
        Voice = original.Voice;
        CollisionShapes = original.CollisionShapes;
        Sockets = original.Sockets;
        Lamps = original.Lamps;
        Pieces = original.Pieces;
    }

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

    /// <summary>Sockets of the toy: pegs, seats and other places to which objects can be attached.</summary>
    public IReadOnlyList<Socket> Sockets { get; init; } = [];

    /// <summary>Positions of the toy's lamps, and the radii of their glow after dark.</summary>
    public IReadOnlyList<(Vector3 Position, float Radius)> Lamps { get; init; } = [];

    /// <summary>Detachable parts of the toy, each of which is a toy of its own.</summary>
    public IReadOnlyList<ToyPiece> Pieces { get; init; } = [];

    /// <summary>Bounding box of the toy's model in its rest pose.</summary>
    public Bounds Bounds => Model is null ? RiggedModel!.RestBounds : Model.Bounds ?? Model[DetailLevel.Middle].Bounds;

    public void Build(SceneObject sceneObject)
    {
        var body = AddRenderer(sceneObject);
        AddAnimation(sceneObject);
        foreach (var shape in CollisionShapes ?? CreateDefaultColliders()) shape.AddTo(sceneObject);
        foreach (var socket in Sockets) AddSocket(socket, GetParent(socket.ParentJoint));
        foreach (var (position, radius) in Lamps) AddLamp(position, radius, sceneObject.Transform);
        foreach (var piece in Pieces) AddPiece(piece, GetParent(piece.ParentJoint));

        Transform GetParent(Joint? joint)
        {
            var jointTransform = joint is null ? null : body?[joint.Value];
            return jointTransform ?? sceneObject.Transform;
        }
    }

    /// <summary>Adds the toy's model to an object. Returns the renderer if the toy has joints, or null otherwise.</summary>
    RiggedModelRenderer? AddRenderer(SceneObject sceneObject)
    {
        if (RiggedModel is null)
        {
            var renderer = sceneObject.Add<ModelRenderer>();
            renderer.Model = Model;
            renderer.Colour = Colour;
            renderer.Opacity = Opacity;
            renderer.Role = Role;
            return null;
        }
        var body = sceneObject.Add<RiggedModelRenderer>();
        body.Role = Role;
        body.CreateJoints(RiggedModel);
        return body;
    }

    void AddAnimation(SceneObject sceneObject)
    {
        var controller = Controller ?? (IdleClip is null ? null : ObjectControllers.GetLoopController(IdleClip));
        if (controller is not null) sceneObject.Add<Animator>(animator => animator.Controller = controller);
        if (HasProceduralAnimation) sceneObject.Add<ProceduralAnimation>().Voice = Voice;
    }

    static void AddSocket(Socket socket, Transform parent)
    {
        var place = new SceneObject(socket.Name, parent);
        place.Transform.SetLocalTransform(socket.Position, Angle.Euler(socket.Angles), Vector3.One);
        place.Add<SocketMarker>().Kind = socket.Kind;
    }

    static void AddLamp(Vector3 position, float radius, Transform parent)
    {
        var lamp = new SceneObject(name: "Lamp", parent);
        lamp.Transform.LocalPosition = position;
        lamp.Add<LampHalo>().Radius = radius;
    }

    static void AddPiece(ToyPiece piece, Transform parent)
    {
        var part = new SceneObject(piece.Toy.Name, parent);
        part.Transform.LocalPosition = piece.Position;
        piece.Toy.Build(part);
    }

    CollisionShape[] CreateDefaultColliders() => Role == RenderRole.Backdrop ? [] : [CreateBoundsCollider()];

    CollisionShape CreateBoundsCollider()
    {
        var bounds = Bounds;
        // Exclude roots and foundations below the ground from the bounds.
        if (bounds.Min.Y < 0 && bounds.Max.Y > -bounds.Min.Y) bounds = bounds with { Min = bounds.Min with { Y = 0 } };
        return CollisionShape.Box(bounds.Max - bounds.Min, bounds.Centre);
    }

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
        return toy.Model is null ? toy : new(toy) { Model = ToySimplifier.Simplify(toy.Model) };
    }

    /// <summary>Creates a toy without joints.</summary>
    static Toy CreateStaticToy(string name, Action<MeshBuilder> draw, params CollisionShape[] colliders) =>
        new() { Name = name, Model = Model.Create(draw), CollisionShapes = colliders.Length > 0 ? colliders : null };

    Toy WithName(string name) => new(this) { Name = name };

    /// <summary>Returns a copy of the toy in another colour. Both toys share the model.</summary>
    Toy WithColour(Colour colour) => new(this) { Colour = colour };

    /// <summary>Returns a copy of the toy with further sockets.</summary>
    Toy WithSockets(params Socket[] sockets) => new(this) { Sockets = [.. Sockets, .. sockets] };

    /// <summary>Returns a copy of the toy with a further lamp.</summary>
    /// <param name="radius">Radius of the lamp's glow after dark.</param>
    Toy WithLamp(Vector3 position, float radius) => WithLamps([(position, radius)]);

    Toy WithLamps(IEnumerable<(Vector3 Position, float Radius)> lamps) => new(this) { Lamps = [.. Lamps, .. lamps] };

    /// <summary>Returns a copy of the toy with further detachable parts.</summary>
    Toy WithPieces(IEnumerable<ToyPiece> pieces) => new(this) { Pieces = [.. Pieces, .. pieces] };
}
