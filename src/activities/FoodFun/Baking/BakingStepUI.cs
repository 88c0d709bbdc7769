namespace Mobbi.FoodFun;

/// <summary>Step card of the baking game, showing the current step and the chosen cake. Tumbles away when the step is complete.</summary>
public sealed class BakingStepUI : BakingComponent
{
    const float TumbleSeconds = 1.5f;
    const float DegreesPerSecond = 385;

    /// <summary>Total rotation of the step card as it tumbles away, in degrees.</summary>
    const float FinalAngle = DegreesPerSecond * TumbleSeconds;

    /// <summary>Rotation at which the pictures on the front of the step card are hidden, in degrees.</summary>
    const float FrontHiddenAngle = 80;

    /// <summary>Rotation at which the whole step card is hidden, in degrees.</summary>
    const float CardHiddenAngle = 270;

    /// <summary>Renderer for the picture of the current baking step.</summary>
    public Renderer stepImage = null!;

    /// <summary>Renderer for the step card's background, behind the pictures.</summary>
    public Renderer stepImageBackground = null!;

    /// <summary>Renderer for the picture of the chosen cake.</summary>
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
