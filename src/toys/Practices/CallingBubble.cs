using Toybox.Toys.Thoughts;

namespace Toybox.Toys.Practices;

/// <summary>Shows whose turn it is, until a tap pops it.</summary>
public sealed class CallingBubble : PictureBubble
{
    public CallingBubble()
    {
        growSeconds = 1;
        swellSeconds = .15f;
        popsOnTap = true;
    }
}
