namespace Toybox.Toys.People;

// People dressed for their work.
public static partial class Characters
{
    static readonly Colour steel = new(0xAEB8C4);

    public static IReadOnlyList<Appearance> Professions => field ??=
    [
        Farmer, Gardener, Beekeeper, Fisher, Ranger,
        Builder, Worker, Mechanic, RecyclingWorker, Firefighter, PoliceOfficer,
        Doctor, Nurse, Vet, Dentist, Scientist, Teacher, Postie, Photographer, Painter,
        Cook, Baker, PizzaBaker, Waiter, IceSeller, Shopkeeper,
        Pilot, FlightAttendant, Astronaut, Driver, TrainDriver, Guard, RacingDriver, Captain, Sailor, Diver, Explorer, Lifeguard,
        Musician, Singer, Drummer, Dancer,
        Corvane, Durrin, Dorvan, Flarro, Pibbet, Wennet, Zuby,
    ];

    public static Appearance Farmer => field ??= WithName(new()
    {
        SkinColour = Skin.Peach, Face = Face.Happy,
        Hair = Hair.Short, HairColour = HairColour.Ginger,
        Hat = SunHats.Straw, HatColour = Palette.Straw,
        Garment = Garment.Dungarees, ClothColour = Palette.Poppy, Badge = Badge.Pocket,
        TrouserColour = Palette.Ocean, ShoeColour = Palette.Cocoa,
    });

    public static Appearance Gardener => field ??= WithName(new()
    {
        Girth = 1.08f, SkinColour = Skin.Chestnut,
        Hair = Hair.Locs, HairColour = HairColour.Black,
        Hat = SunHats.Sun, HatColour = Palette.Straw,
        Garment = Garment.Apron, ClothColour = Palette.Honey, TrimColour = Palette.Leaf, Badge = Badge.Leaf,
        TrouserColour = Palette.Pine, ShoeColour = Palette.Leaf, GloveColour = Palette.Blossom,
    });

    public static Appearance Beekeeper => field ??= WithName(new()
    {
        SkinColour = Skin.Olive, Face = Face.Happy,
        Hair = Hair.Bob, HairColour = HairColour.Dark,
        Hat = FullHelmets.Beekeeper, HatColour = white,
        Garment = Garment.Padded, ClothColour = white, TrimColour = Palette.Honey, Badge = Badge.Bee,
        TrouserColour = white, ShoeColour = Palette.Cocoa, GloveColour = Palette.Honey,
    });

    public static Appearance Fisher => field ??= WithName(new()
    {
        Age = Age.Old, Girth = 1.06f, SkinColour = Skin.Honey,
        Hair = Hair.Short, HairColour = HairColour.Grey, Beard = FaceAccessory.LongBeard,
        Hat = SunHats.Bucket, HatColour = Palette.Leaf,
        Garment = Garment.Jacket, ClothColour = Palette.Leaf, TrimColour = Palette.Straw, Badge = Badge.Fish,
        TrouserColour = Palette.Cocoa, ShoeColour = Palette.Pine,
    });

    public static Appearance Ranger => field ??= WithName(new()
    {
        SkinColour = Skin.Caramel, Face = Face.Happy,
        Hair = Hair.Ponytail, HairColour = HairColour.Black,
        Hat = WorkHats.Ranger, HatColour = new(0xC9A06A),
        Garment = Garment.Belted, ClothColour = new(0x8E9E5A), TrimColour = Palette.Cocoa, Badge = Badge.Leaf,
        TrouserColour = new(0x6E7A44), ShoeColour = Palette.Cocoa,
    });

    public static Appearance Builder => field ??= WithName(new()
    {
        SkinColour = Skin.Caramel,
        Hair = Hair.Bunches, HairColour = HairColour.Black,
        Hat = HardHats.Helmet, HatColour = Palette.Honey,
        Garment = Garment.Vest, ClothColour = Palette.Carrot, TrimColour = white,
        TrouserColour = Palette.Night, ShoeColour = Palette.Cocoa,
    });

