namespace Toybox.Toys.People;

// Characters from stories and the stage, and people dressed for special occasions.
public static partial class Characters
{
    static readonly Colour armour = new(0xB9C4D0);
    static readonly Colour darkArmour = new(0x98A6B6);
    static readonly Colour soot = new(0x4A5468);
    static readonly Colour charcoal = new(0x35303A);
    static readonly Colour bearBrown = new(0xA8703E);

    public static IReadOnlyList<Appearance> StoryCharacters => field ??=
    [
        Queen, King, Princess, Knight, Fairy, Wizard, Magician, Clown, Pirate, Robber, Superhero, Santa, Elf,
        DinosaurChild, BearChild, BunnyChild, CatChild,
    ];

    public static IReadOnlyList<Appearance> OccasionCharacters => field ??=
    [
        Swimmer, Bather, PoolChild, Sleeper, SleepyChild, Winter, WinterChild, Skier, IceSkater, Skater, Camper, Boater,
        PartyChild, Islander,
    ];

    public static Appearance Queen => field ??= WithName(new()
    {
        Girth = 1.10f, SkinColour = Skin.Cocoa,
        Hair = Hair.Long, HairColour = HairColour.Black,
        Hat = PartyHats.Crown, HatColour = Palette.Honey,
        Garment = Garment.Gown, ClothColour = Palette.Poppy, TrimColour = Palette.Honey, Badge = Badge.Medal,
        TrouserColour = white, ShoeColour = Palette.Honey,
    });

    public static Appearance King => field ??= WithName(new()
    {
        Girth = 1.18f, SkinColour = Skin.Peach, Face = Face.Happy,
        Hair = Hair.Short, HairColour = HairColour.White, Beard = FaceAccessory.LongBeard,
        Hat = PartyHats.Crown, HatColour = Palette.Honey,
        Garment = Garment.FurCoat, ClothColour = Palette.Plum, TrimColour = white,
        TrouserColour = Palette.Plum, ShoeColour = Palette.Honey,
        BackAccessory = BackAccessory.Cape, BackAccessoryColour = Palette.Poppy,
    });

