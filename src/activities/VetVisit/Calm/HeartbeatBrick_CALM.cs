namespace Mobbi.AtTheVet;

/// <summary>A brick with a heart that throbs, and is the brighter the calmer the pet is.</summary>
sealed class HeartbeatBrick_CALM : Component
{
    public Transform heartContainer = null!;
    public SpriteRenderer decalRenderer = null!;
    public Texture inactiveHeart = null!;
    public Texture goodHeart = null!;
    public float scaleMultiplier = 1.5f;

    public void UpdateHeart(int hearts)
    {
        heartContainer.PunchScale(new(scaleMultiplier), 1, vibrato: 3, elasticity: 0);
        decalRenderer.Texture = hearts < 1 ? inactiveHeart : goodHeart;
        decalRenderer.Colour = Tint.White.WithAlpha((hearts + 1) * .25f);
    }
}
