namespace Toybox.Toys.Tools;

/// <summary>3D model of an otoscope, a doctor's lamp for examining ears.</summary>
static class OtoscopeModel
{
    /// <summary>Draws an otoscope that stands on its handle and points to the left.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        var handle = mesh.CreateSmoothProfile(new(0, 0), new(.1f, .02f), new(.12f, .12f), new(.09f, .4f), new(.1f, .65f));
        mesh.SetPaint(colour).AddRevolved(segments: 18, handle);
        mesh.AddSphere(new(0, .78f, 0), radius: .19f, detail: 6);
        DrawFunnel(mesh.SetPaint(Palette.Night));
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .4f).WithGlow(1)).AddSphere(new(-.42f, .8f, 0), radius: .055f, detail: 3);
    }

    static void DrawFunnel(MeshBuilder mesh)
    {
        Vector2[] profile = [new(0, 0), new(.14f, 0), new(.05f, .32f), new(0, .32f)];
        using (mesh.PushTransform(new Vector3(-.1f, .8f, 0), roll: 90)) mesh.AddRevolved(segments: 16, edgeRadius: .02f, profile);
    }
}
