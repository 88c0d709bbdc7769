namespace Toybox.Toys.People;

// Ordinary people in everyday clothes.
public static partial class Characters
{
    public static IReadOnlyList<Appearance> GrownUps => field ??=
    [
        Layla, Singh, Grandmother, Grandfather, Tamsa, Tobrin, Dulva, Rulla, Bexter, Vorsa, Caspel, Pessa, Korvid, Fennora, Gulvo, Ismera,
    ];

    public static IReadOnlyList<Appearance> Children => field ??=
    [
        Amara, Leo, Mei, Ravi, Noor, Ekwa, Lorvo, Zimma, Harlo, Niva, Wrenna, Bellun, Yuvik, Ennith, Brevin, Tom, Zuri, Otto, Baby,
    ];

    /// <summary>Appearances of all people who use wheelchairs.</summary>
    public static IReadOnlyList<Appearance> WheelchairUsers => field ??= [Kito, Marla];

    public static Appearance Kito => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Cocoa, Face = Face.Happy,
        Hair = Hair.Locs, HairColour = HairColour.Black, GlassesColour = Palette.Honey, WheelchairColour = Palette.Poppy,
        ClothColour = Palette.Carrot, HasShortSleeves = true, Badge = Badge.Rocket,
        TrouserColour = Palette.Night, ShoeColour = Palette.Lime,
    });

    public static Appearance Marla => field ??= WithName(new()
    {
        SkinColour = Skin.Peach,
        Hair = Hair.Bob, HairColour = HairColour.Ginger, WheelchairColour = Palette.Plum,
        Garment = Garment.Jacket, ClothColour = Palette.Lagoon, TrimColour = Palette.Honey,
        TrouserColour = Palette.Night, ShoeColour = Palette.Poppy,
    });

    public static Appearance Layla => field ??= WithName(new()
    {
        Girth = .94f, SkinColour = Skin.Olive,
        Hair = Hair.Scarf, HairColour = Palette.Lagoon,
        Garment = Garment.Dress, ClothColour = Palette.Sky, TrimColour = white,
        TrouserColour = Palette.Night, ShoeColour = Palette.Night,
    });

    public static Appearance Singh => field ??= WithName(new()
    {
        SkinColour = Skin.Honey,
        Hair = Hair.Turban, HairColour = Palette.Carrot, Beard = FaceAccessory.Beard, BeardColour = HairColour.Black,
        ClothColour = Palette.Lagoon, Badge = Badge.Buttons,
        TrouserColour = Palette.Straw, ShoeColour = Palette.Cocoa,
    });

    public static Appearance Grandmother => field ??= WithName(new()
    {
        Age = Age.Old, SkinColour = Skin.Ivory,
        Hair = Hair.Bun, HairColour = HairColour.White, GlassesColour = Palette.Ocean,
        Garment = Garment.Dress, ClothColour = Palette.Plum, TrimColour = Palette.Blossom, Badge = Badge.Flower,
        HasBareLegs = true, ShoeColour = Palette.Berry,
    });

    public static Appearance Grandfather => field ??= WithName(new()
    {
        Age = Age.Old, Girth = 1.12f, SkinColour = Skin.Peach, Face = Face.Happy,
        Hair = Hair.Wreath, HairColour = HairColour.White, Beard = FaceAccessory.Beard, HearingAidColour = Palette.Sky,
        Garment = Garment.Jacket, ClothColour = Palette.Pine, TrimColour = Palette.Straw,
        TrouserColour = Palette.Cocoa,
    });

    // Parents, followed by their children.
    public static Appearance Tamsa => field ??= WithName(new()
    {
        Girth = 1.1f, SkinColour = Skin.Cocoa,
        Hair = Hair.Plaits, HairColour = HairColour.Black,
        Garment = Garment.Dress, ClothColour = Palette.Carrot, TrimColour = Palette.Honey,
        TrouserColour = Palette.Berry, ShoeColour = Palette.Berry,
    });

    public static Appearance Tobrin => field ??= WithName(new()
    {
        SkinColour = Skin.Peach, Face = Face.Happy,
        Hair = Hair.Quiff, HairColour = HairColour.Brown, Beard = FaceAccessory.Stubble,
        Garment = Garment.Striped, ClothColour = Palette.Night, TrimColour = Palette.Poppy,
        TrouserColour = Palette.Ocean, ShoeColour = Palette.Cocoa,
    });

    public static Appearance Dulva => field ??= WithName(new()
    {
        Girth = .95f, SkinColour = Skin.Honey,
        Hair = Hair.Long, HairColour = HairColour.Black,
        Garment = Garment.Jacket, ClothColour = Palette.Leaf, TrimColour = white,
        TrouserColour = Palette.Ocean, ShoeColour = Palette.Poppy,
    });

    public static Appearance Rulla => field ??= WithName(new()
    {
        SkinColour = Skin.Ivory, FacePaint = FacePaint.Freckles, Face = Face.Happy,
        Hair = Hair.Waves, HairColour = HairColour.Ginger, GlassesColour = Palette.Leaf,
        ClothColour = Palette.Honey, HasShortSleeves = true, Badge = Badge.Sun,
        TrouserColour = Palette.Lagoon, ShoeColour = white,
    });

    public static Appearance Bexter => field ??= WithName(new()
    {
        Girth = 1.2f, SkinColour = Skin.Chestnut, Face = Face.Pleased,
        Hair = Hair.Buzz, HairColour = HairColour.Black, Beard = FaceAccessory.Beard,
        Garment = Garment.Dungarees, ClothColour = Palette.Honey, Badge = Badge.Pocket,
        TrouserColour = Palette.Pine, ShoeColour = Palette.Cocoa,
    });

    public static Appearance Vorsa => field ??= WithName(new()
    {
        Girth = 1.06f, SkinColour = Skin.Caramel,
        Hair = Hair.TopKnot, HairColour = HairColour.Black, HearingAidColour = Palette.Poppy,
        Garment = Garment.Coat, ClothColour = Palette.Berry, TrimColour = Palette.Honey,
        TrouserColour = Palette.Night, ShoeColour = Palette.Night,
    });

    public static Appearance Caspel => field ??= WithName(new()
    {
        Girth = .92f, SkinColour = Skin.Ivory,
        Hair = Hair.Parted, HairColour = HairColour.Blond,
        Garment = Garment.Suit, ClothColour = Palette.Plum, TrimColour = Palette.Sky, Badge = Badge.BowTie,
        TrouserColour = Palette.Night,
    });

    public static Appearance Pessa => field ??= WithName(new()
    {
        SkinColour = Skin.Chestnut, Face = Face.Happy,
        Hair = Hair.Afro, HairColour = HairColour.Dark,
        Hat = EarCoverings.Headphones, HatColour = Palette.Lagoon,
        ClothColour = Palette.Lime, Badge = Badge.Note,
        TrouserColour = Palette.Plum, ShoeColour = Palette.Honey,
    });

    public static Appearance Korvid => field ??= WithName(new()
    {
        Girth = 1.08f, SkinColour = Skin.Olive,
        Hair = Hair.Short, HairColour = HairColour.Black, Beard = FaceAccessory.Beard,
        Hat = SoftHats.Kippah, HatColour = Palette.Ocean,
        Garment = Garment.Jacket, ClothColour = Palette.Cocoa, TrimColour = Palette.Sky,
        TrouserColour = Palette.Straw, ShoeColour = Palette.Cocoa,
    });

    public static Appearance Fennora => field ??= WithName(new()
    {
        Age = Age.Old, Girth = 1.14f, SkinColour = Skin.Cocoa, Face = Face.Happy,
        Hair = Hair.Curly, HairColour = HairColour.Grey, GlassesColour = Palette.Poppy,
        Garment = Garment.Dress, ClothColour = Palette.Lagoon, TrimColour = Palette.Honey, Badge = Badge.Flower,
        HasBareLegs = true, ShoeColour = Palette.Carrot,
    });

    public static Appearance Gulvo => field ??= WithName(new()
    {
        SkinColour = Skin.Caramel, Face = Face.Cheeky,
        Hair = Hair.Tousled, HairColour = HairColour.Dark,
        Garment = Garment.Jacket, ClothColour = Palette.Carrot, TrimColour = white,
        TrouserColour = Palette.Ocean, ShoeColour = Palette.Cocoa,
        Neckwear = Neckwear.Kerchief, NeckwearColour = Palette.Ocean,
    });

    public static Appearance Ismera => field ??= WithName(new()
    {
        Girth = .97f, SkinColour = Skin.Honey, Face = Face.Happy,
        Hair = Hair.Scarf, HairColour = Palette.Honey,
        Garment = Garment.Coat, ClothColour = Palette.Leaf, TrimColour = Palette.Honey,
        TrouserColour = Palette.Cocoa, ShoeColour = Palette.Cocoa,
    });

    public static Appearance Amara => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Chestnut, Face = Face.Happy,
        Hair = Hair.Puffs, HairColour = HairColour.Black,
        Garment = Garment.Dress, ClothColour = Palette.Honey, TrimColour = white, HasShortSleeves = true, Badge = Badge.Heart,
        HasBareLegs = true, ShoeColour = Palette.Poppy,
    });

    public static Appearance Leo => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Ivory, FacePaint = FacePaint.Freckles,
        Hair = Hair.Tousled, HairColour = HairColour.Ginger,
        Garment = Garment.Striped, ClothColour = white, TrimColour = Palette.Ocean, HasShortSleeves = true,
        TrouserColour = Palette.Poppy, ShoeColour = Palette.Night,
    });

    public static Appearance Mei => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Peach,
        Hair = Hair.Bob, HairColour = HairColour.Black,
        Hat = PartyHats.Bow, HatColour = Palette.Poppy,
        Garment = Garment.Dungarees, ClothColour = white, Badge = Badge.Pocket,
        TrouserColour = Palette.Blossom, ShoeColour = Palette.Poppy,
    });

    public static Appearance Ravi => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Caramel,
        Hair = Hair.Parted, HairColour = HairColour.Black, GlassesColour = Palette.Night,
        ClothColour = Palette.Lime, HasShortSleeves = true, Badge = Badge.Dinosaur,
        TrouserColour = Palette.Night, ShoeColour = Palette.Carrot,
    });

    public static Appearance Noor => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Olive, Face = Face.Excited,
        Hair = Hair.Ponytail, HairColour = HairColour.Dark,
        Hat = Caps.Cap, HatColour = Palette.Sky,
        ClothColour = Palette.Plum, Badge = Badge.Rocket,
        TrouserColour = Palette.Sky, ShoeColour = white,
    });

    public static Appearance Ekwa => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Cocoa, Face = Face.Happy,
        Hair = Hair.Plaits, HairColour = HairColour.Black,
        ClothColour = Palette.Poppy, HasShortSleeves = true, Badge = Badge.Star,
        TrouserColour = Palette.Honey, ShoeColour = Palette.Ocean,
    });

    public static Appearance Lorvo => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Peach,
        Hair = Hair.Short, HairColour = HairColour.Brown,
        Garment = Garment.Jacket, ClothColour = Palette.Ocean, TrimColour = Palette.Honey,
        TrouserColour = Palette.Cocoa, ShoeColour = Palette.Poppy,
    });

    public static Appearance Zimma => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Honey, Face = Face.Happy,
        Hair = Hair.Bunches, HairColour = HairColour.Black,
        Garment = Garment.Dress, ClothColour = Palette.Leaf, TrimColour = white, Badge = Badge.Strawberry,
        TrouserColour = white, ShoeColour = Palette.Poppy,
    });

    public static Appearance Harlo => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Ivory, FacePaint = FacePaint.Freckles,
        Hair = Hair.Curly, HairColour = HairColour.Ginger, GlassesColour = Palette.Poppy,
        Garment = Garment.Striped, ClothColour = Palette.Honey, TrimColour = Palette.Carrot, HasShortSleeves = true,
        TrouserColour = Palette.Leaf, HasBareLegs = true, ShoeColour = white,
    });

    public static Appearance Niva => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Chestnut, Face = Face.Excited,
        Hair = Hair.Afro, HairColour = HairColour.Black, HearingAidColour = Palette.Blossom,
        Garment = Garment.Dungarees, ClothColour = Palette.Blossom, Badge = Badge.Pocket,
        TrouserColour = Palette.Plum, ShoeColour = Palette.Honey,
    });

    public static Appearance Wrenna => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Ivory,
        Hair = Hair.Long, HairColour = HairColour.Blond,
        Garment = Garment.Dress, ClothColour = Palette.Poppy, TrimColour = white, Badge = Badge.Flower,
        HasBareLegs = true, ShoeColour = Palette.Night,
    });

    public static Appearance Bellun => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Olive, Face = Face.Happy,
        Hair = Hair.Waves, HairColour = HairColour.Dark,
        Hat = PartyHats.Bow, HatColour = Palette.Honey,
        ClothColour = Palette.Honey, Badge = Badge.Bee,
        TrouserColour = Palette.Cocoa, ShoeColour = Palette.Cocoa,
    });

    public static Appearance Yuvik => field ??= WithName(new()
    {
        Age = Age.Child, Girth = 1.08f, SkinColour = Skin.Caramel, Face = Face.Cheeky,
        Hair = Hair.Quiff, HairColour = HairColour.Black,
        ClothColour = Palette.Sky, HasShortSleeves = true, Badge = Badge.Fish,
        TrouserColour = Palette.Carrot, ShoeColour = Palette.Ocean,
    });

    /// <summary>Appearance of a girl with an assistance dog.</summary>
    public static Appearance Ennith => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Honey, Face = Face.Happy,
        Hair = Hair.Bob, HairColour = HairColour.Chestnut, GlassesColour = Palette.Plum,
        Garment = Garment.Jacket, ClothColour = Palette.Plum, TrimColour = Palette.Sky,
        TrouserColour = Palette.Ocean, ShoeColour = Palette.Blossom,
    });

    public static Appearance Brevin => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Cocoa, Face = Face.Happy,
        Hair = Hair.FlatTop, HairColour = HairColour.Black,
        Garment = Garment.Striped, ClothColour = Palette.Lagoon, TrimColour = white,
        TrouserColour = Palette.Poppy, ShoeColour = white,
    });

    public static Appearance Tom => field ??= WithName(new()
    {
        Age = Age.Toddler, SkinColour = Skin.Peach, Face = Face.Happy,
        Hair = Hair.Curly, HairColour = HairColour.Blond,
        Garment = Garment.Dungarees, ClothColour = Palette.Honey, Badge = Badge.Pocket,
        TrouserColour = Palette.Leaf, ShoeColour = Palette.Poppy,
    });

    public static Appearance Zuri => field ??= WithName(new()
    {
        Age = Age.Toddler, SkinColour = Skin.Cocoa, Face = Face.Laughing,
        Hair = Hair.Puffs, HairColour = HairColour.Black,
        ClothColour = Palette.Sky, Badge = Badge.Rainbow,
        TrouserColour = white, ShoeColour = Palette.Honey,
    });

    public static Appearance Otto => field ??= WithName(new()
    {
        Age = Age.Toddler, SkinColour = Skin.Ivory,
        Hair = Hair.Short, HairColour = HairColour.Brown,
        Hat = SoftHats.Beanie, HatColour = Palette.Carrot,
        Garment = Garment.Striped, ClothColour = Palette.Lagoon, TrimColour = white,
        TrouserColour = Palette.Night, ShoeColour = Palette.Carrot,
    });

    public static Appearance Baby => field ??= WithName(new()
    {
        Age = Age.Baby, SkinColour = Skin.Honey,
        Hair = Hair.Tuft, HairColour = HairColour.Dark,
        FaceAccessory = FaceAccessory.Pacifier, FaceAccessoryColour = Palette.Sky,
        Garment = Garment.Onesie, ClothColour = Palette.Honey, TrimColour = white,
        TrouserColour = Palette.Honey, ShoeColour = Palette.Honey,
    });
}
