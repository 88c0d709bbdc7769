using Brick = Mobbi.UI.LandingPage.Brick;

namespace Mobbi.UI;

/// <summary>Intro animation of the title screen: toy bricks burst from the centre, fly to their places and then rotate slowly.</summary>
static class BrickBurst
{
    /// <summary>
    /// Hides a brick in the centre, where the burst starts. The initial position of the brick is the target to which it will fly.
    /// </summary>
    public static Brick CreateBrick(UiRect rect)
    {
        rect.Object.IsActive = false;
        rect.Transform.LocalEulerAngles = new(0, 0, GameRandom.Range(-45f, 45));
        var target = rect.AnchoredPosition + new Vector2(GameRandom.Range(-20f, 20), GameRandom.Range(-20f, 20));
        var brick = new Brick(rect, target, speed: GameRandom.Range(-4f, 4));
        rect.AnchoredPosition = Vector2.Zero;
        return brick;
    }

    /// <summary>Shows a brick, and lets it fly from the centre to its place.</summary>
    public static void FlyToTarget(Brick brick)
    {
        var rect = brick.RectTransform;
        rect.Object.IsActive = true;
        float duration = GameRandom.Range(2.25f, 3);
        Tweening.To(rect, () => rect.AnchoredPosition, brick.TargetPosition, duration, position => rect.AnchoredPosition = position)
            .WithEase(Ease.OutExpo);
    }
}
