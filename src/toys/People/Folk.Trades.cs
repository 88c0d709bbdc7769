namespace Toybox.Toys.People;

// Those who work.
public static partial class Folk
{
    static readonly Colour white = new(0xF4EFE6), steel = new(0xAEB8C4), shirt = new(0xA8D4F0);

    public static IReadOnlyList<Look> Trades => field ??=
    [
        Farmer, Gardener, Beekeeper, Fisher, Ranger, Builder, Worker, Mechanic, RecyclingWorker, Firefighter, PoliceOfficer, Doctor, Nurse,
        Vet, Dentist,
        Scientist, Teacher, Postie, Photographer, Painter, Cook, Baker, PizzaBaker, Waiter, IceSeller, Shopkeeper, Pilot, FlightAttendant,
        Astronaut,
        Driver, TrainDriver, Guard, RacingDriver, Captain, Sailor, Diver, Explorer, Lifeguard, Musician, Singer, Drummer, Dancer,
        Corvane, Durrin, Dorvan, Flarro, Pibbet, Wennet, Zuby,
    ];

    public static Look Farmer => field ??= Called(new()
    {
        Skin = Skin.Peach, Hair = Hair.Short, HairColour = HairColour.Ginger, Hat = Hat.Straw, HatColour = Palette.Straw,
        Garment = Garment.Dungarees, Cloth = Palette.Poppy, Trousers = Palette.Ocean, Badge = Badge.Pocket, Shoes = Palette.Cocoa,
        Face = Face.Happy,
    });

    public static Look Gardener => field ??= Called(new()
    {
        Girth = 1.08f, Skin = Skin.Chestnut, Hair = Hair.Locs, HairColour = HairColour.Black, Hat = Hat.Sun, HatColour = Palette.Straw,
        Garment = Garment.Apron, Cloth = Palette.Honey, Trim = Palette.Leaf, Trousers = Palette.Pine, Gloves = Palette.Blossom,
        Shoes = Palette.Leaf, Badge = Badge.Leaf,
    });

    public static Look Beekeeper => field ??= Called(new()
    {
        Skin = Skin.Olive, Hair = Hair.Bob, HairColour = HairColour.Dark, Hat = Hat.Beekeeper, HatColour = white, Garment = Garment.Padded,
        Cloth = white,
        Trim = Palette.Honey, Gloves = Palette.Honey, Trousers = white, Shoes = Palette.Cocoa, Badge = Badge.Bee, Face = Face.Happy,
    });

    public static Look Fisher => field ??= Called(new()
    {
        Age = Age.Old, Girth = 1.06f, Skin = Skin.Honey, Hair = Hair.Short, HairColour = HairColour.Grey, Beard = Extra.LongBeard,
        Hat = Hat.Bucket, HatColour = Palette.Leaf,
        Garment = Garment.Jacket, Cloth = Palette.Leaf, Trim = Palette.Straw, Trousers = Palette.Cocoa, Badge = Badge.Fish,
        Shoes = Palette.Pine,
    });

    public static Look Ranger => field ??= Called(new()
    {
        Skin = Skin.Caramel, Hair = Hair.Ponytail, HairColour = HairColour.Black, Hat = Hat.Ranger, HatColour = new(0xC9A06A),
        Garment = Garment.Belted,
        Cloth = new(0x8E9E5A), Trim = Palette.Cocoa, Trousers = new(0x6E7A44), Badge = Badge.Leaf, Shoes = Palette.Cocoa, Face = Face.Happy,
    });

    public static Look Builder => field ??= Called(new()
    {
        Skin = Skin.Caramel, Hair = Hair.Bunches, HairColour = HairColour.Black, Hat = Hat.Helmet, HatColour = Palette.Honey,
        Garment = Garment.Vest, Cloth = Palette.Carrot, Trim = white, Trousers = Palette.Night, Shoes = Palette.Cocoa,
    });

    public static Look Worker => field ??= Called(new()
    {
        Girth = 1.14f, Skin = Skin.Ivory, Hair = Hair.Buzz, HairColour = HairColour.Brown, Beard = Extra.Stubble,
        HearingAids = Palette.Ocean, Hat = Hat.Helmet, HatColour = white,
        Garment = Garment.Vest, Cloth = Palette.Lime, Trim = Palette.Honey, Trousers = Palette.Ocean, Gloves = Palette.Straw,
        Shoes = Palette.Cocoa, Face = Face.Happy,
    });

