namespace Mobbi.AtTheVet;

/// <summary>
/// Component for a brick with a heart in the wall. The heart beats, and gets brighter with each heart that the player earns.
/// </summary>
sealed class HeartbeatBrick_CALM : Component
{
    /// <summary>Parent of the heart on the brick, which is scaled when the heart beats.</summary>
    public Transform heartContainer = null!;

    /// <summary>Renderer of the heart on the brick.</summary>
    public SpriteRenderer decalRenderer = null!;
    public Texture inactiveHeart = null!;
    public Texture goodHeart = null!;

    /// <summary>Strength of the heartbeat: the factor by which the heart's scale overshoots.</summary>
    public float scaleMultiplier = 1.5f;

    public void UpdateHeart(int hearts)
    {
        heartContainer.PunchScale(new(scaleMultiplier), seconds: 1, vibrato: 3, elasticity: 0);
        decalRenderer.Texture = hearts < 1 ? inactiveHeart : goodHeart;
        float opacity = (hearts + 1) * .25f;
        decalRenderer.Colour = RgbaColour.White.WithAlpha(opacity);
    }
}
