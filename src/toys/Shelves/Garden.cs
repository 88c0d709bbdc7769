namespace Toybox.Toys;

// For the garden, the playground, the beach and a night in the woods. Places has slides, swings and sandpits.
public partial class Toy
{
    // To climb, to jump and to rest

    public static Toy ClimbingFrame(Colour? one = null, Colour? two = null, Colour? three = null) =>
        Once((nameof(ClimbingFrame), one, two, three), () => Still("Climbing frame", b =>
        Outdoors.ClimbingFrame(b, one ?? Palette.Ocean, two ?? Palette.Poppy, three ?? Palette.Honey)).With(new Socket(SocketKind.Stand,
        new(0, 3.5f, 0), toViewer)));

    /// <summary>Its sheet gives at "IsWorking".</summary>
    public static Toy Trampoline(Colour? rim = null, Colour? legs = null) => Once((nameof(Trampoline), rim, legs), () =>
        Outdoors.Trampoline(rim ?? Palette.Ocean, legs ?? Palette.Milk));

    /// <summary>With water in it.</summary>
    public static Toy PaddlingPool(Colour? one = null, Colour? other = null) => Once((nameof(PaddlingPool), one, other), () =>
        Still("Paddling pool", b => Outdoors.PaddlingPool(b, one ?? Palette.Blossom, other ?? Palette.Honey),
            CollisionShape.Box(new(4, .85f, 4), new(0, .42f, 0)))
            .With(Seat(0, .08f)).Holding([new(Water(3.3f, 3.3f), new(0, .5f, 0))]));

    /// <summary>Rocks at "IsWorking".</summary>
    public static Toy Hammock(Colour? one = null, Colour? other = null) => Once((nameof(Hammock), one, other), () =>
        Outdoors.Hammock(one ?? Palette.Lagoon, other ?? Palette.Milk));

    public static Toy DeckChair(Colour? one = null, Colour? other = null) => Once((nameof(DeckChair), one, other), () =>
        Still("Deck chair", b => Outdoors.DeckChair(b, one ?? Palette.Poppy, other ?? Palette.Milk)).With(Seat(0, .8f, .1f)));

    public static Toy PicnicTable(Colour? colour = null) => Once((nameof(PicnicTable), colour), () =>
        Still("Picnic table", b => Outdoors.PicnicTable(b, colour ?? Palette.Carrot)).With(Lies("Top", 0, 1.64f), Seat(-.85f, .86f, 1.5f),
        Seat(.85f, .86f, 1.5f, "Second seat")));

    public static Toy Barbecue(Colour? colour = null) => Once((nameof(Barbecue), colour), () =>
        Still("Barbecue", b => Outdoors.Barbecue(b, colour ?? Palette.Poppy)).With(Lies("Top", 0, 1.48f)).Shining((new(0, 1.4f, -.9f),
        .9f)));

    // Flowers and pots; Nature has more of them

    public static Toy Daisy(Colour? petals = null) => Once((nameof(Daisy), petals), () =>
        Still("Daisy", b => Outdoors.Daisy(b, petals ?? Palette.Milk)));

    public static Toy Rose(Colour? petals = null) => Once((nameof(Rose), petals), () =>
        Still("Rose", b => Outdoors.Rose(b, petals ?? Palette.Poppy)));

    public static Toy Daffodil() => Once(nameof(Daffodil), () => Still("Daffodil", b => Outdoors.Daffodil(b)));

    public static Toy Lavender(Colour? petals = null) => Once((nameof(Lavender), petals), () =>
        Still("Lavender", b => Outdoors.Lavender(b, petals ?? Palette.Plum)));

    public static Toy Bluebell(Colour? petals = null) => Once((nameof(Bluebell), petals), () =>
        Still("Bluebell", b => Outdoors.Bluebell(b, petals ?? Palette.Ocean)));

    /// <summary>From a seed (0) to a bud (3).</summary>
    public static Toy Seedling(int stage = 2, Colour? bud = null) => Once((nameof(Seedling), stage, bud), () =>
        Still("Seedling", b => Outdoors.Seedling(b, stage, bud ?? Palette.Blossom)));

    public static Toy SeedPacket(Colour? flower = null) => Once((nameof(SeedPacket), flower), () =>
        Still("Seed packet", b => Outdoors.SeedPacket(b, flower ?? Palette.Poppy)));

    public static Toy FlowerPot(Colour? colour = null) => Once((nameof(FlowerPot), colour), () =>
        Still("Flower pot", b => Outdoors.FlowerPot(b, colour ?? Palette.Carrot)).With(Lies("Soil", 0, .75f)));

    // Guests

    public static Toy BirdHouse(Colour? walls = null, Colour? roof = null) =>
        Once((nameof(BirdHouse), walls, roof), () => Still("Bird house", b =>
        Outdoors.BirdHouse(b, walls ?? Palette.Sky, roof ?? Palette.Poppy)).With(Lies("Perch", 0, 1.78f, -.6f)));

