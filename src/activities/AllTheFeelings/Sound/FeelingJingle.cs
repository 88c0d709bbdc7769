using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.FeelingGood;

/// <summary>
/// Generates the tune that celebrates a feeling. The tune matches the mood: bright and fast, or low, slow and in a minor key. All tunes end
/// with the same chord.
/// </summary>
static class FeelingJingle
{
    // Key of a rest in a jingle.
    const int Pause = 0;

    public static Audio Create(SoundRequest request)
    {
        var (instrumentName, noteSeconds, keys) = GetJingle((FeelingNumber)request.Name.LastNumber);
        var instrument = Instrument.Find(instrumentName);
        var harp = Instrument.Find("harp");
        List<(double Start, Audio Note)> notes = [];
        for (int i = 0; i < keys.Length; i++)
            if (keys[i] != Pause) notes.Add((i * noteSeconds, instrument.CreateNote(keys[i], noteSeconds * 1.1)));

        double end = (keys.Length + .5) * noteSeconds;
        int[] finalChord = [60, 64, 67, 72];
        for (int i = 0; i < finalChord.Length; i++) notes.Add((end + .03 * i, harp.CreateNote(finalChord[i], seconds: .9) * .55));
        return Audio.Mix(notes);
    }

    // Returns the instrument, the duration of each note and the keys of a jingle.
    static (string InstrumentName, double NoteSeconds, int[] Keys) GetJingle(FeelingNumber feeling) => feeling switch
    {
        FeelingNumber.Happy => ("marimba", .14, [72, 76, 79, 84, Pause, 79, 84]),
        FeelingNumber.Sad => ("clarinet", .3, [69, 67, 65, 64, 67]),
        FeelingNumber.Laughing => ("xylophone", .1, [72, 79, 72, 79, 76, 84, 76, 84, 79, 88]),
        FeelingNumber.Angry => ("bassoon", .15, [57, 57, Pause, 57, 60, 57, Pause, 56, 57]),
        FeelingNumber.Surprised => ("steeldrum", .13, [60, Pause, Pause, 84, 83, 84]),
        FeelingNumber.InLove => ("strings", .32, [72, 76, 81, 79, 84]),
        FeelingNumber.Scared => ("theremin", .2, [69, 70, 69, 70, 69, 72]),
        FeelingNumber.Sleeping => ("musicbox", .3, [76, 72, 67, 72, 67, 64]),
        FeelingNumber.Tearful => ("flute", .28, [69, 65, 64, 62, 65, 69]),
        FeelingNumber.Cool => ("vibes", .17, [67, 70, Pause, 72, 70, 67, Pause, 72]),
        FeelingNumber.Sick => ("accordion", .2, [64, 63, 62, 61, 60, Pause, 67]),
        FeelingNumber.Thoughtful => ("kalimba", .22, [67, Pause, 69, Pause, 67, 72]),
        FeelingNumber.Silly => ("banjo", .1, [67, 71, 74, 79, 78, 79, 74, 71, 67, 79]),
        _ => ("ukulele", .15, [60, 64, 67, Pause, 67, 69, 72]),
    };
}
