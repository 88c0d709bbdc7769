namespace Toybox.Toys;

/// <summary>
/// A toy that can stand in any scene: what it looks like, where it can be touched, and where others sit, hold and plug. The shop has a
/// shelf a kind, see the files beside this one; each toy is one call, built once and shared by all its copies.
/// </summary>
public sealed partial class Toy : IPrefab
{
    static readonly Cache<object, Toy> cache = new(room: 2000);

    Model? model;

    public required string Name { get; init; }

    /// <summary>What it looks like, if it has no joints.</summary>
    public Model? Model { get => model; init => model = value; }

    /// <summary>What it looks like, if something on it moves.</summary>
    public RiggedModel? Puppet { get; init; }

    /// <summary>Taken by all parts of the model that are painted in its tint.</summary>
    public Colour Colour { get; init; } = Palette.Milk;

    public float Opacity { get; init; } = 1;

    public RenderRole Role { get; init; }

    /// <summary>What it does when nobody asks for anything else.</summary>
    public Clip? IdleClip { get; init; }

    /// <summary>What it can do, if that is more.</summary>
    public AnimatorController? Controller { get; init; }

    /// <summary>Blinks and looks around; its hair, ears and tail trail.</summary>
    public bool HasProceduralAnimation { get; init; }

    /// <summary>People and animals have one.</summary>
    public Voice? Voice { get; init; }

    /// <summary>Where it is touched. Toys get the box around their model unless this says otherwise; backdrops get none.</summary>
    public IReadOnlyList<CollisionShape>? CollisionShapes { get; init; }

    /// <summary>Pegs, seats and holds.</summary>
    public IReadOnlyList<Socket> Sockets { get; init; } = [];

    /// <summary>Where its lamps shine into the air after dark, and how wide.</summary>
    public IReadOnlyList<(Vector3 At, float Radius)> Lamps { get; init; } = [];

    public IReadOnlyList<Piece> Pieces { get; init; } = [];

    /// <summary>The box around it as it stands.</summary>
    public Bounds Bounds => Model?.Bounds ?? Model?[DetailLevel.Middle].Bounds ?? Puppet!.RestBounds;

    public void Build(SceneObject sceneObject)
    {
        RiggedModelRenderer? body = null;
        if (Puppet is not null)
        {
            body = sceneObject.Add<RiggedModelRenderer>();
            body.Role = Role;
            body.CreateJoints(Puppet);
        }
        else
        {
            var renderer = sceneObject.Add<ModelRenderer>();
            (renderer.Model, renderer.Colour, renderer.Opacity, renderer.Role) = (Model, Colour, Opacity, Role);
        }
        if ((Controller ?? (IdleClip is null ? null : ThingMoves.Looping(IdleClip))) is { } moves)
            sceneObject.Add<Animator>(animator => animator.Controller = moves);
        if (HasProceduralAnimation) sceneObject.Add<ProceduralAnimation>().Voice = Voice;
        foreach (var solid in CollisionShapes ?? (Role == RenderRole.Backdrop ? [] : [BoundsCollider()])) solid.AddTo(sceneObject);
        foreach (var spot in Sockets)
        {
            var place = new SceneObject(spot.Name, On(spot.ParentJoint));
            place.Transform.SetLocal(spot.Position, Angle.Euler(spot.Angles), Vector3.One);
            place.Add<SocketMarker>().Kind = spot.Kind;
        }
        foreach (var (position, radius) in Lamps)
        {
            var shine = new SceneObject("Lamp", sceneObject.Transform);
            shine.Transform.LocalPosition = position;
            shine.Add<Halo>().Radius = radius;
        }
        foreach (var piece in Pieces)
        {
            var part = new SceneObject(piece.Toy.Name, On(piece.ParentJoint));
            part.Transform.LocalPosition = piece.Position;
            piece.Toy.Build(part);
        }

        Transform On(Joint? joint) => joint is { } known ? body?[known] ?? sceneObject.Transform : sceneObject.Transform;
    }

    /// <summary>Builds a toy for the first one who asks, on any thread, and gives the same to all others.</summary>
    /// <param name="key">The call with all its options.</param>
    static Toy Once(object key, Func<Toy> build) => cache.Get(key, _ =>
    {
        var toy = build();
        toy.model = toy.model is null ? null : ToySimplifier.Simplify(toy.model);
        if (toy.Puppet is not null) ToySimplifier.Simplify(toy.Puppet);
        return toy;
    });

    /// <summary>A toy without joints.</summary>
    static Toy StaticToy(string name, Action<MeshBuilder> draw, params CollisionShape[] solids) =>
        new() { Name = name, Model = Model.Create(draw), CollisionShapes = solids.Length > 0 ? solids : null };

    Toy WithName(string name) => CopyWith(name);

    Toy With(params Socket[] spots) => CopyWith(spots: [.. Sockets, .. spots]);

    Toy WithPieces(IEnumerable<Piece> pieces) => CopyWith(pieces: [.. Pieces, .. pieces]);

    Toy WithLamps(params (Vector3 At, float Radius)[] lamps) => CopyWith(lamps: [.. Lamps, .. lamps]);

    /// <summary>Another copy of the shape, in a colour of its own.</summary>
    Toy In(Colour colour) => CopyWith(colour: colour);

    Toy CopyWith(string? name = null, IReadOnlyList<Socket>? spots = null, IReadOnlyList<(Vector3, float)>? lamps = null,
        IReadOnlyList<Piece>? pieces = null, Colour? colour = null) => new()
    {
        Name = name ?? Name, Model = Model, Puppet = Puppet, Colour = colour ?? Colour, Opacity = Opacity, Role = Role, IdleClip = IdleClip,
        Controller = Controller, HasProceduralAnimation = HasProceduralAnimation, Voice = Voice, CollisionShapes = CollisionShapes,
        Sockets = spots ?? Sockets, Lamps = lamps ?? Lamps, Pieces = pieces ?? Pieces,
    };

    CollisionShape BoundsCollider()
    {
        var bounds = Bounds;
        // Roots and foundations reach below the ground, but nobody bumps into them there.
        if (bounds.Min.Y < 0 && bounds.Max.Y > -bounds.Min.Y) bounds = bounds with { Min = bounds.Min with { Y = 0 } };
        return CollisionShape.Box(bounds.Max - bounds.Min, bounds.Centre);
    }
}
