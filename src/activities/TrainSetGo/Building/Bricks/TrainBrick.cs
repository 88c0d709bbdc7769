using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>Prefab of a train brick with its seats, colliders and sound. Its copies start inactive.</summary>
sealed record TrainBrick(BrickShape Shape, Colour Colour) : IPrefab
{
    /// <summary>Depth (z) of dragged and loose bricks, well in front of the train.</summary>
    public const float LooseZ = 1;

    /// <summary>Distance of each of a cart's two seats from the middle of the cart, in units.</summary>
    public const float SeatOffset = 1.5f * Grid.PegSpacing;

    const float Depth = 2 * Grid.PegSpacing;

    /// <summary>Creates the prefab of a white brick without seats or sound.</summary>
    /// <param name="places">Pegs from left to right, as described at <see cref="BrickShape"/>.</param>
    public TrainBrick(string name, string places, int layers, Action<MeshBuilder, Vector2> draw)
        : this(new(name, places, layers, draw), Palette.Milk)
    {
    }

    string IPrefab.Name => Number > 0 ? $"Number {Number}" : Shape.Name;

    public IReadOnlyList<Vector3> Seats { get; init; } = [];

    /// <summary>
    /// Whether the seats are inside the brick. A hollow brick is open at the bottom, so that the player can put it over seated figures.
    /// </summary>
    public bool IsHollow { get; init; }

    /// <summary>Name of the sound that is played when the brick is tapped or attached. Empty for none.</summary>
    public string Sound { get; init; } = "";

    /// <summary>Number printed on the brick, from 1 to 5, or 0 for none.</summary>
    public int Number { get; init; }

    /// <summary>Species and scale of the animal on the brick, or null for none.</summary>
    public (string Kind, float Scale)? Animal { get; init; }

    /// <summary>Returns a plain block with one seat on every two pegs.</summary>
    public static TrainBrick CreatePlain(int width, Colour colour) => new(BrickShape.Brick(width), colour)
    {
        Seats = [.. Enumerable.Range(0, width / 2)
            .Select(i => GetTopSeatPosition((2 * i - (width / 2 - 1)) * Grid.PegSpacing, Grid.BrickHeight))],
    };

    /// <summary>Returns the position of a seat on top of a brick. It is at the front edge, so that the rider's legs hang down.</summary>
    public static Vector3 GetTopSeatPosition(float x, float height) => new(x, height, -.42f);

    /// <summary>Adds a seat to a brick or a base plate. Its rider faces the viewer.</summary>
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
        var renderer = AddLook(sceneObject);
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

    /// <summary>Adds the visible part of the brick and returns its renderer.</summary>
    public ModelRenderer AddLook(SceneObject sceneObject)
    {
        var visual = sceneObject.AddChild("Look").WithModel(Shape.Model, Colour);
        if (Animal is var (kind, scale))
        {
            var toy = Toy.Animal(kind);
            new Toy
            {
                Name = toy.Name, RiggedModel = toy.RiggedModel, Controller = toy.Controller, HasProceduralAnimation = true,
                CollisionShapes = [],
            }.Build(visual.AddChild(toy.Name, new(-.1f, CargoBricks.PenFloor, 0), new(0, 125, 0), scale));
        }
        return visual.Require<ModelRenderer>();
    }

    void AddProp(SceneObject sceneObject, ModelRenderer renderer)
    {
        // Length in units to which long bricks are scaled down while they are loose.
        const float MaxLooseLength = 1.2f;

        // Minimum scale of loose bricks.
        const float MinLooseScale = .5f;
        var prop = Number > 0
            ? sceneObject.Add<NumberBrick_MKTR>(brick => brick.number = Number)
            : sceneObject.Add<BrickBuildingProp_MKTR>();
        prop.draggingPlane = new(0, 0, LooseZ);
        prop.looseScale = Math.Clamp(MaxLooseLength / MathF.Max(Shape.Size.X, Shape.Size.Y), MinLooseScale, 1);
        prop.sound = Sound;
        prop.look = renderer.Object;
        prop.disapperParticleSystem = ParticleEffect.Stars.Instantiate(sceneObject.Transform, isActive: false).Require<ParticleSystem>();
        prop.disapperParticleSystem.DestroysObject = true;
        prop.disapperParticleSystem.PlaysOnStart = true;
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

    // Adds the capsule colliders that the cloths of the wash and obstacles over the track hit. A solid brick has one capsule. A hollow
    // brick has a frame around its riders, and a low wall in front of their legs, by which the player can grab the brick.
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
