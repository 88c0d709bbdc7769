using Mobbi.AttachPoints;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>Base class for prop holders for food and drinks, which a figure consumes in several bites or sips.</summary>
public abstract class ConsumableHolder : AbstractPropHolder
{
    /// <summary>Whether the figure is currently eating or drinking.</summary>
    protected bool IsConsuming { get; private set; }

    public override void Init(IAttachable heldObject, MobbiTottle tottle)
    {
        base.Init(heldObject, tottle);
        IsConsuming = false;
    }

    /// <summary>
    /// Makes the figure take a bite or sip, during which the prop cannot be dragged. Returns false if the figure cannot do so now.
    /// </summary>
    /// <param name="state">State in which the figure takes the bite or sip.</param>
    protected bool TryStartConsuming(ITottleState state)
    {
        IsConsuming = tottle.TrySetState(state);
        prop.IsTouchable = !IsConsuming;
        return IsConsuming;
    }

    /// <summary>
    /// Called at the end of a bite or sip. After the last one, the figure lets go of the prop. Otherwise, the prop can be dragged again.
    /// </summary>
    protected void FinishPortion(bool isLast)
    {
        IsConsuming = false;
        if (isLast) prop.Detach();
        else prop.IsTouchable = true;
    }
}
