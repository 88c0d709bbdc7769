namespace Toybox.Toys;

// For the garden, the playground, the beach and a night in the woods. Places has slides, swings and sandpits.
public partial class Toy
{
    // To climb, to jump and to rest

    public static Toy ClimbingFrame(Colour? colour = null, Colour? two = null, Colour? three = null) =>
        Once((nameof(ClimbingFrame), colour, two, three), () => Still("Climbing frame", mesh =>
        Outdoors.ClimbingFrame(mesh, colour ?? Palette.Ocean, two ?? Palette.Poppy, three ?? Palette.Honey)).With(new Socket(SocketKind.Stand,
        new(0, 3.5f, 0), toViewer)));

    /// <summary>Its sheet gives at "IsWorking".</summary>
    public static Toy Trampoline(Colour? rim = null, Colour? legs = null) => Once((nameof(Trampoline), rim, legs), () =>
        Outdoors.Trampoline(rim ?? Palette.Ocean, legs ?? Palette.Milk));

    /// <summary>With water in it.</summary>
    public static Toy PaddlingPool(Colour? colour = null, Colour? other = null) => Once((nameof(PaddlingPool), colour, other), () =>
        Still("Paddling pool", mesh => Outdoors.PaddlingPool(mesh, colour ?? Palette.Blossom, other ?? Palette.Honey),
            CollisionShape.Box(new(4, .85f, 4), new(0, .42f, 0)))
            .With(Seat(0, .08f)).Holding([new(Water(3.3f, 3.3f), new(0, .5f, 0))]));

    /// <summary>Rocks at "IsWorking".</summary>
    public static Toy Hammock(Colour? colour = null, Colour? other = null) => Once((nameof(Hammock), colour, other), () =>
        Outdoors.Hammock(colour ?? Palette.Lagoon, other ?? Palette.Milk));

    public static Toy DeckChair(Colour? colour = null, Colour? other = null) => Once((nameof(DeckChair), colour, other), () =>
        Still("Deck chair", mesh => Outdoors.DeckChair(mesh, colour ?? Palette.Poppy, other ?? Palette.Milk)).With(Seat(0, .8f, .1f)));

    public static Toy PicnicTable(Colour? colour = null) => Once((nameof(PicnicTable), colour), () =>
        Still("Picnic table", mesh => Outdoors.PicnicTable(mesh, colour ?? Palette.Carrot)).With(Lies("Top", 0, 1.64f), Seat(-.85f, .86f, 1.5f),
        Seat(.85f, .86f, 1.5f, "Second seat")));

    public static Toy Barbecue(Colour? colour = null) => Once((nameof(Barbecue), colour), () =>
        Still("Barbecue", mesh => Outdoors.Barbecue(mesh, colour ?? Palette.Poppy)).With(Lies("Top", 0, 1.48f)).Shining((new(0, 1.4f, -.9f),
        .9f)));

    // Flowers and pots; Nature has more of them

    public static Toy Daisy(Colour? petals = null) => Once((nameof(Daisy), petals), () =>
        Still("Daisy", mesh => Outdoors.Daisy(mesh, petals ?? Palette.Milk)));

    public static Toy Rose(Colour? petals = null) => Once((nameof(Rose), petals), () =>
        Still("Rose", mesh => Outdoors.Rose(mesh, petals ?? Palette.Poppy)));

    public static Toy Daffodil() => Once(nameof(Daffodil), () => Still("Daffodil", mesh => Outdoors.Daffodil(mesh)));

    public static Toy Lavender(Colour? petals = null) => Once((nameof(Lavender), petals), () =>
        Still("Lavender", mesh => Outdoors.Lavender(mesh, petals ?? Palette.Plum)));

    public static Toy Bluebell(Colour? petals = null) => Once((nameof(Bluebell), petals), () =>
        Still("Bluebell", mesh => Outdoors.Bluebell(mesh, petals ?? Palette.Ocean)));

    /// <summary>From a seed (0) to a bud (3).</summary>
    public static Toy Seedling(int stage = 2, Colour? bud = null) => Once((nameof(Seedling), stage, bud), () =>
        Still("Seedling", mesh => Outdoors.Seedling(mesh, stage, bud ?? Palette.Blossom)));

    public static Toy SeedPacket(Colour? flower = null) => Once((nameof(SeedPacket), flower), () =>
        Still("Seed packet", mesh => Outdoors.SeedPacket(mesh, flower ?? Palette.Poppy)));

    public static Toy FlowerPot(Colour? colour = null) => Once((nameof(FlowerPot), colour), () =>
        Still("Flower pot", mesh => Outdoors.FlowerPot(mesh, colour ?? Palette.Carrot)).With(Lies("Soil", 0, .75f)));

    // Guests

    public static Toy BirdHouse(Colour? walls = null, Colour? roof = null) =>
        Once((nameof(BirdHouse), walls, roof), () => Still("Bird house", mesh =>
        Outdoors.BirdHouse(mesh, walls ?? Palette.Sky, roof ?? Palette.Poppy)).With(Lies("Perch", 0, 1.78f, -.6f)));

