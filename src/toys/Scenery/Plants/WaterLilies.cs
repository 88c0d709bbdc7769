namespace Toybox.Toys.Scenery;

/// <summary>3D model of a water lily.</summary>
public static class WaterLilies
{
    /// <summary>Adds a water lily to the mesh: a floating leaf with a blossom.</summary>
    public static void AddLily(this MeshBuilder mesh, Colour petals)
    {
        DrawLeaf(mesh);
        DrawBlossom(mesh, petals);
    }

    // Draws the round leaf of a water lily, with a notch on the right.
    static void DrawLeaf(MeshBuilder mesh)
    {
        const float Radius = .55f;
        const int PointCount = 19;
        const float NotchAngle = 14, AngleStep = 18.4f;
        var rim = Enumerable.Range(0, PointCount).Select(i => Radius * Angle.Direction(NotchAngle + i * AngleStep));
        mesh.Paint = Palette.Leaf.Mix(Palette.Lime, .3f);
        using (mesh.PushTransform(new Vector3(0, .04f, 0), pitch: 90))
            mesh.AddExtruded(mesh.RoundedOutline(radius: .05f, [new(.12f, 0), .. rim]), thickness: .08f, edgeRadius: .035f);
    }

    static void DrawBlossom(MeshBuilder mesh, Colour petals)
    {
        const int PetalCount = 6;
        mesh.Paint = petals;
        for (int i = 0; i < PetalCount; i++)
            using (mesh.PushTransform(Vector3.Zero, yaw: i * 360 / PetalCount))
            using (mesh.PushTransform(new Vector3(.16f, .2f, 0), roll: 50))
                mesh.AddSphere(default, radii: new(.17f, .055f, .1f), detail: 4);
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(0, .2f, 0), radius: .09f, detail: 4);
    }
}
