namespace Mobbi.Props;

/// <summary>
/// Hands in which figures hold props. Can be combined as flags for a prop, while each hold point of a figure has exactly one value.
/// </summary>
[Flags]
public enum HoldPosition
{
    None,
    LeftHand = 1,
    RightHand = 2,
    BothHands = 4,
}
