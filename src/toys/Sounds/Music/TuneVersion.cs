namespace Toybox.Toys.Sounds;

/// <summary>Version of a tune with a certain tempo and length. Sounds with the same version share the generated notes.</summary>
/// <param name="Pace">Tempo multiplier. Higher values are faster.</param>
/// <param name="PlaysOnce">Whether the tune plays once, in its short form, instead of looping.</param>
readonly record struct TuneVersion(string Title, double Pace, bool PlaysOnce)
{
    public static TuneVersion Find(SoundName name) => new(TuneCatalogue.FindTune(name), FindPace(name), TuneCatalogue.IsOneShot(name));

    static double FindPace(SoundName name)
    {
        if (name.HasAny("fast", "crazy")) return 1.15;
        if (name.Has("stress")) return 1 + .08 * (name.LastNumber - 2);
        if (name.Has("slow")) return name.Has("medium") ? .93 : .86;
        return 1;
    }
}
