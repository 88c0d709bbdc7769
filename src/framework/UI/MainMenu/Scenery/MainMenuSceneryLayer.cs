namespace Mobbi.UI;

/// <summary>One row of tiles. Whichever has left on one side joins the row again on the other.</summary>
public class MainMenuSceneryLayer : Component
{
    /// <summary>From left to right, all of one width.</summary>
    public List<MainMenuSceneryLayerElement> parallaxingElements = [];

    /// <summary>Its share of every move: near layers pass faster than far ones.</summary>
    public float speed = 1;

    public virtual void SetDayTime()
    {
        foreach (var tile in parallaxingElements) tile.SetDayTime();
    }

    public virtual void SetNightTime()
    {
        foreach (var tile in parallaxingElements) tile.SetNightTime();
    }

    public virtual void Move(float amount)
    {
        foreach (var tile in parallaxingElements) tile.Transform.LocalPosition -= new Vector3(speed * amount, 0, 0);
        int count = parallaxingElements.Count;
        for (int i = 0; i < count; i++)
        {
            var tile = parallaxingElements[i];
            float x = tile.Transform.LocalPosition.X;
            if (x < -tile.OffScreenWidth) PutBeside(parallaxingElements[(i + count - 1) % count], 1);
            else if (x > tile.OffScreenWidth) PutBeside(parallaxingElements[(i + 1) % count], -1);

            void PutBeside(MainMenuSceneryLayerElement other, int side) =>
                tile.Transform.LocalPosition = other.Transform.LocalPosition + new Vector3(side * tile.Width, 0, 0);
        }
    }

    /// <summary>Shows for a frame where its tiles are.</summary>
    public void DebugDraw(float halfWidth)
    {
        foreach (var tile in parallaxingElements)
        {
            var at = tile.Transform.LocalPosition;
            at.Y += .01f * at.X;
            DebugLines.Draw(at - new Vector3(halfWidth, 0, 0), at + new Vector3(halfWidth, 0, 0), Tint.White);
        }
    }
}
