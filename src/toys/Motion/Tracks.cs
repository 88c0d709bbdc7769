namespace Toybox.Toys.Motion;

/// <summary>Value that changes during an animation clip, such as an angle in degrees.</summary>
/// <param name="time">Time since the start of the clip, in seconds.</param>
/// <param name="clipSeconds">Duration of the clip.</param>
delegate float Track(float time, float clipSeconds);

/// <summary>Part of an animation clip, which moves one joint.</summary>
delegate void JointTrack(Pose pose, float time, float clipSeconds);

/// <summary>
/// Composes repeating clips from tracks. Swings and spins are counted in whole cycles per clip, so that each clip repeats seamlessly.
/// </summary>
static class Tracks
{
    public static Clip Loop(string name, float seconds, params JointTrack[] tracks) => Clip.Loop(name, seconds, (pose, time) =>
    {
        foreach (var track in tracks) track(pose, time, seconds);
    });

    /// <summary>Rotates a joint about its parent's axes, by angles in degrees.</summary>
    public static JointTrack Rotate(Joint joint, Track? x = null, Track? y = null, Track? z = null) =>
        (pose, time, length) => pose.Rotate(joint, Evaluate(x, time, length), Evaluate(y, time, length), Evaluate(z, time, length));

    /// <summary>Rotates a joint on the right side, and the one on the left side as its mirror image.</summary>
    public static JointTrack RotatePair(Joint right, Track? x = null, Track? y = null, Track? z = null) =>
        (pose, time, length) => pose.RotatePair(right, Evaluate(x, time, length), Evaluate(y, time, length), Evaluate(z, time, length));

    public static JointTrack Move(Joint joint, Track? x = null, Track? y = null, Track? z = null) =>
        (pose, time, length) => pose.Move(joint, Evaluate(x, time, length), Evaluate(y, time, length), Evaluate(z, time, length));

    public static JointTrack Squash(Joint joint, Track amount) => (pose, time, length) => pose.Squash(joint, amount(time, length));

    /// <summary>Swings evenly to both sides of a centre.</summary>
    /// <param name="cycles">Number of swings during the clip.</param>
    /// <param name="phase">Fraction of a swing by which the track is ahead.</param>
    public static Track Swing(float amplitude, int cycles = 1, float phase = 0, float centre = 0) =>
        (time, length) => centre + amplitude * Curves.SineWave(time, cycles / length, phase);

    /// <summary>Rotates steadily.</summary>
    /// <param name="turns">Number of full turns during the clip.</param>
    public static Track Spin(int turns) => (time, length) => time * (360 * turns / length) % 360;

    /// <summary>Moves smoothly from keyframe to keyframe.</summary>
    public static Track Keyframes(params (float Seconds, float Value)[] keys) => (time, _) => Curves.InterpolateKeys(time, keys);

    static float Evaluate(Track? track, float time, float clipSeconds) => track?.Invoke(time, clipSeconds) ?? 0;
}
