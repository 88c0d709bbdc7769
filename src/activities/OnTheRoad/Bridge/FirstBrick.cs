namespace Mobbi.OnTheRoad;

/// <summary>First brick of the bridge, which flies into the gap on its own to show the player how to build.</summary>
sealed class FirstBrick(BB_SceneController game)
{
    /// <summary>Delay before the first brick appears, in seconds.</summary>
    const float AppearDelay = 1;

    /// <summary>Duration of the first brick's flight into the gap, in seconds.</summary>
    const float FirstBrickTime = .5f;

    /// <summary>Coroutine that spawns the first brick and moves it into the gap.</summary>
    public IEnumerator<Wait> AnimateFirstBrick()
    {
        yield return Wait.Seconds(AppearDelay);
        game.brickBuilding.InvitationToPlayComplete = true;
        var brick = game.Menu.Buttons[0].RespawnFirstBrick(game.firstBrickDispenser);
        brick.Interactable = false;
        brick.Transform.MoveTo(game.firstBrickFinalPosition.Position, FirstBrickTime).WithEase(Ease.OutQuad)
            .WhenEnded(() => HandOver(brick));
    }

    /// <summary>Connects the first brick to the bridge, and lets the player move it.</summary>
    static void HandOver(KiroBrick brick)
    {
        // The vacuum cleaner may have destroyed the brick in the meantime.
        if (!brick.IsAlive()) return;
        brick.OnPointerUp(null);
        brick.Interactable = true;
    }
}
