using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>All that is heard of somebody in the kitchen. One of each list is picked by chance.</summary>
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
