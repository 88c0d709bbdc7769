namespace Mobbi.WorldAnimals;

/// <summary>Still waters, with all that splashes in them.</summary>
static class Waters
{
    /// <summary>A wide water that one sees into.</summary>
    /// <param name="bed">The colour of the ground, which hides what is deeper.</param>
    public static LakeSurface AddLake(this SubScene place, Vector3 at, Vector2 size, Colour water, Colour bed, float deep = 1.3f,
        float opacity = .62f)
    {
        var lake = place.AddSurface("Lake", at, size, water, opacity, Model.Of(builder =>
        {
            builder.Paint = Paint.Tinted;
            builder.Lid(size.X, size.Y, .02f);
        }));
        lake.Object.AddPart("Bed", BackdropParts.Draw(builder =>
        {
            builder.Paint = bed.Shine(0);
            builder.Block(new(size.X, .1f, size.Y), .02f, 1);
        }), new(0, -deep, 0));
        return lake;
    }

    /// <summary>A round water that lies on the ground, in a muddy shore.</summary>
    public static LakeSurface AddPool(this SubScene place, Vector3 at, Vector2 size, Colour water, Colour shore)
    {
        var pool = place.AddSurface("Pool", at.Add(y: .07f), size, water, opacity: .8f,
            BackdropParts.Draw(builder => Sheet(builder, 0, Paint.Tinted)));
        pool.Object.AddPart("Shore", BackdropParts.Draw(builder => Sheet(builder, .32f, shore.Shine(.1f))), new(0, -.05f, 0));
        pool.Object.AddPart("Wet sand", BackdropParts.Draw(builder => Sheet(builder, .12f, shore.Mix(Palette.Night, .25f).Shine(.5f))),
            new(0, -.035f, 0));
        pool.Object.AddPart("Deep", BackdropParts.Draw(builder => Sheet(builder, 0, water.Mix(Palette.Night, .3f))), new(0, -.02f, 0));
        return pool;

        void Sheet(MeshBuilder builder, float grown, Paint paint)
        {
            builder.Paint = paint;
            using (builder.At(Vector3.Zero, pitch: 90))
                builder.Extrude(Outline.Curve([.. Angle.Directions(32).Select((way, i) =>
                    way * (size / 2 * (1 + .06f * MathF.Sin(i * .6f)) + new Vector2(grown)))]), .02f, .005f);
        }
    }

    static LakeSurface AddSurface(this SubScene place, string name, Vector3 at, Vector2 size, Colour colour, float opacity, Model model)
    {
        var water = place.Add(name, at);
        var surface = water.AddRenderer(model, RenderRole.Water);
        surface.Colour = colour;
        surface.Opacity = opacity;
        water.Touchable(new Vector3(size.X, .04f, size.Y));
        place.Add(WaterEffects.Splashes, at);
        return water.Add<LakeSurface>(lake =>
        {
            lake.waterLevel = at.Y;
            lake.aSource = water.Add<SoundSource>();
        });
    }
}
