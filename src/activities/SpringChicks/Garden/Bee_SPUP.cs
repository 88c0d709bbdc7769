namespace Mobbi.SpringToLife;

/// <summary>Flies from flower to flower, and hovers wherever it waits.</summary>
public sealed class Bee_SPUP : AbstractTappable
{
    const float FlightTime = 2;
    const float HoverHeight = .1f;

    // It stays in the picture, so that eyes can follow it.
    const float ArcHeight = .5f;

    /// <summary>What hovers and swells inside the bee.</summary>
    public Transform modelContainer = null!;

    public Transform beeResetPosition = null!;

    readonly string beeFlyingClip = SFX.stl_bee_flying_main_loop;
    readonly string beeHoverClip = SFX.stl_bee_flying_hover_loop;

    Tweener? hoverTween;
    Tweener? flight;

    public void SeekTransform(Transform target, Action? doOnComplete = null)
    {
        StopHovering();
        if (!Sound.IsPlaying(beeFlyingClip)) Sound.Play(beeFlyingClip, Transform);
        Fly(Tweening.Sequence(this)
            .Append(Transform.JumpTo(target.Position, ArcHeight, FlightTime).Eased(Ease.InOutSine))
            .Join(Transform.RotateTo(target.Rotation, FlightTime).Eased(Ease.InOutSine))
            .WhenDone(() =>
            {
                Sound.Stop(beeFlyingClip);
                doOnComplete?.Invoke();
            }));
    }

    public void HoverBee() => hoverTween =
        modelContainer.MoveLocalTo(1, y: modelContainer.LocalPosition.Y + HoverHeight).Eased(Ease.InOutSine)
            .Repeat(Tweener.Infinite, LoopMode.PingPong);

    public void StopHovering()
    {
        Sound.Stop(beeHoverClip);
        Sound.Stop(beeFlyingClip);
        if (hoverTween is not { IsAlive: true }) return;
        hoverTween.Kill();
        hoverTween = null;
        modelContainer.MoveLocalTo(.25f, y: 0);
    }

    /// <summary>Rises from the flower, and waits above it.</summary>
    public void FloatBee()
    {
        Sound.Stop(beeFlyingClip);
        Sound.Play(beeHoverClip, Transform);
        Fly(Transform.MoveLocalTo(1, y: Transform.Position.Y + 1).Eased(Ease.InOutSine));
        HoverBee();
    }

    public void ResetBeesPosition()
    {
        flight?.Kill();
        StopHovering();
        SeekTransform(beeResetPosition, HoverBee);
    }

    public void TapBee()
    {
        Sound.PlayIfIdle(SFX.stl_bumblebee_ontap, Transform);
        IsTouchable = false;
        modelContainer.PunchScale(new(.2f), .5f).WhenKilled(() => IsTouchable = true);
    }

    protected override void HandleTap() { }

    void Fly(Tweener way)
    {
        flight?.Kill();
        flight = way;
    }
}
