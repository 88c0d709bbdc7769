using static Toybox.Curves;

namespace Mobbi.SpaceExplorers;

using static Joint;
using static JointPair;

/// <summary>Animation clips for characters in low gravity.</summary>
static class SpaceClips
{
    /// <summary>Animation clip of flying with rocket boots, with the legs together and the arms stretched forwards.</summary>
    public static readonly Clip Boosting = Clip.Loop("Boosting", seconds: .8f, (pose, t) =>
    {
        float shiver = SineWave(t, 5);
        pose.Rotate(Hips, x: 28, z: 2 * shiver);
        pose.Rotate(ArmRight, x: -118, z: 10 + 3 * shiver);
        pose.Rotate(ArmLeft, x: -118, z: -10 + 3 * shiver);
        pose.ReachOut(.5f);
        pose.RotatePair(Legs, x: 8 + 2 * shiver, z: 3);
        pose.RotatePair(Feet, x: 24);
        pose.Rotate(Head, x: -24);
        pose.Squash(Body, -.06f);
        pose.Face = Face.Excited;
    });

    /// <summary>Animation clip of a leap with bent legs.</summary>
    public static readonly Clip Tucked = CreateLeapClip("Tucked", arms: 60, legs: -70, spread: 8, Face.Silly);

    /// <summary>Animation clip of a leap with the arms and legs spread.</summary>
    public static readonly Clip Spread = CreateLeapClip("Spread", arms: 112, legs: -12, spread: 24, Face.Laughing);

    /// <summary>Animation clip of a spinning leap with the arms and legs spread wide.</summary>
    public static readonly Clip Whirling = CreateLeapClip("Whirling", arms: 150, legs: 4, spread: 40, Face.Excited);

    static Clip CreateLeapClip(string name, float arms, float legs, float spread, Face face) => Clip.Loop(name, seconds: 1, (pose, t) =>
    {
        float flutter = SineWave(t, 3);
        pose.Squash(Root, -.07f);
        pose.RotatePair(Arms, z: arms + 8 * flutter);
        pose.ReachOut(.5f);
        pose.RotatePair(Legs, x: legs + 5 * flutter, z: spread);
        pose.RotatePair(Feet, x: 18);
        pose.Rotate(Head, x: -10);
        pose.Face = face;
    });
}
