namespace Mobbi.FamilyCamping;

/// <summary>Paddles, and what is seen on the water.</summary>
static class RiverToys
{
    /// <summary>Held across the belly; its blade reaches into the water on the side of the viewer.</summary>
    public static readonly Toy Paddle = new()
    {
        Name = "Paddle",
        Solids = [],
        Model = Model.Of(static builder =>
        {
            using var _ = builder.At(Vector3.Zero, roll: 58);
            builder.Paint = Palette.Straw;
            builder.Tube(.07f, 6, new(0, .7f, 0), new(0, -1.3f, 0));
            builder.Paint = Palette.Milk;
            builder.Ball(new(0, -1.55f, 0), new Vector3(.3f, .55f, .08f), 5);
        }),
    };

    /// <summary>A row of white crests along x.</summary>
    public static readonly Model Foam = Flats.Draw(static builder =>
    {
        builder.Paint = new Colour(0xE4F4F4).Shine(.5f);
        builder.Blob([.. Enumerable.Range(0, 7).Select(static i => new Vector4((i - 3) * .3f, -.1f, i % 2 * .1f, .16f + i * 5 % 3 * .04f))], .06f, 8);
    });

    /// <summary>Pale dashes on the water, for so many units of the river.</summary>
    public static Model Streaks(float length) => Flats.Draw(builder =>
    {
        builder.Paint = new Colour(0xB8F4EC).Shine(.2f);
        for (int i = 0; i < 12; i++)
            using (builder.At(i * 5 % 12 * length / 12, 0, i * .56f - 3.2f)) builder.Box(new(.5f + i % 3 * .35f, .01f, .06f), .004f, 1);
    });
}
