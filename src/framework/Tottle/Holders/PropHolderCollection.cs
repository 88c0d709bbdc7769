using Mobbi.Props;

namespace Mobbi.Tottle;

/// <summary>What a figure does with the things that it holds now, one for each hand or one for both.</summary>
public class PropHolderCollection
{
    readonly Dictionary<HoldPosition, IPropHolderComponent> propHolders = [];

    public int Count => propHolders.Count;

    public bool Contains(HoldPosition position) => propHolders.ContainsKey(position);

    /// <exception cref="ArgumentException">That hand is full.</exception>
    public void Add(HoldPosition position, IPropHolderComponent holder) => propHolders.Add(position, holder);

    public void Remove(HoldPosition position) => propHolders.Remove(position);

    public void Clear() => propHolders.Clear();

    /// <exception cref="KeyNotFoundException">That hand is empty.</exception>
    public void HandlePropHeld(HoldPosition position) => propHolders[position].HandlePropHeld();

    /// <inheritdoc cref="HandlePropHeld"/>
    public void HandlePropReleased(HoldPosition position) => propHolders[position].HandlePropReleased();

    /// <summary>What may need both hands goes into no hand beside a full one, and the other way round.</summary>
    public bool CanHoldProp(BaseProp prop)
    {
        if (Contains(HoldPosition.BothHands)) return !prop.CanHoldInPosition(HoldPosition.LeftHand | HoldPosition.RightHand);
        return Count == 0 || !prop.CanHoldInPosition(HoldPosition.BothHands);
    }

    /// <summary>Asks one after the other until one has something to do.</summary>
    public bool DidPerformTapReaction()
    {
        foreach (var holder in propHolders.Values)
            if (holder.DidPerformTapReaction()) return true;
        return false;
    }
}
