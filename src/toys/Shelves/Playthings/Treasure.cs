namespace Toybox.Toys;

// Factory methods for treasure and prizes.
public partial record Toy
{
    /// <summary>Returns a treasure chest that opens.</summary>
    public static Toy TreasureChest(Colour? colour = null) =>
        GetOrBuild(colour, () => new TreasureChestModel(colour ?? Palette.Cocoa.Mix(Palette.Carrot, .3f)).Create());

    public static Toy Coin(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Coin", mesh => CoinModel.Draw(mesh, colour ?? Palette.Honey));

    public static Toy Gem(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Gem", mesh => GemModel.Draw(mesh, colour ?? Palette.Poppy));

    public static Toy Key(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Key", mesh => KeyModel.Draw(mesh, colour ?? Palette.Honey));

    /// <summary>Returns a padlock that opens.</summary>
    public static Toy Padlock(Colour? colour = null) =>
        GetOrBuild(colour, () => PadlockModel.Create(colour ?? Palette.Carrot));

    public static Toy Crown(Colour? cloth = null) =>
        GetOrBuildStatic(cloth, "Crown", mesh => CrownModel.Draw(mesh, cloth ?? Palette.Berry));

    public static Toy TreasureMap() =>
        GetOrBuildStatic("Treasure map", TreasureMapModel.Draw);

    public static Toy Compass(Colour? colour = null) =>
        GetOrBuild(colour, () => CompassModel.Create(colour ?? Palette.Honey));

    public static Toy Telescope(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Telescope", mesh => TelescopeModel.Draw(mesh, colour ?? Palette.Ocean));

    public static Toy Trophy(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Trophy", mesh => TrophyModel.Draw(mesh, colour ?? Palette.Honey));

    /// <summary>Returns a medal for first, second or third place.</summary>
    public static Toy Medal(int place = 1, Colour? ribbon = null) =>
        GetOrBuild((place, ribbon), () =>
        {
            var gold = Palette.Honey;
            var silver = Palette.Milk.Mix(Palette.Night, .25f);
            var bronze = Palette.Carrot.Mix(Palette.Cocoa, .3f);
            var metal = place switch { 1 => gold, 2 => silver, _ => bronze };
            char digit = (char)('0' + place);
            return CreateStaticToy("Medal", mesh => MedalModel.Draw(mesh, metal, ribbon ?? Palette.Poppy, digit));
        });

    public static Toy Rosette(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Rosette", mesh => RosetteModel.Draw(mesh, colour ?? Palette.Ocean));

    public static Toy GoldStar(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Gold star", mesh => PuffySymbols.DrawStar(mesh, colour ?? Palette.Honey));

    public static Toy Heart(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Heart", mesh => PuffySymbols.DrawHeart(mesh, colour ?? Palette.Poppy));

    /// <summary>Returns a fluttering flag with three stripes.</summary>
    /// <param name="isUpright">Whether the stripes are vertical.</param>
    public static Toy Flag(Colour? firstStripe = null, Colour? secondStripe = null, Colour? thirdStripe = null, bool isUpright = false) =>
        GetOrBuild((firstStripe, secondStripe, thirdStripe, isUpright), () =>
        {
            Colour[] colours = [firstStripe ?? Palette.Poppy, secondStripe ?? Palette.Milk, thirdStripe ?? Palette.Ocean];
            return isUpright ? FlagModel.CreateWithUprightStripes(colours) : FlagModel.CreateWithLevelStripes(colours);
        });
}
