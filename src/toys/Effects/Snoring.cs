namespace Toybox.Toys.Effects;

/// <summary>Particle effect for sleeping characters.</summary>
/// <example section="Characters" seen="Farm/Bedtime">`Add(Snoring.SleepLetters)`</example>
public static class Snoring
{
    static readonly Model letter = Model.Create(static mesh =>
    {
        mesh.Paint = Paint.Tinted.Unlit();
        mesh.AddBox(0, .4f, 0, size: new(.8f, .2f, .2f), edgeRadius: .09f);
        mesh.AddBox(0, -.4f, 0, size: new(.8f, .2f, .2f), edgeRadius: .09f);
        using (mesh.PushTransform(Vector3.Zero, roll: 52)) mesh.AddBox(new(1.15f, .2f, .2f), edgeRadius: .09f);
    });

    /// <summary>Stream of rising letters Z above a sleeping character. They glow in the dark.</summary>
    public static ParticleEffect SleepLetters { get; } = new("Snoring", static system =>
    {
        system.Model = letter;
        system.StartColourChoices = [Palette.Milk];
        system.Rate = .9f;
        system.Shape = EmissionShape.Cone(14);
        system.Speed = .8f;
        system.Size = (.55f, .8f);
        system.Lifetime = 2.6f;
        system.Wander = .3f;
        system.RockingDegrees = 12;
        system.SizeOverLife = KeyframeCurve.Linear((0, 0), (.2f, 1), (.75f, 1), (1, 0));
    });
}
