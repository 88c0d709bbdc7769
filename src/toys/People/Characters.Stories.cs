namespace Toybox.Toys.People;

// Characters from stories and the stage, and people dressed for special occasions.
public static partial class Characters
{
    public static IReadOnlyList<Appearance> Stories => field ??=
        [Queen, King, Princess, Knight, Fairy, Wizard, Magician, Clown, Pirate, Robber, Superhero, Santa, Elf, DinosaurChild, BearChild,
            BunnyChild, CatChild];

    public static IReadOnlyList<Appearance> Occasions => field ??=
        [Swimmer, Bather, PoolChild, Sleeper, SleepyChild, Winter, WinterChild, Skier, IceSkater, Skater, Camper, Boater, PartyChild,
            Islander];

    public static Appearance Queen => field ??= WithName(new()
    {
        Girth = 1.10f, Skin = Skin.Cocoa, Hair = Hair.Long, HairColour = HairColour.Black, Hat = Hat.Crown, HatColour = Palette.Honey,
        Garment = Garment.Gown, Cloth = Palette.Poppy, Trim = Palette.Honey, Trousers = white, Badge = Badge.Medal, Shoes = Palette.Honey,
    });

    public static Appearance King => field ??= WithName(new()
    {
        Girth = 1.18f, Skin = Skin.Peach, Hair = Hair.Short, HairColour = HairColour.White, Beard = FaceAccessory.LongBeard,
        Hat = Hat.Crown, HatColour = Palette.Honey, Garment = Garment.FurCoat, Cloth = Palette.Plum, Trim = white, Trousers = Palette.Plum,
        Pack = Pack.Cape, PackColour = Palette.Poppy, Shoes = Palette.Honey, Face = Face.Happy,
    });

