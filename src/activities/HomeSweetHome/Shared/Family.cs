namespace Mobbi.HomeSweetHome;

/// <summary>Appearances of the family members.</summary>
static class Family
{
    public static Appearance Mom { get; } = new()
    {
        Name = "Mom", Skin = Skin.Chestnut, Hair = Hair.Bun, HairColour = HairColour.Black, Cloth = Palette.Honey, Trousers = Palette.Plum,
        Badge = Badge.Heart, Shoes = Palette.Poppy, Face = Face.Happy,
    };

    public static Appearance Dad { get; } = new()
    {
        Name = "Dad", Skin = Skin.Peach, Girth = 1.1f, Hair = Hair.Quiff, HairColour = HairColour.Ginger, Beard = FaceAccessory.Beard,
        Garment = Garment.Jacket, Cloth = Palette.Leaf, Trim = Palette.Milk, Trousers = Palette.Cocoa, Shoes = Palette.Night,
        Face = Face.Happy,
    };

    public static Appearance Daughter { get; } = new()
    {
        Name = "Daughter", Age = Age.Child, Skin = Skin.Caramel, Hair = Hair.Puffs, HairColour = HairColour.Dark, Cloth = Palette.Blossom,
        Trousers = Palette.Ocean, Badge = Badge.Rainbow, Shoes = Palette.Honey, Face = Face.Happy,
    };

    public static Appearance Son { get; } = new()
    {
        Name = "Son", Age = Age.Child, Skin = Skin.Honey, Hair = Hair.Curly, HairColour = HairColour.Chestnut, Garment = Garment.Striped,
        Cloth = Palette.Milk, Trim = Palette.Lagoon, Trousers = Palette.Poppy, Shoes = Palette.Ocean, Face = Face.Cheeky,
    };

    public static Appearance Toddler { get; } = new()
    {
        Name = "Toddler", Age = Age.Toddler, Skin = Skin.Honey, Hair = Hair.Bunches, HairColour = HairColour.Ginger,
        Garment = Garment.Dungarees, Cloth = Palette.Honey, Trousers = Palette.Plum, Badge = Badge.Pocket, Shoes = Palette.Poppy,
        Face = Face.Laughing,
    };

    /// <summary>Returns the appearance of a child, changed to wear pyjamas.</summary>
    public static Appearance InPyjamas(Appearance child) => child with
    {
        Garment = Garment.Pyjamas,
        Cloth = child == Daughter ? Palette.Honey : Palette.Lagoon,
        Trim = Palette.Milk,
        Trousers = child == Daughter ? Palette.Honey : Palette.Lagoon,
        Badge = child == Daughter ? Badge.Moon : Badge.Star,
        Shoes = Palette.Milk,
    };
}
