using Mobbi.AttachPoints;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>Base class for holders of food and drinks. The prop is consumed in several portions: bites or sips.</summary>
public abstract class ConsumableHolder : AbstractPropHolder
{
    /// <summary>Whether the figure is currently eating or drinking.</summary>
    protected bool IsConsuming { get; private set; }

    public override void Init(IAttachable heldObject, MobbiTottle tottle)
    {
        base.Init(heldObject, tottle);
        IsConsuming = false;
    }

    /// <summary>Tries to make the figure eat or drink, and returns whether it does. In the meantime, the prop cannot be dragged.</summary>
    /// <param name="state">State in which the figure takes one portion.</param>
    protected bool TryStartConsuming(ITottleState state)
    {
        IsConsuming = tottle.TrySetState(state);
        prop.IsTouchable = !IsConsuming;
        return IsConsuming;
    }

    /// <summary>
    /// Ends a bite or sip. The figure lets go of the prop after the last portion. Otherwise, the prop can be dragged again.
    /// </summary>
    protected void FinishPortion(bool isLast)
    {
        IsConsuming = false;
        if (isLast) prop.Detach();
        else prop.IsTouchable = true;
    }
}
