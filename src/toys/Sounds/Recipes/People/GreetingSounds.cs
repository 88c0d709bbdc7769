using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the voices of characters that greet or call somebody.</summary>
static class GreetingSounds
{
    public static Audio Hello(SoundRequest request) => CharacterVoice.ForName(request).Say(
        new("yu", Seconds: .24, StartPitch: 7, EndPitch: 7),
        new("huu", Seconds: .42, StartPitch: 4, EndPitch: 3));

    /// <summary>Generates a shout in a tunnel, with two echoes.</summary>
    public static Audio Echo(SoundRequest request)
    {
        var call = Hello(request);
        var firstEcho = call.LowPass(1500) * .4;
        var secondEcho = call.LowPass(900) * .16;
        return (call + firstEcho.Delayed(.6) + secondEcho.Delayed(1.2)).Reverb(amount: .4, seconds: .7);
    }

    /// <summary>
    /// Generates the call of a character shouting someone's name from afar, with the falling minor third that children use.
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
