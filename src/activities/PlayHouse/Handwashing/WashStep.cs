namespace Mobbi.PlayHouse;

/// <summary>One of the five steps of the hand-washing game, with its number and icon in the step panel.</summary>
/// <param name="Interaction">Image that the player touches to perform the step. Active only during the step.</param>
/// <param name="RevealClip">Sound that plays when the step appears in the panel.</param>
sealed record WashStep(UiImage Interaction, UiImage Number, UiImage Icon, Texture ActiveNumber, Texture InactiveNumber,
    SoundClip RevealClip)
{
    const float DimmedAlpha = 85 / 255f;
    const float HighlightScale = 1.25f;

    /// <summary>Opacity of the step's icon while another step is current, from 0 to 1.</summary>
    public float DimmedIconAlpha { get; init; } = DimmedAlpha;

    public void Hide()
    {
        Number.Alpha = 0;
        Icon.Alpha = 0;
        Interaction.Object.IsActive = false;
    }

    /// <summary>Highlights the step in the panel if it is the current step, or dims it otherwise.</summary>
    public void SetHighlighted(bool isCurrent)
    {
        float scale = isCurrent ? HighlightScale : 1;
        Number.Texture = isCurrent ? ActiveNumber : InactiveNumber;
        Number.Alpha = isCurrent ? 1 : DimmedAlpha;
        Number.SetScale(scale);
        Icon.Alpha = isCurrent ? 1 : DimmedIconAlpha;
        Icon.SetScale(scale);
    }

    /// <summary>
    /// Activates the step's touch image if this is the current step, or deactivates it otherwise. Also resets the image's rotation and
    /// scale.
    /// </summary>
    public void SetInteractive(bool isCurrent)
    {
        Interaction.Object.IsActive = isCurrent;
        Interaction.Transform.LocalRotation = Quaternion.Identity;
        Interaction.Transform.LocalScale = Vector3.One;
    }
}
