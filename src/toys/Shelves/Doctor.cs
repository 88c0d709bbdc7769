namespace Toybox.Toys;

// Factory methods for the medical equipment of doctors and vets.
public partial record Toy
{
    public static Toy Stethoscope(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Stethoscope", mesh => StethoscopeModel.Draw(mesh, colour ?? Palette.Ocean));

    public static Toy Thermometer() =>
        GetOrBuildStatic("Thermometer", ThermometerModel.Draw);

    public static Toy Plaster(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Plaster", mesh => PlasterModel.Draw(mesh, colour ?? Palette.Carrot.Mix(Palette.Straw, .55f)));

    public static Toy Bandage() =>
        GetOrBuildStatic("Bandage", BandageModel.Draw);

    /// <summary>Returns a syringe with a smile, filled with juice.</summary>
    public static Toy Syringe(Colour? juice = null) =>
        GetOrBuildStatic(juice, "Syringe", mesh => SyringeModel.Draw(mesh, juice ?? Palette.Lime));

    public static Toy Medicine(Colour? juice = null) =>
        GetOrBuildStatic(juice, "Medicine", mesh => MedicineModel.Draw(mesh, juice ?? Palette.Berry));

    /// <summary>Returns an otoscope: an instrument for looking into ears.</summary>
    public static Toy Otoscope(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Otoscope", mesh => OtoscopeModel.Draw(mesh, colour ?? Palette.Plum));

    public static Toy KneeHammer(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Knee hammer", mesh => ReflexHammerModel.Draw(mesh, colour ?? Palette.Carrot));

    public static Toy HeightMeasure() =>
        GetOrBuild(() =>
            CreateStaticToy("Height measure", mesh => HeightChartModel.Draw(mesh))
                .WithSockets(CreateStandSocket(height: .14f, z: -.2f)));

    /// <summary>Returns an eye chart with pictures in place of letters.</summary>
    public static Toy EyeChart() =>
        GetOrBuildStatic("Eye chart", EyeChartModel.Draw);

    /// <summary>Returns an X-ray screen for a figure to stand behind.</summary>
    public static Toy XRay(Colour? frame = null) =>
        GetOrBuild(frame, () =>
            CreateStaticToy("X-ray", mesh => XRayScreenModel.Draw(mesh, frame ?? Palette.Milk))
                .WithSockets(CreateStandSocket(height: 0, z: .7f)));

    /// <summary>Returns a doctor's bag that opens.</summary>
    public static Toy DoctorsBag(Colour? colour = null) =>
        GetOrBuild(colour, () => DoctorsBagModel.Create(colour ?? Palette.Poppy, Palette.Poppy, "Doctor's bag"));

    public static Toy Clipboard(Colour? board = null) =>
        GetOrBuildStatic(board, "Clipboard", mesh => ClipboardModel.Draw(mesh, board ?? wood));

    public static Toy ExaminationCouch(Colour? cloth = null) =>
        GetOrBuild(cloth, () =>
            CreateStaticToy("Examination couch", mesh => ExaminationCouchModel.Draw(mesh, cloth ?? Palette.Lagoon))
                .WithSockets(
                    CreateSeatSocket(height: 1.42f, x: .6f, z: -.2f),
                    CreateSleepingSocket(new(-.15f, 1.75f, 0), name: "Patient")));

    /// <summary>Returns a germ that the player washes off with soap.</summary>
    public static Toy Germ(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Germ", mesh => GermModel.Draw(mesh, colour ?? Palette.Lime));

    // Factory methods for pet equipment.

    public static Toy PetBasket(Colour? cushion = null, Colour? wicker = null) =>
        GetOrBuild((cushion, wicker), () =>
            CreateStaticToy("Pet basket", mesh =>
                PetBasketModel.Draw(mesh, wicker ?? Palette.Straw.Mix(Palette.Cocoa, .3f), cushion ?? Palette.Poppy))
                .WithSockets(CreateHoldSocket("Sleeper", height: .36f)));

    /// <summary>Returns a pet carrier with a door that opens.</summary>
    public static Toy PetCarrier(Colour? colour = null, Colour? door = null) =>
        GetOrBuild((colour, door), () => PetCarrierModel.Create(colour ?? Palette.Sky, door ?? Palette.Milk));

    public static Toy PetBrush(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Pet brush", mesh => PetBrushModel.Draw(mesh, colour ?? Palette.Plum));

    /// <summary>Returns a cone collar, which stops a pet from licking its wounds.</summary>
    public static Toy PetCollar(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Pet collar", mesh => ConeCollarModel.Draw(mesh, colour ?? Palette.Sky));
}
