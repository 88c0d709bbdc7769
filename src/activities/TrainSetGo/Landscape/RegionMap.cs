using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Toybox.Toys.Toy;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Map of the regions along the railway line. Each stretch of the line also has two landmarks, with characters and objects around them.
/// </summary>
static class RegionMap
{
    static readonly Colour rock = Palette.Lagoon.Mix(Palette.Plum, .5f);
    static readonly Colour soil = Palette.Straw.Mix(Palette.Cocoa, .2f);
    static readonly Colour paving = Palette.Straw.Mix(Palette.Milk, .4f);

    // The toys are created lazily, when their region comes near.
    static readonly LandRegion
        meadows = new() { Trees = () => [Tree(), Poplar()], Flowers = () => [Daisy(), Grass(), Daisy()] },
        village = new()
        {
            Trees = () => [Tree(), CreateCottage(Palette.Poppy), Poplar(), CreateCottage(Palette.Ocean)],
            Flowers = () => [Tulip(Palette.Blossom), Grass(), Tulip(Palette.Blossom)],
            Ambience = SFX.tsg_ambience_scene01_loop,
        },
        farm = new()
        {
            Trees = () => [HayRoll(), Poplar(), Tree()],
            Flowers = () => [Flower(Palette.Honey), Grass(), Flower(Palette.Honey)],
        },
        fields = new()
        {
            // The hills behind the track are green, because a yellow train would not stand out against yellow.
            Hills = [Palette.Honey.Mix(Palette.Carrot, .2f), Palette.Lime.Mix(Palette.Leaf, .25f), Palette.Lagoon],
            Trees = () => [HayRoll(), Poplar(), HayRoll()],
            Flowers = () => [Flower(Palette.Poppy), Grass(Palette.Honey.Mix(Palette.Carrot, .4f)), Flower(Palette.Poppy)],
        },
        tulips = new()
        {
            Hills = [Palette.Blossom.Mix(Palette.Poppy, .15f), Palette.Plum.Mix(Palette.Milk, .3f), Palette.Lagoon],
            Trees = () => [Poplar()], Flowers = () => [Tulip(Palette.Plum), Tulip(Palette.Blossom), Tulip(Palette.Plum)],
        },
        forest = new()
        {
            Ground = (Palette.Leaf.Mix(Palette.Lime, .5f), Palette.Leaf.Mix(Palette.Lime, .3f)),
            Hills = [Palette.Leaf, Palette.Pine.Mix(Palette.Leaf, .5f), Palette.Lagoon.Mix(Palette.Pine, .3f)],
            Trees = () => [Fir(), Fir(rings: 5)], Flowers = () => [Mushroom(), Grass(Palette.Pine), Mushroom()],
        },
        autumn = forest with
        {
            Ground = (Palette.Lime.Mix(Palette.Honey, .25f), Palette.Lime.Mix(Palette.Carrot, .25f)),
            Hills = [Palette.Carrot.Mix(Palette.Honey, .3f), Palette.Carrot.Mix(Palette.Berry, .35f), Palette.Lagoon],
            Trees = () => [AutumnTree(), Fir()],
        },
        foothills = new()
        {
            Ground = (Palette.Lime.Mix(Palette.Leaf, .25f), Palette.Lime.Mix(Palette.Leaf, .42f)),
            Trees = () => [Fir()], Flowers = () => [Bluebell(), Grass(), Stone()],
            Hills = [Palette.Leaf.Mix(Palette.Lime, .3f), Palette.Leaf.Mix(Palette.Lagoon, .5f), rock.Mix(Palette.Sky, .4f)],
        },
        snow = foothills with
        {
            Ground = (Backdrops.Snow(0), Backdrops.Snow(1.4f)), Trees = () => [SnowFir()],
            Flowers = () => [SnowMound(), Stone(), SnowMound()],
            Hills = [Backdrops.Snow(1), Palette.Sky.Mix(Palette.Milk, .45f), rock.Mix(Palette.Sky, .4f)],
        },
        town = new()
        {
            Ground = (paving, paving.Mix(Palette.Carrot, .08f)),
            Trees = () => [TownHouse(), TownHouse(Palette.Sky, Palette.Ocean), Poplar(), TownHouse(Palette.Honey, Palette.Berry)],
            Flowers = () => [FlowerTub()], Ambience = SFX.tsg_ambience_scene03_loop,
        },
        coast = new()
        {
            Ground = (Backdrops.Sand(0), Backdrops.Sand(1)), HillHeight = -.3f, Ambience = SFX.tsg_ambience_beach_loop,
            Trees = () => [], Flowers = () => [Starfish(Palette.Poppy), Shell(), SeaShell()],
        },
        mud = new()
        {
            Ground = (soil, soil.Mix(Palette.Cocoa, .15f)), Trees = () => [Tree(), HayRoll()],
            Flowers = () => [Grass(Palette.Lime), Stone(), Grass()],
        },
        downs = new()
        {
            Hills = [Palette.Lime.Mix(Palette.Leaf, .2f), Palette.Leaf.Mix(Palette.Lime, .25f), Palette.Lagoon.Mix(Palette.Leaf, .3f)],
            Trees = () => [WindTurbine.Toy, Poplar()], Flowers = () => [Lavender(), Grass(), Lavender()],
        },
        funfair = new()
        {
            Ground = (Palette.Milk.Mix(Palette.Straw, .3f), Palette.Milk.Mix(Palette.Blossom, .3f)),
            Trees = () => [Tent(Palette.Poppy, Palette.Milk), CherryTree()],
            Flowers = () => [Tulip(Palette.Plum), Grass(), Tulip(Palette.Plum)], Ambience = SFX.tsg_ambience_scene03_loop,
        };

