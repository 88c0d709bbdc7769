namespace Toybox.MenuPictures;

/// <summary>Parallax layer of the landscape, which is rendered to an image.</summary>
/// <param name="Width">Width of the image, in pixels.</param>
/// <param name="Height">Height of the image, in pixels.</param>
sealed record LandStrip(string Name, int Width, int Height, Func<StripToy[]> CreateToys)
{
    /// <summary>Shape of the hills on which the models stand. Null for a layer of airborne models, such as clouds.</summary>
    public Ridge? Ridge { get; init; }

    /// <summary>Colour of the hills.</summary>
    public Colour Colour { get; init; }
}
