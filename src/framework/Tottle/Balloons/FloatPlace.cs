namespace Mobbi.Tottle;

/// <summary>Finds free positions in the air, where figures with balloons float side by side.</summary>
static class FloatPlace
{
    // Minimum distance between a floating figure and the left and right edges of the screen, in units.
    const float ScreenMargin = .5f;

    // Minimum horizontal distance between floating figures, in units.
    const float MinSpacing = .9f;

    /// <summary>
    /// Returns the free position nearest to a figure: on the screen, in its drag plane, and with the minimum distance from all other
    /// floating figures.
    /// </summary>
    /// <param name="height">Y coordinate of the position, in world space.</param>
    /// <param name="occupiedXs">X coordinates at which other figures float, in world space.</param>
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
