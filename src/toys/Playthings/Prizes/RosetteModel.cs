namespace Toybox.Toys.Playthings;

/// <summary>Model of a rosette.</summary>
static class RosetteModel
{
    /// <summary>Draws a rosette.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(0, .92f, .1f);
        mesh.ForBothSides(.15f, x =>
        {
            using (mesh.PushTransform(new Vector3(x * 1.1f, -.58f, .02f), roll: x * 90))
                mesh.SetPaint(colour.WithGloss(.2f)).AddExtruded(
                    mesh.RoundedOutline(.02f,
                        new(-.13f, -.36f), new(0, -.24f), new(.13f, -.36f), new(.13f, .35f), new(-.13f, .35f)),
                    thickness: .05f, edgeRadius: .018f);
        });
        mesh.SetPaint(colour.WithGloss(.2f))
            .AddExtruded(Garden.CreatePetals(mesh, 12, inner: .42f, outer: .52f), thickness: .1f, edgeRadius: .04f);
        mesh.SetPaint(Palette.Milk.WithGloss(.2f))
            .AddExtruded(new(0, 0, -.07f), Garden.CreatePetals(mesh, 12, inner: .3f, outer: .38f), thickness: .08f, edgeRadius: .03f);
        mesh.SetPaint(Palette.Honey)
            .AddExtruded(new(0, 0, -.12f), Symbols.CreateStar(mesh, radius: .22f), thickness: .07f, edgeRadius: .025f);
    }
}
