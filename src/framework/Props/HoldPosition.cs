namespace Mobbi.Props;

/// <summary>The hands of a figure. A hand is exactly one of them; a prop may fit into several.</summary>
[Flags]
public enum HoldPosition
{
    None,
    LeftHand = 1,
    RightHand = 2,
    BothHands = 4,
}
