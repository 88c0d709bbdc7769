using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>Selects and creates the prop holder for an object that a figure takes in its hand.</summary>
public class PropHolderFactory
{
    readonly IPropHolderComponent defaultPropHolder = new DefaultPropHolder();
    readonly List<IPropHolderComponent> propHolders = [];

    /// <summary>Registers a prop holder. If several accept the same prop, the one registered first is used.</summary>
    public void AddPropHolderComponent(IPropHolderComponent holder) => propHolders.Add(holder);

    public virtual IPropHolderComponent GetHolder(IAttachable heldObject, MobbiTottle tottle)
    {
        var prototype = propHolders.Find(candidate => candidate.IsIntendedForProp(heldObject)) ?? defaultPropHolder;
        var holder = prototype.CreateForProp();
        holder.Init(heldObject, tottle);
        holder.HeldProp = heldObject;
        return holder;
    }
}
