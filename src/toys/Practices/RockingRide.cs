using Mobbi;
using Mobbi.AttachPoints;
using Toybox.Toys.Household;

namespace Toybox.Toys.Practices;

/// <summary>
/// Rocking ride in a playroom that a figure can play on. The player drags it, or taps it to rock it forward and back in turn. Its rider
/// leans with it.
/// </summary>
public sealed class RockingRide : Component, IPlaything
{
    const float MaxTilt = 15;
    const float RockSeconds = 3;

    public AttachPoint AttachPoint { get; set; } = null!;
    public KeyframeCurve rockingCurve = new((0, 0), (.1f, 1), (.3f, -.75f), (.5f, .5f), (.7f, -.3f), (.87f, .12f), (1, 0));
    public string forwardSound = "";
    public string backSound = "";

    WaitingFigure? currentKid;
    AngleDrag? drag;
    Coroutine? rocking;
    bool isAnimating;
    int tapCounter;

    /// <summary>Waiting room of the ride, set by the room itself.</summary>
    public IWaitingRoom Room { get; internal set; } = null!;

    /// <summary>Whether the rocking ride is free and no figure is on its way to it.</summary>
    public bool IsAvailable => AttachPoint.IsAvailable && currentKid.AliveOrNull()?.IsGoingTo(this) != true;

    public WaitingFigure? Rider => AttachPoint.Attached as WaitingFigure;

    /// <summary>Tilt of the rocking ride, in degrees. Negative values tilt it forward.</summary>
    float Tilt
    {
        get;
        set
        {
            field = value;
            Transform.LocalEulerAngles = new(0, 0, value);
        }
    }

    public void Play(WaitingFigure figure)
    {
        if (figure.IsAttached) return;
        currentKid = figure;
        figure.RunAndAttach(AttachPoint);
    }

    public void AnimateForward() => Rock(forward: true);

    public void HandleTouch(PointerEvent? touch, float value, MobbiTouchInputType type)
    {
        switch (type)
        {
            case MobbiTouchInputType.Tap:
                HandleTap();
                break;
            case MobbiTouchInputType.DragBegin:
                Room.CancelTimeout();
                rocking?.Stop();
                drag = new(-Tilt, -MaxTilt, MaxTilt);
                break;
            case MobbiTouchInputType.DragUpdate when drag is not null:
                if (drag.MoveAndCheckReversal(touch!.Delta.X)) RockRider(forward: drag.Direction > 0);
                Tilt = -drag.Angle;
                break;
            case MobbiTouchInputType.DragEnd:
                Room.ResetTimeout();
                AnimateToInitialPosition();
                break;
        }
    }

    protected override void OnCreated()
    {
        AttachPoint.OnItemAttached += HandleKidAttached;
        AttachPoint.OnItemDetached += (_, _) => AnimateToInitialPosition();
    }

    void HandleKidAttached(IAttachable item, AttachPoint point)
    {
        var figure = (WaitingFigure)item;
        currentKid = figure;
        figure.CurrentNonDraggableProp = this;
        figure.WhenIdle(() => figure.TryAmbientActivity());
    }

    void HandleTap()
    {
        if (isAnimating) return;
        bool isForward = tapCounter % 2 == 0;
        tapCounter++;
        Rock(isForward);
    }

    void Rock(bool forward)
    {
        if (isAnimating) return;
        isAnimating = true;
        float maxTilt = forward ? -MaxTilt : MaxTilt;
        Over(ref rocking, RockSeconds, t => Tilt = maxTilt * rockingCurve.Evaluate(t), () => isAnimating = false);
        RockRider(forward);
    }

    void RockRider(bool forward)
    {
        Room.PlayAudio(forward ? forwardSound : backSound);
        if (Rider is not { IsDragging: false, IsLeavingScene: false } rider) return;
        if (rider.CurrentState is not RockingState state || state.isForward != forward) rider.TrySetState(new RockingState(forward));
    }

    void AnimateToInitialPosition()
    {
        float from = Tilt;
        isAnimating = false;
        Over(ref rocking, seconds: .4f, t => Tilt = from * (1 - Easing.Back.Out(t)));
    }
}
