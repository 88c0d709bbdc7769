namespace Toybox.Toys.Food;

/// <summary>3D model of a tiered birthday cake.</summary>
static class BirthdayCakeModel
{
    /// <summary>Adds a tiered birthday cake to the mesh.</summary>
    /// <param name="layers">Number of tiers. Each is smaller than the one below.</param>
    /// <param name="candles">Number of candles on the top tier.</param>
    public static void Draw(MeshBuilder mesh, int layers, Colour sponge, Colour icing, Colour trim, int candles)
    {
        const float TierHeight = CakeLayers.LayerHeight + CakeLayers.IcingHeight;
        for (int i = 0; i < layers; i++)
            using (mesh.PushTransform(0, i * TierHeight, 0)) DrawTier(mesh, GetRadius(i), sponge, icing, trim);
        using (mesh.PushTransform(0, layers * TierHeight - .02f, 0))
            CandleModel.DrawCandles(mesh, candles, distanceFromMiddle: candles == 1 ? 0 : .56f * GetRadius(layers - 1));

        static float GetRadius(int tier) => .95f - tier * .24f;
    }

    static void DrawTier(MeshBuilder mesh, float radius, Colour sponge, Colour icing, Colour trim)
    {
        CakeLayers.DrawLayer(mesh, radius, sponge);
        mesh.SetPaint(trim.WithGloss(.4f)).AddBand(new(0, CakeLayers.LayerHeight * .42f, 0), innerRadius: radius - .05f,
            outerRadius: radius + .02f, height: .09f, edgeRadius: .03f, segments: 36);
        using (mesh.PushTransform(0, CakeLayers.LayerHeight, 0)) DrawPearledIcing(mesh, radius, icing, trim);
    }

    static void DrawPearledIcing(MeshBuilder mesh, float radius, Colour icing, Colour trim)
    {
        CakeLayers.DrawIcing(mesh, radius, icing);
        mesh.Paint = trim;
        int pearls = (int)(radius * 15);
        if (mesh.Level != DetailLevel.Far)
            foreach (var direction in Angle.Directions(pearls))
                mesh.AddSphere((direction * (radius - .08f)).AtHeight(CakeLayers.IcingHeight + .03f), radius: .075f, detail: 2);
    }
}
