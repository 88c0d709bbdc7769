using Mobbi;
using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.Curves;

namespace Toybox.Toys.Diving;

/// <summary>
/// Animator controller of divers. The body is upright in all clips: <see cref="DiverSwimming"/> leans it into the direction of movement.
/// </summary>
public static class DiverMoves
{
    /// <summary>Height of a diver's pivot above the soles, in pegs.</summary>
    const float CentreHeight = 1.9f;

    static readonly Clip floating = Clip.Loop("Idle", 3.2f, static (pose, t) =>
    {
        Kick(pose, 16 * Swing(t, .625f));
        pose.Turn(Hips, x: 8 + 3 * Swing(t, .3125f));
        pose.TurnBoth(ArmRight, x: -38, y: 18 * Swing(t, .625f), z: 30);
    }) with { LeavesHeadFree = true };

    static readonly Clip kicking = Clip.Loop("Swim", .8f, static (pose, t) =>
    {
        Kick(pose, 30 * Swing(t, 2.5f));
        pose.TurnBoth(ArmRight, x: -70 + 45 * Swing(t, 1.25f), z: 34 + 22 * Swing(t, 1.25f, .25f));
        pose.Turn(Head, x: -30);
        pose.Face = Face.Happy;
    });

    static readonly Clip aiming = Clip.Loop("TakingPhoto", 1.6f, static (pose, t) =>
    {
        Kick(pose, 12 * Swing(t, 1.25f));
        pose.TurnBoth(ArmRight, x: -105);
        pose.Face = Face.Winking;
    });

    static readonly Clip lookingAround = Clip.Once("LookAround", 1.5f, static (pose, t) =>
    {
        floating.Apply(pose, t);
        pose.Turn(Head, y: Keys(t, 0, 0, .4f, 30, .95f, -30, 1.5f, 0));
    });

    static readonly Clip tumbling = Clip.Once("KnockBack", 1.1f, static (pose, t) =>
    {
        pose.Turn(Hips, x: -360 * Keys(t, 0, 0, 1.1f, 1));
        pose.TurnBoth(ArmRight, z: 80 * Arc(t, 0, 1.1f));
        pose.TurnBoth(LegRight, z: 25 * Arc(t, 0, 1.1f));
        pose.Face = Face.Surprised;
    });

    static readonly Clip afloat = Clip.Loop("Afloat", 1, static (pose, _) => pose.Move(Root, y: -CentreHeight));

    static readonly AnimatorController controller = AnimalMoves.Person
        .With("Diver",
            On("PhotoPose1", Posing("PhotoPose1", lean: 26, tip: 0)), On("PhotoPose2", Posing("PhotoPose2", lean: -10, tip: 24)),
            On("KnockBack", tumbling), On("LookAround", lookingAround) with { Until = "swimSpeed > .1 | TakingPhoto" },
            While("TakingPhoto", aiming), While("swimSpeed > .1", kicking) with { SpeedParameter = "swimSpeed", BlendSeconds = .3f },
            Else(floating) with { BlendSeconds = .3f })
        .With(new AnimatorLayer("Afloat", Else(afloat) with { BlendSeconds = 0 }) { IsAdditive = true });

    /// <summary>
    /// Makes a round figure a diver. Moves the figure's origin to the middle of its body, and adds air bubbles at its mask.
    /// </summary>
    /// <param name="swimPositions">Positions to which the diver can swim back from off the screen.</param>
    /// <example section="Characters" seen="UnderTheSea">`Add(Toy.RoundPerson(…)).WithDiver&lt;Diver&gt;(floor, spots)`</example>
    public static T WithDiver<T>(this SceneObject person, float floorLevel, Transform[] swimPositions) where T : Human, new()
    {
        person.Require<Animator>().Controller = controller;
        person.Require<Collider>().Remove();
        person.Touchable(new(1.7f, 3.6f, 1.2f), new(0, .2f, 0));
        AirBubbles.Stream.Instantiate(person.Transform, new(.5f, 1.6f, .3f)).Require<ParticleSystem>().Rate = 1.6f;
        var diver = person.WithCharacter<T>();
        diver.floorLevel = floorLevel;
        diver.lookRangeMaxAngle = 30;
        diver.autoTurnToCamera = false;
        person.Add<DiverSwimming>().swimPositions = swimPositions;
        return diver;
    }

    static void Kick(Pose pose, float degrees)
    {
        pose.Turn(LegRight, x: 12 + degrees, z: 4);
        pose.Turn(LegLeft, x: 12 - degrees, z: -4);
    }

    static Clip Posing(string name, float lean, float tip) => Clip.Once(name, 1, (pose, t) =>
    {
        float strike = Keys(t, 0, 0, .12f, 1, .7f, 1, 1, 0);
        aiming.Apply(pose, t);
        pose.Turn(Hips, x: lean * strike, z: tip * strike);
        pose.Turn(LegLeft, x: 45 * strike);
    });
}
