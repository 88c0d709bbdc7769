using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>
/// A brick for the train, with all that building, riding and washing ask of it. It is asleep until somebody wakes or copies it.
/// </summary>
sealed record TrainBrick(BrickShape Shape, Colour Colour) : IPrefab
{
    /// <summary>How deep in the picture fingers carry bricks, and where those lie that have been let go: well before the train.</summary>
    public const float LooseAt = 1;

    /// <summary>How far from the middle of a cart its two seats lie, whatever carries them.</summary>
    public const float SeatAside = 1.5f * Grid.Pitch;

    const float Deep = 2 * Grid.Pitch;

    /// <param name="places">From left to right, as a <see cref="BrickShape"/> has them.</param>
    public TrainBrick(string name, string places, int layers, Action<MeshBuilder, Vector2> draw)
        : this(new(name, places, layers, draw), Palette.Milk)
    {
    }

    string IPrefab.Name => Number > 0 ? $"Number {Number}" : Shape.Name;

    public IReadOnlyList<Vector3> Seats { get; init; } = [];

    /// <summary>Its seats are inside. It is open below them, so that it can be put over somebody.</summary>
    public bool IsHollow { get; init; }

    /// <summary>What it says when it is tapped or built in.</summary>
    public string Sound { get; init; } = "";

    /// <summary>The number on it, if it has one.</summary>
    public int Number { get; init; }

    /// <summary>Who stands on it, and how large.</summary>
    public (string Kind, float Scale)? Animal { get; init; }

    /// <summary>Somebody can sit on each pair of its pegs.</summary>
    public static TrainBrick Plain(int wide, Colour colour) => new(BrickShape.Block(wide), colour)
    {
        Seats = [.. Enumerable.Range(0, wide / 2).Select(i => OnTop((2 * i - (wide / 2 - 1)) * Grid.Pitch, Grid.Brick))],
    };

    /// <summary>A seat on pegs. Who sits there lets the legs hang down in front.</summary>
    public static Vector3 OnTop(float x, float high) => new(x, high, -.42f);

    /// <summary>Whoever sits there looks at the child.</summary>
    public static TrainTottleAttachPoint_TSG AddSeat(BuildComponentProp piece, Vector3 at, bool isInside = false) =>
        piece.Object.AddChild("Seat", at, new(0, 180, 0)).Add<TrainTottleAttachPoint_TSG>(seat =>
        {
            seat.shouldTriggerSit = true;
            seat.buildComponentProp = piece;
            seat.snapDistance = BuildAttachPoint_MKTR.Reach;
            seat.isInside = isInside;
        });

    public TrainBrick In(Colour colour) => this with { Colour = colour };

    public void Build(SceneObject thing)
    {
        // Bricks that lie about shrink to this length, but to no less than this share of their own.
        const float Handy = 1.2f, Smallest = .5f;
        thing.IsActive = false;
        var look = Show(thing);
        var size = Shape.Size;
        // Fingers find those who sit inside before they find its back wall.
        if (IsHollow) thing.WithBox(size with { Z = Deep * .2f }, new(0, size.Y / 2, Deep * .4f));
        else thing.WithBox(size, new(0, size.Y / 2, 0));
        thing.Add<Silhouette>().Corners = Outline();
        var prop = Number > 0 ? thing.Add<NumberBrick_MKTR>(brick => brick.number = Number) : thing.Add<BrickBuildingProp_MKTR>();
        prop.draggingPlane = new(0, 0, LooseAt);
        prop.lyingScale = Math.Clamp(Handy / MathF.Max(size.X, size.Y), Smallest, 1);
        prop.sound = Sound;
        prop.look = look.Object;
        prop.disapperParticleSystem = ParticleEffect.Stars.Instantiate(thing.Transform, isActive: false).Require<ParticleSystem>();
        prop.disapperParticleSystem.PlaysOnStart = prop.disapperParticleSystem.RemovesItself = true;
        thing.Add<BuildComponentProp_MKTR>(piece =>
        {
            piece.baseTypeID = Shape.Kind();
            piece.attachPointVariations = thing.Places<BuildAttachPoint_MKTR>(Shape);
            piece.dirtMeshRenderer = piece.visibilityRenderer = look;
            piece.tottleAttachPoints = [.. Seats.Select(at => AddSeat(piece, at, IsHollow))];
            piece.clothColliders = AddRods(thing);
        });
    }

    /// <summary>Only what it looks like.</summary>
    public ModelRenderer Show(SceneObject thing)
    {
        var look = thing.AddChild("Look").WithModel(Shape.Model, Colour);
        if (Animal is var (kind, scale))
        {
            var toy = Toy.Animal(kind);
            new Toy
            {
                Name = toy.Name, Puppet = toy.Puppet, Controller = toy.Controller, HasProceduralAnimation = true, CollisionShapes = [],
            }.Build(look.AddChild(toy.Name, new(-.1f, CargoBricks.PenFloor, 0), new(0, 125, 0), scale));
        }
        return look.Require<ModelRenderer>();
    }

    Vector2[] Outline()
    {
        const float Room = .62f, Beam = .25f;
        var walls = Shape.Side;
        if (!IsHollow) return walls;
        float low = walls[0].Y, high = Shape.Size.Y - Beam;
        return [.. walls, .. Seats.OrderBy(static seat => seat.X).SelectMany(seat =>
            new Vector2[] { new(seat.X - Room, low), new(seat.X - Room, high), new(seat.X + Room, high), new(seat.X + Room, low) })];
    }

    // What cloths and overhangs feel of it: one rod that fills it, or a frame around those who sit inside. Before their legs is a wall, by
    // which fingers take it.
    List<CapsuleCollider> AddRods(SceneObject thing)
    {
        const float Frame = .2f, Wall = .42f;
        float wide = Shape.Size.X, high = Shape.Size.Y, radius = IsHollow ? Frame : MathF.Min(MathF.Min(wide, high), Deep) / 2,
            aside = wide / 2 - radius;
        if (!IsHollow) return [wide > high ? Lying(high - radius, 0, radius) : Upright(0)];
        return [Lying(high - radius, 0, radius), Lying(Wall, Wall - 1, Wall), Upright(-aside), Upright(aside)];

        CapsuleCollider Lying(float y, float z, float round) => Rod(new(0, y, z), round, wide, roll: 90);

        CapsuleCollider Upright(float x) => Rod(new(x, high / 2, 0), radius, high, roll: 0);

        CapsuleCollider Rod(Vector3 at, float round, float length, float roll) =>
            thing.AddChild("Cloth rod", at, new(0, 0, roll)).Add<CapsuleCollider>(rod => (rod.Radius, rod.Height) = (round, length));
    }
}
