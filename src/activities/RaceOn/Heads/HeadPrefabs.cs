using static Mobbi.RacingCars.CarSelector;

namespace Mobbi.RacingCars;

/// <summary>
/// Prefabs of the drivers and spectators. Each is a brick head: a single toy brick with a face and pegs on top, without arms or legs.
/// </summary>
static class HeadPrefabs
{
    static readonly Colour peach = new(0xF6C79E);
    static readonly Colour caramel = new(0xD3935F);
    static readonly Colour cocoa = new(0x8A5636);
    static readonly Colour sand = new(0xEBB17C);
    static readonly Colour umber = new(0x633E2A);

    public static IReadOnlyDictionary<CharacterType, HeadPrefab> Drivers { get; } = new Dictionary<CharacterType, HeadPrefab>
    {
        [CharacterType.Type_1] = new("Zip", Helmets.Create(Palette.Poppy, Palette.Milk, Helmets.AddStripe), cocoa),
        [CharacterType.Type_2] = new("Bolt", Helmets.Create(Palette.Ocean, Palette.Honey, Helmets.AddStar), peach),
        [CharacterType.Type_3] = new("Whiskers", Helmets.Create(Palette.Honey, Palette.Carrot, Helmets.AddEars), caramel),
    };

    /// <summary>Prefabs of the spectators.</summary>
    public static IReadOnlyList<HeadPrefab> Spectators { get; } =
    [
        new("Bob", BrickHeadModel.Create(SpectatorHeadwear.AddShortHair), sand),
        new("Cap", BrickHeadModel.Create(SpectatorHeadwear.AddCap), cocoa),
        new("Bun", BrickHeadModel.Create(SpectatorHeadwear.AddBun), umber),
        new("Party", BrickHeadModel.Create(SpectatorHeadwear.AddPartyHat), peach),
        new("Curls", BrickHeadModel.Create(SpectatorHeadwear.AddCurls), caramel),
        new("Headphones", BrickHeadModel.Create(SpectatorHeadwear.AddHeadphones), sand),
    ];
}
