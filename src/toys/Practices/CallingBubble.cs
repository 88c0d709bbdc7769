using Toybox.Toys.Thoughts;

namespace Toybox.Toys.Practices;

/// <summary>Speech bubble in a waiting room that shows the next patient. It pops when tapped.</summary>
public sealed class CallingBubble : PictureBubble
{
    public CallingBubble()
    {
        growSeconds = 1;
        swellSeconds = .15f;
        popsOnTap = true;
        isTappableWhileGrowing = true;
    }
}
