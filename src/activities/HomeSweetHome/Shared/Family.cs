namespace Mobbi.HomeSweetHome;

/// <summary>Appearances of the family members in the family home play set.</summary>
static class Family
{
    public static Appearance Mom { get; } = new()
    {
        Name = "Mom",
        SkinColour = Skin.Chestnut,
        Hair = Hair.Bun,
        HairColour = HairColour.Black,
        ClothColour = Palette.Honey,
        TrouserColour = Palette.Plum,
        Badge = Badge.Heart,
        ShoeColour = Palette.Poppy,
        Face = Face.Happy,
    };

    public static Appearance Dad { get; } = new()
    {
        Name = "Dad",
        SkinColour = Skin.Peach,
        Girth = 1.1f,
        Hair = Hair.Quiff,
        HairColour = HairColour.Ginger,
        Beard = FaceAccessory.Beard,
        Garment = Garment.Jacket,
        ClothColour = Palette.Leaf,
        TrimColour = Palette.Milk,
        TrouserColour = Palette.Cocoa,
        ShoeColour = Palette.Night,
        Face = Face.Happy,
    };

    public static Appearance Daughter { get; } = new()
    {
        Name = "Daughter",
        Age = Age.Child,
        SkinColour = Skin.Caramel,
        Hair = Hair.Puffs,
        HairColour = HairColour.Dark,
        ClothColour = Palette.Blossom,
        TrouserColour = Palette.Ocean,
        Badge = Badge.Rainbow,
        ShoeColour = Palette.Honey,
        Face = Face.Happy,
    };

    public static Appearance Son { get; } = new()
    {
        Name = "Son",
        Age = Age.Child,
        SkinColour = Skin.Honey,
        Hair = Hair.Curly,
        HairColour = HairColour.Chestnut,
        Garment = Garment.Striped,
        ClothColour = Palette.Milk,
        TrimColour = Palette.Lagoon,
        TrouserColour = Palette.Poppy,
        ShoeColour = Palette.Ocean,
        Face = Face.Cheeky,
    };

    public static Appearance Toddler { get; } = new()
    {
        Name = "Toddler",
        Age = Age.Toddler,
        SkinColour = Skin.Honey,
        Hair = Hair.Bunches,
        HairColour = HairColour.Ginger,
        Garment = Garment.Dungarees,
        ClothColour = Palette.Honey,
        TrouserColour = Palette.Plum,
        Badge = Badge.Pocket,
        ShoeColour = Palette.Poppy,
        Face = Face.Laughing,
    };

    /// <summary>Returns a copy of a kid's appearance, dressed in pyjamas.</summary>
    public static Appearance WithPyjamas(Appearance child, Colour pyjamaColour, Badge badge) => child with
    {
        Garment = Garment.Pyjamas,
        ClothColour = pyjamaColour,
        TrimColour = Palette.Milk,
        TrouserColour = pyjamaColour,
        Badge = badge,
        ShoeColour = Palette.Milk,
    };
}
