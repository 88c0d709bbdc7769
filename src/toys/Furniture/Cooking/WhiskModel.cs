namespace Toybox.Toys.Furniture;

/// <summary>3D model of a whisk.</summary>
static class WhiskModel
{
    /// <summary>Adds a whisk to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddTube(segments: 8, t => .09f - .03f * t, new(0, .09f, 0), new(0, .55f, 0));
        using (mesh.PushTransform(0, .55f, 0)) DrawLoops(mesh, height: .72f, radius: .2f);
    }

    /// <summary>Adds the wire loops of a whisk to the mesh, pointing up.</summary>
    public static void DrawLoops(MeshBuilder mesh, float height, float radius)
    {
        Vector3[] rightHalf = [new(radius * .85f, height * .8f, 0), new(radius * .8f, height * .5f, 0), new(.03f, height * .15f, 0)];
        var leftHalf = rightHalf.Select(static point => point with { X = -point.X }).Reverse();
        Vector3[] loop = [.. leftHalf, new(0, height, 0), .. rightHalf];
        mesh.SetPaint(Materials.StainlessSteel).AddTube(radius: .05f, segments: 7, default, new(0, height * .2f, 0));
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(Vector3.Zero, yaw: i * 60)) mesh.AddTube(radius: .022f, segments: 5, loop);
    }
}
