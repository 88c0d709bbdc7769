namespace Mobbi.TrainSetGo;

/// <summary>
/// Puts up the land just beyond the edges of the picture, and lets it sleep again behind. Each plot lies on whichever round of the line is
/// nearest to the eye, so beyond either end stand the very things of the other.
/// </summary>
public sealed class PassingLand : Component
{
    // Plots to each side: in the usual picture, and as far as the fastest train drives in four seconds.
    const int InSight = 2, Ahead = 9;

    // What reaches out of its plot, also with its shadow.
    const float Spare = 4;

    readonly SceneObject?[] plots = new SceneObject?[Plot.Count];
    int here = int.MinValue;

    // After the camera.
    protected override int Order => 200;

    protected override void OnStarted() => Look();

    protected override void OnLateUpdate() => Look();

    // First what the train can drive to, then what it can jump to. A fault in a plot comes to light when the frame asks for that plot.
    static void Mould(int here) => Task.Run(() =>
    {
        Around(here, Ahead);
        foreach (int station in Railway.Stations) Around(Plot.At(Railway.MiddleOf(station)), InSight);

        static void Around(int middle, int reach)
        {
            for (int away = 0; away <= reach; away++)
            {
                Plot.Of(middle + away).Mould();
                Plot.Of(middle - away).Mould();
            }
        }
    });

    void Look()
    {
        if (Camera.Main is not { } camera) return;
        var eye = camera.Transform.Position;
        float sight = (Ground.Depth - eye.Z) * MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2)) * camera.Aspect + Spare;
        int first = Plot.At(eye.X - sight), last = Plot.At(eye.X + sight);
        if (first != here) Mould(Plot.At(eye.X));
        here = first;
        for (int number = first; number < first + Plot.Count; number++)
        {
            ref var plot = ref plots[Plot.Round(number)];
            if (number <= last) (plot ??= Plot.Of(number).PutUp(Transform)).Transform.Position = new(Plot.MiddleOf(number), 0, 0);
            plot?.IsActive = number <= last;
        }
    }
}
