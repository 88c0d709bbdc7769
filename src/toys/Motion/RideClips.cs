using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Motion;

using static Toybox.Joint;

/// <summary>
/// Animation clips for vehicles and playground rides. Wheels need no clips, because they rotate by the distance travelled.
/// </summary>
public static class RideClips
{
    public static readonly Clip Still = Loop("Parked", seconds: 1);

    /// <summary>Looped animation of a vehicle with its engine running, vibrating and swaying slightly.</summary>
    public static readonly Clip Chugging = Loop("Chugging", seconds: 1,
        Squash(Body, Swing(.012f, cycles: 6)),
        Rotate(Body, x: Swing(.5f, cycles: 3), z: Swing(.6f, cycles: 2)));

    public static readonly Clip Sailing = Loop("Sailing", seconds: 4,
        Move(Body, y: Swing(.12f)),
        Rotate(Body, x: Swing(3, phase: .2f), z: Swing(2.5f, cycles: 2)));

    /// <summary>Looped animation of a hanging ride, such as a swing, swinging back and forth.</summary>
    public static readonly Clip Swinging = Loop("Swinging", seconds: 2.4f, Rotate(Body, x: Swing(-32)));

    /// <summary>Looped animation of a hinged ride, such as a seesaw, tilting up and down with a bump at each end.</summary>
    public static readonly Clip SeeSawing = Loop("SeeSawing", seconds: 2.4f,
        Rotate(Body, z: Keyframes((0, -14), (.8f, 13.44f), (.95f, 14), (1.2f, 14), (2, -13.44f), (2.15f, -14), (2.4f, -14))));

    public static readonly Clip Whirling = Loop("Whirling", seconds: 5, Rotate(Body, y: Spin(turns: 1)));
}
