namespace Toybox.Toys.Furniture;

/// <summary>Subject of a framed picture.</summary>
public enum PictureMotif
{
    Hills, Boat, Flower,
}