    public static Toy BirdTable(Colour? roof = null) => Once((nameof(BirdTable), roof), () =>
        Still("Bird table", b => Outdoors.BirdTable(b, roof ?? Palette.Leaf)).With(Lies("Top", 0, 1.7f)));

    public static Toy Nest(Colour? eggs = null) => Once((nameof(Nest), eggs), () =>
        Still("Nest", b => Outdoors.Nest(b, eggs ?? Palette.Sky)));

    public static Toy Gnome(Colour? coat = null, Colour? hat = null) => Once((nameof(Gnome), coat, hat), () =>
        Still("Gnome", b => Outdoors.Gnome(b, coat ?? Palette.Ocean, hat ?? Palette.Poppy)));

    /// <summary>Turns in the wind.</summary>
    public static Toy Pinwheel(Colour? one = null, Colour? two = null) => Once((nameof(Pinwheel), one, two), () =>
        Outdoors.Pinwheel(one ?? Palette.Poppy, two ?? Palette.Honey));

    // For the beach and the sea

    public static Toy RubberRing(Colour? one = null, Colour? other = null) =>
        Once((nameof(RubberRing), one, other), () => Still("Rubber ring", b =>
        Outdoors.RubberRing(b, one ?? Palette.Poppy, other ?? Palette.Milk)).With(Seat(0, .3f)));

    public static Toy AirBed(Colour? one = null, Colour? other = null) => Once((nameof(AirBed), one, other), () =>
        Still("Air bed", b => Outdoors.AirBed(b, one ?? Palette.Lagoon, other ?? Palette.Honey)).With(Sleeper(.35f, .58f, 0)));

    public static Toy Surfboard(Colour? one = null, Colour? other = null) => Once((nameof(Surfboard), one, other), () =>
        Still("Surfboard", b => Outdoors.Surfboard(b, one ?? Palette.Honey, other ?? Palette.Poppy)));

    public static Toy DivingMask(Colour? colour = null) => Once((nameof(DivingMask), colour), () =>
        Still("Diving mask", b => Outdoors.DivingMask(b, colour ?? Palette.Honey)));

    public static Toy Flippers(Colour? colour = null) => Once((nameof(Flippers), colour), () =>
        Still("Flippers", b => Outdoors.Flippers(b, colour ?? Palette.Lime)));

    public static Toy Anchor(Colour? colour = null) => Once((nameof(Anchor), colour), () =>
        Still("Anchor", b => Outdoors.Anchor(b, colour ?? Palette.Night)));

    /// <summary>A snail's house, or a long horn; <see cref="Shell"/> is a fan.</summary>
    public static Toy SeaShell(int kind = 0, Colour? colour = null) => Once((nameof(SeaShell), kind, colour), () =>
        Still("Sea shell", b => Outdoors.Shell(b, colour ?? Palette.Carrot.Mix(Palette.Straw, .5f), kind)));

    public static Toy FishingRod(Colour? colour = null) => Once((nameof(FishingRod), colour), () =>
        Still("Fishing rod", b => Outdoors.FishingRod(b, colour ?? Palette.Carrot)).With(Grip(.55f, .3f)));

    // For a night in the woods

    /// <summary>Its flames flicker.</summary>
    public static Toy Campfire() => Once(nameof(Campfire), () => Outdoors.Campfire());

    public static Toy Lantern(Colour? metal = null) => Once((nameof(Lantern), metal), () =>
        Still("Lantern", b => Outdoors.Lantern(b, metal ?? Palette.Poppy)).With(Grip(0, 1.18f)).Shining((new(0, .35f, -.4f), .9f)));

    public static Toy Rucksack(Colour? colour = null, Colour? trim = null) =>
        Once((nameof(Rucksack), colour, trim), () => Still("Rucksack", b => Outdoors.Rucksack(b, colour ?? Palette.Ocean,
        trim ?? Palette.Carrot)));

    public static Toy SleepingBag(Colour? colour = null, Colour? lining = null) =>
        Once((nameof(SleepingBag), colour, lining), () => Still("Sleeping bag", b =>
        Outdoors.SleepingBag(b, colour ?? Palette.Leaf, lining ?? Palette.Honey)).With(Sleeper(.45f, .5f, 0)));

    public static Toy Binoculars(Colour? colour = null) => Once((nameof(Binoculars), colour), () =>
        Still("Binoculars", b => Outdoors.Binoculars(b, colour ?? Palette.Leaf)));

    public static Toy ButterflyNet(Colour? rim = null, Colour? net = null) =>
        Once((nameof(ButterflyNet), rim, net), () => Still("Butterfly net", b =>
        Outdoors.ButterflyNet(b, rim ?? Palette.Poppy, net ?? Palette.Sky)));

    public static Toy Suitcase(Colour? leather = null, Colour? straps = null) => Once((nameof(Suitcase), leather, straps), () =>
        Still("Suitcase", b => { using (b.At(new Vector3(0, .86f, 0), yaw: 90)) b.Suitcase(leather ?? Palette.Carrot,
            straps ?? Palette.Cocoa); }).With(Grip(0, .86f)));
}
