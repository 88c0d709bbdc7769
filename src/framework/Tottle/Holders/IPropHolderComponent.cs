using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>Prop holder: determines what a figure does with a certain type of prop in its hand, such as eating or drinking.</summary>
public interface IPropHolderComponent
{
    bool IsIntendedForProp(IAttachable prop);

    IAttachable? HeldProp { get; set; }

    /// <summary>Initialises the prop holder with a held object and the figure that holds it.</summary>
    void Init(IAttachable heldObject, MobbiTottle tottle);

    void HandlePropHeld();

    void HandlePropReleased();

    /// <summary>Called when the figure is tapped, to make it use the prop. Returns whether the tap has been handled.</summary>
    bool DidPerformTapReaction();

    /// <summary>
    /// Returns the prop holder to use for one held object. Prop holders with state return a copy, so that a figure can hold two props of
    /// the same type.
    /// </summary>
    IPropHolderComponent CreateForProp() => this;
}
