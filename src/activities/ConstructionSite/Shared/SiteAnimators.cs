using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;

namespace Mobbi.ConstructionSite;

/// <summary>Animator controllers for the workers on the construction site.</summary>
static class SiteAnimators
{
    /// <summary>Name of the animation event at which a dizzy rider of the wrecking ball or the crane vomits.</summary>
    public const string Puke = "MakePukeSound";

    const float SickSeconds = 1.6f;

    static readonly Clip drilling = Clip.Loop("Drilling", seconds: .5f, (pose, t) =>
    {
        float rattle = SineWave(t, 14);
        FigureClips.Embrace(pose, 6 * rattle);
        pose.Squash(Root, .06f + .06f * rattle);
        pose.Rotate(Head, x: 8 + 5 * SineWave(t, 14, phase: -.2f), z: 5 * SineWave(t, 6));
        pose.RotatePair(Legs, z: 12);
        pose.Face = Face.Silly;
    });

    // Waves with the right hand, while the left one stays on the jackhammer.
    static readonly Clip wavingWithJackhammer = WavingClips.Waving with
    {
        Name = "Waving-Jackhammer",
        Evaluate = static (pose, t) =>
        {
            FigureClips.Embrace(pose, 0);
            pose.ResetJoints(ArmRight, ElbowRight);
            WavingClips.Waving.Evaluate(pose, t);
        },
    };

    static readonly Clip dozing = Clip.Loop("Dozing", seconds: 3, (pose, t) =>
    {
        FigureClips.Sit(pose, 0);
        pose.Rotate(Head, x: 16 + 7 * SineWave(t, 1 / 3f), z: 14);
        pose.Squash(Joint.Body, .04f * SineWave(t, 1 / 3f));
        pose.Face = Face.Sleeping;
    });

    static readonly Clip screaming = Clip.Loop("Screaming", seconds: .5f, (pose, t) =>
    {
        FigureClips.Sit(pose, t);
        pose.RotatePair(Arms, z: 140 + 20 * SineWave(t, 4));
        pose.Rotate(Joint.Body, x: -14);
        pose.Rotate(Head, z: 8 * SineWave(t, 2));
        pose.Face = Face.Screaming;
    });

    static readonly Clip reeling = Clip.Loop("Reeling", seconds: 1, (pose, t) =>
    {
        FigureClips.Sit(pose, t);
        pose.Rotate(Joint.Body, x: 8 * SineWave(t, 1), z: 8 * SineWave(t, 1, phase: .25f));
        pose.Rotate(Head, x: 10 * SineWave(t, 1, phase: -.1f), z: 10 * SineWave(t, 1, phase: .15f));
        pose.Face = Face.Laughing;
    });

    static readonly Clip sick = Clip.Once("Sick", SickSeconds, (pose, t) =>
    {
        const float BentTime = .6f;
        const float RecoveryTime = 1.1f;
        FigureClips.Sit(pose, t);
        float heave = InterpolateKeys(t, (0, 0), (.4f, -.4f), (BentTime, 1), (RecoveryTime, 1), (SickSeconds, 0));
        pose.Rotate(Joint.Body, x: 22 * heave);
        pose.Squash(Head, -.12f * heave);
        pose.Face = Face.Sick;
    }) with { Events = [(.5f, Puke)] };

    public static AnimatorController Driller { get; } = AnimalControllers.Person.With("Driller",
        WhenTriggered("Drill", drilling with { Name = "Drill", Length = 1.95f, Loops = false }), While("isHammering, !isInAir", drilling),
        WhenTriggered("Wave", wavingWithJackhammer, condition: "walkSpeed < .3", name: "Wave"));

    public static AnimatorController Driver { get; } =
        AnimalControllers.Person.With("Lorry driver", While("Sleeping", dozing) with { BlendSeconds = .5f });

    public static AnimatorController Rider { get; } = AnimalControllers.Person.With("Tower builder",
        WhenTriggered("Sick", sick), While("isSitting, angularSpinSpeed > 60", screaming, name: "ani_cs_SittingScreaming"),
        While("isSitting, angularSpinSpeed > 25", reeling));
}
