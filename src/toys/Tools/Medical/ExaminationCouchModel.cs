namespace Toybox.Toys.Tools;

/// <summary>3D model of an examination couch.</summary>
static class ExaminationCouchModel
{
    /// <summary>Adds an examination couch to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour cloth)
    {
        DrawFrame();
        mesh.Paint = cloth.WithGloss(.35f);
        mesh.AddStandingBox(.55f, 1.06f, 0, size: new(2.9f, .34f, 1.7f), edgeRadius: .15f, steps: 3);
        using (mesh.PushTransform(new Vector3(-1.2f, 1.22f, 0), roll: -28))
            mesh.AddBox(-.35f, .02f, 0, size: new(1.2f, .32f, 1.7f), edgeRadius: .14f, steps: 3);
        mesh.Paint = Palette.Milk.WithGloss(.1f);
        mesh.AddBox(.55f, 1.41f, 0, size: new(2.7f, .03f, .95f), edgeRadius: .01f, steps: 1);

        void DrawFrame()
        {
            mesh.Paint = Materials.Steel;
            mesh.ForFourCorners(1.7f, .6f, (x, z) => mesh.AddTube(radius: .07f, segments: 8, new(x, .07f, z), new(x * .94f, 1, z)));
            mesh.AddBox(0, 1, 0, size: new(3.9f, .14f, 1.5f), edgeRadius: .06f);
        }
    }
}
