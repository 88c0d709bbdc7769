namespace Mobbi;

/// <summary>A thing that somebody can hold in the hands.</summary>
public interface IHoldable
{
    Transform Transform { get; set; }

    /// <summary>The place on it, hung on it, where the hands grip.</summary>
    Transform HoldInHandsRef { get; set; }
}