    public static Look Mechanic => field ??= Called(new()
    {
        Skin = Skin.Cocoa, Hair = Hair.Puffs, HairColour = HairColour.Black, Hat = Hat.Bandana, HatColour = Palette.Poppy,
        Garment = Garment.Overall, Cloth = Palette.Ocean,
        Trim = Palette.Night, Trousers = Palette.Ocean, Gloves = Palette.Night, Badge = Badge.Spanner, Shoes = Palette.Cocoa,
        Face = Face.Confident,
    });

    public static Look RecyclingWorker => field ??= Called(new()
    {
        Skin = Skin.Honey, Hair = Hair.Short, HairColour = HairColour.Black, Hat = Hat.Cap, HatColour = Palette.Leaf,
        Garment = Garment.Vest, Cloth = Palette.Leaf,
        Trim = Palette.Honey, Trousers = Palette.Pine, Gloves = Palette.Carrot, Badge = Badge.Recycling, Shoes = Palette.Night,
        Face = Face.Happy,
    });

    public static Look Firefighter => field ??= Called(new()
    {
        Skin = Skin.Cocoa, Hair = Hair.Short, HairColour = HairColour.Black, Hat = Hat.Fire, HatColour = Palette.Poppy,
        Garment = Garment.Vest, Cloth = Palette.Night, Trim = Palette.Honey, Trousers = Palette.Night, Shoes = Palette.Honey,
        Face = Face.Heroic,
    });

    public static Look PoliceOfficer => field ??= Called(new()
    {
        Skin = Skin.Peach, Hair = Hair.Bun, HairColour = HairColour.Chestnut, Hat = Hat.Peaked, HatColour = Palette.Ocean,
        Garment = Garment.Belted, Cloth = Palette.Ocean,
        Trim = Palette.Night, Trousers = Palette.Night, Badge = Badge.Shield, Face = Face.Confident,
    });

    public static Look Doctor => field ??= Called(new()
    {
        Skin = Skin.Chestnut, Hair = Hair.Afro, HairColour = HairColour.Black, Garment = Garment.Jacket, Cloth = white,
        Trim = Palette.Lagoon, Trousers = Palette.Lagoon, Badge = Badge.Stethoscope, Shoes = white,
    });

    public static Look Nurse => field ??= Called(new()
    {
        Girth = 1.08f, Skin = Skin.Olive, Hair = Hair.Quiff, HairColour = HairColour.Black, Beard = Extra.Beard, Cloth = Palette.Sky,
        Trousers = Palette.Sky,
        Badge = Badge.Heart, ShortSleeves = true, Shoes = white, Face = Face.Happy,
    });

    public static Look Vet => field ??= Called(new()
    {
        Skin = Skin.Honey, Hair = Hair.Ponytail, HairColour = HairColour.Black, Glasses = Palette.Plum, Cloth = Palette.Leaf,
        Trousers = Palette.Leaf, Badge = Badge.Paw,
        ShortSleeves = true, Shoes = Palette.Carrot, Face = Face.Happy,
    });

    public static Look Dentist => field ??= Called(new()
    {
        Girth = .94f, Skin = Skin.Cocoa, Hair = Hair.FlatTop, HairColour = HairColour.Black, Cloth = Palette.Lagoon,
        Trousers = Palette.Lagoon, ShortSleeves = true,
        Badge = Badge.Tooth, Gloves = white, Shoes = white, Face = Face.Happy,
    });

    public static Look Scientist => field ??= Called(new()
    {
        Skin = Skin.Peach, Hair = Hair.Tousled, HairColour = HairColour.Grey, Glasses = Palette.Night, Garment = Garment.Coat,
        Cloth = white, Trim = steel, Trousers = Palette.Plum,
        Badge = Badge.Bolt, Gloves = Palette.Lime, Shoes = Palette.Plum, Face = Face.Excited,
    });

    public static Look Teacher => field ??= Called(new()
    {
        Skin = Skin.Olive, Hair = Hair.Parted, HairColour = HairColour.Dark, Glasses = Palette.Poppy, Garment = Garment.Suit,
        Cloth = Palette.Leaf, Trim = white,
        Trousers = Palette.Cocoa, Shoes = Palette.Cocoa, Face = Face.Happy,
    });

