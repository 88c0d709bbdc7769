namespace Mobbi.PlayHouse;

/// <summary>Appearances of the family members who live in the play house.</summary>
static class Family
{
    public static readonly Appearance Mom = new()
    {
        Name = "Mom",
        SkinColour = Skin.Chestnut, Hair = Hair.Bun, HairColour = HairColour.Black, Face = Face.Happy,
        Garment = Garment.Dress, ClothColour = Palette.Plum, TrouserColour = Palette.Night, ShoeColour = Palette.Poppy,
    };

    public static readonly Appearance Dad = new()
    {
        Name = "Dad",
        Girth = 1.1f, SkinColour = Skin.Ivory,
        Hair = Hair.Short, HairColour = HairColour.Ginger, Beard = FaceAccessory.Beard,
        ClothColour = Palette.Lagoon, Badge = Badge.Buttons, TrouserColour = Palette.Night, ShoeColour = Palette.Cocoa,
    };

    public static readonly Appearance Daughter = Characters.Amara;
    public static readonly Appearance Son = Characters.Leo;

    public static readonly Appearance SonInBathingSuit = Son with
    {
        Name = "Son in a bathing suit", TrimColour = Palette.Poppy, ShoeColour = Palette.Honey,
    };

    public static readonly Appearance DaughterInPyjamas = Daughter with
    {
        Name = "Daughter in pyjamas",
        Garment = Garment.Pyjamas, HasBareLegs = false, HasShortSleeves = false, Badge = Badge.Moon, Face = Face.Smiling,
        ClothColour = Palette.Blossom, TrouserColour = Palette.Blossom, ShoeColour = Palette.Milk,
    };
}
