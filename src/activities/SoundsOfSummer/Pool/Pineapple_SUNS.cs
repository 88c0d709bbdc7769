namespace Mobbi.SoundsOfSummer;

/// <summary>
/// It grows on the palm, as any child knows. A shake brings it down, wherever it is, and from there it may go to a few places.
/// </summary>
public sealed class Pineapple_SUNS : BaseProp
{
    const float FallSeconds = 1.2f;
    const float TurnSeconds = .2f;

    /// <summary>Where it lies when it has fallen, and when nobody wants it elsewhere.</summary>
    public AttachPoint landing = null!;

    Tweener? fall;

    public void JumpTo()
    {
        // A finger that has it keeps it.
        if (IsDragging || landing.IsOccupiedBy(this) || fall is { IsAlive: true }) return;
        Detach();
        touchInput.IsEnabled = true;
        Transform.RotateTo(landing.Transform.Rotation, TurnSeconds);
        fall = Transform.JumpTo(landing.Transform.Position, 1, FallSeconds).While(() => !IsDragging).WhenDone(() => AttachToPoint(landing));
    }

    protected override void HandleTap()
    {
        Sound.PlayIfIdle("sfx_wood_knock", Transform);
        Object.Animate("Wobble");
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        SetOriginPoint(landing);
        // Until it has fallen, a finger on it means the palm.
        touchInput.IsEnabled = false;
    }
}
