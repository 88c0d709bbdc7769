// Regenerates the instrument samples and sound recordings of the app from two Debian packages:
//   apt-get install fluidsynth fluid-soundfont-gm sox vorbis-tools; apt-get source openttd-opensfx
//   dotnet run --project tools/Recordings instruments [NAME ...]
//   dotnet run --project tools/Recordings recordings opensfx-1.0.3-source/src/wav [NAME ...]
using Toybox.Recordings;

switch (args)
{
    case ["instruments", .. var names]:
        foreach (var instrument in Instrument.All)
            if (names.Length == 0 || names.Contains(instrument.Name)) instrument.Record("src/toys/Sounds/Instruments");
        break;
    case ["recordings", var folder, .. var names]:
        foreach (var recording in Recording.All)
            if (names.Length == 0 || names.Contains(recording.Name)) recording.Extract(folder, "src/toys/Sounds/Recordings");
        break;
    default: throw new ArgumentException("Say instruments, or recordings and the folder of their sources.");
}
