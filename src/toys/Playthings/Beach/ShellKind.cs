namespace Toybox.Toys.Playthings;

/// <summary>Kind of sea shell.</summary>
enum ShellKind
{
    Snail, Pointed,
}
