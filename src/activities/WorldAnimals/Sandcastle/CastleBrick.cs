namespace Mobbi.WorldAnimals;

/// <summary>A kind of brick for sandcastles, one peg deep. It stands on the middle of its underside.</summary>
/// <param name="Width">In pegs.</param>
/// <param name="Layers">Its height.</param>
sealed record CastleBrick(string Name, int Width, int Layers, Action<MeshBuilder> Draw) : IPrefab
{
    readonly Model model = Model.Create(Draw);

    /// <summary>Where others fit below it, in pegs from the middle; none means everywhere.</summary>
    public float[]? Holes { get; init; }

    public bool HasPegs { get; init; } = true;

    Sizing IPrefab.Sizing => Sizing.Grid;

    float[] StandingPlaces => [.. Enumerable.Range(0, Width).Select(i => i - (Width - 1) / 2f)];

    void IPrefab.Build(SceneObject sceneObject) => AddBrick<Brick>(sceneObject);

    /// <summary>Gives an object its look, its pegs and holes, and the spots where figures stand.</summary>
    public T AddBrick<T>(SceneObject sceneObject) where T : Brick, new()
    {
        Vector3 size = new(Width * Grid.PegSpacing - Grid.Gap, Layers * Grid.Layer - Grid.Gap, Grid.PegSpacing - Grid.Gap);
        float top = Layers * Grid.Layer;
        sceneObject.Layer = CastleToys.Layer;
        sceneObject.AddRenderer(model);
        sceneObject.Add<OffCameraHandler>();
        var brick = sceneObject.Add<T>();
        brick.physicsCollider = sceneObject.Add<BoxCollider>(box =>
        {
            box.Size = size;
            box.Centre = new(0, size.Y / 2, 0);
        });
        brick.overlapTestBox = sceneObject.AddChild("Room").Add<BoxCollider>(box =>
        {
            box.Size = size * new Vector3(.44f, .4f, .3f);
            box.Centre = new(0, size.Y / 2, 0);
            box.IsTrigger = true;
        });
        brick.holes = [.. (Holes ?? StandingPlaces).Select(x => sceneObject.AddChild("Hole", new(x * Grid.PegSpacing, 0, 0)).Add<Hole>())];
        if (!HasPegs) return brick;
        brick.pegs = [.. StandingPlaces.Select(x => sceneObject.AddChild("Peg", new(x * Grid.PegSpacing, top, 0)).Add<Peg>())];
        brick.SnapPegs = [.. brick.pegs.Chunk(2).Select(covered =>
        {
            float x = covered.Average(static peg => peg.Transform.LocalPosition.X);
            var spot = sceneObject.AddChild("Spot", new(x, top, 0), new(0, 180, 0)).Add<SnapPegForBuildingSystem>();
            spot.CorrespondingPegs = covered;
            return (BaseSnapPeg)spot;
        })];
        return brick;
    }
}
