namespace Mobbi.UI;

/// <summary>Endlessly scrolling layer of the main menu's parallax background. Its tiles wrap around when they leave the screen.</summary>
public class MainMenuSceneryLayer : Component
{
    // Slope of the row of debug lines. The lines are slightly offset, so that those of adjacent elements can be distinguished.
    const float DebugLineSlope = .01f;

    /// <summary>Tiles of the parallax layer, from left to right. All must have the same width.</summary>
    public List<MainMenuSceneryLayerElement> parallaxingElements = [];

    /// <summary>Speed multiplier of the parallax layer. Higher for layers closer to the camera.</summary>
    public float speed = 1;

    public virtual void SetDayTime()
    {
        foreach (var element in parallaxingElements) element.SetDayTime();
    }

    public virtual void SetNightTime()
    {
        foreach (var element in parallaxingElements) element.SetNightTime();
    }

    public virtual void Move(float amount)
    {
        foreach (var element in parallaxingElements) element.Transform.LocalPosition -= new Vector3(speed * amount, 0, 0);
        int count = parallaxingElements.Count;
        for (int i = 0; i < count; i++)
        {
            var element = parallaxingElements[i];
            float x = element.Transform.LocalPosition.X;
            if (x < -element.OffScreenWidth) PlaceBeside(element, parallaxingElements[(i + count - 1) % count], side: 1);
            else if (x > element.OffScreenWidth) PlaceBeside(element, parallaxingElements[(i + 1) % count], side: -1);
        }
    }

    /// <summary>Draws a horizontal debug line through the centre of each tile for one frame.</summary>
    /// <param name="halfWidth">Half the length of each line, in units.</param>
    public void DebugDraw(float halfWidth)
    {
        foreach (var element in parallaxingElements)
        {
            var centre = element.Transform.LocalPosition;
            centre.Y += DebugLineSlope * centre.X;
            DebugLines.Draw(centre - new Vector3(halfWidth, 0, 0), centre + new Vector3(halfWidth, 0, 0), RgbaColour.White);
        }
    }

    // Places an element of the parallax layer to the right (side 1) or to the left (side -1) of its neighbour.
    static void PlaceBeside(MainMenuSceneryLayerElement element, MainMenuSceneryLayerElement neighbour, int side) =>
        element.Transform.LocalPosition = neighbour.Transform.LocalPosition + new Vector3(side * element.Width, 0, 0);
}
