using Toybox.Toys.Thoughts;

namespace Mobbi.Farm;

/// <summary>Shows the bed that the waiting animal thinks of. A tap on the bubble or the animal opens a large copy of the picture.</summary>
public sealed class ThoughtBubble : PictureBubble
{
    // Whether the animal waits for its bed.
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
