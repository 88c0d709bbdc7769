namespace Toybox.Examples;

/// <summary>Land for a ring of places: the hills behind it come round when the view has gone past all of them.</summary>
static class RoundLand
{
    // Tiles on both sides of the row, as far as one sees on the way round.
    const int Beyond = 10;

    /// <summary>An object in the middle of the row, to hang the land on.</summary>
    public static Transform MiddleOf(this Scene scene, int places) =>
        scene.Add("Land", new((places - 1) * Grid.Neighbour / 2, 0, 0)).Transform;

    /// <summary>Half the width of the land, in tiles.</summary>
    public static int HalfOf(int places) => places * 4 + Beyond;

    public static void RaiseRoundHills(this Scene scene, int places, Transform middle)
    {
        float round = places * Grid.Neighbour;
        foreach (var (ridge, z, colour) in new[]
        {
            (new Ridge(round, 4.2f, .8f, 2 * places, .5f), 15, Palette.Leaf.Mix(Palette.Lime, .5f)),
            (new(round, 5.8f, 1.1f, 5 * places / 3, 3.1f), 22, Palette.Leaf),
            (new(round, 8.2f, 1.6f, 4 * places / 3, 1.4f), 34, Palette.Lagoon),
        })
            scene.Paint("Hills", Model.Of(b =>
            {
                b.Paint = colour.Shine(.15f);
                b.Hills(ridge, -HalfOf(places) * Grid.Tile, HalfOf(places) * Grid.Tile);
            }), new(0, 0, z), parent: middle);
    }
}
