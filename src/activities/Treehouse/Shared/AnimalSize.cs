namespace Mobbi.Treehouse;

/// <summary>Calculates the scale at which an animal has the size that a scene needs.</summary>
static class AnimalSize
{
    /// <summary>Returns the scale at which an animal is as tall as the given height, in units.</summary>
    public static float GetScaleForHeight(string species, float height) => height / AnimalCatalogue.GetModel(species).RestBounds.Max.Y;

    /// <summary>Returns the largest scale at which an animal fits into a space, whichever way it turns.</summary>
    public static float GetScaleToFit(string species, float maxHeight, float maxLength)
    {
        var bounds = AnimalCatalogue.GetModel(species).RestBounds;
        float length = MathF.Max(-bounds.Min.Z, bounds.Max.Z);
        return MathF.Min(maxHeight / bounds.Max.Y, maxLength / length);
    }
}
