namespace Mobbi.TrainSetGo;

/// <summary>What a kind of country looks and sounds like. Grounds and hills melt from each into the next.</summary>
sealed record Region
{
    /// <summary>Each tile lies somewhere between the two.</summary>
    public (Colour Light, Colour Dark) Ground { get; init; } = (Backdrops.Grass(0), Backdrops.Grass(1));

    public Hill Near { get; init; } = new(Palette.Leaf.Mix(Palette.Lime, .55f), 2.5f, .7f);

    public Hill Middle { get; init; } = new(Palette.Leaf, 3.9f, 1);

    public Hill Far { get; init; } = new(Palette.Lagoon, 5.8f, 1.3f);

    /// <summary>What hides the end of the floor, if anything has to.</summary>
    public Colour? Hedge { get; init; } = Palette.Leaf;

    /// <summary>The low bushes along the lower edge of the picture.</summary>
    public Toy Verge { get; init; } = Landmarks.Blooming(Palette.Leaf, Palette.Milk, Palette.Honey);

    public string Ambience { get; init; } = Audio_TrainSetGo.SFX.tsg_ambience_countryside_loop;

    /// <param name="Wave">How far its tops rise above its height.</param>
    public readonly record struct Hill(Colour Colour, float Height, float Wave);
}
