namespace Toybox.Toys;

// Factory methods for musical instruments. Instruments with moving parts play while the animator parameter "IsWorking" is set.
public partial record Toy
{
    /// <summary>Returns a drum.</summary>
    /// <param name="hasSticks">Whether the drum has two drumsticks. Use false for a drum on which a figure stands.</param>
    public static Toy Drum(Colour? shell = null, Colour? trim = null, bool hasSticks = true) =>
        GetOrBuild((shell, trim, hasSticks), () => DrumModel.Create(shell ?? Palette.Poppy, trim ?? Palette.Honey, hasSticks));

    public static Toy DrumKit(Colour? shell = null) =>
        GetOrBuild(shell, () => DrumKitModel.Create(shell ?? Palette.Ocean));

    /// <summary>Returns an upright guitar. For a guitar that figures can play, see <see cref="People.Props.AddGuitar"/>.</summary>
    public static Toy Guitar(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Guitar", mesh => GuitarModel.Draw(mesh, colour ?? Palette.Carrot));

    public static Toy Violin(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Violin", mesh => ViolinModel.Draw(mesh, colour ?? Palette.Carrot.Mix(Palette.Cocoa, .3f)));

    /// <summary>Returns a player piano, whose keys move by themselves while the animator parameter "IsWorking" is set.</summary>
    public static Toy Piano(Colour? colour = null) =>
        GetOrBuild(colour, () => PianoModel.Create(colour ?? Palette.Poppy));

    public static Toy Keyboard(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Keyboard", mesh => KeyboardModel.Draw(mesh, colour ?? Palette.Lagoon));

    public static Toy Xylophone() =>
        GetOrBuildStatic("Xylophone", XylophoneModel.Draw);

    public static Toy Trumpet() =>
        GetOrBuildStatic("Trumpet", TrumpetModel.Draw);

    public static Toy Saxophone() =>
        GetOrBuildStatic("Saxophone", SaxophoneModel.Draw);

    public static Toy Tambourine(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Tambourine", mesh => TambourineModel.Draw(mesh, colour ?? Palette.Lagoon));

    public static Toy Maracas(Colour? left = null, Colour? right = null) =>
        GetOrBuildStatic((left, right), "Maracas",
            mesh => MaracasModel.Draw(mesh, left ?? Palette.Poppy, right ?? Palette.Leaf));

    public static Toy Triangle() =>
        GetOrBuildStatic("Triangle", TriangleModel.Draw);

    public static Toy Recorder(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Recorder", mesh => RecorderModel.Draw(mesh, colour ?? Palette.Carrot));

    public static Toy Accordion(Colour? colour = null) =>
        GetOrBuild(colour, () => AccordionModel.Create(colour ?? Palette.Poppy));

    public static Toy Bell(Colour? handle = null) =>
        GetOrBuild(handle, () => HandBellModel.Create(handle ?? Palette.Poppy));

    public static Toy Harp(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Harp", mesh => HarpModel.Draw(mesh, colour ?? Palette.Honey));

    /// <summary>Returns a music box with a dancer that rises when the lid opens.</summary>
    public static Toy MusicBox(Colour? colour = null) =>
        GetOrBuild(colour, () => MusicBoxModel.Create(colour ?? Palette.Plum));

    public static Toy Microphone(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Microphone", mesh => MicrophoneModel.Draw(mesh, colour ?? Palette.Night));

    public static Toy MicrophoneStand(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Microphone stand", mesh => MicrophoneModel.DrawWithStand(mesh, colour ?? Palette.Poppy));

    public static Toy Speaker(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Speaker", mesh => LoudspeakerModel.Draw(mesh, colour ?? Palette.Plum));
}
