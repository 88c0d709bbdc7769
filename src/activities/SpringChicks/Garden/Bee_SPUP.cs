namespace Mobbi.SpringToLife;

/// <summary>Component for the bee of the memory game, which flies from plant to plant, and hovers while it waits.</summary>
public sealed class Bee_SPUP : AbstractTappable
{
    const string beeFlyingClip = SFX.stl_bee_flying_main_loop;
    const string beeHoverClip = SFX.stl_bee_flying_hover_loop;

    const float FlightTime = 2;

    /// <summary>Height above the plant to which the bee rises, in units.</summary>
    const float FloatHeight = 1;

    /// <summary>Distance by which the bee moves up and down while it hovers, in units.</summary>
    const float HoverHeight = .1f;

    // Height of the arc of the bee's flights, in units. It is low enough to keep the bee in view.
    const float ArcHeight = .5f;

    /// <summary>3D model of the bee, which moves up and down while the bee hovers, and grows for a moment when the bee is tapped.</summary>
    public Transform modelContainer = null!;

    /// <summary>Position where the bee waits while no memory game is in progress.</summary>
    public Transform beeResetPosition = null!;

    Tweener? hoverTween;
    Tweener? flight;

    /// <summary>Makes the bee fly to a target.</summary>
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

    /// <summary>Starts a new flight of the bee, replacing the current one.</summary>
    void Fly(Tweener newFlight)
    {
        flight?.Kill();
        flight = newFlight;
    }

    /// <summary>Moves the model of the bee up and down until <see cref="StopHovering"/> is called.</summary>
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

    /// <summary>Makes the bee rise from the plant, and hover above it.</summary>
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

    /// <summary>Plays the bee's reaction to a tap.</summary>
    public void TapBee()
    {
        Sound.PlayIfIdle(SFX.stl_bumblebee_ontap, Transform);
        IsTouchable = false;
        modelContainer.PunchScale(new(.2f), seconds: .5f).WhenEnded(() => IsTouchable = true);
    }

    protected override void HandleTap() { }
}
