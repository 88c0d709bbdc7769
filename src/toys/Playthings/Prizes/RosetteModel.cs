namespace Toybox.Toys.Playthings;

/// <summary>3D model of an award rosette with two ribbons.</summary>
static class RosetteModel
{
    /// <summary>Draws an upright award rosette with a golden star at its centre.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(0, .92f, .1f);
        mesh.SetPaint(colour.WithGloss(.2f)).ForBothSides(.15f, x => DrawRibbon(mesh, x));
        DrawRuffle(mesh, z: 0, inner: .42f, outer: .52f, thickness: .1f, edgeRadius: .04f);
        mesh.Paint = Palette.Milk.WithGloss(.2f);
        DrawRuffle(mesh, z: -.07f, inner: .3f, outer: .38f, thickness: .08f, edgeRadius: .03f);
        mesh.SetPaint(Palette.Honey)
            .AddExtruded(new(0, 0, -.12f), Symbols.CreateStar(mesh, radius: .22f), thickness: .07f, edgeRadius: .025f);
    }

    static void DrawRibbon(MeshBuilder mesh, float x)
    {
        var ribbon = mesh.RoundedOutline(radius: .02f,
            new(-.13f, -.36f), new(0, -.24f), new(.13f, -.36f), new(.13f, .35f), new(-.13f, .35f));
        using (mesh.PushTransform(new Vector3(x * 1.1f, -.58f, .02f), roll: x * 90))
            mesh.AddExtruded(ribbon, thickness: .05f, edgeRadius: .018f);
    }

    static void DrawRuffle(MeshBuilder mesh, float z, float inner, float outer, float thickness, float edgeRadius) =>
        mesh.AddExtruded(new(0, 0, z), Garden.CreatePetals(mesh, 12, inner, outer), thickness, edgeRadius);
}
