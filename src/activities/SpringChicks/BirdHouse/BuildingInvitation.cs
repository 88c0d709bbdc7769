using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>
/// Invitation to play at the bird house. The boy waves, and on the player's first visit, demonstrates how to place a brick.
/// </summary>
sealed class BuildingInvitation(SceneController_TWET game, BoyTasks boyTasks)
{
    const float BrickDelay = 1;
    const float PickUpDelay = .7f;
    const float CelebrationSeconds = 1.5f;

    bool isInvitationRunning;

    /// <summary>Whether the boy has demonstrated how to place a brick.</summary>
    public bool IsComplete { get; private set; }

    HumanTottle_TWET Boy => game.humanTottle;

    /// <summary>Makes the boy wave at the player. Also starts the building demonstration if the player has not seen it yet.</summary>
    public void InviteToPlay()
    {
        if (isInvitationRunning) return;
        Boy.WhenIdle(() => Boy.WaveAtCamera());
        if (IsComplete) return;
        isInvitationRunning = true;
        Boy.IsTouchable = false;
        game.CancelTimeout();
        Boy.StartTask(ShowHowToBuild);
    }

    /// <summary>Task coroutine: the boy fetches a brick and places it on the bird house as a demonstration.</summary>
    IEnumerator<Wait> ShowHowToBuild(FigureTask task)
    {
        BrickBuildingProp? brick = null;
        try
        {
            yield return Wait.Seconds(BrickDelay);
            if (!game.IsActiveScene) yield break;
            brick = SpawnInvitationBrick();
            yield return Wait.Seconds(PickUpDelay);
            foreach (var step in boyTasks.PlaceFirstBrick(task, brick)) yield return step;
            IsComplete = true;
        }
        finally
        {
            EndInvitation(brick);
        }
        yield return task.TurnTo(Camera.GetCameraOf(game).Transform);
        game.TottlesCelebrate();
        yield return Wait.Seconds(CelebrationSeconds);
        if (game.IsActiveScene) game.brickBuildingDispenserController.HandleTimeout();
        game.ResetTimeout();
    }

    BrickBuildingProp SpawnInvitationBrick()
    {
        var brick = game.invitationToPlayBrick.SpawnBrick(default);
        brick.Position = Camera.GetCameraOf(game).GetTopEdge(game.buildingPlace.Position);
        game.brickBuildingController.AddLooseBrick(brick.Require<BuildComponent>());
        Sound.Play(SFX.rem_mobbi_item_appear, brick);
        var prop = brick.Require<BrickBuildingProp>();
        prop.IsTouchable = false;
        return prop;
    }

    void EndInvitation(BrickBuildingProp? brick)
    {
        isInvitationRunning = false;
        Boy.IsTouchable = true;
        if (brick.IsAlive()) brick.IsTouchable = true;
    }
}
