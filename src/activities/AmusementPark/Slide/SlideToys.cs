using Toybox.Toys.Building;

namespace Mobbi.AmusementPark;

/// <summary>What slides are built of. A kid sits at their upper end, and comes out where the seat of the next one fits.</summary>
static class SlideToys
{
    public static BrickShape Flag { get; } = new("Flag", "..", 2, static (b, size) => b.Brick(2, 2, size.Y, pegs: false));

    public static Model Pole { get; } = Model.Of(static b => b.In(ParkToys.Brass).Tube(.05f, 7, new(0, 0, 0), new(0, 1.9f, 0)));

    public static Model Cloth { get; } = Model.Of(static b =>
    {
        b.In(Palette.Poppy);
        using (b.At(.55f, 1.55f, 0)) b.Box(new(1.05f, .62f, .07f), .03f);
        b.In(Palette.Milk);
        using (b.At(.55f, 1.55f, 0)) b.Box(new(1.06f, .2f, .08f), .03f);
    });

    /// <summary>Its brick alone would tell nobody that it waves.</summary>
    public static Texture FlagPicture(Tint colour) => new Portrait { Width = 160, Yaw = 18, Pitch = 16, Margin = .06f, Dress = thing =>
    {
        var look = thing.AddChild("Brick").Add<ModelRenderer>();
        (look.Model, look.Colour) = (Flag.Model, (Colour)colour);
        thing.AddPart("Pole", Pole, new(0, Flag.Height, 0)).AddPart("Cloth", Cloth);
    } }.Take();

    public static BrickShape Slide(int wide, int layers, bool isRight) => slides[(wide, layers, isRight)];

    /// <param name="isRight">Whether it leads down to the right.</param>
    public static bool IsSlide(BrickShape shape, out bool isRight)
    {
        isRight = slides.Any(slide => slide.Value == shape && slide.Key.Item3);
        return slides.ContainsValue(shape);
    }

    static readonly Dictionary<(int, int, bool), BrickShape> slides = Enumerable.ToDictionary(
        from size in new[] { (3, 2), (4, 4) } from isRight in new[] { true, false } select (size.Item1, size.Item2, isRight),
        static key => key,
        static key => new BrickShape("Slide", new('.', key.Item1), key.Item2, (b, size) => Draw(b, size, key.isRight ? 1 : -1)));

    // A platform one peg wide, and a soft way down between two walls.
    static void Draw(MeshBuilder b, Vector2 size, float way)
    {
        const float Deep = 2 * Grid.Pitch - Grid.Gap, Wall = .13f, Lip = .2f;
        float half = size.X / 2, top = size.Y, platform = -half + Grid.Pitch;
        List<Vector2> slope = [];
        for (int i = 0; i <= 12; i++)
        {
            float share = i / 12f;
            slope.Add(new(float.Lerp(platform, half, share), float.Lerp(top, Lip, share * share * (3 - 2 * share))));
        }
        foreach (float z in (float[])[-1, 1]) Solid(.24f, z * (Deep - Wall) / 2, Wall);
        b.Paint = Palette.Milk;
        Solid(.02f, 0, Deep - 2 * Wall);

        void Solid(float higher, float z, float deep)
        {
            List<Vector2> side = [new(-half, 0), new(half, 0)];
            for (int i = slope.Count - 1; i >= 0; i--) side.Add(slope[i] + new Vector2(0, higher));
            side.Add(new(-half, top + (higher > .1f ? 0 : higher)));
            // Seen from the front; the other way round it is a mirror.
            Vector2[] rim = way > 0 ? [.. side] : [.. Enumerable.Reverse(side).Select(static at => at with { X = -at.X })];
            using (b.At(0, 0, z)) b.Extrude(b.Closed(.04f, rim), deep, .04f);
        }
    }
}
