using Toybox.Toys.Thoughts;

namespace Mobbi.AtTheVet;

/// <summary>
/// Component for a speech bubble with a picture of the pet that an owner asks for. It counts taps, because the player gets a hint after
/// several taps.
/// </summary>
sealed class PickSpeechBubble : PictureBubble, IPointerDown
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

    /// <summary>Raised when the player has tapped the speech bubble. Called with the number of taps so far.</summary>
    public event Action<int>? OnBubbleTap;

    /// <summary>Consumes the touch, so that it does not count as a tap on the owner, who is the parent of the speech bubble.</summary>
    public void OnPointerDown(PointerEvent pointer) { }
}
