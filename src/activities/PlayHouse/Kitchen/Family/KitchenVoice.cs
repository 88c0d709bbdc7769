using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>All that is heard of somebody in the kitchen. One of each list is picked by chance.</summary>
sealed class KitchenVoice(Appearance appearance)
{
    public readonly SoundClip[] yumYumClips = VoiceClips(appearance, "yum"), munchingClips = Takes("munch"), singAlongClips = VoiceClips(appearance, "sing"),
        determinedClips = VoiceClips(appearance, "triumph"), happyClips = VoiceClips(appearance, "cheer"), happyFoodClips = VoiceClips(appearance, "wow"),
        burpClips = Takes("burp");
}
