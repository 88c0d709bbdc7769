namespace Mobbi.FamilyCamping;

/// <summary>Paddles, and what is seen on the water.</summary>
static class RiverToys
{
    /// <summary>Held across the belly; its blade reaches into the water on the side of the viewer.</summary>
    public static readonly Toy Paddle = new()
    {
        Name = "Paddle",
        CollisionShapes = [],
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
    public static readonly Toy Waves = new() { Name = "Waves", CollisionShapes = [], Model = Model.Of(DrawWaves) };

    /// <summary>Ripples that run along with the water, for so many units of the river: each swings up and thins out at both ends.</summary>
    public static Model Streaks(float length) => BackdropParts.Draw(builder =>
    {
        for (int i = 0; i < 24; i++)
        {
            float half = .3f + i % 4 * .16f, swing = i % 2 == 0 ? .07f : -.07f;
            Vector2 middle = new(i * 7 % 24 * length / 24, i * .27f - 3.1f);
            Vector2 Along(float share, float side) =>
                middle + new Vector2(half * share, swing * MathF.Cos(share * MathF.PI) + side * .045f * (1 - share * share));

            builder.Sheet(Outline.Curve([.. Shares(1).Select(share => Along(share, -1)), .. Shares(-1).Select(share => Along(share, 1))]),
                grown: 0, top: .005f, i % 3 == 0 ? new Colour(0xC8F8F0) : new Colour(0x7CE0D8), thick: .01f);
        }

        static IEnumerable<float> Shares(int way) => Enumerable.Range(-4, 8).Select(step => way * step / 4f);
    });

    static void DrawWaves(MeshBuilder builder)
    {
        for (int wave = -1; wave <= 1; wave++)
        {
            using var _ = builder.At(wave * 1.5f, -.2f, 0);
            builder.Paint = new Colour(0x5CD0F0).Shine(.7f);
            builder.Extrude(builder.Closed(.22f, new(-.75f, -.2f), new(1, -.2f), new(.25f, .6f), new(-.5f, .85f), new(-.3f, .3f)), .85f,
                .18f);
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
