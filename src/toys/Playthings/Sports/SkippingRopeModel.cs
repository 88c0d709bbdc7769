namespace Toybox.Toys.Playthings;

/// <summary>3D model of a skipping rope in an upright loop.</summary>
static class SkippingRopeModel
{
    /// <summary>Draws a skipping rope in an upright loop.</summary>
    public static void Draw(MeshBuilder mesh, Colour grips)
    {
        var rope = Enumerable.Range(0, 15).Select(i =>
        {
            float t = i / 7f - 1;
            float x = t * .55f + .1f * MathF.Sin(t * 3.1f);
            float y = .05f + .9f * MathF.Pow(MathF.Abs(t), 3.5f);
            return new Vector3(x, y, .12f * MathF.Sin(t * 4));
        });
        mesh.SetPaint(Palette.Honey).AddTube(radius: .045f, segments: 7, [.. rope]);
        mesh.ForBothSides(.55f, x =>
        {
            mesh.SetPaint(grips)
                .AddRevolved(new(x, .9f, 0), segments: 14, edgeRadius: .04f, new(0, 0), new(.07f, 0), new(.09f, .42f), new(0, .44f));
            mesh.SetPaint(Palette.Milk).AddSphere(new(x, 1.35f, 0), radius: .085f, detail: 4);
        });
    }
}
