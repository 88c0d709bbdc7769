namespace Toybox.MenuPictures;

/// <summary>Extension methods that scale models to a height.</summary>
static class ToySizes
{
    public static Bounds GetRestBounds(this Toy toy) => toy.RiggedModel?.RestBounds ?? toy.Model![DetailLevel.Middle].Bounds;

    /// <summary>Returns the scale at which the part of a model above the ground has a height, in units.</summary>
    public static float GetScaleForHeight(this Bounds bounds, float height) => height / (bounds.Max.Y - MathF.Max(bounds.Min.Y, 0));
}
