using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>All that is heard of somebody in the bathroom. One of each list is picked by chance.</summary>
sealed class BathroomVoice(Appearance appearance)
{
    public readonly SoundClip[] whistleClips = Said(appearance, "whistle_idle"), toiletPlopClips = Takes("plop"),
        toiletEffortClips = Said(appearance, "effort"), reliefClips = Said(appearance, "relief"),
        laughClips = Said(appearance, "laugh"), singClips = Said(appearance, "sing"), bathChatClips = Said(appearance, "chat"),
        cheerClips = Said(appearance, "cheer"), greetingClips = Said(appearance, "chat"), fartClips = Takes("fart"),
        needToPeeClips = Said(appearance, "needs_to_pee"), urgentClips = Said(appearance, "uh_oh"), questionClips = Said(appearance, "wow");

    /// <summary>Start, loop and end.</summary>
    public readonly SoundClip[] peeClips = [Clip("drip"), Clip("pee_loop"), Clip("drip")];

    public readonly SoundClip jumpClip = Clip("jump");

    /// <summary>Makes the sounds whose length decides how long a step takes, so that nobody waits for them.</summary>
    public void MakeAhead() => HouseSounds.MakeAhead(
        [.. laughClips, .. toiletPlopClips, .. peeClips, .. toiletEffortClips, .. reliefClips, .. whistleClips, .. singClips,
            .. bathChatClips]);
}
