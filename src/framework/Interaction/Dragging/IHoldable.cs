namespace Mobbi;

/// <summary>Item that characters can hold in their hands.</summary>
public interface IHoldable
{
    Transform Transform { get; set; }

    /// <summary>Grip of the item: the child that is aligned with the hands of the character holding it.</summary>
    Transform HoldInHandsRef { get; set; }
}