    public static Appearance Princess => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Honey, Hair = Hair.Waves, HairColour = HairColour.Black, Hat = Hat.Tiara, HatColour = Palette.Sky,
        Garment = Garment.Gown, Cloth = Palette.Sky, Trim = white, Trousers = Palette.Sky, ShortSleeves = true, Shoes = white,
        Face = Face.Happy,
    });

    public static Appearance Knight => field ??= WithName(new()
    {
        Skin = Skin.Ivory, Hair = Hair.Bob, HairColour = HairColour.Blond, Hat = Hat.Knight, HatColour = new(0xB9C4D0),
        Garment = Garment.Belted, Cloth = new(0xB9C4D0), Trim = Palette.Poppy, Trousers = new(0x98A6B6), Gloves = new(0x98A6B6),
        Shoes = new(0x98A6B6), Badge = Badge.Lion, Face = Face.Heroic,
    });

    public static Appearance Fairy => field ??= WithName(new()
    {
        Girth = .92f, Skin = Skin.Chestnut, Hair = Hair.Waves, HairColour = Palette.Blossom, Hat = Hat.Wreath, Garment = Garment.Tutu,
        Cloth = Palette.Lime, Trim = Palette.Blossom, BareLegs = true, ShortSleeves = true, Pack = Pack.Wings, PackColour = Palette.Sky,
        Badge = Badge.Flower, Shoes = Palette.Blossom, Face = Face.Happy,
    });

    public static Appearance Wizard => field ??= WithName(new()
    {
        Age = Age.Old, Skin = Skin.Ivory, Hair = Hair.Long, HairColour = HairColour.White, Beard = FaceAccessory.LongBeard,
        Hat = Hat.Wizard, HatColour = Palette.Plum, Garment = Garment.Gown, Cloth = Palette.Plum, Trim = Palette.Honey,
        Trousers = Palette.Plum, Badge = Badge.Moon, Face = Face.Confident,
    });

    public static Appearance Magician => field ??= WithName(new()
    {
        Girth = .94f, Skin = Skin.Caramel, Hair = Hair.Short, HairColour = HairColour.Black, Beard = FaceAccessory.Moustache,
        Hat = Hat.TopHat, HatColour = Palette.Night, Garment = Garment.Suit, Cloth = Palette.Night, Trim = white, Trousers = Palette.Night,
        Pack = Pack.Cape, PackColour = Palette.Berry, Gloves = white, Badge = Badge.BowTie, Face = Face.Mischievous,
    });

    public static Appearance Clown => field ??= WithName(new()
    {
        Skin = Skin.Ivory, Hair = Hair.Afro, HairColour = Palette.Carrot, Hat = Hat.Party, HatColour = Palette.Leaf,
        FacePaint = FacePaint.Clown, FaceAccessory = FaceAccessory.RedNose, Garment = Garment.Pyjamas, Cloth = Palette.Honey,
        Trim = Palette.Sky, Trousers = Palette.Sky, Neckwear = Neckwear.Ruff, NeckwearColour = white, Gloves = white, Badge = Badge.Buttons,
        Shoes = Palette.Poppy, Face = Face.Laughing,
    });

    public static Appearance Pirate => field ??= WithName(new()
    {
        Girth = .93f, Skin = Skin.Honey, Hair = Hair.Long, HairColour = HairColour.Dark, Hat = Hat.Pirate, HatColour = Palette.Night,
        Garment = Garment.Striped, Cloth = white, Trim = Palette.Poppy, Trousers = Palette.Cocoa, Face = Face.Mischievous,
    });

    public static Appearance Robber => field ??= WithName(new()
    {
        Girth = 1.06f, Skin = Skin.Peach, Hair = Hair.Short, HairColour = HairColour.Dark, Beard = FaceAccessory.Stubble, Hat = Hat.Beanie,
        HatColour = new(0x4A5468), FacePaint = FacePaint.Bandit, Garment = Garment.Striped, Cloth = white, Trim = new(0x35303A),
        Trousers = new(0x4A5468), Gloves = new(0x4A5468), Shoes = new(0x35303A), Face = Face.Cheeky,
    });

    public static Appearance Superhero => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Caramel, Hair = Hair.Quiff, HairColour = HairColour.Black, FacePaint = FacePaint.Hero,
        Garment = Garment.Belted, Cloth = Palette.Ocean, Trim = Palette.Honey, Trousers = Palette.Ocean, Pack = Pack.Cape,
        PackColour = Palette.Poppy, Gloves = Palette.Poppy, Shoes = Palette.Poppy, Badge = Badge.Bolt, Face = Face.Heroic,
    });

    public static Appearance Santa => field ??= WithName(new()
    {
        Age = Age.Old, Girth = 1.26f, Skin = Skin.Peach, Hair = Hair.Long, HairColour = HairColour.White, Beard = FaceAccessory.LongBeard,
        Glasses = Palette.Honey, Hat = Hat.Bobble, HatColour = Palette.Poppy, Garment = Garment.FurCoat, Cloth = Palette.Poppy,
        Trim = white, Trousers = Palette.Poppy, Gloves = Palette.Pine, Face = Face.Happy,
    });

    public static Appearance Elf => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Olive, Hair = Hair.Plaits, HairColour = HairColour.Ginger, Hat = Hat.Elf, HatColour = Palette.Leaf,
        Garment = Garment.Dress, Cloth = Palette.Leaf, Trim = Palette.Poppy, Trousers = Palette.Poppy, Neckwear = Neckwear.Ruff,
        NeckwearColour = Palette.Poppy, Shoes = Palette.Leaf, Badge = Badge.Buttons, Face = Face.Excited,
    });

    public static Appearance DinosaurChild => field ??= WithName(new()
    {
        Age = Age.Toddler, Skin = Skin.Caramel, Hat = Hat.DinosaurHood, HatColour = Palette.Leaf, Garment = Garment.Onesie,
        Cloth = Palette.Leaf, Trim = Palette.Lime, Trousers = Palette.Leaf, Shoes = Palette.Carrot, Face = Face.Excited,
    });

    public static Appearance BearChild => field ??= WithName(new()
    {
        Age = Age.Toddler, Skin = Skin.Ivory, Hat = Hat.BearHood, HatColour = new(0xA8703E), Garment = Garment.Onesie,
        Cloth = new(0xA8703E), Trim = Palette.Straw, Trousers = new(0xA8703E), Shoes = Palette.Straw, Face = Face.Pleased,
    });

    public static Appearance BunnyChild => field ??= WithName(new()
    {
        Age = Age.Toddler, Skin = Skin.Cocoa, Hat = Hat.BunnyHood, HatColour = white, Garment = Garment.Onesie, Cloth = white,
        Trim = Palette.Blossom, Trousers = white, Shoes = Palette.Blossom, Face = Face.Happy,
    });

    public static Appearance CatChild => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Honey, Hat = Hat.CatHood, HatColour = Palette.Carrot, Garment = Garment.Onesie, Cloth = Palette.Carrot,
        Trim = Palette.Straw, Trousers = Palette.Carrot, Shoes = Palette.Straw, FacePaint = FacePaint.Cat, Face = Face.Cheeky,
    });

    public static Appearance Swimmer => field ??= WithName(new()
    {
        Skin = Skin.Chestnut, Hair = Hair.Bun, HairColour = HairColour.Black, Hat = Hat.Swim, HatColour = Palette.Honey,
        Garment = Garment.Swimsuit, Cloth = Palette.Ocean, Shoes = Palette.Honey, Face = Face.Happy,
    });

    public static Appearance Bather => field ??= WithName(new()
    {
        Girth = 1.2f, Skin = Skin.Peach, Hair = Hair.Short, HairColour = HairColour.Ginger, Beard = FaceAccessory.Beard,
        Garment = Garment.Trunks, Cloth = Palette.Poppy, Shoes = Palette.Sky, Face = Face.Cool,
    });

    public static Appearance PoolChild => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Caramel, Hair = Hair.Bunches, HairColour = HairColour.Black, FaceAccessory = FaceAccessory.Goggles,
        FaceAccessoryColour = Palette.Lime, Garment = Garment.Swimsuit, Cloth = Palette.Carrot, Shoes = Palette.Lime, Face = Face.Excited,
    });

    public static Appearance Sleeper => field ??= WithName(new()
    {
        Girth = 1.1f, Skin = Skin.Honey, Hair = Hair.Tousled, HairColour = HairColour.Black, Hat = Hat.Bobble, HatColour = Palette.Sky,
        Garment = Garment.Pyjamas, Cloth = Palette.Sky, Trim = white, Trousers = Palette.Sky, Shoes = Palette.Cocoa, Face = Face.Yawning,
    });

    public static Appearance SleepyChild => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Ivory, Hair = Hair.Bob, HairColour = HairColour.Chestnut, Garment = Garment.Pyjamas,
        Cloth = Palette.Blossom, Trim = white, Trousers = Palette.Blossom, Badge = Badge.Moon, Shoes = Palette.Plum, Face = Face.Pleased,
    });

    public static Appearance Winter => field ??= WithName(new()
    {
        Skin = Skin.Cocoa, Hair = Hair.Long, HairColour = HairColour.Black, Hat = Hat.Beanie, HatColour = Palette.Lagoon,
        Garment = Garment.FurCoat, Cloth = Palette.Carrot, Trim = white, Trousers = Palette.Night, Gloves = Palette.Lagoon,
        Neckwear = Neckwear.Scarf, NeckwearColour = Palette.Lagoon, Shoes = Palette.Cocoa, Face = Face.Happy,
    });

    public static Appearance WinterChild => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Peach, Hair = Hair.Curly, HairColour = HairColour.Blond, Hat = Hat.Beanie, HatColour = Palette.Poppy,
        Garment = Garment.Padded, Cloth = Palette.Ocean, Trim = Palette.Sky, Trousers = Palette.Ocean, Gloves = Palette.Poppy,
        Neckwear = Neckwear.Scarf, NeckwearColour = Palette.Poppy, Shoes = Palette.Night, Face = Face.Excited,
    });

    public static Appearance Skier => field ??= WithName(new()
    {
        Skin = Skin.Caramel, Hair = Hair.Plaits, HairColour = HairColour.Black, Hat = Hat.Skater, HatColour = Palette.Lime,
        FaceAccessory = FaceAccessory.SkiGoggles, FaceAccessoryColour = Palette.Carrot, Garment = Garment.Padded, Cloth = Palette.Plum,
        Trim = Palette.Lime, Trousers = Palette.Night, Gloves = Palette.Lime, Shoes = Palette.Lime, Face = Face.Brave,
    });

    public static Appearance IceSkater => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Honey, Hair = Hair.Ponytail, HairColour = HairColour.Black, Hat = Hat.Earmuffs,
        HatColour = Palette.Blossom, Garment = Garment.Dress, Cloth = Palette.Lagoon, Trim = white, Trousers = white,
        Gloves = Palette.Blossom, Neckwear = Neckwear.Scarf, NeckwearColour = Palette.Blossom, Badge = Badge.Snowflake, Shoes = white,
        Face = Face.Happy,
    });

    public static Appearance Skater => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Cocoa, Hair = Hair.Locs, HairColour = HairColour.Black, Hat = Hat.Skater, HatColour = Palette.Poppy,
        Cloth = Palette.Honey, Trousers = Palette.Lagoon, ShortSleeves = true, BareLegs = true, Gloves = Palette.Night, Badge = Badge.Bolt,
        Shoes = Palette.Poppy, Face = Face.Cool,
    });

    public static Appearance Camper => field ??= WithName(new()
    {
        Skin = Skin.Ivory, Hair = Hair.Plaits, HairColour = HairColour.Brown, Hat = Hat.Bucket, HatColour = Palette.Carrot,
        Garment = Garment.Striped, Cloth = Palette.Leaf, Trim = white, Trousers = Palette.Cocoa, BareLegs = true, Pack = Pack.Rucksack,
        PackColour = Palette.Poppy, Shoes = Palette.Cocoa, Face = Face.Happy,
    });

    public static Appearance Boater => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Olive, Hair = Hair.Short, HairColour = HairColour.Dark, Hat = Hat.Cap, HatColour = Palette.Ocean,
        Cloth = white, Trousers = Palette.Ocean, Neckwear = Neckwear.Lifejacket, NeckwearColour = Palette.Carrot, ShortSleeves = true,
        BareLegs = true, Shoes = Palette.Sky, Face = Face.Excited,
    });

    public static Appearance PartyChild => field ??= WithName(new()
    {
        Age = Age.Child, Skin = Skin.Chestnut, Hair = Hair.FlatTop, HairColour = HairColour.Black, Hat = Hat.Party,
        HatColour = Palette.Plum, Garment = Garment.Suit, Cloth = Palette.Sky, Trim = white, Trousers = Palette.Ocean, Badge = Badge.BowTie,
        Face = Face.Excited,
    });

    public static Appearance Islander => field ??= WithName(new()
    {
        Girth = 1.12f, Skin = Skin.Caramel, Hair = Hair.Waves, HairColour = HairColour.Black, Hat = Hat.Wreath, Garment = Garment.Dress,
        Cloth = Palette.Carrot, Trim = Palette.Honey, BareLegs = true, ShortSleeves = true, Neckwear = Neckwear.Garland,
        Shoes = Palette.Straw, Face = Face.Happy,
    });
}
