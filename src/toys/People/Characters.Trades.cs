namespace Toybox.Toys.People;

// People dressed for their work.
public static partial class Characters
{
    static readonly Colour white = new(0xF4EFE6);
    static readonly Colour steel = new(0xAEB8C4);
    static readonly Colour shirt = new(0xA8D4F0);

    public static IReadOnlyList<Appearance> Trades => field ??=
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
        Skin = Skin.Peach, Hair = Hair.Short, HairColour = HairColour.Ginger, Hat = Hat.Straw, HatColour = Palette.Straw,
        Garment = Garment.Dungarees, Cloth = Palette.Poppy, Trousers = Palette.Ocean, Badge = Badge.Pocket, Shoes = Palette.Cocoa,
        Face = Face.Happy,
    });

    public static Appearance Gardener => field ??= WithName(new()
    {
        Girth = 1.08f, Skin = Skin.Chestnut, Hair = Hair.Locs, HairColour = HairColour.Black, Hat = Hat.Sun, HatColour = Palette.Straw,
        Garment = Garment.Apron, Cloth = Palette.Honey, Trim = Palette.Leaf, Trousers = Palette.Pine, Gloves = Palette.Blossom,
        Shoes = Palette.Leaf, Badge = Badge.Leaf,
    });

    public static Appearance Beekeeper => field ??= WithName(new()
    {
        Skin = Skin.Olive, Hair = Hair.Bob, HairColour = HairColour.Dark, Hat = Hat.Beekeeper, HatColour = white, Garment = Garment.Padded,
        Cloth = white, Trim = Palette.Honey, Gloves = Palette.Honey, Trousers = white, Shoes = Palette.Cocoa, Badge = Badge.Bee,
        Face = Face.Happy,
    });

    public static Appearance Fisher => field ??= WithName(new()
    {
        Age = Age.Old, Girth = 1.06f, Skin = Skin.Honey, Hair = Hair.Short, HairColour = HairColour.Grey, Beard = FaceAccessory.LongBeard,
        Hat = Hat.Bucket, HatColour = Palette.Leaf, Garment = Garment.Jacket, Cloth = Palette.Leaf, Trim = Palette.Straw,
        Trousers = Palette.Cocoa, Badge = Badge.Fish, Shoes = Palette.Pine,
    });

    public static Appearance Ranger => field ??= WithName(new()
    {
        Skin = Skin.Caramel, Hair = Hair.Ponytail, HairColour = HairColour.Black, Hat = Hat.Ranger, HatColour = new(0xC9A06A),
        Garment = Garment.Belted, Cloth = new(0x8E9E5A), Trim = Palette.Cocoa, Trousers = new(0x6E7A44), Badge = Badge.Leaf,
        Shoes = Palette.Cocoa, Face = Face.Happy,
    });

    public static Appearance Builder => field ??= WithName(new()
    {
        Skin = Skin.Caramel, Hair = Hair.Bunches, HairColour = HairColour.Black, Hat = Hat.Helmet, HatColour = Palette.Honey,
        Garment = Garment.Vest, Cloth = Palette.Carrot, Trim = white, Trousers = Palette.Night, Shoes = Palette.Cocoa,
    });

    public static Appearance Worker => field ??= WithName(new()
    {
        Girth = 1.14f, Skin = Skin.Ivory, Hair = Hair.Buzz, HairColour = HairColour.Brown, Beard = FaceAccessory.Stubble,
        HearingAids = Palette.Ocean, Hat = Hat.Helmet, HatColour = white, Garment = Garment.Vest, Cloth = Palette.Lime,
        Trim = Palette.Honey, Trousers = Palette.Ocean, Gloves = Palette.Straw, Shoes = Palette.Cocoa, Face = Face.Happy,
    });

    public static Appearance Mechanic => field ??= WithName(new()
    {
        Skin = Skin.Cocoa, Hair = Hair.Puffs, HairColour = HairColour.Black, Hat = Hat.Bandana, HatColour = Palette.Poppy,
        Garment = Garment.Overall, Cloth = Palette.Ocean, Trim = Palette.Night, Trousers = Palette.Ocean, Gloves = Palette.Night,
        Badge = Badge.Spanner, Shoes = Palette.Cocoa, Face = Face.Confident,
    });

    public static Appearance RecyclingWorker => field ??= WithName(new()
    {
        Skin = Skin.Honey, Hair = Hair.Short, HairColour = HairColour.Black, Hat = Hat.Cap, HatColour = Palette.Leaf,
        Garment = Garment.Vest, Cloth = Palette.Leaf, Trim = Palette.Honey, Trousers = Palette.Pine, Gloves = Palette.Carrot,
        Badge = Badge.Recycling, Shoes = Palette.Night, Face = Face.Happy,
    });

    public static Appearance Firefighter => field ??= WithName(new()
    {
        Skin = Skin.Cocoa, Hair = Hair.Short, HairColour = HairColour.Black, Hat = Hat.Fire, HatColour = Palette.Poppy,
        Garment = Garment.Vest, Cloth = Palette.Night, Trim = Palette.Honey, Trousers = Palette.Night, Shoes = Palette.Honey,
        Face = Face.Heroic,
    });

    public static Appearance PoliceOfficer => field ??= WithName(new()
    {
        Skin = Skin.Peach, Hair = Hair.Bun, HairColour = HairColour.Chestnut, Hat = Hat.Peaked, HatColour = Palette.Ocean,
        Garment = Garment.Belted, Cloth = Palette.Ocean, Trim = Palette.Night, Trousers = Palette.Night, Badge = Badge.Shield,
        Face = Face.Confident,
    });

    public static Appearance Doctor => field ??= WithName(new()
    {
        Skin = Skin.Chestnut, Hair = Hair.Afro, HairColour = HairColour.Black, Garment = Garment.Jacket, Cloth = white,
        Trim = Palette.Lagoon, Trousers = Palette.Lagoon, Badge = Badge.Stethoscope, Shoes = white,
    });

    public static Appearance Nurse => field ??= WithName(new()
    {
        Girth = 1.08f, Skin = Skin.Olive, Hair = Hair.Quiff, HairColour = HairColour.Black, Beard = FaceAccessory.Beard,
        Cloth = Palette.Sky, Trousers = Palette.Sky, Badge = Badge.Heart, ShortSleeves = true, Shoes = white, Face = Face.Happy,
    });

    public static Appearance Vet => field ??= WithName(new()
    {
        Skin = Skin.Honey, Hair = Hair.Ponytail, HairColour = HairColour.Black, Glasses = Palette.Plum, Cloth = Palette.Leaf,
        Trousers = Palette.Leaf, Badge = Badge.Paw, ShortSleeves = true, Shoes = Palette.Carrot, Face = Face.Happy,
    });

    public static Appearance Dentist => field ??= WithName(new()
    {
        Girth = .94f, Skin = Skin.Cocoa, Hair = Hair.FlatTop, HairColour = HairColour.Black, Cloth = Palette.Lagoon,
        Trousers = Palette.Lagoon, ShortSleeves = true, Badge = Badge.Tooth, Gloves = white, Shoes = white, Face = Face.Happy,
    });

    public static Appearance Scientist => field ??= WithName(new()
    {
        Skin = Skin.Peach, Hair = Hair.Tousled, HairColour = HairColour.Grey, Glasses = Palette.Night, Garment = Garment.Coat,
        Cloth = white, Trim = steel, Trousers = Palette.Plum, Badge = Badge.Bolt, Gloves = Palette.Lime, Shoes = Palette.Plum,
        Face = Face.Excited,
    });

    public static Appearance Teacher => field ??= WithName(new()
    {
        Skin = Skin.Olive, Hair = Hair.Parted, HairColour = HairColour.Dark, Glasses = Palette.Poppy, Garment = Garment.Suit,
        Cloth = Palette.Leaf, Trim = white, Trousers = Palette.Cocoa, Shoes = Palette.Cocoa, Face = Face.Happy,
    });

    public static Appearance Postie => field ??= WithName(new()
    {
        Skin = Skin.Ivory, Hair = Hair.Plaits, HairColour = HairColour.Ginger, Hat = Hat.Cap, HatColour = Palette.Poppy,
        Garment = Garment.Belted, Cloth = Palette.Poppy, Trim = Palette.Night, Trousers = Palette.Night, BareLegs = true,
        Pack = Pack.Satchel, PackColour = Palette.Cocoa, Face = Face.Happy,
    });

    public static Appearance Photographer => field ??= WithName(new()
    {
        Girth = .95f, Skin = Skin.Caramel, Hair = Hair.Waves, HairColour = HairColour.Dark, Hat = Hat.Explorer, HatColour = Palette.Straw,
        Garment = Garment.Jacket, Cloth = new(0xC9B07A), Trim = Palette.Lagoon, Trousers = new(0x9A8456), Neckwear = Neckwear.Camera,
        NeckwearColour = Palette.Night, Shoes = Palette.Cocoa, Face = Face.Happy,
    });

    public static Appearance Painter => field ??= WithName(new()
    {
        Skin = Skin.Ivory, Hair = Hair.Curly, HairColour = HairColour.Blond, Hat = Hat.Beret, HatColour = Palette.Plum,
        Garment = Garment.Apron, Cloth = Palette.Night, Trim = white, Trousers = Palette.Night, Badge = Badge.Rainbow,
        Face = Face.Thoughtful,
    });

    public static Appearance Cook => field ??= WithName(new()
    {
        Girth = 1.18f, Skin = Skin.Olive, Hair = Hair.Short, HairColour = HairColour.Dark, Beard = FaceAccessory.Moustache, Hat = Hat.Chef,
        HatColour = white, Cloth = white, Trousers = Palette.Night, Badge = Badge.BowTie, Face = Face.Pleased,
    });

    public static Appearance Baker => field ??= WithName(new()
    {
        Girth = 1.12f, Skin = Skin.Cocoa, Hair = Hair.Bun, HairColour = HairColour.Black, Hat = Hat.Bandana, HatColour = white,
        Garment = Garment.Apron, Cloth = Palette.Blossom, Trim = white, Trousers = Palette.Berry, Badge = Badge.Strawberry,
        ShortSleeves = true, Shoes = Palette.Berry, Face = Face.Happy,
    });

    public static Appearance PizzaBaker => field ??= WithName(new()
    {
        Skin = Skin.Honey, Hair = Hair.TopKnot, HairColour = HairColour.Black, Hat = Hat.Side, HatColour = white, Garment = Garment.Apron,
        Cloth = white, Trim = Palette.Poppy, Trousers = Palette.Pine, Neckwear = Neckwear.Kerchief, NeckwearColour = Palette.Leaf,
        ShortSleeves = true, Face = Face.Excited,
    });

    public static Appearance Waiter => field ??= WithName(new()
    {
        Girth = .92f, Skin = Skin.Chestnut, Hair = Hair.Buzz, HairColour = HairColour.Black, Garment = Garment.Apron, Cloth = white,
        Trim = Palette.Night, Trousers = Palette.Night, Badge = Badge.BowTie, Face = Face.Confident,
    });

    public static Appearance IceSeller => field ??= WithName(new()
    {
        Skin = Skin.Ivory, Hair = Hair.Bob, HairColour = HairColour.Blond, Hat = Hat.Side, HatColour = Palette.Blossom,
        Garment = Garment.Apron, Cloth = Palette.Sky, Trim = white, Trousers = Palette.Blossom, ShortSleeves = true, Badge = Badge.IceCream,
        Shoes = white, Face = Face.Happy,
    });

    public static Appearance Shopkeeper => field ??= WithName(new()
    {
        Girth = 1.04f, Skin = Skin.Caramel, Hair = Hair.Scarf, HairColour = Palette.Plum, Garment = Garment.Apron,
        Cloth = Palette.Plum.Mix(Palette.Milk, .3f), Trim = Palette.Honey, Trousers = Palette.Night, Shoes = Palette.Plum,
        Face = Face.Happy,
    });

    public static Appearance Pilot => field ??= WithName(new()
    {
        Skin = Skin.Honey, Hair = Hair.Bob, HairColour = HairColour.Black, Hat = Hat.Peaked, HatColour = Palette.Night,
        Garment = Garment.Suit, Cloth = Palette.Night, Trim = white, Trousers = Palette.Night, Badge = Badge.Wings, Face = Face.Confident,
    });

    public static Appearance FlightAttendant => field ??= WithName(new()
    {
        Girth = .95f, Skin = Skin.Peach, Hair = Hair.Short, HairColour = HairColour.Brown, Hat = Hat.Side, HatColour = Palette.Lagoon,
        Garment = Garment.Suit, Cloth = Palette.Lagoon, Trim = white, Trousers = Palette.Lagoon, Neckwear = Neckwear.Kerchief,
        NeckwearColour = Palette.Carrot, Face = Face.Happy,
    });

    public static Appearance Astronaut => field ??= WithName(new()
    {
        Skin = Skin.Chestnut, Hair = Hair.Puffs, HairColour = HairColour.Black, Hat = Hat.Space, HatColour = white,
        Garment = Garment.Padded, Cloth = white, Trim = Palette.Carrot, Trousers = white, Gloves = Palette.Carrot, Shoes = Palette.Carrot,
        Pack = Pack.Jets, PackColour = white, Badge = Badge.Rocket, Face = Face.Excited,
    });

    public static Appearance Driver => field ??= WithName(new()
    {
        Girth = 1.16f, Skin = Skin.Honey, Hair = Hair.Turban, HairColour = Palette.Ocean, Beard = FaceAccessory.Beard,
        BeardColour = HairColour.Black, Garment = Garment.Jacket, Cloth = Palette.Poppy, Trim = white, Trousers = Palette.Night,
        Face = Face.Happy,
    });

    public static Appearance TrainDriver => field ??= WithName(new()
    {
        Age = Age.Old, Girth = 1.08f, Skin = Skin.Ivory, Hair = Hair.Short, HairColour = HairColour.White, Beard = FaceAccessory.Moustache,
        Hat = Hat.Engineer, HatColour = Palette.Ocean, Garment = Garment.Dungarees, Cloth = white, Trousers = Palette.Ocean,
        Neckwear = Neckwear.Kerchief, NeckwearColour = Palette.Poppy, Badge = Badge.Pocket, Shoes = Palette.Cocoa, Face = Face.Happy,
    });

    public static Appearance Guard => field ??= WithName(new()
    {
        Skin = Skin.Cocoa, Hair = Hair.Plaits, HairColour = HairColour.Black, Hat = Hat.Peaked, HatColour = Palette.Poppy,
        Garment = Garment.Suit, Cloth = Palette.Poppy, Trim = white, Trousers = Palette.Night, Pack = Pack.Satchel,
        PackColour = Palette.Night, Badge = Badge.Buttons, Face = Face.Happy,
    });

    public static Appearance RacingDriver => field ??= WithName(new()
    {
        Skin = Skin.Olive, Hair = Hair.Long, HairColour = HairColour.Dark, Hat = Hat.Racing, HatColour = Palette.Poppy,
        Garment = Garment.Overall, Cloth = Palette.Poppy, Trim = white, Trousers = Palette.Poppy, Gloves = white, Badge = Badge.One,
        Shoes = white, Face = Face.Heroic,
    });

    public static Appearance Captain => field ??= WithName(new()
    {
        Age = Age.Old, Girth = 1.14f, Skin = Skin.Peach, Hair = Hair.Short, HairColour = HairColour.White, Beard = FaceAccessory.LongBeard,
        Hat = Hat.Peaked, HatColour = white, Garment = Garment.Suit, Cloth = Palette.Night, Trim = white, Trousers = white,
        Badge = Badge.Anchor, Face = Face.Pleased,
    });

    public static Appearance Sailor => field ??= WithName(new()
    {
        Girth = .95f, Skin = Skin.Cocoa, Hair = Hair.Curly, HairColour = HairColour.Black, Hat = Hat.Sailor, HatColour = white,
        Garment = Garment.Striped, Cloth = white, Trim = Palette.Ocean, Trousers = white, Neckwear = Neckwear.Kerchief,
        NeckwearColour = Palette.Ocean, Shoes = Palette.Ocean, Face = Face.Happy,
    });

    public static Appearance Diver => field ??= WithName(new()
    {
        Skin = Skin.Caramel, Hair = Hair.TopKnot, HairColour = HairColour.Black, FaceAccessory = FaceAccessory.Snorkel,
        FaceAccessoryColour = Palette.Honey, Garment = Garment.Overall, Cloth = new(0x35405A), Trim = Palette.Lagoon,
        Trousers = new(0x35405A), Shoes = Palette.Honey, Pack = Pack.Tank, PackColour = Palette.Honey, Face = Face.Excited,
    });

    public static Appearance Explorer => field ??= WithName(new()
    {
        Skin = Skin.Ivory, Hair = Hair.Short, HairColour = HairColour.Ginger, Glasses = Palette.Cocoa, Hat = Hat.Explorer,
        HatColour = Palette.Straw, Garment = Garment.Belted, Cloth = new(0xD8BE88), Trim = Palette.Cocoa, Trousers = new(0xB0905A),
        BareLegs = true, Neckwear = Neckwear.Kerchief, NeckwearColour = Palette.Poppy, Pack = Pack.Rucksack, PackColour = Palette.Leaf,
        Shoes = Palette.Cocoa, Face = Face.Brave,
    });

    public static Appearance Lifeguard => field ??= WithName(new()
    {
        Skin = Skin.Chestnut, Hair = Hair.Buzz, HairColour = HairColour.Black, Hat = Hat.Cap, HatColour = Palette.Honey,
        Cloth = Palette.Honey, Trousers = Palette.Poppy, ShortSleeves = true, BareLegs = true, Badge = Badge.Ring, Shoes = Palette.Poppy,
        Face = Face.Cool,
    });

    public static Appearance Musician => field ??= WithName(new()
    {
        Skin = Skin.Olive, Hair = Hair.Waves, HairColour = HairColour.Dark, Beard = FaceAccessory.Beard, Hat = Hat.Ranger,
        HatColour = Palette.Cocoa, Garment = Garment.Jacket, Cloth = Palette.Cocoa, Trim = Palette.Honey, Trousers = Palette.Ocean,
        Badge = null, Shoes = Palette.Cocoa, Face = Face.Singing,
    });

    public static Appearance Singer => field ??= WithName(new()
    {
        Girth = 1.16f, Skin = Skin.Cocoa, Hair = Hair.Afro, HairColour = HairColour.Chestnut, Garment = Garment.Gown, Cloth = Palette.Plum,
        Trim = Palette.Honey, Trousers = Palette.Plum, Badge = Badge.Star, Shoes = Palette.Honey, Face = Face.Singing,
    });

    public static Appearance Drummer => field ??= WithName(new()
    {
        Skin = Skin.Peach, Hair = Hair.Tousled, HairColour = Palette.Lagoon, Hat = Hat.Headphones, HatColour = Palette.Carrot,
        Cloth = Palette.Night, Trousers = Palette.Poppy, Badge = Badge.Note, ShortSleeves = true, Shoes = white, Face = Face.Excited,
    });

    public static Appearance Dancer => field ??= WithName(new()
    {
        Girth = .9f, Skin = Skin.Caramel, Hair = Hair.Bun, HairColour = HairColour.Black, Hat = Hat.Tiara, HatColour = Palette.Blossom,
        Garment = Garment.Tutu, Cloth = Palette.Blossom, Trim = white, Trousers = Palette.Blossom,
        Shoes = Palette.Poppy.Mix(Palette.Blossom, .6f), BareLegs = true, ShortSleeves = true, Face = Face.Pleased,
    });

    // Crew of the fire station.
    public static Appearance Corvane => field ??= WithName(new Appearance
    {
        Skin = Skin.Olive, Hair = Hair.Bun, HairColour = HairColour.Dark, Face = Face.Brave,
    }.DressedAs(Firefighter));

    public static Appearance Durrin => field ??= WithName(new Appearance
    {
        Girth = 1.14f, Skin = Skin.Peach, HairColour = HairColour.Ginger, Hair = Hair.Short, Beard = FaceAccessory.Moustache,
        Face = Face.Happy,
    }.DressedAs(Firefighter));

    public static Appearance Dorvan => field ??= WithName(new Appearance
    {
        Skin = Skin.Honey, Hair = Hair.Tousled, HairColour = HairColour.Black, Face = Face.Pleased,
    }.DressedAs(Firefighter));

    public static Appearance Flarro => field ??= WithName(new Appearance
    {
        Girth = .94f, Skin = Skin.Chestnut, Hair = Hair.Locs, HairColour = HairColour.Black, Glasses = Palette.Honey, Face = Face.Excited,
    }.DressedAs(Firefighter));

    /// <summary>Pug in a firefighter's uniform.</summary>
    public static Appearance Pibbet => field ??= WithName(new Appearance { Age = Age.Child, Animal = "pug" }.DressedAs(Firefighter));

    public static Appearance Wennet => field ??= WithName(new Appearance
    {
        Girth = .96f, Skin = Skin.Peach, Hair = Hair.Bob, HairColour = HairColour.Chestnut, Glasses = Palette.Lagoon, Face = Face.Happy,
    }.DressedAs(Doctor));

    public static Appearance Zuby => field ??= WithName(new Appearance
    {
        Girth = 1.1f, Skin = Skin.Cocoa, Hair = Hair.FlatTop, HairColour = HairColour.Black, Beard = FaceAccessory.Beard, Face = Face.Happy,
    }.DressedAs(RecyclingWorker));
}
