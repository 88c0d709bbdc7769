namespace Toybox.Toys.Playthings;

/// <summary>Model of a daisy.</summary>
static class DaisyModel
{
    /// <summary>Draws a daisy.</summary>
    public static void Draw(MeshBuilder mesh, Colour petals)
    {
        FlowerParts.DrawStem(mesh, height: .95f);
        using var _ = mesh.PushTransform(new Vector3(0, 1, -.05f), pitch: 24);
        mesh.SetPaint(petals);
        for (int i = 0; i < 11; i++)
            using (mesh.PushTransform(Vector3.Zero, roll: i * 360f / 11))
                mesh.AddSphere(new(0, .3f, 0), new Vector3(.085f, .19f, .04f), detail: 4);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.04f), new Vector3(.17f, .17f, .1f), detail: 5);
    }
}
