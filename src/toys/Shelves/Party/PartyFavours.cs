namespace Toybox.Toys;

// Factory methods for party hats, blowers and kites.
public partial record Toy
{
    public static Toy PartyHat(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuildStatic((colour, secondColour), "Party hat",
            mesh => PartyHatModel.Draw(mesh, colour ?? Palette.Poppy, secondColour ?? Palette.Honey));

    /// <summary>Returns a party blower that unrolls while the animator parameter "IsWorking" is set.</summary>
    public static Toy PartyBlower(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuild((colour, secondColour), () => new PartyBlowerModel(colour ?? Palette.Ocean, secondColour ?? Palette.Honey).Create());

    /// <summary>Returns a party popper that fires confetti while the animator parameter "IsWorking" is set.</summary>
    public static Toy PartyPopper(Colour? colour = null) =>
        GetOrBuild(colour, () => PartyPopperModel.Create(colour ?? Palette.Plum));

    /// <summary>Returns a kite on a line. Its origin is the end of the line that is held in the hand.</summary>
    public static Toy Kite(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuild((colour, secondColour), () => new KiteModel(colour ?? Palette.Poppy, secondColour ?? Palette.Honey).Create());
}
