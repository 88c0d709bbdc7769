namespace Mobbi.TrainSetGo;

/// <summary>
/// Puts up the land just beyond the edges of the picture, and lets it sleep again behind. Each plot lies on whichever round of the line is
/// nearest to the eye, so beyond either end stand the very things of the other.
/// </summary>
public sealed class LandStreaming : Component
{
    // Plots to each side: in the usual picture, and as far as the fastest train drives in four seconds.
    const int StationRange = 2;
    const int PreloadRange = 9;

    // What reaches out of its plot, also with its shadow.
    const float ViewMargin = 4;

    readonly SceneObject?[] plots = new SceneObject?[Plot.Count];
    int currentPlot = int.MinValue;

    // After the camera.
    protected override int Order => 200;

    protected override void OnStarted() => UpdateVisiblePlots();

    protected override void OnLateUpdate() => UpdateVisiblePlots();

    // First what the train can drive to, then what it can jump to. A fault in a plot comes to light when the frame asks for that plot.
    static void PreloadPlots(int here) => Task.Run(() =>
    {
        Around(here, PreloadRange);
        foreach (int station in Railway.Stations) Around(Plot.IndexAt(Railway.MiddleOf(station)), StationRange);

        static void Around(int middle, int reach)
        {
            for (int away = 0; away <= reach; away++)
            {
                Plot.Get(middle + away).BuildMeshes();
                Plot.Get(middle - away).BuildMeshes();
            }
        }
    });

    void UpdateVisiblePlots()
    {
        if (Camera.Main is not { } camera) return;
        var eye = camera.Transform.Position;
        float sight = (Ground.Depth - eye.Z) * MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2)) * camera.Aspect + ViewMargin;
        int first = Plot.IndexAt(eye.X - sight);
        int last = Plot.IndexAt(eye.X + sight);
        if (first != currentPlot) PreloadPlots(Plot.IndexAt(eye.X));
        currentPlot = first;
        for (int number = first; number < first + Plot.Count; number++)
        {
            ref var plot = ref plots[Plot.WrapIndex(number)];
            if (number <= last) (plot ??= Plot.Get(number).Instantiate(Transform)).Transform.Position = new(Plot.MiddleOf(number), 0, 0);
            plot?.IsActive = number <= last;
        }
    }
}
