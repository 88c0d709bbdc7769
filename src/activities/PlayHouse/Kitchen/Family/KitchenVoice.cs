using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>All that is heard of somebody in the kitchen. One of each list is picked by chance.</summary>
sealed class KitchenVoice(Appearance appearance)
{
    public readonly SoundClip[] yumYumClips = Said(appearance, "yum"), munchingClips = Takes("munch"), singAlongClips = Said(appearance, "sing"),
        determinedClips = Said(appearance, "triumph"), happyClips = Said(appearance, "cheer"), happyFoodClips = Said(appearance, "wow"),
        burpClips = Takes("burp");
}
