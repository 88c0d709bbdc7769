namespace Toybox.Toys.Effects;

/// <summary>
/// What a <see cref="CurtainTransition"/> is made of: rows upon rows of one thing, each before the one above it, so that nothing
/// shows through.
/// </summary>
/// <param name="Half">Half the width of one.</param>
/// <param name="Draw">Draws one that stands on its foot and is about two units high, for a number below 12 by which they differ.</param>
public sealed record CurtainStyle(string Name, Colour Ground, float Half, Action<MeshBuilder, int> Draw)
{
    /// <summary>Units of the half that is taken, and from one row to the next.</summary>
    const float Wide = 10.2f, High = 7.2f, Row = .96f;

    const int Kinds = 12, Pixels = 720;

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

    readonly Model ground = Model.Of(mesh => mesh.In(Ground).Box(new(Wide, 1.5f * High, .2f), .1f));
    readonly Model[] kinds = [.. Enumerable.Range(0, Kinds).Select(i => Model.Of(mesh => Draw(mesh, i)))];

    /// <summary>The left half, or the right one.</summary>
    public Texture Take(bool isRight) => Paint(Wide, -2.2f * Half, Wide / 2 + Half, isRight ? -1 : 1);

    /// <summary>One piece that is ragged at both ends, for what passes before the picture. Several can be laid over each other.</summary>
    public Texture TakeWhole() => Paint(Wide + 2 * Fringe, 0, Wide / 2 + Fringe - Half, 1);

    // How far the ground stays behind the ragged ends of a whole one.
    float Fringe => 2.5f * Half;

    /// <param name="middle">Where the ground lies.</param>
    /// <param name="reach">How far the rows go to the left.</param>
    Texture Paint(float width, float middle, float reach, int facing) => new Portrait
    {
        Width = (int)MathF.Round(width / High * Pixels), Height = Pixels,
        Yaw = 0, Pitch = 0, Crop = (new(0, High / 2), High), Dress = sceneObject =>
        {
            sceneObject.Transform.LocalScale = new(facing, 1, 1);
            // Near ones first: they hide most of the others, which are then never painted.
            foreach (var (position, kind) in Places(width / 2, reach).Reverse()) sceneObject.AddPart(Name, kinds[kind], position);
            sceneObject.AddPart("Ground", ground, new(middle, High / 2, 1.2f));
        },
    }.Take();

    // The rows end in a wavy line, and what is behind them a little earlier.
    IEnumerable<(Vector3 At, int Kind)> Places(float right, float left)
    {
        int count = 0;
        for (int row = 0; row * Row < High + 2.4f; row++)
        {
            float end = right - 1.25f * Half - .55f * Half * (row % 2);
            for (float x = end; x > -left; x -= 1.5f * Half, count++)
                yield return (new(x, High - 1 - row * Row, -.45f * row), (5 * count / 2 + row) % Kinds);
        }
    }
}
