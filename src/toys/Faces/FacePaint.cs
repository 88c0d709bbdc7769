namespace Toybox.Toys.Faces;

/// <summary>
/// Freckles, mask or face paint below the features of a printed face. The values are sprite indices in <see cref="FacePaintSheet"/>.
/// </summary>
public enum FacePaint
{
    Freckles, Bandit, Hero, Clown,
    Cat, Tiger, Butterfly, Pirate,
}
