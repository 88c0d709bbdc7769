namespace Mobbi.Props;

/// <summary>
/// Flags for the hands with which figures hold props. A hold point has exactly one value, while a prop can combine several.
/// </summary>
[Flags]
public enum HoldPosition
{
    None,
    LeftHand = 1,
    RightHand = 2,
    BothHands = 4,
}
