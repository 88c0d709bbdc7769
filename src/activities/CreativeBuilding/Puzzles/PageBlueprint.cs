namespace Mobbi.CreativeBuilding;

/// <summary>Brick model on a page of the puzzle book. Its bricks stay on the page while the player looks at other pages.</summary>
public sealed class PageBlueprint : BuildBlueprint
{
    public override void SetEdgeBounds()
    {
        base.SetEdgeBounds();
        // The building moves together with the camera, which may show another page.
        float offset = newBase.Transform.Position.X - Building.Transform.Position.X;
        ScreenLeftBounds = ScreenLeftBounds.Add(x: offset);
        ScreenRightBounds = ScreenRightBounds.Add(x: offset);
    }
}
