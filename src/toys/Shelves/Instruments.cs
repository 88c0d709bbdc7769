namespace Toybox.Toys;

// Musical instruments. Instruments with moving parts play while the animator parameter "IsWorking" is set.
public partial class Toy
{
    public static Toy Drum(Colour? shell = null, Colour? trim = null) => Once((nameof(Drum), shell, trim), () =>
        Instruments.Drum(shell ?? Palette.Poppy, trim ?? Palette.Honey));

    public static Toy DrumKit(Colour? shell = null) => Once((nameof(DrumKit), shell), () => Instruments.DrumKit(shell ?? Palette.Ocean));

    /// <summary>Guitar that stands upright. For a guitar that figures can play, see <see cref="People.Props.Guitar"/>.</summary>
    public static Toy Guitar(Colour? colour = null) => Once((nameof(Guitar), colour), () =>
        StaticToy("Guitar", mesh => Instruments.Guitar(mesh, colour ?? Palette.Carrot)));

    public static Toy Violin(Colour? colour = null) => Once((nameof(Violin), colour), () =>
        StaticToy("Violin", mesh => Instruments.Violin(mesh, colour ?? Palette.Carrot.Mix(Palette.Cocoa, .3f))));

    /// <summary>Piano whose keys move by themselves while the animator parameter "IsWorking" is set.</summary>
    public static Toy Piano(Colour? colour = null) => Once((nameof(Piano), colour), () => Instruments.Piano(colour ?? Palette.Poppy));

    public static Toy Keyboard(Colour? colour = null) => Once((nameof(Keyboard), colour), () =>
        StaticToy("Keyboard", mesh => Instruments.Keyboard(mesh, colour ?? Palette.Lagoon)));

    public static Toy Xylophone() => Once(nameof(Xylophone), () => StaticToy("Xylophone", mesh => Instruments.Xylophone(mesh)));

    public static Toy Trumpet() => Once(nameof(Trumpet), () => StaticToy("Trumpet", mesh => Instruments.Trumpet(mesh)));

    public static Toy Saxophone() => Once(nameof(Saxophone), () => StaticToy("Saxophone", mesh => Instruments.Saxophone(mesh)));

    public static Toy Tambourine(Colour? colour = null) => Once((nameof(Tambourine), colour), () =>
        StaticToy("Tambourine", mesh => Instruments.Tambourine(mesh, colour ?? Palette.Lagoon)));

    public static Toy Maracas(Colour? colour = null, Colour? other = null) => Once((nameof(Maracas), colour, other), () =>
        StaticToy("Maracas", mesh => Instruments.Maracas(mesh, colour ?? Palette.Poppy, other ?? Palette.Leaf)));

    public static Toy Triangle() => Once(nameof(Triangle), () => StaticToy("Triangle", mesh => Instruments.Triangle(mesh)));

    public static Toy Recorder(Colour? colour = null) => Once((nameof(Recorder), colour), () =>
        StaticToy("Recorder", mesh => Instruments.Recorder(mesh, colour ?? Palette.Carrot)));

    public static Toy Accordion(Colour? colour = null) => Once((nameof(Accordion), colour), () =>
        Instruments.Accordion(colour ?? Palette.Poppy));

    public static Toy Bell(Colour? handle = null) => Once((nameof(Bell), handle), () => Instruments.Bell(handle ?? Palette.Poppy));

    public static Toy Harp(Colour? colour = null) => Once((nameof(Harp), colour), () =>
        StaticToy("Harp", mesh => Instruments.Harp(mesh, colour ?? Palette.Honey)));

    /// <summary>Music box with a dancer who rises when the lid opens.</summary>
    public static Toy MusicBox(Colour? colour = null) => Once((nameof(MusicBox), colour), () =>
        Instruments.MusicBox(colour ?? Palette.Plum));

    public static Toy Microphone(Colour? colour = null) => Once((nameof(Microphone), colour), () =>
        StaticToy("Microphone", mesh => Instruments.Microphone(mesh, colour ?? Palette.Night)));

    public static Toy MicrophoneStand(Colour? colour = null) => Once((nameof(MicrophoneStand), colour), () =>
        StaticToy("Microphone stand", mesh => Instruments.MicrophoneStand(mesh, colour ?? Palette.Poppy)));

    public static Toy Speaker(Colour? colour = null) => Once((nameof(Speaker), colour), () =>
        StaticToy("Speaker", mesh => Instruments.Speaker(mesh, colour ?? Palette.Plum)));
}
