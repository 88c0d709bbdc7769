using Mobbi.Props;

namespace Mobbi.Tottle;

/// <summary>Prop holders for the props in a figure's hands: one for each hand, or a single one for both.</summary>
public class PropHolderCollection
{
    readonly Dictionary<HoldPosition, IPropHolderComponent> propHolders = [];

    public int Count => propHolders.Count;

    public bool Contains(HoldPosition position) => propHolders.ContainsKey(position);

    /// <summary>Adds the prop holder for a prop that the figure has taken in a free hand.</summary>
    /// <exception cref="ArgumentException">There is already a prop in this position.</exception>
    public void Add(HoldPosition position, IPropHolderComponent holder) => propHolders.Add(position, holder);

    public void Remove(HoldPosition position) => propHolders.Remove(position);

    public void Clear() => propHolders.Clear();

    /// <summary>Notifies the prop holder for a hand that the figure has taken the prop.</summary>
    /// <exception cref="KeyNotFoundException">There is no prop in this position.</exception>
    public void HandlePropHeld(HoldPosition position) => propHolders[position].HandlePropHeld();

    /// <summary>Notifies the prop holder for a hand that the figure no longer holds the prop.</summary>
    /// <exception cref="KeyNotFoundException">There is no prop in this position.</exception>
    public void HandlePropReleased(HoldPosition position) => propHolders[position].HandlePropReleased();

    /// <summary>
    /// Whether the figure can hold a prop in addition to its current ones. It cannot hold two-handed and one-handed props at the same time.
    /// </summary>
    public bool CanHoldProp(BaseProp prop)
    {
        if (Contains(HoldPosition.BothHands)) return !prop.CanHoldInPosition(HoldPosition.LeftHand | HoldPosition.RightHand);
        return Count == 0 || !prop.CanHoldInPosition(HoldPosition.BothHands);
    }

    /// <summary>Makes the figure use one of its props after a tap. Returns whether a prop holder has handled the tap.</summary>
    public bool DidPerformTapReaction()
    {
        foreach (var holder in propHolders.Values)
            if (holder.DidPerformTapReaction()) return true;
        return false;
    }
}
