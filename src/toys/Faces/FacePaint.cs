namespace Toybox.Toys.Faces;

/// <summary>Freckles, mask or face painting below the features of a printed face, in the order of <see cref="FacePaintSheet"/>.</summary>
public enum FacePaint
{
    Freckles, Bandit, Hero, Clown,
    Cat, Tiger, Butterfly, Pirate,
}
