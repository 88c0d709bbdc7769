using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>All that is heard of somebody in the kitchen. One of each list is picked by chance.</summary>
sealed class KitchenVoice(Appearance who)
{
    public readonly SoundClip[] yumYumClips = Said(who, "yum"), munchingClips = Takes("munch"), singAlongClips = Said(who, "sing"),
        determinedClips = Said(who, "triumph"), happyClips = Said(who, "cheer"), happyFoodClips = Said(who, "wow"),
        burpClips = Takes("burp");
}
