using static Toybox.Palette;

namespace Mobbi.TrainSetGo;

/// <summary>What a kind of land looks and sounds like: one colour for the ground and one accent. Each melts into the next.</summary>
sealed record Country
{
    /// <summary>Each tile lies somewhere between the two.</summary>
    public (Colour Light, Colour Dark) Ground { get; init; } = (Backdrops.Grass(0), Backdrops.Grass(1));

    /// <summary>The three ridges behind it, from the near one to the far one.</summary>
    public Colour[] Hills { get; init; } = [Leaf.Mix(Lime, .55f), Leaf, Lagoon];

    /// <summary>How high they rise. Below 0 they have sunk into the sea.</summary>
    public float HillHeight { get; init; } = 1;

    /// <summary>What grows on the hills.</summary>
    public required Func<Toy[]> Trees { get; init; }

    /// <summary>What grows before the rails.</summary>
    public required Func<Toy[]> Flowers { get; init; }

    public string Ambience { get; init; } = Audio_TrainSetGo.SFX.tsg_ambience_countryside_loop;
}
