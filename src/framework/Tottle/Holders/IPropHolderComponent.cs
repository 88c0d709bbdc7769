using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>Determines what a figure does with one type of prop in its hand.</summary>
public interface IPropHolderComponent
{
    bool IsIntendedForProp(IAttachable prop);

    IAttachable? HeldProp { get; set; }

    /// <summary>Prepares the holder for a held object and the figure that holds it.</summary>
    void Init(IAttachable heldObject, MobbiTottle tottle);

    void HandlePropHeld();

    void HandlePropReleased();

    /// <summary>Called when the figure is tapped. Returns whether the holder has handled the tap.</summary>
    bool DidPerformTapReaction();

    /// <summary>
    /// Returns a holder for one held object. Holders with state return a copy, so that a figure can hold two props of the same type.
    /// </summary>
    IPropHolderComponent CreateForProp() => this;
}
