namespace Mobbi.Treehouse;

/// <summary>Calculates the scale that gives an animal the size needed in a scene.</summary>
static class AnimalSize
{
    /// <summary>Returns the scale that makes an animal as tall as a given height.</summary>
    /// <param name="height">Target height, in toy units.</param>
    public static float GetScaleForHeight(string species, float height) => height / AnimalCatalogue.GetModel(species).RestBounds.Max.Y;

    /// <summary>Returns the largest scale at which an animal fits into a space, whichever way it is facing.</summary>
    public static float GetScaleToFit(string species, float maxHeight, float maxLength)
    {
        var bounds = AnimalCatalogue.GetModel(species).RestBounds;
        float length = MathF.Max(-bounds.Min.Z, bounds.Max.Z);
        return MathF.Min(maxHeight / bounds.Max.Y, maxLength / length);
    }
}
