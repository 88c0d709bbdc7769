namespace Mobbi.Cars;

/// <summary>Particle effect for the dust behind a car's wheels.</summary>
static class CarDust
{
    public static readonly ParticleEffect Effect = new("Dust", static system =>
    {
        system.Model = ParticleArt.Puff;
        system.StartColourChoices = [WorkshopModel.Cream, Palette.Milk];
        system.PlaysOnStart = false;
        system.Rate = 18;
        system.Shape = EmissionShape.Cone(angle: 40, radius: .2f);
        system.Speed = (.8f, 2);
        system.Size = (.35f, .8f);
        system.Lifetime = (.5f, 1);
        system.Drag = 1.5f;
        system.SizeOverLife = KeyframeCurve.Linear((0, .3f), (.3f, 1), (1, 0));
    });
}
