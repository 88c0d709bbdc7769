namespace Toybox.Toys.Motion;

/// <summary>Animation curve: returns a value, such as an angle in degrees, for a time in an animation clip.</summary>
/// <param name="time">Time since the start of the clip, in seconds.</param>
/// <param name="clipSeconds">Duration of the clip, in seconds.</param>
delegate float Track(float time, float clipSeconds);

/// <summary>Animation of a single joint, which is a part of an animation clip.</summary>
delegate void JointTrack(Pose pose, float time, float clipSeconds);

/// <summary>
/// Creates looping animation clips from tracks, each of which animates one joint. All movements are a whole number of cycles long, so that
/// the loop is seamless.
/// </summary>
static class Tracks
{
    public static Clip Loop(string name, float seconds, params JointTrack[] tracks) => Clip.Loop(name, seconds, (pose, time) =>
    {
        foreach (var track in tracks) track(pose, time, seconds);
    });

    /// <summary>Rotates a joint relative to its parent. The tracks contain the angles about each axis, in degrees.</summary>
    public static JointTrack Rotate(Joint joint, Track? x = null, Track? y = null, Track? z = null) =>
        (pose, time, length) => pose.Rotate(joint, Evaluate(x, time, length), Evaluate(y, time, length), Evaluate(z, time, length));

    /// <summary>Rotates a pair of joints, such as both arms. The joint on the left side mirrors the one on the right.</summary>
    public static JointTrack RotatePair(Joint right, Track? x = null, Track? y = null, Track? z = null) =>
        (pose, time, length) => pose.RotatePair(right, Evaluate(x, time, length), Evaluate(y, time, length), Evaluate(z, time, length));

    public static JointTrack Move(Joint joint, Track? x = null, Track? y = null, Track? z = null) =>
        (pose, time, length) => pose.Move(joint, Evaluate(x, time, length), Evaluate(y, time, length), Evaluate(z, time, length));

    public static JointTrack Squash(Joint joint, Track amount) => (pose, time, length) => pose.Squash(joint, amount(time, length));

    /// <summary>Creates a sine wave.</summary>
    /// <param name="cycles">Number of cycles per clip.</param>
    /// <param name="phase">Phase offset, as a fraction of a cycle.</param>
    public static Track Swing(float amplitude, int cycles = 1, float phase = 0, float centre = 0) =>
        (time, length) => centre + amplitude * Curves.SineWave(time, cycles / length, phase);

    /// <summary>Creates a rotation at constant speed, as an angle in degrees.</summary>
    /// <param name="turns">Number of full turns per clip.</param>
    public static Track Spin(int turns) => (time, length) => time * (360 * turns / length) % 360;

    /// <summary>Creates a curve that interpolates smoothly between keyframes.</summary>
    public static Track Keyframes(params (float Seconds, float Value)[] keys) => (time, _) => Curves.InterpolateKeys(time, keys);

    static float Evaluate(Track? track, float time, float clipSeconds) => track?.Invoke(time, clipSeconds) ?? 0;
}
