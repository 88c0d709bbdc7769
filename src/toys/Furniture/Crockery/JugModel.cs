namespace Toybox.Toys.Furniture;

/// <summary>3D model of a jug.</summary>
static class JugModel
{
    /// <summary>Adds a jug to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        Vector2[] outside =
        [
            new(0, 0), new(.33f, 0), new(.37f, .03f), new(.43f, .2f), new(.44f, .38f), new(.39f, .62f), new(.36f, .78f), new(.4f, .98f),
        ];
        Vector2[] inside = [new(.37f, 1.02f), new(.33f, .98f), new(.29f, .76f), new(0, .68f)];
        Vector3[] handle = [new(.36f, .9f, 0), new(.68f, .88f, 0), new(.68f, .42f, 0), new(.4f, .28f, 0)];
        Vector3 lip = new(-.36f, .94f, 0);
        mesh.SetPaint(colour).AddRevolved(segments: 28, mesh.CreateSmoothProfile([.. outside, .. inside]));
        using (mesh.PushTransform(lip, roll: 25)) mesh.AddSphere(default, radii: new(.17f, .07f, .14f), detail: 4);
        mesh.AddTube(radius: .065f, segments: 8, handle);
    }
}
