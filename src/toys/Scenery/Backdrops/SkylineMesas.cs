namespace Toybox.Toys.Scenery;

/// <summary>Adds rows of mesas (flat-topped mountains) to a <see cref="Skyline"/>.</summary>
static class SkylineMesas
{
    const int LayerCount = 4;

    /// <summary>Taper of a mesa: how much narrower each rock layer is than the layer below it, relative to the mesa's width.</summary>
    const float Taper = .07f;

    public static void DrawMesas(SkylineRow row)
    {
        if (!row.IsNearest) row.Scatter(3 + row.Number, (x, variation) => DrawMesa(row, x, variation), arrangement: 3);
        row.DrawHills(height: .9f + .5f * row.Number, waveHeight: .4f, row.Colour.Mix(Palette.Straw, .35f));
    }

    static void DrawMesa(SkylineRow row, float x, float variation)
    {
        const float FootFlare = 2.4f, FootBottom = -1.2f, Overlap = .2f;
        float halfWidth = 1.4f + SkylineRow.DeriveVariation(variation, factor: 7, max: 2.4f);
        float layerHeight = .9f + .3f * row.Number + .5f * variation;
        DrawLayer(0, bottomWidth: halfWidth * 1.12f + FootFlare, FootBottom);
        for (int i = 1; i < LayerCount; i++)
            DrawLayer(i, bottomWidth: halfWidth * (1.12f - Taper * i), bottom: layerHeight * (i + .4f) - Overlap);

        // Draws one of a mesa's rock layers. Both widths are measured from the middle.
        void DrawLayer(int index, float bottomWidth, float bottom)
        {
            float topWidth = halfWidth * (1.08f - Taper * index);
            float top = layerHeight * (index + 1.4f);
            var outline = row.Mesh.RoundedOutline(radius: .25f,
                new(x - bottomWidth, bottom), new(x + bottomWidth, bottom), new(x + topWidth, top), new(x - topWidth, top));
            row.Mesh.Paint = row.Colour.Mix(Palette.Straw, index % 2 * .2f).WithGloss(.1f);
            row.Mesh.AddExtruded(outline, thickness: 2.4f - .2f * index, edgeRadius: .25f);
        }
    }
}
