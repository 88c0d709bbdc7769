using Toybox.Toys.Thoughts;

namespace Mobbi.DoctorDoctor;

/// <summary>Shows the kid whose turn it is, until a tap pops it.</summary>
sealed class WR_SpeechBubble : PictureBubble
{
    public WR_SpeechBubble()
    {
        growSeconds = 1;
        swellSeconds = .15f;
        popsOnTap = true;
    }
}
