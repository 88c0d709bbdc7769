namespace Toybox.Toys.People;

/// <summary>Elliptical face opening in a helmet or a hood.</summary>
/// <param name="Height">Height of the opening's centre above the centre of the head.</param>
readonly record struct FaceOpening(float HalfWidth, float HalfHeight, float Height)
{
    /// <summary>Shape to cut out of the helmet or hood, relative to the centre of the head.</summary>
    public Shape Shape => Sdf.Ellipsoid(HalfWidth, HalfHeight, 1).At(0, Height, 1);
}