    public static Appearance Worker => field ??= WithName(new()
    {
        Girth = 1.14f, SkinColour = Skin.Ivory, Face = Face.Happy,
        Hair = Hair.Buzz, HairColour = HairColour.Brown, Beard = FaceAccessory.Stubble, HearingAidColour = Palette.Ocean,
        Hat = HardHats.Helmet, HatColour = white,
        Garment = Garment.Vest, ClothColour = Palette.Lime, TrimColour = Palette.Honey,
        TrouserColour = Palette.Ocean, ShoeColour = Palette.Cocoa, GloveColour = Palette.Straw,
    });

    public static Appearance Mechanic => field ??= WithName(new()
    {
        SkinColour = Skin.Cocoa, Face = Face.Confident,
        Hair = Hair.Puffs, HairColour = HairColour.Black,
        Hat = SoftHats.Bandana, HatColour = Palette.Poppy,
        Garment = Garment.Overall, ClothColour = Palette.Ocean, TrimColour = Palette.Night, Badge = Badge.Spanner,
        TrouserColour = Palette.Ocean, ShoeColour = Palette.Cocoa, GloveColour = Palette.Night,
    });

    public static Appearance RecyclingWorker => field ??= WithName(new()
    {
        SkinColour = Skin.Honey, Face = Face.Happy,
        Hair = Hair.Short, HairColour = HairColour.Black,
        Hat = Caps.Cap, HatColour = Palette.Leaf,
        Garment = Garment.Vest, ClothColour = Palette.Leaf, TrimColour = Palette.Honey, Badge = Badge.Recycling,
        TrouserColour = Palette.Pine, ShoeColour = Palette.Night, GloveColour = Palette.Carrot,
    });

    public static Appearance Firefighter => field ??= WithName(new()
    {
        SkinColour = Skin.Cocoa, Face = Face.Heroic,
        Hair = Hair.Short, HairColour = HairColour.Black,
        Hat = HardHats.Fire, HatColour = Palette.Poppy,
        Garment = Garment.Vest, ClothColour = Palette.Night, TrimColour = Palette.Honey,
        TrouserColour = Palette.Night, ShoeColour = Palette.Honey,
    });

    public static Appearance PoliceOfficer => field ??= WithName(new()
    {
        SkinColour = Skin.Peach, Face = Face.Confident,
        Hair = Hair.Bun, HairColour = HairColour.Chestnut,
        Hat = Caps.Peaked, HatColour = Palette.Ocean,
        Garment = Garment.Belted, ClothColour = Palette.Ocean, TrimColour = Palette.Night, Badge = Badge.Shield,
        TrouserColour = Palette.Night,
    });

    public static Appearance Doctor => field ??= WithName(new()
    {
        SkinColour = Skin.Chestnut,
        Hair = Hair.Afro, HairColour = HairColour.Black,
        Garment = Garment.Jacket, ClothColour = white, TrimColour = Palette.Lagoon, Badge = Badge.Stethoscope,
        TrouserColour = Palette.Lagoon, ShoeColour = white,
    });

    public static Appearance Nurse => field ??= WithName(new()
    {
        Girth = 1.08f, SkinColour = Skin.Olive, Face = Face.Happy,
        Hair = Hair.Quiff, HairColour = HairColour.Black, Beard = FaceAccessory.Beard,
        ClothColour = Palette.Sky, HasShortSleeves = true, Badge = Badge.Heart,
        TrouserColour = Palette.Sky, ShoeColour = white,
    });

    public static Appearance Vet => field ??= WithName(new()
    {
        SkinColour = Skin.Honey, Face = Face.Happy,
        Hair = Hair.Ponytail, HairColour = HairColour.Black, GlassesColour = Palette.Plum,
        ClothColour = Palette.Leaf, HasShortSleeves = true, Badge = Badge.Paw,
        TrouserColour = Palette.Leaf, ShoeColour = Palette.Carrot,
    });

    public static Appearance Dentist => field ??= WithName(new()
    {
        Girth = .94f, SkinColour = Skin.Cocoa, Face = Face.Happy,
        Hair = Hair.FlatTop, HairColour = HairColour.Black,
        ClothColour = Palette.Lagoon, HasShortSleeves = true, Badge = Badge.Tooth,
        TrouserColour = Palette.Lagoon, ShoeColour = white, GloveColour = white,
    });

