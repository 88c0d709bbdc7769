using Toybox.Toys;
using Toybox.Toys.Sounds;

namespace Toybox.Playthroughs;

/// <summary>Detects sounds that do not exist, and loops that are started repeatedly and never stopped.</summary>
static class SoundFaults
{
    // Names of sounds that are known to exist.
    static readonly HashSet<string> knownSounds = [];

    /// <summary>Returns an error message if a sound repeats a loop that was never stopped. Otherwise, returns null.</summary>
    public static string? FindRepeatedLoop(PlayingSound sound)
    {
        if (!sound.Loops) return null;
        bool isFault = IsTapResponse(sound) || Sound.Playing.Any(other => IsSameLoop(sound, other));
        return isFault ? $"The loop \"{sound.Name}\" is started again and again, but never stopped." : null;
    }

    /// <summary>Returns an error message if the sound library has no recipe or tune for a sound. Otherwise, returns null.</summary>
    public static string? FindMissingRecipe(PlayingSound sound)
    {
        if (knownSounds.Contains(sound.Name)) return null;
        if (SoundLibrary.IsKnown(sound.Name))
        {
            knownSounds.Add(sound.Name);
            return null;
        }
        return IsFromLibrary(sound) ? $"There is no recipe or tune for the sound \"{sound.Name}\"." : null;
    }

    // Whether a tap response has started the sound. A tap response never stops a sound, so a loop would continue forever.
    static bool IsTapResponse(PlayingSound sound) => sound.FollowTarget?.Object.Get<TapResponse>()?.sound == sound.Name;

    static bool IsSameLoop(PlayingSound sound, PlayingSound other) => other is { Loops: true, IsEnding: false, IsPaused: false }
        && other.Clip.Name == sound.Clip.Name && other.Emitter == sound.Emitter;

    // Whether the clip of a sound comes from the sound library. Recordings, and clips that a scene creates itself, can have any name.
    static bool IsFromLibrary(PlayingSound sound)
    {
        if (sound.Group is not null) return true;
        int takes = Sound.Library.GetTraits(sound.Name).VariantCount;
        return Enumerable.Range(0, takes).Any(take => Sound.Library.Find(sound.Name, take) == sound.Clip);
    }
}
