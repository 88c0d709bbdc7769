namespace Toybox.Toys;

// Decorations and presents for birthdays and other celebrations.
public partial class Toy
{
    // Balloons. Their origin is the end of the string, where a hand holds it. The animator parameters "FillAmount" and "BendAmount" inflate
    // and bend them.

    public static Toy Balloon(Colour? colour = null) => Once((nameof(Balloon), colour), () =>
        Parties.Balloon("Balloon", colour ?? Palette.Poppy, Parties.RoundBalloon));

    public static Toy LongBalloon(Colour? colour = null) => Once((nameof(LongBalloon), colour), () =>
        Parties.Balloon("Long balloon", colour ?? Palette.Lime, Parties.LongBalloon));

    public static Toy HeartBalloon(Colour? colour = null) => Once((nameof(HeartBalloon), colour), () =>
        Parties.Balloon("Heart balloon", colour ?? Palette.Blossom, mesh => Parties.FoilBalloon(mesh, Symbols.Heart)));

    public static Toy StarBalloon(Colour? colour = null) => Once((nameof(StarBalloon), colour), () =>
        Parties.Balloon("Star balloon", colour ?? Palette.Honey, mesh => Parties.FoilBalloon(mesh, (p, size) => Symbols.Star(p, size))));

    public static Toy NumberBalloon(int number = 3, Colour? colour = null) => Once((nameof(NumberBalloon), number, colour), () =>
        Parties.Balloon("Number balloon", colour ?? Palette.Sky, mesh => Parties.Number(mesh, $"{number}")));

    public static Toy BalloonDog(Colour? colour = null) => Once((nameof(BalloonDog), colour), () =>
        StaticToy("Balloon dog", mesh => Parties.BalloonDog(mesh, colour ?? Palette.Sky)));

    public static Toy Balloons(params Colour[] colours) => Once((nameof(Balloons), string.Join(' ', colours)), () =>
        StaticToy("Balloons", mesh => Parties.BalloonBunch(mesh, colours.Length > 0 ? colours : Parties.Bright)));

    // Presents

    /// <summary>Present whose lid jumps off when it opens.</summary>
    public static Toy Present(Colour? paper = null, Colour? ribbon = null, float width = 1.1f, float height = .9f) =>
        Once((nameof(Present), paper, ribbon, width, height), () =>
            Parties.Present(paper ?? Palette.Ocean, ribbon ?? Palette.Honey, new(width, height, width)));

    public static Toy GiftBag(Colour? paper = null, Colour? ribbon = null) => Once((nameof(GiftBag), paper, ribbon), () =>
        StaticToy("Gift bag", mesh => Parties.GiftBag(mesh, paper ?? Palette.Plum, ribbon ?? Palette.Honey)));

    // Decorations that hang between two walls. Their origin is in the middle.

    public static Toy Bunting(float width = 5, params Colour[] colours) => Once((nameof(Bunting), width, string.Join(' ', colours)), () =>
        StaticToy("Bunting", mesh => Parties.Bunting(mesh, width, colours.Length > 0 ? colours : Parties.Bright)));

    public static Toy PaperChain(float width = 4, params Colour[] colours) =>
        Once((nameof(PaperChain), width, string.Join(' ', colours)), () =>
            StaticToy("Paper chain", mesh => Parties.PaperChain(mesh, width, colours.Length > 0 ? colours : Parties.Bright)));

    /// <summary>Fairy lights that glow in the dark.</summary>
    public static Toy FairyLights(float width = 6) => Once((nameof(FairyLights), width), () =>
    {
        var bulbs = Lights.SaggingLine(new(-width / 2, 0, 0), new(width / 2, 0, 0), width * .1f, (int)(width * 1.4f) + 1);
        return StaticToy("Fairy lights", mesh => mesh.FairyLights(bulbs, Palette.Honey, Palette.Blossom, Palette.Sky, Palette.Lime))
            .WithLamps([.. bulbs.Select(bulb => (bulb - new Vector3(0, .17f, .3f), .6f))]);
    });

