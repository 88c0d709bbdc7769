using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Synthesises the sounds of prompts, wrong answers and timers. Their notes are from a pentatonic scale, so they harmonise with any music.
/// </summary>
static class HintSounds
{
    /// <summary>Generates the sound of a prompt for an idle player: two notes that rise like a question.</summary>
    public static Audio Prompt(SoundRequest request)
    {
        int firstStep = request.Take == 1 ? 3 : 2;
        int secondStep = firstStep + 2;
        var melody = Melody.Play(Material.Marimba, interval: .13, ring: .8, steps: [firstStep, secondStep]);
        var glint = Melody.Play(Material.Metal, interval: 0, ring: .3, steps: [secondStep]) * .12;
        return melody + glint.Delayed(.13);
    }

    /// <summary>Generates the sound for a wrong answer: two soft falling notes.</summary>
    public static Audio Wrong(SoundRequest request)
    {
        const double VoiceSeconds = .36;
        double firstPitch = Pitch.FromMidiKey(64);
        double secondPitch = Pitch.FromMidiKey(60);
        var firstNote = Material.Marimba.Hit(firstPitch, hardness: .35, decayFactor: .5);
        var secondNote = Material.Marimba.Hit(secondPitch, hardness: .35, decayFactor: .6) * .9;
        var voicePitch = Exponential((0, firstPitch), (.15, firstPitch), (.17, secondPitch), (VoiceSeconds, secondPitch * .97));
        var voice = Oscillator.WarmSine(VoiceSeconds, voicePitch, overtones: .8) * FadeInOut(.02, .14) * .25;
        return firstNote + secondNote.Delayed(.16) + voice;
    }

    /// <summary>Generates rising notes for the last two seconds of a timer.</summary>
    public static Audio Timer(SoundRequest request) => Audio.Sequence(12, interval: .16, i =>
    {
        var note = Material.Marimba.Hit(Pitch.FromPentatonicStep(i / 2 - 2), hardness: .4, decayFactor: .4) * (.55 + .04 * i);
        var tick = Material.Plastic.Hit(i % 2 == 0 ? 1100 : 900, hardness: .3) * .3;
        return note + tick;
    });

    public static Audio Countdown(SoundRequest request)
    {
        double pitch = Pitch.FromPentatonicStep(request.Name.LastNumber == 0 ? 5 : 3 - request.Name.LastNumber);
        var bar = Material.Marimba.Hit(pitch, hardness: .5, decayFactor: 1.2);
        var tone = Oscillator.WarmSine(.25, pitch) * FadeInOut(.01, .12) * .3;
        return bar + tone;
    }
}
