namespace Toybox.Toys.Playthings;

/// <summary>3D model of a sheet of six stickers, with one sticker half peeled off.</summary>
static class StickerSheetModel
{
    /// <summary>Draws a sheet of six stickers, with one sticker half peeled off.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(0, 0, 0), pitch: 8);
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .5f).WithGloss(.3f)).AddExtruded(
            mesh.CreateRoundedRectangle(radius: .1f, left: -.65f, bottom: .02f, right: .65f, top: 1.6f),
            thickness: .05f, edgeRadius: .02f);
        for (int i = 0; i < 6; i++)
        {
            bool isPeeledOff = i == 1;
            var position = new Vector3(i % 2 * .6f - .3f, .36f + i / 2 * .47f, isPeeledOff ? -.1f : -.04f);
            using (mesh.PushTransform(position, pitch: isPeeledOff ? 28 : 0)) CardSymbol.Draw(mesh, (CardMotif)i, size: .2f);
        }
    }
}