    public static Appearance Scientist => field ??= WithName(new()
    {
        SkinColour = Skin.Peach, Face = Face.Excited,
        Hair = Hair.Tousled, HairColour = HairColour.Grey, GlassesColour = Palette.Night,
        Garment = Garment.Coat, ClothColour = white, TrimColour = steel, Badge = Badge.Bolt,
        TrouserColour = Palette.Plum, ShoeColour = Palette.Plum, GloveColour = Palette.Lime,
    });

    public static Appearance Teacher => field ??= WithName(new()
    {
        SkinColour = Skin.Olive, Face = Face.Happy,
        Hair = Hair.Parted, HairColour = HairColour.Dark, GlassesColour = Palette.Poppy,
        Garment = Garment.Suit, ClothColour = Palette.Leaf, TrimColour = white,
        TrouserColour = Palette.Cocoa, ShoeColour = Palette.Cocoa,
    });

    public static Appearance Postie => field ??= WithName(new()
    {
        SkinColour = Skin.Ivory, Face = Face.Happy,
        Hair = Hair.Plaits, HairColour = HairColour.Ginger,
        Hat = Caps.Cap, HatColour = Palette.Poppy,
        Garment = Garment.Belted, ClothColour = Palette.Poppy, TrimColour = Palette.Night,
        TrouserColour = Palette.Night, HasBareLegs = true,
        BackAccessory = BackAccessory.Satchel, BackAccessoryColour = Palette.Cocoa,
    });

    public static Appearance Photographer => field ??= WithName(new()
    {
        Girth = .95f, SkinColour = Skin.Caramel, Face = Face.Happy,
        Hair = Hair.Waves, HairColour = HairColour.Dark,
        Hat = SunHats.Explorer, HatColour = Palette.Straw,
        Garment = Garment.Jacket, ClothColour = new(0xC9B07A), TrimColour = Palette.Lagoon,
        TrouserColour = new(0x9A8456), ShoeColour = Palette.Cocoa,
        Neckwear = Neckwear.Camera, NeckwearColour = Palette.Night,
    });

    public static Appearance Painter => field ??= WithName(new()
    {
        SkinColour = Skin.Ivory, Face = Face.Thoughtful,
        Hair = Hair.Curly, HairColour = HairColour.Blond,
        Hat = SoftHats.Beret, HatColour = Palette.Plum,
        Garment = Garment.Apron, ClothColour = Palette.Night, TrimColour = white, Badge = Badge.Rainbow,
        TrouserColour = Palette.Night,
    });

    public static Appearance Cook => field ??= WithName(new()
    {
        Girth = 1.18f, SkinColour = Skin.Olive, Face = Face.Pleased,
        Hair = Hair.Short, HairColour = HairColour.Dark, Beard = FaceAccessory.Moustache,
        Hat = WorkHats.Chef, HatColour = white,
        ClothColour = white, Badge = Badge.BowTie,
        TrouserColour = Palette.Night,
    });

    public static Appearance Baker => field ??= WithName(new()
    {
        Girth = 1.12f, SkinColour = Skin.Cocoa, Face = Face.Happy,
        Hair = Hair.Bun, HairColour = HairColour.Black,
        Hat = SoftHats.Bandana, HatColour = white,
        Garment = Garment.Apron, ClothColour = Palette.Blossom, TrimColour = white, HasShortSleeves = true, Badge = Badge.Strawberry,
        TrouserColour = Palette.Berry, ShoeColour = Palette.Berry,
    });

    public static Appearance PizzaBaker => field ??= WithName(new()
    {
        SkinColour = Skin.Honey, Face = Face.Excited,
        Hair = Hair.Ponytail, HairColour = HairColour.Black,
        Hat = WorkHats.Side, HatColour = white,
        Garment = Garment.Apron, ClothColour = white, TrimColour = Palette.Poppy, HasShortSleeves = true,
        TrouserColour = Palette.Pine,
        Neckwear = Neckwear.Kerchief, NeckwearColour = Palette.Leaf,
    });

