namespace Toybox.Toys.Food;

/// <summary>Model of candy floss on a stick.</summary>
static class CandyFlossModel
{
    /// <summary>Adds candy floss on a stick to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        Vector3 centre = new(0, 2.2f, 0);
        mesh.SetPaint(Palette.Milk).AddRevolved(segments: 14, edgeRadius: .02f, new(0, 0), new(.05f, 0), new(.15f, 1.35f), new(0, 1.35f));
        var tufts = Sdf.PointsOnSphere(13).Select(direction => new Vector4(centre + direction * new Vector3(.66f, .78f, .66f), .4f));
        mesh.SetPaint(colour.WithGloss(.05f)).AddMetaballs([new(centre, .8f), .. tufts], blendDistance: .42f, detail: 14);
    }
}
