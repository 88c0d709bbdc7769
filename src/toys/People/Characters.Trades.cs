namespace Toybox.Toys.People;

// People dressed for their work.
public static partial class Characters
{
    static readonly Colour white = new(0xF4EFE6);
    static readonly Colour steel = new(0xAEB8C4);
    static readonly Colour shirt = new(0xA8D4F0);

    public static IReadOnlyList<Appearance> Professions => field ??=
    [
        Farmer, Gardener, Beekeeper, Fisher, Ranger, Builder, Worker, Mechanic, RecyclingWorker, Firefighter, PoliceOfficer, Doctor, Nurse,
        Vet, Dentist,
        Scientist, Teacher, Postie, Photographer, Painter, Cook, Baker, PizzaBaker, Waiter, IceSeller, Shopkeeper, Pilot, FlightAttendant,
        Astronaut,
        Driver, TrainDriver, Guard, RacingDriver, Captain, Sailor, Diver, Explorer, Lifeguard, Musician, Singer, Drummer, Dancer,
        Corvane, Durrin, Dorvan, Flarro, Pibbet, Wennet, Zuby,
    ];

    public static Appearance Farmer => field ??= WithName(new()
    {
        SkinColour = Skin.Peach, Hair = Hair.Short, HairColour = HairColour.Ginger, Hat = Hat.Straw, HatColour = Palette.Straw,
        Garment = Garment.Dungarees, ClothColour = Palette.Poppy, TrouserColour = Palette.Ocean, Badge = Badge.Pocket,
        ShoeColour = Palette.Cocoa,
        Face = Face.Happy,
    });

    public static Appearance Gardener => field ??= WithName(new()
    {
        Girth = 1.08f, SkinColour = Skin.Chestnut, Hair = Hair.Locs, HairColour = HairColour.Black, Hat = Hat.Sun,
        HatColour = Palette.Straw,
        Garment = Garment.Apron, ClothColour = Palette.Honey, TrimColour = Palette.Leaf, TrouserColour = Palette.Pine,
        GloveColour = Palette.Blossom,
        ShoeColour = Palette.Leaf, Badge = Badge.Leaf,
    });

    public static Appearance Beekeeper => field ??= WithName(new()
    {
        SkinColour = Skin.Olive, Hair = Hair.Bob, HairColour = HairColour.Dark, Hat = Hat.Beekeeper, HatColour = white,
        Garment = Garment.Padded,
        ClothColour = white, TrimColour = Palette.Honey, GloveColour = Palette.Honey, TrouserColour = white, ShoeColour = Palette.Cocoa,
        Badge = Badge.Bee,
        Face = Face.Happy,
    });

    public static Appearance Fisher => field ??= WithName(new()
    {
        Age = Age.Old, Girth = 1.06f, SkinColour = Skin.Honey, Hair = Hair.Short, HairColour = HairColour.Grey,
        Beard = FaceAccessory.LongBeard,
        Hat = Hat.Bucket, HatColour = Palette.Leaf, Garment = Garment.Jacket, ClothColour = Palette.Leaf, TrimColour = Palette.Straw,
        TrouserColour = Palette.Cocoa, Badge = Badge.Fish, ShoeColour = Palette.Pine,
    });

    public static Appearance Ranger => field ??= WithName(new()
    {
        SkinColour = Skin.Caramel, Hair = Hair.Ponytail, HairColour = HairColour.Black, Hat = Hat.Ranger, HatColour = new(0xC9A06A),
        Garment = Garment.Belted, ClothColour = new(0x8E9E5A), TrimColour = Palette.Cocoa, TrouserColour = new(0x6E7A44),
        Badge = Badge.Leaf,
        ShoeColour = Palette.Cocoa, Face = Face.Happy,
    });

    public static Appearance Builder => field ??= WithName(new()
    {
        SkinColour = Skin.Caramel, Hair = Hair.Bunches, HairColour = HairColour.Black, Hat = Hat.Helmet, HatColour = Palette.Honey,
        Garment = Garment.Vest, ClothColour = Palette.Carrot, TrimColour = white, TrouserColour = Palette.Night, ShoeColour = Palette.Cocoa,
    });

