using Toybox.Toys.Thoughts;

namespace Mobbi.Farm;

/// <summary>Thought bubble showing the bed that the waiting animal wants. Tapping the bubble or the animal enlarges the picture.</summary>
public sealed class ThoughtBubble : PictureBubble
{
    // Whether the thought bubble is needed, because the animal is waiting for its bed.
    bool isWanted;

    public void RevealThoughtBubble(Transform above, Texture? bed)
    {
        isWanted = true;
        followTarget = above;
        Show(bed);
    }

    public void ToggleVisabilty() => largeCopy!.Toggle();

    public void Disappear()
    {
        isWanted = false;
        Pop();
    }

    public void ResetThoughtBubbles() => Hide();

    public void HandleTransitionInComplete()
    {
        if (isWanted && !IsShown) Reveal();
    }
}
