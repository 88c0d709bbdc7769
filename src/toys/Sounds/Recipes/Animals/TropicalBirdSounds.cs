using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the calls of tropical birds.</summary>
static class TropicalBirdSounds
{
    /// <summary>Generates the sound of a parrot: a screech, followed by a whistle that it mimics.</summary>
    public static Audio Parrot(SoundRequest request)
    {
        const double FallSeconds = .3;
        var parrot = new SpeechVoice { Pitch = 560, Age = 2.1, Roughness = .5, CutoffFrequency = 3400, Breathiness = .2 };
        var screech = parrot.Call("kRAk", seconds: .22, pitches: [0, 6, 3]);
        var risingNote = Oscillator.WarmSine(seconds: .16, Glide(900, 1700), overtones: .2) * FadeInOut(.02, .05);
        var fallingPitch = Exponential((0, 1750), (.1, 1700), (FallSeconds, 900));
        var fallingNote = Oscillator.WarmSine(FallSeconds, fallingPitch, overtones: .2) * FadeInOut(.02, .1);
        var whistle = risingNote.FollowedBy(fallingNote, gap: .05) * .8;
        return screech.FollowedBy(whistle, gap: .12);
    }

    /// <summary>Generates the sound of a toucan: a clattering beak, followed by two croaks. A sad toucan only croaks.</summary>
    public static Audio Toucan(SoundRequest request)
    {
        var toucan = new SpeechVoice { Pitch = 300, Age = 1.6, Roughness = .3, Tremolo = (36, .9), CutoffFrequency = 2400 };
        if (AnimalMood.IsSad(request)) return toucan.Call("RRo", seconds: .6, pitches: [0, 1, -6]);
        var beak = Audio.Sequence(5, interval: .055, _ => Material.Wood.Hit(1150, hardness: .6, decayFactor: .2)) * .7;
        var croaks = Audio.Sequence(2, interval: .2, _ => toucan.Call("RR", seconds: .15, pitches: [0, 2]));
        return beak + croaks.Delayed(.36);
    }

    /// <summary>Generates the sound of an ostrich: deep booming with a closed beak.</summary>
    public static Audio Ostrich(SoundRequest request)
    {
        var ostrich = new SpeechVoice { Pitch = 190, Age = .2, Breathiness = .1, CutoffFrequency = 900 };
        var shortBoom = ostrich.Call("mu", seconds: .18, pitches: [0, 0]);
        var longBoom = ostrich.Call("muuu", seconds: .7, pitches: [0, 4, 4, -1]);
        return shortBoom.FollowedBy(shortBoom, gap: .12).FollowedBy(longBoom, gap: .12);
    }

    public static Audio Flamingo(SoundRequest request)
    {
        var flamingo = new SpeechVoice { Pitch = 420, Age = 1.6, Roughness = .4, CutoffFrequency = 2600 };
        return Audio.Sequence(6, interval: .105, i =>
        {
            int step = i % 3;
            return flamingo.Call("gA", seconds: .07, pitches: [step * 2, step * 2 + 2]) * (step == 1 ? 1 : .65);
        });
    }

    /// <summary>Generates the sound of a pelican: a beak snapping shut, followed by a gulp.</summary>
    public static Audio Pelican(SoundRequest request)
    {
        var beak = Material.Wood.Hit(560, hardness: .7, decayFactor: .6);
        var pouch = Material.Skin.Hit(380, hardness: .5, decayFactor: .7) * .8;
        var gulp = EatingSounds.Swallow(new SoundRequest("sip").Random);
        var splash = SplashSounds.Splat(new("splat", request.Take)) * .3;
        return beak + pouch.Delayed(.02) + gulp.Delayed(.22) + splash.Delayed(.05);
    }
}
