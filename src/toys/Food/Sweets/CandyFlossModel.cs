namespace Toybox.Toys.Food;

/// <summary>3D model of candy floss on a stick.</summary>
static class CandyFlossModel
{
    /// <summary>Adds candy floss on a stick to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        Vector3 centre = new(0, 2.2f, 0);
        mesh.SetPaint(Palette.Milk).AddTaperedCylinder(bottomRadius: .05f, topRadius: .15f, height: 1.35f, edgeRadius: .02f, segments: 14);
        var tufts = Sdf.PointsOnSphere(13).Select(direction => new Vector4(centre + direction * new Vector3(.66f, .78f, .66f), .4f));
        mesh.SetPaint(colour.WithGloss(.05f)).AddMetaballs([new(centre, .8f), .. tufts], blendDistance: .42f, detail: 14);
    }
}
