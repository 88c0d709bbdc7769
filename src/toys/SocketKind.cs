namespace Toybox.Toys;

public enum SocketKind
{
    /// <summary>Peg of a brick, where another brick or a figure snaps on.</summary>
    Peg,

    /// <summary>Seat for a character.</summary>
    Seat,

    /// <summary>Spot where a character stands.</summary>
    Stand,

    /// <summary>Position for an object that is held in a hand or placed on a surface.</summary>
    Hold,
}
