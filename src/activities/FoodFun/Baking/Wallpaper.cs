namespace Mobbi.FoodFun;

/// <summary>The tiles behind the worktop, which fade in when the child comes and out when it leaves.</summary>
public sealed class Wallpaper : Component
{
    /// <summary>Plain paint before the tiles: the less is seen of it, the more of them.</summary>
    public SpriteRenderer bareWall = null!;

    Coroutine? fade;

    public float Alpha
    {
        get;
        private set
        {
            bareWall.Colour = bareWall.Colour.WithAlpha(1 - (field = value));
            bareWall.IsEnabled = value < 1;
        }
    }

    public void FadeBackground(float startAlpha, float targetAlpha) =>
        Over(ref fade, .2f, progress => Alpha = float.Lerp(startAlpha, targetAlpha, progress));
}