    public static Appearance Princess => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Honey, Face = Face.Happy,
        Hair = Hair.Waves, HairColour = HairColour.Black,
        Hat = HairJewellery.Tiara, HatColour = Palette.Sky,
        Garment = Garment.Gown, ClothColour = Palette.Sky, TrimColour = white, HasShortSleeves = true,
        TrouserColour = Palette.Sky, ShoeColour = white,
    });

    public static Appearance Knight => field ??= WithName(new()
    {
        SkinColour = Skin.Ivory, Face = Face.Heroic,
        Hair = Hair.Bob, HairColour = HairColour.Blond,
        Hat = FullHelmets.Knight, HatColour = armour,
        Garment = Garment.Belted, ClothColour = armour, TrimColour = Palette.Poppy, Badge = Badge.Lion,
        TrouserColour = darkArmour, ShoeColour = darkArmour, GloveColour = darkArmour,
    });

    public static Appearance Fairy => field ??= WithName(new()
    {
        Girth = .92f, SkinColour = Skin.Chestnut, Face = Face.Happy,
        Hair = Hair.Waves, HairColour = Palette.Blossom,
        Hat = HairJewellery.Wreath,
        Garment = Garment.Tutu, ClothColour = Palette.Lime, TrimColour = Palette.Blossom, HasShortSleeves = true, Badge = Badge.Flower,
        HasBareLegs = true, ShoeColour = Palette.Blossom,
        BackAccessory = BackAccessory.Wings, BackAccessoryColour = Palette.Sky,
    });

    public static Appearance Wizard => field ??= WithName(new()
    {
        Age = Age.Old, SkinColour = Skin.Ivory, Face = Face.Confident,
        Hair = Hair.Long, HairColour = HairColour.White, Beard = FaceAccessory.LongBeard,
        Hat = StoryHats.Wizard, HatColour = Palette.Plum,
        Garment = Garment.Gown, ClothColour = Palette.Plum, TrimColour = Palette.Honey, Badge = Badge.Moon,
        TrouserColour = Palette.Plum,
    });

    public static Appearance Magician => field ??= WithName(new()
    {
        Girth = .94f, SkinColour = Skin.Caramel, Face = Face.Mischievous,
        Hair = Hair.Short, HairColour = HairColour.Black, Beard = FaceAccessory.Moustache,
        Hat = PartyHats.TopHat, HatColour = Palette.Night,
        Garment = Garment.Suit, ClothColour = Palette.Night, TrimColour = white, Badge = Badge.BowTie,
        TrouserColour = Palette.Night, GloveColour = white,
        BackAccessory = BackAccessory.Cape, BackAccessoryColour = Palette.Berry,
    });

    public static Appearance Clown => field ??= WithName(new()
    {
        SkinColour = Skin.Ivory, FacePaint = FacePaint.Clown, Face = Face.Laughing,
        Hair = Hair.Afro, HairColour = Palette.Carrot,
        Hat = PartyHats.Party, HatColour = Palette.Leaf, FaceAccessory = FaceAccessory.RedNose,
        Garment = Garment.Pyjamas, ClothColour = Palette.Honey, TrimColour = Palette.Sky, Badge = Badge.Buttons,
        TrouserColour = Palette.Sky, ShoeColour = Palette.Poppy, GloveColour = white,
        Neckwear = Neckwear.Ruff, NeckwearColour = white,
    });

    public static Appearance Pirate => field ??= WithName(new()
    {
        Girth = .93f, SkinColour = Skin.Honey, Face = Face.Mischievous,
        Hair = Hair.Long, HairColour = HairColour.Dark,
        Hat = StoryHats.Pirate, HatColour = Palette.Night,
        Garment = Garment.Striped, ClothColour = white, TrimColour = Palette.Poppy,
        TrouserColour = Palette.Cocoa,
    });

    public static Appearance Robber => field ??= WithName(new()
    {
        Girth = 1.06f, SkinColour = Skin.Peach, FacePaint = FacePaint.Bandit, Face = Face.Cheeky,
        Hair = Hair.Short, HairColour = HairColour.Dark, Beard = FaceAccessory.Stubble,
        Hat = SoftHats.Beanie, HatColour = soot,
        Garment = Garment.Striped, ClothColour = white, TrimColour = charcoal,
        TrouserColour = soot, ShoeColour = charcoal, GloveColour = soot,
    });

    public static Appearance Superhero => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Caramel, FacePaint = FacePaint.Hero, Face = Face.Heroic,
        Hair = Hair.Quiff, HairColour = HairColour.Black,
        Garment = Garment.Belted, ClothColour = Palette.Ocean, TrimColour = Palette.Honey, Badge = Badge.Bolt,
        TrouserColour = Palette.Ocean, ShoeColour = Palette.Poppy, GloveColour = Palette.Poppy,
        BackAccessory = BackAccessory.Cape, BackAccessoryColour = Palette.Poppy,
    });

    public static Appearance Santa => field ??= WithName(new()
    {
        Age = Age.Old, Girth = 1.26f, SkinColour = Skin.Peach, Face = Face.Happy,
        Hair = Hair.Long, HairColour = HairColour.White, Beard = FaceAccessory.LongBeard, GlassesColour = Palette.Honey,
        Hat = StoryHats.Bobble, HatColour = Palette.Poppy,
        Garment = Garment.FurCoat, ClothColour = Palette.Poppy, TrimColour = white,
        TrouserColour = Palette.Poppy, GloveColour = Palette.Pine,
    });

    public static Appearance Elf => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Olive, Face = Face.Excited,
        Hair = Hair.Plaits, HairColour = HairColour.Ginger,
        Hat = StoryHats.Elf, HatColour = Palette.Leaf,
        Garment = Garment.Dress, ClothColour = Palette.Leaf, TrimColour = Palette.Poppy, Badge = Badge.Buttons,
        TrouserColour = Palette.Poppy, ShoeColour = Palette.Leaf,
        Neckwear = Neckwear.Ruff, NeckwearColour = Palette.Poppy,
    });

    public static Appearance DinosaurChild => field ??= WithName(InOnesie(
        new() { Age = Age.Toddler, SkinColour = Skin.Caramel, Face = Face.Excited },
        Hoods.Dinosaur, fur: Palette.Leaf, trim: Palette.Lime) with { ShoeColour = Palette.Carrot });

    public static Appearance BearChild => field ??= WithName(InOnesie(
        new() { Age = Age.Toddler, SkinColour = Skin.Ivory, Face = Face.Pleased },
        Hoods.Bear, fur: bearBrown, trim: Palette.Straw));

    public static Appearance BunnyChild => field ??= WithName(InOnesie(
        new() { Age = Age.Toddler, SkinColour = Skin.Cocoa, Face = Face.Happy },
        Hoods.Bunny, fur: white, trim: Palette.Blossom));

    public static Appearance CatChild => field ??= WithName(InOnesie(
        new() { Age = Age.Child, SkinColour = Skin.Honey, FacePaint = FacePaint.Cat, Face = Face.Cheeky },
        Hoods.Cat, fur: Palette.Carrot, trim: Palette.Straw));

    public static Appearance Swimmer => field ??= WithName(new()
    {
        SkinColour = Skin.Chestnut, Face = Face.Happy,
        Hair = Hair.Bun, HairColour = HairColour.Black,
        Hat = SoftHats.Swim, HatColour = Palette.Honey,
        Garment = Garment.Swimsuit, ClothColour = Palette.Ocean,
        ShoeColour = Palette.Honey,
    });

    public static Appearance Bather => field ??= WithName(new()
    {
        Girth = 1.2f, SkinColour = Skin.Peach, Face = Face.Confident,
        Hair = Hair.Short, HairColour = HairColour.Ginger, Beard = FaceAccessory.Beard,
        Garment = Garment.Trunks, ClothColour = Palette.Poppy,
        ShoeColour = Palette.Sky,
    });

    public static Appearance PoolChild => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Caramel, Face = Face.Excited,
        Hair = Hair.Bunches, HairColour = HairColour.Black,
        FaceAccessory = FaceAccessory.Goggles, FaceAccessoryColour = Palette.Lime,
        Garment = Garment.Swimsuit, ClothColour = Palette.Carrot,
        ShoeColour = Palette.Lime,
    });

    public static Appearance Sleeper => field ??= WithName(new()
    {
        Girth = 1.1f, SkinColour = Skin.Honey, Face = Face.Yawning,
        Hair = Hair.Tousled, HairColour = HairColour.Black,
        Hat = StoryHats.Bobble, HatColour = Palette.Sky,
        Garment = Garment.Pyjamas, ClothColour = Palette.Sky, TrimColour = white,
        TrouserColour = Palette.Sky, ShoeColour = Palette.Cocoa,
    });

    public static Appearance SleepyChild => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Ivory, Face = Face.Pleased,
        Hair = Hair.Bob, HairColour = HairColour.Chestnut,
        Garment = Garment.Pyjamas, ClothColour = Palette.Blossom, TrimColour = white, Badge = Badge.Moon,
        TrouserColour = Palette.Blossom, ShoeColour = Palette.Plum,
    });

    public static Appearance Winter => field ??= WithName(new()
    {
        SkinColour = Skin.Cocoa, Face = Face.Happy,
        Hair = Hair.Long, HairColour = HairColour.Black,
        Hat = SoftHats.Beanie, HatColour = Palette.Lagoon,
        Garment = Garment.FurCoat, ClothColour = Palette.Carrot, TrimColour = white,
        TrouserColour = Palette.Night, ShoeColour = Palette.Cocoa, GloveColour = Palette.Lagoon,
        Neckwear = Neckwear.Scarf, NeckwearColour = Palette.Lagoon,
    });

    public static Appearance WinterChild => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Peach, Face = Face.Excited,
        Hair = Hair.Curly, HairColour = HairColour.Blond,
        Hat = SoftHats.Beanie, HatColour = Palette.Poppy,
        Garment = Garment.Padded, ClothColour = Palette.Ocean, TrimColour = Palette.Sky,
        TrouserColour = Palette.Ocean, ShoeColour = Palette.Night, GloveColour = Palette.Poppy,
        Neckwear = Neckwear.Scarf, NeckwearColour = Palette.Poppy,
    });

    public static Appearance Skier => field ??= WithName(new()
    {
        SkinColour = Skin.Caramel, Face = Face.Brave,
        Hair = Hair.Plaits, HairColour = HairColour.Black,
        Hat = HardHats.Skater, HatColour = Palette.Lime, FaceAccessory = FaceAccessory.SkiGoggles, FaceAccessoryColour = Palette.Carrot,
        Garment = Garment.Padded, ClothColour = Palette.Plum, TrimColour = Palette.Lime,
        TrouserColour = Palette.Night, ShoeColour = Palette.Lime, GloveColour = Palette.Lime,
    });

    public static Appearance IceSkater => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Honey, Face = Face.Happy,
        Hair = Hair.Ponytail, HairColour = HairColour.Black,
        Hat = EarCoverings.Earmuffs, HatColour = Palette.Blossom,
        Garment = Garment.Dress, ClothColour = Palette.Lagoon, TrimColour = white, Badge = Badge.Snowflake,
        TrouserColour = white, ShoeColour = white, GloveColour = Palette.Blossom,
        Neckwear = Neckwear.Scarf, NeckwearColour = Palette.Blossom,
    });

    public static Appearance Skater => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Cocoa, Face = Face.Confident,
        Hair = Hair.Locs, HairColour = HairColour.Black,
        Hat = HardHats.Skater, HatColour = Palette.Poppy,
        ClothColour = Palette.Honey, HasShortSleeves = true, Badge = Badge.Bolt,
        TrouserColour = Palette.Lagoon, HasBareLegs = true, ShoeColour = Palette.Poppy, GloveColour = Palette.Night,
    });

    public static Appearance Camper => field ??= WithName(new()
    {
        SkinColour = Skin.Ivory, Face = Face.Happy,
        Hair = Hair.Plaits, HairColour = HairColour.Brown,
        Hat = SunHats.Bucket, HatColour = Palette.Carrot,
        Garment = Garment.Striped, ClothColour = Palette.Leaf, TrimColour = white,
        TrouserColour = Palette.Cocoa, HasBareLegs = true, ShoeColour = Palette.Cocoa,
        BackAccessory = BackAccessory.Rucksack, BackAccessoryColour = Palette.Poppy,
    });

    public static Appearance Boater => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Olive, Face = Face.Excited,
        Hair = Hair.Short, HairColour = HairColour.Dark,
        Hat = Caps.Cap, HatColour = Palette.Ocean,
        ClothColour = white, HasShortSleeves = true,
        TrouserColour = Palette.Ocean, HasBareLegs = true, ShoeColour = Palette.Sky,
        Neckwear = Neckwear.Lifejacket, NeckwearColour = Palette.Carrot,
    });

    public static Appearance PartyChild => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Chestnut, Face = Face.Excited,
        Hair = Hair.FlatTop, HairColour = HairColour.Black,
        Hat = PartyHats.Party, HatColour = Palette.Plum,
        Garment = Garment.Suit, ClothColour = Palette.Sky, TrimColour = white, Badge = Badge.BowTie,
        TrouserColour = Palette.Ocean,
    });

    public static Appearance Islander => field ??= WithName(new()
    {
        Girth = 1.12f, SkinColour = Skin.Caramel, Face = Face.Happy,
        Hair = Hair.Waves, HairColour = HairColour.Black,
        Hat = HairJewellery.Wreath,
        Garment = Garment.Dress, ClothColour = Palette.Carrot, TrimColour = Palette.Honey, HasShortSleeves = true,
        HasBareLegs = true, ShoeColour = Palette.Straw,
        Neckwear = Neckwear.Garland,
    });

    /// <summary>Returns a kid dressed in a furry animal onesie with a hood.</summary>
    /// <param name="trim">Colour of the onesie's belly and feet.</param>
    static Appearance InOnesie(Appearance child, Hat hood, Colour fur, Colour trim) => child with
    {
        Hat = hood, HatColour = fur,
        Garment = Garment.Onesie, ClothColour = fur, TrimColour = trim,
        TrouserColour = fur, ShoeColour = trim,
    };
}
