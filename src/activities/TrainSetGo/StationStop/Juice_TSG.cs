using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>A drink from the counter. It goes into the other hand than food does, and is drunk sitting down.</summary>
public class Juice_TSG : Dish
{
    /// <summary>Whoever stands does not drink, but no tap on the glass is in vain.</summary>
    protected override void HandleTap()
    {
        PlaySoundOnTransform(SFX.tsg_brick_orange_squeeze, Transform);
        Transform.PunchScale(new(.12f, -.12f, .12f), .5f, vibrato: 6);
    }
}
