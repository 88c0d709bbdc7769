using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;

namespace Mobbi.AnimalNurturing;

/// <summary>Body animations that accompany the pets' facial expressions.</summary>
static class PetClips
{
    const float RejoicingSeconds = 1.7f;
    const float SulkingSeconds = 1.8f;
    const float QueasySeconds = 2.6f;

    /// <summary>Squash-and-stretch animation of a pet being stroked.</summary>
    public static readonly Clip Squeezed = Clip.Once("Squeezed", seconds: .7f, static (pose, t) =>
    {
        // The squeeze fades in, because the pet may have been in a different pose.
        const float FadeInTime = .12f;
        float wobble = DampedOscillation(MathF.Max(t - FadeInTime, 0), frequency: 3, damping: 7);
        float squeeze = InterpolateKeys(t, (0, 0), (FadeInTime, 1)) * wobble;
        pose.Squash(Root, .12f * squeeze);
        pose.Rotate(Head, z: 9 * squeeze);
        pose.RotatePair(Arms, z: 22 * squeeze);
    });

    /// <summary>
    /// Variant of <see cref="Squeezed"/> for a sitting pet. Unlike <see cref="ClipVariants.Seated"/>, keeps the squash of the whole body.
    /// </summary>
    public static readonly Clip SqueezedSitting = Squeezed with
    {
        Name = "Sitting-Squeezed",
        Evaluate = static (pose, t) =>
        {
            Squeezed.Evaluate(pose, t);
            FigureClips.Sit(pose, t);
        },
    };

    /// <summary>Looping animation of a pet sleeping on its side, with its head on the pillow.</summary>
    public static readonly Clip Sleeping = Clip.Loop("Sleeping", seconds: 4, static (pose, t) =>
    {
        float breath = SineWave(t, .25f);
        pose.Rotate(Root, z: 62);
        pose.Move(Root, x: 1.35f, y: .5f);
        pose.Squash(Joint.Body, .03f * breath);
        pose.Rotate(Head, x: 5 + breath, z: 8);
        pose.RotatePair(Arms, x: -40, z: -6);
        pose.RotatePair(Elbows, x: -50);
    });

    /// <summary>Animation of a happy pet raising both arms and swaying.</summary>
    static readonly Clip rejoicing = Clip.Once("Rejoicing", RejoicingSeconds, static (pose, t) =>
    {
        const float RaisedTime = .42f;
        const float LoweringTime = 1.3f;
        float armsRaised = InterpolateKeys(t, (0, 0), (.12f, -.15f), (.3f, 1.1f), (RaisedTime, 1), (LoweringTime, 1),
            (RejoicingSeconds, 0));
        float sway = SineWave(t, 2.4f) * armsRaised;
        float crouch = Arc(t, 0, .2f);
        pose.RotatePair(Arms, x: -18 * armsRaised, z: 122 * armsRaised + 10 * sway);
        pose.Rotate(Joint.Body, z: 6 * sway);
        pose.Rotate(Head, x: -8 * armsRaised, z: -8 * sway);
        pose.Squash(Root, -.07f * MathF.Abs(sway) + .1f * crouch);
    });

    /// <summary>Animation of a sulking pet turning away, crossing its arms and stamping its foot.</summary>
    static readonly Clip sulking = Clip.Once("Sulking", SulkingSeconds, static (pose, t) =>
    {
        const float RelentTime = 1.4f;
        float amount = InterpolateKeys(t, (0, 0), (.25f, 1.1f), (.38f, 1), (RelentTime, 1), (SulkingSeconds, 0));
        TurnAway(pose, amount);
        CrossArms(pose, amount);
        StampTwice(pose, t);
    });

    /// <summary>Animation of a nauseous pet swaying with both paws on its belly.</summary>
    static readonly Clip queasy = Clip.Once("Queasy", QueasySeconds, static (pose, t) =>
    {
        const float RecoveryTime = 2.1f;
        float amount = InterpolateKeys(t, (0, 0), (.35f, 1), (RecoveryTime, 1), (QueasySeconds, 0));
        float sway = SineWave(t, .9f) * amount;
        pose.Rotate(Joint.Body, x: 8 * amount, z: 7 * sway);
        pose.Rotate(Head, x: 6 * amount, z: 9 * SineWave(t, .9f, phase: -.12f) * amount);
        HoldBelly(pose, amount);
        pose.Squash(Joint.Body, .05f * amount + .04f * SineWave(t, 1.8f) * amount);
    });

    static readonly Clip?[] seatedClips = [.. Enum.GetValues<Expression>().Select(static face => GetClip(face)?.Seated())];

    /// <summary>Returns the body animation that accompanies a facial expression, or null if there is none.</summary>
    public static Clip? GetClip(Expression face, bool isSitting) => isSitting ? seatedClips[(int)face] : GetClip(face);

    static Clip? GetClip(Expression face) => face switch
    {
        Expression.Happy => rejoicing,
        Expression.Grumpy => sulking,
        Expression.Crying => RefusalClips.Sad,
        Expression.Nauseous => queasy,
        Expression.Uncomfortable => RefusalClips.Shrugging,
        _ => null,
    };

    static void TurnAway(Pose pose, float amount)
    {
        pose.Rotate(Head, x: 7 * amount, y: 20 * amount);
        pose.Rotate(Joint.Body, y: 9 * amount);
    }

    static void CrossArms(Pose pose, float amount)
    {
        pose.RotatePair(Arms, x: -34 * amount, z: -14 * amount);
        pose.RotatePair(Elbows, x: -70 * amount, z: -26 * amount);
    }

    static void HoldBelly(Pose pose, float amount)
    {
        pose.RotatePair(Arms, x: -32 * amount, z: -10 * amount);
        pose.RotatePair(Elbows, x: -58 * amount, z: -34 * amount);
    }

    static void StampTwice(Pose pose, float t)
    {
        const float FirstStamp = .45f;
        const float SecondStamp = .8f;
        float legRaised = Arc(t, FirstStamp, .65f) + Arc(t, SecondStamp, 1);
        float impact = Arc(t, .6f, .75f) + Arc(t, .95f, 1.1f);
        pose.Rotate(LegRight, x: -32 * legRaised);
        pose.Squash(Root, .05f * impact);
    }
}
