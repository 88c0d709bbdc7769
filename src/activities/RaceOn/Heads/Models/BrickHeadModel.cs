namespace Mobbi.RacingCars;

/// <summary>3D model of a brick head with hair or a hat, tinted in the skin colour. The origin is at the bottom.</summary>
static class BrickHeadModel
{
    public const float Width = 1.5f;
    public const float Height = 1.4f;

    public static Model Create(Action<MeshBuilder> addHeadwear) => Model.Create(mesh =>
    {
        mesh.Paint = Paint.Tinted;
        mesh.AddStandingBox(new(Width, Height, 1.4f), edgeRadius: .3f, steps: 3);
        // The face is only printed on the skin, not on the hat or the hair.
        mesh.AddsSmallDetails = true;
        addHeadwear(mesh);
        mesh.AddsSmallDetails = false;
    });

    /// <summary>Adds two toy brick pegs to the mesh, on top of a hat or hair.</summary>
    public static void AddPegs(MeshBuilder mesh, float y, Colour colour)
    {
        mesh.SetPaint(colour);
        mesh.ForBothSides(.42f, x =>
            mesh.AddRevolved(new(x, y, .1f), segments: 16, edgeRadius: .05f, new(0, 0), new(.27f, 0), new(.27f, .18f), new(0, .18f)));
    }
}