    public static Appearance Worker => field ??= WithName(new()
    {
        Girth = 1.14f, SkinColour = Skin.Ivory, Hair = Hair.Buzz, HairColour = HairColour.Brown, Beard = FaceAccessory.Stubble,
        HearingAidColour = Palette.Ocean, Hat = Hat.Helmet, HatColour = white, Garment = Garment.Vest, ClothColour = Palette.Lime,
        TrimColour = Palette.Honey, TrouserColour = Palette.Ocean, GloveColour = Palette.Straw, ShoeColour = Palette.Cocoa,
        Face = Face.Happy,
    });

    public static Appearance Mechanic => field ??= WithName(new()
    {
        SkinColour = Skin.Cocoa, Hair = Hair.Puffs, HairColour = HairColour.Black, Hat = Hat.Bandana, HatColour = Palette.Poppy,
        Garment = Garment.Overall, ClothColour = Palette.Ocean, TrimColour = Palette.Night, TrouserColour = Palette.Ocean,
        GloveColour = Palette.Night,
        Badge = Badge.Spanner, ShoeColour = Palette.Cocoa, Face = Face.Confident,
    });

    public static Appearance RecyclingWorker => field ??= WithName(new()
    {
        SkinColour = Skin.Honey, Hair = Hair.Short, HairColour = HairColour.Black, Hat = Hat.Cap, HatColour = Palette.Leaf,
        Garment = Garment.Vest, ClothColour = Palette.Leaf, TrimColour = Palette.Honey, TrouserColour = Palette.Pine,
        GloveColour = Palette.Carrot,
        Badge = Badge.Recycling, ShoeColour = Palette.Night, Face = Face.Happy,
    });

    public static Appearance Firefighter => field ??= WithName(new()
    {
        SkinColour = Skin.Cocoa, Hair = Hair.Short, HairColour = HairColour.Black, Hat = Hat.Fire, HatColour = Palette.Poppy,
        Garment = Garment.Vest, ClothColour = Palette.Night, TrimColour = Palette.Honey, TrouserColour = Palette.Night,
        ShoeColour = Palette.Honey,
        Face = Face.Heroic,
    });

    public static Appearance PoliceOfficer => field ??= WithName(new()
    {
        SkinColour = Skin.Peach, Hair = Hair.Bun, HairColour = HairColour.Chestnut, Hat = Hat.Peaked, HatColour = Palette.Ocean,
        Garment = Garment.Belted, ClothColour = Palette.Ocean, TrimColour = Palette.Night, TrouserColour = Palette.Night,
        Badge = Badge.Shield,
        Face = Face.Confident,
    });

    public static Appearance Doctor => field ??= WithName(new()
    {
        SkinColour = Skin.Chestnut, Hair = Hair.Afro, HairColour = HairColour.Black, Garment = Garment.Jacket, ClothColour = white,
        TrimColour = Palette.Lagoon, TrouserColour = Palette.Lagoon, Badge = Badge.Stethoscope, ShoeColour = white,
    });

    public static Appearance Nurse => field ??= WithName(new()
    {
        Girth = 1.08f, SkinColour = Skin.Olive, Hair = Hair.Quiff, HairColour = HairColour.Black, Beard = FaceAccessory.Beard,
        ClothColour = Palette.Sky, TrouserColour = Palette.Sky, Badge = Badge.Heart, HasShortSleeves = true, ShoeColour = white,
        Face = Face.Happy,
    });

    public static Appearance Vet => field ??= WithName(new()
    {
        SkinColour = Skin.Honey, Hair = Hair.Ponytail, HairColour = HairColour.Black, GlassesColour = Palette.Plum,
        ClothColour = Palette.Leaf,
        TrouserColour = Palette.Leaf, Badge = Badge.Paw, HasShortSleeves = true, ShoeColour = Palette.Carrot, Face = Face.Happy,
    });