    public static Look Postie => field ??= Called(new()
    {
        Skin = Skin.Ivory, Hair = Hair.Plaits, HairColour = HairColour.Ginger, Hat = Hat.Cap, HatColour = Palette.Poppy,
        Garment = Garment.Belted, Cloth = Palette.Poppy,
        Trim = Palette.Night, Trousers = Palette.Night, BareLegs = true, Pack = Pack.Satchel, PackColour = Palette.Cocoa, Face = Face.Happy,
    });

    public static Look Photographer => field ??= Called(new()
    {
        Girth = .95f, Skin = Skin.Caramel, Hair = Hair.Waves, HairColour = HairColour.Dark, Hat = Hat.Explorer, HatColour = Palette.Straw,
        Garment = Garment.Jacket, Cloth = new(0xC9B07A), Trim = Palette.Lagoon,
        Trousers = new(0x9A8456), Collar = Collar.Camera, CollarColour = Palette.Night, Shoes = Palette.Cocoa, Face = Face.Happy,
    });

    public static Look Painter => field ??= Called(new()
    {
        Skin = Skin.Ivory, Hair = Hair.Curly, HairColour = HairColour.Blond, Hat = Hat.Beret, HatColour = Palette.Plum,
        Garment = Garment.Apron, Cloth = Palette.Night, Trim = white,
        Trousers = Palette.Night, Badge = Badge.Rainbow, Face = Face.Thoughtful,
    });

    public static Look Cook => field ??= Called(new()
    {
        Girth = 1.18f, Skin = Skin.Olive, Hair = Hair.Short, HairColour = HairColour.Dark, Beard = Extra.Moustache, Hat = Hat.Chef,
        HatColour = white, Cloth = white, Trousers = Palette.Night, Badge = Badge.BowTie, Face = Face.Pleased,
    });

    public static Look Baker => field ??= Called(new()
    {
        Girth = 1.12f, Skin = Skin.Cocoa, Hair = Hair.Bun, HairColour = HairColour.Black, Hat = Hat.Bandana, HatColour = white,
        Garment = Garment.Apron, Cloth = Palette.Blossom, Trim = white,
        Trousers = Palette.Berry, Badge = Badge.Strawberry, ShortSleeves = true, Shoes = Palette.Berry, Face = Face.Happy,
    });

    public static Look PizzaBaker => field ??= Called(new()
    {
        Skin = Skin.Honey, Hair = Hair.TopKnot, HairColour = HairColour.Black, Hat = Hat.Side, HatColour = white, Garment = Garment.Apron,
        Cloth = white, Trim = Palette.Poppy,
        Trousers = Palette.Pine, Collar = Collar.Kerchief, CollarColour = Palette.Leaf, ShortSleeves = true, Face = Face.Excited,
    });

    public static Look Waiter => field ??= Called(new()
    {
        Girth = .92f, Skin = Skin.Chestnut, Hair = Hair.Buzz, HairColour = HairColour.Black, Garment = Garment.Apron, Cloth = white,
        Trim = Palette.Night, Trousers = Palette.Night,
        Badge = Badge.BowTie, Face = Face.Confident,
    });

    public static Look IceSeller => field ??= Called(new()
    {
        Skin = Skin.Ivory, Hair = Hair.Bob, HairColour = HairColour.Blond, Hat = Hat.Side, HatColour = Palette.Blossom,
        Garment = Garment.Apron, Cloth = Palette.Sky, Trim = white,
        Trousers = Palette.Blossom, ShortSleeves = true, Badge = Badge.IceCream, Shoes = white, Face = Face.Happy,
    });

    public static Look Shopkeeper => field ??= Called(new()
    {
        Girth = 1.04f, Skin = Skin.Caramel, Hair = Hair.Scarf, HairColour = Palette.Plum, Garment = Garment.Apron,
        Cloth = Palette.Plum.Mix(Palette.Milk, .3f), Trim = Palette.Honey,
        Trousers = Palette.Night, Shoes = Palette.Plum, Face = Face.Happy,
    });

    public static Look Pilot => field ??= Called(new()
    {
        Skin = Skin.Honey, Hair = Hair.Bob, HairColour = HairColour.Black, Hat = Hat.Peaked, HatColour = Palette.Night,
        Garment = Garment.Suit, Cloth = Palette.Night, Trim = white,
        Trousers = Palette.Night, Badge = Badge.Wings, Face = Face.Confident,
    });

