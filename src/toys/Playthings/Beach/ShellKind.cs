namespace Toybox.Toys.Playthings;

/// <summary>Kind of sea shell.</summary>
public enum ShellKind
{
    Snail, Pointed,
}
