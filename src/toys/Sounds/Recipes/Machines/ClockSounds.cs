using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of clocks.</summary>
static class ClockSounds
{
    public static Audio Clock(SoundRequest request) => Audio.Sequence(4, interval: .22,
        i => Tick(i % 2 == 0 ? 820 : 620) + Material.Metal.Hit(1400, hardness: .1, decayFactor: .06) * .1);

    /// <summary>Generates the sound of a clock in fast-forward: rapid ticks and a rising tone.</summary>
    public static Audio FastForward(SoundRequest request)
    {
        var ticks = Audio.Sequence(16, interval: .05, i => Tick(i % 2 == 0 ? 900 : 700) * .8);
        return ticks + SlideSounds.Rise(new("rise")) * .3;
    }

    /// <summary>Generates the sound of an alarm clock with a mechanical bell.</summary>
    public static Audio Alarm(SoundRequest request)
    {
        var lowBell = Material.Bell.Hit(Pitch.FromMidiKey(76), hardness: .3, decayFactor: .25);
        var highBell = Material.Bell.Hit(Pitch.FromMidiKey(79), hardness: .3, decayFactor: .25);
        return Audio.Sequence(14, interval: .055, i => (i % 2 == 0 ? lowBell : highBell) * (i < 12 ? .7 : .4));
    }

    public static Audio Tick(double pitch) => Material.Wood.Hit(pitch, hardness: .4, decayFactor: .25);
}
