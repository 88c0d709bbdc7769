using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>Sound clips for a character in the bathroom. Most arrays contain variants of a sound, which are played at random.</summary>
sealed class BathroomVoice(Appearance appearance)
{
    public readonly SoundClip[] whistleClips = GetVoiceClips(appearance, "whistle_idle");
    public readonly SoundClip[] toiletPlopClips = GetClipVariants("plop");
    public readonly SoundClip[] toiletEffortClips = GetVoiceClips(appearance, "effort");
    public readonly SoundClip[] reliefClips = GetVoiceClips(appearance, "relief");
    public readonly SoundClip[] laughClips = GetVoiceClips(appearance, "laugh");
    public readonly SoundClip[] singClips = GetVoiceClips(appearance, "sing");
    public readonly SoundClip[] bathChatClips = GetVoiceClips(appearance, "chat");
    public readonly SoundClip[] cheerClips = GetVoiceClips(appearance, "cheer");
    public readonly SoundClip[] greetingClips = GetVoiceClips(appearance, "chat");
    public readonly SoundClip[] fartClips = GetClipVariants("fart");
    public readonly SoundClip[] needToPeeClips = GetVoiceClips(appearance, "needs_to_pee");
    public readonly SoundClip[] urgentClips = GetVoiceClips(appearance, "uh_oh");
    public readonly SoundClip[] questionClips = GetVoiceClips(appearance, "wow");

    /// <summary>Sound clips of the character peeing: start, loop and end.</summary>
    public readonly SoundClip[] peeClips = [GetClip("drip"), GetClip("pee_loop"), GetClip("drip")];

    public readonly SoundClip jumpClip = GetClip("jump");

    /// <summary>Synthesises in advance all clips whose durations control the timing of a coroutine, so that no coroutine blocks.</summary>
    public void Preload() => HouseSounds.Preload(
        [.. laughClips, .. toiletPlopClips, .. peeClips, .. toiletEffortClips, .. reliefClips, .. whistleClips, .. singClips,
            .. bathChatClips]);
}
