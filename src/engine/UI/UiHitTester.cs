namespace Toybox;

/// <summary>Hit test for all user interfaces: finds the UI elements at a screen position.</summary>
sealed class UiHitTester : IHitTester
{
    public static readonly UiHitTester Instance = new();

    public void FindHits(Vector2 position, List<PointerHit> into)
    {
        for (int i = 0; i < Ui.Roots.Count; i++)
        {
            var root = Ui.Roots[i];
            if (root.IsOnScreen && !IsBesideScene(position, root.SlidePixels)) new UiHitSearch(root, position, into).Run();
        }
    }

    // Whether the screen position is outside a scene that is sliding across the screen.
    static bool IsBesideScene(Vector2 pixel, float shift) => shift > 0 && pixel.X < shift || shift < 0 && pixel.X >= Screen.Width + shift;
}