    public static Look FlightAttendant => field ??= Called(new()
    {
        Girth = .95f, Skin = Skin.Peach, Hair = Hair.Short, HairColour = HairColour.Brown, Hat = Hat.Side, HatColour = Palette.Lagoon,
        Garment = Garment.Suit, Cloth = Palette.Lagoon, Trim = white,
        Trousers = Palette.Lagoon, Collar = Collar.Kerchief, CollarColour = Palette.Carrot, Face = Face.Happy,
    });

    public static Look Astronaut => field ??= Called(new()
    {
        Skin = Skin.Chestnut, Hair = Hair.Puffs, HairColour = HairColour.Black, Hat = Hat.Space, HatColour = white,
        Garment = Garment.Padded, Cloth = white, Trim = Palette.Carrot, Trousers = white,
        Gloves = Palette.Carrot, Shoes = Palette.Carrot, Pack = Pack.Jets, PackColour = white, Badge = Badge.Rocket, Face = Face.Excited,
    });

    public static Look Driver => field ??= Called(new()
    {
        Girth = 1.16f, Skin = Skin.Honey, Hair = Hair.Turban, HairColour = Palette.Ocean, Beard = Extra.Beard,
        BeardColour = HairColour.Black, Garment = Garment.Jacket, Cloth = Palette.Poppy,
        Trim = white, Trousers = Palette.Night, Face = Face.Happy,
    });

    public static Look TrainDriver => field ??= Called(new()
    {
        Age = Age.Old, Girth = 1.08f, Skin = Skin.Ivory, Hair = Hair.Short, HairColour = HairColour.White, Beard = Extra.Moustache,
        Hat = Hat.Engineer, HatColour = Palette.Ocean,
        Garment = Garment.Dungarees, Cloth = white, Trousers = Palette.Ocean, Collar = Collar.Kerchief, CollarColour = Palette.Poppy,
        Badge = Badge.Pocket, Shoes = Palette.Cocoa, Face = Face.Happy,
    });

    public static Look Guard => field ??= Called(new()
    {
        Skin = Skin.Cocoa, Hair = Hair.Plaits, HairColour = HairColour.Black, Hat = Hat.Peaked, HatColour = Palette.Poppy,
        Garment = Garment.Suit, Cloth = Palette.Poppy, Trim = white,
        Trousers = Palette.Night, Pack = Pack.Satchel, PackColour = Palette.Night, Badge = Badge.Buttons, Face = Face.Happy,
    });

    public static Look RacingDriver => field ??= Called(new()
    {
        Skin = Skin.Olive, Hair = Hair.Long, HairColour = HairColour.Dark, Hat = Hat.Racing, HatColour = Palette.Poppy,
        Garment = Garment.Overall, Cloth = Palette.Poppy, Trim = white,
        Trousers = Palette.Poppy, Gloves = white, Badge = Badge.One, Shoes = white, Face = Face.Heroic,
    });

    public static Look Captain => field ??= Called(new()
    {
        Age = Age.Old, Girth = 1.14f, Skin = Skin.Peach, Hair = Hair.Short, HairColour = HairColour.White, Beard = Extra.LongBeard,
        Hat = Hat.Peaked, HatColour = white, Garment = Garment.Suit, Cloth = Palette.Night,
        Trim = white, Trousers = white, Badge = Badge.Anchor, Face = Face.Pleased,
    });

    public static Look Sailor => field ??= Called(new()
    {
        Girth = .95f, Skin = Skin.Cocoa, Hair = Hair.Curly, HairColour = HairColour.Black, Hat = Hat.Sailor, HatColour = white,
        Garment = Garment.Striped, Cloth = white, Trim = Palette.Ocean, Trousers = white,
        Collar = Collar.Kerchief, CollarColour = Palette.Ocean, Shoes = Palette.Ocean, Face = Face.Happy,
    });

    public static Look Diver => field ??= Called(new()
    {
        Skin = Skin.Caramel, Hair = Hair.TopKnot, HairColour = HairColour.Black, Extra = Extra.Snorkel, ExtraColour = Palette.Honey,
        Garment = Garment.Overall, Cloth = new(0x35405A), Trim = Palette.Lagoon,
        Trousers = new(0x35405A), Shoes = Palette.Honey, Pack = Pack.Tank, PackColour = Palette.Honey, Face = Face.Excited,
    });

