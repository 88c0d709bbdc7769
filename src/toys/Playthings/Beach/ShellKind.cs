namespace Toybox.Toys.Playthings;

/// <summary>Kind of seashell.</summary>
public enum ShellKind
{
    Snail, Pointed,
}
