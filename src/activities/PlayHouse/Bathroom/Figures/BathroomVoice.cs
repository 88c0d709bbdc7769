using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>All that is heard of somebody in the bathroom. One of each list is picked by chance.</summary>
sealed class BathroomVoice(Appearance who)
{
    public readonly SoundClip[] whistleClips = Said(who, "whistle_idle"), toiletPlopClips = Takes("plop"),
        toiletEffortClips = Said(who, "effort"), reliefClips = Said(who, "relief"),
        laughClips = Said(who, "laugh"), singClips = Said(who, "sing"), bathChatClips = Said(who, "chat"),
        cheerClips = Said(who, "cheer"), greetingClips = Said(who, "chat"), fartClips = Takes("fart"),
        needToPeeClips = Said(who, "needs_to_pee"), urgentClips = Said(who, "uh_oh"), questionClips = Said(who, "wow");

    /// <summary>Start, loop and end.</summary>
    public readonly SoundClip[] peeClips = [Clip("drip"), Clip("pee_loop"), Clip("drip")];

    public readonly SoundClip jumpClip = Clip("jump");

    /// <summary>Makes the sounds whose length decides how long a step takes, so that nobody waits for them.</summary>
    public void MakeAhead() => HouseSounds.MakeAhead(
        [.. laughClips, .. toiletPlopClips, .. peeClips, .. toiletEffortClips, .. reliefClips, .. whistleClips, .. singClips,
            .. bathChatClips]);
}
