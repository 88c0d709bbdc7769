namespace Toybox.Toys.Playthings;

/// <summary>3D model of a daisy.</summary>
static class DaisyModel
{
    const int PetalCount = 11;

    /// <summary>Draws a daisy that faces the camera.</summary>
    public static void Draw(MeshBuilder mesh, Colour petals)
    {
        FlowerParts.DrawStem(mesh, height: .95f);
        using var _ = mesh.PushTransform(new Vector3(0, 1, -.05f), pitch: 24);
        DrawPetals(mesh.SetPaint(petals));
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.04f), radii: new(.17f, .17f, .1f), detail: 5);
    }

    static void DrawPetals(MeshBuilder mesh)
    {
        for (int i = 0; i < PetalCount; i++)
            using (mesh.PushTransform(Vector3.Zero, roll: i * 360f / PetalCount))
                mesh.AddSphere(new(0, .3f, 0), radii: new(.085f, .19f, .04f), detail: 4);
    }
}
