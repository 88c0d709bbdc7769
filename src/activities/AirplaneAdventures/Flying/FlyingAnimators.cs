using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.AirplaneAdventures;

/// <summary>Animator controllers for the flying scene: the small plane, its pilot, the stars and the seagull.</summary>
static class FlyingAnimators
{
    static readonly Clip still = Clip.Loop("Idle", seconds: 1, static (_, _) => { });

    static readonly Clip rolling = Clip.Once("BarrelRoll", seconds: 1.6f, (pose, t) =>
    {
        pose.Rotate(Joint.Root, x: InterpolateKeys(t, (0, 0), (.2f, -14), (1.25f, 372), (1.6f, 360)));
        pose.Move(Joint.Root, y: .9f * Arc(t, .2f, 1.3f));
    });

    static readonly Clip loopingTheLoop = Clip.Once("Loop", seconds: 2, (pose, t) =>
    {
        const float Radius = 2.6f;
        float degrees = InterpolateKeys(t, (0, 0), (2, 360));
        var direction = Angle.Direction(degrees);
        pose.Rotate(Joint.Root, z: degrees);
        pose.Move(Joint.Root, Radius * direction.Y, Radius - Radius * direction.X);
    });

    static readonly Clip chosen = Clip.Once("Select", seconds: .8f, (pose, t) =>
    {
        pose.Move(Joint.Root, y: .6f * Arc(t, 0, .35f));
        pose.Squash(Joint.Root, .16f * Envelopes.ImpactPulse(t - .33f));
    });

    const float RockingSeconds = 1.5f;

    static readonly Clip rocking = Clip.Loop("Rocking", RockingSeconds, (pose, t) =>
    {
        const float Frequency = 1 / RockingSeconds;
        pose.Rotate(Joint.Root, x: 13 * SineWave(t, Frequency), z: 2.5f * SineWave(t, 2 * Frequency));
        pose.Move(Joint.Root, y: .2f * SineWave(t, Frequency, phase: .25f));
    }) with { Events = [(1.4f, "SetAnimationSpeed")] };

    // Moments of the numbered star's clip at which the star appears and has disappeared, in seconds.
    const float StarAppearsTime = .6f;
    const float StarGoneTime = 3.6f;

    // Animation clip of the numbered star: it pops in, sways, and pulses while its number is spoken.
    static readonly Clip showingNumber = Clip.Once("showStar", seconds: 3.7f, (pose, t) =>
    {
        float size = InterpolateKeys(t, (StarAppearsTime, 0), (1.1f, 1.12f), (1.35f, 1), (2.6f, 1), (2.8f, 1.2f), (3.1f, 1), (3.35f, 1.05f),
            (StarGoneTime, 0));
        pose.Scale(Joint.Root, size, size, 1);
        pose.Rotate(Joint.Root, z: InterpolateKeys(t, (StarAppearsTime, 150), (1.3f, -10), (1.9f, 7), (2.5f, 0)));
    }) with { Events = [(StarGoneTime, nameof(StarController.CallMoveStarToTop))] };

    static readonly Clip jumping = Clip.Once("Jump", seconds: 1, (pose, t) =>
    {
        const float TakeOffTime = .1f;
        const float LandingTime = .7f;
        pose.Move(Joint.Root, y: .45f * Arc(t, TakeOffTime, LandingTime));
        pose.Rotate(Joint.Root, y: InterpolateKeys(t, (TakeOffTime, 0), (LandingTime, 360)));
        pose.Squash(Joint.Root, .2f * Envelopes.ImpactPulse(t - .68f));
    });

    public static readonly AnimatorController Plane = new AnimatorController("Little plane")
        .With(new AnimatorLayer("Tricks", WhenTriggered("BarrelRoll", rolling), WhenTriggered("Loop", loopingTheLoop),
            WhenTriggered("Select", chosen), Else(still)))
        .With(new AnimatorLayer("Rocking", Else(rocking) with { SpeedParameter = "speed" }) { IsAdditive = true, Weight = 0 });

    public static readonly AnimatorController CountedStar = new AnimatorController("Counted star").With(new AnimatorLayer("Star",
        WhenTriggered("showStar", showingNumber) with { BlendSeconds = 0 },
        Else(Clip.Loop("Hidden", seconds: 1, static (pose, _) => pose.Scale(Joint.Root, 0, 0, 1))) with { BlendSeconds = 0 }));

    public static readonly AnimatorController SkyStar =
        new AnimatorController("Star in the sky").With(new AnimatorLayer("Star", WhenTriggered("Jump", jumping),
            Else(Clip.Loop("Idle", seconds: 2, static (pose, t) => pose.Rotate(Joint.Root, z: 8 * SineWave(t, .5f))))));

    public static readonly AnimatorController Pilot = AnimalControllers.Person.WithAliases("Celebrate = isCelebrating");

    public static readonly AnimatorController Seagull = AnimalControllers.Animal.WithAliases("Bounce = Somersault");
}
