using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>Train brick prefab with seats, colliders and sound. Instances start inactive.</summary>
sealed record TrainBrick(BrickShape Shape, Colour Colour) : IPrefab
{
    /// <summary>Z coordinate of dragged and loose bricks, well in front of the train.</summary>
    public const float LooseBrickZ = 1;

    /// <summary>Distance of a train cart's two seats from the middle of the cart, in units.</summary>
    public const float SeatOffset = 1.5f * Grid.PegSpacing;

    const float Depth = 2 * Grid.PegSpacing;

    /// <summary>Creates a white brick without seats or sound.</summary>
    /// <param name="pegs">Pegs from left to right, in the format of <see cref="BrickShape"/>.</param>
    public TrainBrick(string name, string pegs, int layers, Action<MeshBuilder, Vector2> draw)
        : this(new(name, pegs, layers, draw), Palette.Milk)
    {
    }

    string IPrefab.Name => Number > 0 ? $"Number {Number}" : Shape.Name;

    public IReadOnlyList<Vector3> Seats { get; init; } = [];

    /// <summary>
    /// Whether the seats are inside the brick. A hollow brick is open at the bottom, so that it can be placed over seated figures.
    /// </summary>
    public bool IsHollow { get; init; }

    /// <summary>Name of the sound for tapping or attaching the brick. Empty for the default sounds.</summary>
    public string Sound { get; init; } = "";

    /// <summary>Number printed on the brick, from 1 to 5, or 0 for none.</summary>
    public int Number { get; init; }

    /// <summary>Species and scale of the animal on the brick, or null for none.</summary>
    public (string Kind, float Scale)? Animal { get; init; }

    /// <summary>Creates a plain train brick with a seat on every other peg.</summary>
    /// <param name="width">Width of the brick, in pegs.</param>
    public static TrainBrick CreatePlain(int width, Colour colour)
    {
        int seatCount = width / 2;
        return new(BrickShape.Brick(width), colour) { Seats = [.. Enumerable.Range(0, seatCount).Select(GetSeatPosition)] };

        Vector3 GetSeatPosition(int i) => GetTopSeatPosition((2 * i - (seatCount - 1)) * Grid.PegSpacing, Grid.BrickHeight);
    }

    /// <summary>Returns the position of a seat on top of a brick. It is at the front edge, so that the rider's legs dangle.</summary>
    public static Vector3 GetTopSeatPosition(float x, float height) => new(x, height, -.42f);

    /// <summary>Adds a seat to a brick or base plate. The rider faces the camera.</summary>
    /// <param name="isInside">Whether the seat is inside a hollow brick.</param>
    public static TrainTottleAttachPoint_TSG AddSeat(BuildComponentProp piece, Vector3 position, bool isInside = false) =>
        piece.Object.AddChild("Seat", position, new(0, 180, 0)).Add<TrainTottleAttachPoint_TSG>(seat =>
        {
            seat.shouldTriggerSit = true;
            seat.buildComponentProp = piece;
            seat.snapDistance = BuildAttachPoint_MKTR.ScreenSnapDistance;
            seat.isInside = isInside;
        });

    public TrainBrick WithColour(Colour colour) => this with { Colour = colour };

