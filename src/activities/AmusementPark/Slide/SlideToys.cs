using Toybox.Toys.Building;

namespace Mobbi.AmusementPark;

/// <summary>What slides are built of. A kid sits at their upper end, and comes out where the seat of the next one fits.</summary>
static class SlideToys
{
    public static BrickShape Flag { get; } = new("Flag", "..", 2, static (mesh, size) => mesh.Brick(2, 2, size.Y, pegs: false));

    public static Model Pole { get; } =
        Model.Create(static mesh => mesh.In(ParkToys.Brass).AddTube(.05f, 7, new(0, 0, 0), new(0, 1.9f, 0)));

    public static Model Cloth { get; } = Model.Create(static mesh =>
    {
        mesh.In(Palette.Poppy);
        using (mesh.At(.55f, 1.55f, 0)) mesh.AddBox(new(1.05f, .62f, .07f), .03f);
        mesh.In(Palette.Milk);
        using (mesh.At(.55f, 1.55f, 0)) mesh.AddBox(new(1.06f, .2f, .08f), .03f);
    });

    /// <summary>Its brick alone would tell nobody that it waves.</summary>
    public static Texture FlagPicture(Tint colour) =>
        new Portrait { Width = 160, Yaw = 18, Pitch = 16, Margin = .06f, Customise = sceneObject =>
    {
        var renderer = sceneObject.AddChild("Brick").Add<ModelRenderer>();
        renderer.Model = Flag.Model;
        renderer.Colour = (Colour)colour;
        sceneObject.AddPart("Pole", Pole, new(0, Flag.Height, 0)).AddPart("Cloth", Cloth);
    } }.Take();

    public static BrickShape Slide(int width, int layers, bool isRight) => slides[(width, layers, isRight)];

    /// <param name="isRight">Whether it leads down to the right.</param>
    public static bool IsSlide(BrickShape shape, out bool isRight)
    {
        isRight = slides.Any(slide => slide.Value == shape && slide.Key.Item3);
        return slides.ContainsValue(shape);
    }

    static readonly Dictionary<(int, int, bool), BrickShape> slides = Enumerable.ToDictionary(
        from size in new[] { (3, 2), (4, 4) } from isRight in new[] { true, false } select (size.Item1, size.Item2, isRight),
        static key => key,
        static key => new BrickShape("Slide", new('.', key.Item1), key.Item2, (mesh, size) => Draw(mesh, size, key.isRight ? 1 : -1)));

    // A platform one peg wide, and a soft way down between two walls.
    static void Draw(MeshBuilder mesh, Vector2 size, float way)
    {
        const float Depth = 2 * Grid.PegSpacing - Grid.Gap;
        const float Wall = .13f;
        const float Lip = .2f;
        float half = size.X / 2;
        float top = size.Y;
        float platform = -half + Grid.PegSpacing;
        List<Vector2> slope = [];
        for (int i = 0; i <= 12; i++)
        {
            float progress = i / 12f;
            slope.Add(new(float.Lerp(platform, half, progress), float.Lerp(top, Lip, progress * progress * (3 - 2 * progress))));
        }
        foreach (float z in (float[])[-1, 1]) Solid(.24f, z * (Depth - Wall) / 2, Wall);
        mesh.Paint = Palette.Milk;
        Solid(.02f, 0, Depth - 2 * Wall);

        void Solid(float higher, float z, float depth)
        {
            List<Vector2> side = [new(-half, 0), new(half, 0)];
            for (int i = slope.Count - 1; i >= 0; i--) side.Add(slope[i] + new Vector2(0, higher));
            side.Add(new(-half, top + (higher > .1f ? 0 : higher)));
            // Seen from the front; the other way round it is a mirror.
            Vector2[] rim = way > 0
                ? [.. side] : [.. Enumerable.Reverse(side).Select(static position => position with { X = -position.X })];
            using (mesh.At(0, 0, z)) mesh.Extrude(mesh.Closed(.04f, rim), depth, .04f);
        }
    }
}