    public static Appearance Dentist => field ??= WithName(new()
    {
        Girth = .94f, SkinColour = Skin.Cocoa, Hair = Hair.FlatTop, HairColour = HairColour.Black, ClothColour = Palette.Lagoon,
        TrouserColour = Palette.Lagoon, HasShortSleeves = true, Badge = Badge.Tooth, GloveColour = white, ShoeColour = white,
        Face = Face.Happy,
    });

    public static Appearance Scientist => field ??= WithName(new()
    {
        SkinColour = Skin.Peach, Hair = Hair.Tousled, HairColour = HairColour.Grey, GlassesColour = Palette.Night, Garment = Garment.Coat,
        ClothColour = white, TrimColour = steel, TrouserColour = Palette.Plum, Badge = Badge.Bolt, GloveColour = Palette.Lime,
        ShoeColour = Palette.Plum,
        Face = Face.Excited,
    });

    public static Appearance Teacher => field ??= WithName(new()
    {
        SkinColour = Skin.Olive, Hair = Hair.Parted, HairColour = HairColour.Dark, GlassesColour = Palette.Poppy, Garment = Garment.Suit,
        ClothColour = Palette.Leaf, TrimColour = white, TrouserColour = Palette.Cocoa, ShoeColour = Palette.Cocoa, Face = Face.Happy,
    });

    public static Appearance Postie => field ??= WithName(new()
    {
        SkinColour = Skin.Ivory, Hair = Hair.Plaits, HairColour = HairColour.Ginger, Hat = Hat.Cap, HatColour = Palette.Poppy,
        Garment = Garment.Belted, ClothColour = Palette.Poppy, TrimColour = Palette.Night, TrouserColour = Palette.Night,
        HasBareLegs = true,
        BackAccessory = BackAccessory.Satchel, BackAccessoryColour = Palette.Cocoa, Face = Face.Happy,
    });

    public static Appearance Photographer => field ??= WithName(new()
    {
        Girth = .95f, SkinColour = Skin.Caramel, Hair = Hair.Waves, HairColour = HairColour.Dark, Hat = Hat.Explorer,
        HatColour = Palette.Straw,
        Garment = Garment.Jacket, ClothColour = new(0xC9B07A), TrimColour = Palette.Lagoon, TrouserColour = new(0x9A8456),
        Neckwear = Neckwear.Camera,
        NeckwearColour = Palette.Night, ShoeColour = Palette.Cocoa, Face = Face.Happy,
    });

    public static Appearance Painter => field ??= WithName(new()
    {
        SkinColour = Skin.Ivory, Hair = Hair.Curly, HairColour = HairColour.Blond, Hat = Hat.Beret, HatColour = Palette.Plum,
        Garment = Garment.Apron, ClothColour = Palette.Night, TrimColour = white, TrouserColour = Palette.Night, Badge = Badge.Rainbow,
        Face = Face.Thoughtful,
    });

    public static Appearance Cook => field ??= WithName(new()
    {
        Girth = 1.18f, SkinColour = Skin.Olive, Hair = Hair.Short, HairColour = HairColour.Dark, Beard = FaceAccessory.Moustache,
        Hat = Hat.Chef,
        HatColour = white, ClothColour = white, TrouserColour = Palette.Night, Badge = Badge.BowTie, Face = Face.Pleased,
    });

    public static Appearance Baker => field ??= WithName(new()
    {
        Girth = 1.12f, SkinColour = Skin.Cocoa, Hair = Hair.Bun, HairColour = HairColour.Black, Hat = Hat.Bandana, HatColour = white,
        Garment = Garment.Apron, ClothColour = Palette.Blossom, TrimColour = white, TrouserColour = Palette.Berry, Badge = Badge.Strawberry,
        HasShortSleeves = true, ShoeColour = Palette.Berry, Face = Face.Happy,
    });

    public static Appearance PizzaBaker => field ??= WithName(new()
    {
        SkinColour = Skin.Honey, Hair = Hair.TopKnot, HairColour = HairColour.Black, Hat = Hat.Side, HatColour = white,
        Garment = Garment.Apron,
        ClothColour = white, TrimColour = Palette.Poppy, TrouserColour = Palette.Pine, Neckwear = Neckwear.Kerchief,
        NeckwearColour = Palette.Leaf,
        HasShortSleeves = true, Face = Face.Excited,
    });

