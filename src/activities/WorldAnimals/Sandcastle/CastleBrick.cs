namespace Mobbi.WorldAnimals;

/// <summary>Prefab of a sandcastle brick, one peg deep, with the origin at the centre of its bottom.</summary>
/// <param name="Width">Width, in pegs.</param>
/// <param name="Layers">Height, in layers.</param>
sealed record CastleBrick(string Name, int Width, int Layers, Action<MeshBuilder> Draw) : IPrefab
{
    readonly Model model = Model.Create(Draw);

    /// <summary>X coordinates of the holes in the bottom of the brick, in pegs from its centre. Null for one hole below each peg.</summary>
    public float[]? Holes { get; init; }

    public bool HasPegs { get; init; } = true;

    Sizing IPrefab.Sizing => Sizing.Grid;

    /// <summary>X coordinates of the pegs on top of the brick, in pegs from its centre.</summary>
    float[] PegPositions => [.. Enumerable.Range(0, Width).Select(i => i - (Width - 1) / 2f)];

    void IPrefab.Build(SceneObject sceneObject) => AddBrick<Brick>(sceneObject);

    /// <summary>Turns an object into a sandcastle brick by adding the model, colliders, pegs, holes and seats for characters.</summary>
    public T AddBrick<T>(SceneObject sceneObject) where T : Brick, new()
    {
        sceneObject.Layer = CastleToys.Layer;
        sceneObject.AddRenderer(model);
        sceneObject.Add<OffCameraHandler>();
        var brick = sceneObject.Add<T>();
        AddColliders(brick);
        brick.holes = [.. (Holes ?? PegPositions).Select(x => sceneObject.AddChild("Hole", new(x * Grid.PegSpacing, 0, 0)).Add<Hole>())];
        if (HasPegs) AddPegsAndSeats(brick);
        return brick;
    }

    void AddColliders(Brick brick)
    {
        Vector3 size = new(Width * Grid.PegSpacing - Grid.Gap, Layers * Grid.LayerHeight - Grid.Gap, Grid.PegSpacing - Grid.Gap);
        Vector3 centre = new(0, size.Y / 2, 0);
        brick.physicsCollider = brick.Add<BoxCollider>(box =>
        {
            box.Size = size;
            box.Centre = centre;
        });
        brick.overlapTestBox = brick.Object.AddChild("Room").Add<BoxCollider>(box =>
        {
            box.Size = size * new Vector3(.44f, .4f, .3f);
            box.Centre = centre;
            box.IsTrigger = true;
        });
    }

    void AddPegsAndSeats(Brick brick)
    {
        float top = Layers * Grid.LayerHeight;
        brick.pegs = [.. PegPositions.Select(x => brick.Object.AddChild("Peg", new(x * Grid.PegSpacing, top, 0)).Add<Peg>())];
        // Each seat covers up to two pegs.
        brick.SnapPegs = [.. brick.pegs.Chunk(2).Select(AddSeat)];

        BaseSnapPeg AddSeat(Peg[] coveredPegs)
        {
            float x = coveredPegs.Average(static peg => peg.Transform.LocalPosition.X);
            var seat = brick.Object.AddChild("Spot", new(x, top, 0), new(0, 180, 0)).Add<SnapPegForBuildingSystem>();
            seat.CorrespondingPegs = coveredPegs;
            return seat;
        }
    }
}
