namespace Toybox.Toys;

// For birthdays and all other feasts.
public partial class Toy
{
    // Balloons: a hand holds their string at the toy's place; "FillAmount" and "BendAmount" fill and bend them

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

    /// <summary>Its lid jumps off.</summary>
    public static Toy Present(Colour? paper = null, Colour? ribbon = null, float width = 1.1f, float height = .9f) =>
        Once((nameof(Present), paper, ribbon, width, height), () =>
        Parties.Present(paper ?? Palette.Ocean, ribbon ?? Palette.Honey, new(width, height, width)));

    public static Toy GiftBag(Colour? paper = null, Colour? ribbon = null) =>
        Once((nameof(GiftBag), paper, ribbon), () => StaticToy("Gift bag", mesh => Parties.GiftBag(mesh, paper ?? Palette.Plum,
        ribbon ?? Palette.Honey)));

    // What hangs between walls: its middle is at the toy's place

    public static Toy Bunting(float width = 5, params Colour[] colours) => Once((nameof(Bunting), width, string.Join(' ', colours)), () =>
        StaticToy("Bunting", mesh => Parties.Bunting(mesh, width, colours.Length > 0 ? colours : Parties.Bright)));

    public static Toy PaperChain(float width = 4, params Colour[] colours) => Once((nameof(PaperChain), width, string.Join(' ', colours)),
        () =>
        StaticToy("Paper chain", mesh => Parties.PaperChain(mesh, width, colours.Length > 0 ? colours : Parties.Bright)));

    /// <summary>They shine after dark.</summary>
    public static Toy FairyLights(float width = 6) => Once((nameof(FairyLights), width), () =>
    {
        var bulbs = Lights.SaggingLine(new(-width / 2, 0, 0), new(width / 2, 0, 0), width * .1f, (int)(width * 1.4f) + 1);
        return StaticToy("Fairy lights", mesh => mesh.FairyLights(bulbs, Palette.Honey, Palette.Blossom, Palette.Sky,
            Palette.Lime)).WithLamps([.. bulbs.Select(bulb => (bulb - new Vector3(0, .17f, .3f), .6f))]);
    });

    /// <summary>Hangs down from its place, and turns.</summary>
    public static Toy DiscoBall(Colour? colour = null) => Once((nameof(DiscoBall), colour), () => Parties.DiscoBall(colour ?? Palette.Sky));

    /// <summary>Hangs down from its place.</summary>
    public static Toy PaperLantern(Colour? colour = null) => Once((nameof(PaperLantern), colour), () =>
        StaticToy("Paper lantern", mesh => Parties.PaperLantern(mesh, colour ?? Palette.Poppy)).WithLamps((new(0, -.95f, -.7f), 1.3f)));

    // To wear, to blow and to fly

    public static Toy PartyHat(Colour? colour = null, Colour? two = null) => Once((nameof(PartyHat), colour, two), () =>
        StaticToy("Party hat", mesh => Parties.Hat(mesh, colour ?? Palette.Poppy, two ?? Palette.Honey)));

    /// <summary>Rolls out at "IsWorking".</summary>
    public static Toy PartyBlower(Colour? colour = null, Colour? two = null) => Once((nameof(PartyBlower), colour, two), () =>
        Parties.Blower(colour ?? Palette.Ocean, two ?? Palette.Honey));

    /// <summary>Shoots paper at "IsWorking".</summary>
    public static Toy PartyPopper(Colour? colour = null) => Once((nameof(PartyPopper), colour), () =>
        Parties.Popper(colour ?? Palette.Plum));

    /// <summary>A hand holds its line at the toy's place.</summary>
    public static Toy Kite(Colour? colour = null, Colour? two = null) => Once((nameof(Kite), colour, two), () =>
        Parties.Kite(colour ?? Palette.Poppy, two ?? Palette.Honey));

    // Through the year

    public static Toy PaintedEgg(Colour? colour = null, Colour? two = null) => Once((nameof(PaintedEgg), colour, two), () =>
        StaticToy("Painted egg", mesh => Parties.PaintedEgg(mesh, colour ?? Palette.Plum, two ?? Palette.Honey)));

    public static Toy PumpkinLantern() => Once(nameof(PumpkinLantern), () => FromModel("Pumpkin lantern",
        Parties.PumpkinLantern()).WithLamps((new(0, .6f, -1.3f), 1.1f)));

    public static Toy FestiveTree() => Once(nameof(FestiveTree), () => StaticToy("Festive tree", mesh =>
        Parties.FestiveTree(mesh)).WithLamps((new(0, 2.2f, -1.6f), 2)));

    /// <summary>Hangs down from its place.</summary>
    public static Toy Bauble(Colour? colour = null) => Once((nameof(Bauble), colour), () =>
        StaticToy("Bauble", mesh => Parties.Bauble(mesh, colour ?? Palette.Poppy)));

    /// <summary>Hangs down from its place.</summary>
    public static Toy Stocking(Colour? colour = null) => Once((nameof(Stocking), colour), () =>
        StaticToy("Stocking", mesh => Parties.Stocking(mesh, colour ?? Palette.Poppy)));

    public static Toy CandyCane(Colour? stripe = null) => Once((nameof(CandyCane), stripe), () =>
        StaticToy("Candy cane", mesh => Parties.CandyCane(mesh, stripe ?? Palette.Poppy)));

    public static Toy SnowGlobe(Colour? foot = null) => Once((nameof(SnowGlobe), foot), () =>
        StaticToy("Snow globe", mesh => Parties.SnowGlobe(mesh, foot ?? Palette.Ocean), CollisionShape.Sphere(.65f, new(0, .68f, 0)))
        .WithPieces([new(new() { Name = "Globe", Model = Model.Create(Parties.Globe), Colour = Palette.Sky.Mix(Palette.Milk, .6f),
            Role = RenderRole.Transparent, Opacity = .28f, CollisionShapes = [] })]));
}
