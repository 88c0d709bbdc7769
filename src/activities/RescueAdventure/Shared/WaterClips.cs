using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.RescueAdventure;

using static Joint;
using static JointPair;

/// <summary>Animation clips for characters who spray water or get wet.</summary>
static class WaterClips
{
    /// <summary>
    /// Animation clip of a character spraying water with a hose. The clip time sets the height of the arms, from 0 (the jet hits the
    /// ground) to 1 (the jet rises at 45 degrees).
    /// </summary>
    public static readonly Clip Spraying = Clip.Once("Spraying", seconds: 1, static (pose, t) =>
    {
        pose.Rotate(ArmRight, x: -48 - 84 * t, y: 6);
        pose.Rotate(ArmLeft, x: -44 - 80 * t, y: 34);
        pose.RotatePair(Elbows, x: -8);
        pose.Rotate(ElbowLeft, y: 26);
        pose.ReachOut(ArmLeft, .35f);
    });

    /// <summary>
    /// Animation clip of a soaked character who shields their face with both arms and turns their head from side to side.
    /// </summary>
    public static readonly Clip Soaked = Clip.Loop("Soaked", seconds: .8f, static (pose, t) =>
    {
        float shiver = GetShiver(t);
        float side = GetHeadTurn(t);
        pose.Squash(Root, .07f + .02f * shiver);
        pose.Rotate(Body, x: -8, y: 7 * side, z: 4 * side);
        pose.RotatePair(Legs, z: 12);
        pose.RotatePair(Arms, x: -96 + 8 * shiver, y: 34);
        pose.RotatePair(Elbows, x: -46);
        pose.Rotate(Head, x: 14, y: 26 * side, z: 5 * shiver);
        pose.Face = side > 0 ? Face.Screaming : Face.Surprised;
    });

    /// <summary>Animation clip of a soaked dog that hunches and shivers, with drooping ears.</summary>
    public static readonly Clip SoakedDog = Clip.Loop("SoakedDog", seconds: .8f, static (pose, t) =>
    {
        float shiver = GetShiver(t);
        float side = GetHeadTurn(t);
        pose.Squash(Root, .1f + .02f * shiver);
        pose.Rotate(Hips, y: 6 * side);
        pose.RotatePair(Forelegs, x: -10, z: 12);
        pose.RotatePair(Hindlegs, z: 12);
        pose.Rotate(Head, x: 20, y: 24 * side, z: 6 * shiver);
        pose.RotatePair(Ears, z: -34);
        pose.Rotate(Tail, x: -40);
    });

    /// <summary>Returns the shivering of a soaked character at a point in time: a fast oscillation between -1 and 1.</summary>
    static float GetShiver(float t) => SineWave(t, 7.5f);

    /// <summary>Returns the sideways head turn of a soaked character at a point in time: a slow oscillation between -1 and 1.</summary>
    static float GetHeadTurn(float t) => SineWave(t, 1.25f);
}
