namespace Mobbi.SpringToLife;

/// <summary>Particle effects for the garden.</summary>
static class GardenEffects
{
    // The wings seem to flap when the particle rotates.
    static readonly Model butterfly = Model.Create(DrawButterfly);

    public static readonly ParticleEffect Butterflies = new("Butterflies", static system =>
    {
        system.Model = butterfly;
        system.StartColourChoices = [Palette.Honey, Palette.Blossom, Palette.Sky, Palette.Milk];
        system.PlaysOnStart = false;
        system.Rate = 1.2f;
        system.Shape = EmissionShape.Box(new(20, 5, 2));
        system.Lifetime = (6, 9);
        system.Speed = (.2f, .5f);
        system.Size = (.55f, .8f);
        system.Wander = 1.5f;
        system.StartRotation = (-25, 25);
        system.SizeOverLife = KeyframeCurve.Linear((0, 0), (.08f, 1), (.9f, 1), (1, 0));
    });

    public static readonly ParticleEffect Spores = new("Spores", static system =>
    {
        ParticleEffect.Smoke.Configure(system);
        system.Loops = false;
        system.PlaysOnStart = false;
        system.Rate = 0;
        system.Duration = 1;
        system.Bursts.Add(new(0, 9));
        system.Shape = EmissionShape.Cone(angle: 50, radius: .3f);
        system.Size = (.2f, .42f);
        system.StartColourChoices = [Palette.Blossom, Palette.Milk, Palette.Honey];
    });

    public static ParticleEffect CreatePollenEffect(Colour colour, int count) => new("Pollen", system =>
    {
        ParticleEffect.Stars.Configure(system);
        system.Model = ParticleArt.Puff;
        system.StartColourChoices = [Palette.Honey, colour, Palette.Milk];
        system.Bursts.Clear();
        system.Bursts.Add(new(0, count));
        system.Size = (.18f, .36f);
        system.Speed = (2.5f, 5);
        system.Gravity = 1.5f;
    });

    static void DrawButterfly(MeshBuilder mesh)
    {
        mesh.Paint = Paint.Tinted.WithGloss(.3f);
        mesh.ForBothSides(1, side =>
        {
            using var wings = mesh.PushTransform(Vector3.Zero, yaw: 28 * side);
            mesh.AddSphere(new(.34f * side, .2f, 0), new Vector3(.34f, .32f, .05f), detail: 4);
            mesh.AddSphere(new(.26f * side, -.22f, 0), new Vector3(.24f, .24f, .05f), detail: 4);
        });
        mesh.Paint = Palette.Night;
        mesh.AddSphere(default, new Vector3(.07f, .36f, .08f), detail: 3);
    }
}
