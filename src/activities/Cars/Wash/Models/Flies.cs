namespace Mobbi.Cars;

/// <summary>Particle effect for the flies around a dirty car.</summary>
static class Flies
{
    static readonly Model model = Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Night;
        mesh.AddSphere(default, new Vector3(.34f, .3f, .46f), detail: 4);
        // Wings and eyes.
        mesh.Paint = Palette.Milk;
        mesh.ForBothSides(.3f, x => mesh.AddSphere(new(x, .26f, -.05f), new Vector3(.3f, .08f, .2f), detail: 3));
        mesh.ForBothSides(.14f, x => mesh.AddSphere(new(x, .08f, -.4f), radius: .13f, detail: 3));
    });

    public static ParticleEffect Effect { get; } = new("Flies", static flies =>
    {
        flies.Model = model;
        flies.Rate = 3.2f;
        flies.MaxParticles = 9;
        flies.Prewarms = true;
        flies.SimulatesInWorld = false;
        flies.Shape = EmissionShape.Box(new(2.4f, 4.6f, 1.4f));
        flies.Speed = 0;
        flies.Size = (.2f, .28f);
        flies.Lifetime = (2, 3.4f);
        flies.Wander = 2.6f;
        flies.RockingDegrees = 25;
        flies.RotationSpeed = (-160, 160);
        flies.SizeOverLife = KeyframeCurve.Linear((0, 0), (.12f, 1), (.88f, 1), (1, 0));
    });
}
