namespace Toybox.Toys;

// Medical equipment for doctors and vets.
public partial class Toy
{
    public static Toy Stethoscope(Colour? colour = null) => Once((nameof(Stethoscope), colour), () =>
        StaticToy("Stethoscope", mesh => Clinic.Stethoscope(mesh, colour ?? Palette.Ocean)));

    public static Toy Thermometer() => Once(nameof(Thermometer), () => StaticToy("Thermometer", mesh => Clinic.Thermometer(mesh)));

    public static Toy Plaster(Colour? colour = null) => Once((nameof(Plaster), colour), () =>
        StaticToy("Plaster", mesh => Clinic.Plaster(mesh, colour ?? Palette.Carrot.Mix(Palette.Straw, .55f))));

    public static Toy Bandage() => Once(nameof(Bandage), () => StaticToy("Bandage", mesh => Clinic.Bandage(mesh)));

    /// <summary>Syringe with a smile, filled with juice.</summary>
    public static Toy Syringe(Colour? juice = null) => Once((nameof(Syringe), juice), () =>
        StaticToy("Syringe", mesh => Clinic.Syringe(mesh, juice ?? Palette.Lime)));

    public static Toy Medicine(Colour? juice = null) => Once((nameof(Medicine), juice), () =>
        StaticToy("Medicine", mesh => Clinic.Medicine(mesh, juice ?? Palette.Berry)));

    /// <summary>Instrument for looking into ears.</summary>
    public static Toy Otoscope(Colour? colour = null) => Once((nameof(Otoscope), colour), () =>
        StaticToy("Otoscope", mesh => Clinic.Otoscope(mesh, colour ?? Palette.Plum)));

    public static Toy KneeHammer(Colour? colour = null) => Once((nameof(KneeHammer), colour), () =>
        StaticToy("Knee hammer", mesh => Clinic.KneeHammer(mesh, colour ?? Palette.Carrot)));

    public static Toy HeightMeasure() => Once(nameof(HeightMeasure), () =>
        StaticToy("Height measure", mesh => Clinic.HeightMeasure(mesh))
            .With(new Socket(SocketKind.Stand, new(0, .14f, -.2f), facingViewer)));

    /// <summary>Eye chart with pictures in place of letters.</summary>
    public static Toy EyeChart() => Once(nameof(EyeChart), () => StaticToy("Eye chart", mesh => Clinic.EyeChart(mesh)));

    /// <summary>X-ray screen that a figure can stand behind.</summary>
    public static Toy XRay(Colour? frame = null) => Once((nameof(XRay), frame), () =>
        StaticToy("X-ray", mesh => Clinic.XRay(mesh, frame ?? Palette.Milk))
            .With(new Socket(SocketKind.Stand, new(0, 0, .7f), facingViewer)));

    /// <summary>Doctor's bag that opens.</summary>
    public static Toy DoctorsBag(Colour? colour = null) => Once((nameof(DoctorsBag), colour), () =>
        Clinic.Bag(colour ?? Palette.Poppy, Palette.Poppy, "Doctor's bag"));

    public static Toy Clipboard(Colour? board = null) => Once((nameof(Clipboard), board), () =>
        StaticToy("Clipboard", mesh => Clinic.Clipboard(mesh, board ?? wood)));

    public static Toy ExaminationCouch(Colour? cloth = null) => Once((nameof(ExaminationCouch), cloth), () =>
        StaticToy("Examination couch", mesh => Clinic.Couch(mesh, cloth ?? Palette.Lagoon))
            .With(Seat(.6f, 1.42f, -.2f), SleepingSocket(-.15f, 1.75f, 0) with { CustomName = "Patient" }));

    /// <summary>Germ that the player washes off with soap.</summary>
    public static Toy Germ(Colour? colour = null) => Once((nameof(Germ), colour), () =>
        StaticToy("Germ", mesh => Clinic.Germ(mesh, colour ?? Palette.Lime)));

    // For pets

    public static Toy PetBasket(Colour? cushion = null, Colour? wicker = null) => Once((nameof(PetBasket), cushion, wicker), () =>
        StaticToy("Pet basket", mesh => Clinic.PetBasket(mesh, wicker ?? Palette.Straw.Mix(Palette.Cocoa, .3f), cushion ?? Palette.Poppy))
            .With(HoldSocket("Sleeper", 0, .36f)));

    /// <summary>Pet carrier with a door that opens.</summary>
    public static Toy PetCarrier(Colour? colour = null, Colour? door = null) =>
        Once((nameof(PetCarrier), colour, door), () => Clinic.Carrier(colour ?? Palette.Sky, door ?? Palette.Milk));

    public static Toy PetBrush(Colour? colour = null) => Once((nameof(PetBrush), colour), () =>
        StaticToy("Pet brush", mesh => Clinic.PetBrush(mesh, colour ?? Palette.Plum)));

    /// <summary>Protective collar that keeps sick pets from licking their wounds.</summary>
    public static Toy PetCollar(Colour? colour = null) => Once((nameof(PetCollar), colour), () =>
        StaticToy("Pet collar", mesh => Clinic.Collar(mesh, colour ?? Palette.Sky)));
}
