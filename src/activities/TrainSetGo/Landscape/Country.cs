using static Toybox.Palette;

namespace Mobbi.TrainSetGo;

/// <summary>What a kind of land looks and sounds like: one colour for the ground and one accent. Each melts into the next.</summary>
sealed record Country
{
    /// <summary>Each tile lies somewhere between the two.</summary>
    public (Colour Light, Colour Dark) Ground { get; init; } = (Backdrops.Grass(0), Backdrops.Grass(1));

    public Hill Near { get; init; } = new(Leaf.Mix(Lime, .55f), 2.5f, .7f);

    public Hill Middle { get; init; } = new(Leaf, 3.9f, 1);

    public Hill Far { get; init; } = new(Lagoon, 5.8f, 1.3f);

    /// <summary>What grows on the hills.</summary>
    public required Toy[] Trees { get; init; }

    /// <summary>What grows before the rails.</summary>
    public required Toy[] Flowers { get; init; }

    /// <summary>Behind the ground lies the sea, and the hills have sunk into it.</summary>
    public bool HasSea { get; init; }

    public string Ambience { get; init; } = Audio_TrainSetGo.SFX.tsg_ambience_countryside_loop;

    /// <param name="Wave">How far its tops rise above its height.</param>
    public readonly record struct Hill(Colour Colour, float Height, float Wave);
}
