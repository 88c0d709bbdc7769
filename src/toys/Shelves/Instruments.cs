namespace Toybox.Toys;

// A band for one, or for everybody. What has moving parts plays at "IsWorking".
public partial class Toy
{
    public static Toy Drum(Colour? shell = null, Colour? trim = null) => Once((nameof(Drum), shell, trim), () =>
        Instruments.Drum(shell ?? Palette.Poppy, trim ?? Palette.Honey));

    public static Toy DrumKit(Colour? shell = null) => Once((nameof(DrumKit), shell), () => Instruments.DrumKit(shell ?? Palette.Ocean));

    /// <summary>Stands up; figures play <see cref="People.Props.Guitar"/> before their bellies.</summary>
    public static Toy Guitar(Colour? colour = null) => Once((nameof(Guitar), colour), () =>
        Still("Guitar", b => Instruments.Guitar(b, colour ?? Palette.Carrot)));

    public static Toy Violin(Colour? colour = null) => Once((nameof(Violin), colour), () =>
        Still("Violin", b => Instruments.Violin(b, colour ?? Palette.Carrot.Mix(Palette.Cocoa, .3f))));

    /// <summary>It plays by itself.</summary>
    public static Toy Piano(Colour? colour = null) => Once((nameof(Piano), colour), () => Instruments.Piano(colour ?? Palette.Poppy));

    public static Toy Keyboard(Colour? colour = null) => Once((nameof(Keyboard), colour), () =>
        Still("Keyboard", b => Instruments.Keyboard(b, colour ?? Palette.Lagoon)));

    public static Toy Xylophone() => Once(nameof(Xylophone), () => Still("Xylophone", b => Instruments.Xylophone(b)));

    public static Toy Trumpet() => Once(nameof(Trumpet), () => Still("Trumpet", b => Instruments.Trumpet(b)));

    public static Toy Saxophone() => Once(nameof(Saxophone), () => Still("Saxophone", b => Instruments.Saxophone(b)));

    public static Toy Tambourine(Colour? colour = null) => Once((nameof(Tambourine), colour), () =>
        Still("Tambourine", b => Instruments.Tambourine(b, colour ?? Palette.Lagoon)));

    public static Toy Maracas(Colour? one = null, Colour? other = null) => Once((nameof(Maracas), one, other), () =>
        Still("Maracas", b => Instruments.Maracas(b, one ?? Palette.Poppy, other ?? Palette.Leaf)));

    public static Toy Triangle() => Once(nameof(Triangle), () => Still("Triangle", b => Instruments.Triangle(b)));

    public static Toy Recorder(Colour? colour = null) => Once((nameof(Recorder), colour), () =>
        Still("Recorder", b => Instruments.Recorder(b, colour ?? Palette.Carrot)));

    public static Toy Accordion(Colour? colour = null) => Once((nameof(Accordion), colour), () =>
        Instruments.Accordion(colour ?? Palette.Poppy));

    public static Toy Bell(Colour? handle = null) => Once((nameof(Bell), handle), () => Instruments.Bell(handle ?? Palette.Poppy));

    public static Toy Harp(Colour? colour = null) => Once((nameof(Harp), colour), () =>
        Still("Harp", b => Instruments.Harp(b, colour ?? Palette.Honey)));

    /// <summary>A dancer stands up when it opens.</summary>
    public static Toy MusicBox(Colour? colour = null) => Once((nameof(MusicBox), colour), () =>
        Instruments.MusicBox(colour ?? Palette.Plum));

    public static Toy Microphone(Colour? colour = null) => Once((nameof(Microphone), colour), () =>
        Still("Microphone", b => Instruments.Microphone(b, colour ?? Palette.Night)));

    public static Toy MicrophoneStand(Colour? colour = null) => Once((nameof(MicrophoneStand), colour), () =>
        Still("Microphone stand", b => Instruments.MicrophoneStand(b, colour ?? Palette.Poppy)));

    public static Toy Speaker(Colour? colour = null) => Once((nameof(Speaker), colour), () =>
        Still("Speaker", b => Instruments.Speaker(b, colour ?? Palette.Plum)));
}
