using Toybox.Toys.Thoughts;

namespace Mobbi.PlayHouse;

/// <summary>Dream bubble of the sleeping kid. Each dream has its own sound.</summary>
sealed class BedroomDreamSequence : DreamBubble
{
    public BedroomController room = null!;

    /// <summary>Sounds by dream image, because the order of the images changes every night.</summary>
    public Dictionary<Texture, SoundClip> transitionClips = [];

    public BedroomDreamSequence() => Changing += index => room.PlayOneShot(transitionClips[dreamImages[index]]);
}
