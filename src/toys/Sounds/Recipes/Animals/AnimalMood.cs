namespace Toybox.Toys.Sounds;

/// <summary>Effect of an animal's mood on its call. Words in the sound's name, such as "sad" or "happy", select the mood.</summary>
/// <param name="PitchShift">Pitch shift, in semitones.</param>
/// <param name="Stretch">Duration multiplier.</param>
readonly record struct AnimalMood(double PitchShift, double Stretch)
{
    static readonly AnimalMood sad = new(PitchShift: -4, Stretch: 1.25);
    static readonly AnimalMood tired = new(PitchShift: -3, Stretch: 1.5);
    static readonly AnimalMood happy = new(PitchShift: 3, Stretch: .9);
    static readonly AnimalMood calm = new(PitchShift: 0, Stretch: 1);

    /// <summary>Returns the mood that a sound's name contains, or a neutral mood if there is none.</summary>
    public static AnimalMood Find(SoundRequest request)
    {
        if (IsSad(request)) return sad;
        if (request.HasAny("yawn", "settle", "tired", "snooze")) return tired;
        return request.HasAny("positive", "treated", "correct", "happy", "reveal") ? happy : calm;
    }

    public static bool IsSad(SoundRequest request) =>
        request.HasAny("negative", "untreated", "incorrect", "unhappy", "sad", "crying", "moan", "whine", "whines", "wrong");
}
