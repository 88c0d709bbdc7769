namespace Toybox.Toys;

// Factory methods for ice cream and sweets.
public partial record Toy
{
    /// <summary>Returns an ice cream cone.</summary>
    /// <param name="scoops">Colours of the scoops, from the bottom up. If empty, the cone has two scoops.</param>
    public static Toy IceCream(params Colour[] scoops) =>
        GetOrBuildStatic(string.Join(' ', scoops), "Ice cream",
            mesh => IceCreamConeModel.Draw(mesh, scoops.Length > 0 ? scoops : [Palette.Blossom, Palette.Milk]));

    /// <summary>Returns an ice cream cone that stands on its tip. Scoops can be placed on top.</summary>
    public static Toy Cone() =>
        GetOrBuild(() =>
            CreateStaticToy("Cone", IceCreamConeModel.DrawCone)
                .WithSockets(CreateHoldSocket("Top", IceCreamConeModel.ScoopY)));

    public static Toy Scoop(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Scoop", mesh => IceCreamConeModel.DrawScoop(mesh, colour ?? Palette.Blossom))
                .WithSockets(CreateHoldSocket("Top", IceCreamConeModel.ScoopSpacing)));

    public static Toy IceLolly(Colour? top = null, Colour? bottom = null, int bites = 0) =>
        GetOrBuild((top, bottom, bites), () =>
            FromModel("Ice lolly", IceLollyModel.Create(top ?? Palette.Carrot, bottom ?? Palette.Honey, bites), size: .28f));

    public static Toy Sundae(Colour? firstScoop = null, Colour? secondScoop = null) =>
        GetOrBuildStatic((firstScoop, secondScoop), "Sundae",
            mesh => SundaeModel.Draw(mesh, firstScoop ?? Palette.Honey.Mix(Palette.Milk, .3f), secondScoop ?? Palette.Lime), size: .34f);

    public static Toy Lollipop(Colour? colour = null, Colour? spiral = null) =>
        GetOrBuildStatic((colour, spiral), "Lollipop",
            mesh => LollipopModel.Draw(mesh, colour ?? Palette.Poppy, spiral ?? Palette.Honey), size: .28f);

    public static Toy Sweet(Colour? paper = null) =>
        GetOrBuildStatic(paper, "Sweet", mesh => SweetModel.Draw(mesh, paper ?? Palette.Plum), size: .2f);

    public static Toy Chocolate(Colour? paper = null, int bites = 0) =>
        GetOrBuild((paper, bites), () => FromModel("Chocolate", ChocolateBarModel.Create(paper ?? Palette.Poppy, bites), size: .27f));

    public static Toy CandyFloss(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Candy floss", mesh => CandyFlossModel.Draw(mesh, colour ?? Palette.Blossom), size: .36f);

    public static Toy Popcorn(Colour? stripes = null) =>
        GetOrBuildStatic(stripes, "Popcorn", mesh => PopcornModel.Draw(mesh, stripes ?? Palette.Poppy), size: .36f);
}
