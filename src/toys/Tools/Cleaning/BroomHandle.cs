namespace Toybox.Toys.Tools;

/// <summary>3D model of the long handle of a broom or mop.</summary>
static class BroomHandle
{
    /// <summary>Adds the long handle of a broom or mop to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour gripColour)
    {
        const float Top = 2.4f;
        mesh.Paint = Materials.Pine.WithGloss(.4f);
        mesh.AddPole(radius: .065f, bottom: .5f, top: Top, segments: 9);
        mesh.Paint = gripColour;
        mesh.AddPole(radius: .08f, bottom: Top - .4f, top: Top, segments: 9);
    }
}
