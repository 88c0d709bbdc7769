namespace Toybox.Toys.Tools;

/// <summary>3D model of a paint roller.</summary>
static class PaintRollerModel
{
    /// <summary>Adds a paint roller to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour paint, Colour handle)
    {
        ToolHandle.Draw(mesh, handle, height: .42f, radius: .09f);
        mesh.Paint = Materials.Steel;
        mesh.AddTube(radius: .03f, segments: 6, new(0, .38f, 0), new(0, .66f, 0), new(.42f, .7f, 0), new(.42f, .98f, 0), new(.3f, .98f, 0));
        using (mesh.PushTransform(new Vector3(.33f, .98f, 0), roll: 90))
        {
            mesh.Paint = paint.WithGloss(.25f);
            mesh.AddCylinder(radius: .17f, height: .68f, edgeRadius: .05f, segments: 22);
            mesh.Paint = Palette.Milk;
            mesh.AddCylinder(new(0, .66f, 0), radius: .08f, height: .05f, edgeRadius: .01f, segments: 14);
        }
    }
}
