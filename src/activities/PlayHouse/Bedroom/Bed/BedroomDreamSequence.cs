using Toybox.Toys.Thoughts;

namespace Mobbi.PlayHouse;

/// <summary>Thought bubble above the sleeping kid, with a sequence of dream images. Each image has its own sound.</summary>
sealed class BedroomDreamSequence : DreamBubble
{
    public BedroomController room = null!;

    /// <summary>Sounds of the dream images, keyed by image. The order of the images changes every night.</summary>
    public Dictionary<Texture, SoundClip> transitionClips = [];

    public BedroomDreamSequence() => Changing += index => room.PlayOneShot(transitionClips[dreamImages[index]]);
}
