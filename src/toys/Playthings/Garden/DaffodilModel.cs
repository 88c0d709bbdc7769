namespace Toybox.Toys.Playthings;

/// <summary>3D model of a daffodil.</summary>
static class DaffodilModel
{
    const int PetalCount = 6;

    /// <summary>Adds a daffodil with two long leaves to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        FlowerParts.DrawStem(mesh, height: 1, leaves: 0);
        FlowerParts.DrawLongLeaves(mesh, radius: .075f, bend: new(1.5f, .5f), tip: new(2.8f, .85f));
        using var _ = mesh.PushTransform(new Vector3(0, 1.05f, -.06f), pitch: 16);
        DrawPetals(mesh.SetPaint(Palette.Honey));
        DrawTrumpet(mesh.SetPaint(Palette.Carrot));
    }

    static void DrawPetals(MeshBuilder mesh)
    {
        for (int i = 0; i < PetalCount; i++)
            using (mesh.PushTransform(Vector3.Zero, roll: i * 360f / PetalCount))
                mesh.AddSphere(new(0, .24f, 0), radii: new(.14f, .2f, .05f), detail: 4);
    }

    static void DrawTrumpet(MeshBuilder mesh)
    {
        Vector2[] profile = [new(.08f, 0), new(.13f, .2f), new(.19f, .27f), new(.13f, .26f), new(.06f, .08f), new(0, .08f)];
        using (mesh.PushTransform(Vector3.Zero, pitch: -90)) mesh.AddRevolved(segments: 18, edgeRadius: .02f, profile);
    }
}
