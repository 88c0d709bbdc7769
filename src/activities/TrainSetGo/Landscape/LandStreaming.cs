namespace Mobbi.TrainSetGo;

/// <summary>
/// Activates the plots of land in view and deactivates all others. Each plot is placed at the repetition of the line that is nearest to the
/// camera, so that the land continues beyond both ends.
/// </summary>
public sealed class LandStreaming : Component
{
    // Number of plots to load on each side of a station.
    const int StationRange = 2;

    // Number of plots to load on each side of the train, enough for four seconds at top speed.
    const int PreloadRange = 9;

    // Margin in units for objects and shadows that extend beyond their plot.
    const float ViewMargin = 4;

    readonly SceneObject?[] plots = new SceneObject?[Plot.Count];
    int firstVisiblePlot = int.MinValue;

    // Runs after the camera has moved.
    protected override int Order => 200;

    protected override void OnStarted() => UpdateVisiblePlots();

    protected override void OnLateUpdate() => UpdateVisiblePlots();

    // Builds the meshes of nearby plots on a background thread, and then those around the stations, to which the train can teleport.
    // Exceptions are thrown again when a plot is shown.
    static void PreloadPlots(int currentPlot) => Task.Run(() =>
    {
        BuildAround(currentPlot, PreloadRange);
        foreach (int station in Railway.Stations) BuildAround(Plot.IndexAt(Railway.MiddleOf(station)), StationRange);

        static void BuildAround(int middle, int range)
        {
            for (int offset = 0; offset <= range; offset++)
            {
                Plot.Get(middle + offset).BuildMeshes();
                Plot.Get(middle - offset).BuildMeshes();
            }
        }
    });

    void UpdateVisiblePlots()
    {
        if (Camera.Main is not { } camera) return;
        var eye = camera.Transform.Position;
        float halfViewAngle = float.DegreesToRadians(camera.FieldOfView / 2);
        float halfWidth = (Ground.Depth - eye.Z) * MathF.Tan(halfViewAngle) * camera.Aspect + ViewMargin;
        int first = Plot.IndexAt(eye.X - halfWidth);
        int last = Plot.IndexAt(eye.X + halfWidth);
        if (first != firstVisiblePlot) PreloadPlots(Plot.IndexAt(eye.X));
        firstVisiblePlot = first;
        for (int number = first; number < first + Plot.Count; number++)
        {
            bool isVisible = number <= last;
            ref var plot = ref plots[Plot.WrapIndex(number)];
            if (isVisible)
            {
                plot ??= Plot.Get(number).Instantiate(Transform);
                plot.Transform.Position = new(Plot.MiddleOf(number), 0, 0);
            }
            plot?.IsActive = isVisible;
        }
    }
}
