namespace Toybox.Toys.Tools;

/// <summary>Model of the long handle of a broom or mop.</summary>
static class BroomHandle
{
    /// <summary>Adds the long handle of a broom or mop to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour gripColour)
    {
        const float Top = 2.4f;
        mesh.Paint = Materials.Pine.WithGloss(.4f);
        mesh.AddTube(radius: .065f, segments: 9, new(0, .5f, 0), new(0, Top, 0));
        mesh.Paint = gripColour;
        mesh.AddTube(radius: .08f, segments: 9, new(0, Top - .4f, 0), new(0, Top, 0));
    }
}
