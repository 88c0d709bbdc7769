namespace Mobbi.TrainSetGo;

/// <summary>
/// Shows the plots of land in view and deactivates all others. A plot is placed at whichever repetition of the line is nearest to the
/// camera, so that the land continues beyond both ends of the line.
/// </summary>
public sealed class LandStreaming : Component
{
    // Number of plots to prepare on each side: for the view at a station, and for four seconds at top speed.
    const int StationRange = 2;
    const int PreloadRange = 9;

    // Objects and their shadows can extend this far beyond their plot, in units.
    const float ViewMargin = 4;

    readonly SceneObject?[] plots = new SceneObject?[Plot.Count];
    int firstVisiblePlot = int.MinValue;

    // After the camera has moved.
    protected override int Order => 200;

    protected override void OnStarted() => UpdateVisiblePlots();

    protected override void OnLateUpdate() => UpdateVisiblePlots();

    // Prepares plots in the background: first those that the train can drive to, then the stations that it can jump to. Exceptions are
    // thrown again when the plot is shown.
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
