using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Toybox.Toys.Toy;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Map of the regions along the railway line. Each section of the line also has two landmarks, with characters and objects around them.
/// </summary>
static class RegionMap
{
    static readonly Colour rock = Palette.Lagoon.Mix(Palette.Plum, .5f);
    static readonly Colour soil = Palette.Straw.Mix(Palette.Cocoa, .2f);
    static readonly Colour paving = Palette.Straw.Mix(Palette.Milk, .4f);

    // The objects of a region are created lazily, when the region comes near.
    static readonly LandRegion meadows = new()
    {
        HillObjects = () => [Tree(), Poplar()],
        GroundCover = () => [Daisy(), Grass(), Daisy()],
    };

    static readonly LandRegion village = new()
    {
        HillObjects = () => [Tree(), CreateCottage(Palette.Poppy), Poplar(), CreateCottage(Palette.Ocean)],
        GroundCover = () => [Tulip(Palette.Blossom), Grass(), Tulip(Palette.Blossom)],
        Ambience = SFX.tsg_ambience_scene01_loop,
    };

    static readonly LandRegion farm = new()
    {
        HillObjects = () => [HayRoll(), Poplar(), Tree()],
        GroundCover = () => [Flower(Palette.Honey), Grass(), Flower(Palette.Honey)],
    };

    static readonly LandRegion fields = new()
    {
        // The hills behind the track are green, because a yellow train would not stand out against yellow.
        Hills = [Palette.Honey.Mix(Palette.Carrot, .2f), Palette.Lime.Mix(Palette.Leaf, .25f), Palette.Lagoon],
        HillObjects = () => [HayRoll(), Poplar(), HayRoll()],
        GroundCover = () => [Flower(Palette.Poppy), Grass(Palette.Honey.Mix(Palette.Carrot, .4f)), Flower(Palette.Poppy)],
    };

    static readonly LandRegion tulips = new()
    {
        Hills = [Palette.Blossom.Mix(Palette.Poppy, .15f), Palette.Plum.Mix(Palette.Milk, .3f), Palette.Lagoon],
        HillObjects = () => [Poplar()],
        GroundCover = () => [Tulip(Palette.Plum), Tulip(Palette.Blossom), Tulip(Palette.Plum)],
    };

    static readonly LandRegion forest = new()
    {
        Ground = (Palette.Leaf.Mix(Palette.Lime, .5f), Palette.Leaf.Mix(Palette.Lime, .3f)),
        Hills = [Palette.Leaf, Palette.Pine.Mix(Palette.Leaf, .5f), Palette.Lagoon.Mix(Palette.Pine, .3f)],
        HillObjects = () => [Fir(), Fir(rings: 5)],
        GroundCover = () => [Mushroom(), Grass(Palette.Pine), Mushroom()],
    };

    static readonly LandRegion autumn = forest with
    {
        Ground = (Palette.Lime.Mix(Palette.Honey, .25f), Palette.Lime.Mix(Palette.Carrot, .25f)),
        Hills = [Palette.Carrot.Mix(Palette.Honey, .3f), Palette.Carrot.Mix(Palette.Berry, .35f), Palette.Lagoon],
        HillObjects = () => [AutumnTree(), Fir()],
    };

    static readonly LandRegion foothills = new()
    {
        Ground = (Palette.Lime.Mix(Palette.Leaf, .25f), Palette.Lime.Mix(Palette.Leaf, .42f)),
        Hills = [Palette.Leaf.Mix(Palette.Lime, .3f), Palette.Leaf.Mix(Palette.Lagoon, .5f), rock.Mix(Palette.Sky, .4f)],
        HillObjects = () => [Fir()],
        GroundCover = () => [Bluebell(), Grass(), Stone()],
    };

    static readonly LandRegion snow = foothills with
    {
        Ground = (Backdrops.Snow(0), Backdrops.Snow(1.4f)),
        Hills = [Backdrops.Snow(1), Palette.Sky.Mix(Palette.Milk, .45f), rock.Mix(Palette.Sky, .4f)],
        HillObjects = () => [SnowFir()],
        GroundCover = () => [SnowMound(), Stone(), SnowMound()],
    };

    static readonly LandRegion town = new()
    {
        Ground = (paving, paving.Mix(Palette.Carrot, .08f)),
        HillObjects = () => [TownHouse(), TownHouse(Palette.Sky, Palette.Ocean), Poplar(), TownHouse(Palette.Honey, Palette.Berry)],
        GroundCover = () => [FlowerTub()],
        Ambience = SFX.tsg_ambience_scene03_loop,
    };