    public static Appearance Waiter => field ??= WithName(new()
    {
        Girth = .92f, SkinColour = Skin.Chestnut, Face = Face.Confident,
        Hair = Hair.Buzz, HairColour = HairColour.Black,
        Garment = Garment.Apron, ClothColour = white, TrimColour = Palette.Night, Badge = Badge.BowTie,
        TrouserColour = Palette.Night,
    });

    public static Appearance IceSeller => field ??= WithName(new()
    {
        SkinColour = Skin.Ivory, Face = Face.Happy,
        Hair = Hair.Bob, HairColour = HairColour.Blond,
        Hat = WorkHats.Side, HatColour = Palette.Blossom,
        Garment = Garment.Apron, ClothColour = Palette.Sky, TrimColour = white, HasShortSleeves = true, Badge = Badge.IceCream,
        TrouserColour = Palette.Blossom, ShoeColour = white,
    });

    public static Appearance Shopkeeper => field ??= WithName(new()
    {
        Girth = 1.04f, SkinColour = Skin.Caramel, Face = Face.Happy,
        Hair = Hair.Scarf, HairColour = Palette.Plum,
        Garment = Garment.Apron, ClothColour = Palette.Plum.Mix(Palette.Milk, .3f), TrimColour = Palette.Honey,
        TrouserColour = Palette.Night, ShoeColour = Palette.Plum,
    });

    public static Appearance Pilot => field ??= WithName(new()
    {
        SkinColour = Skin.Honey, Face = Face.Confident,
        Hair = Hair.Bob, HairColour = HairColour.Black,
        Hat = Caps.Peaked, HatColour = Palette.Night,
        Garment = Garment.Suit, ClothColour = Palette.Night, TrimColour = white, Badge = Badge.Wings,
        TrouserColour = Palette.Night,
    });

    public static Appearance FlightAttendant => field ??= WithName(new()
    {
        Girth = .95f, SkinColour = Skin.Peach, Face = Face.Happy,
        Hair = Hair.Short, HairColour = HairColour.Brown,
        Hat = WorkHats.Side, HatColour = Palette.Lagoon,
        Garment = Garment.Suit, ClothColour = Palette.Lagoon, TrimColour = white,
        TrouserColour = Palette.Lagoon,
        Neckwear = Neckwear.Kerchief, NeckwearColour = Palette.Carrot,
    });

    public static Appearance Astronaut => field ??= WithName(new()
    {
        SkinColour = Skin.Chestnut, Face = Face.Excited,
        Hair = Hair.Puffs, HairColour = HairColour.Black,
        Hat = FullHelmets.Space, HatColour = white,
        Garment = Garment.Padded, ClothColour = white, TrimColour = Palette.Carrot, Badge = Badge.Rocket,
        TrouserColour = white, ShoeColour = Palette.Carrot, GloveColour = Palette.Carrot,
        BackAccessory = BackAccessory.Jets, BackAccessoryColour = white,
    });

    public static Appearance Driver => field ??= WithName(new()
    {
        Girth = 1.16f, SkinColour = Skin.Honey, Face = Face.Happy,
        Hair = Hair.Turban, HairColour = Palette.Ocean, Beard = FaceAccessory.Beard, BeardColour = HairColour.Black,
        Garment = Garment.Jacket, ClothColour = Palette.Poppy, TrimColour = white,
        TrouserColour = Palette.Night,
    });

    public static Appearance TrainDriver => field ??= WithName(new()
    {
        Age = Age.Old, Girth = 1.08f, SkinColour = Skin.Ivory, Face = Face.Happy,
        Hair = Hair.Short, HairColour = HairColour.White, Beard = FaceAccessory.Moustache,
        Hat = Caps.Engineer, HatColour = Palette.Ocean,
        Garment = Garment.Dungarees, ClothColour = white, Badge = Badge.Pocket,
        TrouserColour = Palette.Ocean, ShoeColour = Palette.Cocoa,
        Neckwear = Neckwear.Kerchief, NeckwearColour = Palette.Poppy,
    });

