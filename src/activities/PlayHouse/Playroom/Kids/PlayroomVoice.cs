using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>Sound clips of a kid in the playroom.</summary>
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
    public readonly SoundClip fartClip = Clip("fart");
    public readonly SoundClip jumpClip = Clip("jump");
    public readonly SoundClip bounceClip = Clip("boing");
    public readonly SoundClip flip1Clip = Clip("spin");
    public readonly SoundClip flip2Clip = Clip("swish");
    public readonly SoundClip slideDownClip = Clip("slide");
    public readonly SoundClip slideEndClip = Clip("land");
    public readonly SoundClip slideBoopClip = Clip("bump");

    static SoundClip GetVoiceClip(string what, int take) => Takes($"vo_kid_{what}")[take];
}
