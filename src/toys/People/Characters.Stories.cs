namespace Toybox.Toys.People;

// Characters from stories and the stage, and people dressed for special occasions.
public static partial class Characters
{
    public static IReadOnlyList<Appearance> StoryCharacters => field ??=
        [Queen, King, Princess, Knight, Fairy, Wizard, Magician, Clown, Pirate, Robber, Superhero, Santa, Elf, DinosaurChild, BearChild,
            BunnyChild, CatChild];

    public static IReadOnlyList<Appearance> OccasionCharacters => field ??=
        [Swimmer, Bather, PoolChild, Sleeper, SleepyChild, Winter, WinterChild, Skier, IceSkater, Skater, Camper, Boater, PartyChild,
            Islander];

    public static Appearance Queen => field ??= WithName(new()
    {
        Girth = 1.10f, SkinColour = Skin.Cocoa, Hair = Hair.Long, HairColour = HairColour.Black, Hat = Hat.Crown, HatColour = Palette.Honey,
        Garment = Garment.Gown, ClothColour = Palette.Poppy, TrimColour = Palette.Honey, TrouserColour = white, Badge = Badge.Medal,
        ShoeColour = Palette.Honey,
    });

    public static Appearance King => field ??= WithName(new()
    {
        Girth = 1.18f, SkinColour = Skin.Peach, Hair = Hair.Short, HairColour = HairColour.White, Beard = FaceAccessory.LongBeard,
        Hat = Hat.Crown, HatColour = Palette.Honey, Garment = Garment.FurCoat, ClothColour = Palette.Plum, TrimColour = white,
        TrouserColour = Palette.Plum,
        BackAccessory = BackAccessory.Cape, BackAccessoryColour = Palette.Poppy, ShoeColour = Palette.Honey, Face = Face.Happy,
    });