    public static Appearance Waiter => field ??= WithName(new()
    {
        Girth = .92f, SkinColour = Skin.Chestnut, Hair = Hair.Buzz, HairColour = HairColour.Black, Garment = Garment.Apron,
        ClothColour = white,
        TrimColour = Palette.Night, TrouserColour = Palette.Night, Badge = Badge.BowTie, Face = Face.Confident,
    });

    public static Appearance IceSeller => field ??= WithName(new()
    {
        SkinColour = Skin.Ivory, Hair = Hair.Bob, HairColour = HairColour.Blond, Hat = Hat.Side, HatColour = Palette.Blossom,
        Garment = Garment.Apron, ClothColour = Palette.Sky, TrimColour = white, TrouserColour = Palette.Blossom, HasShortSleeves = true,
        Badge = Badge.IceCream,
        ShoeColour = white, Face = Face.Happy,
    });

    public static Appearance Shopkeeper => field ??= WithName(new()
    {
        Girth = 1.04f, SkinColour = Skin.Caramel, Hair = Hair.Scarf, HairColour = Palette.Plum, Garment = Garment.Apron,
        ClothColour = Palette.Plum.Mix(Palette.Milk, .3f), TrimColour = Palette.Honey, TrouserColour = Palette.Night,
        ShoeColour = Palette.Plum,
        Face = Face.Happy,
    });

    public static Appearance Pilot => field ??= WithName(new()
    {
        SkinColour = Skin.Honey, Hair = Hair.Bob, HairColour = HairColour.Black, Hat = Hat.Peaked, HatColour = Palette.Night,
        Garment = Garment.Suit, ClothColour = Palette.Night, TrimColour = white, TrouserColour = Palette.Night, Badge = Badge.Wings,
        Face = Face.Confident,
    });

    public static Appearance FlightAttendant => field ??= WithName(new()
    {
        Girth = .95f, SkinColour = Skin.Peach, Hair = Hair.Short, HairColour = HairColour.Brown, Hat = Hat.Side, HatColour = Palette.Lagoon,
        Garment = Garment.Suit, ClothColour = Palette.Lagoon, TrimColour = white, TrouserColour = Palette.Lagoon,
        Neckwear = Neckwear.Kerchief,
        NeckwearColour = Palette.Carrot, Face = Face.Happy,
    });

    public static Appearance Astronaut => field ??= WithName(new()
    {
        SkinColour = Skin.Chestnut, Hair = Hair.Puffs, HairColour = HairColour.Black, Hat = Hat.Space, HatColour = white,
        Garment = Garment.Padded, ClothColour = white, TrimColour = Palette.Carrot, TrouserColour = white, GloveColour = Palette.Carrot,
        ShoeColour = Palette.Carrot,
        BackAccessory = BackAccessory.Jets, BackAccessoryColour = white, Badge = Badge.Rocket, Face = Face.Excited,
    });

    public static Appearance Driver => field ??= WithName(new()
    {
        Girth = 1.16f, SkinColour = Skin.Honey, Hair = Hair.Turban, HairColour = Palette.Ocean, Beard = FaceAccessory.Beard,
        BeardColour = HairColour.Black, Garment = Garment.Jacket, ClothColour = Palette.Poppy, TrimColour = white,
        TrouserColour = Palette.Night,
        Face = Face.Happy,
    });

    public static Appearance TrainDriver => field ??= WithName(new()
    {
        Age = Age.Old, Girth = 1.08f, SkinColour = Skin.Ivory, Hair = Hair.Short, HairColour = HairColour.White,
        Beard = FaceAccessory.Moustache,
        Hat = Hat.Engineer, HatColour = Palette.Ocean, Garment = Garment.Dungarees, ClothColour = white, TrouserColour = Palette.Ocean,
        Neckwear = Neckwear.Kerchief, NeckwearColour = Palette.Poppy, Badge = Badge.Pocket, ShoeColour = Palette.Cocoa, Face = Face.Happy,
    });

