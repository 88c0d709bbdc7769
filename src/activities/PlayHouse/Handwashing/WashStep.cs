namespace Mobbi.PlayHouse;

/// <summary>What is seen and heard of one step of washing hands.</summary>
/// <param name="Interaction">What the child touches; shown only while it is the current step.</param>
/// <param name="IconChange">Heard when its icon pops into the panel.</param>
sealed record WashStep(UiImage Interaction, UiImage Number, UiImage Icon, Texture ActiveNumberSprite, Texture DeactiveNumberSprite,
    SoundClip IconChange)
{
    /// <summary>How much is left of its icon while another step is the current one.</summary>
    public float DimmedIconAlpha { get; init; } = 85 / 255f;
}
