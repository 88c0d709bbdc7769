using Toybox.Toys.Thoughts;

namespace Mobbi.PlayHouse;

/// <summary>Component for a dream bubble above the sleeping kid. Each dream image has its own sound.</summary>
sealed class BedroomDreamSequence : DreamBubble
{
    public BedroomController room = null!;

    /// <summary>Sound of each dream image. The order of the images changes every night.</summary>
    public Dictionary<Texture, SoundClip> transitionClips = [];

    public BedroomDreamSequence() => Changing += index => room.PlayOneShot(transitionClips[dreamImages[index]]);
}
