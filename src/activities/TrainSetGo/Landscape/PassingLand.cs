namespace Mobbi.TrainSetGo;

/// <summary>
/// Puts up the land just beyond the edges of the picture, and lets it sleep again behind. Each plot lies on whichever round of the line is
/// nearest to the eye, so beyond either end stand the very things of the other.
/// </summary>
public sealed class PassingLand : Component
{
    // Plots to each side: in the widest picture, and as far as the fastest train drives in four seconds.
    const int InSight = 2, Ahead = 9;

    // What reaches out of its plot, also with its shadow.
    const float Spare = 4;

    readonly SceneObject?[] plots = new SceneObject?[Plot.Count];
    int here = int.MinValue;

    // After the camera.
    protected override int Order => 200;

    /// <summary>Has all shapes around a place made on other cores, the nearest first.</summary>
    public static void Mould(float x, int reach = InSight) => Task.Run(() =>
    {
        int middle = (int)MathF.Floor(x / Plot.Wide);
        for (int away = 0; away <= reach; away++)
        {
            Plot.Of(middle + away).Mould();
            Plot.Of(middle - away).Mould();
        }
    });

    protected override void OnStarted()
    {
        Look();
        // The train can jump there.
        foreach (int station in Railway.Stations) Mould(Railway.MiddleOf(station));
    }

    protected override void OnLateUpdate() => Look();

    void Look()
    {
        if (Camera.Main is not { } camera) return;
        var eye = camera.Transform.Position;
        float sight = (Ground.Depth - eye.Z) * MathF.Tan(float.DegreesToRadians(camera.Field / 2)) * camera.Aspect + Spare;
        int first = (int)MathF.Floor((eye.X - sight) / Plot.Wide), last = (int)MathF.Floor((eye.X + sight) / Plot.Wide);
        if (first != here) Mould(eye.X, Ahead);
        here = first;
        for (int number = first; number < first + Plot.Count; number++)
        {
            ref var plot = ref plots[Plot.Round(number)];
            if (number <= last) (plot ??= Plot.Of(number).PutUp(Transform)).Transform.Position = new(Plot.MiddleOf(number), 0, 0);
            plot?.IsActive = number <= last;
        }
    }
}