    // Region of each stretch, with the toys on its left and right side. The first toy of each side is the landmark, and the others stand
    // around it.
    static readonly (LandRegion Country, Func<Toy[]> Left, Func<Toy[]> Right)[] sections =
    [
        (meadows, () => [Tree(), Person(Characters.Farmer), Animal("sheep"), Animal("lamb")],
            () => [Rainbow(), Animal("cow"), Animal("calf")]),
        (meadows, () => [CherryTree(), Person(Characters.Beekeeper), Hive()],
            () => [AppleTree(), FruitCrate(), Person(Characters.Gardener)]),
        (village, () => [CreateCottage(Palette.Ocean), Person(Characters.Grandfather), Animal("cat")],
            () => [School(), Person(Characters.Teacher), Football()]),
        (village, () => [Crane(), Person(Characters.Builder)], () => [CreateCottage(Palette.Carrot), Dumper()]),
        (village, () => [Garage(), Person(Characters.Worker)], () => [CreateCottage(Palette.Berry), Animal("rabbit")]),
        (farm, () => [Windmill(), Animal("goat"), Animal("goose")],
            () => [Barn(), Person(Characters.Farmer), Tractor(Palette.Leaf, Palette.Honey)]),
        (farm, () => [AppleTree(), Animal("horse"), Animal("foal")],
            () => [Barn(Palette.Lagoon, Palette.Milk, Palette.Poppy), Animal("donkey")]),
        (farm, () => [Tree(), Animal("llama"), Animal("lamb")], () => [CreateCottage(Palette.Carrot), Hive(), Animal("dog")]),

        (fields, () => [Windmill(), Person(Characters.Tobrin), HayRoll()],
            () => [Barn(), Tractor(Palette.Poppy, Palette.Milk), Animal("donkey")]),
        (fields, () => [Sunflower(), Animal("bee"), Sunflower(height: 2.4f)],
        () => [CreateCottage(Palette.Poppy), Sunflower(), Animal("ladybird")]),
        (tulips, () => [Windmill(Palette.Sky.Mix(Palette.Milk, .3f), Palette.Ocean, Palette.Milk), Person(Characters.Painter), Easel()],
            () => [Windmill(Palette.Honey.Mix(Palette.Milk, .4f)), Bicycle(), Animal("rabbit")]),
        (village, () => [Bakery(), Person(Characters.Baker)], () => [PostOffice(), Bicycle(), Person(Characters.Postie)]),
        (village, () => [AppleTree(), Bench(), Animal("squirrel")], () => [CherryTree(), IceCreamVan()]),
        (meadows, () => [Swings(), Person(Characters.Tom), Person(Characters.Noor)], () => [Slide(), SeeSaw(), Animal("puppy")]),
        (forest, () => [Fir(rings: 5), Animal("deer"), Animal("fawn")], () => [Fir(rings: 5), Animal("bear"), Animal("fox")]),
        (autumn, () => [TreeHouse(Palette.Carrot), Person(Characters.Ranger), Animal("moose")],
            () => [Tent(Palette.Lagoon, Palette.Milk), Campfire(), Person(Characters.Camper)]),

        (foothills, () => [Mountain(rock), Animal("goat")], () => [CreateCottage(Palette.Poppy), Animal("cow")]),
        (snow, () => [Igloo(), Animal("polar bear cub"), Animal("penguin")], () => [Snowman(), Person(Characters.WinterChild), Sledge()]),
        (foothills, () => [Waterfall(), Animal("beaver"), Person(Characters.Fisher)], () =>
            [Pond(width: 9, depth: 4), Animal("goose"), Animal("frog")]),
        (town, () => [FireStation(), FireEngine(), Person(Characters.Firefighter)], () => [Hospital(), Taxi(), Person(Characters.Doctor)]),
        (town, () => [TownHouse(Palette.Blossom, Palette.Poppy), Person(Characters.Postie)],
            () => [TownHouse(Palette.Sky, Palette.Ocean), Animal("black cat")]),
        (town, () => [PoliceStation(), PoliceCar(), Person(Characters.PoliceOfficer)],
            () => [AirportTower(), Person(Characters.Pilot), Helicopter()]),
        (coast, () => [BeachHut(), Parasol(), Person(Characters.Lifeguard)], () => [Palm(), SandCastle(), Person(Characters.PoolChild)]),
        (coast, () => [PirateShip(), Person(Characters.Pirate), TreasureChest()],
            () => [Lighthouse(), Person(Characters.Captain), Animal("seal")]),

        (meadows, () => [Palm(), CamperVan(), DeckChair()], () => [FillingStation(), Person(Characters.Mechanic), Car()]),
        (mud, () => [Barn(Palette.Blossom, Palette.Milk, Palette.Berry), Animal("pig"), Animal("piglet")],
            () => [AppleTree(), Animal("hippo"), Animal("duck")]),
        (mud, () => [Tree(), Animal("pig"), Animal("piglet")], () => [Poplar(), Person(Characters.Otto), Animal("frog")]),
        (mud, () => [Digger(), Person(Characters.Builder), TrafficCone()], () => [Dune(width: 6, soil), Dumper(), Animal("mole")]),
        (downs, () => [WindTurbine.Toy, Animal("sheep")], () => [WindTurbine.Toy, Animal("lamb")]),
        (downs, () => [WindTurbine.Toy, Animal("sheep"), Animal("lamb")], () => [WindTurbine.Toy, Person(Characters.Niva), PicnicTable()]),
        (funfair, () => [Carousel(), Person(Characters.Clown), Balloons()],
            () => [FerrisWheel(), Person(Characters.PartyChild), Animal("unicorn")]),
        (meadows, () => [Castle(), Animal("pony"), Person(Characters.Mei)],
            () => [Barn(Palette.Honey, Palette.Milk, Palette.Poppy), Animal("horse"), Animal("foal")]),
    ];

    public static LandRegion GetRegion(int stretch) => sections[Railway.WrapSectionIndex(stretch)].Country;

    /// <summary>Returns the toys on one side of a stretch. The first toy is the landmark, and the others stand around it.</summary>
    /// <param name="side">-1 for the left side, 1 for the right side.</param>
    public static Toy[] GetLandmarks(int stretch, int side) => side < 0 ? sections[stretch].Left() : sections[stretch].Right();

    /// <summary>
    /// Returns the regions to the left and right of the border nearest to x, with the progress of the blend from the first to the second,
    /// from 0 to 1.
    /// </summary>
    public static (LandRegion From, LandRegion To, float Progress) GetRegionBlend(float x)
    {
        const float BlendDistance = 14;
        int next = (int)MathF.Round(x / Railway.SectionLength);
        float distanceFromBorder = x - next * Railway.SectionLength;
        float progress = Curves.InterpolateKeys(distanceFromBorder, -BlendDistance, 0, BlendDistance, 1);
        return (GetRegion(next - 1), GetRegion(next), progress);
    }

    static Toy CreateCottage(Colour roof) => House(Palette.Milk, roof, Palette.Honey);
}