    public static Appearance Guard => field ??= WithName(new()
    {
        SkinColour = Skin.Cocoa, Hair = Hair.Plaits, HairColour = HairColour.Black, Hat = Hat.Peaked, HatColour = Palette.Poppy,
        Garment = Garment.Suit, ClothColour = Palette.Poppy, TrimColour = white, TrouserColour = Palette.Night,
        BackAccessory = BackAccessory.Satchel,
        BackAccessoryColour = Palette.Night, Badge = Badge.Buttons, Face = Face.Happy,
    });

    public static Appearance RacingDriver => field ??= WithName(new()
    {
        SkinColour = Skin.Olive, Hair = Hair.Long, HairColour = HairColour.Dark, Hat = Hat.Racing, HatColour = Palette.Poppy,
        Garment = Garment.Overall, ClothColour = Palette.Poppy, TrimColour = white, TrouserColour = Palette.Poppy, GloveColour = white,
        Badge = Badge.One,
        ShoeColour = white, Face = Face.Heroic,
    });

    public static Appearance Captain => field ??= WithName(new()
    {
        Age = Age.Old, Girth = 1.14f, SkinColour = Skin.Peach, Hair = Hair.Short, HairColour = HairColour.White,
        Beard = FaceAccessory.LongBeard,
        Hat = Hat.Peaked, HatColour = white, Garment = Garment.Suit, ClothColour = Palette.Night, TrimColour = white, TrouserColour = white,
        Badge = Badge.Anchor, Face = Face.Pleased,
    });

    public static Appearance Sailor => field ??= WithName(new()
    {
        Girth = .95f, SkinColour = Skin.Cocoa, Hair = Hair.Curly, HairColour = HairColour.Black, Hat = Hat.Sailor, HatColour = white,
        Garment = Garment.Striped, ClothColour = white, TrimColour = Palette.Ocean, TrouserColour = white, Neckwear = Neckwear.Kerchief,
        NeckwearColour = Palette.Ocean, ShoeColour = Palette.Ocean, Face = Face.Happy,
    });

    public static Appearance Diver => field ??= WithName(new()
    {
        SkinColour = Skin.Caramel, Hair = Hair.TopKnot, HairColour = HairColour.Black, FaceAccessory = FaceAccessory.Snorkel,
        FaceAccessoryColour = Palette.Honey, Garment = Garment.Overall, ClothColour = new(0x35405A), TrimColour = Palette.Lagoon,
        TrouserColour = new(0x35405A), ShoeColour = Palette.Honey, BackAccessory = BackAccessory.Tank, BackAccessoryColour = Palette.Honey,
        Face = Face.Excited,
    });

    public static Appearance Explorer => field ??= WithName(new()
    {
        SkinColour = Skin.Ivory, Hair = Hair.Short, HairColour = HairColour.Ginger, GlassesColour = Palette.Cocoa, Hat = Hat.Explorer,
        HatColour = Palette.Straw, Garment = Garment.Belted, ClothColour = new(0xD8BE88), TrimColour = Palette.Cocoa,
        TrouserColour = new(0xB0905A),
        HasBareLegs = true, Neckwear = Neckwear.Kerchief, NeckwearColour = Palette.Poppy, BackAccessory = BackAccessory.Rucksack,
        BackAccessoryColour = Palette.Leaf,
        ShoeColour = Palette.Cocoa, Face = Face.Brave,
    });

    public static Appearance Lifeguard => field ??= WithName(new()
    {
        SkinColour = Skin.Chestnut, Hair = Hair.Buzz, HairColour = HairColour.Black, Hat = Hat.Cap, HatColour = Palette.Honey,
        ClothColour = Palette.Honey, TrouserColour = Palette.Poppy, HasShortSleeves = true, HasBareLegs = true, Badge = Badge.Ring,
        ShoeColour = Palette.Poppy,
        Face = Face.Cool,
    });

