namespace Toybox.Toys.Sounds;

/// <summary>Effect of an animal's mood on its call. The mood is selected by words in the sound's name, such as "sad" or "happy".</summary>
/// <param name="PitchShift">Change of the pitch, in semitones.</param>
/// <param name="Stretch">Multiplier of the duration.</param>
readonly record struct AnimalMood(double PitchShift, double Stretch)
{
    static readonly AnimalMood sad = new(PitchShift: -4, Stretch: 1.25);
    static readonly AnimalMood tired = new(PitchShift: -3, Stretch: 1.5);
    static readonly AnimalMood happy = new(PitchShift: 3, Stretch: .9);
    static readonly AnimalMood calm = new(PitchShift: 0, Stretch: 1);

    /// <summary>Returns the mood in a sound's name. If there is none, returns a neutral mood.</summary>
    public static AnimalMood Find(SoundRequest request)
    {
        if (IsSad(request)) return sad;
        if (request.HasAny("yawn", "settle", "tired", "snooze")) return tired;
        return request.HasAny("positive", "treated", "correct", "happy", "reveal") ? happy : calm;
    }

    public static bool IsSad(SoundRequest request) =>
        request.HasAny("negative", "untreated", "incorrect", "unhappy", "sad", "crying", "moan", "whine", "whines", "wrong");
}
