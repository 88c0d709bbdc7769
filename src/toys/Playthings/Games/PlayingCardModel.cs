namespace Toybox.Toys.Playthings;

/// <summary>3D model of an upright playing card with a symbol.</summary>
static class PlayingCardModel
{
    /// <summary>Draws an upright playing card with a symbol.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, CardMotif motif)
    {
        mesh.SetPaint(colour.WithGloss(.5f))
            .AddExtruded(mesh.CreateRoundedRectangle(radius: .13f, left: -.5f, bottom: 0, right: .5f, top: 1.4f), thickness: .07f,
                edgeRadius: .025f);
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddExtruded(
            mesh.CreateRoundedRectangle(radius: .08f, left: -.42f, bottom: .08f, right: .42f, top: 1.32f),
            thickness: .09f, edgeRadius: .01f);
        using (mesh.PushTransform(0, .7f, -.055f)) CardSymbol.Draw(mesh, motif, size: .3f);
    }
}
