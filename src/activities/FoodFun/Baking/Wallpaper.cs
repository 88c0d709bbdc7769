namespace Mobbi.FoodFun;

/// <summary>Tiled wall behind the worktop. The tiles fade in when the player arrives and fade out when the player leaves.</summary>
public sealed class Wallpaper : Component
{
    /// <summary>Renderer for the plain wall in front of the tiles. It fades out to reveal them.</summary>
    public SpriteRenderer bareWall = null!;

    Coroutine? fade;

    /// <summary>Opacity of the wall tiles, from 0 to 1.</summary>
    public float Alpha
    {
        get;
        private set
        {
            field = value;
            bareWall.Colour = bareWall.Colour.WithAlpha(1 - value);
            bareWall.IsEnabled = value < 1;
        }
    }

    public void FadeBackground(float startAlpha, float targetAlpha) =>
        Over(ref fade, seconds: .2f, progress => Alpha = float.Lerp(startAlpha, targetAlpha, progress));
}
