namespace Toybox.Toys;

// Decorations and presents for birthdays and other celebrations.
public partial class Toy
{
    // Balloons. Their origin is the end of the string, where a hand holds it. The animator parameters "FillAmount" and "BendAmount" inflate
    // and bend them.

    public static Toy Balloon(Colour? colour = null) =>
        GetOrBuild(colour, () => BalloonModel.Create("Balloon", colour ?? Palette.Poppy, BalloonShapes.DrawRound));

    public static Toy LongBalloon(Colour? colour = null) =>
        GetOrBuild(colour, () => BalloonModel.Create("Long balloon", colour ?? Palette.Lime, BalloonShapes.DrawLong));

    public static Toy HeartBalloon(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            BalloonModel.Create("Heart balloon", colour ?? Palette.Blossom,
                mesh => BalloonShapes.DrawFoil(mesh, Symbols.CreateHeart)));

    public static Toy StarBalloon(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            BalloonModel.Create("Star balloon", colour ?? Palette.Honey,
                mesh => BalloonShapes.DrawFoil(mesh, (mesh, radius) => Symbols.CreateStar(mesh, radius))));

    public static Toy NumberBalloon(int number = 3, Colour? colour = null) => GetOrBuild((number, colour), () =>
        BalloonModel.Create("Number balloon", colour ?? Palette.Sky, mesh => BalloonShapes.DrawNumber(mesh, number)));

    public static Toy BalloonDog(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Balloon dog", mesh => BalloonDogModel.Draw(mesh, colour ?? Palette.Sky));

    public static Toy Balloons(params Colour[] colours) =>
        GetOrBuildStatic(string.Join(' ', colours), "Balloons",
            mesh => BalloonBunchModel.Draw(mesh, OrPartyColours(colours)));

    // Presents

    /// <summary>Returns a present whose lid jumps off when it opens.</summary>
    public static Toy Present(Colour? paper = null, Colour? ribbon = null, float width = 1.1f, float height = .9f) =>
        GetOrBuild((paper, ribbon, width, height), () =>
            new PresentModel(paper ?? Palette.Ocean, ribbon ?? Palette.Honey, width, height).Create());

    public static Toy GiftBag(Colour? paper = null, Colour? ribbon = null) =>
        GetOrBuildStatic((paper, ribbon), "Gift bag", mesh => GiftBagModel.Draw(mesh, paper ?? Palette.Plum, ribbon ?? Palette.Honey));

    // Decorations that hang between two walls. Their origin is in the middle.

    public static Toy Bunting(float width = 5, params Colour[] colours) =>
        GetOrBuildStatic((width, string.Join(' ', colours)), "Bunting",
            mesh => Garlands.DrawBunting(mesh, width, OrPartyColours(colours)));

    public static Toy PaperChain(float width = 4, params Colour[] colours) =>
        GetOrBuildStatic((width, string.Join(' ', colours)), "Paper chain",
            mesh => Garlands.DrawPaperChain(mesh, width, OrPartyColours(colours)));

    static Colour[] OrPartyColours(Colour[] colours) => colours.Length > 0 ? colours : ColourSequences.Party;

    /// <summary>Returns a string of fairy lights that glow in the dark.</summary>
    public static Toy FairyLights(float width = 6) => GetOrBuild(width, () =>
    {
        var bulbs = Garlands.CreateSaggingLine(width, relativeSag: .1f, (int)(width * 1.4f) + 1);
        var toy =
            CreateStaticToy("Fairy lights", mesh => mesh.AddFairyLights(bulbs, Palette.Honey, Palette.Blossom, Palette.Sky, Palette.Lime));
        return toy.WithLamps([.. bulbs.Select(bulb => (bulb - new Vector3(0, .17f, .3f), .6f))]);
    });

    /// <summary>Returns a rotating disco ball that hangs down from its origin.</summary>
    public static Toy DiscoBall(Colour? colour = null) =>
        GetOrBuild(colour, () => DiscoBallModel.Create(colour ?? Palette.Sky));

    /// <summary>Returns a paper lantern that hangs down from its origin.</summary>
    public static Toy PaperLantern(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Paper lantern", mesh => PaperLanternModel.Draw(mesh, colour ?? Palette.Poppy))
            .WithLamps((new(0, -.95f, -.7f), 1.3f)));

    // Party hats, blowers and kites

    public static Toy PartyHat(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuildStatic((colour, secondColour), "Party hat",
            mesh => PartyHatModel.Draw(mesh, colour ?? Palette.Poppy, secondColour ?? Palette.Honey));

    /// <summary>Returns a party blower that unrolls while the animator parameter "IsWorking" is set.</summary>
    public static Toy PartyBlower(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuild((colour, secondColour), () => new PartyBlowerModel(colour ?? Palette.Ocean, secondColour ?? Palette.Honey).Create());

    /// <summary>Returns a party popper that fires confetti while the animator parameter "IsWorking" is set.</summary>
    public static Toy PartyPopper(Colour? colour = null) =>
        GetOrBuild(colour, () => PartyPopperModel.Create(colour ?? Palette.Plum));

    /// <summary>Returns a kite on a line. Its origin is the end of the line, where a hand holds it.</summary>
    public static Toy Kite(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuild((colour, secondColour), () => new KiteModel(colour ?? Palette.Poppy, secondColour ?? Palette.Honey).Create());

    // Seasonal decorations

    public static Toy PaintedEgg(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuildStatic((colour, secondColour), "Painted egg",
            mesh => PaintedEggModel.Draw(mesh, colour ?? Palette.Plum, secondColour ?? Palette.Honey));

    public static Toy PumpkinLantern() =>
        GetOrBuild(() => FromModel("Pumpkin lantern", PumpkinLanternModel.Create()).WithLamps((new(0, .6f, -1.3f), 1.1f)));

    public static Toy FestiveTree() =>
        GetOrBuild(() => CreateStaticToy("Festive tree", FestiveTreeModel.Draw).WithLamps((new(0, 2.2f, -1.6f), 2)));

    /// <summary>Returns a bauble that hangs down from its origin.</summary>
    public static Toy Bauble(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Bauble", mesh => BaubleModel.Draw(mesh, colour ?? Palette.Poppy));

    /// <summary>Returns a stocking that hangs down from its origin.</summary>
    public static Toy Stocking(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Stocking", mesh => StockingModel.Draw(mesh, colour ?? Palette.Poppy));

    public static Toy CandyCane(Colour? stripe = null) =>
        GetOrBuildStatic(stripe, "Candy cane", mesh => CandyCaneModel.Draw(mesh, stripe ?? Palette.Poppy));

    public static Toy SnowGlobe(Colour? foot = null) => GetOrBuild(foot, () =>
    {
        var collider = CollisionShape.Sphere(.65f, new(0, .68f, 0));
        var toy = CreateStaticToy("Snow globe", mesh => SnowGlobeModel.DrawBaseAndContents(mesh, foot ?? Palette.Ocean), collider);
        var globe = new Toy
        {
            Name = "Globe",
            Model = Model.Create(SnowGlobeModel.DrawGlass),
            Colour = Palette.Sky.Mix(Palette.Milk, .6f),
            Role = RenderRole.Transparent,
            Opacity = .28f,
            CollisionShapes = [],
        };
        return toy.WithPieces([new(globe)]);
    });
}
