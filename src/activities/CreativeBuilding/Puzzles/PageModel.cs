namespace Mobbi.CreativeBuilding;

/// <summary>The model of a page. Its bricks stay on that page, also while the child leafs through others.</summary>
public sealed class PageModel : BuildBlueprint
{
    public override void SetEdgeBounds()
    {
        base.SetEdgeBounds();
        // The building goes along with the view, which may be elsewhere or still on its way.
        float away = newBase.Transform.Position.X - Building.Transform.Position.X;
        (ScreenLeftBounds, ScreenRightBounds) = (ScreenLeftBounds.Add(x: away), ScreenRightBounds.Add(x: away));
    }
}
