namespace Mobbi.SoundsOfSummer;

/// <summary>Pineapple that falls when its palm tree is shaken. From then on, the player can drag it to several attach points.</summary>
public sealed class Pineapple_SUNS : BaseProp
{
    const float FallSeconds = 1.2f;
    const float TurnSeconds = .2f;

    /// <summary>
    /// Attach point under the palm tree where the pineapple lands. It also returns there when it is not dropped on an attach point.
    /// </summary>
    public AttachPoint landing = null!;

    Tweener? fall;

    protected override void OnStarted()
    {
        base.OnStarted();
        SetOriginPoint(landing);
        // The pineapple ignores touches while it hangs in the palm, so that they reach the palm.
        touchInput.IsEnabled = false;
    }

    /// <summary>Drops the pineapple from the palm tree. If it has already fallen, makes it jump back to its landing spot.</summary>
    public void JumpTo()
    {
        // A pineapple that the player is dragging stays where it is.
        if (IsDragging || landing.IsOccupiedBy(this) || fall is { IsAlive: true }) return;
        Detach();
        touchInput.IsEnabled = true;
        Transform.RotateTo(landing.Transform.Rotation, TurnSeconds);
        fall = Transform.JumpTo(landing.Transform.Position, height: 1, FallSeconds).While(() => !IsDragging)
            .WhenDone(() => AttachToPoint(landing));
    }

    protected override void HandleTap()
    {
        Sound.PlayIfIdle("sfx_wood_knock", Transform);
        Object.TriggerAnimation("Wobble");
    }
}
