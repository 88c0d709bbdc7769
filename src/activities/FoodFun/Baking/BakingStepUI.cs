namespace Mobbi.FoodFun;

/// <summary>
/// Component for the card that shows the current step of the baking game and the chosen cake. When the step is done, the card tumbles away.
/// </summary>
public sealed class BakingStepUI : BakingComponent
{
    const float TumbleSeconds = 1.5f;
    const float DegreesPerSecond = 385;

    /// <summary>Total rotation of the step card while it tumbles away, in degrees.</summary>
    const float FinalAngle = DegreesPerSecond * TumbleSeconds;

    /// <summary>Rotation of the step card at or above which the pictures on its front are hidden, in degrees.</summary>
    const float FrontHiddenAngle = 80;

    /// <summary>Rotation of the step card at or above which the whole card is hidden, in degrees.</summary>
    const float CardHiddenAngle = 270;

    /// <summary>Renderer of the picture of the current baking step.</summary>
    public Renderer stepImage = null!;

    /// <summary>Renderer of the step card's background, behind the pictures.</summary>
    public Renderer stepImageBackground = null!;

    /// <summary>Renderer of the picture of the cake that the player has chosen.</summary>
    public SpriteRenderer bakeChoice = null!;

    /// <summary>Shows the chosen cake on the step card.</summary>
    /// <param name="sprite">Picture of the cake, or null to hide the card.</param>
    public void SetBakeChoiceImage(Texture? sprite)
    {
        Object.IsActive = sprite is not null;
        bakeChoice.Texture = sprite;
        ResetBakingStep();
    }

    public void ResetBakingStep()
    {
        StopCoroutines();
        SetTumbleProgress(0);
    }

    void SetTumbleProgress(float progress)
    {
        float angle = FinalAngle * progress;
        Transform.LocalEulerAngles = new(angle, 0, 0);
        Transform.LocalScale = new(1, float.Lerp(1, .4f, progress), 1);
        bakeChoice.IsEnabled = angle < FrontHiddenAngle;
        stepImage.IsEnabled = angle < FrontHiddenAngle;
        stepImageBackground.IsEnabled = angle < CardHiddenAngle;
    }

    public void RotateAwayStep() => Over(TumbleSeconds, SetTumbleProgress);
}
