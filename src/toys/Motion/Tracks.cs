namespace Toybox.Toys.Motion;

/// <summary>Part of an animation clip, which animates a joint or changes the facial expression.</summary>
public delegate void PoseTrack(Pose pose, float time, float clipSeconds);

/// <summary>
/// Creates looping animation clips from tracks, each of which animates one joint. All movements are a whole number of cycles long, so that
/// the loop is seamless.
/// </summary>
public static class Tracks
{
    static readonly Track still = 0;

    public static Clip Loop(string name, float seconds, params PoseTrack[] tracks) => Clip.Loop(name, seconds, (pose, time) =>
    {
        foreach (var track in tracks) track(pose, time, seconds);
    });

    /// <summary>
    /// Creates a track that rotates a joint relative to its parent. Each parameter is the track of one Euler angle, in degrees.
    /// </summary>
    public static PoseTrack Rotate(Joint joint, Track? x = null, Track? y = null, Track? z = null)
    {
        x ??= still;
        y ??= still;
        z ??= still;
        return (pose, time, length) => pose.Rotate(joint, x.GetValue(time, length), y.GetValue(time, length), z.GetValue(time, length));
    }

    /// <summary>
    /// Creates a track that rotates a pair of joints, such as both arms. The joint on the left side mirrors the one on the right.
    /// </summary>
    public static PoseTrack RotatePair(JointPair pair, Track? x = null, Track? y = null, Track? z = null) =>
        Rotate(pair.Right, x, y, z) + Rotate(pair.Left, x, -(y ?? still), -(z ?? still));

    /// <summary>
    /// Creates a track that rotates a pair of joints alternately, such as the legs of a swimmer. They mirror each other half a cycle apart.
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

    /// <summary>Makes a figure sit by lowering its hips.</summary>
    public static void Sit(Pose pose, float time, float clipSeconds) => pose.SittingAmount = 1;

    public static PoseTrack Show(Face face) => (pose, _, _) => pose.Face = face;

    /// <summary>Creates a sine wave.</summary>
    /// <param name="cycles">Number of cycles per clip.</param>
    /// <param name="phase">Phase offset, as a fraction of a cycle.</param>
    public static Track Swing(float amplitude, int cycles = 1, float phase = 0) =>
        new(Centre: 0, (time, length) => amplitude * Curves.SineWave(time, cycles / length, phase));

    /// <summary>
    /// Creates a half-wave rectified sine: the positive half of a sine wave, followed by 0 for the second half of each cycle.
    /// </summary>
    /// <param name="cycles">Number of cycles per clip.</param>
    /// <param name="phase">Phase offset, as a fraction of a cycle.</param>
    public static Track Beat(float amplitude, int cycles = 1, float phase = 0) =>
        new(Centre: 0, (time, length) => amplitude * MathF.Max(Curves.SineWave(time, cycles / length, phase), 0));

    /// <summary>Creates a curve that bounces like a ball.</summary>
    /// <param name="count">Number of bounces per clip.</param>
    public static Track Bounce(float height, int count) =>
        new(Centre: 0, (time, length) => height * MathF.Abs(Curves.SineWave(time, .5f * count / length)));

    /// <summary>Creates a rotation at constant speed, as an angle in degrees.</summary>
    /// <param name="turns">Number of full turns per clip. Negative numbers reverse the direction.</param>
    public static Track Spin(int turns) => new(Centre: 0, (time, length) => time * (360 * turns / length) % 360);

    /// <summary>
    /// Creates a linear movement at constant speed. The loop is seamless if the moving object has a pattern that repeats after the given
    /// distance.
    /// </summary>
    public static Track Advance(float distance) => new(Centre: 0, (time, length) => time / length * distance);

    /// <summary>Creates a curve that interpolates smoothly between keyframes.</summary>
    public static Track Keyframes(params (float Seconds, float Value)[] keys) =>
        new(Centre: 0, (time, _) => Curves.InterpolateKeys(time, keys));
}
