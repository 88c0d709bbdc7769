namespace Mobbi.PlayHouse;

/// <summary>Images and sounds of a step in the hand-washing game.</summary>
/// <param name="Interaction">Image that the player touches. It is active only during the step.</param>
/// <param name="IconChange">Sound that plays when the icon appears in the panel.</param>
sealed record WashStep(UiImage Interaction, UiImage Number, UiImage Icon, Texture ActiveNumberSprite, Texture DeactiveNumberSprite,
    SoundClip IconChange)
{
    /// <summary>Alpha of the icon while another step is the current one.</summary>
    public float DimmedIconAlpha { get; init; } = 85 / 255f;
}