    public static Toy BirdTable(Colour? roof = null) => Once((nameof(BirdTable), roof), () =>
        Still("Bird table", mesh => Outdoors.BirdTable(mesh, roof ?? Palette.Leaf)).With(Lies("Top", 0, 1.7f)));

    public static Toy Nest(Colour? eggs = null) => Once((nameof(Nest), eggs), () =>
        Still("Nest", mesh => Outdoors.Nest(mesh, eggs ?? Palette.Sky)));

    public static Toy Gnome(Colour? coat = null, Colour? hat = null) => Once((nameof(Gnome), coat, hat), () =>
        Still("Gnome", mesh => Outdoors.Gnome(mesh, coat ?? Palette.Ocean, hat ?? Palette.Poppy)));

    /// <summary>Turns in the wind.</summary>
    public static Toy Pinwheel(Colour? colour = null, Colour? two = null) => Once((nameof(Pinwheel), colour, two), () =>
        Outdoors.Pinwheel(colour ?? Palette.Poppy, two ?? Palette.Honey));

    // For the beach and the sea

    public static Toy RubberRing(Colour? colour = null, Colour? other = null) =>
        Once((nameof(RubberRing), colour, other), () => Still("Rubber ring", mesh =>
        Outdoors.RubberRing(mesh, colour ?? Palette.Poppy, other ?? Palette.Milk)).With(Seat(0, .3f)));

    public static Toy AirBed(Colour? colour = null, Colour? other = null) => Once((nameof(AirBed), colour, other), () =>
        Still("Air bed", mesh => Outdoors.AirBed(mesh, colour ?? Palette.Lagoon, other ?? Palette.Honey)).With(Sleeper(.35f, .58f, 0)));

    public static Toy Surfboard(Colour? colour = null, Colour? other = null) => Once((nameof(Surfboard), colour, other), () =>
        Still("Surfboard", mesh => Outdoors.Surfboard(mesh, colour ?? Palette.Honey, other ?? Palette.Poppy)));

    public static Toy DivingMask(Colour? colour = null) => Once((nameof(DivingMask), colour), () =>
        Still("Diving mask", mesh => Outdoors.DivingMask(mesh, colour ?? Palette.Honey)));

    public static Toy Flippers(Colour? colour = null) => Once((nameof(Flippers), colour), () =>
        Still("Flippers", mesh => Outdoors.Flippers(mesh, colour ?? Palette.Lime)));

    public static Toy Anchor(Colour? colour = null) => Once((nameof(Anchor), colour), () =>
        Still("Anchor", mesh => Outdoors.Anchor(mesh, colour ?? Palette.Night)));

    /// <summary>A snail's house, or a long horn; <see cref="Shell"/> is a fan.</summary>
    public static Toy SeaShell(int kind = 0, Colour? colour = null) => Once((nameof(SeaShell), kind, colour), () =>
        Still("Sea shell", mesh => Outdoors.Shell(mesh, colour ?? Palette.Carrot.Mix(Palette.Straw, .5f), kind)));

    public static Toy FishingRod(Colour? colour = null) => Once((nameof(FishingRod), colour), () =>
        Still("Fishing rod", mesh => Outdoors.FishingRod(mesh, colour ?? Palette.Carrot)).With(Grip(.55f, .3f)));

    // For a night in the woods

    /// <summary>Its flames flicker.</summary>
    public static Toy Campfire() => Once(nameof(Campfire), () => Outdoors.Campfire());

    public static Toy Lantern(Colour? metal = null) => Once((nameof(Lantern), metal), () =>
        Still("Lantern", mesh => Outdoors.Lantern(mesh, metal ?? Palette.Poppy)).With(Grip(0, 1.18f)).Shining((new(0, .35f, -.4f), .9f)));

    public static Toy Rucksack(Colour? colour = null, Colour? trim = null) =>
        Once((nameof(Rucksack), colour, trim), () => Still("Rucksack", mesh => Outdoors.Rucksack(mesh, colour ?? Palette.Ocean,
        trim ?? Palette.Carrot)));

    public static Toy SleepingBag(Colour? colour = null, Colour? lining = null) =>
        Once((nameof(SleepingBag), colour, lining), () => Still("Sleeping bag", mesh =>
        Outdoors.SleepingBag(mesh, colour ?? Palette.Leaf, lining ?? Palette.Honey)).With(Sleeper(.45f, .5f, 0)));

    public static Toy Binoculars(Colour? colour = null) => Once((nameof(Binoculars), colour), () =>
        Still("Binoculars", mesh => Outdoors.Binoculars(mesh, colour ?? Palette.Leaf)));

    public static Toy ButterflyNet(Colour? rim = null, Colour? net = null) =>
        Once((nameof(ButterflyNet), rim, net), () => Still("Butterfly net", mesh =>
        Outdoors.ButterflyNet(mesh, rim ?? Palette.Poppy, net ?? Palette.Sky)));

    public static Toy Suitcase(Colour? leather = null, Colour? straps = null) => Once((nameof(Suitcase), leather, straps), () =>
        Still("Suitcase", mesh => { using (mesh.At(new Vector3(0, .86f, 0), yaw: 90)) mesh.Suitcase(leather ?? Palette.Carrot,
            straps ?? Palette.Cocoa); }).With(Grip(0, .86f)));
}
