namespace Toybox.Toys.Effects;

/// <summary>
/// What a <see cref="CurtainTransition"/> is made of: rows upon rows of one thing, each before the one above it, so that nothing
/// shows through.
/// </summary>
/// <param name="HalfWidth">Half the width of one.</param>
/// <param name="Draw">Draws one that stands on its foot and is about two units high, for a number below 12 by which they differ.</param>
public sealed record CurtainStyle(string Name, Colour Ground, float HalfWidth, Action<MeshBuilder, int> Draw)
{
    /// <summary>Units of the half that is taken, and from one row to the next.⧉3</summary>
    const float Width = 10.2f;
    const float Height = 7.2f;
    const float RowHeight = .96f;

    const int VariantCount = 12;
    const int PixelHeight = 720;

    static readonly Colour[] greens =
        [Palette.Leaf, Palette.Pine.Mix(Palette.Leaf, .35f), Palette.Leaf.Mix(Palette.Lime, .5f), Palette.Pine];

    public static CurtainStyle Trees { get; } = new("Trees", Palette.Pine.Mix(Palette.Night, .2f), .65f, static (mesh, i) =>
    {
        if (i % 3 == 1)
            using (mesh.At(Vector3.Zero, scale: .62f)) mesh.RingTree(greens[(i + 3) % 4], greens[(i + 1) % 4]);
        else
            using (mesh.At(Vector3.Zero, scale: .66f)) mesh.EggTree(greens[i % 4], 3.4f);
    });

    public static CurtainStyle Clouds { get; } = new("Clouds", Palette.Sky.Mix(Palette.Milk, .5f), 1.9f, static (mesh, i) =>
    {
        var white = Palette.Sky.Mix(Palette.Milk, .5f + .25f * (i % 3));
        using (mesh.At(new Vector3(0, .65f, 0), scale: .85f)) mesh.Cloud(i % 2, stick: false, white);
    });

    readonly Model ground = Model.Create(mesh => mesh.In(Ground).AddBox(new(Width, 1.5f * Height, .2f), .1f));
    readonly Model[] variants = [.. Enumerable.Range(0, VariantCount).Select(i => Model.Create(mesh => Draw(mesh, i)))];

    /// <summary>The left half, or the right one.</summary>
    public Texture Take(bool isRight) => Render(Width, -2.2f * HalfWidth, Width / 2 + HalfWidth, isRight ? -1 : 1);

    /// <summary>One piece that is ragged at both ends, for what passes before the picture. Several can be laid over each other.</summary>
    public Texture TakeWhole() => Render(Width + 2 * Fringe, 0, Width / 2 + Fringe - HalfWidth, 1);

    // How far the ground stays behind the ragged ends of a whole one.
    float Fringe => 2.5f * HalfWidth;

    /// <param name="middle">Where the ground lies.</param>
    /// <param name="reach">How far the rows go to the left.</param>
    Texture Render(float width, float middle, float reach, int facing) => new Portrait
    {
        Width = (int)MathF.Round(width / Height * PixelHeight), Height = PixelHeight,
        Yaw = 0, Pitch = 0, Crop = (new(0, Height / 2), Height), Customise = sceneObject =>
        {
            sceneObject.Transform.LocalScale = new(facing, 1, 1);
            // Near ones first: they hide most of the others, which are then never painted.
            foreach (var (position, kind) in LayOut(width / 2, reach).Reverse()) sceneObject.AddPart(Name, variants[kind], position);
            sceneObject.AddPart("Ground", ground, new(middle, Height / 2, 1.2f));
        },
    }.Take();

    // The rows end in a wavy line, and what is behind them a little earlier.
    IEnumerable<(Vector3 At, int Kind)> LayOut(float right, float left)
    {
        int count = 0;
        for (int row = 0; row * RowHeight < Height + 2.4f; row++)
        {
            float end = right - 1.25f * HalfWidth - .55f * HalfWidth * (row % 2);
            for (float x = end; x > -left; x -= 1.5f * HalfWidth, count++)
                yield return (new(x, Height - 1 - row * RowHeight, -.45f * row), (5 * count / 2 + row) % VariantCount);
        }
    }
}
