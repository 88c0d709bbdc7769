namespace Toybox.Toys;

// Objects for the garden, the beach and camping. Places.cs has slides, swings and sandpits.
public partial class Toy
{
    // Climbing, jumping and resting

    public static Toy ClimbingFrame(Colour? colour = null, Colour? secondColour = null, Colour? thirdColour = null) =>
        GetOrBuild((colour, secondColour, thirdColour), () =>
            CreateStaticToy("Climbing frame", mesh =>
                ClimbingFrameModel.Draw(mesh, colour ?? Palette.Ocean, secondColour ?? Palette.Poppy, thirdColour ?? Palette.Honey))
                .WithSockets(new Socket(SocketKind.Stand, new(0, 3.5f, 0), facingViewer)));

    /// <summary>Returns a trampoline whose mat bounces while the animator parameter "IsWorking" is set.</summary>
    public static Toy Trampoline(Colour? rim = null, Colour? legs = null) =>
        GetOrBuild((rim, legs), () => TrampolineModel.Create(rim ?? Palette.Ocean, legs ?? Palette.Milk));

    /// <summary>Returns a paddling pool with water.</summary>
    public static Toy PaddlingPool(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuild((colour, secondColour), () =>
            CreateStaticToy(
                "Paddling pool",
                mesh => InflatableModels.DrawPaddlingPool(mesh, colour ?? Palette.Blossom, secondColour ?? Palette.Honey),
                CollisionShape.Box(new(4, .85f, 4), new(0, .42f, 0)))
                .WithSockets(CreateSeatSocket(0, height: .08f))
                .WithPieces([new(Water(width: 3.3f, depth: 3.3f), new(0, .5f, 0))]));

    /// <summary>Returns a hammock that swings while the animator parameter "IsWorking" is set.</summary>
    public static Toy Hammock(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuild((colour, secondColour), () => HammockModel.Create(colour ?? Palette.Lagoon, secondColour ?? Palette.Milk));

    public static Toy DeckChair(Colour? colour = null, Colour? secondColour = null) => GetOrBuild((colour, secondColour),
        () => CreateStaticToy("Deck chair", mesh => DeckChairModel.Draw(mesh, colour ?? Palette.Poppy, secondColour ?? Palette.Milk))
        .WithSockets(CreateSeatSocket(x: 0, height: .8f, z: .1f)));

    public static Toy PicnicTable(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Picnic table", mesh => PicnicTableModel.Draw(mesh, colour ?? Palette.Carrot))
                .WithSockets(
                    CreateHoldSocket("Top", 0, height: 1.64f),
                    CreateSeatSocket(x: -.85f, height: .86f, z: 1.5f),
                    CreateSeatSocket(x: .85f, height: .86f, z: 1.5f, name: "Second seat")));

    public static Toy Barbecue(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Barbecue", mesh => BarbecueModel.Draw(mesh, colour ?? Palette.Poppy))
            .WithSockets(CreateHoldSocket("Top", 0, height: 1.48f)).WithLamps((new(0, 1.4f, -.9f), .9f)));

    // Flowers and pots. Nature.cs has more plants.

    public static Toy Daisy(Colour? petals = null) =>
        GetOrBuildStatic(petals, "Daisy", mesh => DaisyModel.Draw(mesh, petals ?? Palette.Milk));

    public static Toy Rose(Colour? petals = null) =>
        GetOrBuildStatic(petals, "Rose", mesh => RoseModel.Draw(mesh, petals ?? Palette.Poppy));

    public static Toy Daffodil() =>
        GetOrBuildStatic("Daffodil", DaffodilModel.Draw);

    public static Toy Lavender(Colour? petals = null) =>
        GetOrBuildStatic(petals, "Lavender", mesh => LavenderModel.Draw(mesh, petals ?? Palette.Plum));

    public static Toy Bluebell(Colour? petals = null) =>
        GetOrBuildStatic(petals, "Bluebell", mesh => BluebellModel.Draw(mesh, petals ?? Palette.Ocean));

    /// <summary>Returns a young plant.</summary>
    /// <param name="stage">Stage of growth, from 0 for a seed to 3 for a plant with a bud.</param>
    public static Toy Seedling(int stage = 2, Colour? bud = null) =>
        GetOrBuildStatic((stage, bud), "Seedling", mesh => SeedlingModel.Draw(mesh, stage, bud ?? Palette.Blossom));

    public static Toy SeedPacket(Colour? flower = null) =>
        GetOrBuildStatic(flower, "Seed packet", mesh => SeedPacketModel.Draw(mesh, flower ?? Palette.Poppy));

    public static Toy FlowerPot(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Flower pot", mesh => FlowerPotModel.Draw(mesh, colour ?? Palette.Carrot))
            .WithSockets(CreateHoldSocket("Soil", 0, height: .75f)));

    // Birds and decoration

    public static Toy BirdHouse(Colour? walls = null, Colour? roof = null) => GetOrBuild((walls, roof),
        () => CreateStaticToy("Bird house", mesh => BirdHouseModel.Draw(mesh, walls ?? Palette.Sky, roof ?? Palette.Poppy))
        .WithSockets(CreateHoldSocket("Perch", 0, height: 1.78f, -.6f)));

    public static Toy BirdTable(Colour? roof = null) =>
        GetOrBuild(roof, () => CreateStaticToy("Bird table", mesh => BirdTableModel.Draw(mesh, roof ?? Palette.Leaf))
            .WithSockets(CreateHoldSocket("Top", 0, height: 1.7f)));

    public static Toy Nest(Colour? eggs = null) =>
        GetOrBuildStatic(eggs, "Nest", mesh => NestModel.Draw(mesh, eggs ?? Palette.Sky));

    public static Toy Gnome(Colour? coat = null, Colour? hat = null) =>
        GetOrBuildStatic((coat, hat), "Gnome", mesh => GnomeModel.Draw(mesh, coat ?? Palette.Ocean, hat ?? Palette.Poppy));

    /// <summary>Returns a pinwheel that turns in the wind.</summary>
    public static Toy Pinwheel(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuild((colour, secondColour), () => PinwheelModel.Create(colour ?? Palette.Poppy, secondColour ?? Palette.Honey));

    // Beach and sea

    public static Toy RubberRing(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuild((colour, secondColour), () =>
            CreateStaticToy("Rubber ring",
                    mesh => InflatableModels.DrawRubberRing(mesh, colour ?? Palette.Poppy, secondColour ?? Palette.Milk))
                .WithSockets(CreateSeatSocket(0, height: .3f)));

    public static Toy AirBed(Colour? colour = null, Colour? secondColour = null) => GetOrBuild((colour, secondColour),
        () => CreateStaticToy("Air bed", mesh => InflatableModels.DrawAirBed(mesh, colour ?? Palette.Lagoon, secondColour ?? Palette.Honey))
        .WithSockets(CreateSleepingSocket(.35f, .58f, 0)));

    public static Toy Surfboard(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuildStatic((colour, secondColour), "Surfboard",
            mesh => SurfboardModel.Draw(mesh, colour ?? Palette.Honey, secondColour ?? Palette.Poppy));

    public static Toy DivingMask(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Diving mask", mesh => DivingMaskModel.Draw(mesh, colour ?? Palette.Honey));

    public static Toy Flippers(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Flippers", mesh => FlippersModel.Draw(mesh, colour ?? Palette.Lime));

    public static Toy Anchor(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Anchor", mesh => AnchorModel.Draw(mesh, colour ?? Palette.Night));

    /// <summary>
    /// Returns a sea shell: a snail shell if <paramref name="kind"/> is 0, otherwise a long, pointed shell. For a fan-shaped shell, see
    /// <see cref="Shell"/>.
    /// </summary>
    public static Toy SeaShell(int kind = 0, Colour? colour = null) =>
        GetOrBuildStatic((kind, colour), "Sea shell",
            mesh => SeashellModel.Draw(mesh, colour ?? Palette.Carrot.Mix(Palette.Straw, .5f), (ShellKind)kind));

    public static Toy FishingRod(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Fishing rod", mesh => FishingRodModel.Draw(mesh, colour ?? Palette.Carrot))
            .WithSockets(CreateGripSocket(.55f, height: .3f)));

    // Camping

    /// <summary>Returns a campfire with flickering flames.</summary>
    public static Toy Campfire() =>
        GetOrBuild(() => CampfireModel.Create());

    public static Toy Lantern(Colour? metal = null) =>
        GetOrBuild(metal, () => CreateStaticToy("Lantern", mesh => LanternModel.Draw(mesh, metal ?? Palette.Poppy))
            .WithSockets(CreateGripSocket(0, height: 1.18f)).WithLamps((new(0, .35f, -.4f), .9f)));

    public static Toy Rucksack(Colour? colour = null, Colour? trim = null) =>
        GetOrBuildStatic((colour, trim), "Rucksack", mesh => RucksackModel.Draw(mesh, colour ?? Palette.Ocean, trim ?? Palette.Carrot));

    public static Toy SleepingBag(Colour? colour = null, Colour? lining = null) => GetOrBuild((colour, lining),
        () => CreateStaticToy("Sleeping bag", mesh => SleepingBagModel.Draw(mesh, colour ?? Palette.Leaf, lining ?? Palette.Honey))
        .WithSockets(CreateSleepingSocket(.45f, .5f, 0)));

    public static Toy Binoculars(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Binoculars", mesh => BinocularsModel.Draw(mesh, colour ?? Palette.Leaf));

    public static Toy ButterflyNet(Colour? rim = null, Colour? net = null) =>
        GetOrBuildStatic((rim, net), "Butterfly net", mesh => ButterflyNetModel.Draw(mesh, rim ?? Palette.Poppy, net ?? Palette.Sky));

    public static Toy Suitcase(Colour? leather = null, Colour? straps = null) =>
        GetOrBuild((leather, straps), () => CreateStaticToy("Suitcase", mesh =>
        {
            using (mesh.PushTransform(new Vector3(0, .86f, 0), yaw: 90))
                mesh.AddSuitcase(leather ?? Palette.Carrot, straps ?? Palette.Cocoa);
        }).WithSockets(CreateGripSocket(0, height: .86f)));
}
