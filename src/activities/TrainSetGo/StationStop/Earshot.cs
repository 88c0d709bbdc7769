namespace Mobbi.TrainSetGo;

/// <summary>Toilet and dog go on without the train. Sounds only grow quieter with distance, so they would be heard all along the line.</summary>
static class Earshot
{
    const float Reach = 60;

    public static bool IsInEarshot(this Transform thing) =>
        Camera.Main is { } ear && Vector3.Distance(ear.Transform.Position, thing.Position) < Reach;
}
