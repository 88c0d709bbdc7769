namespace Mobbi.TrainSetGo;

/// <summary>
/// Streams the land along the railway line: activates the plots in view and deactivates the others. Plots repeat beyond both ends of the
/// line, so that the land seems endless.
/// </summary>
public sealed class LandPlotStreaming : Component
{
    // Number of plots of land to preload on each side of a station.
    const int StationRange = 2;

    // Number of plots of land to preload on each side of the train, enough for four seconds at top speed.
    const int PreloadRange = 9;

    // Margin around the view for objects and shadows that extend beyond their plot of land, in units.
    const float ViewMargin = 4;

    readonly SceneObject?[] plots = new SceneObject?[LandPlot.Count];
    int firstVisiblePlot = int.MinValue;

    // Runs after the camera has moved.
    protected override int Order => 200;

    protected override void OnStarted() => UpdateVisiblePlots();

    void UpdateVisiblePlots()
    {
        if (Camera.Main is not { } camera) return;
        var eye = camera.Transform.Position;
        float halfViewAngle = float.DegreesToRadians(camera.FieldOfView / 2);
        float halfWidth = (GroundMesh.Depth - eye.Z) * MathF.Tan(halfViewAngle) * camera.Aspect + ViewMargin;
        int first = LandPlot.GetIndexAt(eye.X - halfWidth);
        int last = LandPlot.GetIndexAt(eye.X + halfWidth);
        if (first != firstVisiblePlot) PreloadPlots(LandPlot.GetIndexAt(eye.X));
        firstVisiblePlot = first;
        ShowPlots(first, last);
    }

    // Builds the meshes of nearby plots of land on a background thread, and then those around the stations, to which the train can
    // teleport. Exceptions are thrown again when a plot is shown.
    static void PreloadPlots(int currentPlot) => Task.Run(() =>
    {
        BuildAround(currentPlot, PreloadRange);
        foreach (int station in Railway.Stations) BuildAround(LandPlot.GetIndexAt(Railway.GetSectionCentreX(station)), StationRange);

        static void BuildAround(int middle, int range)
        {
            for (int offset = 0; offset <= range; offset++)
            {
                LandPlot.Get(middle + offset).BuildMeshes();
                LandPlot.Get(middle - offset).BuildMeshes();
            }
        }
    });

    // Activates the plots of land from the first to the last index, and deactivates all others.
    void ShowPlots(int first, int last)
    {
        for (int number = first; number < first + LandPlot.Count; number++)
        {
            bool isVisible = number <= last;
            ref var plot = ref plots[LandPlot.WrapIndex(number)];
            if (isVisible)
            {
                plot ??= LandPlot.Get(number).Instantiate(Transform);
                plot.Transform.Position = new(LandPlot.GetCentreX(number), 0, 0);
            }
            plot?.IsActive = isVisible;
        }
    }

    protected override void OnLateUpdate() => UpdateVisiblePlots();
}
