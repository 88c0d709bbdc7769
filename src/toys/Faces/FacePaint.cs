namespace Toybox.Toys.Faces;

/// <summary>
/// Face paint such as freckles or a mask, drawn beneath the eyes and mouth of a printed face. The values are sprite indices in the
/// <see cref="FacePaintSheet"/>.
/// </summary>
public enum FacePaint
{
    Freckles, Bandit, Hero, Clown,
    Cat, Tiger, Butterfly, Pirate,
}
