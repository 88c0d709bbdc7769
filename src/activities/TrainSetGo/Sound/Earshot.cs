namespace Mobbi.TrainSetGo;

/// <summary>Life at a station goes on without the train. Far sounds are quiet but never silent: unasked, they would follow it.</summary>
static class Earshot
{
    const float Reach = 60;

    public static bool IsInEarshot(this Transform thing) =>
        Camera.Main is { } ear && Vector3.Distance(ear.Transform.Position, thing.Position) < Reach;
}
