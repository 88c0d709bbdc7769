using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Toybox.Toys.Practices;

/// <summary>What a quiet place sounds like, for the sound books of practices.</summary>
public static class RoomSounds
{
    /// <summary>Nine seconds of air, with a small sound so many times.</summary>
    /// <param name="word">It serves "ambience_WORD_loop".</param>
    /// <param name="sound">Gets its turn.</param>
    public static SoundRecipe AmbienceWith(string word, int times, Func<int, Audio> sound)
    {
        const double Seconds = 9;
        return new($"ambience+{word}", -41, Make) { Kind = SoundKind.Ambience };

        Audio Make(SoundName name)
        {
            var air = Noise.Pink(Seconds + 1, name.Random).BandPass(((Curve)300).Wobble(2 / Seconds, .25), .6) * .2;
            var room = air + Audio.Sequence(times + 1, Seconds / times, turn => sound(turn % times));
            return new Audio(room.Samples[..Audio.Length(Seconds + 1)]).Loop(1);
        }
    }

    /// <summary>A sound of the shared books.</summary>
    public static Audio SharedSound(string sound, int take) => SoundRecipe.Alias("", sound).Generate(new(sound, take));
}
