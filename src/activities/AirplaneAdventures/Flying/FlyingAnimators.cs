using static Toybox.AnimatorState;
using static Toybox.Toys.Motion.Tracks;

namespace Mobbi.AirplaneAdventures;

/// <summary>Animation controllers of the flying scene: the small plane, its pilot, the stars and the seagull.</summary>
static class FlyingAnimators
{
    static readonly Clip rolling = Once("BarrelRoll", seconds: 1.6f,
        Rotate(Joint.Root, x: Keyframes((0, 0), (.2f, -14), (1.25f, 372), (1.6f, 360))),
        Move(Joint.Root, y: Arc(height: .9f, from: .2f, to: 1.3f)));

    static readonly Clip loopingTheLoop = Clip.Once("Loop", seconds: 2, static (pose, t) =>
    {
        const float Radius = 2.6f;
        float degrees = Curves.InterpolateKeys(t, (0, 0), (2, 360));
        var direction = Angle.Direction(degrees);
        pose.Rotate(Joint.Root, z: degrees);
        pose.Move(Joint.Root, Radius * direction.Y, Radius - Radius * direction.X);
    });

    static readonly Clip chosen = Once("Select", seconds: .8f,
        Move(Joint.Root, y: Arc(height: .6f, from: 0, to: .35f)),
        Squash(Joint.Root, Impact(.16f, at: .33f)));

    static readonly Clip rocking = Loop("Rocking", seconds: 1.5f,
        Rotate(Joint.Root, x: Swing(13), z: Swing(2.5f, cycles: 2)),
        Move(Joint.Root, y: Swing(.2f, phase: .25f))) with
    {
        Events = [(1.4f, "SetAnimationSpeed")],
    };

    /// <summary>Animation of the numbered star, which pops in, sways, and pulses while its number is spoken.</summary>
    static readonly Clip shown = Once("showStar", seconds: 3.7f,
        Resize(Keyframes((.6f, 0), (1.1f, 1.12f), (1.35f, 1), (2.6f, 1), (2.8f, 1.2f), (3.1f, 1), (3.35f, 1.05f), (3.6f, 0))),
        Rotate(Joint.Root, z: Keyframes((.6f, 150), (1.3f, -10), (1.9f, 7), (2.5f, 0)))) with
    {
        Events = [(3.6f, nameof(StarController.CallMoveStarToTop))],
    };

    static readonly Clip hidden = Loop("Hidden", seconds: 1, Resize(static (_, _) => 0));

    static readonly Clip jumping = Once("Jump", seconds: 1,
        Move(Joint.Root, y: Arc(height: .45f, from: .1f, to: .7f)),
        Rotate(Joint.Root, y: Keyframes((.1f, 0), (.7f, 360))),
        Squash(Joint.Root, Impact(.2f, at: .68f)));

    public static readonly AnimatorController Plane = new AnimatorController("Little plane")
        .With(new AnimatorLayer("Tricks", WhenTriggered("BarrelRoll", rolling), WhenTriggered("Loop", loopingTheLoop),
            WhenTriggered("Select", chosen), Else(Loop("Idle", seconds: 1))))
        .With(new AnimatorLayer("Rocking", Else(rocking) with { SpeedParameter = "speed" }) { IsAdditive = true, Weight = 0 });

    public static readonly AnimatorController CountedStar = new AnimatorController("Counted star")
        .With(new AnimatorLayer("Star", WhenTriggered("showStar", shown) with { BlendSeconds = 0 }, Else(hidden) with { BlendSeconds = 0 }));

    public static readonly AnimatorController SkyStar = new AnimatorController("Star in the sky")
        .With(new AnimatorLayer("Star", WhenTriggered("Jump", jumping), Else(Loop("Idle", seconds: 2, Rotate(Joint.Root, z: Swing(8))))));

    public static readonly AnimatorController Pilot = AnimalControllers.Person.WithAliases("Celebrate = isCelebrating");

    public static readonly AnimatorController Seagull = AnimalControllers.Animal.WithAliases("Bounce = Somersault");

    /// <summary>Scales a star, which stays as thick as it is.</summary>
    static JointTrack Resize(Track size) => (pose, time, clipSeconds) =>
    {
        float scale = size(time, clipSeconds);
        pose.Scale(Joint.Root, scale, scale, 1);
    };
}
