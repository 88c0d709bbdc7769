using Toybox.Toys.Presents;

namespace Mobbi.TrainSetGo;

/// <summary>A soap bubble that also bursts on the ground, and on whatever it meets.</summary>
public sealed class PoppingBubble : SoapBubble, ITriggerEnter
{
    // So long nothing that it meets bursts it: it has to get away from where it was blown.
    const float GuardSeconds = 1.2f;

    const float groundPopHeight = .6f;

    protected override Between Sizes => (.55f, 1);

    protected override Between Lifetimes => (4, 7.5f);

    protected override void Bounce(float size)
    {
        if (Transform.Position.Y < groundPopHeight) Burst();
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (Object.IsActive && timeAlive > GuardSeconds && other.Get<PoppingBubble>() is null) Burst();
    }
}
