using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>Prop holder, which determines what a figure does with one type of prop in its hand.</summary>
public interface IPropHolderComponent
{
    bool IsIntendedForProp(IAttachable prop);

    IAttachable? HeldProp { get; set; }

    /// <summary>Initialises the prop holder for a held object and the figure that holds it.</summary>
    void Init(IAttachable heldObject, MobbiTottle tottle);

    void HandlePropHeld();

    void HandlePropReleased();

    /// <summary>
    /// Makes the figure use the prop if a tap has an effect on it. Called when the figure is tapped. Returns whether the tap was handled.
    /// </summary>
    bool DidPerformTapReaction();

    /// <summary>
    /// Returns a prop holder for one held object. Prop holders with state return a copy, so that a figure can hold two props of the same
    /// type.
    /// </summary>
    IPropHolderComponent CreateForProp() => this;
}
