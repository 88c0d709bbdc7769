namespace Toybox.Toys.Tools;

/// <summary>3D model of a broom.</summary>
static class BroomModel
{
    /// <summary>Adds a broom to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        BroomHandle.Draw(mesh, colour);
        mesh.Paint = colour;
        mesh.AddBox(0, .52f, 0, size: new(.95f, .2f, .34f), edgeRadius: .08f);

        mesh.Paint = Palette.Honey.Mix(Palette.Straw, .3f).WithGloss(.1f);
        for (int i = 0; i < 9; i++)
            mesh.ForBothSides(.08f, z =>
            {
                Vector3 root = new((i - 4) * .1f, .48f, z);
                Vector3 tip = new((i - 4) * .125f, .055f, z * 1.8f);
                mesh.AddTube(segments: 7, t => .085f - .03f * t, root, tip);
            });
    }
}
