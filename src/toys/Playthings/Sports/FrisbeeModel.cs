namespace Toybox.Toys.Playthings;

/// <summary>3D model of a frisbee.</summary>
static class FrisbeeModel
{
    /// <summary>Adds a frisbee to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 38, edgeRadius: .04f,
            new(.6f, .03f), new(.66f, 0), new(.7f, .05f), new(.66f, .15f), new(.5f, .2f), new(0, .2f));
        mesh.SetPaint(secondColour)
            .AddRevolved(new(0, .18f, 0), segments: 34, edgeRadius: .01f, new(.3f, .0f), new(.46f, 0), new(.45f, .035f), new(.31f, .035f));
        using (mesh.PushTransform(new Vector3(0, .21f, 0), pitch: 90))
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .2f), thickness: .04f, edgeRadius: .015f);
    }
}
