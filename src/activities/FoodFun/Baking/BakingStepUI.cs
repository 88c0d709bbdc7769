namespace Mobbi.FoodFun;

/// <summary>A card that shows one step of the bake and the cake that it leads to. It tumbles away when that step is done.</summary>
public sealed class BakingStepUI : BakingComponent
{
    /// <summary>The picture of the step, and the card itself.⧉2</summary>
    public Renderer stepImage = null!;
    public Renderer stepImageBackground = null!;

    public SpriteRenderer bakeChoice = null!;

    /// <summary>Without a cake there is no card.</summary>
    public void SetBakeChoiceImage(Texture? sprite)
    {
        Object.IsActive = sprite is not null;
        bakeChoice.Texture = sprite;
        ResetBakingStep();
    }

    public void ResetBakingStep()
    {
        StopCoroutines();
        Show(0);
    }

    public void RotateAwayStep() => Over(1.5f, Show);

    void Show(float progress)
    {
        float angle = 385 * 1.5f * progress;
        Transform.LocalAngles = new(angle, 0, 0);
        Transform.LocalScale = new(1, float.Lerp(1, .4f, progress), 1);
        bakeChoice.IsEnabled = angle < 80;
        stepImage.IsEnabled = angle < 80;
        stepImageBackground.IsEnabled = angle < 270;
    }
}
