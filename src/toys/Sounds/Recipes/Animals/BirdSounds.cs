using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the calls of wild birds.</summary>
static class BirdSounds
{
    static readonly string[] songRecordings = ["bird", "thrush", "songbird", "warbler"];

    /// <summary>
    /// Returns recorded birdsong, with a different bird for each take. For a sad bird or a wrong answer, only the first notes are heard, at
    /// a lower pitch.
    /// </summary>
    public static Audio Song(SoundRequest request)
    {
        int firstIndex = (int)(request.Random.Next() * songRecordings.Length);
        int index = (firstIndex + request.Take) % songRecordings.Length;
        if (!AnimalMood.IsSad(request)) return RecordedSound.CreateAudio(request, songRecordings[index], speed: .72);
        return RecordedSound.CreateAudio(request, songRecordings[index], speed: .55).LimitTo(.5) * FadeInOut(0, .2);
    }

    public static Audio Gull(SoundRequest request)
    {
        var gull = new SpeechVoice { Pitch = 640, Age = 2.2, Roughness = .1, CutoffFrequency = 3200, Breathiness = .1 };
        return gull.Call("kiAo", seconds: .5, pitches: [2, 8, 6, -3])
            .FollowedBy(gull.Call("yAo", seconds: .17, pitches: [6, 1]), gap: .05)
            .FollowedBy(gull.Call("yAo", seconds: .17, pitches: [5, 0]), gap: .05)
            .FollowedBy(gull.Call("yAo", seconds: .16, pitches: [4, -1]), gap: .05);
    }

    public static Audio Crow(SoundRequest request)
    {
        var crow = new SpeechVoice
        {
            Pitch = 330, Age = 1.5, Roughness = .75, CutoffFrequency = 3000, Breathiness = .35, Tremolo = (47, .5),
        };
        return Audio.Sequence(2, interval: .42, _ => crow.Call("kRAA", seconds: .28, pitches: [1, 2, 0, -3]));
    }

    public static Audio Owl(SoundRequest request)
    {
        var owl = new SpeechVoice { Pitch = 330, Age = 1.5, Breathiness = .2 };
        return owl.Say(
            new("hu", Seconds: .2, StartPitch: 0, EndPitch: 1),
            new(".", Seconds: .12, StartPitch: 0, EndPitch: 0),
            new("huuu", Seconds: .55, StartPitch: 2, EndPitch: -1)).Reverb(amount: .25);
    }
}
