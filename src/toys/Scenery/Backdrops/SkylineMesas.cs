namespace Toybox.Toys.Scenery;

/// <summary>Adds rows of mesas (flat-topped mountains) to a <see cref="Skyline"/>.</summary>
static class SkylineMesas
{
    public static void DrawMesas(SkylineRow row)
    {
        const int LayerCount = 4;
        var mesh = row.Mesh;
        if (!row.IsNearest) row.Scatter(3 + row.Number, DrawMesa, arrangement: 3);
        row.DrawHills(height: .9f + .5f * row.Number, waveHeight: .4f, row.Colour.Mix(Palette.Straw, .35f));

        void DrawMesa(float x, float variation)
        {
            float halfWidth = 1.4f + SkylineForests.DeriveVariation(variation, factor: 7, max: 2.4f);
            float layerHeight = .9f + .3f * row.Number + .5f * variation;
            for (int i = 0; i < LayerCount; i++)
            {
                bool isFoot = i == 0;
                float bottomWidth = halfWidth * (1.12f - .07f * i) + (isFoot ? 2.4f : 0);
                float topWidth = halfWidth * (1.08f - .07f * i);
                float bottom = (isFoot ? -1 : layerHeight * (i + .4f)) - .2f;
                float top = layerHeight * (i + 1.4f);
                var layer = mesh.RoundedOutline(radius: .25f,
                    new(x - bottomWidth, bottom), new(x + bottomWidth, bottom), new(x + topWidth, top), new(x - topWidth, top));
                mesh.Paint = row.Colour.Mix(Palette.Straw, i % 2 * .2f).WithGloss(.1f);
                mesh.AddExtruded(layer, thickness: 2.4f - .2f * i, edgeRadius: .25f);
            }
        }
    }
}
