using Toybox.Toys.Thoughts;

namespace Mobbi.AtTheVet;

/// <summary>The pet that an owner wishes for. It counts its taps: who asks often gets help.</summary>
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
        Tapped += () => OnBubbleTap?.Invoke(++tapCount);
    }

    /// <summary>With the number of taps so far.</summary>
    public event Action<int>? OnBubbleTap;

    /// <summary>Or else its owner, on whom it hangs, would take each tap for his own.</summary>
    public void OnPointerDown(PointerEvent pointer) { }
}
