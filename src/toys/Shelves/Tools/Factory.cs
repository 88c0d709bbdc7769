namespace Toybox.Toys;

// Factory methods for factory equipment. Buttons and belts run while the animator parameter "IsWorking" is true. Levers and parcels open
// with "Open" or "IsOpen".
public partial record Toy
{
    public static Toy PushButton(Colour? colour = null) =>
        GetOrBuild(colour, () => PushButtonModel.Create(colour ?? Palette.Poppy));

    public static Toy Lever(Colour? colour = null) =>
        GetOrBuild(colour, () => LeverModel.Create(colour ?? Palette.Poppy));

    /// <summary>Returns a conveyor belt that runs along the x axis.</summary>
    public static Toy ConveyorBelt(float length = 5, Colour? frame = null) =>
        GetOrBuild((length, frame), () => ConveyorBeltModel.Create(length, frame ?? Palette.Lagoon));

    public static Toy Parcel(Colour? paper = null, Colour? tape = null) =>
        GetOrBuild((paper, tape), () => ParcelModel.Create(paper ?? Palette.Straw.Mix(Palette.Cocoa, .25f), tape ?? Palette.Honey));
}
