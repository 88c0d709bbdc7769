namespace Mobbi.PlayHouse;

/// <summary>Appearances of the family members who live in the house.</summary>
static class Family
{
    public static readonly Appearance Mom = new()
    {
        Name = "Mom", Skin = Skin.Chestnut, Hair = Hair.Bun, HairColour = HairColour.Black, Garment = Garment.Dress, Cloth = Palette.Plum,
        Trousers = Palette.Night, Shoes = Palette.Poppy, Face = Face.Happy,
    };

    public static readonly Appearance Dad = new()
    {
        Name = "Dad", Girth = 1.1f, Skin = Skin.Ivory, Hair = Hair.Short, HairColour = HairColour.Ginger, Beard = FaceAccessory.Beard,
        Cloth = Palette.Lagoon, Badge = Badge.Buttons, Trousers = Palette.Night, Shoes = Palette.Cocoa,
    };

    public static readonly Appearance Daughter = Characters.Amara;
    public static readonly Appearance Son = Characters.Leo;

    public static readonly Appearance SonInBathingSuit = Son with
    {
        Name = "Son in a bathing suit", Trim = Palette.Poppy, Shoes = Palette.Honey,
    };

    public static readonly Appearance DaughterInPyjamas = Daughter with
    {
        Name = "Daughter in pyjamas", Garment = Garment.Pyjamas, Cloth = Palette.Blossom, Trousers = Palette.Blossom, Badge = Badge.Moon,
        BareLegs = false, ShortSleeves = false, Shoes = Palette.Milk, Face = Face.Smiling,
    };
}
