using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.RescueAdventure;

using static Joint;
using static JointPair;

/// <summary>Animation clips for the kid whose cat is stuck in the tree.</summary>
static class CatRescueClips
{
    /// <summary>Animation clip of a worried character swaying from foot to foot with both hands on their cheeks.</summary>
    public static readonly Clip Worrying = Clip.Once("Worrying", seconds: 2, static (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.25f, 1.08f), (.4f, 1), (1.6f, 1), (2, 0));
        float sway = SineWave(t, 1.6f) * amount;
        pose.Rotate(Hips, z: 5 * sway);
        pose.Rotate(Body, x: -6 * amount, z: 4 * sway);
        pose.RotatePair(Arms, x: -64 * amount, y: -26 * amount);
        pose.RotatePair(Elbows, x: -88 * amount);
        pose.Rotate(Head, x: -14 * amount, z: 8 * sway);
        pose.Squash(Root, .03f * SineWave(t, 3.2f) * amount);
        pose.Face = t is > .15f and < 1.8f ? Face.Sad : null;
    });

    /// <summary>Animation clip of a character hugging and rocking a small animal.</summary>
    public static readonly Clip Hugging = Clip.Loop("Hugging", seconds: 1.6f, static (pose, t) =>
    {
        float rock = SineWave(t, .625f);
        pose.Rotate(Hips, z: 6 * rock);
        pose.Rotate(Body, x: -5, z: 5 * rock);
        pose.RotatePair(Arms, x: -66, y: -34);
        pose.RotatePair(Elbows, x: -34, y: -38);
        pose.Rotate(Head, x: 9, z: 12 + 5 * rock);
        pose.Squash(Body, .02f * SineWave(t, 1.25f));
        pose.Face = Face.InLove;
    });
}
