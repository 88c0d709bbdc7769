using Brick = Mobbi.UI.LandingPage.Brick;

namespace Mobbi.UI;

/// <summary>
/// Intro animation of the title screen. Toy bricks fly from the centre of the screen to their target positions, and then rotate slowly.
/// </summary>
static class BrickBurst
{
    /// <summary>
    /// Hides a brick in the centre of the screen, where the animation starts. Its initial position becomes its target position.
    /// </summary>
    public static Brick CreateBrick(UiRect rect)
    {
        rect.Object.IsActive = false;
        rect.Transform.LocalEulerAngles = new(0, 0, GameRandom.Range(-45f, 45));
        var target = rect.AnchoredPosition + new Vector2(GameRandom.Range(-20f, 20), GameRandom.Range(-20f, 20));
        var brick = new Brick(rect, target, rotationSpeed: GameRandom.Range(-4f, 4));
        rect.AnchoredPosition = Vector2.Zero;
        return brick;
    }

    /// <summary>Shows a brick, and makes it fly from the centre of the screen to its target position.</summary>
    public static void FlyToTarget(Brick brick)
    {
        var rect = brick.RectTransform;
        rect.Object.IsActive = true;
        float duration = GameRandom.Range(2.25f, 3);
        Tweening.To(rect, () => rect.AnchoredPosition, brick.TargetPosition, duration, position => rect.AnchoredPosition = position)
            .WithEase(Ease.OutExpo);
    }
}
