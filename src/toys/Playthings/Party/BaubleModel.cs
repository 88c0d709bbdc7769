namespace Toybox.Toys.Playthings;

/// <summary>3D model of a tree bauble.</summary>
static class BaubleModel
{
    /// <summary>Draws a tree bauble. The origin is at the loop from which it hangs.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddSphere(new(0, -.62f, 0), radius: .4f, detail: 8);
        mesh.SetPaint(Palette.Milk)
            .AddBand(new(0, -.67f, 0), innerRadius: .3f, outerRadius: .408f, height: .1f, edgeRadius: .02f, segments: 28);
        mesh.SetPaint(Palette.Honey).AddCylinder(new(0, -.26f, 0), radius: .1f, height: .1f, edgeRadius: .02f, segments: 14);
        mesh.DrawAt(new(0, -.09f, 0), mesh => mesh.AddUprightRing(radius: .07f, thickness: .018f, segments: 12));
    }
}
