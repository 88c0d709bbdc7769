namespace Toybox.Recordings;

/// <summary>Sound effect that is cut from a longer recording.</summary>
/// <param name="Number">Number of the source file, for example 37 for osfx_37.wav.</param>
/// <param name="Effects">Effects for the sox command line.</param>
sealed record Recording(string Name, int Number, string Effects)
{
    public static readonly Recording[] All =
    [
        new("cow", 37, "trim .05 1.35 highpass 150 fade .02 0 .08"),
        new("sheep", 36, "trim .08 1.18 highpass 220 fade .02 0 .1"),
        new("horse", 38, "highpass 250 fade .01 0 .2"),
        new("lion", 67, "trim .08 1.1 highpass 90 fade .02 0 .3"),
        new("growl", 67, "trim 1.4 1 highpass 90 fade .03 0 .3"),
        new("monkey", 68, "trim .7 1.1 highpass 200 fade .05 0 .15"),
        new("bird", 66, "trim .12 1.05 highpass 900 fade .01 0 .1"),
        new("songbird", 66, "trim 1.4 .74 highpass 900 fade .005 0 .1"),
        new("thrush", 72, "trim .15 .6 highpass 900 fade .01 0 .1"),
        new("warbler", 72, "trim .95 1.35 highpass 900 fade .01 0 .2"),
        new("steam-whistle", 4, "trim 0 1.9 highpass 200 fade .02 0 .4"),
        new("steam", 13, "trim 0 1.3 fade .01 0 .5"),
        new("ship-horn", 6, "trim 0 2.1 highpass 90 fade .05 0 .2"),
        new("ferry-horn", 7, "trim .05 1.6 highpass 90 fade .05 0 .2"),
        new("train-horn", 10, "trim 0 1.8 highpass 150 fade .03 0 .3"),
        new("car-horn", 35, "trim .02 .26 fade .004 0 .03"),
        new("applause", 29, "trim .9 2.6 highpass 250 fade .25 0 .6"),
        new("till", 20, "trim 0 .9 highpass 250 fade .003 0 .2"),
    ];

    public void Extract(string from, string to)
    {
        string cut = Path.GetTempFileName() + ".wav";
        Shell.Run("sox", $"{from}/osfx_{Number:00}.wav -r 32000 -c 1 {cut} {Effects} norm -3");
        Shell.Run("oggenc", $"-Q -q 2 -o {to}/{Name}.ogg {cut}");
        File.Delete(cut);
    }
}
