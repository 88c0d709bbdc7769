namespace Toybox.Toys.Motion;

/// <summary>Part of an animation clip, which moves a joint or changes the facial expression.</summary>
public delegate void PoseTrack(Pose pose, float time, float clipSeconds);

/// <summary>
/// Composes repeating clips from tracks. Swings and spins are counted in whole cycles per clip, so that each clip repeats seamlessly.
/// </summary>
public static class Tracks
{
    static readonly Track still = 0;

    public static Clip Loop(string name, float seconds, params PoseTrack[] tracks) => Clip.Loop(name, seconds, (pose, time) =>
    {
        foreach (var track in tracks) track(pose, time, seconds);
    });

    /// <summary>Rotates a joint about its parent's axes, by angles in degrees.</summary>
    public static PoseTrack Rotate(Joint joint, Track? x = null, Track? y = null, Track? z = null)
    {
        x ??= still;
        y ??= still;
        z ??= still;
        return (pose, time, length) => pose.Rotate(joint, x.GetValue(time, length), y.GetValue(time, length), z.GetValue(time, length));
    }

    /// <summary>Rotates a joint on the right side, and the one on the left side as its mirror image.</summary>
    public static PoseTrack RotatePair(Joint right, Track? x = null, Track? y = null, Track? z = null) =>
        Rotate(right, x, y, z) + Rotate(right.Mirrored(), x, -(y ?? still), -(z ?? still));

    /// <summary>
    /// Rotates a joint on the right side, and the one on the left side as its mirror image but in the opposite direction, such as legs that
    /// kick in turn.
    /// </summary>
    public static PoseTrack RotateInTurn(Joint right, Track? x = null, Track? y = null, Track? z = null) =>
        Rotate(right, x, y, z) + Rotate(right.Mirrored(), x?.Opposite, -(y ?? still).Opposite, -(z ?? still).Opposite);

    public static PoseTrack Move(Joint joint, Track? x = null, Track? y = null, Track? z = null)
    {
        x ??= still;
        y ??= still;
        z ??= still;
        return (pose, time, length) => pose.Move(joint, x.GetValue(time, length), y.GetValue(time, length), z.GetValue(time, length));
    }

    public static PoseTrack Squash(Joint joint, Track amount) => (pose, time, length) => pose.Squash(joint, amount.GetValue(time, length));

    /// <summary>Lowers the hips to sit.</summary>
    public static void Sit(Pose pose, float time, float clipSeconds) => pose.SittingAmount = 1;

    public static PoseTrack Show(Face face) => (pose, _, _) => pose.Face = face;

    /// <summary>Swings evenly to both sides.</summary>
    /// <param name="cycles">Number of swings during the clip.</param>
    /// <param name="phase">Fraction of a swing by which the track is ahead.</param>
    public static Track Swing(float amplitude, int cycles = 1, float phase = 0) =>
        new(Centre: 0, (time, length) => amplitude * Curves.SineWave(time, cycles / length, phase));

    /// <summary>Moves to one side and back in the first half of each cycle, and rests in the second half.</summary>
    /// <inheritdoc cref="Swing"/>
    public static Track Beat(float amplitude, int cycles = 1, float phase = 0) =>
        new(Centre: 0, (time, length) => amplitude * MathF.Max(Curves.SineWave(time, cycles / length, phase), 0));

    /// <summary>Bounces like a ball.</summary>
    /// <param name="count">Number of bounces during the clip.</param>
    public static Track Bounce(float height, int count) =>
        new(Centre: 0, (time, length) => height * MathF.Abs(Curves.SineWave(time, .5f * count / length)));

    /// <summary>Rotates steadily.</summary>
    /// <param name="turns">Number of full turns during the clip. Negative numbers rotate in the opposite direction.</param>
    public static Track Spin(int turns) => new(Centre: 0, (time, length) => time * (360 * turns / length) % 360);

    /// <summary>Moves steadily. The clip repeats seamlessly if the distance is the spacing of a pattern.</summary>
    public static Track Advance(float distance) => new(Centre: 0, (time, length) => time / length * distance);

    /// <summary>Moves smoothly from keyframe to keyframe.</summary>
    public static Track Keyframes(params (float Seconds, float Value)[] keys) =>
        new(Centre: 0, (time, _) => Curves.InterpolateKeys(time, keys));
}
