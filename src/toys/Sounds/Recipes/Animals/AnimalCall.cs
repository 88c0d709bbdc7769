using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Generates animal calls from phonemes or recordings. The sound's name can contain a mood and an age, which affect pitch and tempo.
/// </summary>
static class AnimalCall
{
    /// <summary>
    /// Synthesises the call of an animal. A mood in the sound's name changes the call: for example, a happy animal calls twice, and a
    /// crying one sobs first.
    /// </summary>
    /// <param name="sounds">Phonemes of the call, such as "a@" for a sloth.</param>
    /// <param name="pitches">Melody of the call, in semitones above the base pitch of the voice.</param>
    public static Audio Create(SoundRequest request, SpeechVoice voice, string sounds, double seconds, params double[] pitches)
    {
        if (IsYoung(request)) voice = voice with { Pitch = voice.Pitch * 1.5, FormantScale = voice.FormantScale * 1.25 };
        if (request.Has("oops")) return CallOops(voice, sounds);
        if (request.Has("passive")) return voice.Call("m@", seconds: .45, pitches: [2, 1, 7]);
        if (request.Has("naseous")) return voice.Call("bluAe", seconds: .7, pitches: [0, 2, -5]);

        var (pitchShift, stretch) = AnimalMood.Find(request);
        bool isHappy = pitchShift > 0;
        if (isHappy) return CallOnce(seconds * .6).FollowedBy(CallOnce(seconds * .8, transposition: 3), gap: .06);
        if (request.Has("crying")) return Sob(voice, sounds).FollowedBy(CallOnce(seconds * 1.5, transposition: 2), gap: .06);
        return CallOnce(seconds * stretch);

        Audio CallOnce(double length, double transposition = 0)
        {
            var transposed = pitches.Select(pitch => pitch + transposition);
            return voice.Call(sounds, length, BendMelody([.. transposed], pitchShift));
        }
    }

    /// <summary>Returns a recorded animal call. The animal's age and mood change the playback speed, and thus the pitch.</summary>
    public static Audio FromRecording(SoundRequest request, string animal, double speed = 1)
    {
        double youngSpeed = speed * (IsYoung(request) ? 1.35 : 1);
        return RecordedSound.CreateAudio(request, animal, youngSpeed * Math.Pow(2, AnimalMood.Find(request).PitchShift / 12));
    }

    public static bool IsYoung(SoundRequest request) => request.HasAny("baby", "calf", "lamb", "piglet", "kitten", "chick", "small");

    static Audio CallOops(SpeechVoice voice, string sounds)
    {
        var high = voice.Call(sounds, seconds: .2, pitches: [5, 5]);
        var low = voice.Call(sounds, seconds: .4, pitches: [1, 1, -1]);
        return high.FollowedBy(low, gap: .08);
    }

    static Audio Sob(SpeechVoice voice, string sounds) =>
        Audio.Sequence(2, interval: .24, _ => voice.Call(sounds, seconds: .15, pitches: [6, 3]) * .8);

    /// <summary>Tilts a melody: raises its end and lowers its start, or the reverse if the shift is negative.</summary>
    /// <param name="shift">Change of the interval between the first and the last note, in semitones.</param>
    static double[] BendMelody(double[] pitches, double shift)
    {
        // Pivot of the bend: the position in the melody at which the pitch stays the same, as a fraction. The end changes more than the
        // beginning.
        const double FixedPosition = .4;
        double last = Math.Max(pitches.Length - 1, 1);
        return [.. pitches.Select((pitch, i) => pitch + shift * (i / last - FixedPosition))];
    }
}
