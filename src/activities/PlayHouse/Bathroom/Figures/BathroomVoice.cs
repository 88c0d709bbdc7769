using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>Sound clips of a character in the bathroom. One clip of each array is played at random.</summary>
sealed class BathroomVoice(Appearance appearance)
{
    public readonly SoundClip[] whistleClips = VoiceClips(appearance, "whistle_idle");
    public readonly SoundClip[] toiletPlopClips = Takes("plop");
    public readonly SoundClip[] toiletEffortClips = VoiceClips(appearance, "effort");
    public readonly SoundClip[] reliefClips = VoiceClips(appearance, "relief");
    public readonly SoundClip[] laughClips = VoiceClips(appearance, "laugh");
    public readonly SoundClip[] singClips = VoiceClips(appearance, "sing");
    public readonly SoundClip[] bathChatClips = VoiceClips(appearance, "chat");
    public readonly SoundClip[] cheerClips = VoiceClips(appearance, "cheer");
    public readonly SoundClip[] greetingClips = VoiceClips(appearance, "chat");
    public readonly SoundClip[] fartClips = Takes("fart");
    public readonly SoundClip[] needToPeeClips = VoiceClips(appearance, "needs_to_pee");
    public readonly SoundClip[] urgentClips = VoiceClips(appearance, "uh_oh");
    public readonly SoundClip[] questionClips = VoiceClips(appearance, "wow");

    /// <summary>Sound of a character who pees, in three clips: start, loop and end.</summary>
    public readonly SoundClip[] peeClips = [Clip("drip"), Clip("pee_loop"), Clip("drip")];

    public readonly SoundClip jumpClip = Clip("jump");

    /// <summary>
    /// Synthesises in advance the clips whose durations determine the timing of a coroutine, so that no coroutine blocks.
    /// </summary>
    public void Preload() => HouseSounds.Preload(
        [.. laughClips, .. toiletPlopClips, .. peeClips, .. toiletEffortClips, .. reliefClips, .. whistleClips, .. singClips,
            .. bathChatClips]);
}
