using static Mobbi.FamilyCamping.FamilyVan;

namespace Mobbi.FamilyCamping;

/// <summary>
/// 3D model of the van's roof, a lid that opens about a hinge along one side. The z axis points across the van from the hinge, and the x
/// axis to the rear.
/// </summary>
static class FamilyVanRoof
{
    static readonly Colour turquoise = new(0x19BDB8);

    /// <summary>Adds the roof to the mesh, with its sleeping compartment, portholes and luggage rack.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        DrawLid(mesh);
        DrawBedCompartment(mesh);
        DrawPortholes(mesh);
        DrawRoofRack(mesh);
    }

    static void DrawLid(MeshBuilder mesh)
    {
        // The paint is hardly shiny, because the large inside of the open lid would reflect the sun as a white spot.
        mesh.Paint = turquoise.WithGloss(.15f);
        using var _ = mesh.PushTransform(.08f, 0, Width / 2);
        mesh.AddStandingBox(new(Front - Back - .15f, .5f, Width + .25f), edgeRadius: .24f, steps: 3);
    }

    // Adds the sleeping compartment above the van's cab to the mesh.
    static void DrawBedCompartment(MeshBuilder mesh)
    {
        mesh.Paint = turquoise;
        using var _ = mesh.PushTransform(0, 0, Width / 2);
        mesh.AddSideProfile(Width + .25f, cornerRadius: .7f, edgeRadius: .3f, new(-5.9f, -.12f), new(-2, -.02f), new(-2.9f, 1.6f),
            new(-5.4f, 1.6f));
    }

    // Adds the geometry of a porthole on each side of the sleeping compartment, as two discs that are wider than the van.
    static void DrawPortholes(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(-4.2f, .76f, Width / 2);
        mesh.Paint = Palette.Milk;
        mesh.AddExtruded(Outline.Circle(default, radius: .5f, segments: 18), Width + .35f, edgeRadius: .05f);
        mesh.Paint = Palette.Sky;
        mesh.AddExtruded(Outline.Circle(default, radius: .35f, segments: 18), Width + .42f, edgeRadius: .05f);
    }

    static void DrawRoofRack(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Carrot;
        foreach (float z in (float[])[.3f, Width - .3f])
            mesh.AddTube(radius: .08f, segments: 7, new(-2.6f, .75f, z), new(0, .75f, z), new(3.3f, .75f, z), new(3.8f, .72f, z),
                new(4, .4f, z));
    }
}
