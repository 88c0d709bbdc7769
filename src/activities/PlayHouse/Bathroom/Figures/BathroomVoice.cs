using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>All that is heard of somebody in the bathroom. One of each list is picked by chance.</summary>
sealed class BathroomVoice(Look who)
{
    public readonly SoundClip[] whistleClips = Said(who, "whistle_idle").Prepared(), toiletPlopClips = Takes("plop").Prepared(),
        toiletEffortClips = Said(who, "effort").Prepared(), reliefClips = Said(who, "relief").Prepared(),
        laughClips = Said(who, "laugh").Prepared(), singClips = Said(who, "sing").Prepared(), bathChatClips = Said(who, "chat").Prepared(),
        cheerClips = Said(who, "cheer"), greetingClips = Said(who, "chat"), fartClips = Takes("fart"),
        needToPeeClips = Said(who, "needs_to_pee"), urgentClips = Said(who, "uh_oh"), questionClips = Said(who, "wow");

    /// <summary>Start, loop and end.</summary>
    public readonly SoundClip[] peeClips = HouseSounds.Prepared([Clip("drip"), Clip("pee_loop"), Clip("drip")]);

    public readonly SoundClip jumpClip = Clip("jump");
}
