using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>All that is heard of somebody in the bathroom. One of each list is picked by chance.</summary>
sealed class BathroomVoice(Appearance appearance)
{
    public readonly SoundClip[] whistleClips = VoiceClips(appearance, "whistle_idle"), toiletPlopClips = Takes("plop"),
        toiletEffortClips = VoiceClips(appearance, "effort"), reliefClips = VoiceClips(appearance, "relief"),
        laughClips = VoiceClips(appearance, "laugh"), singClips = VoiceClips(appearance, "sing"), bathChatClips = VoiceClips(appearance, "chat"),
        cheerClips = VoiceClips(appearance, "cheer"), greetingClips = VoiceClips(appearance, "chat"), fartClips = Takes("fart"),
        needToPeeClips = VoiceClips(appearance, "needs_to_pee"), urgentClips = VoiceClips(appearance, "uh_oh"), questionClips = VoiceClips(appearance, "wow");

    /// <summary>Start, loop and end.</summary>
    public readonly SoundClip[] peeClips = [Clip("drip"), Clip("pee_loop"), Clip("drip")];

    public readonly SoundClip jumpClip = Clip("jump");

    /// <summary>Makes the sounds whose length decides how long a step takes, so that nobody waits for them.</summary>
    public void Preload() => HouseSounds.Preload(
        [.. laughClips, .. toiletPlopClips, .. peeClips, .. toiletEffortClips, .. reliefClips, .. whistleClips, .. singClips,
            .. bathChatClips]);
}
