namespace Mobbi.CreativeBuilding.Models;

/// <summary>What bricks of one kind look like. All are two pegs deep; the builder stands in the middle of their underside.</summary>
/// <param name="Pegs">Its places from left to right: "o" carries a peg, anything else is smooth.</param>
/// <param name="Layers">How high it is; a plain brick has two.</param>
sealed class BrickShape(string name, string pegs, int layers, Action<MeshBuilder, Vector2> draw)
{
    public const float Deep = 2 * Grid.Pitch - Grid.Gap;

    /// <summary>Where pictures on its front begin.</summary>
    public const float Front = -Deep / 2;

    public string Name => name;

    public int Wide => pegs.Length;

    public int Layers => layers;

    /// <summary>Width and height of its body.</summary>
    public Vector2 Size { get; } = new(pegs.Length * Grid.Pitch - Grid.Gap, layers * Grid.Layer - Grid.Gap);

    /// <summary>Shared by all copies: bricks with one model and one colour are as good as each other.</summary>
    public Model Model { get; } = Model.Of(level =>
    {
        var builder = new MeshBuilder(level);
        draw(builder, new(pegs.Length * Grid.Pitch - Grid.Gap, layers * Grid.Layer - Grid.Gap));
        builder.Paint = Paint.Tinted;
        for (int i = 0; i < pegs.Length; i++)
            if (pegs[i] == 'o')
                using (builder.At((i - (pegs.Length - 1) / 2f) * Grid.Pitch, 0, 0)) builder.Pegs(1, 2, layers * Grid.Layer);
        return builder.Build();
    });

    /// <summary>From its own middle to each of its places, and whether it carries a peg there.</summary>
    public IEnumerable<(float X, bool HasPeg)> Places => pegs.Select((peg, i) => ((i - (pegs.Length - 1) / 2f) * Grid.Pitch, peg == 'o'));
}
