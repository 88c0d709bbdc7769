namespace Toybox.Toys;

public enum SocketKind
{
    /// <summary>Peg of a brick, onto which another brick or a figure snaps.</summary>
    Peg,

    /// <summary>Seat on which a character sits.</summary>
    Seat,

    /// <summary>Standing position of a character.</summary>
    Stand,

    /// <summary>Position in a hand or on a surface at which an object is held.</summary>
    Hold,
}
