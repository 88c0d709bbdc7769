using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.Tottle;

/// <summary>
/// Base class for prop holders, which determine what a figure does with a prop in its hand. By default, the figure only holds the prop,
/// even when tapped.
/// </summary>
public abstract class AbstractPropHolder : IPropHolderComponent
{
    protected MobbiTottle tottle { get; private set; } = null!;

    protected BaseProp prop { get; private set; } = null!;

    public IAttachable? HeldProp { get; set; }

    public abstract bool IsIntendedForProp(IAttachable prop);

    public virtual void Init(IAttachable heldObject, MobbiTottle tottle)
    {
        this.tottle = tottle;
        // Objects that are not props can only be held. Holders that use their object as a prop do not accept such objects.
        prop = (heldObject as BaseProp)!;
    }

    public abstract void HandlePropHeld();

    public abstract void HandlePropReleased();

    public virtual bool DidPerformTapReaction() => true;

    IPropHolderComponent IPropHolderComponent.CreateForProp() => (IPropHolderComponent)MemberwiseClone();
}
