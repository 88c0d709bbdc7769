using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>Plays as soon as no finger has the guitar any more, until it is taken away.</summary>
public class DefaultGuitarHolder : AbstractPropHolder
{
    public override bool IsIntendedForProp(IAttachable prop) => prop.TryGetComponent<Guitar>(out _);

    public override void HandlePropHeld()
    {
        if (prop.IsDragging) prop.OnDragEnd += HandleGuitarReleased;
        else Play();
    }

    public override void HandlePropReleased()
    {
        prop.OnDragEnd -= HandleGuitarReleased;
        tottle.TrySetState(new IdleState());
    }

    protected virtual void HandleGuitarReleased(ITouchable touchable, PointerEvent eventData) => Play();

    void Play()
    {
        prop.OnDragEnd -= HandleGuitarReleased;
        tottle.TrySetState(new PlayingGuitarState());
    }
}
