using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>Voice and sound clips of a kid in the playroom.</summary>
/// <param name="take">Index of the kid's voice, from 0 to 2.</param>
sealed class PlayroomVoice(int take)
{
    public readonly SoundClip ohClip = GetVoiceClip("startled", take);
    public readonly SoundClip uhohClip = GetVoiceClip("uh_oh", take);
    public readonly SoundClip weeClip = GetVoiceClip("whee", take);
    public readonly SoundClip woohooClip = GetVoiceClip("woohoo", take);
    public readonly SoundClip yayClip = GetVoiceClip("yay", take);
    public readonly SoundClip wowClip = GetVoiceClip("wow", take);
    public readonly SoundClip laughClip = GetVoiceClip("laugh", take);
    public readonly SoundClip fartClip = GetClip("fart");
    public readonly SoundClip jumpClip = GetClip("jump");
    public readonly SoundClip bounceClip = GetClip("boing");
    public readonly SoundClip flip1Clip = GetClip("spin");
    public readonly SoundClip flip2Clip = GetClip("swish");
    public readonly SoundClip slideDownClip = GetClip("slide");
    public readonly SoundClip slideEndClip = GetClip("land");
    public readonly SoundClip slideBoopClip = GetClip("bump");

    static SoundClip GetVoiceClip(string what, int take) => GetClipVariants($"vo_kid_{what}")[take];
}
