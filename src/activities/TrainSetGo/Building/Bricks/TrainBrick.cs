using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>Prefab of a train brick, with its seats, its colliders and its sound. New bricks are inactive.</summary>
sealed record TrainBrick(BrickShape Shape, Colour Colour) : IPrefab
{
    /// <summary>Depth (z) at which bricks are dragged and lie loose, well in front of the train.</summary>
    public const float LooseZ = 1;

    /// <summary>Distance of the two seats of a cart from its middle, in units.</summary>
    public const float SeatOffset = 1.5f * Grid.PegSpacing;

    const float Depth = 2 * Grid.PegSpacing;

    /// <summary>Creates a white brick without seats and sound.</summary>
    /// <param name="places">Pegs from left to right, as described at <see cref="BrickShape"/>.</param>
    public TrainBrick(string name, string places, int layers, Action<MeshBuilder, Vector2> draw)
        : this(new(name, places, layers, draw), Palette.Milk)
    {
    }

    string IPrefab.Name => Number > 0 ? $"Number {Number}" : Shape.Name;

    public IReadOnlyList<Vector3> Seats { get; init; } = [];

    /// <summary>Whether the seats are inside the brick. It is open below them, so that it can be put over seated figures.</summary>
    public bool IsHollow { get; init; }

    /// <summary>Name of the sound that is played when the brick is tapped or attached. Empty if it has none of its own.</summary>
    public string Sound { get; init; } = "";

    /// <summary>Number on the brick, or 0.</summary>
    public int Number { get; init; }

    /// <summary>Kind and scale of the animal on the brick, or null.</summary>
    public (string Kind, float Scale)? Animal { get; init; }

    /// <summary>Returns a plain block with a seat on each pair of pegs.</summary>
    public static TrainBrick CreatePlain(int width, Colour colour) => new(BrickShape.Block(width), colour)
    {
        Seats = [.. Enumerable.Range(0, width / 2).Select(i => SeatOnTop((2 * i - (width / 2 - 1)) * Grid.PegSpacing, Grid.Brick))],
    };

    /// <summary>Returns the position of a seat on top of pegs. A rider's legs hang down in front.</summary>
    public static Vector3 SeatOnTop(float x, float height) => new(x, height, -.42f);

    /// <summary>Adds a seat to a piece. Riders face the viewer.</summary>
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
        sceneObject.IsActive = false;
        var renderer = Show(sceneObject);
        var size = Shape.Size;
        // The collider of a hollow brick is its back wall, so that the player can touch the figures inside.
        if (IsHollow) sceneObject.WithBox(size with { Z = Depth * .2f }, new(0, size.Y / 2, Depth * .4f));
        else sceneObject.WithBox(size, new(0, size.Y / 2, 0));
        sceneObject.Add<Silhouette>().Corners = Outline();
        AddProp(sceneObject, renderer);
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

    /// <summary>Adds the visible part of the brick and returns its renderer.</summary>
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

    void AddProp(SceneObject sceneObject, ModelRenderer renderer)
    {
        // Loose bricks are scaled down to this length, in units, but not below this scale.
        const float MaxLooseLength = 1.2f;
        const float MinLooseScale = .5f;
        var prop = Number > 0
            ? sceneObject.Add<NumberBrick_MKTR>(brick => brick.number = Number)
            : sceneObject.Add<BrickBuildingProp_MKTR>();
        prop.draggingPlane = new(0, 0, LooseZ);
        prop.looseScale = Math.Clamp(MaxLooseLength / MathF.Max(Shape.Size.X, Shape.Size.Y), MinLooseScale, 1);
        prop.sound = Sound;
        prop.look = renderer.Object;
        prop.disapperParticleSystem = ParticleEffect.Stars.Instantiate(sceneObject.Transform, isActive: false).Require<ParticleSystem>();
        prop.disapperParticleSystem.RemovesItself = true;
        prop.disapperParticleSystem.PlaysOnStart = true;
    }

    // The side of the brick. A hollow one has a gap for each rider at the bottom.
    Vector2[] Outline()
    {
        const float GapHalfWidth = .62f;
        const float RoofThickness = .25f;
        var side = Shape.Side;
        if (!IsHollow) return side;
        float bottom = side[0].Y;
        float top = Shape.Size.Y - RoofThickness;
        var gaps = Seats.OrderBy(static seat => seat.X).SelectMany(seat => new Vector2[]
        {
            new(seat.X - GapHalfWidth, bottom), new(seat.X - GapHalfWidth, top),
            new(seat.X + GapHalfWidth, top), new(seat.X + GapHalfWidth, bottom),
        });
        return [.. side, .. gaps];
    }

    // Colliders for cloths and overhangs: one that fills the brick, or a frame around the riders inside. A low wall in front of their legs
    // lets the player grab a hollow brick.
    List<CapsuleCollider> AddCapsules(SceneObject sceneObject)
    {
        const float FrameRadius = .2f;
        const float WallRadius = .42f;
        float width = Shape.Size.X;
        float height = Shape.Size.Y;
        float radius = IsHollow ? FrameRadius : MathF.Min(MathF.Min(width, height), Depth) / 2;
        if (!IsHollow) return [width > height ? AddHorizontal(height - radius, 0, radius) : AddVertical(0)];
        float sideOffset = width / 2 - radius;
        return
        [
            AddHorizontal(height - radius, 0, radius), AddHorizontal(WallRadius, WallRadius - 1, WallRadius),
            AddVertical(-sideOffset), AddVertical(sideOffset),
        ];

        CapsuleCollider AddHorizontal(float y, float z, float thickness) => AddCapsule(new(0, y, z), thickness, width, roll: 90);

        CapsuleCollider AddVertical(float x) => AddCapsule(new(x, height / 2, 0), radius, height, roll: 0);

        CapsuleCollider AddCapsule(Vector3 position, float thickness, float length, float roll) =>
            sceneObject.AddChild("Cloth rod", position, new(0, 0, roll)).Add<CapsuleCollider>(capsule =>
            {
                capsule.Radius = thickness;
                capsule.Height = length;
            });
    }
}