    /// <summary>Rotating disco ball that hangs down from its origin.</summary>
    public static Toy DiscoBall(Colour? colour = null) => Once((nameof(DiscoBall), colour), () => Parties.DiscoBall(colour ?? Palette.Sky));

    /// <summary>Paper lantern that hangs down from its origin.</summary>
    public static Toy PaperLantern(Colour? colour = null) => Once((nameof(PaperLantern), colour), () =>
        StaticToy("Paper lantern", mesh => Parties.PaperLantern(mesh, colour ?? Palette.Poppy)).WithLamps((new(0, -.95f, -.7f), 1.3f)));

    // Party hats, blowers and kites

    public static Toy PartyHat(Colour? colour = null, Colour? second = null) => Once((nameof(PartyHat), colour, second), () =>
        StaticToy("Party hat", mesh => Parties.Hat(mesh, colour ?? Palette.Poppy, second ?? Palette.Honey)));

    /// <summary>Party blower that unrolls while the animator parameter "IsWorking" is set.</summary>
    public static Toy PartyBlower(Colour? colour = null, Colour? second = null) => Once((nameof(PartyBlower), colour, second), () =>
        Parties.Blower(colour ?? Palette.Ocean, second ?? Palette.Honey));

    /// <summary>Party popper that shoots paper while the animator parameter "IsWorking" is set.</summary>
    public static Toy PartyPopper(Colour? colour = null) => Once((nameof(PartyPopper), colour), () =>
        Parties.Popper(colour ?? Palette.Plum));

    /// <summary>Kite on a line. Its origin is the end of the line, where a hand holds it.</summary>
    public static Toy Kite(Colour? colour = null, Colour? second = null) => Once((nameof(Kite), colour, second), () =>
        Parties.Kite(colour ?? Palette.Poppy, second ?? Palette.Honey));

    // Seasonal decorations

    public static Toy PaintedEgg(Colour? colour = null, Colour? second = null) => Once((nameof(PaintedEgg), colour, second), () =>
        StaticToy("Painted egg", mesh => Parties.PaintedEgg(mesh, colour ?? Palette.Plum, second ?? Palette.Honey)));

    public static Toy PumpkinLantern() => Once(nameof(PumpkinLantern), () =>
        FromModel("Pumpkin lantern", Parties.PumpkinLantern()).WithLamps((new(0, .6f, -1.3f), 1.1f)));

    public static Toy FestiveTree() => Once(nameof(FestiveTree), () =>
        StaticToy("Festive tree", mesh => Parties.FestiveTree(mesh)).WithLamps((new(0, 2.2f, -1.6f), 2)));

    /// <summary>Bauble that hangs down from its origin.</summary>
    public static Toy Bauble(Colour? colour = null) => Once((nameof(Bauble), colour), () =>
        StaticToy("Bauble", mesh => Parties.Bauble(mesh, colour ?? Palette.Poppy)));

    /// <summary>Stocking that hangs down from its origin.</summary>
    public static Toy Stocking(Colour? colour = null) => Once((nameof(Stocking), colour), () =>
        StaticToy("Stocking", mesh => Parties.Stocking(mesh, colour ?? Palette.Poppy)));

    public static Toy CandyCane(Colour? stripe = null) => Once((nameof(CandyCane), stripe), () =>
        StaticToy("Candy cane", mesh => Parties.CandyCane(mesh, stripe ?? Palette.Poppy)));

    public static Toy SnowGlobe(Colour? foot = null) => Once((nameof(SnowGlobe), foot), () =>
        StaticToy("Snow globe", mesh => Parties.SnowGlobe(mesh, foot ?? Palette.Ocean), CollisionShape.Sphere(.65f, new(0, .68f, 0)))
            .WithPieces([new(new() { Name = "Globe", Model = Model.Create(Parties.Globe), Colour = Palette.Sky.Mix(Palette.Milk, .6f),
            Role = RenderRole.Transparent, Opacity = .28f, CollisionShapes = [] })]));
}
