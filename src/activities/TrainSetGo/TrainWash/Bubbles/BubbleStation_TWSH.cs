using Toybox.Toys.Presents;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>A machine that blows a puff of bubbles at each tap.</summary>
public class BubbleStation_TWSH : AbstractTappable
{
    const float PuffSeconds = .5f, Fan = 18;

    public BubbleSquirter bubbleController = null!;

    protected override void HandleTap()
    {
        Object.Act("Wobble");
        bubbleController.Squirt(PuffSeconds, Blow);
        PlaySoundOnTransform(SFX.tsg_bubble_spawn, Transform);
    }

    Vector3 Blow() => bubbleController.squirters[0]
        .WayToWorld(Vector3.Transform(new(0, 0, Chance.Between(12, 28f)), Angle.Turn(Chance.Between(-Fan, Fan), 0, 0)));
}
