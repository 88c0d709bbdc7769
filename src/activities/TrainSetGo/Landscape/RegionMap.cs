using static Mobbi.TrainSetGo.LandRegions;
using static Toybox.Toys.Toy;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Map of the regions along the railway line. Each section of the line also has two landmarks, with people, animals and objects around
/// them.
/// </summary>
static class RegionMap
{
    // Region of each section of the railway line, with the objects on its left and right side. The first object of each side is the
    // landmark, and the others stand around it.
    static readonly (LandRegion Region, Func<Toy[]> Left, Func<Toy[]> Right)[] sections =
    [
        (Meadows,
            Left: () => [Tree(), Person(Characters.Farmer), Animal("sheep"), Animal("lamb")],
            Right: () => [Rainbow(), Animal("cow"), Animal("calf")]),
        (Meadows,
            Left: () => [CherryTree(), Person(Characters.Beekeeper), Hive()],
            Right: () => [AppleTree(), FruitCrate(), Person(Characters.Gardener)]),
        (Village,
            Left: () => [CreateCottage(Palette.Ocean), Person(Characters.Grandfather), Animal("cat")],
            Right: () => [School(), Person(Characters.Teacher), Football()]),
        (Village,
            Left: () => [Crane(), Person(Characters.Builder)],
            Right: () => [CreateCottage(Palette.Carrot), Dumper()]),
        (Village,
            Left: () => [Garage(), Person(Characters.Worker)],
            Right: () => [CreateCottage(Palette.Berry), Animal("rabbit")]),
        (Farm,
            Left: () => [Windmill(), Animal("goat"), Animal("goose")],
            Right: () => [Barn(), Person(Characters.Farmer), Tractor(Palette.Leaf, Palette.Honey)]),
        (Farm,
            Left: () => [AppleTree(), Animal("horse"), Animal("foal")],
            Right: () => [Barn(Palette.Lagoon, Palette.Milk, Palette.Poppy), Animal("donkey")]),
        (Farm,
            Left: () => [Tree(), Animal("llama"), Animal("lamb")],
            Right: () => [CreateCottage(Palette.Carrot), Hive(), Animal("dog")]),
        (Fields,
            Left: () => [Windmill(), Person(Characters.Tobrin), HayRoll()],
            Right: () => [Barn(), Tractor(Palette.Poppy, Palette.Milk), Animal("donkey")]),
        (Fields,
            Left: () => [Sunflower(), Animal("bee"), Sunflower(height: 2.4f)],
            Right: () => [CreateCottage(Palette.Poppy), Sunflower(), Animal("ladybird")]),
        (Tulips,
            Left: () => [Windmill(Palette.Sky.Mix(Palette.Milk, .3f), Palette.Ocean, Palette.Milk), Person(Characters.Painter), Easel()],
            Right: () => [Windmill(Palette.Honey.Mix(Palette.Milk, .4f)), Bicycle(), Animal("rabbit")]),
        (Village,
            Left: () => [Bakery(), Person(Characters.Baker)],
            Right: () => [PostOffice(), Bicycle(), Person(Characters.Postie)]),
        (Village,
            Left: () => [AppleTree(), Bench(), Animal("squirrel")],
            Right: () => [CherryTree(), IceCreamVan()]),
        (Meadows,
            Left: () => [Swings(), Person(Characters.Tom), Person(Characters.Noor)],
            Right: () => [Slide(), SeeSaw(), Animal("puppy")]),
        (Forest,
            Left: () => [Fir(rings: 5), Animal("deer"), Animal("fawn")],
            Right: () => [Fir(rings: 5), Animal("bear"), Animal("fox")]),
        (Autumn,
            Left: () => [TreeHouse(Palette.Carrot), Person(Characters.Ranger), Animal("moose")],
            Right: () => [Tent(Palette.Lagoon, Palette.Milk), Campfire(), Person(Characters.Camper)]),
        (Foothills,
            Left: () => [Mountain(Rock), Animal("goat")],
            Right: () => [CreateCottage(Palette.Poppy), Animal("cow")]),
        (Snow,
            Left: () => [Igloo(), Animal("polar bear cub"), Animal("penguin")],
            Right: () => [Snowman(), Person(Characters.WinterChild), Sledge()]),
        (Foothills,
            Left: () => [Waterfall(), Animal("beaver"), Person(Characters.Fisher)],
            Right: () => [Pond(width: 9, depth: 4), Animal("goose"), Animal("frog")]),
        (Town,
            Left: () => [FireStation(), FireEngine(), Person(Characters.Firefighter)],
            Right: () => [Hospital(), Taxi(), Person(Characters.Doctor)]),
        (Town,
            Left: () => [TownHouse(Palette.Blossom, Palette.Poppy), Person(Characters.Postie)],
            Right: () => [TownHouse(Palette.Sky, Palette.Ocean), Animal("black cat")]),
        (Town,
            Left: () => [PoliceStation(), PoliceCar(), Person(Characters.PoliceOfficer)],
            Right: () => [AirportTower(), Person(Characters.Pilot), Helicopter()]),
        (Coast,
            Left: () => [BeachHut(), Parasol(), Person(Characters.Lifeguard)],
            Right: () => [Palm(), SandCastle(), Person(Characters.PoolChild)]),
        (Coast,
            Left: () => [PirateShip(), Person(Characters.Pirate), TreasureChest()],
            Right: () => [Lighthouse(), Person(Characters.Captain), Animal("seal")]),
        (Meadows,
            Left: () => [Palm(), CamperVan(), DeckChair()],
            Right: () => [FillingStation(), Person(Characters.Mechanic), Car()]),
        (Mud,
            Left: () => [Barn(Palette.Blossom, Palette.Milk, Palette.Berry), Animal("pig"), Animal("piglet")],
            Right: () => [AppleTree(), Animal("hippo"), Animal("duck")]),
        (Mud,
            Left: () => [Tree(), Animal("pig"), Animal("piglet")],
            Right: () => [Poplar(), Person(Characters.Otto), Animal("frog")]),
        (Mud,
            Left: () => [Digger(), Person(Characters.Builder), TrafficCone()],
            Right: () => [Dune(width: 6, Soil), Dumper(), Animal("mole")]),
        (Downs,
            Left: () => [WindTurbine.Toy, Animal("sheep")],
            Right: () => [WindTurbine.Toy, Animal("lamb")]),
        (Downs,
            Left: () => [WindTurbine.Toy, Animal("sheep"), Animal("lamb")],
            Right: () => [WindTurbine.Toy, Person(Characters.Niva), PicnicTable()]),
        (Funfair,
            Left: () => [Carousel(), Person(Characters.Clown), Balloons()],
            Right: () => [FerrisWheel(), Person(Characters.PartyChild), Animal("unicorn")]),
        (Meadows,
            Left: () => [Castle(), Animal("pony"), Person(Characters.Mei)],
            Right: () => [Barn(Palette.Honey, Palette.Milk, Palette.Poppy), Animal("horse"), Animal("foal")]),
    ];

    public static LandRegion GetRegion(int section) => sections[Railway.WrapSectionIndex(section)].Region;

    /// <summary>
    /// Creates the toys on one side of a railway section. The first one is the landmark, and the others belong in front of it.
    /// </summary>
    /// <param name="side">Side of the section: -1 for left, 1 for right.</param>
    public static Toy[] CreateLandmarks(int section, int side) => side < 0 ? sections[section].Left() : sections[section].Right();

    /// <summary>
    /// Returns the regions to the left and right of the region border nearest to the given x coordinate, and the progress of the blend from
    /// the first to the second, from 0 to 1.
    /// </summary>
    public static (LandRegion From, LandRegion To, float Progress) GetRegionBlend(float x)
    {
        const float BlendDistance = 14;
        int next = (int)MathF.Round(x / Railway.SectionLength);
        float distanceFromBorder = x - next * Railway.SectionLength;
        float progress = Curves.InterpolateKeys(distanceFromBorder, (-BlendDistance, 0), (BlendDistance, 1));
        return (GetRegion(next - 1), GetRegion(next), progress);
    }
}
