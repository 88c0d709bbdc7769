using static Toybox.Curves;
using static Toybox.Joint;

namespace Mobbi.Cars;

/// <summary>
/// Animation clips of the player's car driving, stopping and leaving the screen. The x axis points forward, and a positive rotation around
/// the z axis lifts the front.
/// </summary>
static class CarJourneyClips
{
    /// <summary>Horizontal offset of the car when it is off-screen on the left, in units.</summary>
    const float OffscreenLeft = -11;

    /// <summary>Horizontal offset of the car when it is off-screen on the right, in units.</summary>
    const float OffscreenRight = 13;

    public static readonly Clip Driving = Clip.Loop("Driving", seconds: 1, (pose, t) =>
    {
        float engineVibration = .008f * SineWave(t, 7);
        pose.Move(Root, y: GetRoadBump(t) + engineVibration);
        pose.Rotate(Root, z: .7f * SineWave(t, 1));
    });

    public static readonly Clip Parked = Clip.Loop("Parked", seconds: 3, (pose, t) => pose.Squash(Root, .008f * SineWave(t, 1 / 3f)));

    public static readonly Clip WaitingOffscreen = Clip.Loop("Staged left", seconds: 1,
        static (pose, _) => pose.Move(Root, x: OffscreenLeft));

    public static readonly Clip Entering = Clip.Once("Entering", seconds: 2.6f, (pose, t) =>
    {
        const float BrakingStart = 1.2f;
        const float ArrivalTime = 2.2f;
        float remaining = 1 - Math.Clamp(t / ArrivalTime, 0, 1);
        pose.Move(Root, x: OffscreenLeft * remaining * remaining, y: GetRoadBump(t));
        pose.Rotate(Root, z: 3 * InterpolateKeys(t, (0, 1), (BrakingStart, 1), (ArrivalTime, 0)));
    }) with { Events = [(1.5f, C_PanVanAnim.EventName.DriverGreet), (2.4f, C_PanVanAnim.EventName.SceneEntered)] };

    public static readonly Clip Leaving = Clip.Once("Leaving", seconds: 1.3f, (pose, t) =>
    {
        // The car accelerates evenly, and is off the screen after 1.3 seconds, whose square is 1.7.
        const float SquaredDuration = 1.7f;
        float rollBack = .3f * Arc(t, 0, .3f);
        float lift = InterpolateKeys(t, (.1f, 0), (.4f, 1), (1.3f, .4f));
        pose.Move(Root, x: OffscreenRight * t * t / SquaredDuration - rollBack);
        pose.Rotate(Root, z: 6 * lift);
    });

    public static readonly Clip Starting = Clip.Once("Starting", seconds: 1.1f, (pose, t) =>
    {
        const float DipTime = .12f;
        const float HighestTime = .4f;
        float lift = InterpolateKeys(t, (0, 0), (DipTime, -.25f), (HighestTime, 1), (.7f, .6f), (1.1f, 0));
        pose.Rotate(Root, z: 7 * lift);
        pose.Move(Root, x: -.2f * lift, y: .12f * MathF.Max(lift, 0));
    });

    public static readonly Clip Stopping = Clip.Once("Stopping", seconds: 1.1f, (pose, t) =>
    {
        const float LowestTime = .18f;
        float swing = DampedOscillation(MathF.Max(t - LowestTime, 0), frequency: 2, damping: 4);
        float dip = InterpolateKeys(t, (0, 0), (LowestTime, 1)) * swing;
        pose.Rotate(Root, z: -5.5f * dip);
        pose.Move(Root, x: .16f * dip, y: .09f * MathF.Abs(dip));
    }) with { Events = [(.9f, C_PanVanAnim.EventName.Stopped)] };

    public static readonly Clip Jolting = Clip.Once("Jolting", seconds: .9f, (pose, t) =>
    {
        const float StopTime = .3f;
        float jolt = InterpolateKeys(t, (0, 0), (.1f, -.2f), (.28f, 1), (.42f, .9f), (.6f, -.15f), (.9f, 0));
        float dip = DampedOscillation(t - StopTime, frequency: 3, damping: 7);
        pose.Move(Root, x: .3f * jolt, y: .05f * MathF.Abs(dip));
        pose.Rotate(Root, z: 4 * jolt - 6 * dip);
    });

    /// <summary>Returns the height of the car's bounce on the bumpy road, in units.</summary>
    /// <param name="t">Time in the animation clip, in seconds.</param>
    static float GetRoadBump(float t) => .022f * MathF.Abs(SineWave(t, 2));
}
