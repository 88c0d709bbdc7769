using Toybox.Synth;
using static Toybox.Toys.Sounds.AmbientLoop;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the ambient loops of busy places, such as towns.</summary>
static class TownAmbiences
{
    public static Audio Indoors(SoundRequest request)
    {
        var air = CreateRoomTone(request, 300, loudness: .8);
        var clock = RepeatAtRandom(request, perSecond: .4, loudness: .05, take => ClockSounds.Clock(new("clock", take)));
        return (air + clock).MakeLoop(CrossFadeSeconds);
    }

    public static Audio City(SoundRequest request)
    {
        var air = CreateRoomTone(request, 330, loudness: 1.2);
        var cars = RepeatAtRandom(request, perSecond: .25, loudness: .06, take => EngineSounds.Pass(new("car", take)));
        var birds = RepeatAtRandom(request, perSecond: .3, loudness: .06, take => BirdSounds.Song(new("bird", take)));
        return (air + cars + birds).MakeLoop(CrossFadeSeconds);
    }

    /// <summary>Generates the ambience of a distant, happy crowd.</summary>
    public static Audio Crowd(SoundRequest request)
    {
        var air = CreateRoomTone(request, 600, loudness: 1.2);
        var voices = RepeatAtRandom(request, perSecond: .8, loudness: .12, take => SpeechSounds.Babble(new("kid", take)));
        var cheers = RepeatAtRandom(request, perSecond: .2, loudness: .1, take => LaughterSounds.Cheer(new("cheer", take)));
        return (air + voices + cheers).MakeLoop(CrossFadeSeconds);
    }
}
