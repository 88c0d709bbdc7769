namespace Toybox.Toys;

// Objects for the garden, the beach and camping. Places.cs has slides, swings and sandpits.
public partial class Toy
{
    // Climbing, jumping and resting

    public static Toy ClimbingFrame(Colour? colour = null, Colour? second = null, Colour? third = null) =>
        Once((nameof(ClimbingFrame), colour, second, third), () =>
            StaticToy("Climbing frame", mesh =>
                Outdoors.ClimbingFrame(mesh, colour ?? Palette.Ocean, second ?? Palette.Poppy, third ?? Palette.Honey))
                    .With(new Socket(SocketKind.Stand, new(0, 3.5f, 0), facingViewer)));

    /// <summary>Trampoline whose sheet bounces while the animator parameter "IsWorking" is set.</summary>
    public static Toy Trampoline(Colour? rim = null, Colour? legs = null) => Once((nameof(Trampoline), rim, legs), () =>
        Outdoors.Trampoline(rim ?? Palette.Ocean, legs ?? Palette.Milk));

    /// <summary>Paddling pool with water.</summary>
    public static Toy PaddlingPool(Colour? colour = null, Colour? other = null) => Once((nameof(PaddlingPool), colour, other), () =>
        StaticToy("Paddling pool", mesh => Outdoors.PaddlingPool(mesh, colour ?? Palette.Blossom, other ?? Palette.Honey),
            CollisionShape.Box(new(4, .85f, 4), new(0, .42f, 0))).With(Seat(0, .08f)).WithPieces([new(Water(3.3f, 3.3f), new(0, .5f, 0))]));

    /// <summary>Hammock that swings while the animator parameter "IsWorking" is set.</summary>
    public static Toy Hammock(Colour? colour = null, Colour? other = null) => Once((nameof(Hammock), colour, other), () =>
        Outdoors.Hammock(colour ?? Palette.Lagoon, other ?? Palette.Milk));

    public static Toy DeckChair(Colour? colour = null, Colour? other = null) => Once((nameof(DeckChair), colour, other), () =>
        StaticToy("Deck chair", mesh => Outdoors.DeckChair(mesh, colour ?? Palette.Poppy, other ?? Palette.Milk)).With(Seat(0, .8f, .1f)));

    public static Toy PicnicTable(Colour? colour = null) => Once((nameof(PicnicTable), colour), () =>
        StaticToy("Picnic table", mesh => Outdoors.PicnicTable(mesh, colour ?? Palette.Carrot))
            .With(HoldSocket("Top", 0, 1.64f), Seat(-.85f, .86f, 1.5f), Seat(.85f, .86f, 1.5f, "Second seat")));

    public static Toy Barbecue(Colour? colour = null) => Once((nameof(Barbecue), colour), () =>
        StaticToy("Barbecue", mesh => Outdoors.Barbecue(mesh, colour ?? Palette.Poppy)).With(HoldSocket("Top", 0, 1.48f))
            .WithLamps((new(0, 1.4f, -.9f), .9f)));

    // Flowers and pots. Nature.cs has more plants.

    public static Toy Daisy(Colour? petals = null) => Once((nameof(Daisy), petals), () =>
        StaticToy("Daisy", mesh => Outdoors.Daisy(mesh, petals ?? Palette.Milk)));

    public static Toy Rose(Colour? petals = null) => Once((nameof(Rose), petals), () =>
        StaticToy("Rose", mesh => Outdoors.Rose(mesh, petals ?? Palette.Poppy)));

    public static Toy Daffodil() => Once(nameof(Daffodil), () => StaticToy("Daffodil", mesh => Outdoors.Daffodil(mesh)));

    public static Toy Lavender(Colour? petals = null) => Once((nameof(Lavender), petals), () =>
        StaticToy("Lavender", mesh => Outdoors.Lavender(mesh, petals ?? Palette.Plum)));

    public static Toy Bluebell(Colour? petals = null) => Once((nameof(Bluebell), petals), () =>
        StaticToy("Bluebell", mesh => Outdoors.Bluebell(mesh, petals ?? Palette.Ocean)));

    /// <summary>Young plant.</summary>
    /// <param name="stage">Stage of growth, from 0 for a seed to 3 for a plant with a bud.</param>
    public static Toy Seedling(int stage = 2, Colour? bud = null) => Once((nameof(Seedling), stage, bud), () =>
        StaticToy("Seedling", mesh => Outdoors.Seedling(mesh, stage, bud ?? Palette.Blossom)));

    public static Toy SeedPacket(Colour? flower = null) => Once((nameof(SeedPacket), flower), () =>
        StaticToy("Seed packet", mesh => Outdoors.SeedPacket(mesh, flower ?? Palette.Poppy)));

    public static Toy FlowerPot(Colour? colour = null) => Once((nameof(FlowerPot), colour), () =>
        StaticToy("Flower pot", mesh => Outdoors.FlowerPot(mesh, colour ?? Palette.Carrot)).With(HoldSocket("Soil", 0, .75f)));

    // Birds and decoration

    public static Toy BirdHouse(Colour? walls = null, Colour? roof = null) => Once((nameof(BirdHouse), walls, roof), () =>
        StaticToy("Bird house", mesh => Outdoors.BirdHouse(mesh, walls ?? Palette.Sky, roof ?? Palette.Poppy))
            .With(HoldSocket("Perch", 0, 1.78f, -.6f)));