    public void Build(SceneObject sceneObject)
    {
        sceneObject.IsActive = false;
        var renderer = AddVisual(sceneObject);
        var size = Shape.Size;
        // Only the back wall of a hollow brick has a collider, so that the player can touch the figures inside.
        if (IsHollow) sceneObject.WithBoxCollider(size with { Z = Depth * .2f }, new(0, size.Y / 2, Depth * .4f));
        else sceneObject.WithBoxCollider(size, new(0, size.Y / 2, 0));
        sceneObject.Add<Silhouette>().Corners = GetSideOutline();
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

    // Outline of the brick in side view. A hollow brick has a gap at the bottom for each rider.
    Vector2[] GetSideOutline()
    {
        const float GapHalfWidth = .62f;
        const float RoofThickness = .25f;
        var side = Shape.SideOutline;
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

    void AddProp(SceneObject sceneObject, ModelRenderer renderer)
    {
        // Length in units to which long bricks are scaled down while they are loose.
        const float MaxLooseLength = 1.2f;

        // Minimum scale of loose bricks.
        const float MinLooseScale = .5f;

        float length = MathF.Max(Shape.Size.X, Shape.Size.Y);
        var prop = Number > 0
            ? sceneObject.Add<NumberBrick_MKTR>(brick => brick.number = Number)
            : sceneObject.Add<BrickBuildingProp_MKTR>();
        prop.draggingPlane = new(0, 0, LooseBrickZ);
        prop.looseScale = Math.Clamp(MaxLooseLength / length, MinLooseScale, 1);
        prop.sound = Sound;
        prop.visual = renderer.Object;
        var stars = ParticleEffect.Stars.Instantiate(sceneObject.Transform, isActive: false).Require<ParticleSystem>();
        stars.DestroysObject = true;
        stars.PlaysOnStart = true;
        prop.disapperParticleSystem = stars;
    }

    // Adds the capsule colliders that the cloths of the wash and obstacles over the track hit.
    List<CapsuleCollider> AddCapsules(SceneObject sceneObject) =>
        IsHollow ? AddFrameCapsules(sceneObject) : [AddSolidCapsule(sceneObject)];

    // Adds capsule colliders for a hollow brick: a frame around the riders, and a low wall in front of their legs, by which the player can
    // grab the brick.
    List<CapsuleCollider> AddFrameCapsules(SceneObject sceneObject)
    {
        const float FrameRadius = .2f;
        const float WallRadius = .42f;
        float sideOffset = Shape.Size.X / 2 - FrameRadius;
        return
        [
            AddHorizontalCapsule(sceneObject, y: Shape.Size.Y - FrameRadius, z: 0, FrameRadius),
            AddHorizontalCapsule(sceneObject, y: WallRadius, z: WallRadius - 1, WallRadius),
            AddVerticalCapsule(sceneObject, -sideOffset, FrameRadius),
            AddVerticalCapsule(sceneObject, sideOffset, FrameRadius),
        ];
    }

    CapsuleCollider AddHorizontalCapsule(SceneObject sceneObject, float y, float z, float radius) =>
        AddCapsule(sceneObject, new(0, y, z), radius, Shape.Size.X, roll: 90);

    static CapsuleCollider AddCapsule(SceneObject sceneObject, Vector3 position, float radius, float length, float roll) =>
        sceneObject.AddChild("Cloth rod", position, new(0, 0, roll)).Add<CapsuleCollider>(capsule =>
        {
            capsule.Radius = radius;
            capsule.Height = length;
        });

    CapsuleCollider AddVerticalCapsule(SceneObject sceneObject, float x, float radius) =>
        AddCapsule(sceneObject, new(x, Shape.Size.Y / 2, 0), radius, Shape.Size.Y, roll: 0);

    CapsuleCollider AddSolidCapsule(SceneObject sceneObject)
    {
        float width = Shape.Size.X;
        float height = Shape.Size.Y;
        float radius = MathF.Min(MathF.Min(width, height), Depth) / 2;
        return width > height
            ? AddHorizontalCapsule(sceneObject, y: height - radius, z: 0, radius)
            : AddVerticalCapsule(sceneObject, x: 0, radius);
    }

    /// <summary>Adds the visible part of the brick, and returns its renderer.</summary>
    public ModelRenderer AddVisual(SceneObject sceneObject)
    {
        var visual = sceneObject.AddChild("Look").WithModel(Shape.Model, Colour);
        if (Animal is { } animal) AddAnimal(visual, animal.Kind, animal.Scale);
        return visual.Require<ModelRenderer>();
    }

    // Adds the animal on the brick, without a collider, so that it cannot be touched apart from its brick.
    static void AddAnimal(SceneObject visual, string kind, float scale)
    {
        var animal = CopyWithoutColliders(Toy.Animal(kind));
        animal.Build(visual.AddChild(animal.Name, new(-.1f, CargoBricks.PenFloor, 0), new(0, 125, 0), scale));
    }

    static Toy CopyWithoutColliders(Toy animal) => new()
    {
        Name = animal.Name,
        RiggedModel = animal.RiggedModel,
        Controller = animal.Controller,
        HasProceduralAnimation = true,
        CollisionShapes = [],
    };
}
