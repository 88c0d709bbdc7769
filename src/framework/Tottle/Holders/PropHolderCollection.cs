using Mobbi.Props;

namespace Mobbi.Tottle;

/// <summary>Props in the hands of a figure: one in each hand, or one in both. Each is represented by its prop holder.</summary>
public class PropHolderCollection
{
    readonly Dictionary<HoldPosition, IPropHolderComponent> propHolders = [];

    public int Count => propHolders.Count;

    public bool Contains(HoldPosition position) => propHolders.ContainsKey(position);

    /// <summary>Adds the holder of a prop that the figure has taken into a free hand.</summary>
    /// <exception cref="ArgumentException">The position is occupied.</exception>
    public void Add(HoldPosition position, IPropHolderComponent holder) => propHolders.Add(position, holder);

    public void Remove(HoldPosition position) => propHolders.Remove(position);

    public void Clear() => propHolders.Clear();

    /// <summary>Notifies the prop holder at a position that the figure has taken the prop into its hand.</summary>
    /// <exception cref="KeyNotFoundException">The position is empty.</exception>
    public void HandlePropHeld(HoldPosition position) => propHolders[position].HandlePropHeld();

    /// <summary>Called when the figure has lost the prop at a position. Forwards the call to the prop holder there.</summary>
    /// <exception cref="KeyNotFoundException">The position is empty.</exception>
    public void HandlePropReleased(HoldPosition position) => propHolders[position].HandlePropReleased();

    /// <summary>
    /// Whether the figure has enough free hands to hold a prop. It cannot hold two-handed and one-handed props at the same time.
    /// </summary>
    public bool CanHoldProp(BaseProp prop)
    {
        if (Contains(HoldPosition.BothHands)) return !prop.CanHoldInPosition(HoldPosition.LeftHand | HoldPosition.RightHand);
        return Count == 0 || !prop.CanHoldInPosition(HoldPosition.BothHands);
    }

    /// <summary>Lets the prop holders react to a tap on the figure. Returns whether one of them has handled the tap.</summary>
    public bool DidPerformTapReaction()
    {
        foreach (var holder in propHolders.Values)
            if (holder.DidPerformTapReaction()) return true;
        return false;
    }
}
