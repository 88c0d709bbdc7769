using static Toybox.Curves;

namespace Mobbi.RacingCars;

/// <summary>3D model, animations and pop effect of a party balloon, which sways and is squeezed when tapped.</summary>
static class PartyBalloon
{
    /// <summary>3D model of a balloon. The renderer sets its colour. The origin is at the knot.</summary>
    public static readonly Model Model = Model.Create(static mesh =>
    {
        // Knot.
        mesh.AddRevolved(segments: 12, edgeRadius: .02f, new(0, -.1f), new(.12f, -.12f), new(.04f, .04f), new(0, .04f));
        // The balloon is wider at the top than at the bottom.
        var profile = Angle.DirectionsBetween(-90, 90, mesh.GetStepCount(18, min: 8)).Select(static direction =>
            new Vector2(MathF.Max(direction.X, 0) * .78f * (1 + .14f * direction.Y), .92f + .94f * direction.Y));
        mesh.AddRevolved(30, Outline.SmoothOpen([.. profile]));
    });

    /// <summary>Animation clip of a balloon being squeezed by a tap.</summary>
    static readonly Clip squeezing = Clip.Once("Squeeze", seconds: .45f, static (pose, t) =>
        pose.Squash(Joint.Body, .3f * DampedOscillation(t, frequency: 4, damping: 7) * MathF.Min(1, t / .04f)));

    /// <summary>Animator controller for a balloon that sways and is squeezed when tapped.</summary>
    public static readonly AnimatorController Controller = ObjectControllers.Balloon.With(
        new AnimatorLayer("Touched",
            AnimatorState.WhenTriggered("Tap", squeezing) with { BlendSeconds = 0 },
            AnimatorState.Else(ObjectClips.Resting)) { IsAdditive = true });

    public static readonly ParticleEffect PopEffect = new("Bits of a balloon", static system =>
    {
        ParticleEffect.Stars.Configure(system);
        system.Model = Toybox.ParticleArt.Puff;
        system.Size = (.12f, .28f);
        system.DestroysObject = true;
        system.PlaysOnStart = true;
    });
}
