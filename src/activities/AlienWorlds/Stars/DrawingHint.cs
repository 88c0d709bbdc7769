namespace Mobbi.SpaceShuttle;

/// <summary>Hint for drawing a constellation: a line that repeatedly extends from one star to another and retracts.</summary>
sealed class DrawingHint(StarGazingInput sky, DrawnLines lines)
{
    Coroutine? animation;

    public bool IsShown => animation is { IsRunning: true };

    public void Show(StarGazingStar start, StarGazingStar target) => sky.Restart(ref animation, Animate(start, target));

    IEnumerator<Wait> Animate(StarGazingStar start, StarGazingStar target)
    {
        var game = sky.Require<StarGazingController>();
        for (float time = 0; ; time += Time.Delta * sky.inviteToPlaySpeed)
        {
            // The progress goes from 0 to 1 and back.
            float progress = 1 - MathF.Abs(time % 2 - 1);
            var end = Vector3.Lerp(start.Transform.Position, target.Transform.Position, progress);
            // If the player connects a star in the meantime, the line continues from that star.
            lines.AimLoose(game.currentStar.Transform.Position, end);
            yield return Wait.NextFrame;
        }
    }

    public void Hide()
    {
        if (!IsShown) return;
        animation?.Stop();
        lines.RemoveLoose();
    }
}
