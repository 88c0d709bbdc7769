namespace Toybox.MenuPictures;

/// <summary>Extension methods for scaling models to a given height.</summary>
static class ToySizes
{
    public static Bounds GetRestBounds(this Toy toy) => toy.RiggedModel?.RestBounds ?? toy.Model![DetailLevel.Middle].Bounds;

    /// <summary>Returns the scale at which a model has the given height above the ground, in units.</summary>
    public static float GetScaleForHeight(this Bounds bounds, float height) => height / (bounds.Max.Y - MathF.Max(bounds.Min.Y, 0));
}