    public static Appearance Guard => field ??= WithName(new()
    {
        SkinColour = Skin.Cocoa, Face = Face.Happy,
        Hair = Hair.Plaits, HairColour = HairColour.Black,
        Hat = Caps.Peaked, HatColour = Palette.Poppy,
        Garment = Garment.Suit, ClothColour = Palette.Poppy, TrimColour = white, Badge = Badge.Buttons,
        TrouserColour = Palette.Night,
        BackAccessory = BackAccessory.Satchel, BackAccessoryColour = Palette.Night,
    });

    public static Appearance RacingDriver => field ??= WithName(new()
    {
        SkinColour = Skin.Olive, Face = Face.Heroic,
        Hair = Hair.Long, HairColour = HairColour.Dark,
        Hat = FullHelmets.Racing, HatColour = Palette.Poppy,
        Garment = Garment.Overall, ClothColour = Palette.Poppy, TrimColour = white, Badge = Badge.One,
        TrouserColour = Palette.Poppy, ShoeColour = white, GloveColour = white,
    });

    public static Appearance Captain => field ??= WithName(new()
    {
        Age = Age.Old, Girth = 1.14f, SkinColour = Skin.Peach, Face = Face.Pleased,
        Hair = Hair.Short, HairColour = HairColour.White, Beard = FaceAccessory.LongBeard,
        Hat = Caps.Peaked, HatColour = white,
        Garment = Garment.Suit, ClothColour = Palette.Night, TrimColour = white, Badge = Badge.Anchor,
        TrouserColour = white,
    });

    public static Appearance Sailor => field ??= WithName(new()
    {
        Girth = .95f, SkinColour = Skin.Cocoa, Face = Face.Happy,
        Hair = Hair.Curly, HairColour = HairColour.Black,
        Hat = WorkHats.Sailor, HatColour = white,
        Garment = Garment.Striped, ClothColour = white, TrimColour = Palette.Ocean,
        TrouserColour = white, ShoeColour = Palette.Ocean,
        Neckwear = Neckwear.Kerchief, NeckwearColour = Palette.Ocean,
    });

    public static Appearance Diver => field ??= WithName(new()
    {
        SkinColour = Skin.Caramel, Face = Face.Excited,
        Hair = Hair.TopKnot, HairColour = HairColour.Black,
        FaceAccessory = FaceAccessory.Snorkel, FaceAccessoryColour = Palette.Honey,
        Garment = Garment.Overall, ClothColour = new(0x35405A), TrimColour = Palette.Lagoon,
        TrouserColour = new(0x35405A), ShoeColour = Palette.Honey,
        BackAccessory = BackAccessory.Tank, BackAccessoryColour = Palette.Honey,
    });

    public static Appearance Explorer => field ??= WithName(new()
    {
        SkinColour = Skin.Ivory, Face = Face.Brave,
        Hair = Hair.Short, HairColour = HairColour.Ginger, GlassesColour = Palette.Cocoa,
        Hat = SunHats.Explorer, HatColour = Palette.Straw,
        Garment = Garment.Belted, ClothColour = new(0xD8BE88), TrimColour = Palette.Cocoa,
        TrouserColour = new(0xB0905A), HasBareLegs = true, ShoeColour = Palette.Cocoa,
        Neckwear = Neckwear.Kerchief, NeckwearColour = Palette.Poppy, BackAccessory = BackAccessory.Rucksack,
        BackAccessoryColour = Palette.Leaf,
    });

    public static Appearance Lifeguard => field ??= WithName(new()
    {
        SkinColour = Skin.Chestnut, Face = Face.Confident,
        Hair = Hair.Buzz, HairColour = HairColour.Black,
        Hat = Caps.Cap, HatColour = Palette.Honey,
        ClothColour = Palette.Honey, HasShortSleeves = true, Badge = Badge.Ring,
        TrouserColour = Palette.Poppy, HasBareLegs = true, ShoeColour = Palette.Poppy,
    });

