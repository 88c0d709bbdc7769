using static Mobbi.Cars.CarSelector;

namespace Mobbi.Cars;

/// <summary>Appearances of the car drivers, who are also the workshop's customers.</summary>
static class CarDrivers
{
    public static readonly IReadOnlyDictionary<DriverType, Appearance> All = new Dictionary<DriverType, Appearance>
    {
        [DriverType.HipsterDad] = new()
        {
            Girth = 1.04f, SkinColour = Skin.Olive, Face = Face.Happy,
            Hair = Hair.TopKnot, HairColour = HairColour.Dark, Beard = FaceAccessory.Beard, GlassesColour = Palette.Cocoa,
            ClothColour = Palette.Carrot, HasShortSleeves = true, Neckwear = Neckwear.Garland, NeckwearColour = Palette.Blossom,
            TrouserColour = Palette.Lagoon, ShoeColour = Palette.Milk,
        },
        [DriverType.YellowJacketKid] = new()
        {
            Age = Age.Child, SkinColour = Skin.Cocoa, Face = Face.Excited,
            Hair = Hair.Puffs, HairColour = HairColour.Black,
            Garment = Garment.Jacket, ClothColour = Palette.Honey, TrouserColour = Palette.Ocean, ShoeColour = Palette.Poppy,
        },
        [DriverType.BlueJacketMan] = new()
        {
            SkinColour = Skin.Chestnut, Face = Face.Confident,
            Hair = Hair.FlatTop, HairColour = HairColour.Black,
            Garment = Garment.Jacket, ClothColour = Palette.Ocean, TrimColour = Palette.Milk,
            TrouserColour = Palette.Straw, ShoeColour = Palette.Cocoa,
        },
        [DriverType.GroovyGranny] = new()
        {
            Age = Age.Old, SkinColour = Skin.Ivory, Face = Face.Pleased,
            Hair = Hair.Curly, HairColour = Palette.Plum.Mix(Palette.Milk, .45f), GlassesColour = Palette.Poppy,
            Garment = Garment.Dress, ClothColour = Palette.Lagoon, TrimColour = Palette.Honey, Badge = Badge.Flower,
            Neckwear = Neckwear.Kerchief, NeckwearColour = Palette.Honey, HasBareLegs = true, ShoeColour = Palette.Plum,
        },
        [DriverType.WhitePug] = new()
        {
            Age = Age.Child, AnimalSpecies = "pug",
            Garment = Garment.Jacket, ClothColour = Palette.Milk, Neckwear = Neckwear.Scarf, NeckwearColour = Palette.Poppy,
        },
        [DriverType.RedRacer] = Characters.RacingDriver with { Name = "Red racer" },
        [DriverType.BlueRacer] = new()
        {
            SkinColour = Skin.Caramel, Face = Face.Confident,
            Hair = Hair.Short, HairColour = HairColour.Black, Hat = FullHelmets.Racing, HatColour = Palette.Ocean,
            Garment = Garment.Overall, ClothColour = Palette.Ocean, TrimColour = Palette.Milk, Badge = Badge.Star,
            TrouserColour = Palette.Ocean, GloveColour = Palette.Milk, ShoeColour = Palette.Milk,
        },
    };
}
