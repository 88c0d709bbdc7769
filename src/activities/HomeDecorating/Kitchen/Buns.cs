namespace Mobbi.HomeDecorating;

/// <summary>Buns in the oven. They fly out when it opens.</summary>
static class Buns
{
    /// <summary>Particle effect for buns flying out of the oven as it opens.</summary>
    public static ParticleEffect Flying { get; } = new("Buns", static system =>
    {
        ParticleEffect.Stars.Configure(system);
        system.Model = Model.Create(static mesh =>
        {
            using (mesh.PushTransform(Vector3.Zero, scale: 2)) DrawBun(mesh);
        });
        system.StartColourChoices = [RgbaColour.White];
        system.Bursts.Clear();
        system.Bursts.Add(new(0, 7));
        system.Size = (.6f, .8f);
    });

    /// <summary>Adds a row of four buns to the mesh.</summary>
    public static void DrawRow(MeshBuilder mesh)
    {
        for (int i = 0; i < 4; i++)
            using (mesh.PushTransform(-.72f + .48f * i, .12f, 0)) DrawBun(mesh);
    }

    static void DrawBun(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0xE0A050).WithGloss(.3f);
        mesh.AddSphere(default, new Vector3(.21f, .17f, .24f), detail: 5);
        // Icing.
        mesh.Paint = Palette.Milk;
        mesh.AddSphere(new(0, .13f, 0), new Vector3(.1f, .05f, .11f), detail: 4);
    }
}
