namespace Mobbi.WorldAnimals;

/// <summary>Still waters that one sees into, with all that splashes in them.</summary>
static class Waters
{
    /// <param name="bed">The colour of the ground, which hides what is deeper.</param>
    public static LakeSurface AddLake(this SubScene place, Vector3 at, Vector2 size, Colour water, Colour bed, float deep = 1.3f,
        float opacity = .62f)
    {
        var lake = place.Add("Lake", at);
        var surface = lake.Shows(Model.Of(builder =>
        {
            builder.Paint = Paint.Tinted;
            builder.Lid(size.X, size.Y, .02f);
        }), Role.Water);
        surface.Colour = water;
        surface.Opacity = opacity;
        lake.Part("Bed", Flats.Draw(builder =>
        {
            builder.Paint = bed.Shine(0);
            builder.Block(new(size.X, .1f, size.Y), .02f, 1);
        }), new(0, -deep, 0));
        lake.Touchable(new Vector3(size.X, .04f, size.Y));
        place.Add(WaterLife.Splashes, at);
        return lake.With<LakeSurface>(it =>
        {
            it.waterLevel = at.Y;
            it.aSource = lake.With<SoundSource>();
        });
    }
}