    public static Appearance Musician => field ??= WithName(new()
    {
        SkinColour = Skin.Olive, Hair = Hair.Waves, HairColour = HairColour.Dark, Beard = FaceAccessory.Beard, Hat = Hat.Ranger,
        HatColour = Palette.Cocoa, Garment = Garment.Jacket, ClothColour = Palette.Cocoa, TrimColour = Palette.Honey,
        TrouserColour = Palette.Ocean,
        Badge = null, ShoeColour = Palette.Cocoa, Face = Face.Singing,
    });

    public static Appearance Singer => field ??= WithName(new()
    {
        Girth = 1.16f, SkinColour = Skin.Cocoa, Hair = Hair.Afro, HairColour = HairColour.Chestnut, Garment = Garment.Gown,
        ClothColour = Palette.Plum,
        TrimColour = Palette.Honey, TrouserColour = Palette.Plum, Badge = Badge.Star, ShoeColour = Palette.Honey, Face = Face.Singing,
    });

    public static Appearance Drummer => field ??= WithName(new()
    {
        SkinColour = Skin.Peach, Hair = Hair.Tousled, HairColour = Palette.Lagoon, Hat = Hat.Headphones, HatColour = Palette.Carrot,
        ClothColour = Palette.Night, TrouserColour = Palette.Poppy, Badge = Badge.Note, HasShortSleeves = true, ShoeColour = white,
        Face = Face.Excited,
    });

    public static Appearance Dancer => field ??= WithName(new()
    {
        Girth = .9f, SkinColour = Skin.Caramel, Hair = Hair.Bun, HairColour = HairColour.Black, Hat = Hat.Tiara,
        HatColour = Palette.Blossom,
        Garment = Garment.Tutu, ClothColour = Palette.Blossom, TrimColour = white, TrouserColour = Palette.Blossom,
        ShoeColour = Palette.Poppy.Mix(Palette.Blossom, .6f), HasBareLegs = true, HasShortSleeves = true, Face = Face.Pleased,
    });

    // Crew of the fire station.
    public static Appearance Corvane => field ??= WithName(new Appearance
    {
        SkinColour = Skin.Olive, Hair = Hair.Bun, HairColour = HairColour.Dark, Face = Face.Brave,
    }.DressedAs(Firefighter));

    public static Appearance Durrin => field ??= WithName(new Appearance
    {
        Girth = 1.14f, SkinColour = Skin.Peach, HairColour = HairColour.Ginger, Hair = Hair.Short, Beard = FaceAccessory.Moustache,
        Face = Face.Happy,
    }.DressedAs(Firefighter));

    public static Appearance Dorvan => field ??= WithName(new Appearance
    {
        SkinColour = Skin.Honey, Hair = Hair.Tousled, HairColour = HairColour.Black, Face = Face.Pleased,
    }.DressedAs(Firefighter));

    public static Appearance Flarro => field ??= WithName(new Appearance
    {
        Girth = .94f, SkinColour = Skin.Chestnut, Hair = Hair.Locs, HairColour = HairColour.Black, GlassesColour = Palette.Honey,
        Face = Face.Excited,
    }.DressedAs(Firefighter));

    /// <summary>Pug in a firefighter's uniform.</summary>
    public static Appearance Pibbet => field ??= WithName(new Appearance { Age = Age.Child, AnimalSpecies = "pug" }.DressedAs(Firefighter));

    public static Appearance Wennet => field ??= WithName(new Appearance
    {
        Girth = .96f, SkinColour = Skin.Peach, Hair = Hair.Bob, HairColour = HairColour.Chestnut, GlassesColour = Palette.Lagoon,
        Face = Face.Happy,
    }.DressedAs(Doctor));

    public static Appearance Zuby => field ??= WithName(new Appearance
    {
        Girth = 1.1f, SkinColour = Skin.Cocoa, Hair = Hair.FlatTop, HairColour = HairColour.Black, Beard = FaceAccessory.Beard,
        Face = Face.Happy,
    }.DressedAs(RecyclingWorker));
}
