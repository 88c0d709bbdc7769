namespace Mobbi.HomeSweetHome;

/// <summary>3D models for the vegetable beds and the garden wall, and the soil particle effect.</summary>
static class GardenBeds
{
    public static readonly Colour Soil = new(0x6E4529);
    public static readonly Colour Terracotta = new(0xD9794B);

    /// <summary>Particle effect for the soil that flies up when a seed sinks into the bed.</summary>
    public static ParticleEffect Dirt { get; } = new("Dirt", static system =>
    {
        // Lumps of soil fly up and fall back like the stars.
        ParticleEffect.Stars.Configure(system);
        system.Model = Model.Create(static mesh => mesh.SetPaint(Soil).AddSphere(default, radius: .35f, detail: 3));
        system.StartColourChoices = [RgbaColour.White];
        system.Size = (.3f, .7f);
    });

    /// <summary>3D model of the coping stones on top of the garden wall.</summary>
    public static readonly Model Coping = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xF0D9C0).WithGloss(.2f));
        mesh.AddStandingBox(0, 0, 0, new(64, .4f, 1), edgeRadius: .12f);
    });

    /// <summary>Creates the 3D model of a terracotta trough for a vegetable bed.</summary>
    /// <param name="pegs">Width of the trough, in pegs.</param>
    public static Model CreateTrough(int pegs, float height) => Model.Create(mesh =>
    {
        float width = pegs * Grid.PegSpacing;
        mesh.SetPaint(Terracotta.WithGloss(.2f));
        mesh.AddStandingBox(0, 0, -1.86f, new(width + .6f, height, .3f), edgeRadius: .1f);
        mesh.ForBothSides(width / 2 + .15f, x => mesh.AddStandingBox(x, 0, -.1f, new(.3f, height, 3.6f), edgeRadius: .1f));
        // Rim.
        mesh.SetPaint(Terracotta.Mix(Palette.Milk, .18f).WithGloss(.25f));
        mesh.AddStandingBox(0, height - .16f, -1.92f, new(width + .8f, .22f, .42f), edgeRadius: .1f);
    });
}
