using Toybox.Toys.Thoughts;

namespace Mobbi.AtTheVet;

/// <summary>
/// Speech bubble with a picture of the pet that an owner is asking for. Counts taps, because several taps earn the player a hint.
/// </summary>
sealed class PickSpeechBubble : PictureBubble, IPointerDown, IDragListener
{
    int tapCount;

    public PickSpeechBubble()
    {
        growSeconds = .25f;
        swellSeconds = .15f;
        popsOnTap = true;
        cloudSound = Audio_AtTheVet.SFX.avet_thought_bubble_in;
        popSound = Audio_AtTheVet.SFX.avet_thought_bubble_out;
        Tapped += () =>
        {
            tapCount++;
            OnBubbleTap?.Invoke(tapCount);
        };
    }

    /// <summary>Raised when the player taps the speech bubble, with the number of taps so far.</summary>
    public event Action<int>? OnBubbleTap;

    // As a drag listener, the bubble also consumes drags. Otherwise, a finger that slips during a tap would drag the owner.
    bool IDragListener.CanBeDragged => false;

    /// <summary>Consumes the touch, so that it does not also count as a tap on the owner, the parent of the speech bubble.</summary>
    public void OnPointerDown(PointerEvent pointer) { }
}
