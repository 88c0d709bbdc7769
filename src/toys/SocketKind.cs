namespace Toybox.Toys;

public enum SocketKind
{
    /// <summary>A brick or a figure plugs onto it.</summary>
    Peg,

    /// <summary>Somebody sits on it.</summary>
    Seat,

    /// <summary>Somebody stands on it.</summary>
    Stand,

    /// <summary>A thing is held there, or lies there.</summary>
    Hold,
}
