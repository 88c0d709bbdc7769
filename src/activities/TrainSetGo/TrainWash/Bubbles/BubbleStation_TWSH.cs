using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Bubble machine that blows a short burst of soap bubbles when tapped.</summary>
public class BubbleStation_TWSH : AbstractTappable
{
    const float PuffSeconds = .5f;

    public PoppingBubbleController_TWSH? bubbleController;

    protected override void HandleTap()
    {
        if (!bubbleController.IsAlive())
        {
            Log.Warning("BubbleStation_TWSH: Bubble controller is not assigned!");
            return;
        }
        bubbleController.SpawnBubblesForDuration(PuffSeconds);
        PlaySoundOnTransform(SFX.tsg_bubble_spawn, Transform);
    }
}
