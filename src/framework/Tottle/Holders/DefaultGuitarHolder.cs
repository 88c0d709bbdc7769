using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>Plays as soon as no finger has the guitar any more, until it is taken away.</summary>
public class DefaultGuitarHolder : AbstractPropHolder
{
    bool isHeld;

    // Another finger has lifted the figure. Put into any other state, it would hang in the air for good.
    bool IsUpInTheAir => tottle.CurrentState is DraggingState or FallingState;

    public override bool IsIntendedForProp(IAttachable prop) => prop.TryGetComponent<Guitar>(out _);

    public override void HandlePropHeld()
    {
        isHeld = true;
        if (prop.IsDragging) prop.OnDragEnd += HandleGuitarReleased;
        else Play();
    }

    public override void HandlePropReleased()
    {
        isHeld = false;
        prop.OnDragEnd -= HandleGuitarReleased;
        if (!IsUpInTheAir) tottle.TrySetState(new IdleState());
    }

    protected virtual void HandleGuitarReleased(ITouchable touchable, PointerEvent eventData) => Play();

    void Play()
    {
        prop.OnDragEnd -= HandleGuitarReleased;
        if (IsUpInTheAir) tottle.WhenIdle(PlayIfHeld);
        else PlayIfHeld();
    }

    void PlayIfHeld()
    {
        if (isHeld) tottle.TrySetState(new PlayingGuitarState());
    }
}
