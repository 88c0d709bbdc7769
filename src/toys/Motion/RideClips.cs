namespace Toybox.Toys.Motion;

using static Toybox.Joint;
using static Toybox.Curves;

/// <summary>
/// Animation clips of vehicles and playground rides. Wheels need no clips, because they rotate by the distance that the vehicle moves.
/// </summary>
public static class RideClips
{
    public static readonly Clip Still = Clip.Loop("Parked", seconds: 1, (_, _) => { });

    /// <summary>Animation of a vehicle with its engine running: it vibrates and sways slightly.</summary>
    public static readonly Clip Chugging = Clip.Loop("Chugging", seconds: 1, (pose, t) =>
    {
        pose.Squash(Body, .012f * SineWave(t, 6));
        pose.Rotate(Body, x: .5f * SineWave(t, 3), z: .6f * SineWave(t, 2));
    });

    public static readonly Clip Sailing = Clip.Loop("Sailing", seconds: 4, (pose, t) =>
    {
        pose.Move(Body, y: .12f * SineWave(t, .25f));
        pose.Rotate(Body, x: 3 * SineWave(t, .25f, phase: .2f), z: 2.5f * SineWave(t, .5f));
    });

    /// <summary>Animation of a hanging ride, such as a swing, swinging back and forth.</summary>
    public static readonly Clip Swinging =
        Clip.Loop("Swinging", seconds: 2.4f, (pose, t) => pose.Rotate(Body, x: -32 * SineWave(t, 1 / 2.4f)));

    /// <summary>Animation of a hinged ride, such as a seesaw, moving up and down with a bump at each end.</summary>
    public static readonly Clip SeeSawing = Clip.Loop("SeeSawing", seconds: 2.4f, (pose, t) =>
        pose.Rotate(Body, z: 14 * InterpolateKeys(t, (0, -1), (.8f, .96f), (.95f, 1), (1.2f, 1), (2f, -.96f), (2.15f, -1), (2.4f, -1))));

    public static readonly Clip Whirling = Clip.Loop("Whirling", seconds: 5, (pose, t) => pose.Rotate(Body, y: t * 72));
}
