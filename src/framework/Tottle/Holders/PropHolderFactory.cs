using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>Knows what a figure can do with things.</summary>
public class PropHolderFactory
{
    readonly IPropHolderComponent defaultPropHolder = new DefaultPropHolder();
    readonly List<IPropHolderComponent> propHolders = [];

    /// <summary>Those that come first are asked first.</summary>
    public void AddPropHolderComponent(IPropHolderComponent holder) => propHolders.Add(holder);

    public virtual IPropHolderComponent GetHolder(IAttachable heldObject, MobbiTottle tottle)
    {
        var holder = (propHolders.Find(holder => holder.IsIntendedForProp(heldObject)) ?? defaultPropHolder).CreateForProp();
        holder.Init(heldObject, tottle);
        holder.HeldProp = heldObject;
        return holder;
    }
}
