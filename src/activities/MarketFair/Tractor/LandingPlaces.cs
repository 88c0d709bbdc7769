namespace Mobbi.MarketFair;

/// <summary>Calculates landing positions for falling vegetables, evenly spaced across the screen.</summary>
static class LandingPlaces
{
    /// <summary>Returns the X coordinate where a vegetable lands.</summary>
    /// <param name="index">Zero-based index of the vegetable, from left to right.</param>
    /// <param name="count">Number of vegetables that fall together.</param>
    public static float GetX(Vegetable_STAT vegetable, int index, int count)
    {
        var camera = Camera.GetCameraOf(vegetable);
        var position = vegetable.Transform.Position;
        float left = camera.GetLeftEdge(position).X;
        float right = camera.GetRightEdge(position).X;
        return float.Lerp(left, right, GetFraction(index, count));
    }

    // Returns where a vegetable lands, as a fraction of the width of the view. A single vegetable lands on the right, where it hides
    // little.
    static float GetFraction(int index, int count)
    {
        const float SinglePlace = .78f;
        const float FirstPlace = .2f;
        const float TotalWidth = .6f;
        return count == 1 ? SinglePlace : FirstPlace + TotalWidth * index / (count - 1);
    }
}