    public static Appearance Princess => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Honey, Hair = Hair.Waves, HairColour = HairColour.Black, Hat = Hat.Tiara,
        HatColour = Palette.Sky,
        Garment = Garment.Gown, ClothColour = Palette.Sky, TrimColour = white, TrouserColour = Palette.Sky, HasShortSleeves = true,
        ShoeColour = white,
        Face = Face.Happy,
    });

    public static Appearance Knight => field ??= WithName(new()
    {
        SkinColour = Skin.Ivory, Hair = Hair.Bob, HairColour = HairColour.Blond, Hat = Hat.Knight, HatColour = new(0xB9C4D0),
        Garment = Garment.Belted, ClothColour = new(0xB9C4D0), TrimColour = Palette.Poppy, TrouserColour = new(0x98A6B6),
        GloveColour = new(0x98A6B6),
        ShoeColour = new(0x98A6B6), Badge = Badge.Lion, Face = Face.Heroic,
    });

    public static Appearance Fairy => field ??= WithName(new()
    {
        Girth = .92f, SkinColour = Skin.Chestnut, Hair = Hair.Waves, HairColour = Palette.Blossom, Hat = Hat.Wreath, Garment = Garment.Tutu,
        ClothColour = Palette.Lime, TrimColour = Palette.Blossom, HasBareLegs = true, HasShortSleeves = true,
        BackAccessory = BackAccessory.Wings, BackAccessoryColour = Palette.Sky,
        Badge = Badge.Flower, ShoeColour = Palette.Blossom, Face = Face.Happy,
    });

    public static Appearance Wizard => field ??= WithName(new()
    {
        Age = Age.Old, SkinColour = Skin.Ivory, Hair = Hair.Long, HairColour = HairColour.White, Beard = FaceAccessory.LongBeard,
        Hat = Hat.Wizard, HatColour = Palette.Plum, Garment = Garment.Gown, ClothColour = Palette.Plum, TrimColour = Palette.Honey,
        TrouserColour = Palette.Plum, Badge = Badge.Moon, Face = Face.Confident,
    });

    public static Appearance Magician => field ??= WithName(new()
    {
        Girth = .94f, SkinColour = Skin.Caramel, Hair = Hair.Short, HairColour = HairColour.Black, Beard = FaceAccessory.Moustache,
        Hat = Hat.TopHat, HatColour = Palette.Night, Garment = Garment.Suit, ClothColour = Palette.Night, TrimColour = white,
        TrouserColour = Palette.Night,
        BackAccessory = BackAccessory.Cape, BackAccessoryColour = Palette.Berry, GloveColour = white, Badge = Badge.BowTie,
        Face = Face.Mischievous,
    });

    public static Appearance Clown => field ??= WithName(new()
    {
        SkinColour = Skin.Ivory, Hair = Hair.Afro, HairColour = Palette.Carrot, Hat = Hat.Party, HatColour = Palette.Leaf,
        FacePaint = FacePaint.Clown, FaceAccessory = FaceAccessory.RedNose, Garment = Garment.Pyjamas, ClothColour = Palette.Honey,
        TrimColour = Palette.Sky, TrouserColour = Palette.Sky, Neckwear = Neckwear.Ruff, NeckwearColour = white, GloveColour = white,
        Badge = Badge.Buttons,
        ShoeColour = Palette.Poppy, Face = Face.Laughing,
    });

    public static Appearance Pirate => field ??= WithName(new()
    {
        Girth = .93f, SkinColour = Skin.Honey, Hair = Hair.Long, HairColour = HairColour.Dark, Hat = Hat.Pirate, HatColour = Palette.Night,
        Garment = Garment.Striped, ClothColour = white, TrimColour = Palette.Poppy, TrouserColour = Palette.Cocoa, Face = Face.Mischievous,
    });

    public static Appearance Robber => field ??= WithName(new()
    {
        Girth = 1.06f, SkinColour = Skin.Peach, Hair = Hair.Short, HairColour = HairColour.Dark, Beard = FaceAccessory.Stubble,
        Hat = Hat.Beanie,
        HatColour = new(0x4A5468), FacePaint = FacePaint.Bandit, Garment = Garment.Striped, ClothColour = white, TrimColour = new(0x35303A),
        TrouserColour = new(0x4A5468), GloveColour = new(0x4A5468), ShoeColour = new(0x35303A), Face = Face.Cheeky,
    });

    public static Appearance Superhero => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Caramel, Hair = Hair.Quiff, HairColour = HairColour.Black, FacePaint = FacePaint.Hero,
        Garment = Garment.Belted, ClothColour = Palette.Ocean, TrimColour = Palette.Honey, TrouserColour = Palette.Ocean,
        BackAccessory = BackAccessory.Cape,
        BackAccessoryColour = Palette.Poppy, GloveColour = Palette.Poppy, ShoeColour = Palette.Poppy, Badge = Badge.Bolt,
        Face = Face.Heroic,
    });

    public static Appearance Santa => field ??= WithName(new()
    {
        Age = Age.Old, Girth = 1.26f, SkinColour = Skin.Peach, Hair = Hair.Long, HairColour = HairColour.White,
        Beard = FaceAccessory.LongBeard,
        GlassesColour = Palette.Honey, Hat = Hat.Bobble, HatColour = Palette.Poppy, Garment = Garment.FurCoat, ClothColour = Palette.Poppy,
        TrimColour = white, TrouserColour = Palette.Poppy, GloveColour = Palette.Pine, Face = Face.Happy,
    });

    public static Appearance Elf => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Olive, Hair = Hair.Plaits, HairColour = HairColour.Ginger, Hat = Hat.Elf,
        HatColour = Palette.Leaf,
        Garment = Garment.Dress, ClothColour = Palette.Leaf, TrimColour = Palette.Poppy, TrouserColour = Palette.Poppy,
        Neckwear = Neckwear.Ruff,
        NeckwearColour = Palette.Poppy, ShoeColour = Palette.Leaf, Badge = Badge.Buttons, Face = Face.Excited,
    });

    public static Appearance DinosaurChild => field ??= WithName(new()
    {
        Age = Age.Toddler, SkinColour = Skin.Caramel, Hat = Hat.DinosaurHood, HatColour = Palette.Leaf, Garment = Garment.Onesie,
        ClothColour = Palette.Leaf, TrimColour = Palette.Lime, TrouserColour = Palette.Leaf, ShoeColour = Palette.Carrot,
        Face = Face.Excited,
    });

    public static Appearance BearChild => field ??= WithName(new()
    {
        Age = Age.Toddler, SkinColour = Skin.Ivory, Hat = Hat.BearHood, HatColour = new(0xA8703E), Garment = Garment.Onesie,
        ClothColour = new(0xA8703E), TrimColour = Palette.Straw, TrouserColour = new(0xA8703E), ShoeColour = Palette.Straw,
        Face = Face.Pleased,
    });

    public static Appearance BunnyChild => field ??= WithName(new()
    {
        Age = Age.Toddler, SkinColour = Skin.Cocoa, Hat = Hat.BunnyHood, HatColour = white, Garment = Garment.Onesie, ClothColour = white,
        TrimColour = Palette.Blossom, TrouserColour = white, ShoeColour = Palette.Blossom, Face = Face.Happy,
    });

    public static Appearance CatChild => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Honey, Hat = Hat.CatHood, HatColour = Palette.Carrot, Garment = Garment.Onesie,
        ClothColour = Palette.Carrot,
        TrimColour = Palette.Straw, TrouserColour = Palette.Carrot, ShoeColour = Palette.Straw, FacePaint = FacePaint.Cat,
        Face = Face.Cheeky,
    });

    public static Appearance Swimmer => field ??= WithName(new()
    {
        SkinColour = Skin.Chestnut, Hair = Hair.Bun, HairColour = HairColour.Black, Hat = Hat.Swim, HatColour = Palette.Honey,
        Garment = Garment.Swimsuit, ClothColour = Palette.Ocean, ShoeColour = Palette.Honey, Face = Face.Happy,
    });

    public static Appearance Bather => field ??= WithName(new()
    {
        Girth = 1.2f, SkinColour = Skin.Peach, Hair = Hair.Short, HairColour = HairColour.Ginger, Beard = FaceAccessory.Beard,
        Garment = Garment.Trunks, ClothColour = Palette.Poppy, ShoeColour = Palette.Sky, Face = Face.Cool,
    });

    public static Appearance PoolChild => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Caramel, Hair = Hair.Bunches, HairColour = HairColour.Black,
        FaceAccessory = FaceAccessory.Goggles,
        FaceAccessoryColour = Palette.Lime, Garment = Garment.Swimsuit, ClothColour = Palette.Carrot, ShoeColour = Palette.Lime,
        Face = Face.Excited,
    });

    public static Appearance Sleeper => field ??= WithName(new()
    {
        Girth = 1.1f, SkinColour = Skin.Honey, Hair = Hair.Tousled, HairColour = HairColour.Black, Hat = Hat.Bobble,
        HatColour = Palette.Sky,
        Garment = Garment.Pyjamas, ClothColour = Palette.Sky, TrimColour = white, TrouserColour = Palette.Sky, ShoeColour = Palette.Cocoa,
        Face = Face.Yawning,
    });

    public static Appearance SleepyChild => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Ivory, Hair = Hair.Bob, HairColour = HairColour.Chestnut, Garment = Garment.Pyjamas,
        ClothColour = Palette.Blossom, TrimColour = white, TrouserColour = Palette.Blossom, Badge = Badge.Moon, ShoeColour = Palette.Plum,
        Face = Face.Pleased,
    });

    public static Appearance Winter => field ??= WithName(new()
    {
        SkinColour = Skin.Cocoa, Hair = Hair.Long, HairColour = HairColour.Black, Hat = Hat.Beanie, HatColour = Palette.Lagoon,
        Garment = Garment.FurCoat, ClothColour = Palette.Carrot, TrimColour = white, TrouserColour = Palette.Night,
        GloveColour = Palette.Lagoon,
        Neckwear = Neckwear.Scarf, NeckwearColour = Palette.Lagoon, ShoeColour = Palette.Cocoa, Face = Face.Happy,
    });

    public static Appearance WinterChild => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Peach, Hair = Hair.Curly, HairColour = HairColour.Blond, Hat = Hat.Beanie,
        HatColour = Palette.Poppy,
        Garment = Garment.Padded, ClothColour = Palette.Ocean, TrimColour = Palette.Sky, TrouserColour = Palette.Ocean,
        GloveColour = Palette.Poppy,
        Neckwear = Neckwear.Scarf, NeckwearColour = Palette.Poppy, ShoeColour = Palette.Night, Face = Face.Excited,
    });

    public static Appearance Skier => field ??= WithName(new()
    {
        SkinColour = Skin.Caramel, Hair = Hair.Plaits, HairColour = HairColour.Black, Hat = Hat.Skater, HatColour = Palette.Lime,
        FaceAccessory = FaceAccessory.SkiGoggles, FaceAccessoryColour = Palette.Carrot, Garment = Garment.Padded,
        ClothColour = Palette.Plum,
        TrimColour = Palette.Lime, TrouserColour = Palette.Night, GloveColour = Palette.Lime, ShoeColour = Palette.Lime, Face = Face.Brave,
    });

    public static Appearance IceSkater => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Honey, Hair = Hair.Ponytail, HairColour = HairColour.Black, Hat = Hat.Earmuffs,
        HatColour = Palette.Blossom, Garment = Garment.Dress, ClothColour = Palette.Lagoon, TrimColour = white, TrouserColour = white,
        GloveColour = Palette.Blossom, Neckwear = Neckwear.Scarf, NeckwearColour = Palette.Blossom, Badge = Badge.Snowflake,
        ShoeColour = white,
        Face = Face.Happy,
    });

    public static Appearance Skater => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Cocoa, Hair = Hair.Locs, HairColour = HairColour.Black, Hat = Hat.Skater,
        HatColour = Palette.Poppy,
        ClothColour = Palette.Honey, TrouserColour = Palette.Lagoon, HasShortSleeves = true, HasBareLegs = true,
        GloveColour = Palette.Night, Badge = Badge.Bolt,
        ShoeColour = Palette.Poppy, Face = Face.Cool,
    });

    public static Appearance Camper => field ??= WithName(new()
    {
        SkinColour = Skin.Ivory, Hair = Hair.Plaits, HairColour = HairColour.Brown, Hat = Hat.Bucket, HatColour = Palette.Carrot,
        Garment = Garment.Striped, ClothColour = Palette.Leaf, TrimColour = white, TrouserColour = Palette.Cocoa, HasBareLegs = true,
        BackAccessory = BackAccessory.Rucksack,
        BackAccessoryColour = Palette.Poppy, ShoeColour = Palette.Cocoa, Face = Face.Happy,
    });

    public static Appearance Boater => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Olive, Hair = Hair.Short, HairColour = HairColour.Dark, Hat = Hat.Cap, HatColour = Palette.Ocean,
        ClothColour = white, TrouserColour = Palette.Ocean, Neckwear = Neckwear.Lifejacket, NeckwearColour = Palette.Carrot,
        HasShortSleeves = true,
        HasBareLegs = true, ShoeColour = Palette.Sky, Face = Face.Excited,
    });

    public static Appearance PartyChild => field ??= WithName(new()
    {
        Age = Age.Child, SkinColour = Skin.Chestnut, Hair = Hair.FlatTop, HairColour = HairColour.Black, Hat = Hat.Party,
        HatColour = Palette.Plum, Garment = Garment.Suit, ClothColour = Palette.Sky, TrimColour = white, TrouserColour = Palette.Ocean,
        Badge = Badge.BowTie,
        Face = Face.Excited,
    });

    public static Appearance Islander => field ??= WithName(new()
    {
        Girth = 1.12f, SkinColour = Skin.Caramel, Hair = Hair.Waves, HairColour = HairColour.Black, Hat = Hat.Wreath,
        Garment = Garment.Dress,
        ClothColour = Palette.Carrot, TrimColour = Palette.Honey, HasBareLegs = true, HasShortSleeves = true, Neckwear = Neckwear.Garland,
        ShoeColour = Palette.Straw, Face = Face.Happy,
    });
}
