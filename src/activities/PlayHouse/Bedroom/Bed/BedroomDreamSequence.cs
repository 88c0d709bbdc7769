using Toybox.Toys.Thoughts;

namespace Mobbi.PlayHouse;

/// <summary>The sleeping kid's dreams. Each is heard as it comes in.</summary>
sealed class BedroomDreamSequence : DreamBubble
{
    public BedroomController room = null!;

    /// <summary>By picture, since each night has another order.</summary>
    public Dictionary<Texture, SoundClip> transitionClips = [];

    public BedroomDreamSequence() => Changing += turn => room.PlayOneShot(transitionClips[dreamImages[turn]]);
}
