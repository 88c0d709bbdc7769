namespace Mobbi;

/// <summary>Item that characters can hold in their hands.</summary>
public interface IHoldable
{
    Transform Transform { get; set; }

    /// <summary>Child of the item that is aligned with the character's hands.</summary>
    Transform HoldInHandsRef { get; set; }
}
