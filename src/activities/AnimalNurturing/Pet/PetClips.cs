using static Toybox.Joint;
using static Toybox.Curves;

namespace Mobbi.AnimalNurturing;

/// <summary>Body animations that accompany the facial expressions of the pets.</summary>
static class PetClips
{
    /// <summary>Squash-and-stretch animation of a pet that the player strokes.</summary>
    public static readonly Clip Squeezed = Clip.Once("Squeezed", seconds: .7f, static (pose, t) =>
    {
        // The squeeze fades in, because the pet may have been in a different pose.
        float give = InterpolateKeys(t, (0, 0), (.12f, 1)) * DampedOscillation(MathF.Max(t - .12f, 0), frequency: 3, damping: 7);
        pose.Squash(Root, .12f * give);
        pose.Rotate(Head, z: 9 * give);
        pose.RotatePair(ArmRight, z: 22 * give);
    });

    /// <summary>Animation of a happy pet raising both arms and swaying.</summary>
    static readonly Clip rejoicing = Clip.Once("Rejoicing", seconds: 1.7f, static (pose, t) =>
    {
        float up = InterpolateKeys(t, (0, 0), (.12f, -.15f), (.3f, 1.1f), (.42f, 1), (1.3f, 1), (1.7f, 0));
        float beat = SineWave(t, 2.4f) * up;
        pose.RotatePair(ArmRight, x: -18 * up, z: 122 * up + 10 * beat);
        pose.Rotate(Joint.Body, z: 6 * beat);
        pose.Rotate(Head, x: -8 * up, z: -8 * beat);
        pose.Squash(Root, -.07f * MathF.Abs(beat) + .1f * Arc(t, 0, .2f));
    });

    /// <summary>Animation of a sulking pet turning away, crossing its arms and stamping its foot.</summary>
    static readonly Clip sulking = Clip.Once("Sulking", seconds: 1.8f, static (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.25f, 1.1f), (.38f, 1), (1.4f, 1), (1.8f, 0));
        float stamp = Arc(t, .45f, .65f) + Arc(t, .8f, 1);
        pose.Rotate(Head, x: 7 * amount, y: 20 * amount);
        pose.Rotate(Joint.Body, y: 9 * amount);
        pose.RotatePair(ArmRight, x: -34 * amount, z: -14 * amount);
        pose.RotatePair(ElbowRight, x: -70 * amount, z: -26 * amount);
        pose.Rotate(LegRight, x: -32 * stamp);
        pose.Squash(Root, .05f * (Arc(t, .6f, .75f) + Arc(t, .95f, 1.1f)));
    });

    /// <summary>Animation of a nauseous pet swaying with both paws on its belly.</summary>
    static readonly Clip queasy = Clip.Once("Queasy", seconds: 2.6f, static (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.35f, 1), (2.1f, 1), (2.6f, 0));
        float sway = SineWave(t, .9f) * amount;
        pose.Rotate(Joint.Body, x: 8 * amount, z: 7 * sway);
        pose.Rotate(Head, x: 6 * amount, z: 9 * SineWave(t, .9f, phase: -.12f) * amount);
        pose.RotatePair(ArmRight, x: -32 * amount, z: -10 * amount);
        pose.RotatePair(ElbowRight, x: -58 * amount, z: -34 * amount);
        pose.Squash(Joint.Body, .05f * amount + .04f * SineWave(t, 1.8f) * amount);
    });

    /// <summary>Returns the body animation that accompanies a facial expression, or null if there is none.</summary>
    public static Clip? GetClip(Expression face) => face switch
    {
        Expression.Happy => rejoicing,
        Expression.Grumpy => sulking,
        Expression.Crying => RefusalClips.Sad,
        Expression.Nauseous => queasy,
        Expression.Uncomfortable => RefusalClips.Shrugging,
        _ => null,
    };
}
