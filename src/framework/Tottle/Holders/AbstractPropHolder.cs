using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.Tottle;

/// <summary>The base of those who know what to do with a thing. A tap on the figure means nothing else as long as it holds that.</summary>
public abstract class AbstractPropHolder : IPropHolderComponent
{
    protected MobbiTottle tottle { get; private set; } = null!;

    protected BaseProp prop { get; private set; } = null!;

    public IAttachable? HeldProp { get; set; }

    public abstract bool IsIntendedForProp(IAttachable prop);

    public virtual void Init(IAttachable heldObject, MobbiTottle tottle)
    {
        this.tottle = tottle;
        // A hand can also hold what is no prop. Then this only holds it, and never asks for the prop.
        prop = (heldObject as BaseProp)!;
    }

    public abstract void HandlePropHeld();

    public abstract void HandlePropReleased();

    public virtual bool DidPerformTapReaction() => true;

    IPropHolderComponent IPropHolderComponent.CreateForProp() => (IPropHolderComponent)MemberwiseClone();
}
