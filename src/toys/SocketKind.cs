namespace Toybox.Toys;

public enum SocketKind
{
    /// <summary>A peg onto which a brick or a figure snaps.</summary>
    Peg,

    /// <summary>A seat for a character.</summary>
    Seat,

    /// <summary>A place for a standing character.</summary>
    Stand,

    /// <summary>A place in a hand or on a surface where an object is held.</summary>
    Hold,
}