    static readonly LandRegion coast = new()
    {
        Ground = (Backdrops.Sand(0), Backdrops.Sand(1)),
        HillHeight = -.3f,
        HillObjects = () => [],
        GroundCover = () => [Starfish(Palette.Poppy), Shell(), SeaShell()],
        Ambience = SFX.tsg_ambience_beach_loop,
    };

    static readonly LandRegion mud = new()
    {
        Ground = (soil, soil.Mix(Palette.Cocoa, .15f)),
        HillObjects = () => [Tree(), HayRoll()],
        GroundCover = () => [Grass(Palette.Lime), Stone(), Grass()],
    };

    static readonly LandRegion downs = new()
    {
        Hills = [Palette.Lime.Mix(Palette.Leaf, .2f), Palette.Leaf.Mix(Palette.Lime, .25f), Palette.Lagoon.Mix(Palette.Leaf, .3f)],
        HillObjects = () => [WindTurbine.Toy, Poplar()],
        GroundCover = () => [Lavender(), Grass(), Lavender()],
    };

    static readonly LandRegion funfair = new()
    {
        Ground = (Palette.Milk.Mix(Palette.Straw, .3f), Palette.Milk.Mix(Palette.Blossom, .3f)),
        HillObjects = () => [Tent(Palette.Poppy, Palette.Milk), CherryTree()],
        GroundCover = () => [Tulip(Palette.Plum), Grass(), Tulip(Palette.Plum)],
        Ambience = SFX.tsg_ambience_scene03_loop,
    };

