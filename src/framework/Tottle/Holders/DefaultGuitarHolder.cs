using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>Prop holder for guitars. The figure plays the guitar as soon as the player lets go of it, until it is taken away.</summary>
public class DefaultGuitarHolder : AbstractPropHolder
{
    bool isHeld;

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
        tottle.TrySetState(new IdleState());
    }

    protected virtual void HandleGuitarReleased(ITouchable touchable, PointerEvent pointer) => Play();

    void Play()
    {
        prop.OnDragEnd -= HandleGuitarReleased;
        // The state cannot be set while the figure is being dragged.
        if (!tottle.TrySetState(new PlayingGuitarState())) tottle.WhenIdle(PlayIfHeld);
    }

    void PlayIfHeld()
    {
        if (isHeld) tottle.TrySetState(new PlayingGuitarState());
    }
}
