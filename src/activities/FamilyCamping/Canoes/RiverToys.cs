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

    /// <summary>Three waves along x that break toward the canoes, each with a curl of froth.</summary>
    public static readonly Toy Waves = new() { Name = "Waves", Solids = [], Model = Model.Of(DrawWaves) };

    /// <summary>Pale dashes on the water, for so many units of the river.</summary>
    public static Model Streaks(float length) => Flats.Draw(builder =>
    {
        builder.Paint = new Colour(0xB8F4EC).Shine(.2f);
        for (int i = 0; i < 12; i++)
            using (builder.At(i * 5 % 12 * length / 12, 0, i * .56f - 3.2f)) builder.Box(new(.5f + i % 3 * .35f, .01f, .06f), .004f, 1);
    });

    static void DrawWaves(MeshBuilder builder)
    {
        for (int wave = -1; wave <= 1; wave++)
        {
            using var _ = builder.At(wave * 1.5f, -.2f, 0);
            builder.Paint = new Colour(0x5CD0F0).Shine(.7f);
            builder.Cutout(builder.Closed(.22f, new(-.75f, -.2f), new(1, -.2f), new(.25f, .6f), new(-.5f, .85f), new(-.3f, .3f)), .85f, .18f);
            builder.Paint = new Colour(0xF0FAFF).Shine(.4f);
            foreach (float z in (float[])[-.3f, 0, .3f])
            {
                builder.Ball(new(-.42f + z * z, .68f, z), .25f, 5);
                builder.Ball(new(-.08f, .7f, z), .16f, 4);
                builder.Ball(new(-.68f - z * z, .05f, z * 1.3f), .18f, 4);
            }
        }
    }
}
