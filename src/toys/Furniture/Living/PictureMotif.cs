namespace Toybox.Toys.Furniture;

/// <summary>Motif of a framed picture.</summary>
public enum PictureMotif
{
    Hills, Boat, Flower,
}