    public static Toy BirdTable(Colour? roof = null) => Once((nameof(BirdTable), roof), () =>
        StaticToy("Bird table", mesh => Outdoors.BirdTable(mesh, roof ?? Palette.Leaf)).With(HoldSocket("Top", 0, 1.7f)));

    public static Toy Nest(Colour? eggs = null) => Once((nameof(Nest), eggs), () =>
        StaticToy("Nest", mesh => Outdoors.Nest(mesh, eggs ?? Palette.Sky)));

    public static Toy Gnome(Colour? coat = null, Colour? hat = null) => Once((nameof(Gnome), coat, hat), () =>
        StaticToy("Gnome", mesh => Outdoors.Gnome(mesh, coat ?? Palette.Ocean, hat ?? Palette.Poppy)));

    /// <summary>Pinwheel that turns in the wind.</summary>
    public static Toy Pinwheel(Colour? colour = null, Colour? second = null) => Once((nameof(Pinwheel), colour, second), () =>
        Outdoors.Pinwheel(colour ?? Palette.Poppy, second ?? Palette.Honey));

    // Beach and sea

    public static Toy RubberRing(Colour? colour = null, Colour? other = null) => Once((nameof(RubberRing), colour, other), () =>
        StaticToy("Rubber ring", mesh => Outdoors.RubberRing(mesh, colour ?? Palette.Poppy, other ?? Palette.Milk)).With(Seat(0, .3f)));

    public static Toy AirBed(Colour? colour = null, Colour? other = null) => Once((nameof(AirBed), colour, other), () =>
        StaticToy("Air bed", mesh => Outdoors.AirBed(mesh, colour ?? Palette.Lagoon, other ?? Palette.Honey))
            .With(SleepingSocket(.35f, .58f, 0)));

    public static Toy Surfboard(Colour? colour = null, Colour? other = null) => Once((nameof(Surfboard), colour, other), () =>
        StaticToy("Surfboard", mesh => Outdoors.Surfboard(mesh, colour ?? Palette.Honey, other ?? Palette.Poppy)));

    public static Toy DivingMask(Colour? colour = null) => Once((nameof(DivingMask), colour), () =>
        StaticToy("Diving mask", mesh => Outdoors.DivingMask(mesh, colour ?? Palette.Honey)));

    public static Toy Flippers(Colour? colour = null) => Once((nameof(Flippers), colour), () =>
        StaticToy("Flippers", mesh => Outdoors.Flippers(mesh, colour ?? Palette.Lime)));

    public static Toy Anchor(Colour? colour = null) => Once((nameof(Anchor), colour), () =>
        StaticToy("Anchor", mesh => Outdoors.Anchor(mesh, colour ?? Palette.Night)));

    /// <summary>Snail shell or long, pointed shell. For a fan-shaped shell, see <see cref="Shell"/>.</summary>
    public static Toy SeaShell(int kind = 0, Colour? colour = null) => Once((nameof(SeaShell), kind, colour), () =>
        StaticToy("Sea shell", mesh => Outdoors.Shell(mesh, colour ?? Palette.Carrot.Mix(Palette.Straw, .5f), kind)));

    public static Toy FishingRod(Colour? colour = null) => Once((nameof(FishingRod), colour), () =>
        StaticToy("Fishing rod", mesh => Outdoors.FishingRod(mesh, colour ?? Palette.Carrot)).With(GripSocket(.55f, .3f)));

    // Camping

    /// <summary>Campfire with flickering flames.</summary>
    public static Toy Campfire() => Once(nameof(Campfire), () => Outdoors.Campfire());

    public static Toy Lantern(Colour? metal = null) => Once((nameof(Lantern), metal), () =>
        StaticToy("Lantern", mesh => Outdoors.Lantern(mesh, metal ?? Palette.Poppy)).With(GripSocket(0, 1.18f))
            .WithLamps((new(0, .35f, -.4f), .9f)));

    public static Toy Rucksack(Colour? colour = null, Colour? trim = null) => Once((nameof(Rucksack), colour, trim), () =>
        StaticToy("Rucksack", mesh => Outdoors.Rucksack(mesh, colour ?? Palette.Ocean, trim ?? Palette.Carrot)));

    public static Toy SleepingBag(Colour? colour = null, Colour? lining = null) => Once((nameof(SleepingBag), colour, lining), () =>
        StaticToy("Sleeping bag", mesh => Outdoors.SleepingBag(mesh, colour ?? Palette.Leaf, lining ?? Palette.Honey))
            .With(SleepingSocket(.45f, .5f, 0)));

    public static Toy Binoculars(Colour? colour = null) => Once((nameof(Binoculars), colour), () =>
        StaticToy("Binoculars", mesh => Outdoors.Binoculars(mesh, colour ?? Palette.Leaf)));

    public static Toy ButterflyNet(Colour? rim = null, Colour? net = null) => Once((nameof(ButterflyNet), rim, net), () =>
        StaticToy("Butterfly net", mesh => Outdoors.ButterflyNet(mesh, rim ?? Palette.Poppy, net ?? Palette.Sky)));

    public static Toy Suitcase(Colour? leather = null, Colour? straps = null) => Once((nameof(Suitcase), leather, straps), () =>
        StaticToy("Suitcase", mesh =>
            { using (mesh.At(new Vector3(0, .86f, 0), yaw: 90)) mesh.Suitcase(leather ?? Palette.Carrot, straps ?? Palette.Cocoa); })
            .With(GripSocket(0, .86f)));
}
