namespace Toybox.Toys.Playthings;

/// <summary>Model of a playing card that stands upright and shows a picture.</summary>
static class PlayingCardModel
{
    const int MotifCount = 6;

    /// <summary>Draws a playing card that stands upright and shows a picture.</summary>
    /// <param name="motif">Index of the picture in <see cref="CardMotif"/>.</param>
    public static void Draw(MeshBuilder mesh, Colour colour, int motif)
    {
        mesh.SetPaint(colour.WithGloss(.5f))
            .AddExtruded(mesh.CreateRoundedRectangle(.13f, -.5f, 0, .5f, 1.4f), thickness: .07f,
                edgeRadius: .025f);
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddExtruded(
            mesh.CreateRoundedRectangle(.08f, -.42f, .08f, .42f, 1.32f),
            thickness: .09f, edgeRadius: .01f);
        using (mesh.PushTransform(0, .7f, -.055f)) CardSymbol.Draw(mesh, (CardMotif)(motif % MotifCount), size: .3f);
    }
}
