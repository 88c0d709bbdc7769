using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>
/// A brick for the train, with all that building, riding and washing ask of it. It is asleep until somebody wakes or copies it.
/// </summary>
sealed record TrainBrick(BrickShape Shape, Colour Colour) : IPrefab
{
    /// <summary>How deep in the picture fingers carry bricks, and where those lie that have been let go: well before the train.</summary>
    public const float LooseZ = 1;

    /// <summary>How far from the middle of a cart its two seats lie, whatever carries them.</summary>
    public const float SeatOffset = 1.5f * Grid.PegSpacing;

    const float Depth = 2 * Grid.PegSpacing;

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
    public static TrainBrick CreatePlain(int width, Colour colour) => new(BrickShape.Block(width), colour)
    {
        Seats = [.. Enumerable.Range(0, width / 2).Select(i => SeatOnTop((2 * i - (width / 2 - 1)) * Grid.PegSpacing, Grid.Brick))],
    };

    /// <summary>A seat on pegs. Who sits there lets the legs hang down in front.</summary>
    public static Vector3 SeatOnTop(float x, float height) => new(x, height, -.42f);

    /// <summary>Whoever sits there looks at the child.</summary>
    public static TrainTottleAttachPoint_TSG AddSeat(BuildComponentProp piece, Vector3 position, bool isInside = false) =>
        piece.Object.AddChild("Seat", position, new(0, 180, 0)).Add<TrainTottleAttachPoint_TSG>(seat =>
        {
            seat.shouldTriggerSit = true;
            seat.buildComponentProp = piece;
            seat.snapDistance = BuildAttachPoint_MKTR.ScreenSnapDistance;
            seat.isInside = isInside;
        });

    public TrainBrick In(Colour colour) => this with { Colour = colour };

    public void Build(SceneObject sceneObject)
    {
        // Bricks that lie about shrink to this length, but to no less than this share of their own.
        const float Handy = 1.2f, Smallest = .5f;
        sceneObject.IsActive = false;
        var renderer = Show(sceneObject);
        var size = Shape.Size;
        // Fingers find those who sit inside before they find its back wall.
        if (IsHollow) sceneObject.WithBox(size with { Z = Depth * .2f }, new(0, size.Y / 2, Depth * .4f));
        else sceneObject.WithBox(size, new(0, size.Y / 2, 0));
        sceneObject.Add<Silhouette>().Corners = Outline();
        var prop = Number > 0
            ? sceneObject.Add<NumberBrick_MKTR>(brick => brick.number = Number) : sceneObject.Add<BrickBuildingProp_MKTR>();
        prop.draggingPlane = new(0, 0, LooseZ);
        prop.looseScale = Math.Clamp(Handy / MathF.Max(size.X, size.Y), Smallest, 1);
        prop.sound = Sound;
        prop.look = renderer.Object;
        prop.disapperParticleSystem = ParticleEffect.Stars.Instantiate(sceneObject.Transform, isActive: false).Require<ParticleSystem>();
        prop.disapperParticleSystem.RemovesItself = true;
        prop.disapperParticleSystem.PlaysOnStart = true;
        sceneObject.Add<BuildComponentProp_MKTR>(piece =>
        {
            piece.baseTypeID = Shape.GetBaseType();
            piece.attachPointVariations = sceneObject.AddAttachPoints<BuildAttachPoint_MKTR>(Shape);
            piece.dirtMeshRenderer = renderer;
            piece.visibilityRenderer = renderer;
            piece.tottleAttachPoints = [.. Seats.Select(position => AddSeat(piece, position, IsHollow))];
            piece.clothColliders = AddCapsules(sceneObject);
        });
    }

    /// <summary>Only what it looks like.</summary>
    public ModelRenderer Show(SceneObject sceneObject)
    {
        var visual = sceneObject.AddChild("Look").WithModel(Shape.Model, Colour);
        if (Animal is var (kind, scale))
        {
            var toy = Toy.Animal(kind);
            new Toy
            {
                Name = toy.Name, Puppet = toy.Puppet, Controller = toy.Controller, HasProceduralAnimation = true, CollisionShapes = [],
            }.Build(visual.AddChild(toy.Name, new(-.1f, CargoBricks.PenFloor, 0), new(0, 125, 0), scale));
        }
        return visual.Require<ModelRenderer>();
    }

    Vector2[] Outline()
    {
        const float Room = .62f, Beam = .25f;
        var walls = Shape.Side;
        if (!IsHollow) return walls;
        float low = walls[0].Y;
        float height = Shape.Size.Y - Beam;
        return [.. walls, .. Seats.OrderBy(static seat => seat.X).SelectMany(seat =>
            new Vector2[] { new(seat.X - Room, low), new(seat.X - Room, height), new(seat.X + Room, height), new(seat.X + Room, low) })];
    }

    // What cloths and overhangs feel of it: one rod that fills it, or a frame around those who sit inside. Before their legs is a wall, by
    // which fingers take it.
    List<CapsuleCollider> AddCapsules(SceneObject sceneObject)
    {
        const float Frame = .2f, Wall = .42f;
        float width = Shape.Size.X;
        float height = Shape.Size.Y;
        float radius = IsHollow ? Frame : MathF.Min(MathF.Min(width, height), Depth) / 2;
        float sideOffset = width / 2 - radius;
        if (!IsHollow) return [width > height ? Lying(height - radius, 0, radius) : Upright(0)];
        return [Lying(height - radius, 0, radius), Lying(Wall, Wall - 1, Wall), Upright(-sideOffset), Upright(sideOffset)];

        CapsuleCollider Lying(float y, float z, float round) => Rod(new(0, y, z), round, width, roll: 90);

        CapsuleCollider Upright(float x) => Rod(new(x, height / 2, 0), radius, height, roll: 0);

        CapsuleCollider Rod(Vector3 position, float round, float length, float roll) =>
            sceneObject.AddChild("Cloth rod", position,
            new(0, 0, roll)).Add<CapsuleCollider>(rod => (rod.Radius, rod.Height) = (round, length));
    }
}
