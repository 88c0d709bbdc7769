using Mobbi.AttachPoints;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Component for a drink from the café. Figures hold it in the left hand, and only drink while they sit.</summary>
public class Juice_TSG : Dish
{
    /// <summary>
    /// Called when the player taps the drink: squashes the glass and plays a sound, even if the figure is standing and not drinking.
    /// </summary>
    protected override void HandleTap()
    {
        PlaySoundOnTransform(SFX.tsg_brick_orange_squeeze, Transform);
        Transform.PunchScale(new(.12f, -.12f, .12f), seconds: .5f, vibrato: 6);
    }

    /// <summary>Sends a figure that has been handed the drink to a chair, because figures only drink while they sit.</summary>
    protected override void HandleServed(AttachPoint point)
    {
        if (point.GetInParents<TSG_Tottle>() is { } guest) counter.SeatTottleAtChair(guest);
    }
}
