using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>All that is heard of a kid in the playroom.</summary>
/// <param name="take">Which of three voices is his.</param>
sealed class PlayroomVoice(int take)
{
    public readonly SoundClip ohClip = VoiceClip("startled", take), uhohClip = VoiceClip("uh_oh", take), weeClip = VoiceClip("whee", take),
        woohooClip = VoiceClip("woohoo", take), yayClip = VoiceClip("yay", take), wowClip = VoiceClip("wow", take), laughClip = VoiceClip("laugh", take),
        fartClip = Clip("fart"), jumpClip = Clip("jump"), bounceClip = Clip("boing"), flip1Clip = Clip("spin"), flip2Clip = Clip("swish"),
        slideDownClip = Clip("slide"), slideEndClip = Clip("land"), slideBoopClip = Clip("bump");

    static SoundClip VoiceClip(string what, int take) => Takes($"vo_kid_{what}")[take];
}
