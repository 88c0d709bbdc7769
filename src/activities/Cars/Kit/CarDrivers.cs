using static Mobbi.Cars.CarSelector;

namespace Mobbi.Cars;

/// <summary>Appearances of the drivers, who are also the customers of the workshop.</summary>
static class CarDrivers
{
    public static readonly IReadOnlyDictionary<DriverType, Appearance> All = new Dictionary<DriverType, Appearance>
    {
        [DriverType.HipsterDad] = new()
        {
            Girth = 1.04f, Skin = Skin.Olive, Hair = Hair.TopKnot, HairColour = HairColour.Dark, Beard = FaceAccessory.Beard,
            Glasses = Palette.Cocoa, Cloth = Palette.Carrot, ShortSleeves = true, Neckwear = Neckwear.Garland,
            NeckwearColour = Palette.Blossom, Trousers = Palette.Lagoon, Shoes = Palette.Milk, Face = Face.Happy,
        },
        [DriverType.YellowJacketKid] = new()
        {
            Age = Age.Child, Skin = Skin.Cocoa, Hair = Hair.Puffs, HairColour = HairColour.Black, Garment = Garment.Jacket,
            Cloth = Palette.Honey, Trousers = Palette.Ocean, Shoes = Palette.Poppy, Face = Face.Excited,
        },
        [DriverType.BlueJacketMan] = new()
        {
            Skin = Skin.Chestnut, Hair = Hair.FlatTop, HairColour = HairColour.Black, Garment = Garment.Jacket, Cloth = Palette.Ocean,
            Trim = Palette.Milk, Trousers = Palette.Straw, Shoes = Palette.Cocoa, Face = Face.Cool,
        },
        [DriverType.GroovyGranny] = new()
        {
            Age = Age.Old, Skin = Skin.Ivory, Hair = Hair.Curly, HairColour = Palette.Plum.Mix(Palette.Milk, .45f), Glasses = Palette.Poppy,
            Garment = Garment.Dress, Cloth = Palette.Lagoon, Trim = Palette.Honey, Badge = Badge.Flower, BareLegs = true,
            Neckwear = Neckwear.Kerchief, NeckwearColour = Palette.Honey, Shoes = Palette.Plum, Face = Face.Pleased,
        },
        [DriverType.WhitePug] = new()
        {
            Age = Age.Child, Animal = "pug", Garment = Garment.Jacket, Cloth = Palette.Milk, Neckwear = Neckwear.Scarf,
            NeckwearColour = Palette.Poppy,
        },
        [DriverType.RedRacer] = Characters.RacingDriver with { Name = "Red racer" },
        [DriverType.BlueRacer] = new()
        {
            Skin = Skin.Caramel, Hair = Hair.Short, HairColour = HairColour.Black, Hat = Hat.Racing, HatColour = Palette.Ocean,
            Garment = Garment.Overall, Cloth = Palette.Ocean, Trim = Palette.Milk, Trousers = Palette.Ocean, Gloves = Palette.Milk,
            Badge = Badge.Star, Shoes = Palette.Milk, Face = Face.Confident,
        },
    };
}
