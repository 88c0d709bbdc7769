using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>Sound clips of a kid in the playroom.</summary>
/// <param name="take">Index of the kid's voice, from 0 to 2.</param>
sealed class PlayroomVoice(int take)
{
    public readonly SoundClip ohClip = VoiceClip("startled", take);
    public readonly SoundClip uhohClip = VoiceClip("uh_oh", take);
    public readonly SoundClip weeClip = VoiceClip("whee", take);
    public readonly SoundClip woohooClip = VoiceClip("woohoo", take);
    public readonly SoundClip yayClip = VoiceClip("yay", take);
    public readonly SoundClip wowClip = VoiceClip("wow", take);
    public readonly SoundClip laughClip = VoiceClip("laugh", take);
    public readonly SoundClip fartClip = Clip("fart");
    public readonly SoundClip jumpClip = Clip("jump");
    public readonly SoundClip bounceClip = Clip("boing");
    public readonly SoundClip flip1Clip = Clip("spin");
    public readonly SoundClip flip2Clip = Clip("swish");
    public readonly SoundClip slideDownClip = Clip("slide");
    public readonly SoundClip slideEndClip = Clip("land");
    public readonly SoundClip slideBoopClip = Clip("bump");

    static SoundClip VoiceClip(string what, int take) => Takes($"vo_kid_{what}")[take];
}
