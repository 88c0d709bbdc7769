namespace Mobbi.Props;

/// <summary>Hands in which figures hold props. A hold point has exactly one value; a prop can combine several.</summary>
[Flags]
public enum HoldPosition
{
    None,
    LeftHand = 1,
    RightHand = 2,
    BothHands = 4,
}
