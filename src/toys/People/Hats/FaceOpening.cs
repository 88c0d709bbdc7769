namespace Toybox.Toys.People;

/// <summary>Elliptical opening for the face in a helmet or a hood.</summary>
/// <param name="Height">Height of the middle above the centre of the head.</param>
readonly record struct FaceOpening(float HalfWidth, float HalfHeight, float Height)
{
    /// <summary>Region that is cut out of the helmet, relative to the centre of the head.</summary>
    public Shape Shape => Sdf.Ellipsoid(HalfWidth, HalfHeight, 1).At(0, Height, 1);
}
