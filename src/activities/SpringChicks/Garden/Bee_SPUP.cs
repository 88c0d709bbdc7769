namespace Mobbi.SpringToLife;

/// <summary>Bee in the memory game. Flies from plant to plant, and hovers while it waits.</summary>
public sealed class Bee_SPUP : AbstractTappable
{
    const string beeFlyingClip = SFX.stl_bee_flying_main_loop;
    const string beeHoverClip = SFX.stl_bee_flying_hover_loop;

    const float FlightTime = 2;

    /// <summary>Height that the bee rises above a plant, in units.</summary>
    const float FloatHeight = 1;

    /// <summary>Height of the bee's up-and-down movement while hovering, in units.</summary>
    const float HoverHeight = .1f;

    // Height of the arc of the bee's flights, in units. It is low enough to keep the bee in view.
    const float ArcHeight = .5f;

    /// <summary>Transform of the bee's model, which bobs while the bee hovers and pulses when it is tapped.</summary>
    public Transform modelContainer = null!;

    /// <summary>Waiting position of the bee between memory games.</summary>
    public Transform beeResetPosition = null!;

    Tweener? hoverTween;
    Tweener? flight;

    /// <summary>Makes the bee fly to a target.</summary>
    /// <param name="doOnComplete">Called when the bee arrives.</param>
    public void SeekTransform(Transform target, Action? doOnComplete = null)
    {
        StopHovering();
        if (!Sound.IsPlaying(beeFlyingClip)) Sound.Play(beeFlyingClip, Transform);
        Fly(Tweening.Sequence(this)
            .Append(Transform.JumpTo(target.Position, ArcHeight, FlightTime).WithEase(Ease.InOutSine))
            .Join(Transform.RotateTo(target.Rotation, FlightTime).WithEase(Ease.InOutSine))
            .WhenDone(() =>
            {
                Sound.Stop(beeFlyingClip);
                doOnComplete?.Invoke();
            }));
    }

    /// <summary>Starts a flight, replacing the current one.</summary>
    void Fly(Tweener newFlight)
    {
        flight?.Kill();
        flight = newFlight;
    }

    /// <summary>Makes the bee's model bob up and down until <see cref="StopHovering"/> is called.</summary>
    public void HoverBee() => hoverTween = modelContainer.MoveLocalTo(seconds: 1, y: modelContainer.LocalPosition.Y + HoverHeight)
        .WithEase(Ease.InOutSine).Repeat(Tweener.Infinite, LoopMode.PingPong);

    public void StopHovering()
    {
        const float SettleTime = .25f;
        StopSounds();
        if (hoverTween is not { IsAlive: true }) return;
        hoverTween.Kill();
        hoverTween = null;
        modelContainer.MoveLocalTo(SettleTime, y: 0);
    }

    static void StopSounds()
    {
        Sound.Stop(beeHoverClip);
        Sound.Stop(beeFlyingClip);
    }

    /// <summary>Makes the bee rise from a plant and hover above it.</summary>
    public void FloatBee()
    {
        Sound.Stop(beeFlyingClip);
        Sound.Play(beeHoverClip, Transform);
        // The bee is at the root of the scene, where world and local height are the same.
        float floatingY = Transform.Position.Y + FloatHeight;
        Fly(Transform.MoveLocalTo(seconds: 1, y: floatingY).WithEase(Ease.InOutSine));
        HoverBee();
    }

    /// <summary>Makes the bee fly back to its waiting position.</summary>
    public void ResetBeesPosition()
    {
        flight?.Kill();
        StopHovering();
        SeekTransform(beeResetPosition, HoverBee);
    }

    /// <summary>Plays the bee's reaction to a tap: a sound and a pulse animation.</summary>
    public void TapBee()
    {
        Sound.PlayIfIdle(SFX.stl_bumblebee_ontap, Transform);
        IsTouchable = false;
        modelContainer.PunchScale(new(.2f), seconds: .5f).WhenEnded(() => IsTouchable = true);
    }

    protected override void HandleTap() { }
}
