namespace Toybox.Toys.Vehicles;

/// <summary>Adds a smiling face to the mesh of a train engine.</summary>
public static class EngineFace
{
    /// <summary>Adds a smile with rosy cheeks to the spherical nose of an engine.</summary>
    public static void AddEngineSmile(this MeshBuilder mesh, float radius)
    {
        Vector3 PointOnNose(float x, float y) => Vector3.Normalize(new(x, y, 1)) * new Vector3(1, .92f, .92f) * radius;
        mesh.Paint = new Colour(0x3A2A2C);
        mesh.AddTube(radius: .055f, segments: 7, PointOnNose(-.42f, -.28f), PointOnNose(-.24f, -.46f), PointOnNose(0, -.53f),
            PointOnNose(.24f, -.46f), PointOnNose(.42f, -.28f));
        mesh.Paint = Palette.Blossom.WithGloss(.3f);
        mesh.ForBothSides(.78f, x => mesh.AddSphere(PointOnNose(x, -.16f) * .97f, radii: new(.13f, .12f, .1f), detail: 4));
    }
}
