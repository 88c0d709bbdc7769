namespace Toybox.Toys.Tools;

/// <summary>Model of an otoscope: an instrument with a lamp, for looking into ears.</summary>
static class OtoscopeModel
{
    /// <summary>Draws an otoscope: an instrument with a lamp, for looking into ears.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddRevolved(segments: 18,
            mesh.CreateSmoothProfile(new(0, 0), new(.1f, .02f), new(.12f, .12f), new(.09f, .4f), new(.1f, .65f)));
        mesh.AddSphere(new(0, .78f, 0), radius: .19f, detail: 6);
        mesh.Paint = Palette.Night;
        using (mesh.PushTransform(new Vector3(-.1f, .8f, 0), roll: 90))
            mesh.AddRevolved(segments: 16, edgeRadius: .02f, new(0, 0), new(.14f, 0), new(.05f, .32f), new(0, .32f));
        mesh.Paint = Palette.Honey.Mix(Palette.Milk, .4f).WithGlow(1);
        mesh.AddSphere(new(-.42f, .8f, 0), radius: .055f, detail: 3);
    }
}
