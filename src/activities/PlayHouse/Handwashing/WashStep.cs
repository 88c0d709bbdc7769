namespace Mobbi.PlayHouse;

/// <summary>Images and sounds of one step of the hand-washing game.</summary>
/// <param name="Interaction">Image that the player touches during the step. It is inactive at other times.</param>
/// <param name="IconChange">Sound that is played when the icon appears in the panel.</param>
sealed record WashStep(UiImage Interaction, UiImage Number, UiImage Icon, Texture ActiveNumberSprite, Texture DeactiveNumberSprite,
    SoundClip IconChange)
{
    /// <summary>Opacity of the step's icon while another step is the current one, from 0 to 1.</summary>
    public float DimmedIconAlpha { get; init; } = 85 / 255f;
}
