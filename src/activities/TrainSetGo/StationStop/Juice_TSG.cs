using Mobbi.AttachPoints;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Drink from the café. Figures hold it in the left hand and drink only while seated.</summary>
public class Juice_TSG : Dish
{
    /// <summary>Squashes the glass and plays a sound, even if nobody is drinking.</summary>
    protected override void HandleTap()
    {
        PlaySoundOnTransform(SFX.tsg_brick_orange_squeeze, Transform);
        Transform.PunchScale(new(.12f, -.12f, .12f), seconds: .5f, vibrato: 6);
    }

    /// <summary>Sends the figure that has received the drink to a chair, because figures drink only while seated.</summary>
    protected override void HandleServed(AttachPoint point)
    {
        if (point.GetInParents<TSG_Tottle>() is { } guest) counter.SeatTottleAtChair(guest);
    }
}
