namespace Mobbi.TrainSetGo;

/// <summary>
/// A brick for the train, with all that building, riding and washing ask of it. It is asleep until somebody wakes or copies it.
/// </summary>
sealed record TrainBrick(BrickShape Shape, Colour Colour) : IDesign
{
    /// <summary>How deep in the picture fingers carry bricks, and where those lie that have been let go: well before the train.</summary>
    public const float LooseAt = 1;

    const float Deep = 2 * Grid.Pitch;

    string IDesign.Name => Number > 0 ? $"Number {Number}" : Shape.Name;

    public IReadOnlyList<Vector3> Seats { get; init; } = [];

    /// <summary>Its seats are inside. It is open below them, so that it can be put over somebody.</summary>
    public bool IsHollow { get; init; }

    /// <summary>What it says when it is tapped or built in.</summary>
    public string Sound { get; init; } = "";

    /// <summary>The number on it, if it has one.</summary>
    public int Number { get; init; }

    /// <summary>Who stands on it, and how large.</summary>
    public (string Kind, float Scale)? Animal { get; init; }

    public void Furnish(SceneObject thing)
    {
        // Bricks that lie about shrink to this length, but to no less than this share of their own.
        const float Handy = 1.2f, Smallest = .5f;
        thing.IsActive = false;
        var look = Show(thing);
        var size = Shape.Size;
        // Fingers find those who sit inside before they find its back wall.
        if (IsHollow) thing.Boxed(size with { Z = Deep * .2f }, new(0, size.Y / 2, Deep * .4f));
        else thing.Boxed(size, new(0, size.Y / 2, 0));
        thing.With<Silhouette>().Corners = Outline();
        var prop = Number > 0 ? thing.With<NumberBrick_MKTR>(brick => brick.number = Number) : thing.With<BrickBuildingProp_MKTR>();
        prop.draggingPlane = new(0, 0, LooseAt);
        prop.lyingScale = Math.Clamp(Handy / MathF.Max(size.X, size.Y), Smallest, 1);
        thing.With<BuildComponentProp_MKTR>(piece =>
        {
            piece.baseTypeID = BrickPlaces.KindOf(Shape);
            piece.attachPointVariations = thing.AddPlaces(Shape, letsStickOut: true);
            piece.dirtMeshRenderer = piece.visibilityRenderer = look;
            piece.tottleAttachPoints = [.. Seats.Select(at => piece.AddSeat(at, IsHollow))];
            piece.clothColliders = [.. Rods().Select(rod => Capsule(thing, rod.From, rod.To, rod.Radius))];
        });
        thing.With<BrickVoice>(voice =>
        {
            voice.sound = Sound;
            voice.look = look.Object;
            voice.animal = look.Object.GetBelow<Animator>(true);
        });
    }

    /// <summary>Only what it looks like.</summary>
    public ModelRenderer Show(SceneObject thing)
    {
        var look = thing.Child("Look").Showing(Shape.Model, Colour);
        if (Animal is var (kind, scale))
        {
            var toy = Toy.Animal(kind);
            new Toy { Name = toy.Name, Puppet = toy.Puppet, Moves = toy.Moves, IsAlive = true, Solids = [] }
                .Furnish(look.Child(toy.Name, new(-.1f, CargoShapes.PenFloor, 0), new(0, 125, 0), scale));
        }
        return look.The<ModelRenderer>();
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

    // What cloths and overhangs feel of it: one rod that fills it, or a frame around those who sit inside and a wall before their legs.
    (Vector3 From, Vector3 To, float Radius)[] Rods()
    {
        const float Frame = .2f, Wall = .42f;
        float half = Shape.Size.X / 2, top = Shape.Size.Y, radius = IsHollow ? Frame : MathF.Min(MathF.Min(half, top / 2), Deep / 2);
        float aside = half - radius, high = top - radius;
        if (!IsHollow) return [2 * half > top ? Lying(high, 0, radius) : Upright(0)];
        return [Lying(high, 0, radius), Upright(-aside), Upright(aside), Lying(Wall, Wall - 1, Wall)];

        (Vector3, Vector3, float) Lying(float y, float z, float round) => (new(round - half, y, z), new(half - round, y, z), round);

        (Vector3, Vector3, float) Upright(float x) => (new(x, radius, 0), new(x, high, 0), radius);
    }

    static CapsuleCollider Capsule(SceneObject thing, Vector3 from, Vector3 to, float radius)
    {
        var rod = thing.Child("Cloth rod", (from + to) / 2, new(0, 0, from.X == to.X ? 0 : 90)).With<CapsuleCollider>();
        rod.Radius = radius;
        rod.Height = Vector3.Distance(from, to) + 2 * radius;
        return rod;
    }
}
