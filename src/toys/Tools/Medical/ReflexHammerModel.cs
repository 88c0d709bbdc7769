namespace Toybox.Toys.Tools;

/// <summary>3D model of a reflex hammer.</summary>
static class ReflexHammerModel
{
    /// <summary>Adds a reflex hammer to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddRevolved(segments: 14,
            mesh.CreateSmoothProfile(new(0, 0), new(.06f, .02f), new(.075f, .1f), new(.05f, .5f), new(.05f, .85f)));
        mesh.Paint = colour;
        using (mesh.PushTransform(new Vector3(0, .95f, 0), pitch: 90))
        {
            var head = mesh.RoundedOutline(radius: .09f, new(-.28f, -.1f), new(.28f, -.1f), new(.1f, .17f), new(-.1f, .17f));
            mesh.AddExtruded(head, thickness: .2f, edgeRadius: .08f);
        }
    }
}
