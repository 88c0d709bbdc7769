using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the voices of characters greeting or calling somebody.</summary>
static class GreetingSounds
{
    public static Audio Hello(SoundRequest request) => CharacterVoice.ForName(request).Say(
        new("yu", Seconds: .24, StartPitch: 7, EndPitch: 7),
        new("huu", Seconds: .42, StartPitch: 4, EndPitch: 3));

    /// <summary>Generates a shout that echoes twice in a tunnel.</summary>
    public static Audio Echo(SoundRequest request)
    {
        var call = Hello(request);
        var firstEcho = call.LowPass(1500) * .4;
        var secondEcho = call.LowPass(900) * .16;
        return (call + firstEcho.Delayed(.6) + secondEcho.Delayed(1.2)).Reverb(amount: .4, seconds: .7);
    }

    /// <summary>
    /// Generates the voice of a character calling someone's name from afar, with the falling minor third typical of children.
    /// </summary>
    public static Audio Calling(SoundRequest request)
    {
        var voice = CharacterVoice.ForName(request) with { PitchRange = 1 };
        if (request.Take == 1)
        {
            return voice.Say(
                new("da", Seconds: .18, StartPitch: 7, EndPitch: 7),
                new("da", Seconds: .18, StartPitch: 7, EndPitch: 7),
                new("nii", Seconds: .5, StartPitch: 4, EndPitch: 3.5));
        }
        double endPitch = request.Take > 1 ? 5 : 3.5;
        return voice.Say(
            new("da", Seconds: .3, StartPitch: 7, EndPitch: 7),
            new("nii", Seconds: .55, StartPitch: 4, endPitch));
    }
}
