namespace Mobbi.TrainSetGo;

/// <summary>Who has a part of their own at the rail station.</summary>
static class RailStationFolk
{
    public static readonly Look Porter = Folk.Bexter with
    {
        Name = "Porter", Girth = 1.1f, Hat = Hat.Peaked, HatColour = Palette.Ocean, Garment = Garment.Suit, Cloth = Palette.Ocean,
        Trim = Palette.Honey, Trousers = Palette.Night, Badge = Badge.Buttons, Face = Face.Happy,
    };

    /// <summary>No brim, which the luggage would knock off.</summary>
    public static readonly Look Traveller = Folk.Rulla with { Name = "Traveller", Pack = Pack.Rucksack, PackColour = Palette.Poppy };

    public static readonly Look Dozer = Folk.Grandfather with
    {
        Name = "Dozer", Skin = Skin.Caramel, Hat = Hat.Beret, HatColour = Palette.Poppy, Cloth = Palette.Lagoon,
    };
}