    // Region of each section of the railway line, with the objects on its left and right side. The first object of each side is the
    // landmark, and the others stand around it.
    static readonly (LandRegion Region, Func<Toy[]> Left, Func<Toy[]> Right)[] sections =
    [
        (meadows,
            Left: () => [Tree(), Person(Characters.Farmer), Animal("sheep"), Animal("lamb")],
            Right: () => [Rainbow(), Animal("cow"), Animal("calf")]),
        (meadows,
            Left: () => [CherryTree(), Person(Characters.Beekeeper), Hive()],
            Right: () => [AppleTree(), FruitCrate(), Person(Characters.Gardener)]),
        (village,
            Left: () => [CreateCottage(Palette.Ocean), Person(Characters.Grandfather), Animal("cat")],
            Right: () => [School(), Person(Characters.Teacher), Football()]),
        (village,
            Left: () => [Crane(), Person(Characters.Builder)],
            Right: () => [CreateCottage(Palette.Carrot), Dumper()]),
        (village,
            Left: () => [Garage(), Person(Characters.Worker)],
            Right: () => [CreateCottage(Palette.Berry), Animal("rabbit")]),
        (farm,
            Left: () => [Windmill(), Animal("goat"), Animal("goose")],
            Right: () => [Barn(), Person(Characters.Farmer), Tractor(Palette.Leaf, Palette.Honey)]),
        (farm,
            Left: () => [AppleTree(), Animal("horse"), Animal("foal")],
            Right: () => [Barn(Palette.Lagoon, Palette.Milk, Palette.Poppy), Animal("donkey")]),
        (farm,
            Left: () => [Tree(), Animal("llama"), Animal("lamb")],
            Right: () => [CreateCottage(Palette.Carrot), Hive(), Animal("dog")]),
        (fields,
            Left: () => [Windmill(), Person(Characters.Tobrin), HayRoll()],
            Right: () => [Barn(), Tractor(Palette.Poppy, Palette.Milk), Animal("donkey")]),
        (fields,
            Left: () => [Sunflower(), Animal("bee"), Sunflower(height: 2.4f)],
            Right: () => [CreateCottage(Palette.Poppy), Sunflower(), Animal("ladybird")]),
        (tulips,
            Left: () => [Windmill(Palette.Sky.Mix(Palette.Milk, .3f), Palette.Ocean, Palette.Milk), Person(Characters.Painter), Easel()],
            Right: () => [Windmill(Palette.Honey.Mix(Palette.Milk, .4f)), Bicycle(), Animal("rabbit")]),
        (village,
            Left: () => [Bakery(), Person(Characters.Baker)],
            Right: () => [PostOffice(), Bicycle(), Person(Characters.Postie)]),
        (village,
            Left: () => [AppleTree(), Bench(), Animal("squirrel")],
            Right: () => [CherryTree(), IceCreamVan()]),
        (meadows,
            Left: () => [Swings(), Person(Characters.Tom), Person(Characters.Noor)],
            Right: () => [Slide(), SeeSaw(), Animal("puppy")]),
        (forest,
            Left: () => [Fir(rings: 5), Animal("deer"), Animal("fawn")],
            Right: () => [Fir(rings: 5), Animal("bear"), Animal("fox")]),
        (autumn,
            Left: () => [TreeHouse(Palette.Carrot), Person(Characters.Ranger), Animal("moose")],
            Right: () => [Tent(Palette.Lagoon, Palette.Milk), Campfire(), Person(Characters.Camper)]),
        (foothills,
            Left: () => [Mountain(rock), Animal("goat")],
            Right: () => [CreateCottage(Palette.Poppy), Animal("cow")]),
        (snow,
            Left: () => [Igloo(), Animal("polar bear cub"), Animal("penguin")],
            Right: () => [Snowman(), Person(Characters.WinterChild), Sledge()]),
        (foothills,
            Left: () => [Waterfall(), Animal("beaver"), Person(Characters.Fisher)],
            Right: () => [Pond(width: 9, depth: 4), Animal("goose"), Animal("frog")]),
        (town,
            Left: () => [FireStation(), FireEngine(), Person(Characters.Firefighter)],
            Right: () => [Hospital(), Taxi(), Person(Characters.Doctor)]),
        (town,
            Left: () => [TownHouse(Palette.Blossom, Palette.Poppy), Person(Characters.Postie)],
            Right: () => [TownHouse(Palette.Sky, Palette.Ocean), Animal("black cat")]),
        (town,
            Left: () => [PoliceStation(), PoliceCar(), Person(Characters.PoliceOfficer)],
            Right: () => [AirportTower(), Person(Characters.Pilot), Helicopter()]),
        (coast,
            Left: () => [BeachHut(), Parasol(), Person(Characters.Lifeguard)],
            Right: () => [Palm(), SandCastle(), Person(Characters.PoolChild)]),
        (coast,
            Left: () => [PirateShip(), Person(Characters.Pirate), TreasureChest()],
            Right: () => [Lighthouse(), Person(Characters.Captain), Animal("seal")]),
        (meadows,
            Left: () => [Palm(), CamperVan(), DeckChair()],
            Right: () => [FillingStation(), Person(Characters.Mechanic), Car()]),
        (mud,
            Left: () => [Barn(Palette.Blossom, Palette.Milk, Palette.Berry), Animal("pig"), Animal("piglet")],
            Right: () => [AppleTree(), Animal("hippo"), Animal("duck")]),
        (mud,
            Left: () => [Tree(), Animal("pig"), Animal("piglet")],
            Right: () => [Poplar(), Person(Characters.Otto), Animal("frog")]),
        (mud,
            Left: () => [Digger(), Person(Characters.Builder), TrafficCone()],
            Right: () => [Dune(width: 6, soil), Dumper(), Animal("mole")]),
        (downs,
            Left: () => [WindTurbine.Toy, Animal("sheep")],
            Right: () => [WindTurbine.Toy, Animal("lamb")]),
        (downs,
            Left: () => [WindTurbine.Toy, Animal("sheep"), Animal("lamb")],
            Right: () => [WindTurbine.Toy, Person(Characters.Niva), PicnicTable()]),
        (funfair,
            Left: () => [Carousel(), Person(Characters.Clown), Balloons()],
            Right: () => [FerrisWheel(), Person(Characters.PartyChild), Animal("unicorn")]),
        (meadows,
            Left: () => [Castle(), Animal("pony"), Person(Characters.Mei)],
            Right: () => [Barn(Palette.Honey, Palette.Milk, Palette.Poppy), Animal("horse"), Animal("foal")]),
    ];

    public static LandRegion GetRegion(int section) => sections[Railway.WrapSectionIndex(section)].Region;

    /// <summary>
    /// Creates the objects on one side of a section of the railway line. The first object is the landmark, and the others stand around it.
    /// </summary>
    /// <param name="side">-1 for the left side, 1 for the right side.</param>
    public static Toy[] CreateLandmarks(int section, int side) => side < 0 ? sections[section].Left() : sections[section].Right();

    /// <summary>
    /// Returns the regions to the left and right of the border nearest to an x coordinate, with the progress of the blend from the first to
    /// the second, from 0 to 1.
    /// </summary>
    public static (LandRegion From, LandRegion To, float Progress) GetRegionBlend(float x)
    {
        const float BlendDistance = 14;
        int next = (int)MathF.Round(x / Railway.SectionLength);
        float distanceFromBorder = x - next * Railway.SectionLength;
        float progress = Curves.InterpolateKeys(distanceFromBorder, (-BlendDistance, 0), (BlendDistance, 1));
        return (GetRegion(next - 1), GetRegion(next), progress);
    }

    static Toy CreateCottage(Colour roof) => House(Palette.Milk, roof, Palette.Honey);
}