    public static Appearance Musician => field ??= WithName(new()
    {
        SkinColour = Skin.Olive, Face = Face.Singing,
        Hair = Hair.Waves, HairColour = HairColour.Dark, Beard = FaceAccessory.Beard,
        Hat = WorkHats.Ranger, HatColour = Palette.Cocoa,
        Garment = Garment.Jacket, ClothColour = Palette.Cocoa, TrimColour = Palette.Honey, Badge = null,
        TrouserColour = Palette.Ocean, ShoeColour = Palette.Cocoa,
    });

    public static Appearance Singer => field ??= WithName(new()
    {
        Girth = 1.16f, SkinColour = Skin.Cocoa, Face = Face.Singing,
        Hair = Hair.Afro, HairColour = HairColour.Chestnut,
        Garment = Garment.Gown, ClothColour = Palette.Plum, TrimColour = Palette.Honey, Badge = Badge.Star,
        TrouserColour = Palette.Plum, ShoeColour = Palette.Honey,
    });

    public static Appearance Drummer => field ??= WithName(new()
    {
        SkinColour = Skin.Peach, Face = Face.Excited,
        Hair = Hair.Tousled, HairColour = Palette.Lagoon,
        Hat = EarCoverings.Headphones, HatColour = Palette.Carrot,
        ClothColour = Palette.Night, HasShortSleeves = true, Badge = Badge.Note,
        TrouserColour = Palette.Poppy, ShoeColour = white,
    });

    public static Appearance Dancer => field ??= WithName(new()
    {
        Girth = .9f, SkinColour = Skin.Caramel, Face = Face.Pleased,
        Hair = Hair.Bun, HairColour = HairColour.Black,
        Hat = HairJewellery.Tiara, HatColour = Palette.Blossom,
        Garment = Garment.Tutu, ClothColour = Palette.Blossom, TrimColour = white, HasShortSleeves = true,
        TrouserColour = Palette.Blossom, HasBareLegs = true, ShoeColour = Palette.Poppy.Mix(Palette.Blossom, .6f),
    });

    // Members of the fire crew.
    public static Appearance Corvane => field ??= WithName(new Appearance
    {
        SkinColour = Skin.Olive, Face = Face.Brave,
        Hair = Hair.Bun, HairColour = HairColour.Dark,
    }.DressedAs(Firefighter));

    public static Appearance Durrin => field ??= WithName(new Appearance
    {
        Girth = 1.14f, SkinColour = Skin.Peach, Face = Face.Happy,
        Hair = Hair.Short, HairColour = HairColour.Ginger, Beard = FaceAccessory.Moustache,
    }.DressedAs(Firefighter));

    public static Appearance Dorvan => field ??= WithName(new Appearance
    {
        SkinColour = Skin.Honey, Face = Face.Pleased,
        Hair = Hair.Tousled, HairColour = HairColour.Black,
    }.DressedAs(Firefighter));

    public static Appearance Flarro => field ??= WithName(new Appearance
    {
        Girth = .94f, SkinColour = Skin.Chestnut, Face = Face.Excited,
        Hair = Hair.Locs, HairColour = HairColour.Black, GlassesColour = Palette.Honey,
    }.DressedAs(Firefighter));

    /// <summary>Appearance of a pug in firefighter's uniform.</summary>
    public static Appearance Pibbet => field ??= WithName(new Appearance { Age = Age.Child, AnimalSpecies = "pug" }.DressedAs(Firefighter));

    public static Appearance Wennet => field ??= WithName(new Appearance
    {
        Girth = .96f, SkinColour = Skin.Peach, Face = Face.Happy,
        Hair = Hair.Bob, HairColour = HairColour.Chestnut, GlassesColour = Palette.Lagoon,
    }.DressedAs(Doctor));

    public static Appearance Zuby => field ??= WithName(new Appearance
    {
        Girth = 1.1f, SkinColour = Skin.Cocoa, Face = Face.Happy,
        Hair = Hair.FlatTop, HairColour = HairColour.Black, Beard = FaceAccessory.Beard,
    }.DressedAs(RecyclingWorker));
}
