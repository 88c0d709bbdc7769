using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Toybox.Toys.Practices;

/// <summary>Creates ambient sounds for quiet rooms, such as a waiting room.</summary>
public static class RoomSounds
{
    /// <summary>Creates a recipe for a nine-second ambience loop: soft noise, with quiet sounds at regular intervals.</summary>
    /// <param name="word">Middle part of the sound's name, "ambience_WORD_loop".</param>
    /// <param name="times">Number of quiet sounds in the loop.</param>
    /// <param name="sound">Generates a quiet sound. The argument is its index in the loop.</param>
    public static SoundRecipe CreateAmbience(string word, int times, Func<int, Audio> sound)
    {
        const double Seconds = 9;
        return new($"ambience+{word}", -41, Make) { Kind = SoundKind.Ambience };

        Audio Make(SoundRequest request)
        {
            var air = Noise.Pink(Seconds + 1, request.Random).BandPass(((Curve)300).WithVibrato(2 / Seconds, depth: .25), resonance: .6)
                * .2;
            var room = air + Audio.Sequence(times + 1, Seconds / times, turn => sound(turn % times));
            return new Audio(room.Samples[..Audio.ToSampleCount(Seconds + 1)]).MakeLoop(fadeSeconds: 1);
        }
    }

    /// <summary>Generates a shared sound, which is available to all activities.</summary>
    public static Audio CreateSharedSound(string sound, int take) => SoundRecipe.Alias("", sound).Generate(new(sound, take));
}
