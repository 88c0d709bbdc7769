namespace Mobbi.Tottle;

/// <summary>Finds free positions in mid-air for figures that float side by side with balloons.</summary>
static class FloatPlace
{
    // Minimum distance between a floating figure and the left and right edges of the screen, in units.
    const float ScreenMargin = .5f;

    // Minimum horizontal distance between floating figures, in units.
    const float MinSpacing = .9f;

    /// <summary>
    /// Returns the nearest free position for a floating figure. The position is on the screen, in the figure's drag plane, and not too
    /// close to other floating figures.
    /// </summary>
    /// <param name="height">Y coordinate of the position, in world space.</param>
    /// <param name="occupiedXs">X coordinates of the other floating figures, in world space.</param>
    public static Vector3 FindFree(MobbiTottle tottle, float height, List<float> occupiedXs)
    {
        var camera = Camera.GetCameraOf(tottle);
        var place = tottle.Transform.Position with { Y = height, Z = tottle.DraggingPlane.GetDepth() };
        place = camera.ClampToView(place, ScreenMargin);
        float stepToCentre = MathF.CopySign(MinSpacing, camera.Transform.Position.X - place.X);
        while (occupiedXs.Exists(x => MathF.Abs(x - place.X) < MinSpacing)) place.X += stepToCentre;
        return place;
    }
}
