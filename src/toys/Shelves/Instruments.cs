namespace Toybox.Toys;

// Musical instruments. Instruments with moving parts play while the animator parameter "IsWorking" is set.
public partial class Toy
{
    /// <summary>Creates a drum.</summary>
    /// <param name="hasSticks">Whether the drum has two sticks. Use false for a drum on which a figure stands.</param>
    public static Toy Drum(Colour? shell = null, Colour? trim = null, bool hasSticks = true) => GetOrBuild((shell, trim, hasSticks),
        () => Instruments.CreateDrum(shell ?? Palette.Poppy, trim ?? Palette.Honey, hasSticks));

    public static Toy DrumKit(Colour? shell = null) =>
        GetOrBuild(shell, () => Instruments.CreateDrumKit(shell ?? Palette.Ocean));

    /// <summary>
    /// Returns a guitar that stands upright. For a guitar that figures can play, see <see cref="People.Props.AddGuitar"/>.
    /// </summary>
    public static Toy Guitar(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Guitar", mesh => Instruments.DrawGuitar(mesh, colour ?? Palette.Carrot));

    public static Toy Violin(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Violin", mesh => Instruments.DrawViolin(mesh, colour ?? Palette.Carrot.Mix(Palette.Cocoa, .3f)));

    /// <summary>Returns a piano whose keys move by themselves while the animator parameter "IsWorking" is set.</summary>
    public static Toy Piano(Colour? colour = null) =>
        GetOrBuild(colour, () => Instruments.CreatePiano(colour ?? Palette.Poppy));

    public static Toy Keyboard(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Keyboard", mesh => Instruments.DrawKeyboard(mesh, colour ?? Palette.Lagoon));

    public static Toy Xylophone() =>
        GetOrBuild(() => CreateStaticToy("Xylophone", mesh => Instruments.DrawXylophone(mesh)));

    public static Toy Trumpet() =>
        GetOrBuild(() => CreateStaticToy("Trumpet", mesh => Instruments.DrawTrumpet(mesh)));

    public static Toy Saxophone() =>
        GetOrBuild(() => CreateStaticToy("Saxophone", mesh => Instruments.DrawSaxophone(mesh)));

    public static Toy Tambourine(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Tambourine", mesh => Instruments.DrawTambourine(mesh, colour ?? Palette.Lagoon));

    public static Toy Maracas(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuildStatic((colour, secondColour), "Maracas",
            mesh => Instruments.DrawMaracas(mesh, colour ?? Palette.Poppy, secondColour ?? Palette.Leaf));

    public static Toy Triangle() =>
        GetOrBuild(() => CreateStaticToy("Triangle", mesh => Instruments.DrawTriangle(mesh)));

    public static Toy Recorder(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Recorder", mesh => Instruments.DrawRecorder(mesh, colour ?? Palette.Carrot));

    public static Toy Accordion(Colour? colour = null) =>
        GetOrBuild(colour, () => Instruments.CreateAccordion(colour ?? Palette.Poppy));

    public static Toy Bell(Colour? handle = null) =>
        GetOrBuild(handle, () => Instruments.CreateBell(handle ?? Palette.Poppy));

    public static Toy Harp(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Harp", mesh => Instruments.DrawHarp(mesh, colour ?? Palette.Honey));

    /// <summary>Returns a music box with a dancer who rises when the lid opens.</summary>
    public static Toy MusicBox(Colour? colour = null) =>
        GetOrBuild(colour, () => Instruments.CreateMusicBox(colour ?? Palette.Plum));

    public static Toy Microphone(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Microphone", mesh => Instruments.DrawMicrophone(mesh, colour ?? Palette.Night));

    public static Toy MicrophoneStand(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Microphone stand", mesh => Instruments.DrawMicrophoneStand(mesh, colour ?? Palette.Poppy));

    public static Toy Speaker(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Speaker", mesh => Instruments.DrawSpeaker(mesh, colour ?? Palette.Plum));
}
