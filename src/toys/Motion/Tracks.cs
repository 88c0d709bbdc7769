namespace Toybox.Toys.Motion;

/// <summary>Track of an animation clip that poses one joint or sets the facial expression.</summary>
public delegate void PoseTrack(Pose pose, float time, float clipSeconds);

/// <summary>
/// Builds looping animation clips from tracks, each of which animates a joint or a pair of joints. All movements repeat a whole number of
/// times per clip, so that the loop is seamless.
/// </summary>
public static class Tracks
{
    static readonly Track still = 0;

    public static Clip Loop(string name, float seconds, params PoseTrack[] tracks) => Clip.Loop(name, seconds, (pose, time) =>
    {
        foreach (var track in tracks) track(pose, time, seconds);
    });

    /// <summary>
    /// Creates a track that rotates a joint relative to its parent. The parameters are curves for the Euler angles, in degrees.
    /// </summary>
    public static PoseTrack Rotate(Joint joint, Track? x = null, Track? y = null, Track? z = null)
    {
        x ??= still;
        y ??= still;
        z ??= still;
        return (pose, time, length) => pose.Rotate(joint, x.GetValue(time, length), y.GetValue(time, length), z.GetValue(time, length));
    }

    /// <summary>Creates a track that rotates a pair of joints, such as both arms. The left joint mirrors the right one.</summary>
    public static PoseTrack RotatePair(JointPair pair, Track? x = null, Track? y = null, Track? z = null) =>
        Rotate(pair.Right, x, y, z) + Rotate(pair.Left, x, -(y ?? still), -(z ?? still));

    /// <summary>
    /// Creates a track that rotates a pair of joints alternately, such as a swimmer's legs. The left joint mirrors the right one half a
    /// cycle later.
    /// </summary>
    public static PoseTrack RotateInTurn(JointPair pair, Track? x = null, Track? y = null, Track? z = null) =>
        Rotate(pair.Right, x, y, z) + Rotate(pair.Left, x?.Opposite, -(y ?? still).Opposite, -(z ?? still).Opposite);

    public static PoseTrack Move(Joint joint, Track? x = null, Track? y = null, Track? z = null)
    {
        x ??= still;
        y ??= still;
        z ??= still;
        return (pose, time, length) => pose.Move(joint, x.GetValue(time, length), y.GetValue(time, length), z.GetValue(time, length));
    }

    public static PoseTrack Squash(Joint joint, Track amount) => (pose, time, length) => pose.Squash(joint, amount.GetValue(time, length));

    /// <summary>Track that makes a figure sit by lowering its hips.</summary>
    public static void Sit(Pose pose, float time, float clipSeconds) => pose.SittingAmount = 1;

    public static PoseTrack Show(Face face) => (pose, _, _) => pose.Face = face;

    /// <summary>Creates a sine curve around 0.</summary>
    /// <param name="cycles">Number of cycles per clip.</param>
    /// <param name="phase">Phase offset, as a fraction of a cycle.</param>
    public static Track Swing(float amplitude, int cycles = 1, float phase = 0) =>
        new(Centre: 0, (time, length) => amplitude * Curves.SineWave(time, cycles / length, phase));

    /// <summary>
    /// Creates a half-wave rectified sine curve: the positive half of a sine wave, then 0 for the second half of each cycle.
    /// </summary>
    /// <param name="cycles">Number of cycles per clip.</param>
    /// <param name="phase">Phase offset, as a fraction of a cycle.</param>
    public static Track Beat(float amplitude, int cycles = 1, float phase = 0) =>
        new(Centre: 0, (time, length) => amplitude * MathF.Max(Curves.SineWave(time, cycles / length, phase), 0));

    /// <summary>Creates a curve that bounces like a ball, from 0 up to the given height.</summary>
    /// <param name="count">Number of bounces per clip.</param>
    public static Track Bounce(float height, int count) =>
        new(Centre: 0, (time, length) => height * MathF.Abs(Curves.SineWave(time, .5f * count / length)));

    /// <summary>Creates a curve for rotation at constant speed, in degrees.</summary>
    /// <param name="turns">Number of full turns per clip. Negative to reverse the direction.</param>
    public static Track Spin(int turns) => new(Centre: 0, (time, length) => time * (360 * turns / length) % 360);

    /// <summary>
    /// Creates a linear curve for movement at constant speed. The loop is seamless if the moving object looks the same after the given
    /// distance.
    /// </summary>
    /// <param name="distance">Distance per clip, in units.</param>
    public static Track Advance(float distance) => new(Centre: 0, (time, length) => time / length * distance);

    /// <summary>Creates a curve that interpolates smoothly between keyframes.</summary>
    public static Track Keyframes(params (float Seconds, float Value)[] keys) =>
        new(Centre: 0, (time, _) => Curves.InterpolateKeys(time, keys));
}
