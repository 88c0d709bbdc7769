namespace Mobbi.CreativeBuilding;

/// <summary>Model of a page. Its bricks stay on the page while the player looks at others.</summary>
public sealed class PageModel : BuildBlueprint
{
    public override void SetEdgeBounds()
    {
        base.SetEdgeBounds();
        // The building moves with the camera, which may show another page.
        float offset = newBase.Transform.Position.X - Building.Transform.Position.X;
        ScreenLeftBounds = ScreenLeftBounds.Add(x: offset);
        ScreenRightBounds = ScreenRightBounds.Add(x: offset);
    }
}
