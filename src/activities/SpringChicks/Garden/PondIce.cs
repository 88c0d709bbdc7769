namespace Mobbi.SpringToLife;

/// <summary>3D models of the ice on the garden pond.</summary>
static class PondIce
{
    public static Model CreateIce(float width, float depth) => Model.Create(mesh =>
    {
        using var thickness = mesh.PushScale(y: 1.6f);
        mesh.SetPaint(new Colour(0xDDF1FF).WithGloss(.95f)).AddPondSurface(width, depth);
    });

    /// <summary>Creates the model of star-shaped frost crystals that lie on the ice.</summary>
    public static Model CreateFrost(float width, float depth) => Model.Create(mesh =>
    {
        mesh.Paint = Palette.Milk.WithGloss(.4f);
        foreach (var (i, direction) in Angle.Directions(5, startAngle: 24).Index())
        {
            Vector3 position = new(direction.X * width * .29f, .02f, direction.Y * depth * .27f);
            using var crystal = mesh.PushTransform(position, yaw: i * 31, pitch: 90);
            DrawFrostCrystal(mesh, length: 1.15f - i % 2 * .3f);
        }
    });

    static void DrawFrostCrystal(MeshBuilder mesh, float length)
    {
        for (int i = 0; i < 3; i++)
        {
            using var ray = mesh.PushTransform(Vector3.Zero, roll: i * 60);
            mesh.AddBox(new(length, .1f, .05f), edgeRadius: .02f, steps: 1);
        }
    }
}
