using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>All that is heard of a kid in the playroom.</summary>
/// <param name="take">Which of three voices is his.</param>
sealed class PlayroomVoice(int take)
{
    public readonly SoundClip ohClip = Says("startled", take), uhohClip = Says("uh_oh", take), weeClip = Says("whee", take),
        woohooClip = Says("woohoo", take), yayClip = Says("yay", take), wowClip = Says("wow", take), laughClip = Says("laugh", take),
        fartClip = Clip("fart"), jumpClip = Clip("jump"), bounceClip = Clip("boing"), flip1Clip = Clip("spin"), flip2Clip = Clip("swish"),
        slideDownClip = Clip("slide"), slideEndClip = Clip("land"), slideBoopClip = Clip("bump");

    static SoundClip Says(string what, int take) => Takes($"vo_kid_{what}")[take];
}
