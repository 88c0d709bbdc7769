namespace Mobbi.ConstructionSite;

/// <summary>Colours, appearances, particle effects and small models shared by the sub-scenes of the construction site.</summary>
static class SiteModels
{
    public static readonly Colour Steel = new(0xB4BCD0);
    public static readonly Colour Rubber = new(0x3A4166);

    /// <summary>Appearances of the workers on the construction site.</summary>
    public static IReadOnlyList<Appearance> Crew { get; } =
    [
        Characters.Builder, Characters.Worker, Characters.Doctor.DressedAs(Characters.Builder),
        Characters.Nurse.DressedAs(Characters.Worker), Characters.Farmer.DressedAs(Characters.Builder),
        Characters.Mechanic.DressedAs(Characters.Worker),
    ];

    /// <summary>Creates the particle effect for dust puffs. Particles are only emitted when <c>Emit</c> is called.</summary>
    public static ParticleEffect CreateDust(Colour colour) => new("Dust", system =>
    {
        ParticleEffect.Stars.Configure(system);
        system.Model = ParticleArt.Puff;
        system.StartColourChoices = [colour, colour.Mix(Palette.Milk, .5f)];
        system.Shape = EmissionShape.Cone(angle: 65, radius: .4f);
        system.Size = (.45f, .95f);
        system.Speed = (2, 4.5f);
        system.Gravity = 0;
        system.Drag = 2.5f;
        system.Lifetime = (.5f, .9f);
    });

    /// <summary>Creates the particle effect for thick drops. Particles are only emitted when <c>Emit</c> is called.</summary>
    public static ParticleEffect CreateDrops(Colour colour) => new("Drops", system =>
    {
        ParticleEffect.Splash.Configure(system);
        system.Bursts.Clear();
        system.StartColourChoices = [colour];
    });

    public static Toy CreateProp(string name, Action<MeshBuilder> draw) => new() { Name = name, Model = Model.Create(draw) };

    /// <summary>Instantiates a prefab as an active object in the current scene.</summary>
    public static SceneObject Spawn(this SceneObject template, Vector3 position, Quaternion? rotation = null) =>
        template.Copy(position: position, rotation: rotation, isActive: true);
}
