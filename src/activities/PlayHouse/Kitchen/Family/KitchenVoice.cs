using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>Sound clips of a character in the kitchen. One clip of each array is played at random.</summary>
sealed class KitchenVoice(Appearance appearance)
{
    public readonly SoundClip[] yumYumClips = VoiceClips(appearance, "yum");
    public readonly SoundClip[] munchingClips = Takes("munch");
    public readonly SoundClip[] singAlongClips = VoiceClips(appearance, "sing");
    public readonly SoundClip[] determinedClips = VoiceClips(appearance, "triumph");
    public readonly SoundClip[] happyClips = VoiceClips(appearance, "cheer");
    public readonly SoundClip[] happyFoodClips = VoiceClips(appearance, "wow");
    public readonly SoundClip[] burpClips = Takes("burp");
}
