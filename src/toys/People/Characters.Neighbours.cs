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

    /// <summary>People who use a wheelchair.</summary>
    public static IReadOnlyList<Appearance> Rollers => field ??= [Kito, Marla];

    public static Appearance Kito => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Cocoa, Hair = Hair.Locs, HairColour = HairColour.Black, Glasses = Palette.Honey,
        Cloth = Palette.Carrot, Trousers = Palette.Night, Badge = Badge.Rocket, ShortSleeves = true, Shoes = Palette.Lime,
        Wheelchair = Palette.Poppy, Face = Face.Happy,
    });

    public static Appearance Marla => field ??= WithName(new()
    {
        Skin = Skin.Peach, Hair = Hair.Bob, HairColour = HairColour.Ginger, Garment = Garment.Jacket, Cloth = Palette.Lagoon,
        Trim = Palette.Honey, Trousers = Palette.Night, Shoes = Palette.Poppy, Wheelchair = Palette.Plum,
    });

    public static Appearance Layla => field ??= WithName(new()
    {
        Girth = .94f, Skin = Skin.Olive, Hair = Hair.Scarf, HairColour = Palette.Lagoon, Garment = Garment.Dress, Cloth = Palette.Sky,
        Trim = white, Trousers = Palette.Night, Shoes = Palette.Night,
    });

    public static Appearance Singh => field ??= WithName(new()
    {
        Skin = Skin.Honey, Hair = Hair.Turban, HairColour = Palette.Carrot, Beard = FaceAccessory.Beard, BeardColour = HairColour.Black,
        Cloth = Palette.Lagoon, Badge = Badge.Buttons, Trousers = Palette.Straw, Shoes = Palette.Cocoa,
    });

    public static Appearance Grandmother => field ??= WithName(new()
    {
        Age = Age.Old, Skin = Skin.Ivory, Hair = Hair.Bun, HairColour = HairColour.White, Glasses = Palette.Ocean, Garment = Garment.Dress,
        Cloth = Palette.Plum, Trim = Palette.Blossom, BareLegs = true, Badge = Badge.Flower, Shoes = Palette.Berry,
    });

    public static Appearance Grandfather => field ??= WithName(new()
    {
        Age = Age.Old, Girth = 1.12f, Skin = Skin.Peach, Hair = Hair.Wreath, HairColour = HairColour.White, Beard = FaceAccessory.Beard,
        HearingAids = Palette.Sky, Garment = Garment.Jacket, Cloth = Palette.Pine, Trim = Palette.Straw, Trousers = Palette.Cocoa,
        Face = Face.Happy,
    });

    // Parents. The appearances of their children follow.
    public static Appearance Tamsa => field ??= WithName(new()
    {
        Girth = 1.1f, Skin = Skin.Cocoa, Hair = Hair.Plaits, HairColour = HairColour.Black, Garment = Garment.Dress, Cloth = Palette.Carrot,
        Trim = Palette.Honey, Trousers = Palette.Berry, Shoes = Palette.Berry,
    });

    public static Appearance Tobrin => field ??= WithName(new()
    {
        Skin = Skin.Peach, Hair = Hair.Quiff, HairColour = HairColour.Brown, Beard = FaceAccessory.Stubble, Garment = Garment.Striped,
        Cloth = Palette.Night, Trim = Palette.Poppy, Trousers = Palette.Ocean, Shoes = Palette.Cocoa, Face = Face.Happy,
    });

    public static Appearance Dulva => field ??= WithName(new()
    {
        Girth = .95f, Skin = Skin.Honey, Hair = Hair.Long, HairColour = HairColour.Black, Garment = Garment.Jacket, Cloth = Palette.Leaf,
        Trim = white, Trousers = Palette.Ocean, Shoes = Palette.Poppy,
    });

    public static Appearance Rulla => field ??= WithName(new()
    {
        Skin = Skin.Ivory, FacePaint = FacePaint.Freckles, Hair = Hair.Waves, HairColour = HairColour.Ginger, Glasses = Palette.Leaf,
        Cloth = Palette.Honey, Trousers = Palette.Lagoon, Badge = Badge.Sun, ShortSleeves = true, Shoes = white, Face = Face.Happy,
    });

    public static Appearance Bexter => field ??= WithName(new()
    {
        Girth = 1.2f, Skin = Skin.Chestnut, Hair = Hair.Buzz, HairColour = HairColour.Black, Beard = FaceAccessory.Beard,
        Garment = Garment.Dungarees, Cloth = Palette.Honey, Trousers = Palette.Pine, Badge = Badge.Pocket, Shoes = Palette.Cocoa,
        Face = Face.Pleased,
    });

    public static Appearance Vorsa => field ??= WithName(new()
    {
        Girth = 1.06f, Skin = Skin.Caramel, Hair = Hair.TopKnot, HairColour = HairColour.Black, HearingAids = Palette.Poppy,
        Garment = Garment.Coat, Cloth = Palette.Berry, Trim = Palette.Honey, Trousers = Palette.Night, Shoes = Palette.Night,
    });

    public static Appearance Caspel => field ??= WithName(new()
    {
        Girth = .92f, Skin = Skin.Ivory, Hair = Hair.Parted, HairColour = HairColour.Blond, Garment = Garment.Suit, Cloth = Palette.Plum,
        Trim = Palette.Sky, Trousers = Palette.Night, Badge = Badge.BowTie,
    });

    public static Appearance Pessa => field ??= WithName(new()
    {
        Skin = Skin.Chestnut, Hair = Hair.Afro, HairColour = HairColour.Dark, Hat = Hat.Headphones, HatColour = Palette.Lagoon,
        Cloth = Palette.Lime, Trousers = Palette.Plum, Badge = Badge.Note, Shoes = Palette.Honey, Face = Face.Happy,
    });

    public static Appearance Korvid => field ??= WithName(new()
    {
        Girth = 1.08f, Skin = Skin.Olive, Hair = Hair.Short, HairColour = HairColour.Black, Hat = Hat.Kippah, HatColour = Palette.Ocean,
        Beard = FaceAccessory.Beard, Garment = Garment.Jacket, Cloth = Palette.Cocoa, Trim = Palette.Sky, Trousers = Palette.Straw,
        Shoes = Palette.Cocoa,
    });

    public static Appearance Fennora => field ??= WithName(new()
    {
        Age = Age.Old, Girth = 1.14f, Skin = Skin.Cocoa, Hair = Hair.Curly, HairColour = HairColour.Grey, Glasses = Palette.Poppy,
        Garment = Garment.Dress, Cloth = Palette.Lagoon, Trim = Palette.Honey, BareLegs = true, Badge = Badge.Flower,
        Shoes = Palette.Carrot, Face = Face.Happy,
    });

    public static Appearance Gulvo => field ??= WithName(new()
    {
        Skin = Skin.Caramel, Hair = Hair.Tousled, HairColour = HairColour.Dark, Garment = Garment.Jacket, Cloth = Palette.Carrot,
        Trim = white, Trousers = Palette.Ocean, Neckwear = Neckwear.Kerchief, NeckwearColour = Palette.Ocean, Shoes = Palette.Cocoa,
        Face = Face.Cheeky,
    });

    public static Appearance Ismera => field ??= WithName(new()
    {
        Girth = .97f, Skin = Skin.Honey, Hair = Hair.Scarf, HairColour = Palette.Honey, Garment = Garment.Coat, Cloth = Palette.Leaf,
        Trim = Palette.Honey, Trousers = Palette.Cocoa, Shoes = Palette.Cocoa, Face = Face.Happy,
    });

    public static Appearance Amara => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Chestnut, Hair = Hair.Puffs, HairColour = HairColour.Black, Garment = Garment.Dress,
        Cloth = Palette.Honey, Trim = white, BareLegs = true, ShortSleeves = true, Badge = Badge.Heart, Shoes = Palette.Poppy,
        Face = Face.Happy,
    });

    public static Appearance Leo => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Ivory, FacePaint = FacePaint.Freckles, Hair = Hair.Tousled, HairColour = HairColour.Ginger,
        Garment = Garment.Striped, Cloth = white, Trim = Palette.Ocean, Trousers = Palette.Poppy, ShortSleeves = true,
        Shoes = Palette.Night,
    });

    public static Appearance Mei => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Peach, Hair = Hair.Bob, HairColour = HairColour.Black, Hat = Hat.Bow, HatColour = Palette.Poppy,
        Garment = Garment.Dungarees, Cloth = white, Trousers = Palette.Blossom, Badge = Badge.Pocket, Shoes = Palette.Poppy,
    });

    public static Appearance Ravi => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Caramel, Hair = Hair.Parted, HairColour = HairColour.Black, Glasses = Palette.Night,
        Cloth = Palette.Lime, Trousers = Palette.Night, Badge = Badge.Dinosaur, ShortSleeves = true, Shoes = Palette.Carrot,
    });

    public static Appearance Noor => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Olive, Hair = Hair.Ponytail, HairColour = HairColour.Dark, Hat = Hat.Cap, HatColour = Palette.Sky,
        Cloth = Palette.Plum, Trousers = Palette.Sky, Badge = Badge.Rocket, Shoes = white, Face = Face.Excited,
    });

    public static Appearance Ekwa => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Cocoa, Hair = Hair.Plaits, HairColour = HairColour.Black, Cloth = Palette.Poppy,
        Trousers = Palette.Honey, Badge = Badge.Star, ShortSleeves = true, Shoes = Palette.Ocean, Face = Face.Happy,
    });

    public static Appearance Lorvo => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Peach, Hair = Hair.Short, HairColour = HairColour.Brown, Garment = Garment.Jacket,
        Cloth = Palette.Ocean, Trim = Palette.Honey, Trousers = Palette.Cocoa, Shoes = Palette.Poppy,
    });

    public static Appearance Zimma => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Honey, Hair = Hair.Bunches, HairColour = HairColour.Black, Garment = Garment.Dress,
        Cloth = Palette.Leaf, Trim = white, Trousers = white, Badge = Badge.Strawberry, Shoes = Palette.Poppy, Face = Face.Happy,
    });

    public static Appearance Harlo => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Ivory, FacePaint = FacePaint.Freckles, Hair = Hair.Curly, HairColour = HairColour.Ginger,
        Glasses = Palette.Poppy, Garment = Garment.Striped, Cloth = Palette.Honey, Trim = Palette.Carrot, Trousers = Palette.Leaf,
        ShortSleeves = true, BareLegs = true, Shoes = white,
    });

    public static Appearance Niva => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Chestnut, Hair = Hair.Afro, HairColour = HairColour.Black, HearingAids = Palette.Blossom,
        Garment = Garment.Dungarees, Cloth = Palette.Blossom, Trousers = Palette.Plum, Badge = Badge.Pocket, Shoes = Palette.Honey,
        Face = Face.Excited,
    });

    public static Appearance Wrenna => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Ivory, Hair = Hair.Long, HairColour = HairColour.Blond, Garment = Garment.Dress, Cloth = Palette.Poppy,
        Trim = white, BareLegs = true, Shoes = Palette.Night, Badge = Badge.Flower,
    });

    public static Appearance Bellun => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Olive, Hair = Hair.Waves, HairColour = HairColour.Dark, Hat = Hat.Bow, HatColour = Palette.Honey,
        Cloth = Palette.Honey, Trousers = Palette.Cocoa, Badge = Badge.Bee, Shoes = Palette.Cocoa, Face = Face.Happy,
    });

    public static Appearance Yuvik => field ??= WithName(new()
    {
        Age = Age.Child, Girth = 1.08f, Skin = Skin.Caramel, Hair = Hair.Quiff, HairColour = HairColour.Black, Cloth = Palette.Sky,
        Trousers = Palette.Carrot, Badge = Badge.Fish, ShortSleeves = true, Shoes = Palette.Ocean, Face = Face.Cheeky,
    });

    /// <summary>Girl with an assistance dog.</summary>
    public static Appearance Ennith => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Honey, Hair = Hair.Bob, HairColour = HairColour.Chestnut, Glasses = Palette.Plum,
        Garment = Garment.Jacket, Cloth = Palette.Plum, Trim = Palette.Sky, Trousers = Palette.Ocean, Shoes = Palette.Blossom,
        Face = Face.Happy,
    });

    public static Appearance Brevin => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Cocoa, Hair = Hair.FlatTop, HairColour = HairColour.Black, Garment = Garment.Striped,
        Cloth = Palette.Lagoon, Trim = white, Trousers = Palette.Poppy, Shoes = white, Face = Face.Happy,
    });

    public static Appearance Tom => field ??= WithName(new()
    {
        Age = Age.Toddler, Skin = Skin.Peach, Hair = Hair.Curly, HairColour = HairColour.Blond, Garment = Garment.Dungarees,
        Cloth = Palette.Honey, Trousers = Palette.Leaf, Badge = Badge.Pocket, Shoes = Palette.Poppy, Face = Face.Happy,
    });

    public static Appearance Zuri => field ??= WithName(new()
    {
        Age = Age.Toddler, Skin = Skin.Cocoa, Hair = Hair.Puffs, HairColour = HairColour.Black, Cloth = Palette.Sky, Trousers = white,
        Badge = Badge.Rainbow, Shoes = Palette.Honey, Face = Face.Laughing,
    });

    public static Appearance Otto => field ??= WithName(new()
    {
        Age = Age.Toddler, Skin = Skin.Ivory, Hat = Hat.Beanie, HatColour = Palette.Carrot, Hair = Hair.Short,
        HairColour = HairColour.Brown, Garment = Garment.Striped, Cloth = Palette.Lagoon, Trim = white, Trousers = Palette.Night,
        Shoes = Palette.Carrot,
    });

    public static Appearance Baby => field ??= WithName(new()
    {
        Age = Age.Baby, Skin = Skin.Honey, Hair = Hair.Tuft, HairColour = HairColour.Dark, FaceAccessory = FaceAccessory.Dummy,
        FaceAccessoryColour = Palette.Sky, Garment = Garment.Onesie, Cloth = Palette.Honey, Trim = white, Trousers = Palette.Honey,
        Shoes = Palette.Honey,
    });
}
