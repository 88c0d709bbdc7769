namespace Toybox.Toys;

public enum SocketKind
{
    /// <summary>Peg onto which a brick or a figure snaps.</summary>
    Peg,

    /// <summary>Seat for a character.</summary>
    Seat,

    /// <summary>Place for a standing character.</summary>
    Stand,

    /// <summary>Place in a hand or on a surface at which an object is held.</summary>
    Hold,
}
