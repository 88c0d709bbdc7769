namespace Mobbi.TrainSetGo;

/// <summary>
/// Plot of land along the railway line, a third of a section wide: flowers in the foreground, the track, open ground, a landmark, and hills
/// with trees. Its layout is generated once, on any thread, and then reused.
/// </summary>
sealed class LandPlot
{
    public const int Width = 24;
    public const int Count = (int)Railway.LoopLength / Width;

    static readonly Lazy<LandPlot>[] plots = [.. Enumerable.Range(0, Count).Select(static index => new Lazy<LandPlot>(() => new(index)))];

    readonly int index;
    volatile bool hasMeshes;

    LandPlot(int index)
    {
        this.index = index;
        Toys = new PlotLayout(index).Create();
    }

    public IReadOnlyList<PlacedToy> Toys { get; }

    public static float GetCentreX(int index) => (index + .5f) * Width;

    /// <summary>
    /// Returns the plot index at the given x coordinate. It can be out of range beyond the ends of the line; see <see cref="WrapIndex"/>.
    /// </summary>
    public static int GetIndexAt(float x) => (int)MathF.Floor(x / Width);

    /// <summary>Returns the plot with the given index. Indices beyond the ends of the line wrap around.</summary>
    public static LandPlot Get(int index) => plots[WrapIndex(index)].Value;

    /// <summary>Wraps a plot index around the ends of the line, into the range from 0 to <see cref="Count"/> - 1.</summary>
    public static int WrapIndex(int index) => (index % Count + Count) % Count;

    /// <summary>
    /// Prebuilds the meshes of the plot's objects, to avoid a stutter when the plot comes into view. Can be called on any thread.
    /// </summary>
    public void BuildMeshes()
    {
        if (hasMeshes) return;
        foreach (var toy in Toys.Select(static placed => placed.Toy).Distinct())
        {
            foreach (var model in toy.RiggedModel?.Parts.Select(static part => part.Model) ?? [toy.Model!])
            {
                foreach (var level in Enum.GetValues<DetailLevel>()) BuildMesh(model, level);
            }
        }
        hasMeshes = true;

        // The mesh is built when the model first returns it.
        static void BuildMesh(Model model, DetailLevel level) => _ = model[level];
    }

    public SceneObject Instantiate(Transform land)
    {
        var ground = land.Object.AddChild($"Plot {index}");
        foreach (var (toy, position, yaw, size) in Toys)
        {
            var sceneObject = toy.Instantiate(ground.Transform, position, yaw);
            sceneObject.Name = $"{toy.Name} in the land";
            sceneObject.Transform.LocalScale = new(size);
            if (toy.Role != RenderRole.Backdrop) TrainGreeter.MakeResponsive(sceneObject, toy);
        }
        return ground;
    }
}