    public static Look Explorer => field ??= Called(new()
    {
        Skin = Skin.Ivory, Hair = Hair.Short, HairColour = HairColour.Ginger, Glasses = Palette.Cocoa, Hat = Hat.Explorer,
        HatColour = Palette.Straw, Garment = Garment.Belted, Cloth = new(0xD8BE88), Trim = Palette.Cocoa,
        Trousers = new(0xB0905A), BareLegs = true, Collar = Collar.Kerchief, CollarColour = Palette.Poppy, Pack = Pack.Rucksack,
        PackColour = Palette.Leaf, Shoes = Palette.Cocoa, Face = Face.Brave,
    });

    public static Look Lifeguard => field ??= Called(new()
    {
        Skin = Skin.Chestnut, Hair = Hair.Buzz, HairColour = HairColour.Black, Hat = Hat.Cap, HatColour = Palette.Honey,
        Cloth = Palette.Honey, Trousers = Palette.Poppy, ShortSleeves = true, BareLegs = true,
        Badge = Badge.Ring, Shoes = Palette.Poppy, Face = Face.Cool,
    });

    public static Look Musician => field ??= Called(new()
    {
        Skin = Skin.Olive, Hair = Hair.Waves, HairColour = HairColour.Dark, Beard = Extra.Beard, Hat = Hat.Ranger,
        HatColour = Palette.Cocoa, Garment = Garment.Jacket, Cloth = Palette.Cocoa, Trim = Palette.Honey,
        Trousers = Palette.Ocean, Badge = null, Shoes = Palette.Cocoa, Face = Face.Singing,
    });

    public static Look Singer => field ??= Called(new()
    {
        Girth = 1.16f, Skin = Skin.Cocoa, Hair = Hair.Afro, HairColour = HairColour.Chestnut, Garment = Garment.Gown, Cloth = Palette.Plum,
        Trim = Palette.Honey, Trousers = Palette.Plum, Badge = Badge.Star,
        Shoes = Palette.Honey, Face = Face.Singing,
    });

    public static Look Drummer => field ??= Called(new()
    {
        Skin = Skin.Peach, Hair = Hair.Tousled, HairColour = Palette.Lagoon, Hat = Hat.Headphones, HatColour = Palette.Carrot,
        Cloth = Palette.Night, Trousers = Palette.Poppy, Badge = Badge.Note, ShortSleeves = true,
        Shoes = white, Face = Face.Excited,
    });

    public static Look Dancer => field ??= Called(new()
    {
        Girth = .9f, Skin = Skin.Caramel, Hair = Hair.Bun, HairColour = HairColour.Black, Hat = Hat.Tiara, HatColour = Palette.Blossom,
        Garment = Garment.Tutu, Cloth = Palette.Blossom, Trim = white, Trousers = Palette.Blossom,
        Shoes = Palette.Poppy.Mix(Palette.Blossom, .6f), BareLegs = true, ShortSleeves = true, Face = Face.Pleased,
    });

    // The fire station's own.
    public static Look Corvane => field ??= Called(new Look { Skin = Skin.Olive, Hair = Hair.Bun, HairColour = HairColour.Dark,
        Face = Face.Brave }.As(Firefighter));
    public static Look Durrin => field ??= Called(new Look { Girth = 1.14f, Skin = Skin.Peach, HairColour = HairColour.Ginger,
        Hair = Hair.Short, Beard = Extra.Moustache, Face = Face.Happy }.As(Firefighter));
    public static Look Dorvan => field ??= Called(new Look { Skin = Skin.Honey, Hair = Hair.Tousled, HairColour = HairColour.Black,
        Face = Face.Pleased }.As(Firefighter));
    public static Look Flarro => field ??= Called(new Look { Girth = .94f, Skin = Skin.Chestnut, Hair = Hair.Locs,
        HairColour = HairColour.Black, Glasses = Palette.Honey, Face = Face.Excited }.As(Firefighter));

    /// <summary>A pug.</summary>
    public static Look Pibbet => field ??= Called(new Look { Age = Age.Child, Animal = "pug" }.As(Firefighter));

    public static Look Wennet => field ??= Called(new Look { Girth = .96f, Skin = Skin.Peach, Hair = Hair.Bob,
        HairColour = HairColour.Chestnut, Glasses = Palette.Lagoon, Face = Face.Happy }.As(Doctor));
    public static Look Zuby => field ??= Called(new Look { Girth = 1.1f, Skin = Skin.Cocoa, Hair = Hair.FlatTop,
        HairColour = HairColour.Black, Beard = Extra.Beard, Face = Face.Happy }.As(RecyclingWorker));
}
