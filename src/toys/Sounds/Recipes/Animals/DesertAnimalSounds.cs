using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of desert animals.</summary>
static class DesertAnimalSounds
{
    /// <summary>Generates the gurgling groan of a camel.</summary>
    public static Audio Camel(SoundRequest request)
    {
        var camel = new SpeechVoice
        {
            Pitch = 150, Age = .6, Roughness = .7, Breathiness = .3, CutoffFrequency = 2300, Tremolo = (31, .85),
        };
        return camel.Call("oRAAo", seconds: 1.1, pitches: [2, 5, 0, -2, -7]) + BubbleSounds.Bubbles(new("bubbles", request.Take)) * .25;
    }

    public static Audio Kangaroo(SoundRequest request)
    {
        var leap = TapSounds.Pop(seconds: .12, startPitch: 220, endPitch: 620);
        var landing = Material.Skin.Hit(340, hardness: .5, decayFactor: .4) * .7;
        return Audio.Sequence(3, interval: .3, _ => leap + landing.Delayed(.17));
    }

    /// <summary>Generates the alarm call of a meerkat.</summary>
    public static Audio Meerkat(SoundRequest request)
    {
        var meerkat = new SpeechVoice { Pitch = 620, Age = 2.3, Breathiness = .12, CutoffFrequency = 2600 };
        var bark = meerkat.Call("wA", seconds: .1, pitches: [6, 9, 0]);
        return Audio.Mix([(0, bark), (.24, bark), (.36, bark * .7), (.6, bark)]);
    }
}
