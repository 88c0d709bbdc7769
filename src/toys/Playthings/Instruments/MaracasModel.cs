namespace Toybox.Toys.Playthings;

/// <summary>3D model of a pair of maracas.</summary>
static class MaracasModel
{
    /// <summary>Draws a pair of maracas standing on their handles and leaning towards each other.</summary>
    public static void Draw(MeshBuilder mesh, Colour leftColour, Colour rightColour)
    {
        DrawMaraca(mesh, x: -.22f, lean: 14, leftColour);
        DrawMaraca(mesh, x: .22f, lean: -14, rightColour);
    }

    static void DrawMaraca(MeshBuilder mesh, float x, float lean, Colour colour)
    {
        Vector2[] handle = [new(0, 0), new(.065f, 0), new(.055f, .65f), new(0, .65f)];
        Vector2[] band = [new(.2f, 0), new(.268f, 0), new(.268f, .07f), new(.2f, .07f)];
        using var _ = mesh.PushTransform(new Vector3(x, .04f, 0), roll: lean);
        mesh.SetPaint(Materials.VarnishedPine).AddRevolved(segments: 14, edgeRadius: .03f, handle);
        mesh.SetPaint(colour).AddSphere(new(0, .9f, 0), radii: new(.26f, .33f, .26f), detail: 8);
        mesh.SetPaint(Palette.Milk).AddRevolved(new(0, .86f, 0), segments: 26, edgeRadius: .02f, band);
        mesh.Paint = Palette.Honey;
        foreach (var direction in Angle.Directions(6))
            mesh.AddDot(direction.AtRadius(.225f, 1.06f), outward: direction.AtRadius(1, .8f), radius: .04f, detail: 2);
    }
}
