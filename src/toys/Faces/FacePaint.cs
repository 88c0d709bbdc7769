namespace Toybox.Toys.Faces;

/// <summary>What lies on the skin below a printed face: freckles, masks, and all that is painted at a fair. In the order of the
/// sheet.</summary>
public enum FacePaint
{
    Freckles, Bandit, Hero, Clown,
    Cat, Tiger, Butterfly, Pirate,
}
