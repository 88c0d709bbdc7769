namespace Mobbi.FamilyCamping;

/// <summary>Appearances of the four members of the camping family, including their changes of clothes.</summary>
static class Family
{
    public static readonly Appearance Dad = new()
    {
        Name = "Dad", Girth = 1.08f, SkinColour = Skin.Peach,
        Hair = Hair.Short, HairColour = HairColour.Ginger, Beard = FaceAccessory.Beard,
        Hat = SunHats.Bucket, HatColour = Palette.Lime,
        Garment = Garment.Striped, ClothColour = Palette.Poppy, TrimColour = Palette.Milk,
        TrouserColour = Palette.Cocoa, ShoeColour = Palette.Pine,
    };

    public static readonly Appearance Mom = new()
    {
        Name = "Mom", Girth = .96f, SkinColour = Skin.Chestnut, Face = Face.Happy,
        Hair = Hair.Bun, HairColour = HairColour.Black, GlassesColour = Palette.Berry,
        Garment = Garment.Dungarees, ClothColour = Palette.Milk,
        TrouserColour = Palette.Plum, ShoeColour = Palette.Honey,
    };

    public static readonly Appearance Girl = new()
    {
        Name = "Girl", Age = Age.Child, SkinColour = Skin.Caramel, Face = Face.Happy,
        Hair = Hair.Puffs, HairColour = HairColour.Dark,
        Garment = Garment.Dress, ClothColour = Palette.Honey, Badge = Badge.Heart, HasShortSleeves = true,
        HasBareLegs = true, ShoeColour = Palette.Poppy,
    };

    public static readonly Appearance Boy = new()
    {
        Name = "Boy", Age = Age.Child, SkinColour = Skin.Olive,
        Hair = Hair.Curly, HairColour = HairColour.Chestnut, HearingAidColour = Palette.Sky,
        ClothColour = Palette.Ocean, Badge = Badge.Fish, HasShortSleeves = true,
        TrouserColour = Palette.Carrot, ShoeColour = Palette.Milk,
    };

    /// <summary>Appearances of the whole family, in seat order in the van. The driver comes first.</summary>
    public static readonly Appearance[] All = [Mom, Dad, Girl, Boy];

    static readonly Dictionary<string, (Garment Garment, Colour Colour)> swimwearByName = new()
    {
        [Mom.Name] = (Garment.Swimsuit, Palette.Plum),
        [Dad.Name] = (Garment.Striped, Dad.ClothColour),
        [Girl.Name] = (Garment.Swimsuit, Girl.ClothColour),
        [Boy.Name] = (Garment.Striped, Boy.ClothColour),
    };

    public static Appearance WithLifejacket(this Appearance appearance) =>
        appearance with { Neckwear = Neckwear.Lifejacket, NeckwearColour = Palette.Carrot };

    public static Appearance WithSwimsuit(this Appearance appearance)
    {
        var (garment, colour) = swimwearByName[appearance.Name];
        return appearance with
        {
            Garment = garment,
            ClothColour = colour,
            TrouserColour = appearance.ClothColour,
            HasShortSleeves = true,
            HasBareLegs = true,
            Badge = null,
            ShoeColour = Palette.Sky,
        };
    }
}
