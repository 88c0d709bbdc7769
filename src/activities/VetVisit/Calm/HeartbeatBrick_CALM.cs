namespace Mobbi.AtTheVet;

/// <summary>Brick in the wall with a beating heart, which gets brighter with each heart that the player earns.</summary>
sealed class HeartbeatBrick_CALM : Component
{
    /// <summary>Parent of the heart on the brick. Its scale pulses when the heart beats.</summary>
    public Transform heartContainer = null!;

    /// <summary>Renderer of the heart on the brick.</summary>
    public SpriteRenderer decalRenderer = null!;
    public Texture inactiveHeart = null!;
    public Texture goodHeart = null!;

    /// <summary>Strength of the heartbeat: how far the heart's scale overshoots.</summary>
    public float scaleMultiplier = 1.5f;

    public void UpdateHeart(int hearts)
    {
        heartContainer.PunchScale(new(scaleMultiplier), seconds: 1, vibrato: 3, elasticity: 0);
        decalRenderer.Texture = hearts < 1 ? inactiveHeart : goodHeart;
        float opacity = (hearts + 1) * .25f;
        decalRenderer.Colour = RgbaColour.White.WithAlpha(opacity);
    }
}
