using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>What a figure does with one kind of thing in its hand.</summary>
public interface IPropHolderComponent
{
    bool IsIntendedForProp(IAttachable prop);

    IAttachable? HeldProp { get; set; }

    /// <summary>Gets ready for another thing, or for another hand.</summary>
    void Init(IAttachable heldObject, MobbiTottle tottle);

    void HandlePropHeld();

    void HandlePropReleased();

    /// <summary>The figure was tapped. True if that was meant for what it holds.</summary>
    bool DidPerformTapReaction();

    /// <summary>One for each thing that is held, so that two of a kind do not get mixed up.</summary>
    IPropHolderComponent CreateForProp() => this;
}
