using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Toybox.Toys.Toy;

namespace Mobbi.TrainSetGo;

/// <summary>Regions along the railway line, such as a village or a forest, with their colours, plants and ambience.</summary>
static class LandRegions
{
    public static readonly Colour Rock = Palette.Lagoon.Mix(Palette.Plum, .5f);
    public static readonly Colour Soil = Palette.Straw.Mix(Palette.Cocoa, .2f);
    static readonly Colour paving = Palette.Straw.Mix(Palette.Milk, .4f);

    // The objects of a region are created lazily, when the region comes near.
    public static readonly LandRegion Meadows = new()
    {
        HillObjects = () => [Tree(), Poplar()],
        GroundCover = () => [Daisy(), Grass(), Daisy()],
    };

    public static readonly LandRegion Village = new()
    {
        HillObjects = () => [Tree(), CreateCottage(Palette.Poppy), Poplar(), CreateCottage(Palette.Ocean)],
        GroundCover = () => [Tulip(Palette.Blossom), Grass(), Tulip(Palette.Blossom)],
        Ambience = SFX.tsg_ambience_scene01_loop,
    };

    public static readonly LandRegion Farm = new()
    {
        HillObjects = () => [HayRoll(), Poplar(), Tree()],
        GroundCover = () => [Flower(Palette.Honey), Grass(), Flower(Palette.Honey)],
    };

    public static readonly LandRegion Fields = new()
    {
        // The hills behind the track are green, because a yellow train would not stand out against yellow.
        Hills = [Palette.Honey.Mix(Palette.Carrot, .2f), Palette.Lime.Mix(Palette.Leaf, .25f), Palette.Lagoon],
        HillObjects = () => [HayRoll(), Poplar(), HayRoll()],
        GroundCover = () => [Flower(Palette.Poppy), Grass(Palette.Honey.Mix(Palette.Carrot, .4f)), Flower(Palette.Poppy)],
    };

    public static readonly LandRegion Tulips = new()
    {
        Hills = [Palette.Blossom.Mix(Palette.Poppy, .15f), Palette.Plum.Mix(Palette.Milk, .3f), Palette.Lagoon],
        HillObjects = () => [Poplar()],
        GroundCover = () => [Tulip(Palette.Plum), Tulip(Palette.Blossom), Tulip(Palette.Plum)],
    };

    public static readonly LandRegion Forest = new()
    {
        Ground = (Palette.Leaf.Mix(Palette.Lime, .5f), Palette.Leaf.Mix(Palette.Lime, .3f)),
        Hills = [Palette.Leaf, Palette.Pine.Mix(Palette.Leaf, .5f), Palette.Lagoon.Mix(Palette.Pine, .3f)],
        HillObjects = () => [Fir(), Fir(rings: 5)],
        GroundCover = () => [Mushroom(), Grass(Palette.Pine), Mushroom()],
    };

    public static readonly LandRegion Autumn = Forest with
    {
        Ground = (Palette.Lime.Mix(Palette.Honey, .25f), Palette.Lime.Mix(Palette.Carrot, .25f)),
        Hills = [Palette.Carrot.Mix(Palette.Honey, .3f), Palette.Carrot.Mix(Palette.Berry, .35f), Palette.Lagoon],
        HillObjects = () => [AutumnTree(), Fir()],
    };

    public static readonly LandRegion Foothills = new()
    {
        Ground = (Palette.Lime.Mix(Palette.Leaf, .25f), Palette.Lime.Mix(Palette.Leaf, .42f)),
        Hills = [Palette.Leaf.Mix(Palette.Lime, .3f), Palette.Leaf.Mix(Palette.Lagoon, .5f), Rock.Mix(Palette.Sky, .4f)],
        HillObjects = () => [Fir()],
        GroundCover = () => [Bluebell(), Grass(), Stone()],
    };

    public static readonly LandRegion Snow = Foothills with
    {
        Ground = (GroundColours.MixSnow(0), GroundColours.MixSnow(1.4f)),
        Hills = [GroundColours.MixSnow(1), Palette.Sky.Mix(Palette.Milk, .45f), Rock.Mix(Palette.Sky, .4f)],
        HillObjects = () => [SnowFir()],
        GroundCover = () => [SnowMound(), Stone(), SnowMound()],
    };

    public static readonly LandRegion Town = new()
    {
        Ground = (paving, paving.Mix(Palette.Carrot, .08f)),
        HillObjects = () => [TownHouse(), TownHouse(Palette.Sky, Palette.Ocean), Poplar(), TownHouse(Palette.Honey, Palette.Berry)],
        GroundCover = () => [FlowerTub()],
        Ambience = SFX.tsg_ambience_scene03_loop,
    };

    public static readonly LandRegion Coast = new()
    {
        Ground = (GroundColours.MixSand(0), GroundColours.MixSand(1)),
        HillHeight = -.3f,
        HillObjects = () => [],
        GroundCover = () => [Starfish(Palette.Poppy), Shell(), SeaShell()],
        Ambience = SFX.tsg_ambience_beach_loop,
    };

    public static readonly LandRegion Mud = new()
    {
        Ground = (Soil, Soil.Mix(Palette.Cocoa, .15f)),
        HillObjects = () => [Tree(), HayRoll()],
        GroundCover = () => [Grass(Palette.Lime), Stone(), Grass()],
    };

    public static readonly LandRegion Downs = new()
    {
        Hills = [Palette.Lime.Mix(Palette.Leaf, .2f), Palette.Leaf.Mix(Palette.Lime, .25f), Palette.Lagoon.Mix(Palette.Leaf, .3f)],
        HillObjects = () => [WindTurbine.Toy, Poplar()],
        GroundCover = () => [Lavender(), Grass(), Lavender()],
    };

    public static readonly LandRegion Funfair = new()
    {
        Ground = (Palette.Milk.Mix(Palette.Straw, .3f), Palette.Milk.Mix(Palette.Blossom, .3f)),
        HillObjects = () => [Tent(Palette.Poppy, Palette.Milk), CherryTree()],
        GroundCover = () => [Tulip(Palette.Plum), Grass(), Tulip(Palette.Plum)],
        Ambience = SFX.tsg_ambience_scene03_loop,
    };

    /// <summary>Creates a white cottage with a coloured roof.</summary>
    public static Toy CreateCottage(Colour roof) => House(Palette.Milk, roof, Palette.Honey);
}
