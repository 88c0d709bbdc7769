using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Toybox.Examples;

/// <summary>Has a thing ready for children, and soon another when that is gone.</summary>
public sealed class Refill : Component
{
    const float Pause = 3, Growing = .45f;

    /// <summary>Makes a sleeping one.</summary>
    public Func<Refill, BaseProp>? make;

    AttachPoint place = null!;
    BaseProp? thing;
    float missed;

    protected override void OnStarted()
    {
        place = Object.GetOrAdd<AttachPoint>();
        Bring(grows: false);
    }

    protected override void OnUpdate()
    {
        // A balloon may still be about; apples are gone when they are eaten.
        bool isMissing = place.IsAvailable && (!thing.IsAlive() || !thing.ReturnToOrigin);
        missed = isMissing ? missed + Time.Delta : 0;
        if (missed > Pause) Bring(grows: true);
    }

    void Bring(bool grows)
    {
        missed = 0;
        thing = make!(this);
        thing.AddAttachPoint(place);
        thing.Object.IsActive = true;
        thing.AttachToPoint(place);
        if (!grows) return;
        var size = thing.Transform.LocalScale;
        thing.Transform.LocalScale = new(.01f);
        thing.Transform.ScaleTo(size, Growing).Eased(Ease.OutBack);
        Sound.Play("Pop", Transform);
    }
}
