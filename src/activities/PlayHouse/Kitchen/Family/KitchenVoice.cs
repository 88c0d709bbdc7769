using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>Sound clips of a character in the kitchen. Each array holds variants, of which a random one is played.</summary>
sealed class KitchenVoice(Appearance appearance)
{
    public readonly SoundClip[] yumYumClips = GetVoiceClips(appearance, "yum");
    public readonly SoundClip[] munchingClips = GetClipVariants("munch");
    public readonly SoundClip[] singAlongClips = GetVoiceClips(appearance, "sing");
    public readonly SoundClip[] determinedClips = GetVoiceClips(appearance, "triumph");
    public readonly SoundClip[] happyClips = GetVoiceClips(appearance, "cheer");
    public readonly SoundClip[] happyFoodClips = GetVoiceClips(appearance, "wow");
    public readonly SoundClip[] burpClips = GetClipVariants("burp");
}
