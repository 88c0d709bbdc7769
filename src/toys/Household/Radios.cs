using static Toybox.AnimatorState;
using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Household;

/// <summary>Animator controller and particle effect shared by all radios.</summary>
public static class Radios
{
    static readonly Model note = Model.Create(static mesh =>
    {
        mesh.AddSphere(new(-.18f, -.32f, 0), radii: new(.27f, .2f, .14f), detail: 4);
        mesh.AddPole(radius: .06f, bottom: -.3f, top: .5f, segments: 6, x: .04f);
        mesh.AddTube(radius: .08f, segments: 6, new(.04f, .48f, 0), new(.24f, .36f, 0), new(.36f, .12f, 0));
    });

    static readonly Clip beat = Loop("Beat", seconds: 2,
        Squash(Joint.Root, Swing(.09f, cycles: 2)),
        Rotate(Joint.Root, z: Swing(4)));

    /// <summary>
    /// Animator controller of a radio. The radio dances at two beats per second while "Playing" is true, or at "bps" beats per second while
    /// that parameter is above 0. The trigger "TurnedOn" makes it jump, and "Wobble" draws the player's attention to it.
    /// </summary>
    public static readonly AnimatorController Controller = new("Radio", new AnimatorLayer("All",
        WhenTriggered("TurnedOn", Motion.ObjectClips.Bounce),
        WhenTriggered("Wobble", Motion.ObjectClips.Wobble) with { BlendSeconds = .05f },
        While("bps > 0", beat) with { SpeedParameter = "bps" },
        While("Playing", beat) with { Speed = 2 },
        Else(Motion.ObjectClips.Resting)))
    {
        Bools = ["Playing"],
        Floats = ["bps"],
        Triggers = ["TurnedOn", "Wobble"],
    };

    /// <summary>Particle effect of coloured notes rising from a radio. Does not play automatically.</summary>
    public static ParticleEffect Notes { get; } = new("Notes", static system =>
    {
        ParticleEffect.Hearts.Configure(system);
        system.Model = note;
        system.StartColourChoices = [Palette.Poppy, Palette.Ocean, Palette.Plum, Palette.Leaf];
        system.Shape = EmissionShape.Cone(angle: 35, radius: .5f);
        system.Size = (.6f, .9f);
        system.Speed = (1.6f, 2.4f);
        system.PlaysOnStart = false;
    });
}
