namespace Toybox.Toys;

// Decorations and presents for birthdays and other celebrations.
public partial class Toy
{
    // Balloons. Their origin is the end of the string, where a hand holds it. The animator parameters "FillAmount" and "BendAmount" inflate
    // and bend them.

    public static Toy Balloon(Colour? colour = null) =>
        GetOrBuild(colour, () => Parties.CreateBalloon("Balloon", colour ?? Palette.Poppy, Parties.DrawRoundBalloon));

    public static Toy LongBalloon(Colour? colour = null) =>
        GetOrBuild(colour, () => Parties.CreateBalloon("Long balloon", colour ?? Palette.Lime, Parties.DrawLongBalloon));

    public static Toy HeartBalloon(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            Parties.CreateBalloon("Heart balloon", colour ?? Palette.Blossom, mesh => Parties.DrawFoilBalloon(mesh, Symbols.CreateHeart)));

    public static Toy StarBalloon(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            Parties.CreateBalloon("Star balloon", colour ?? Palette.Honey, mesh =>
                Parties.DrawFoilBalloon(mesh, (p, size) => Symbols.CreateStar(p, size))));

    public static Toy NumberBalloon(int number = 3, Colour? colour = null) => GetOrBuild((number, colour), () =>
        Parties.CreateBalloon("Number balloon", colour ?? Palette.Sky, mesh => Parties.DrawNumber(mesh, $"{number}")));

    public static Toy BalloonDog(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Balloon dog", mesh => Parties.DrawBalloonDog(mesh, colour ?? Palette.Sky));

    public static Toy Balloons(params Colour[] colours) =>
        GetOrBuildStatic(string.Join(' ', colours), "Balloons",
            mesh => Parties.DrawBalloonBunch(mesh, colours.Length > 0 ? colours : Parties.Bright));

    // Presents

    /// <summary>Returns a present whose lid jumps off when it opens.</summary>
    public static Toy Present(Colour? paper = null, Colour? ribbon = null, float width = 1.1f, float height = .9f) =>
        GetOrBuild((paper, ribbon, width, height), () =>
            Parties.CreatePresent(paper ?? Palette.Ocean, ribbon ?? Palette.Honey, new(width, height, width)));

    public static Toy GiftBag(Colour? paper = null, Colour? ribbon = null) =>
        GetOrBuildStatic((paper, ribbon), "Gift bag", mesh => Parties.DrawGiftBag(mesh, paper ?? Palette.Plum, ribbon ?? Palette.Honey));

    // Decorations that hang between two walls. Their origin is in the middle.

    public static Toy Bunting(float width = 5, params Colour[] colours) =>
        GetOrBuildStatic((width, string.Join(' ', colours)), "Bunting",
            mesh => Parties.DrawBunting(mesh, width, colours.Length > 0 ? colours : Parties.Bright));

    public static Toy PaperChain(float width = 4, params Colour[] colours) =>
        GetOrBuildStatic((width, string.Join(' ', colours)), "Paper chain",
            mesh => Parties.DrawPaperChain(mesh, width, colours.Length > 0 ? colours : Parties.Bright));

    /// <summary>Returns a string of fairy lights that glow in the dark.</summary>
    public static Toy FairyLights(float width = 6) => GetOrBuild(width, () =>
    {
        var bulbs = Lights.CreateSaggingLine(new(-width / 2, 0, 0), new(width / 2, 0, 0), width * .1f, (int)(width * 1.4f) + 1);
        var toy =
            CreateStaticToy("Fairy lights", mesh => mesh.AddFairyLights(bulbs, Palette.Honey, Palette.Blossom, Palette.Sky, Palette.Lime));
        return toy.WithLamps([.. bulbs.Select(bulb => (bulb - new Vector3(0, .17f, .3f), .6f))]);
    });

    /// <summary>Returns a rotating disco ball that hangs down from its origin.</summary>
    public static Toy DiscoBall(Colour? colour = null) =>
        GetOrBuild(colour, () => Parties.CreateDiscoBall(colour ?? Palette.Sky));

    /// <summary>Returns a paper lantern that hangs down from its origin.</summary>
    public static Toy PaperLantern(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Paper lantern", mesh => Parties.DrawPaperLantern(mesh, colour ?? Palette.Poppy))
            .WithLamps((new(0, -.95f, -.7f), 1.3f)));

    // Party hats, blowers and kites

    public static Toy PartyHat(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuildStatic((colour, secondColour), "Party hat",
            mesh => Parties.DrawHat(mesh, colour ?? Palette.Poppy, secondColour ?? Palette.Honey));

    /// <summary>Returns a party blower that unrolls while the animator parameter "IsWorking" is set.</summary>
    public static Toy PartyBlower(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuild((colour, secondColour), () => Parties.CreateBlower(colour ?? Palette.Ocean, secondColour ?? Palette.Honey));

    /// <summary>Returns a party popper that fires confetti while the animator parameter "IsWorking" is set.</summary>
    public static Toy PartyPopper(Colour? colour = null) =>
        GetOrBuild(colour, () => Parties.CreatePopper(colour ?? Palette.Plum));

    /// <summary>Returns a kite on a line. Its origin is the end of the line, where a hand holds it.</summary>
    public static Toy Kite(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuild((colour, secondColour), () => Parties.CreateKite(colour ?? Palette.Poppy, secondColour ?? Palette.Honey));

    // Seasonal decorations

    public static Toy PaintedEgg(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuildStatic((colour, secondColour), "Painted egg",
            mesh => Parties.DrawPaintedEgg(mesh, colour ?? Palette.Plum, secondColour ?? Palette.Honey));

    public static Toy PumpkinLantern() =>
        GetOrBuild(() => FromModel("Pumpkin lantern", Parties.CreatePumpkinLantern()).WithLamps((new(0, .6f, -1.3f), 1.1f)));

    public static Toy FestiveTree() =>
        GetOrBuild(() => CreateStaticToy("Festive tree", mesh => Parties.DrawFestiveTree(mesh)).WithLamps((new(0, 2.2f, -1.6f), 2)));

    /// <summary>Returns a bauble that hangs down from its origin.</summary>
    public static Toy Bauble(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Bauble", mesh => Parties.DrawBauble(mesh, colour ?? Palette.Poppy));

    /// <summary>Returns a stocking that hangs down from its origin.</summary>
    public static Toy Stocking(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Stocking", mesh => Parties.DrawStocking(mesh, colour ?? Palette.Poppy));

    public static Toy CandyCane(Colour? stripe = null) =>
        GetOrBuildStatic(stripe, "Candy cane", mesh => Parties.DrawCandyCane(mesh, stripe ?? Palette.Poppy));

    public static Toy SnowGlobe(Colour? foot = null) => GetOrBuild(foot, () =>
    {
        var collider = CollisionShape.Sphere(.65f, new(0, .68f, 0));
        var toy = CreateStaticToy("Snow globe", mesh => Parties.DrawSnowGlobe(mesh, foot ?? Palette.Ocean), collider);
        var globe = new Toy
        {
            Name = "Globe",
            Model = Model.Create(Parties.DrawGlobe),
            Colour = Palette.Sky.Mix(Palette.Milk, .6f),
            Role = RenderRole.Transparent,
            Opacity = .28f,
            CollisionShapes = [],
        };
        return toy.WithPieces([new(globe)]);
    });
}
