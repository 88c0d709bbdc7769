namespace Mobbi.RescueAdventure;

/// <summary>Pillars, told in units of the world, and the tree, told in those of toys.</summary>
static class CatToys
{
    /// <summary>No pillar is higher, in bricks; and the tree has one size more.</summary>
    public const int Highest = 5;

    public static readonly IReadOnlyList<Colour> Colours = [new(0x3F7FD8), new(0xE8476A), new(0x38A878)];

    static readonly Model[] pillars = [.. Enumerable.Range(1, Highest).Select(static count => Model.Later(b =>
    {
        for (int i = 0; i < count; i++)
            using (b.At(0, i * Grid.Layer, 0)) b.Brick(1, 1, Grid.Layer);
    }))];

    /// <summary>A plate in the ground, on which the next pillar stands.</summary>
    public static readonly Model Base = Model.Later(static b =>
    {
        b.In(Palette.Milk.Mix(Palette.Straw, .4f)).Turn(24, .02f, new(0, -.05f), new(.5f, -.05f), new(.46f, .035f), new(0, .035f));
        b.In(Palette.Cocoa.Mix(Palette.Straw, .45f)).Box(0, .03f, 0, new(.62f, .03f, .62f), .01f, 1);
    });

    /// <summary>Lies around the base that is next.</summary>
    public static readonly Model Ring = Model.Later(static b =>
    {
        b.In(Palette.Honey.Bright());
        using (b.At(0, .06f, 0)) b.Ring(.52f, .055f, 32);
    });

    /// <summary>Trees from a sapling on. The cat has a place on the top of each.</summary>
    public static Model[] Trees { get; } = [.. Enumerable.Range(0, Highest + 1).Select(static tier => Model.Later(b => Grow(b, tier)))];

    /// <summary>In all heights and colours, each as large as it is beside the others.</summary>
    public static Picture[,] TakeIcons()
    {
        var icons = new Picture[Highest, Colours.Count];
        for (int height = 0; height < Highest; height++)
            for (int colour = 0; colour < Colours.Count; colour++)
            {
                var (model, paint) = (pillars[height], Colours[colour]);
                icons[height, colour] = new Portrait
                {
                    Width = 160, Height = 288, Yaw = 24, Pitch = 14, Window = (new(0, 1.29f), 2.72f),
                    Dress = thing => thing.Child("Pillar").Showing(model, paint),
                }.Take();
            }
        return icons;
    }

    public static Model? Pillar(int height) => height > 0 ? pillars[height - 1] : null;

    static void Grow(MeshBuilder b, int tier)
    {
        float high = (tier + 1) * 2 * Grid.Layer, crown = .66f + .3f * tier, thick = .12f + .05f * tier;
        b.In(((Paint)Palette.Cocoa).Shine(.4f)).Turn(14, .06f, new(thick * 1.7f, 0), new(thick, .3f * high), new(thick * .85f, high - crown * .7f), new(0, high - crown * .7f));
        // Flat on top, so that somebody can sit there.
        using var _ = b.At(0, high, 0);
        b.In(((Paint)new Colour(0xF08A2C)).Shine(.35f)).Blob([new(0, -.74f * crown, 0, .74f * crown), new(-.55f * crown, -.8f * crown, -.1f, .6f * crown),
            new(.58f * crown, -.78f * crown, .05f, .58f * crown)], .1f, 9);
        b.In(((Paint)new Colour(0xE4572E)).Shine(.35f)).Blob([new(-.35f * crown, -1.05f * crown, -.42f * crown, .5f * crown), new(.78f * crown, -1.02f * crown, -.12f, .42f * crown)], .1f, 8);
        b.In(((Paint)new Colour(0xFBBF45)).Shine(.35f)).Blob([new(.3f * crown, -.9f * crown, -.5f * crown, .42f * crown), new(-.86f * crown, -.95f * crown, .1f, .4f * crown)], .1f, 8);
    }
}
